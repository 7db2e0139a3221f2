namespace Orvane;

// What must outlive the scenes between the login and the world.
partial class GameStateManager
{
    public static List<CharacterSlotInfo> CharacterList { get; } = [];
    public static event Action? OnCharacterListUpdated;

    /// <summary>Which classes the account may create.</summary>
    public static int UnlockFlags { get; set; }

    public static CharacterSlotInfo? SelectedCharacter { get; set; }

    /// <summary>Where the hero will stand; null leaves it where the scene puts it.</summary>
    public static (int X, int Y)? StartTile { get; set; }

    public static RynAppearance? LocalAppearance { get; set; }

    /// <summary>The hero's object id in the world.</summary>
    public static ushort? LocalPlayerId { get; set; }

    /// <summary>The id that the game server announced when the connection opened.</summary>
    public static ushort? HeroKey { get; set; }

    public static void NotifyCharacterListUpdated() => OnCharacterListUpdated?.Invoke();

    public static void Reset()
    {
        CharacterList.Clear();
        OnCharacterListUpdated = null;
        UnlockFlags = 0;
        SelectedCharacter = null;
        StartTile = null;
        LocalAppearance = null;
        LocalPlayerId = HeroKey = null;
    }
}
