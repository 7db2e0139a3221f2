/*
 * Owns one object of each world window and the stack built over them. The first read of Now
 * creates the whole set at once, and clearing the field makes the next read create another. Code
 * that keeps a window across such a change still holds the old object, so fetch windows through
 * Now each time.
 */
namespace Orvane;

/// <summary>All windows of the world. Each entry from the character selection makes new ones, a reconnection keeps them.</summary>
sealed class HudWindows
{
    /// <summary>
    /// Stays null while the constructor runs, so anything called from there that reads Now would
    /// start another set, without end.
    /// </summary>
    static HudWindows? windows;

    /// <summary>All windows, open or not.</summary>
    public static HudWindows Now => windows ??= new();

    /// <summary>Another hero begins with closed windows that know nothing of the last one.</summary>
    static void ForgetHeroWindows() => windows = null;

    static void ResetWindows() => windows = null;

    /// <summary>
    /// These initialisers run in the order written and before the constructor's body; a window that
    /// is closed exists all the same.
    /// </summary>
    public GuildWindow Guild { get; } = new();
    public GuildMembersWindow GuildMembers { get; } = new();
    public GuildEditorWindow GuildEditor { get; } = new();
    public HelperWindow Helper { get; } = new();
    public TalkWindow Talk { get; } = new();
    public QuestDialog QuestDialog { get; } = new();
    public QuestWindow Quests { get; } = new();
    public BattlePassWindow BattlePass { get; } = new();
    public MasterResetWindow MasterReset { get; } = new();
    public ShortcutColumn Shortcuts { get; } = new();

    public DealWindow Deal { get; } = new();
    public VaultExtensionWindow VaultExtension { get; } = new();
    public BagWindow Bag { get; } = new();
    public BagExtensionWindow BagExtension { get; } = new();
    public CharacterWindow Character { get; } = new();
    public MasterTreeWindow MasterTree { get; } = new();
    public WarpWindow Warp { get; } = new();

    public ChatWindow Chat { get; } = new();
    public PartyWindow Party { get; } = new();
    public EmoteWindow Emotes { get; } = new();
    public ServersWindow Servers { get; } = new();
    public CommandWindow Commands { get; } = new();
    public PlayerMenu PlayerMenu { get; } = new();
    public OptionsWindow Options { get; } = new();

    public ArcherWindow Archer { get; } = new();
    public JewelPackWindow JewelPack { get; } = new();
    public CashShopWindow CashShop { get; } = new();
    public VipWindow Vip { get; } = new();
    public BossWindow Bosses { get; } = new();
    public CountdownWindow Countdown { get; } = new();
    public InvasionWindow Invasion { get; } = new();
    public EntryWindow Entry { get; } = new();
    public FortressWindow Fortress { get; } = new();
    public CastleEntryWindow CastleEntry { get; } = new();
    public ScoreWindow Scores { get; } = new();
    public PersonWindow Person { get; } = new();
    public MessageBox Messages { get; } = new();

    /// <summary>Those that players stack.</summary>
    public WindowStack Stack { get; }

    /// <summary>
    /// Groups must use the set it is given, as Now can't return it yet. The windows above already
    /// exist by then, but Stack is still null.
    /// </summary>
    public HudWindows() => Stack = new(GameHud.Groups(this));
}
