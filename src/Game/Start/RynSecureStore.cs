using System.Text;
using Orvane.Engine;

namespace Orvane;

/// <summary>Texts that only this user on this machine can read back. Null where the system offers no such store.</summary>
static class RynSecureStore
{
    public static string? Encrypt(string text) =>
        SystemSecrets.Protect(Encoding.UTF8.GetBytes(text)) is { } secret ? Convert.ToBase64String(secret) : null;

    public static string? Decrypt(string secret)
    {
        var bytes = new byte[secret.Length];
        if (secret == "" || !Convert.TryFromBase64String(secret, bytes, out int length))
            return null;
        return SystemSecrets.Unprotect(bytes.AsSpan(0, length)) is { } text ? Encoding.UTF8.GetString(text) : null;
    }
}
