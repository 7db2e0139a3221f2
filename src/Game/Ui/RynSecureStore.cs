using System.Runtime.InteropServices;
using System.Runtime.Versioning;
using System.Text;
using Orvane.Engine;

namespace Orvane;

/// <summary>Encrypts small texts with a key that the system keeps for this user. Null where the system keeps none.</summary>
static partial class RynSecureStore
{
    public static string? Encrypt(string text)
    {
        if (!OperatingSystem.IsWindows())
            return null;
        return Protect(Encoding.UTF8.GetBytes(text), encrypt: true) is { } secret ? Convert.ToBase64String(secret) : null;
    }

    public static string? Decrypt(string secret)
    {
        if (secret == "" || !OperatingSystem.IsWindows())
            return null;
        var bytes = new byte[secret.Length];
        if (!Convert.TryFromBase64String(secret, bytes, out int length))
            return null;
        return Protect(bytes.AsSpan(0, length), encrypt: false) is { } text ? Encoding.UTF8.GetString(text) : null;
    }

    [SupportedOSPlatform("windows")]
    static unsafe byte[]? Protect(ReadOnlySpan<byte> data, bool encrypt)
    {
        fixed (byte* start = data)
        {
            var input = new Blob { Size = data.Length, Data = start };
            Blob output;
            bool ok = encrypt
                ? CryptProtectData(&input, null, null, null, null, 0, &output)
                : CryptUnprotectData(&input, null, null, null, null, 0, &output);
            if (!ok)
            {
                Log.Warning("[LOGIN] Keystore: " + Marshal.GetLastPInvokeErrorMessage());
                return null;
            }
            var result = new ReadOnlySpan<byte>(output.Data, output.Size).ToArray();
            LocalFree(output.Data);
            return result;
        }
    }

    unsafe struct Blob
    {
        public int Size;
        public byte* Data;
    }

    [LibraryImport("crypt32", SetLastError = true)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static unsafe partial bool CryptProtectData(Blob* input, char* description, Blob* entropy, void* reserved, void* prompt, int flags, Blob* output);

    [LibraryImport("crypt32", SetLastError = true)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static unsafe partial bool CryptUnprotectData(Blob* input, char** description, Blob* entropy, void* reserved, void* prompt, int flags, Blob* output);

    [LibraryImport("kernel32")]
    private static unsafe partial void* LocalFree(void* memory);
}
