/*
 * Shows a small menu for the touched player and runs the entry that is picked. Setting Player
 * opens it, because IsOpen only asks whether that player is alive; the menu therefore goes away
 * together with him. Draw refreshes the guild and shop entries, then lets DrawClassic or DrawFlat
 * return the picked entry or -1, closes the menu and passes the pick to Run. Both looks return the
 * same entry numbers, although the flat one has another order on screen.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The menu of the player that was touched.</summary>
sealed class PlayerMenu() : GameWindow("pmenu")
{
    const int PARTY = 0, WHISPER = 1, GUILD = 2, TRADE = 3, DUEL = 4, SHOP = 5, CLOSE = 6;
    const float TITLE = 18, WIDTH = 150, FLAT_WIDTH = 140, FLAT_HEIGHT = 188;

    // The flat look has an order of its own.
    static readonly int[] flatOrder = [PARTY, WHISPER, CLOSE, GUILD, TRADE, DUEL, SHOP];

    /// <summary>Whose menu it is; null while it is closed.</summary>
    public static GameEntity? Player { get; set; }

    readonly string[] entries = ["Invitar a party", "Susurrar", "", "Comerciar", "Duelo", "Ver su tienda", "Cerrar"];
    readonly bool[] isEnabled = [true, true, true, true, true, true, true];
    string? guild;

    /// <summary>
    /// The setter can only close. Opening needs a player, so setting true does nothing.
    /// </summary>
    public override bool IsOpen
    {
        get => Player.Alive();
        set
        {
            if (!value)
                Player = null;
        }
    }

    protected override Rect TitleBar => new(0, 0, Area.Width, TITLE);
    protected override Rect CloseCross => default;
    protected override bool CanZoom => false;

    protected override WindowPlace UsualPlace(float zoom)
    {
        float k = Ui.Scale;
        if (!Classic.IsOn)
            return new(Screen.Width / 2 - FLAT_WIDTH / 2 * k, Screen.Height * 0.3f, FLAT_WIDTH, FLAT_HEIGHT, k);

        // Rows that fingers can hit, as long as the menu fits.
        float height = TITLE + Classic.MenuHeight(entries.Length);
        // The scale is large enough that 20 units measure 34 dp, yet the menu takes at most 85% of
        // the screen height. With Ui.Scale 1, ScreenDp 2 and a menu 200 units high on 1080 pixels,
        // the candidates are 0.9 and 3.4, the limit is 4.59, and 3.4 wins.
        float scale = MathF.Min(MathF.Max(0.9f * k, Ui.ScreenDp * 34 / 20), Screen.Height * 0.85f / height);
        return new(Screen.Width / 2 - WIDTH / 2 * scale, Screen.Height * 0.12f, WIDTH, height, scale);
    }

    protected override void Draw()
    {
        var target = Player!;
        NameGuild(target);
        // Looked up at each drawing, since a shop can open or close while the menu is up. The
        // signs use the low 15 bits of the id.
        isEnabled[SHOP] = PlayerShops.Signs.ContainsKey((ushort)(target.ServerId & 0x7FFF));
        int chosen = Classic.IsOn ? DrawClassic(target) : DrawFlat(target);
        if (chosen < 0)
            return;
        // The target lives on in a local, because closing through IsOpen sets Player to null
        // before Run needs him.
        Close();
        Run(chosen, target);
    }

    void NameGuild(GameEntity target)
    {
        string? name = Guilds.TryGetGuildOf((ushort)target.ServerId, out var info, out _) ? info.Name : null;
        // The text is rebuilt only when the guild name changes. The entry starts empty, which
        // forces the first build even for a player without a guild, where both names are null.
        if (entries[GUILD].Length > 0 && name == guild)
            return;
        guild = name;
        entries[GUILD] = name is null ? "Pedir entrar a su guild" : $"Pedir entrar a [{name}]";
    }

    int DrawClassic(GameEntity target)
    {
        Classic.Table(new(0, 0, WIDTH, TITLE), 0.75f, 7);
        Classic.Label(new(0, 0, WIDTH, TITLE), target.DisplayName, Classic.Style(MathF.Max(8.5f, Ui.Pixels(11)), new(1, 0.8f, 0.1f), TextAlign.MiddleCentre, true));
        return Classic.Menu(new(0, TITLE, WIDTH, Area.Height - TITLE), entries, isEnabled);
    }

    int DrawFlat(GameEntity target)
    {
        const float top = 20, step = 24;
        Flat.Box(Area, Flat.Panel.WithAlpha(1), Flat.Gold, 1);
        Flat.Text(new(4, 0, FLAT_WIDTH - 8, top), target.DisplayName, 9, Flat.GoldT, TextAlign.MiddleCentre, bold: true);
        int chosen = -1;
        for (int i = 0; i < flatOrder.Length; i++)
        {
            // Translates the row into the entry number: row 2 lies at 20 + 24 * 2 = 68, shows
            // CLOSE and returns 6.
            int entry = flatOrder[i];
            if (Flat.Button(new(8, top + step * i, FLAT_WIDTH - 16, 20), entries[entry], 8, isEnabled[entry]))
                chosen = entry;
        }
        return chosen;
    }

    static void Run(int entry, GameEntity target)
    {
        // CLOSE has no case, as the menu is already closed by now.
        switch (entry)
        {
            case PARTY: Party.Invite(target); break;
            case WHISPER: Chat.StartWhisper(target.DisplayName ?? ""); break;
            case GUILD: Guilds.RequestJoin(target); break;
            case TRADE: Trade.Ask(target); break;
            case DUEL: Duels.Challenge(target); break;
            case SHOP: PlayerShops.View(target); break;
        }
    }

    static void ForgetHero() => Player = null;
    static void Reset() => Player = null;
}
