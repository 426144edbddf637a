namespace Server;

/// <summary>
/// Keeps a password from being guessed: after a few wrong tries each further one must be waited for, twice as long every time.
/// </summary>
/// <param name="owner">Whose password it is.</param>
internal sealed class Tries(ServerContext context, string owner)
{
    private const string Name = "tries";
    private const int Free = 5, FirstWait = 30, LongestWait = 6 * 3600, MostDevices = 10;

    private class Count
    {
        public int Wrong;
        public long Until;
    }

    private sealed class Record : Count
    {
        /// <summary>The tries of devices from which the password was right before, by their hashed ids.</summary>
        public Dictionary<string, Count> Devices = [];

        /// <summary>The tries that count for a device.</summary>
        public Count At(string place) => Devices.GetValueOrDefault(place, this);
    }

    /// <summary>How often the password was wrong since it was last right.</summary>
    public int Wrong => context.Accounts.Commit(ledger => ledger.Read<Record>(owner, Name).Wrong);

    /// <summary>Tries a password: nothing when it is right, else what the player is told.</summary>
    /// <param name="fits">The slow comparison; it is not made while the player must wait.</param>
    /// <param name="wrong">What he is told of a wrong password.</param>
    /// <param name="caller">Who tries. When he hangs up, a try that was not made yet does not count.</param>
    /// <param name="device">Where he sits, if that is known. Strangers who guess elsewhere do not keep him waiting.</param>
    public async Task<string?> Refusal(Func<bool> fits, string wrong, Caller caller, string device = "")
    {
        var place = SecretStore.Hash(device);
        return context.Accounts.Commit(ledger => Wait(ledger.Read<Record>(owner, Name).At(place)))
            ?? await context.Passwords.Run(caller, () => Judge(fits, wrong, device, place));
    }

    /// <summary>Begins anew with a new password.</summary>
    public void Forget() => context.Accounts.Commit(ledger => ledger.Write<Record>(owner, Name, null));

    private string? Judge(Func<bool> fits, string wrong, string device, string place)
    {
        // A try counts as wrong before it is judged: many at once would otherwise all be the first.
        var wait = context.Accounts.Commit(ledger =>
        {
            var record = ledger.Read<Record>(owner, Name);
            var count = record.At(place);
            if (Wait(count) is { } words)
                return words;
            if (++count.Wrong >= Free)
                count.Until = context.Now + WaitAfter(count.Wrong);
            ledger.Write(owner, Name, record);
            return null;
        });
        if (wait is not null || !fits())
            return wait ?? wrong;
        context.Accounts.Commit(ledger =>
        {
            var record = ledger.Read<Record>(owner, Name);
            if (!record.Devices.Remove(place))
            {
                record.Wrong = 0;
                record.Until = 0;
            }
            if (record.Devices.Count == MostDevices)
                record.Devices.Remove(record.Devices.Keys.First());
            if (device != "")
                record.Devices[place] = new();
            ledger.Write(owner, Name, record);
        });
        return null;
    }

    private static long WaitAfter(int wrong) => (long)Math.Min(LongestWait, FirstWait * Math.Pow(2, wrong - Free));

    /// <summary>What a player is told who must wait for his next try.</summary>
    private string? Wait(Count count) => Calendar.Left(count.Until, context.Now, WaitAfter(count.Wrong)) is > 0 and var wait
        ? $"비밀번호를 여러 번 잘못 입력하셨습니다.\n{(wait < 60 ? $"{wait}초" : $"{(wait + 59) / 60}분")} 후에 다시 시도해 주세요."
        : null;
}
