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
            async (caller, request) => new() { accountId = request.accountId, result = await Join(caller, request) });
        handlers.AddForStrangers<ToS_RESET_ORVANTA_ACCOUNT, ToC_RESET_ORVANTA_ACCOUNT>(
            async (caller, request) => new() { accountId = request.accountId, result = await Reset(caller, request) });
    }

    /// <summary>The login of an account whose password is right. The id is no nickname: others would read it.</summary>
    /// <param name="token">The password as sign-ins take it.</param>
    /// <param name="device">What the device that asks calls itself.</param>
    public static async Task<Login> Open(ServerContext context, string id, string token, string device, Caller caller)
    {
        var account = context.Accounts.Commit(ledger => Read(ledger, id));
        // Whoever joins is told which ids there are. So an unknown one costs neither time nor room.
        if (account.Password == "")
            throw new WebError(Wrong);
        var tries = new Tries(context, Prefix + id);
        if (await tries.Refusal(() => PasswordHash.FitsLogin(token, account.Password), Wrong, caller, device) is { } refusal)
            throw new WebError(refusal);
        return new(LoginOf(id), "")
        {
            OwnId = id,
            Person = account.Person,
            Holds = ledger => Read(ledger, id).Password == account.Password,
        };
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

    private Task<string> Join(Caller caller, OrvantaAccountRequest request) => Proven(JOIN_ORVANTA_ACCOUNT, caller, request,
        (ledger, person, good) =>
        {
            if (request.accountId is not { } id)
                return P_ORVANTA_ACCOUNT.JOINABLE;
            if (!GoodId().IsMatch(id))
                return P_ORVANTA_ACCOUNT.INVALID_ACCOUNT_ID;
            if (Read(ledger, id).Password != "")
                return P_ORVANTA_ACCOUNT.ALREADY_EXISTS_ACCOUNT_ID;
            if (!good)
                return request.encPasswd is null ? P_ORVANTA_ACCOUNT.AVAILABLE : P_ORVANTA_ACCOUNT.INVALID_ACCOUNT_ID;
            return Person.Read(ledger, person).Ids.Count < Person.MostIds ? null : throw new WebError(TooManyIds);
        },
        (ledger, person) => GiveTo(ledger, request.accountId!, person));

    private Task<string> Reset(Caller caller, OrvantaAccountRequest request) => Proven(RESET_ORVANTA_ACCOUNT, caller, request,
        (ledger, person, good) =>
        {
            if (request.accountId is not { } id)
                return string.Join('|', Person.Read(ledger, person).Ids);
            return good && Read(ledger, id).Person == person ? null : P_ORVANTA_ACCOUNT.INVALID_ACCOUNT_ID;
        },
        (ledger, _) => SignIn.SendAway(context, Login.PlayerOf(ledger, LoginOf(request.accountId!))));

    /// <summary>Sets a new password for the person whom the request's token proves, and uses the proof up.</summary>
    /// <param name="look">
    /// Gets the person, and whether a new password came that can be one. Says why there is nothing to set; nothing when there is.
    /// </param>
    /// <param name="finish">What goes with the new password.</param>
    private async Task<string> Proven(
        string action, Caller caller, OrvantaAccountRequest request,
        Func<Ledger, string, bool, string?> look, Action<Ledger, string> finish)
    {
        if (request.verificationToken is not { } token)
            throw Checks.Demand(action, caller);
        var proof = Checks.Find(action, token) ?? throw new WebError(VerificationPages.ExpiredText);
        var deed = $"{request.accountId}/{request.encPasswd}";
        var good = request.encPasswd is not null && IsGoodPassword(request);
        string? Look(Ledger ledger)
        {
            if (proof.UsedBy is null)
                return look(ledger, proof.Person, good);
            return proof.UsedBy == deed ? P_ORVANTA_ACCOUNT.OK : throw new WebError(VerificationPages.ExpiredText);
        }
        // Another request may have been quicker, while this one waited or was hashed. So a proof brings no more than one password.
        return context.Accounts.Commit(Look) ?? await context.Passwords.Run(caller, () =>
        {
            if (context.Accounts.Commit(Look) is { } late)
                return late;
            var password = PasswordHash.Create(request.chkPasswd!);
            return context.Accounts.Commit(ledger =>
            {
                if (Look(ledger) is { } later)
                    return later;
                SetPassword(ledger, request.accountId!, password);
                finish(ledger, proof.Person);
                proof.UsedBy = deed;
                return P_ORVANTA_ACCOUNT.OK;
            });
        });
    }

    /// <summary>From now on this person finds the account and may reset it.</summary>
    private static void GiveTo(Ledger ledger, string id, string person)
    {
        var account = Read(ledger, id);
        account.Person = person;
        ledger.Write(Prefix + id, Record, account);
        Person.Change(ledger, person, owner => owner.Ids.Add(id));
    }

    private void SetPassword(Ledger ledger, string id, string password)
    {
        var account = Read(ledger, id);
        account.Password = password;
        ledger.Write(Prefix + id, Record, account);
        new Tries(context, Prefix + id).Forget();
    }

    /// <summary>Whether a new password can be one, and was repeated rightly.</summary>
    private static bool IsGoodPassword(OrvantaAccountRequest request) =>
        PasswordHash.Decipher(request.encPasswd, request.verificationToken!) is { } password
        && GoodPassword().IsMatch(password) && request.chkPasswd == Crypt.SHA256(password + request.accountId);

    [GeneratedRegex("^[a-z0-9]{6,16}\\z")]
    private static partial Regex GoodId();

    [GeneratedRegex("^(?=.*[A-Za-z])(?=.*[0-9])[!-~]{8,16}\\z")]
    private static partial Regex GoodPassword();
}
