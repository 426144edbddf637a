using System.Globalization;
using System.Security.Cryptography;

namespace Shared;

/// <summary>AES-256 under a key made from a password. Making the key is the slow part: keep the cipher as long as its password.</summary>
public sealed class FrameCipher
{
    private readonly byte[] key;
    private readonly byte[] vector;

    public FrameCipher(string password)
    {
        // PBKDF1, stretched past its hash by the runtime in the way both servers expect. The salt is the password's length.
        using var derived = new PasswordDeriveBytes(
            password, System.Text.Encoding.ASCII.GetBytes(password.Length.ToString(CultureInfo.InvariantCulture)), "SHA1", 100);
        key = derived.GetBytes(32);
        vector = derived.GetBytes(16);
    }

    /// <summary>Enciphers; the result is always a whole number of 16-byte blocks, one at least.</summary>
    public byte[] Encrypt(ReadOnlySpan<byte> plain)
    {
        using var aes = Create();
        return aes.EncryptCbc(plain, vector);
    }

    /// <summary>Deciphers; what was not enciphered with this password throws <see cref="CryptographicException"/>.</summary>
    public byte[] Decrypt(ReadOnlySpan<byte> enciphered)
    {
        using var aes = Create();
        return aes.DecryptCbc(enciphered, vector);
    }

    private Aes Create()
    {
        var aes = Aes.Create();
        aes.Key = key;
        return aes;
    }
}
