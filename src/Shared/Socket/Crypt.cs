using System.Security.Cryptography;
using System.Text;

namespace Shared;

/// <summary>Ciphers and digests of texts, as the servers expect them.</summary>
public static class Crypt
{
    /// <summary>Enciphers bytes under a password; for many of them keep a <see cref="FrameCipher"/>.</summary>
    public static byte[] EncryptBytes(byte[] InputBytes, string Password) => new FrameCipher(Password).Encrypt(InputBytes);

    /// <summary>The reverse of <see cref="EncryptBytes"/>.</summary>
    public static byte[] DecryptBytes(byte[] InputBytes, string Password) => new FrameCipher(Password).Decrypt(InputBytes);

    /// <summary>Enciphers a text, two bytes a letter, into Base64.</summary>
    public static string EncryptString(string InputText, string Password) =>
        Convert.ToBase64String(EncryptBytes(Encoding.Unicode.GetBytes(InputText), Password));

    /// <summary>The reverse of <see cref="EncryptString"/>.</summary>
    public static string DecryptString(string InputText, string Password) =>
        Encoding.Unicode.GetString(DecryptBytes(Convert.FromBase64String(InputText), Password));

    /// <summary>The digest of a text in 40 upper-case digits.</summary>
    public static string SHA1(string strData) =>
        Convert.ToHexString(System.Security.Cryptography.SHA1.HashData(Encoding.UTF8.GetBytes(strData)));

    /// <summary>The digest of a text in 64 upper-case digits.</summary>
    public static string SHA256(string strData) =>
        Convert.ToHexString(System.Security.Cryptography.SHA256.HashData(Encoding.UTF8.GetBytes(strData)));

    /// <summary>The digest of data followed by a salt.</summary>
    public static byte[] SHA1(byte[] data, byte[] salt) => System.Security.Cryptography.SHA1.HashData([.. data, .. salt]);

    /// <summary>The digest of a body signed with a key and a secret.</summary>
    public static byte[] MakeHash(string key, byte[] body, string secret) => SHA1(body, Encoding.UTF8.GetBytes(key + secret));

    /// <summary>Enciphers a text under the first 16 bytes of a key, into Base64.</summary>
    public static string Encrypt(string textToEncrypt, string key)
    {
        using var aes = ShortKey(key);
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(textToEncrypt), aes.Key));
    }

    /// <summary>The reverse of <see cref="Encrypt"/>.</summary>
    public static string Decrypt(string textToDecrypt, string key)
    {
        using var aes = ShortKey(key);
        return Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(textToDecrypt), aes.Key));
    }

    private static Aes ShortKey(string key)
    {
        var bytes = Encoding.UTF8.GetBytes(key);
        Array.Resize(ref bytes, 16);
        var aes = Aes.Create();
        aes.Key = bytes;
        return aes;
    }
}
