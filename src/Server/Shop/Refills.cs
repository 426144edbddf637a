using System.Globalization;

namespace Server;

/// <summary>
/// Helps players who have lost everything: a few times a day the lobby gives them enough to go on, and shows an offer for a while.
/// </summary>
internal sealed class Refills(ServerContext context) : IServerPart
{
    private const int TimesADay = 3;

    /// <summary>Remembered under the name "refills".</summary>
    private sealed class Given
    {
        public DateTime Day { get; set; }
        public Dictionary<string, int> Times = [];
    }

    private static readonly (string Kind, Asset Wallet, Asset Safe, long Least, string Reward)[] refills =
    [
        ("CHIP", Asset.Chip, Asset.ChipSafe, 1_000_000, "CHIP:50000000"),
        ("COIN", Asset.Coin, Asset.CoinSafe, 10 * PlayerState.Coin, "COIN:1000"),
    ];

    public void AddHandlers(WebHandlers handlers) { }

    public void OnLobby(WebCall call, ToC_LOBBY reply)
    {
        var given = call.Read<Given>("refills");
        var today = context.Time.GetLocalNow().Date;
        if (Calendar.IsNewDay(given.Day, today))
            given = new() { Day = today };
        foreach (var (kind, wallet, safe, least, reward) in refills)
        {
            var owned = call[wallet] + call[safe] + call.Ledger.Staked(call.Player, wallet);
            if (owned >= least || given.Times.GetValueOrDefault(kind) >= TimesADay)
                continue;
            given.Times[kind] = given.Times.GetValueOrDefault(kind) + 1;
            call.Write("refills", given);
            Reward.Give(call, reward, "refill");
            Advertising.Offer(call, "REFILL");
            var notice = ServerMessage.Create(
                StringUtilKR.ReplaceJosa($"{Reward.Describe(reward)}(을)를 채워 드렸습니다.\n오늘 {TimesADay - given.Times[kind]}번 더 채워 드릴 수 있습니다."),
                Consts.POPUP_REFILL, title: "무료 충전");
            (reply.C_PopupList ??= []).Add(notice);
            // Who has the first offer already gets the one with a girl.
            if (!Offers.Earn(call.Ledger, call.Player, Consts.POPUP_SAVED_ID_PRDHEAL) && given.Times[kind] > 1)
                Offers.Earn(call.Ledger, call.Player, Consts.POPUP_SAVED_ID_PRDHEAL_GIRLCHAR);
        }
        int Left(string kind) => TimesADay - given.Times.GetValueOrDefault(kind);
        (reply.C_PlayerData ??= [])["REFILL"] = string.Create(CultureInfo.InvariantCulture,
            $"LEFT_CHIP_CNT:{Left("CHIP")},LEFT_COIN_CNT:{Left("COIN")},MAX_CHIP_CNT:{TimesADay},MAX_COIN_CNT:{TimesADay}");
    }
}
