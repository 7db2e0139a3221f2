using System.Reflection;

namespace Orvane.Engine;

/// <summary>Knows which component wants which pass, and calls them in order, each in a guard of its own.</summary>
static class Callbacks
{
    static readonly Dictionary<Type, Wishes> wishesByType = [];
    static readonly CallbackList updates = new(), lateUpdates = new(), guis = new();
    static readonly List<Component> awaitingSetUp = [];
    static bool guiOrderChanged;

    sealed record Wishes(int Order, bool Update, bool LateUpdate, bool Gui, string TypeName);

    internal static void Register(Component component)
    {
        var wishes = WishesOf(component.GetType());
        if (wishes.Update)
            updates.Add(component, wishes.Order);
        if (wishes.LateUpdate)
            lateUpdates.Add(component, wishes.Order);
        if (wishes.Gui)
            guis.Add(component, wishes.Order);
    }

    internal static void Unregister(Component component)
    {
        var wishes = WishesOf(component.GetType());
        if (wishes.Update)
            updates.Remove(component);
        if (wishes.LateUpdate)
            lateUpdates.Remove(component);
        if (wishes.Gui)
            guis.Remove(component);
    }

    internal static void AwaitSetUp(Component component)
    {
        if (component.WasSetUp || component.AwaitsSetUp)
            return;
        component.AwaitsSetUp = true;
        awaitingSetUp.Add(component);
    }

    /// <summary>Sets up whatever became active for the first time, also what the set-ups themselves add.</summary>
    internal static void SetUpNew()
    {
        for (int i = 0; i < awaitingSetUp.Count; i++)
        {
            var component = awaitingSetUp[i];
            component.AwaitsSetUp = false;
            if (!component.IsActive || component.IsDestroyed)
                continue;
            component.WasSetUp = true;
            Guard(component, "OnSetUp", static c => c.OnSetUp());
        }
        awaitingSetUp.Clear();
    }

    internal static void RunUpdates()
    {
        foreach (var component in updates.Begin())
        {
            if (Ready(component))
                Run(component, CallbackPass.Update);
        }
    }

    internal static void RunLateUpdates()
    {
        foreach (var component in lateUpdates.Begin())
        {
            if (Ready(component))
                Run(component, CallbackPass.LateUpdate);
        }
    }

    internal static void GuiOrderChanged() => guiOrderChanged = true;

    /// <summary>Painting goes from the highest depth to the lowest, input the other way.</summary>
    internal static void RunGui(bool topmostFirst)
    {
        if (guiOrderChanged)
        {
            guis.SortByDepth();
            guiOrderChanged = false;
        }
        var all = guis.Begin(byDepth: true);
        for (int i = 0; i < all.Length; i++)
        {
            var component = all[topmostFirst ? all.Length - 1 - i : i];
            if (!Ready(component))
                continue;
            Gui.ResetState();
            Run(component, CallbackPass.Gui);
        }
    }

    internal static void Guard(Component component, string callback, Action<Component> call)
    {
        try
        {
            call(component);
        }
        catch (Exception error)
        {
            Log.Exception(error, component.GetType().Name + "." + callback);
        }
    }

    static bool Ready(Component component) => component.IsActive && component.WasSetUp && !component.IsDestroyed;

    static void Run(Component component, CallbackPass pass)
    {
        var begin = CallbackHooks.Begin;
        string typeName = begin is null ? "" : WishesOf(component.GetType()).TypeName;
        begin?.Invoke(typeName, pass);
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
            Log.Exception(error, component.GetType().Name + "." + pass);
        }
        if (begin is not null)
            CallbackHooks.End?.Invoke(typeName, pass);
    }

    static Wishes WishesOf(Type type)
    {
        if (!wishesByType.TryGetValue(type, out var wishes))
        {
            int order = type.GetCustomAttribute<OrderAttribute>()?.Order ?? 0;
            wishes = new(order, Overrides(type, "OnUpdate"), Overrides(type, "OnLateUpdate"), Overrides(type, "OnGui"), type.Name);
            wishesByType.Add(type, wishes);
        }
        return wishes;
    }

    static bool Overrides(Type type, string method) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public)!.DeclaringType != typeof(Component);

    internal static void Reset()
    {
        updates.Clear();
        lateUpdates.Clear();
        guis.Clear();
        awaitingSetUp.Clear();
    }
}
