using System.Globalization;

namespace Server;

/// <summary>
/// Helps players who have lost everything: a few times a day they get enough to go on, in the lobby, among the slot machines or in their
/// seat at a table. Then the lobby shows an offer for a while.
/// </summary>
internal sealed class Refills(ServerContext context) : IServerPart
{
    public const string Title = "무료 충전";

    private const int TimesADay = 3;

    /// <summary>Remembered under the name "refills".</summary>
    private sealed class Given
    {
        public DateTime Day { get; set; }
        public Dictionary<string, int> Times = [];
    }

    /// <summary>Below the least, no table but the cheapest for chips lets anybody sit down.</summary>
    private static readonly (string Kind, Asset Wallet, Asset Safe, long Least, string Reward)[] refills =
    [
        ("CHIP", Asset.Chip, Asset.ChipSafe, 1_000_000, "CHIP:50000000"),
        ("COIN", Asset.Coin, Asset.CoinSafe, 100 * PlayerState.Coin, "COIN:1000"),
    ];

    public void AddHandlers(WebHandlers handlers) { }

    public void OnLobby(WebCall call, ToC_LOBBY reply) => Help(call, reply);

    /// <summary>Refills the wallets whose player is ruined, and has him told of it.</summary>
    public void Help(WebCall call, ToC_PACKETBASE reply)
    {
        foreach (var refill in refills)
        {
            if (Give(call, refill.Wallet) is not { } words) continue;
            Advertising.Offer(call, "REFILL");
            (reply.C_PopupList ??= []).Add(ServerMessage.Create(words, Consts.POPUP_REFILL, title: Title));
        }
        var given = Today(call);
        int Left(string kind) => TimesADay - given.Times.GetValueOrDefault(kind);
        (reply.C_PlayerData ??= [])["REFILL"] = string.Create(CultureInfo.InvariantCulture,
            $"LEFT_CHIP_CNT:{Left("CHIP")},LEFT_COIN_CNT:{Left("COIN")},MAX_CHIP_CNT:{TimesADay},MAX_COIN_CNT:{TimesADay}");
    }

    /// <summary>Refills a wallet if its player is ruined and has not been helped too often today; then it returns the words for it.</summary>
    public string? Give(WebCall call, Asset asset)
    {
        // Whom his loss limit keeps from the chip tables needs none yet.
        if (asset == Asset.Chip && LossLimits.Refusal(call.Ledger, call.Player) != null) return null;
        var (kind, wallet, safe, least, reward) = refills.Single(refill => refill.Wallet == asset);
        var given = Today(call);
        var times = given.Times.GetValueOrDefault(kind) + 1;
        if (call[wallet] + call[safe] + call.Ledger.Staked(call.Player, wallet) >= least || times > TimesADay) return null;
        given.Times[kind] = times;
        call.Write("refills", given);
        Reward.Give(call, reward, "refill");
        // Who has the first offer already gets the one with a girl.
        if (!Offers.Earn(call.Ledger, call.Player, Consts.POPUP_SAVED_ID_PRDHEAL) && times > 1)
            Offers.Earn(call.Ledger, call.Player, Consts.POPUP_SAVED_ID_PRDHEAL_GIRLCHAR);
        var left = times < TimesADay ? $"오늘 {TimesADay - times}번 더 채워 드릴 수 있습니다."
            : $"오늘의 {(asset == Asset.Chip ? "칩" : "코인")} 무료 충전을 모두 받으셨습니다.";
        return StringUtilKR.ReplaceJosa($"{Reward.Describe(reward)}(을)를 채워 드렸습니다.\n{left}");
    }

    private Given Today(WebCall call)
    {
        var given = call.Read<Given>("refills");
        var today = context.Time.GetLocalNow().Date;
        return Calendar.IsNewDay(given.Day, today) ? new() { Day = today } : given;
    }
}
