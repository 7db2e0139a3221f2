namespace Orvane;

/// <summary>Which of its two dialects the server speaks. Fixed anew at each login request.</summary>
static class Protocol
{
    public static bool Extended { get; private set; }

    public static void FreezeForLogin(string account) { }

    /// <summary>The account is one of those that use the extended dialect.</summary>
    public static bool InList(string account) => false;

    public static void Reset() => Extended = false;
}
