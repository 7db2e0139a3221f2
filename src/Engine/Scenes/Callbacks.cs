/*
 * Keeps an ordered list of components for each pass and a queue for set-up. Component.Create
 * registers a component by what its class overrides, RefreshActive queues it when it becomes
 * active, and Release signs it off. Run leaves out whoever is not active or not set up, so
 * SetUpNew must come before a component's first pass. An exception from a component's callback is
 * logged and the walk goes on.
 */
namespace Orvane.Engine;

/// <summary>Knows which component wants which pass, and calls them in order, each in a guard of its own.</summary>
static class Callbacks
{
    static readonly CallbackList updates = new(ByOrder), lateUpdates = new(ByOrder), guis = new(ByGuiDepth), listeners = new(ByOrder);
    static readonly List<Component> awaitingSetUp = [];

    internal static void Register(Component component)
    {
        var kind = component.Kind;
        if (kind.Updates)
            updates.Add(component);
        if (kind.LateUpdates)
            lateUpdates.Add(component);
        if (kind.HasGui)
            guis.Add(component);
        if (kind.HearsProgram)
            listeners.Add(component);
    }

    /// <summary>
    /// Only sets flags: the next Begin drops whoever is destroyed, so the component must be marked
    /// destroyed by then.
    /// </summary>
    internal static void Unregister(Component component)
    {
        var kind = component.Kind;
        if (kind.Updates)
            updates.SomeLeft();
        if (kind.LateUpdates)
            lateUpdates.SomeLeft();
        if (kind.HasGui)
            guis.SomeLeft();
        if (kind.HearsProgram)
            listeners.SomeLeft();
    }

    internal static void GuiDepthChanged() => guis.OrderChanged();

    internal static void AwaitSetUp(Component component)
    {
        // Whoever is waiting or done is not queued again, however often the component is disabled
        // and enabled.
        if (component.SetUpState != SetUpState.NotAsked)
            return;
        component.SetUpState = SetUpState.Waiting;
        awaitingSetUp.Add(component);
    }

    /// <summary>Sets up whatever became active for the first time, also what the set-ups themselves add.</summary>
    internal static void SetUpNew()
    {
        // Goes by index because a set-up may lengthen the list, which would make a foreach throw.
        for (int i = 0; i < awaitingSetUp.Count; i++)
        {
            var component = awaitingSetUp[i];
            // Set before the call, so a set-up that throws or toggles its own component is not
            // repeated. Whoever is inactive by now goes back to NotAsked and can queue again.
            component.SetUpState = component.IsActive ? SetUpState.Done : SetUpState.NotAsked;
            if (component.IsActive)
                Guard(component, "OnSetUp", static c => c.OnSetUp());
        }
        awaitingSetUp.Clear();
    }

    internal static void RunUpdates()
    {
        foreach (var component in updates.Begin())
            Run(component, CallbackPass.Update);
    }

    internal static void RunLateUpdates()
    {
        foreach (var component in lateUpdates.Begin())
            Run(component, CallbackPass.LateUpdate);
    }

    /// <summary>Painting goes from the highest depth to the lowest, input the other way.</summary>
    internal static void RunGui(bool topmostFirst)
    {
        var all = guis.Begin();
        for (int i = 0; i < all.Length; i++)
        {
            // The list starts with the highest depth. With depths 5, 0 and -3, painting goes 5, 0,
            // -3 and input -3, 0, 5.
            Run(all[topmostFirst ? all.Length - 1 - i : i], CallbackPass.Gui);
            // Drags and releases do go on, so that everybody can end what they began.
            if (Gui.Event is { RawKind: GuiEventKind.Press, Kind: GuiEventKind.Used })
                break;
        }
        Gui.ResetState();
    }

    internal static void TellAllPause(bool paused) => TellAll("OnPause", component => component.OnPause(paused));
    internal static void TellAllFocus(bool focused) => TellAll("OnFocus", component => component.OnFocus(focused));
    internal static void TellAllQuit() => TellAll("OnQuit", component => component.OnQuit());

    internal static void Guard(Component component, string callback, Action<Component> call)
    {
        try
        {
            call(component);
        }
        catch (Exception error)
        {
            Report(error, component, callback);
        }
    }

    static void TellAll(string callback, Action<Component> call)
    {
        foreach (var component in listeners.Begin())
        {
            // Disabled components, and those not set up yet, are told as well.
            if (!component.IsDestroyed)
                Guard(component, callback, call);
        }
    }

    static void Run(Component component, CallbackPass pass)
    {
        // Asked at each component's turn, since an earlier one in the same pass may have disabled
        // or destroyed it.
        if (!component.IsActive || component.SetUpState != SetUpState.Done)
            return;
        if (pass == CallbackPass.Gui)
            Gui.ResetState(component.Id);

        // Both are read before the callback, so begin and end stay a pair even if it changes the
        // hooks.
        var begin = CallbackHooks.Begin;
        var end = CallbackHooks.End;
        begin?.Invoke(component.Kind.Name, pass);
        try
        {
            if (pass == CallbackPass.Update)
                component.OnUpdate();
            else if (pass == CallbackPass.LateUpdate)
                component.OnLateUpdate();
            else
                component.OnGui();
        }
        catch (Exception error)
        {
            Report(error, component, pass == CallbackPass.Update ? "OnUpdate" : pass == CallbackPass.LateUpdate ? "OnLateUpdate" : "OnGui");
        }
        end?.Invoke(component.Kind.Name, pass);
    }

    static void Report(Exception error, Component component, string callback) =>
        Log.Recurring(error, $"{component.Kind.Name}.{callback}");

    /// <summary>
    /// The id settles ties in the order of creation; List.Sort alone does not keep equal ones in
    /// place.
    /// </summary>
    static int ByOrder(Component a, Component b) =>
        a.Kind.Order != b.Kind.Order ? a.Kind.Order.CompareTo(b.Kind.Order) : a.Id.CompareTo(b.Id);

    static int ByGuiDepth(Component a, Component b) => a.GuiDepth != b.GuiDepth ? b.GuiDepth.CompareTo(a.GuiDepth) : ByOrder(a, b);

    /// <summary>
    /// Runs no callbacks: the components are dropped from the lists without OnDisable or OnDestroy.
    /// </summary>
    internal static void Reset()
    {
        updates.Clear();
        lateUpdates.Clear();
        guis.Clear();
        listeners.Clear();
        awaitingSetUp.Clear();
        Log.ForgetRecurring();
    }
}
