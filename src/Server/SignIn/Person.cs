using System.Security.Cryptography;

namespace Server;

/// <summary>
/// Somebody who has been checked. No register of people can be asked here, so a person is whoever knows the recovery code that was shown
/// at the first check. Only its hash is kept, and nothing of what was typed.
/// </summary>
internal sealed class Person
{
    /// <summary>The list of ids on the player's screen has so many rows.</summary>
    public const int MostIds = 5;

    /// <summary>A code is written in four groups of four, without letters that look like others.</summary>
    public const int WrittenLength = 19;

    private const string Name = "person", Letters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    /// <summary>His code was given here, and whether he has ever had a player.</summary>
    public bool Known, Played;

    /// <summary>His own accounts.</summary>
    public List<string> Ids = [];

    public static string NewCode() =>
        string.Join('-', RandomNumberGenerator.GetString(Letters, 16).Chunk(4).Select(group => new string(group)));

    /// <summary>Under what the person of a code is kept, however it was typed.</summary>
    public static string KeyOf(string code) =>
        "person/code/" + SecretStore.Hash(string.Concat(code.Where(char.IsLetterOrDigit)).ToUpperInvariant());

    public static Person Read(Ledger ledger, string key) => ledger.Read<Person>(key, Name);

    public static void Change(Ledger ledger, string key, Action<Person> change)
    {
        var person = Read(ledger, key);
        change(person);
        ledger.Write(key, Name, person);
    }
}
