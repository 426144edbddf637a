namespace Server;

/// <summary>The second password, which a player may put before his account. Sign-in asks for it.</summary>
internal sealed class SecondPasswords(ServerContext context) : IServerPart
{
    private const int Shortest = 4, Longest = 12;

    public void AddHandlers(WebHandlers handlers) => handlers.AddPrepared<ToS_SECOND_PASSWORD, ToC_SECOND_PASSWORD>(Prepare);

    /// <summary>Does the slow hashing first, so that nobody waits for it.</summary>
    private Func<WebCall, ToC_SECOND_PASSWORD> Prepare(string player, ToS_SECOND_PASSWORD request)
    {
        var stored = context.Accounts.Commit(ledger => ledger.Read<Profile>(player, "profile").SecondPassword);
        if (request.action == P_PASSWORD_ACTION.STATUS)
            return _ => new() { action = request.action, result = stored == "" ? P_PASSWORD_ACTION.EMPTY : P_PASSWORD_ACTION.USING };

        var problem = stored != "" && !PasswordHash.Fits(request.curPasswd ?? "", stored) ? "현재 비밀번호가 일치하지 않습니다." : null;
        var next = "";
        if (request.action == P_PASSWORD_ACTION.UPDATE)
        {
            var password = PasswordHash.Decipher(request.encPasswd, request.accessToken!);
            if (password is not { Length: >= Shortest and <= Longest })
                problem ??= $"비밀번호는 {Shortest}자 이상 {Longest}자 이하로 입력해 주세요.";
            else if (request.chkPasswd != Crypt.SHA256(password + player))
                problem ??= "비밀번호가 서로 다릅니다. 다시 입력해 주세요.";
            else if (problem is null)
                next = PasswordHash.Create(request.chkPasswd);
        }
        else if (request.action != P_PASSWORD_ACTION.REMOVE)
            problem = "알 수 없는 요청입니다.";

        return call =>
        {
            if (problem is not null)
                throw new WebError(problem);
            var profile = call.Read<Profile>("profile");
            profile.SecondPassword = next;
            call.Write("profile", profile);
            return new() { action = request.action, result = P_ORVANTA_ACCOUNT.OK };
        };
    }
}
