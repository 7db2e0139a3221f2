/*
 * Checks where the client finds its addresses and its asset folder. The tests rewrite the
 * configuration file inside the running game's own data folder, and ClientConfig answers from the
 * new content without a restart.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public class ClientConfigTests
{
    /// <summary>
    /// A missing slash at the end is added. Keys ignore case and surrounding spaces; comments,
    /// lines without a key and lines without "=" are skipped. Of two valid lines the last one wins.
    /// </summary>
    [Theory]
    [InlineData("update = OFF", null)]
    [InlineData("update=0", null)]
    [InlineData("update=http://a/b", "http://a/b/")]
    [InlineData("  UPDATE  =  http://a/b/  \n# update=http://c/\n=x\nnada", "http://a/b/")]
    [InlineData("update=http://a/\nupdate=http://d/", "http://d/")]
    public void Updates_come_from_where_the_file_says(string file, string? url)
    {
        using var game = new RunningGame();
        File.WriteAllText(ClientConfig.ConfigFilePath, file);
        Assert.Equal(url, ClientConfig.UpdateUrl);
    }

    [Fact]
    public void The_proxy_is_looked_up_in_file_preference_scene_and_build()
    {
        using var game = new RunningGame();
        // An empty value counts as not set, so the search goes on to the stored address, the
        // scene's and finally the build's.
        File.WriteAllText(ClientConfig.ConfigFilePath, "proxy=\n");
        Assert.Equal(OperatorSettings.Get("proxy"), ClientConfig.ProxyUrl("ws://localhost:5000/ws"));
        Assert.Equal("ws://scene/ws", ClientConfig.ProxyUrl("ws://scene/ws"));

        ClientConfig.SetProxy("ws://stored/ws");
        Assert.Equal("ws://stored/ws", ClientConfig.ProxyUrl("ws://scene/ws"));

        File.WriteAllText(ClientConfig.ConfigFilePath, "proxy=ws://file/ws\n");
        ClientConfig.SetProxy("");
        Assert.Equal("ws://file/ws", ClientConfig.ProxyUrl());
    }

    [Fact]
    public void Assets_lie_in_the_data_folder_unless_told_otherwise()
    {
        using var game = new RunningGame();
        Assert.Equal(DataFolder.PathOf("ConvertedAssets"), ClientConfig.AssetsRoot);
        Assert.Contains(game.Lines, line => line.EndsWith("ConvertedAssets (existe: False)"));
    }
}
