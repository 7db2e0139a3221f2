/*
 * Stores a password as a random salt and its PBKDF2 hash; Matches repeats the digest with the kept
 * salt and compares in constant time.
 */
using System.Security.Cryptography;

namespace Orvane.Practice;

/// <summary>A password of which only a salted hash is kept.</summary>
sealed record Secret(byte[] Salt, byte[] Hash)
{
    /// <summary>
    /// A secret made with other values than these no longer matches.
    /// </summary>
    const int LENGTH = 32, ROUNDS = 100_000;

    public static Secret Of(string password)
    {
        byte[] salt = RandomNumberGenerator.GetBytes(16);
        return new(salt, Digest(password, salt));
    }

    public bool Matches(string password) => CryptographicOperations.FixedTimeEquals(Hash, Digest(password, Salt));

    static byte[] Digest(string password, byte[] salt) => Rfc2898DeriveBytes.Pbkdf2(password, salt, ROUNDS, HashAlgorithmName.SHA256, LENGTH);
}
