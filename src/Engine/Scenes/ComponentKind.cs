using System.Reflection;

namespace Orvane.Engine;

/// <summary>What the engine knows about a component class: its place in the order and the callbacks that it overrides.</summary>
sealed class ComponentKind
{
    static readonly Dictionary<Type, ComponentKind> kinds = [];

    ComponentKind(Type type)
    {
        Type = type;
        Order = type.GetCustomAttribute<OrderAttribute>()?.Order ?? 0;
        Updates = Overrides(nameof(Component.OnUpdate));
        LateUpdates = Overrides(nameof(Component.OnLateUpdate));
        HasGui = Overrides(nameof(Component.OnGui));
        HearsProgram = Overrides(nameof(Component.OnPause)) || Overrides(nameof(Component.OnFocus)) || Overrides(nameof(Component.OnQuit));
    }

    internal Type Type { get; }
    internal string Name => Type.Name;
    internal int Order { get; }
    internal bool Updates { get; }
    internal bool LateUpdates { get; }
    internal bool HasGui { get; }
    /// <summary>Wants to hear of a pause, the focus or the end of the program.</summary>
    internal bool HearsProgram { get; }

    internal static ComponentKind Of(Type type)
    {
        if (!kinds.TryGetValue(type, out var kind))
            kinds.Add(type, kind = new(type));
        return kind;
    }

    bool Overrides(string callback)
    {
        const BindingFlags ANY = BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public;
        var parameters = typeof(Component).GetMethod(callback, ANY)!.GetParameters().Select(p => p.ParameterType).ToArray();
        return Type.GetMethod(callback, ANY, parameters)!.DeclaringType != typeof(Component);
    }
}
