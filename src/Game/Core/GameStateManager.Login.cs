using Orvane.Engine;

namespace Orvane;

// What must outlive the scenes between the login and the world.
partial class GameStateManager
{
    public static CharacterSlotInfo? SelectedCharacter { get; private set; }

    /// <summary>Where the hero will stand; null leaves it where the scene puts it.</summary>
    public static (int X, int Y)? StartTile { get; private set; }

    public static RynAppearance? LocalAppearance { get; private set; }

    /// <summary>The hero's object id in the world.</summary>
    public static ushort? LocalPlayerId { get; private set; }

    /// <summary>The id that the game server announced when the connection opened.</summary>
    public static ushort? HeroKey { get; private set; }

    public static bool IsHero(ushort id) => LocalPlayerId == id || HeroKey == id;

    /// <summary>This character will enter the world. Its place and its id come with the server's answer.</summary>
    public static void Choose(CharacterSlotInfo character)
    {
        SelectedCharacter = character;
        LocalAppearance = character.Appearance;
        LocalPlayerId = null;
        StartTile = null;
    }

    public static void StartAt(int x, int y) => StartTile = (x, y);
    public static void KnowHero(ushort id) => LocalPlayerId = id;
    public static void Dress(RynAppearance appearance) => LocalAppearance = appearance;

    public static void RaiseLevel(int level)
    {
        if (SelectedCharacter is { } character)
            SelectedCharacter = character with { Level = (ushort)level };
    }

    public static void OnGameServerEntered(ReadOnlySpan<byte> packet)
    {
        if (packet.Length >= 7)
            HeroKey = PacketRouter.Id(packet, 5);
        Log.Info($"[NET] GameServerEntered recibido, listo para loguear (id propio {HeroKey?.ToString() ?? "?"}).");
    }

    public static void Reset()
    {
        SelectedCharacter = null;
        StartTile = null;
        LocalAppearance = null;
        LocalPlayerId = HeroKey = null;
    }
}
