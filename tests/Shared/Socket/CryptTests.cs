/*
 * Checks Crypt against the platform's own AES, against fixed results and against itself. The first
 * test gives the expected key and vector for a password and enciphers the same bytes both ways;
 * the others cover texts, password lengths and digests.
 */
using System.Security.Cryptography;

namespace Tests;

public class CryptTests
{
    [Theory]
    [InlineData("0123456789abcdef0123456789abcdef", "cbd93e78474d8e0838ac630bad4c1021d744bb12f2ba0e77f4a984d4f17395f3",
        "38ac630bad4c1021a9212b731ff19708")]
    [InlineData("가나다라마", "df6b1cd9468ee7d7833a141b8e2be40b90be263fb59cab5d308784daf4b20086", "8338d03e8050d090593e77798504c360")]
    public void MakesTheKeyThatTheServersMake(string password, string key, string vector)
    {
        using var aes = Aes.Create();
        aes.Key = Convert.FromHexString(key);
        // The lengths surround a block's edge. Padding adds 1 to 16 bytes, so 15 bytes become 16,
        // but 16 become 32 and none become 16.
        foreach (var length in new[] { 0, 15, 16, 40_000 })
        {
            var plain = new byte[length];
            new Random(length).NextBytes(plain);
            var enciphered = Crypt.EncryptBytes(plain, password);
            Assert.Equal(length / 16 * 16 + 16, enciphered.Length);
            Assert.Equal(aes.EncryptCbc(plain, Convert.FromHexString(vector)), enciphered);
            Assert.Equal(plain, Crypt.DecryptBytes(enciphered, password));
        }
    }

    [Fact]
    public void GivesTheKnownCipherText() =>
        Assert.Equal("E0E6CDFF27B4AE9F9E11328EB152AD97", Convert.ToHexString(Crypt.EncryptBytes([], "0123456789abcdef0123456789abcdef")));

    [Fact]
    public void TextsComeBack()
    {
        Assert.Equal("비밀번호 1!", Crypt.DecryptString(Crypt.EncryptString("비밀번호 1!", ""), ""));
        // Only the first 16 characters of this password count, so XYZ makes no difference.
        Assert.Equal("비밀번호 1!", Crypt.Decrypt(Crypt.Encrypt("비밀번호 1!", "0123456789abcdefXYZ"), "0123456789abcdef"));
        // A short password is filled up with zeros, so writing them out gives the same key.
        Assert.Equal("비밀번호 1!", Crypt.Decrypt(Crypt.Encrypt("비밀번호 1!", "short"), "short\0\0"));
    }

    [Fact]
    public void DigestsAreUpperCase()
    {
        Assert.Equal("A9993E364706816ABA3E25717850C26C9CD0D89D", Crypt.SHA1("abc"));
        Assert.Equal("BA7816BF8F01CFEA414140DE5DAE2223B00361A396177A9CB410FF61F20015AD", Crypt.SHA256("abc"));
        // The hash runs over body, key and secret in that order, though the key is the first
        // argument.
        Assert.Equal(Crypt.SHA1("bodykeysecret"), Convert.ToHexString(Crypt.MakeHash("key", "body"u8.ToArray(), "secret")));
    }
}
