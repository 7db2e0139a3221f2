namespace Orvane.Engine;

public enum CallbackPass { Update, LateUpdate, Gui }

/// <summary>Brackets every update, late update and GUI callback, so that the game can account for its cost.</summary>
public static class CallbackHooks
{
    /// <summary>Null costs nothing. Gets the component's type name and the pass.</summary>
    public static Action<string, CallbackPass>? Begin { get; set; }
    public static Action<string, CallbackPass>? End { get; set; }
}
