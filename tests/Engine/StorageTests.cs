/*
 * Checks how preferences are kept in a json file that other programs may hold, change or damage,
 * and how asset paths are looked up without regard to case. Each test works in a temporary folder
 * of its own. Set and Delete change values in memory, Save asks for them to be written, WriteNow
 * does the writing and Load reads the file again. Preferences and AssetPaths are static, so
 * Dispose has to clear them between tests.
 */
using System.Runtime.ExceptionServices;
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class StorageTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("orvane").FullName;

    string SettingsFile => Path.Combine(folder, "preferences.json");

    public void Dispose()
    {
        Preferences.Reset();
        AssetPaths.Forget();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Saved_values_outlive_the_program_with_their_types()
    {
        Preferences.Load(SettingsFile);
        Preferences.Set("número", 3);
        Preferences.Set("escala", 3f);
        Preferences.Set("infinito", float.PositiveInfinity);
        Preferences.Set("texto", "\"ñ\"\n🙂");
        Preferences.Set("fuera", 1);
        Preferences.Delete("fuera");
        Preferences.WriteNow();
        Assert.False(File.Exists(SettingsFile)); // nobody called Save
        Preferences.Save();
        Preferences.WriteNow();
        // Never saved, so the Load below has to bring back 3.
        Preferences.Set("número", 4);

        Preferences.Load(SettingsFile);
        Assert.Equal((3, 3f, "\"ñ\"\n🙂"), (Preferences.GetInt("número"), Preferences.GetFloat("escala"), Preferences.GetText("texto")));
        // Types are kept apart: "escala" was stored as a float, so asking for an int gives the
        // default, 7.
        Assert.Equal((7, float.PositiveInfinity, false), (Preferences.GetInt("escala", 7), Preferences.GetFloat("infinito"), Preferences.Has("fuera")));
        // No lock or temporary file may remain beside the settings.
        Assert.Equal([SettingsFile], Directory.GetFiles(folder));
        Assert.Single(File.ReadLines(SettingsFile), line => line.Contains("texto"));
    }

    [Fact]
    public void Two_games_keep_what_either_has_set()
    {
        Preferences.Load(SettingsFile);
        foreach (string key in (string[])["mine", "theirs", "old", "both"])
            Preferences.Set(key, 1);
        Write();

        // The other game has set a value, written a text in place of a number, and deleted one.
        File.WriteAllText(SettingsFile, """{ "Ints": { "mine": 1, "theirs": 2, "both": 2 }, "Floats": {}, "Texts": { "new": "x" } }""");
        Preferences.Set("mine", 3);
        // This game already has 1 here, so nothing changes and the 2 of the other game must
        // survive the next write.
        Preferences.Set("theirs", 1); // as it is here
        Preferences.Set("both", "3");
        Write();
        Preferences.Load(SettingsFile);
        // Writing merges what was changed here into the file as it is now. "both" changes from
        // number to text, and "old", untouched here, stays deleted.
        Assert.Equal((3, 2, "3", "x", false), (Preferences.GetInt("mine"), Preferences.GetInt("theirs"), Preferences.GetText("both"), Preferences.GetText("new"), Preferences.Has("old")));

        // Without the file, all that this game knows is written.
        File.Delete(SettingsFile);
        // "theirs" comes out as 2 below, because this game took over the other's value when it
        // loaded.
        Preferences.Delete("mine");
        Write();
        Preferences.Load(SettingsFile);
        Assert.Equal((false, 2), (Preferences.Has("mine"), Preferences.GetInt("theirs")));

        static void Write()
        {
            Preferences.Save();
            Preferences.WriteNow();
        }
    }

    [Fact]
    public void While_one_game_changes_the_file_others_wait()
    {
        using var other = new BusyFile(SettingsFile + ".lock");
        SafeFile.Alone(SettingsFile, () =>
        {
            // The action may only start once the other holder has let go, which it does after two
            // refusals.
            Assert.True(other.IsFree);
            // While the action runs, the lock file is held so that nobody else can open it.
            Assert.Throws<IOException>(() => File.Open(SettingsFile + ".lock", FileMode.Open, FileAccess.ReadWrite, FileShare.None));
        });
        // The lock file is gone afterwards, and Alone itself has created no settings.
        Assert.Empty(Directory.GetFiles(folder));
    }

    [Fact]
    public void Whoever_holds_the_file_at_the_start_is_waited_for()
    {
        File.WriteAllText(SettingsFile, """{ "Ints": { "a": 1 }, "Floats": {}, "Texts": {} }""");
        using (new BusyFile(SettingsFile))
            Preferences.Load(SettingsFile);
        Assert.Equal(1, Preferences.GetInt("a"));
    }

    [Fact]
    public void What_could_not_be_written_is_written_at_the_end()
    {
        Preferences.Load(SettingsFile);
        Preferences.Set("a", 1);
        Preferences.Save();
        // A directory with the name of the temporary file keeps the write from succeeding.
        string inTheWay = Directory.CreateDirectory(SettingsFile + ".tmp").FullName;
        Preferences.WriteNow();
        Assert.False(File.Exists(SettingsFile));

        Directory.Delete(inTheWay);
        // No second Save is needed: the failed write threw nothing and is still due.
        Preferences.WriteNow();
        Preferences.Load(SettingsFile);
        Assert.Equal(1, Preferences.GetInt("a"));
    }

    /// <summary>Another program has the file, and lets it go when this thread has been refused twice.</summary>
    sealed class BusyFile : IDisposable
    {
        readonly FileStream file;
        readonly int thread = Environment.CurrentManagedThreadId;
        int refusals;

        public BusyFile(string path)
        {
            file = new(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            // This event is raised for each exception as it is thrown, before any handler catches
            // it. That way refusals are counted even though the waiting code swallows them.
            AppDomain.CurrentDomain.FirstChanceException += CountRefusal;
        }

        public bool IsFree => refusals >= 2;

        public void Dispose()
        {
            // The event belongs to the whole process and would keep this object and its counting
            // alive.
            AppDomain.CurrentDomain.FirstChanceException -= CountRefusal;
            file.Dispose();
        }

        void CountRefusal(object? sender, FirstChanceExceptionEventArgs failure)
        {
            // Other threads may fail with exceptions of their own, so only those of the creating
            // thread count. The file is let go exactly at the second one.
            if (failure.Exception is IOException && Environment.CurrentManagedThreadId == thread && ++refusals == 2)
                file.Dispose();
        }
    }

    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("{ \"Ints\": { \"a\": 1 }, \"Flo")]
    [InlineData("{ \"Ints\": { \"a\": \"x\" }, \"Floats\": {}, \"Texts\": {} }")]
    public void A_damaged_file_is_kept_aside(string content)
    {
        File.WriteAllText(SettingsFile, content);
        Preferences.Load(SettingsFile);
        // Nothing is taken from a damaged file, not even the "a" that is still readable in the one
        // that breaks off.
        Assert.False(Preferences.Has("a"));
        Preferences.Set("b", 2);
        Preferences.Save();
        Preferences.WriteNow();

        // Exactly one copy is kept, with its content unchanged, and saving then works again.
        Assert.Equal(content, File.ReadAllText(Directory.GetFiles(folder, "*.damaged").Single()));
        Preferences.Load(SettingsFile);
        Assert.Equal(2, Preferences.GetInt("b"));
    }

    [Fact]
    public void A_damaged_file_that_cannot_be_kept_aside_stays_as_it_is()
    {
        // No longer name is possible beside it.
        string path = Path.Combine(folder, new string('a', 240));
        File.WriteAllText(path, "{");
        Preferences.Load(path);
        Preferences.Set("a", 1);
        Preferences.Save();
        Preferences.WriteNow();
        // If the damaged content can't be put elsewhere, saving is given up rather than writing
        // over it.
        Assert.Equal("{", File.ReadAllText(path));
    }

    [Theory]
    [InlineData("World1/Terrain.att", "World1/Terrain.att")]
    [InlineData("world1/TERRAIN.ATT", "World1/Terrain.att")]
    [InlineData("WORLD1\\terrain.att", "World1/Terrain.att")]
    [InlineData("World1/../World1/terrain.att", "World1/Terrain.att")]
    [InlineData("World1", null)]
    [InlineData("World1/missing.att", null)]
    [InlineData("../outside.txt", null)]
    [InlineData("..\\Outside.txt", null)]
    [InlineData("/etc/hostname", null)]
    [InlineData("World1/\0terrain.att", null)]
    public void Assets_are_found_without_regard_to_case_and_only_inside(string name, string? found)
    {
        string assets = Path.Combine(folder, "Assets");
        Directory.CreateDirectory(Path.Combine(assets, "World1"));
        File.WriteAllText(Path.Combine(assets, "World1", "Terrain.att"), "");
        // This file really exists, so "../outside.txt" is refused for leaving the folder and not
        // for being absent.
        File.WriteAllText(Path.Combine(folder, "outside.txt"), "");

        Assert.Equal(found is null ? null : Path.Combine(assets, found), AssetPaths.Find(assets, name));
        // Asked twice, because an answer that is remembered has to be the same as the first.
        Assert.Equal(found is null ? null : Path.Combine(assets, found), AssetPaths.Find(assets, name));
    }

    [Fact]
    public void An_asset_that_was_missing_is_found_once_it_is_there()
    {
        string path = Path.Combine(folder, "a.txt");
        // This miss must not be remembered, or the file made next would stay unseen.
        Assert.Null(AssetPaths.Find(path));
        File.WriteAllText(Path.Combine(folder, "A.TXT"), "");
        Assert.Equal(Path.Combine(folder, "A.TXT"), AssetPaths.Find(path));
    }
}
