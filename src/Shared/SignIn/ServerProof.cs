using System.Security.Cryptography;
using System.Text;

namespace Shared;

/// <summary>
/// How a game knows the server again from which it once got tokens: with them came a key, by which both answer a random text alike.
/// </summary>
public static class ServerProof
{
    /// <summary>The name under which the start of a session brings the key.</summary>
    public const string SetupKey = "SERVER_KEY";

    /// <param name="key">The account's id, "/" and what nobody else knows.</param>
    /// <param name="port">Where the server is asked: another one cannot have the question answered elsewhere.</param>
    public static string Answer(string key, string text, int port) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes($"{port}/{text}")));

    /// <summary>The account to which a key belongs.</summary>
    public static string AccountOf(string key) => key.Split('/')[0];
}
