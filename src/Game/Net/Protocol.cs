using System.Security.Cryptography;
using System.Text;
using Orvane.Engine;

namespace Orvane;

/// <summary>Which of its two dialects the server speaks. Fixed anew at each login request.</summary>
static class Protocol
{
    public static bool Extended { get; private set; }

    public static void FreezeForLogin(string? account)
    {
        Extended = UiConfig.NetProtocol106 || account is not null && InList(account);
        Log.Info("[NET] protocolo " + (Extended ? "106.3 (extendido)" : "clásico"));
    }

    /// <summary>The account is one of those that use the extended dialect, by its name or its digest.</summary>
    public static bool InList(string account)
    {
        string name = account.ToLowerInvariant();
        string digest = "sha256:" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(name)));
        return UiConfig.NetProtocol106Accounts.Contains(name) || UiConfig.NetProtocol106Accounts.Contains(digest);
    }

    internal static void Force(bool extended) => Extended = extended;

    public static void Reset() => Extended = false;
}
