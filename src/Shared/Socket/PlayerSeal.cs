using System.Text;

namespace Shared;

/// <summary>
/// The player's end: the login carries the web session and is enciphered with its token, everything else with the server's key.
/// </summary>
public sealed class PlayerSeal(SocketDialect dialect, string sessionId, string accessToken, string key) : IFrameSeal
{
    private readonly FrameCipher cipher = new(key);

    public byte[] Seal(MessageId id, byte[] body) => id == dialect.Login
        ? [.. Encoding.UTF8.GetBytes(sessionId), .. Crypt.EncryptBytes(body, accessToken)]
        : cipher.Encrypt(body);

    public byte[] Open(MessageId id, byte[] payload) => id == dialect.Error ? payload : cipher.Decrypt(payload);
}
