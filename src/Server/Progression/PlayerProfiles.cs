/*
 * Answers a profile request in the shape that its type asks for: the player's own summary, his
 * slot machine record, one card game, or another player. Own and foreign records take the same
 * path: Records splits PlayTotals into today's sums and those of all time, and Game, Slots, Result
 * and Best reduce these lists to figures. Nothing is written here directly, but PlayTotals.Read
 * stores rounds that it has newly added up.
 */
namespace Server;

/// <summary>What a profile tells: the records of each game, limits, and what friends see.</summary>
internal sealed class PlayerProfiles(ServerContext context) : IServerPart
{
    /// <summary>
    /// Decides which types reach Game, and supplies the keys of the per-game dictionaries, so a
    /// game that was never played still appears there with zeros.
    /// </summary>
    private static readonly string[] cardGames =
    [
        P_GAME_INFOTYPE.POKER7, P_GAME_INFOTYPE.BADUKI, P_GAME_INFOTYPE.BACCARAT, P_GAME_INFOTYPE.HOLDEM,
    ];

    /// <summary>
    /// A missing type matches none of the patterns, since the last but one asks for a non-null
    /// value, and so ends in the error like an unknown one.
    /// </summary>
    public void AddHandlers(WebHandlers handlers) => handlers.Add<ToS_PLAYER_INFO, ToC_PLAYER_INFO>((call, request) => new()
    {
        playerInfo = request.type switch
        {
            P_GAME_INFOTYPE.COMMON or "SELF" => Common(call),
            P_GAME_INFOTYPE.SLOTMACHINE => new() { slotMachine = Slots(Records(call.Ledger, call.Player)) },
            "FRIEND" => Friend(call.Ledger, request.friendId ?? ""),
            { } game when cardGames.Contains(game) => Game(Records(call.Ledger, call.Player), game),
            _ => throw new WebError("알 수 없는 요청입니다."),
        },
    });

    private P_PlayerInfo Common(WebCall call)
    {
        // Only the sums of all time are needed here; today's loss is worked out by LossLimits
        // itself.
        var (_, ever) = Records(call.Ledger, call.Player);
        return new()
        {
            type = P_GAME_INFOTYPE.COMMON,
            playCount = cardGames.ToDictionary(game => game, game => (int)ever.Where(sum => sum.Game == game).Sum(sum => sum.Count)),
            todayLossLimitData = LossLimits.Show(context, call),
            monthlyPayLimitData = PayLimits.Show(context, call),
            secondPasswdStatus = call.Read<Profile>("profile").SecondPassword == "" ? P_PASSWORD_ACTION.EMPTY : P_PASSWORD_ACTION.USING,
        };
    }

    private P_PlayerInfo Friend(Ledger ledger, string friend)
    {
        // A neighbour is answered from its own Info, so neither the nickname check nor the ledger
        // sums below apply to it.
        if (context.Neighbours.Find(friend) is { } neighbour)
            return neighbour.Info(ledger.Now);
        // An empty nickname is taken to mean that no such member exists.
        if (ledger.Read<Profile>(friend, "profile").Nickname == "")
            throw new WebError("존재하지 않는 회원입니다.");
        // Read once and used for today's results, the total results and the slot figures. Below,
        // coins in hand and in the safe are added before the division by PlayerState.Coin, so that
        // parts of a coin from both count together.
        var records = Records(ledger, friend);
        return new()
        {
            type = "FRIEND",
            friendChip = ledger[friend, Asset.Chip] + ledger[friend, Asset.ChipSafe],
            friendCoin = (ledger[friend, Asset.Coin] + ledger[friend, Asset.CoinSafe]) / PlayerState.Coin,
            friendTodayResult = cardGames.ToDictionary(game => game, game => Result(records.Today.Where(sum => sum.Game == game))),
            friendTotalResult = cardGames.ToDictionary(game => game, game => Result(records.Ever.Where(sum => sum.Game == game))),
            friendSlotMachine = Slots(records),
        };
    }

    private (List<PlaySum> Today, List<PlaySum> Ever) Records(Ledger ledger, string player)
    {
        // Read must come first: it brings the totals up to date and sets the current day, beyond
        // which Since returns nothing.
        var totals = PlayTotals.Read(ledger, player);
        return (totals.Since(Calendar.Today(context)), totals.Ever);
    }

    /// <summary>
    /// Hand results come from splitting each sum's Hand: "A:WIN,B:LOSE" with a Count of 3 gives A
    /// three wins and B three losses, while a hand without a colon keeps the outcome of the whole
    /// sum. An empty Hand adds nothing. The remaining figures use the unsplit sums, so there a
    /// round with several bets counts once.
    /// </summary>
    private static P_PlayerInfo Game((List<PlaySum> Today, List<PlaySum> Ever) records, string game)
    {
        var today = records.Today.FindAll(sum => sum.Game == game);
        var ever = records.Ever.FindAll(sum => sum.Game == game);
        return new()
        {
            type = game,
            gameResults = new() { ["TODAY"] = Result(today), ["TOTAL"] = Result(ever) },
            gameRecords = new()
            {
                ["TODAY_MAX_WIN_CHIP"] = Best(today, Asset.Chip),
                ["TODAY_MAX_WIN_COIN"] = Best(today, Asset.Coin),
                ["MAX_WIN_CHIP"] = Best(ever, Asset.Chip),
                ["MAX_WIN_COIN"] = Best(ever, Asset.Coin),
                ["ALLIN_CNT"] = ever.Where(sum => sum.AllIn).Sum(sum => sum.Count),
                ["DIE_CNT"] = ever.Where(sum => sum.Outcome == "DIE").Sum(sum => sum.Count),
            },
            handResults = ever.SelectMany(Hands).GroupBy(sum => sum.Hand).ToDictionary(hand => hand.Key, Result),
        };
    }

    /// <summary>Rounds of Baccarat count once for each of their bets, with that bet's own outcome.</summary>
    private static IEnumerable<PlaySum> Hands(PlaySum sum) =>
        from hand in sum.Hand.Split(',', StringSplitOptions.RemoveEmptyEntries)
        let parts = hand.Split(':')
        select new PlaySum { Hand = parts[0], Outcome = parts.Length > 1 ? parts[1] : sum.Outcome, Count = sum.Count };

    /// <summary>
    /// An outcome other than WIN counts as lost, DIE included, but an empty one counts for neither
    /// side: sums of 4 WIN, 2 DIE and 5 without outcome give 4 won and 2 lost.
    /// </summary>
    private static P_GameResult Result(IEnumerable<PlaySum> sums)
    {
        var result = new P_GameResult();
        foreach (var sum in sums)
        {
            if (sum.Outcome == "WIN")
                result.win += (int)sum.Count;
            else if (sum.Outcome != "")
                result.lose += (int)sum.Count;
        }
        return result;
    }

    /// <summary>The most that one round brought, in chips or whole coins.</summary>
    private static long Best(List<PlaySum> sums, Asset asset) =>
        sums.Where(sum => sum.Asset == asset && sum.Won).Select(sum => Math.Max(0, sum.MostGain)).DefaultIfEmpty()
            .Max() / (asset == Asset.Coin ? PlayerState.Coin : 1);

    /// <summary>
    /// Max fails on an empty list of numbers, so DefaultIfEmpty supplies a 0 for a player without
    /// spins. TODAY_TOTAL_SLOTCOIN adds up the wins alone; bets are not taken off.
    /// </summary>
    private static Dictionary<string, long> Slots((List<PlaySum> Today, List<PlaySum> Ever) records)
    {
        var today = records.Today.FindAll(IsSlot);
        var ever = records.Ever.FindAll(IsSlot);
        return new()
        {
            ["TODAY_SPIN_COUNT"] = today.Sum(sum => sum.Count),
            ["TODAY_MAX_WIN_SLOTCOIN"] = today.Select(sum => sum.MostWin).DefaultIfEmpty().Max(),
            ["TODAY_TOTAL_SLOTCOIN"] = today.Sum(sum => sum.Win),
            ["TOTAL_SPIN_COUNT"] = ever.Sum(sum => sum.Count),
            ["MAX_WIN_SLOTCOIN"] = ever.Select(sum => sum.MostWin).DefaultIfEmpty().Max(),
        };

        static bool IsSlot(PlaySum sum) => sum.Game == P_GAME_INFOTYPE.SLOTMACHINE;
    }
}
