/*
 * Guards an account with an optional second password, kept only as a hash in the player's profile,
 * where an empty hash means there is none. Sign-in calls Ask once the login has been proved and
 * before it opens a session: returning lets the player pass, throwing refuses him. A signed-in
 * player sets, changes or removes the password through Prepare, which checks and hashes first and
 * then returns a function that writes to the call's ledger. Both ways count guesses in Tries under
 * the player's id.
 */
namespace Server;

/// <summary>The second password, which a player may put before his account. Sign-in asks for it; his recovery code takes it away.</summary>
internal sealed class SecondPasswords(ServerContext context) : IServerPart
{
    private const int Shortest = 4, Longest = 12, WrongBeforeReset = 3;

    public void AddHandlers(WebHandlers handlers) => handlers.AddPrepared<ToS_SECOND_PASSWORD, ToC_SECOND_PASSWORD>(Prepare);

    /// <summary>Lets a player who signs in pass, or refuses him with the question for his password.</summary>
    public static async Task Ask(ServerContext context, string player, string? given, Caller caller)
    {
        var stored = Stored(context, player);
        var tries = new Tries(context, player);
        var checks = Verifications.Of(context);
        if (stored == "")
            return;
        // The answer field may hold this action word instead of a password. Without a verification
        // to use up, the word goes on and is tried like any password.
        if (given == P_PASSWORD_ACTION.RESET_SECOND_PASSWORD && checks.Use(VerificationAction.RESET_SECOND_PASSWORD, player))
        {
            // Hash, counted tries and old session go in one commit. The sign-in that asked then
            // carries on and opens its own session.
            context.Accounts.Commit(ledger =>
            {
                Store(ledger, player, "");
                tries.Forget();
                SignIn.SendAway(context, player);
            });
            return;
        }
        // Three outcomes: null passes, an empty text means that no password came yet, and any
        // other text tells why the guess failed. An empty answer is neither hashed nor counted.
        var refusal = string.IsNullOrEmpty(given)
            ? ""
            : await tries.Refusal(() => PasswordHash.FitsLogin(given, stored), "2차 비밀번호가 일치하지 않습니다.", caller);
        if (refusal is null)
            return;
        if (refusal != "" && tries.Wrong >= WrongBeforeReset)
            throw checks.Demand(VerificationAction.RESET_SECOND_PASSWORD, player, refusal + "\n잊으셨다면 본인 인증으로 초기화하실 수 있습니다.");
        // What is stored was made from SHA-256 over password and player id, so the client needs
        // the id to build a fitting answer before it has a session.
        var error = new WebError(refusal, Consts.POPUP_PASSWORD);
        error.Popup.options = new() { ["USERID"] = player };
        throw error;
    }

    private static string Stored(ServerContext context, string player) =>
        context.Accounts.Commit(ledger => ledger.Read<Profile>(player, "profile").SecondPassword);

    private static void Store(Ledger ledger, string player, string hash)
    {
        var profile = ledger.Read<Profile>(player, "profile");
        profile.SecondPassword = hash;
        ledger.Write(player, "profile", profile);
    }

    /// <summary>Does the slow hashing first, so that nobody waits for it.</summary>
    private async Task<Func<WebCall, ToC_SECOND_PASSWORD>> Prepare(string player, ToS_SECOND_PASSWORD request, Caller caller)
    {
        var stored = Stored(context, player);
        // Nobody gets a second password without the code that helps when he has forgotten it.
        if (stored == "" && request.action != P_PASSWORD_ACTION.REMOVE && Identity.Of(context, player).Person == "")
            return _ => throw Verifications.Of(context).Demand(VerificationAction.SECONDPASSWORD, player, "2차 비밀번호를 등록하시려면\n본인 인증이 필요합니다.");
        if (request.action == P_PASSWORD_ACTION.STATUS)
            return _ => new() { action = request.action, result = stored == "" ? P_PASSWORD_ACTION.EMPTY : P_PASSWORD_ACTION.USING };

        var update = request.action == P_PASSWORD_ACTION.UPDATE;
        var problem = update ? Mistake(player, request) : request.action == P_PASSWORD_ACTION.REMOVE ? null : "알 수 없는 요청입니다.";
        // With a problem already found, ??= skips this check, so a malformed request costs no
        // guess and no hashing.
        if (stored != "")
            problem ??= await new Tries(context, player)
                .Refusal(() => PasswordHash.Fits(request.curPasswd ?? "", stored), "현재 비밀번호가 일치하지 않습니다.", caller);
        // Stays empty for a removal, and storing the empty hash is what removes the password.
        var next = update && problem is null ? await context.Passwords.Run(caller, () => PasswordHash.Create(request.chkPasswd!)) : "";
        return call =>
        {
            if (problem is not null)
                throw new WebError(problem);
            Store(call.Ledger, player, next);
            return new() { action = request.action, result = P_ORVANTA_ACCOUNT.OK };
        };
    }

    /// <summary>
    /// Three characters fail, four and twelve pass; a text that cannot be deciphered gets the
    /// length message too. The second test ties the hash to this player's id.
    /// </summary>
    private static string? Mistake(string player, ToS_SECOND_PASSWORD request) =>
        PasswordHash.Decipher(request.encPasswd, request.accessToken!) is not { Length: >= Shortest and <= Longest } password
            ? $"비밀번호는 {Shortest}자 이상 {Longest}자 이하로 입력해 주세요."
            : request.chkPasswd != Crypt.SHA256(password + player) ? "비밀번호가 서로 다릅니다. 다시 입력해 주세요." : null;
}
