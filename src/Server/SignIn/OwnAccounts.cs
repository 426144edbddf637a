using System.Text.RegularExpressions;
using static Shared.VerificationAction;

namespace Server;

/// <summary>The game's own accounts: an id and a password. A checked person makes them, finds them again and sets new passwords.</summary>
internal sealed partial class OwnAccounts(ServerContext context) : IServerPart
{
    public const string TooManyIds = "아이디는 한 분이 다섯 개까지 만드실 수 있습니다.";

    private const string Prefix = "own/", Record = "account", Wrong = "아이디 또는 비밀번호가 맞지 않습니다.";

    private sealed class Account
    {
        public string Password = "", Person = "";
    }

    private Verifications Checks => Verifications.Of(context);

    public void AddHandlers(WebHandlers handlers)
    {
        handlers.AddForStrangers<ToS_JOIN_ORVANTA_ACCOUNT, ToC_JOIN_ORVANTA_ACCOUNT>(
            (_, request) => new() { accountId = request.accountId, result = Join(request) });
        handlers.AddForStrangers<ToS_RESET_ORVANTA_ACCOUNT, ToC_RESET_ORVANTA_ACCOUNT>(
            (_, request) => new() { accountId = request.accountId, result = Reset(request) });
    }

    /// <summary>The login of an account whose password is right. The id is no nickname: others would read it.</summary>
    /// <param name="token">The password as sign-ins take it.</param>
    /// <param name="device">What the device that asks calls itself.</param>
    public static Login Open(ServerContext context, string id, string token, string device)
    {
        var account = context.Accounts.Commit(ledger => Read(ledger, id));
        // Whoever joins is told which ids there are. So an unknown one costs neither time nor room.
        if (account.Password == "")
            throw new WebError(Wrong);
        if (new Tries(context, Prefix + id).Refusal(() => PasswordHash.FitsLogin(token, account.Password), Wrong, device) is { } refusal)
            throw new WebError(refusal);
        return new(LoginOf(id), "")
        {
            OwnId = id,
            Person = Person.HasCode(account.Person) ? account.Person : "",
            Holds = ledger => Read(ledger, id).Password == account.Password,
        };
    }

    /// <summary>The keys of the logins of all own accounts.</summary>
    public static IEnumerable<string> Logins(Ledger ledger) =>
        ledger.Players(Record).Where(key => key.StartsWith(Prefix, StringComparison.Ordinal)).Select(key => LoginOf(key[Prefix.Length..]));

    /// <summary>From now on this person finds the account and may reset it.</summary>
    public static void GiveTo(Ledger ledger, string id, string person)
    {
        var account = Read(ledger, id);
        account.Person = person;
        ledger.Write(Prefix + id, Record, account);
        Person.Change(ledger, person, owner => owner.Ids.Add(id));
    }

    /// <summary>Ends an id with its password; it is free again.</summary>
    public static void Delete(Ledger ledger, string id)
    {
        Person.Change(ledger, Read(ledger, id).Person, owner => owner.Ids.Remove(id));
        ledger.Forget(Prefix + id);
        ledger.Forget(LoginOf(id));
    }

    private static string LoginOf(string id) => Login.KeyOf("P", id + ":");

    private static Account Read(Ledger ledger, string id) => ledger.Read<Account>(Prefix + id, Record);

    private string Join(OrvantaAccountRequest request) => Proven(JOIN_ORVANTA_ACCOUNT, request, (ledger, person, password) =>
    {
        if (request.accountId is not { } id)
            return P_ORVANTA_ACCOUNT.JOINABLE;
        if (!GoodId().IsMatch(id))
            return P_ORVANTA_ACCOUNT.INVALID_ACCOUNT_ID;
        if (Read(ledger, id).Password != "")
            return P_ORVANTA_ACCOUNT.ALREADY_EXISTS_ACCOUNT_ID;
        if (password is null)
            return request.encPasswd is null ? P_ORVANTA_ACCOUNT.AVAILABLE : P_ORVANTA_ACCOUNT.INVALID_ACCOUNT_ID;
        if (Person.Read(ledger, person).Ids.Count >= Person.MostIds)
            throw new WebError(TooManyIds);
        SetPassword(ledger, id, password);
        GiveTo(ledger, id, person);
        return P_ORVANTA_ACCOUNT.OK;
    });

    private string Reset(OrvantaAccountRequest request) => Proven(RESET_ORVANTA_ACCOUNT, request, (ledger, person, password) =>
    {
        if (request.accountId is not { } id)
            return string.Join('|', Person.Read(ledger, person).Ids);
        if (password is null || Read(ledger, id).Person != person)
            return P_ORVANTA_ACCOUNT.INVALID_ACCOUNT_ID;
        SetPassword(ledger, id, password);
        SignIn.SendAway(context, Login.PlayerOf(ledger, LoginOf(id)));
        return P_ORVANTA_ACCOUNT.OK;
    });

    /// <summary>Runs a step for the person whom the request's token proves. The first that ends with "OK" uses the proof up.</summary>
    /// <param name="step">Gets the person and what is to be kept of the new password, if a good one came.</param>
    private string Proven(string action, OrvantaAccountRequest request, Func<Ledger, string, string?, string> step)
    {
        if (request.verificationToken is not { } token)
            throw Checks.Demand(action);
        var proof = Checks.Find(action, token) ?? throw new WebError(VerificationPages.ExpiredText);
        var password = NewPassword(request);
        var deed = $"{request.accountId}/{request.encPasswd}";
        return context.Accounts.Commit(ledger =>
        {
            if (proof.UsedBy is not null)
                return proof.UsedBy == deed ? P_ORVANTA_ACCOUNT.OK : throw new WebError(VerificationPages.ExpiredText);
            var result = step(ledger, proof.Person, password);
            if (result == P_ORVANTA_ACCOUNT.OK)
                proof.UsedBy = deed;
            return result;
        });
    }

    private void SetPassword(Ledger ledger, string id, string password)
    {
        var account = Read(ledger, id);
        account.Password = password;
        ledger.Write(Prefix + id, Record, account);
        new Tries(context, Prefix + id).Forget();
    }

    /// <summary>What is kept of a new password; null when it cannot be one, or was not repeated rightly.</summary>
    private static string? NewPassword(OrvantaAccountRequest request) =>
        request.encPasswd is not null && PasswordHash.Decipher(request.encPasswd, request.verificationToken!) is { } password
        && GoodPassword().IsMatch(password) && request.chkPasswd == Crypt.SHA256(password + request.accountId)
            ? PasswordHash.Create(request.chkPasswd)
            : null;

    [GeneratedRegex("^[a-z0-9]{6,16}\\z")]
    private static partial Regex GoodId();

    [GeneratedRegex("^(?=.*[A-Za-z])(?=.*[0-9])[!-~]{8,16}\\z")]
    private static partial Regex GoodPassword();
}
