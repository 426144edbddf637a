using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Shared;

/// <summary>What proves on this device who plays: a file in the data folder that only its owner can read.</summary>
/// <param name="folder">The data folder; without one nothing outlives the run.</param>
public sealed class SecretStore(string? folder)
{
    /// <summary>An account's secret has so many hexadecimal digits.</summary>
    public const int SecretLength = 64;

    private readonly string? path = folder == null ? null : Path.Combine(folder, "signin.json");
    private Dictionary<string, string>? values;

    private Dictionary<string, string> Values => values ??= Read();

    // Without its secrets a player is locked out of accounts that are whole.
    private string Copy => path + ".copy";

    /// <summary>The key of an account's secret.</summary>
    public static string KeyOf(string kind, string name) => Hash($"{kind}/{name}");

    public static string Hash(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>Whether a text has the form of a secret.</summary>
    public static bool IsSecret(string text) => text.Length == SecretLength && text.All(char.IsAsciiHexDigitLower);

    public static string NewSecret() => RandomNumberGenerator.GetHexString(SecretLength, lowercase: true);

    public string? Find(string key) => Values.GetValueOrDefault(key);

    /// <summary>The secret under a key; a new one, which is kept, when there is none.</summary>
    public string SecretOf(string key)
    {
        Reread();
        if (Find(key) == null) Set(key, NewSecret());
        return Values[key];
    }

    /// <summary>Keeps a text; none forgets it.</summary>
    public void Set(string key, string? value)
    {
        Reread();
        if (Find(key) == value) return;
        if (value == null) Values.Remove(key);
        else Values[key] = value;
        if (path == null) return;
        Write(path, Values);
        Write(Copy, Values);
    }

    // Another game on this folder may have added a secret since; written over, its account would be lost.
    private void Reread()
    {
        if (path != null) values = Read();
    }

    private Dictionary<string, string> Read()
    {
        if (path == null) return [];
        if (Read(path) is { } whole)
        {
            // It may be damaged or gone itself.
            if (Read(Copy) == null) Write(Copy, whole);
            return whole;
        }
        // It is put aside, not written over: what is left of it may still open an account.
        if (File.Exists(path)) File.Move(path, $"{path}.damaged-{DateTime.UtcNow.Ticks}");
        if (Read(Copy) is not { } kept) return [];
        Write(path, kept);
        return kept;
    }

    private static Dictionary<string, string>? Read(string file)
    {
        try
        {
            return File.Exists(file) ? JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(file)) : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    // Whole or not at all: of the two files one can always be read.
    private static void Write(string file, Dictionary<string, string> values)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var draft = new FileStream(file + ".new", options))
        {
            JsonSerializer.Serialize(draft, values);
            draft.Flush(true);
        }
        File.Move(file + ".new", file, true);
    }
}
