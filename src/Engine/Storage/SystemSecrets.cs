/*
 * Passes bytes through the Windows data protection calls in crypt32. Protect and Unprotect share
 * Run, which pins the input, lets the system allocate the output, copies that into a managed array
 * and frees it. Null means either another platform or a failed call, and only the failure is
 * logged.
 */
using System.Runtime.InteropServices;
using System.Runtime.Versioning;

namespace Orvane.Engine;

/// <summary>Encrypts small data with a key that the system keeps for this user. Null where the system keeps none.</summary>
public static unsafe partial class SystemSecrets
{
    public static byte[]? Protect(ReadOnlySpan<byte> data) => OperatingSystem.IsWindows() ? Run(data, encrypt: true) : null;
    public static byte[]? Unprotect(ReadOnlySpan<byte> data) => OperatingSystem.IsWindows() ? Run(data, encrypt: false) : null;

    [SupportedOSPlatform("windows")]
    static byte[]? Run(ReadOnlySpan<byte> data, bool encrypt)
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
                Log.Warning("[Secrets]: " + Marshal.GetLastPInvokeErrorMessage());
                return null;
            }
            // The copy must come before LocalFree, because the system allocated this memory and
            // the garbage collector knows nothing of it.
            var result = new ReadOnlySpan<byte>(output.Data, output.Size).ToArray();
            LocalFree(output.Data);
            return result;
        }
    }

    /// <summary>
    /// Crosses to native code by pointer, so the order and types of the fields must stay as crypt32
    /// expects them: size first, then address.
    /// </summary>
    struct Blob
    {
        public int Size;
        public byte* Data;
    }

    /// <summary>
    /// Without SetLastError, the message that Run logs would not belong to this call.
    /// </summary>
    [LibraryImport("crypt32", SetLastError = true)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool CryptProtectData(Blob* input, char* description, Blob* entropy, void* reserved, void* prompt, int flags, Blob* output);

    [LibraryImport("crypt32", SetLastError = true)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool CryptUnprotectData(Blob* input, char** description, Blob* entropy, void* reserved, void* prompt, int flags, Blob* output);

    [LibraryImport("kernel32")]
    private static partial void* LocalFree(void* memory);
}
