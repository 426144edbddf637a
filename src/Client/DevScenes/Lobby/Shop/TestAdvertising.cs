/*
 * Feeds AdvertisingManager with counters in the server's text form and opens the popups that go
 * with them. The counters are set through Count, once at the start and then by the first three
 * rows; the tickets come from ShowTicket, one row for each grade.
 */
using Client.Lobby.Shop;
using Client.Ui;

namespace Client.DevScenes.Lobby.Shop;

/// <summary>What the house gives away: counters of every kind, and every kind of ticket.</summary>
public sealed class TestAdvertising : DevScene
{
    private static readonly string[] Grades = ["LUCKY", "JACKPOT", "NORMAL", "PREMIUM", "ROYAL"];

    public TestAdvertising() => Count(0, -1);

    /// <summary>
    /// The first four grades become btn6 to btn9; ROYAL alone has a name instead of a number.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn1", "None seen, open", () => Count(0, -1)),
        new("btn2", "Five seen, two hours", () => Count(5, 7200)),
        new("btn3", "All seen, five seconds", () => Count(10, 5)),
        new("btn4", "Sign in", () => DevSignIn.Run("5555")),
        new("btn5", "Station", () => PopupManager.GetInstance().Open<PopAdFreeStation>()),
        .. Grades.Select((grade, place) =>
            new DevRow(grade == "ROYAL" ? "btnRoyal" : $"btn{place + 6}", $"Ticket: {grade}", () => ShowTicket(grade))),
        new("btn_ad", "Advertisement", () => PopHouseAd.Create()),
    ];

    /// <summary>
    /// Only the title changes with the grade, as in LOTTERYTICKET_LUCKY. The reward is 1,200,000
    /// chips out of at most 100,000,000 for each.
    /// </summary>
    private static void ShowTicket(string grade) => PopLotteryTicket.Create(new()
    {
        type = Consts.POPUP_LOTTERY_TICKET,
        title = "LOTTERYTICKET_" + grade,
        options = new() { ["METHOD"] = "ADVERTISING", ["REWARD_CHIP_MAX"] = "100000000", ["REWARD"] = "CHIP:1200000" },
    }, AdvertisingManager.E_AD_TYPE.DAILY);

    /// <summary>
    /// Seen counts against a daily maximum of 10, and wait is in seconds, with -1 for no wait at
    /// all.
    /// </summary>
    private static void Count(int seen, int wait)
    {
        var advertising = AdvertisingManager.GetInstance();
        advertising.ParseData($"DAILY_MAXCNT=10&DAILY_RWDCNT={seen}&GMCNT_MAXCNT=0&GMCNT_RWDCNT=0&REFILL_RWDCNT=0");
        advertising.ParseLotteryData($"LOBBY_LEFTSEC={wait}");
    }
}
