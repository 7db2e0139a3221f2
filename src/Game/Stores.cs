using System.Reflection;

namespace Orvane;

/// <summary>
/// Brings the static stores back, all of them, without a list that somebody could forget. A store takes part by its methods' names:
/// "Reset" is the state at the program's start, "ForgetHero" drops what belongs to one hero. In a partial class each file may have
/// its own, private and named after its topic: "ResetBuffs", "ForgetHeroSkills".
/// </summary>
static class Stores
{
    const BindingFlags OWN_STATIC = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Action[] resets = Find("Reset"), forgets = Find("ForgetHero");

    /// <summary>Everything as it is at the program's start: a test that starts the client begins with it.</summary>
    public static void Reset() => Array.ForEach(resets, static reset => reset());

    /// <summary>At each entry from the character selection, never on a reconnection.</summary>
    public static void ForgetHero() => Array.ForEach(forgets, static forget => forget());

    static Action[] Find(string name) =>
    [
        .. typeof(Stores).Assembly.GetTypes()
            .Where(type => type != typeof(Stores) && !type.ContainsGenericParameters)
            .SelectMany(type => type.GetMethods(OWN_STATIC))
            .Where(method => (method.Name == name || method.IsPrivate && method.Name.StartsWith(name, StringComparison.Ordinal))
                && method.ReturnType == typeof(void) && method.GetParameters().Length == 0)
            .Select(method => method.CreateDelegate<Action>()),
    ];
}
