using System.Security.Cryptography;

namespace Server;

/// <summary>Slow salted hashes: what is stored of a password does not give it away.</summary>
internal static class PasswordHash
{
    /// <summary>Clients send a password as its SHA-256 in hexadecimal, at sign-in with more behind it.</summary>
    private const int FormLength = 64;

    private const int Rounds = 210_000, Salt = 16, Length = 32;

    public static string Create(string password)
    {
        var salt = RandomNumberGenerator.GetBytes(Salt);
        return $"{Convert.ToBase64String(salt)}:{Convert.ToBase64String(Hash(password, salt))}";
    }

    public static bool Fits(string password, string stored) => stored.Split(':') is [var salt, var hash]
        && CryptographicOperations.FixedTimeEquals(Convert.FromBase64String(hash), Hash(password, Convert.FromBase64String(salt)));

    /// <summary>The same for the form that sign-ins take, which begins with the one that is stored.</summary>
    public static bool FitsLogin(string token, string stored) => Fits(token.Length >= FormLength ? token[..FormLength] : "-", stored);

    /// <summary>A new password as the player typed it; null when it was not enciphered with this key.</summary>
    public static string? Decipher(string? text, string key)
    {
        try
        {
            return Crypt.DecryptString(text ?? "", key);
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            return null;
        }
    }

    private static byte[] Hash(string password, byte[] salt) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA512, Length);
}
