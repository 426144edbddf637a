namespace Server;

/// <summary>
/// Keeps a password from being guessed: after a few wrong tries each further one must be waited for, twice as long every time.
/// </summary>
/// <param name="owner">Whose password it is.</param>
internal sealed class Tries(ServerContext context, string owner)
{
    private const string Name = "tries";
    private const int Free = 5, FirstWait = 30, LongestWait = 6 * 3600;

    private sealed class Record
    {
        public int Wrong;
        public long Until;
    }

    /// <summary>How often the password was wrong since it was last right.</summary>
    public int Wrong => context.Accounts.Commit(ledger => ledger.Read<Record>(owner, Name).Wrong);

    /// <summary>Tries a password: nothing when it is right, else what the player is told.</summary>
    /// <param name="fits">The slow comparison; it is not made while the player must wait.</param>
    /// <param name="wrong">What he is told of a wrong password.</param>
    public string? Refusal(Func<bool> fits, string wrong)
    {
        // A try counts as wrong before it is judged: many at once would otherwise all be the first.
        var wait = context.Accounts.Commit(ledger =>
        {
            var record = ledger.Read<Record>(owner, Name);
            if (record.Until > context.Now)
                return record.Until - context.Now;
            if (++record.Wrong >= Free)
                record.Until = context.Now + (long)Math.Min(LongestWait, FirstWait * Math.Pow(2, record.Wrong - Free));
            ledger.Write(owner, Name, record);
            return 0;
        });
        if (wait > 0)
            return $"비밀번호를 여러 번 잘못 입력하셨습니다.\n{(wait < 60 ? $"{wait}초" : $"{(wait + 59) / 60}분")} 후에 다시 시도해 주세요.";
        if (!fits())
            return wrong;
        Forget();
        return null;
    }

    public void Forget() => context.Accounts.Commit(ledger => ledger.Write<Record>(owner, Name, null));
}
