/*
 * Takes the news through a queue, one item at a time. OnUpdate drives it: the first update in the
 * world fills the queue, ShowNext moves an item into current, and a button or the expiry empties
 * current so that the next can come. ShowAgain refills the same queue without the limits on
 * showings, and isManual keeps those showings from being counted.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The operators' news. Those that concern a hero come one after the other when he enters the world, and once more through the menu.</summary>
sealed partial class News : Component
{
    static News? instance;

    readonly Queue<NewsItem> queue = [];
    NewsItem? current;
    bool wasInWorld, isManual;

    /// <summary>Some are on the screen or still to come.</summary>
    public static bool Showing => instance.Alive() && (instance.current is not null || instance.queue.Count > 0);

    public static void Boot()
    {
        // A living instance is kept, so further calls do nothing. Its home outlives a change of
        // scene, and with it the queue.
        if (instance.Alive())
            return;
        var home = new SceneObject("[AvisosUI]");
        home.KeepAcrossScenes();
        instance = home.Add<News>();
    }

    /// <summary>All that hold now, also what the player has closed. That counts as no showing.</summary>
    public static void ShowAgain()
    {
        if (instance.Alive())
            instance.ShowAll();
    }

    protected override void OnCreate() => GuiDepth = -100; // in front of all windows

    protected override void OnUpdate()
    {
        if (GameStateManager.Instance is not { State: GameState.InGame })
        {
            // Cleared so that the next entry into the world fills the queue again.
            wasInWorld = false;
            if (current is not null)
                queue.Clear();
            current = null;
            return;
        }
        if (!wasInWorld)
            Enter();
        // Enter may have filled the queue in this same update, so the first item can show at once
        // unless RynBackground is busy.
        if (current is null && queue.Count > 0 && !RynBackground.Busy)
            ShowNext();
        else if (current is not null && IsExpired(current))
            Finish("vencido");
    }

    void Enter()
    {
        (wasInWorld, isManual) = (true, false);
        Fill(ignoresCounts: false);
    }

    /// <summary>
    /// An item on the screen is put away uncounted and comes again from the queue if it still
    /// holds.
    /// </summary>
    void ShowAll()
    {
        (current, isManual) = (null, true);
        Fill(ignoresCounts: true);
        Log.Info($"[Avisos] menu: {queue.Count} vigentes.");
        if (queue.Count == 0)
            Status.Show("No hay avisos vigentes.");
    }

    void Fill(bool ignoresCounts)
    {
        queue.Clear();
        foreach (var item in Configured())
        {
            // The && binds tighter than the ||: from the menu Concerns alone decides, on entry
            // ShowsOnEntry and the counts must agree too.
            if (Concerns(item) && (ignoresCounts || item.ShowsOnEntry && IsWithinCounts(item)))
                queue.Enqueue(item);
        }
    }

    void ShowNext()
    {
        current = queue.Dequeue();
        // Must come before LayOut: Count stores the time of the first showing, and LayOut reads it
        // through EndFor. The other way round, a first showing would have no countdown.
        if (!isManual)
            Count(current);
        Log.Info($"[Avisos] mostrado: {current.Id} (clase {ClassKey}, {(isManual ? "menu" : "al entrar")}).");
        LayOut(current);
    }

    /// <summary>
    /// Needs an item in current. An action that is neither "discord" nor a link opens nothing and
    /// just closes the item.
    /// </summary>
    void Press(NewsItem.Button button)
    {
        const string LINK = "url:";
        Log.Info($"[Avisos] clic: {current!.Id} -> {button.Action}");
        if (button.Action == "discord")
            App.OpenLink(OperatorSettings.Get("community"));
        else if (button.Action.StartsWith(LINK, StringComparison.OrdinalIgnoreCase))
            App.OpenLink(button.Action[LINK.Length..]);
        // Runs for each action, so a link closes the item as well.
        Finish(button.Action == "close" ? "boton" : button.Action);
    }

    void Finish(string why)
    {
        Log.Info($"[Avisos] cerrado: {current!.Id} ({why}).");
        current = null;
    }
}
