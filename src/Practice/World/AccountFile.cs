using System.Text.Json;

namespace Orvane.Practice;

/// <summary>
/// The accounts and guilds on the disk, so that somebody who comes back is who he was. A new file takes the old one's place only when
/// it is whole. One that cannot be read is set aside.
/// </summary>
sealed class AccountFile : IDisposable
{
    static readonly JsonSerializerOptions options = new() { IncludeFields = true, IgnoreReadOnlyProperties = true, RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true };

    readonly string path;
    readonly Action<string> tell;

    /// <summary>Two servers would each write over what happened at the other one.</summary>
    readonly FileStream? claim;

    /// <summary>The server's time, in which accounts count, and guilds with the names of their members.</summary>
    sealed record Content(double Now, Account[] Accounts, (Guild Guild, string[] Members)[] Guilds);

    public AccountFile(string path, Action<string> tell)
    {
        (this.path, this.tell) = (path, tell);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        try
        {
            claim = new FileStream(path + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, bufferSize: 1, FileOptions.DeleteOnClose);
        }
        catch (IOException)
        {
            tell("Otro juego abierto guarda estas cuentas: lo que pase en este se olvidará.");
        }
    }

    /// <summary>Brings everybody back. Sample accounts that the file does not know stay as they are.</summary>
    public void Read(PracticeServer server)
    {
        if (ReadContent() is not { } content)
            return;
        foreach (var account in content.Accounts)
        {
            account.VipUntil -= content.Now;
            server.Accounts.Put(account);
        }
        server.Guilds.Clear();
        foreach (var (guild, members) in content.Guilds)
        {
            server.Guilds.Add(guild);
            foreach (string name in members)
            {
                if (server.Accounts.Find(name) is { } member)
                    guild.Add(member, member.GuildRole);
            }
        }
    }

    Content? ReadContent()
    {
        if (!File.Exists(path))
            return null;
        try
        {
            return JsonSerializer.Deserialize<Content>(File.ReadAllBytes(path), options) ?? throw new JsonException();
        }
        catch (JsonException)
        {
            string aside = FreeName();
            File.Move(path, aside);
            tell($"El archivo de cuentas está dañado y quedó aparte en {aside}. Las cuentas empiezan de nuevo.");
            return null;
        }
    }

    string FreeName()
    {
        int number = 1;
        while (File.Exists($"{path}.{number}.bad"))
            number++;
        return $"{path}.{number}.bad";
    }

    public static byte[] Encode(PracticeServer server) =>
        JsonSerializer.SerializeToUtf8Bytes(new Content(server.Now, [.. server.Accounts.All], [.. server.Guilds.Select(guild => (guild, guild.Members.Select(member => member.Name).ToArray()))]), options);

    public void Write(byte[] content)
    {
        if (claim is null)
            return;
        try
        {
            WholeFile.Write(path, content);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            tell($"No se pueden guardar las cuentas: {failure.Message}");
        }
    }

    public void Dispose() => claim?.Dispose();
}
