using Orvane.Engine;

namespace Orvane;

// Who the hero is: it outlasts the scenes between the choice of a character and the world.
partial class Hero
{
    const int UNKNOWN_CLASS = 7;

    /// <summary>Empty until a character was chosen.</summary>
    public static string Name { get; private set; } = "";

    /// <summary>The server's number for class and promotion; null until a character was chosen.</summary>
    public static int? ServerClass { get; private set; }

    public static HeroClass Class => CharacterModelFactory.BaseClass(ServerClass ?? UNKNOWN_CLASS);

    /// <summary>These classes travel and join events two thirds of the usual level, or sooner.</summary>
    public static bool IsEarly => Class is HeroClass.Gladiator or HeroClass.Lord or HeroClass.Fighter;

    /// <summary>The object id in the world.</summary>
    public static ushort? Id { get; private set; }

    /// <summary>The id that the game server announced when the connection opened.</summary>
    public static ushort? Key { get; private set; }

    /// <summary>Null until the server has told.</summary>
    public static RynAppearance? Appearance { get; private set; }

    /// <summary>The appearance, or that of somebody who wears nothing.</summary>
    public static RynAppearance Look => Appearance ?? RynAppearance.Empty(ServerClass ?? UNKNOWN_CLASS);

    /// <summary>Where the hero will stand; null leaves it where the scene puts it.</summary>
    public static (int X, int Y)? StartTile { get; private set; }

    /// <summary>The one in the world, while its scene lives.</summary>
    public static PlayerController? Figure { get => field.Alive() ? field : null; set; }

    public static bool Is(ushort id) => Id == id || Key == id;

    /// <summary>This character will enter the world. Its place and its id come with the server's answer.</summary>
    public static void Choose(CharacterSlotInfo character)
    {
        Name = character.Name ?? "";
        ServerClass = character.ServerClass;
        Level = character.Level;
        Appearance = character.Appearance;
        Id = null;
        StartTile = null;
    }

    public static void StartAt(int x, int y) => StartTile = (x, y);
    public static void KnowId(ushort id) => Id = id;
    public static void Dress(RynAppearance appearance) => Appearance = appearance;

    public static void OnGameServerEntered(ReadOnlySpan<byte> packet)
    {
        if (packet.Length >= 7)
            Key = PacketRouter.Id(packet, 5);
        Log.Info($"[NET] GameServerEntered recibido, listo para loguear (id propio {Key?.ToString() ?? "?"}).");
    }

    static void ResetIdentity()
    {
        Name = "";
        ServerClass = null;
        StartTile = null;
        Appearance = null;
        Id = Key = null;
    }
}
