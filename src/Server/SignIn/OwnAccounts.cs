using System.Collections.Concurrent;
using System.Net;
using System.Security.Cryptography;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Server;

/// <summary>
/// The game's own accounts: an id and a password. Who joins proves who he is with his name and words that only he knows;
/// with the same words he finds his ids again and sets a new password.
/// </summary>
internal sealed partial class OwnAccounts(ServerContext context) : IServerPart
{
    private const int ShortestWords = 8;

    private static readonly TimeSpan proofLasts = TimeSpan.FromMinutes(30);

    // An unknown id takes as long to refuse as a wrong password.
    private static readonly string nobody = PasswordHash.Create("");

    private readonly ConcurrentDictionary<string, (string Person, DateTimeOffset Until)> proofs = new();

    private sealed class Account
    {
        public string Password = "", Person = "";
    }

    private sealed class Person
    {
        public List<string> Ids = [];
    }

    private sealed class Salt
    {
        public string Text = "";
    }

    public void AddHandlers(WebHandlers handlers)
    {
        handlers.AddForStrangers<ToS_JOIN_ORVANTA_ACCOUNT, ToC_JOIN_ORVANTA_ACCOUNT>((_, request) => Join(request));
        handlers.AddForStrangers<ToS_RESET_ORVANTA_ACCOUNT, ToC_RESET_ORVANTA_ACCOUNT>((_, request) => Reset(request));
        handlers.AddForm("verification", (path, data) => path is [var action] ? Verify(action, data) : null);
    }

    /// <summary>Whether the password of an account is right.</summary>
    /// <param name="token">The password as sign-ins take it.</param>
    public static bool Fits(ServerContext context, string id, string token)
    {
        var stored = context.Accounts.Commit(ledger => ledger.Read<Account>(Name(id), "account").Password);
        return PasswordHash.Fits(token.Length >= PasswordHash.FormLength ? token[..PasswordHash.FormLength] : "-", stored == "" ? nobody : stored) && stored != "";
    }

    private static string Name(string id) => "own/" + id;

    private ToC_JOIN_ORVANTA_ACCOUNT Join(ToS_JOIN_ORVANTA_ACCOUNT request)
    {
        if (request.verificationToken is null)
            return new() { result = Page(P_ORVANTA_ACCOUNT.JOIN_ORVANTA_ACCOUNT) };
        var person = Check(request.verificationToken);
        if (request.accountId is not { } id)
            return new() { result = P_ORVANTA_ACCOUNT.JOINABLE };
        if (!GoodId().IsMatch(id))
            return new() { accountId = id, result = P_ORVANTA_ACCOUNT.INVALID_ACCOUNT_ID };
        var password = request.encPasswd is null ? "" : Store(request);
        return context.Accounts.Commit(ledger =>
        {
            var result = ledger.Read<Account>(Name(id), "account").Password != "" ? P_ORVANTA_ACCOUNT.ALREADY_EXISTS_ACCOUNT_ID
                : request.encPasswd is null ? P_ORVANTA_ACCOUNT.AVAILABLE
                : password is null ? P_ORVANTA_ACCOUNT.INVALID_ACCOUNT_ID : P_ORVANTA_ACCOUNT.OK;
            if (result == P_ORVANTA_ACCOUNT.OK)
            {
                ledger.Write(Name(id), "account", new Account { Password = password!, Person = person });
                var known = ledger.Read<Person>(person, "person");
                known.Ids.Add(id);
                ledger.Write(person, "person", known);
            }
            return new ToC_JOIN_ORVANTA_ACCOUNT { accountId = id, result = result };
        });
    }

    private ToC_RESET_ORVANTA_ACCOUNT Reset(ToS_RESET_ORVANTA_ACCOUNT request)
    {
        if (request.verificationToken is null)
            return new() { result = Page(P_ORVANTA_ACCOUNT.RESET_ORVANTA_ACCOUNT) };
        var person = Check(request.verificationToken);
        if (request.accountId is not { } id)
            return new() { result = string.Join('|', context.Accounts.Commit(ledger => ledger.Read<Person>(person, "person").Ids)) };
        var password = Store(request);
        return context.Accounts.Commit(ledger =>
        {
            var account = ledger.Read<Account>(Name(id), "account");
            if (password is null || account.Person != person)
                return new ToC_RESET_ORVANTA_ACCOUNT { accountId = id, result = P_ORVANTA_ACCOUNT.INVALID_ACCOUNT_ID };
            account.Password = password;
            ledger.Write(Name(id), "account", account);
            return new() { accountId = id, result = P_ORVANTA_ACCOUNT.OK };
        });
    }

    private string Page(string action) => $"{context.Address}verification/{action}";

    private string Check(string token) => proofs.TryGetValue(token, out var proof) && proof.Until > context.Options.Time.GetUtcNow()
        ? proof.Person : throw new WebError("본인 인증 시간이 지났습니다. 다시 인증해 주세요.");

    /// <summary>What is kept of a new password; null when it cannot be one, or was not repeated rightly.</summary>
    private static string? Store(OrvantaAccountRequest request) =>
        PasswordHash.Decipher(request.encPasswd, request.verificationToken!) is { } password && GoodPassword().IsMatch(password)
            && request.chkPasswd == Crypt.SHA256(password + request.accountId) ? PasswordHash.Create(request.chkPasswd) : null;

    private string? Verify(string action, string data)
    {
        if (action is not (P_ORVANTA_ACCOUNT.JOIN_ORVANTA_ACCOUNT or P_ORVANTA_ACCOUNT.RESET_ORVANTA_ACCOUNT))
            return null;
        string Answer(string result, string message) => JsonSerializer.Serialize(new Dictionary<string, string> { ["type"] = "ageverification", ["result"] = result, ["action"] = action, ["message"] = message });
        if (data.Split('\n') is not [var name, var words] || name.Trim() == "" || words.Trim().Length < ShortestWords)
            return Answer("fail", $"이름과 {ShortestWords}자 이상의 확인 문구를 입력해 주세요.");
        var now = context.Options.Time.GetUtcNow();
        foreach (var (old, proof) in proofs)
            if (proof.Until <= now)
                proofs.TryRemove(old, out _);
        var token = RandomNumberGenerator.GetHexString(32);
        proofs[token] = ("person/" + PasswordHash.Create($"{name.Trim()}\n{words.Trim()}", SaltOfPersons()), now + proofLasts);
        return Answer("success", token);
    }

    // Persons are found by their hash, so they share a salt that only this server has.
    private string SaltOfPersons() => context.Accounts.Commit(ledger =>
    {
        var salt = ledger.Read<Salt>("person", "salt");
        if (salt.Text == "")
            ledger.Write("person", "salt", salt = new() { Text = Convert.ToBase64String(RandomNumberGenerator.GetBytes(16)) });
        return salt.Text;
    });

    [GeneratedRegex("^[a-z0-9]{6,16}\\z")]
    private static partial Regex GoodId();

    [GeneratedRegex("^(?=.*[A-Za-z])(?=.*[0-9])[!-~]{8,16}\\z")]
    private static partial Regex GoodPassword();
}
