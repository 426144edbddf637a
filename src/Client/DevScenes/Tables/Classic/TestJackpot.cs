/*
 * Feeds random winners and amounts to each display of the jackpot. The page covers the board at
 * first; "Game end" hides it and starts the popup and the icon at the seats, which "Break" resets.
 * "Page" brings it back with new figures. The pot and the notices go to ViewJackpot and leave the
 * page alone.
 */
using System.Globalization;
using Client.Lobby;
using Client.Lobby.Shop;
using Client.Net;
using Client.Tables.Classic;

namespace Client.DevScenes.Tables.Classic;

/// <summary>The jackpot wherever it shows: on its page, on the lobby's ticker, and at the table where it falls.</summary>
public sealed class TestJackpot : BoardScene
{
    private readonly SceneJackpot page = new() { Order = 100, Group = true };

    public TestJackpot()
    {
        View.Add(page);
        InitJackpotData();
    }

    protected override IEnumerable<DevRow> Rows() => DevRow.Numbered(
    [
        ("Page", InitJackpotData),
        ("Pot", () => ViewJackpot.SetPotMoney(TableSamples.RandomMoney())),
        ("Winner", () => ViewJackpot.AddNotice(ViewJackpot.DataToString(CreateData()))),
        ("Help", () => ViewJackpot.AddNotice(ViewJackpot.MSG_HELP)),
        ("Game end", NotiGameEnd),
        ("Break", NotiBreakTime),
    ]);

    protected override void OnStart() => FillSeats();

    private static void NotiBreakTime()
    {
        PopResultJackpot.Reset();
        IconJackpot.Reset();
    }

    private string GetRandomID() => App.Random.Next(10_000).ToString(CultureInfo.InvariantCulture);

    private P_Jackpot CreateData() =>
        new() { gameType = App.Random.Next(2), winNicks = GetRandomID(), secNicks = GetRandomID(), chip = TableSamples.RandomMoney() };

    private void InitJackpotData()
    {
        // The page may have been hidden by NotiGameEnd, so it is shown again before it gets its
        // data.
        page.Active = true;
        SceneJackpot.SetData(new()
        {
            ydChip = TableSamples.RandomMoney(),
            ydPlayer = App.Random.Next(10_000),
            ydRank = [.. Enumerable.Range(0, 5).Select(_ => CreateData())],
            topRank = [.. Enumerable.Range(0, 5).Select(_ => CreateData())],
        });
    }

    private void NotiGameEnd()
    {
        // The page is drawn at order 100 and would lie over the seats.
        page.Active = false;
        int[] seats = [0, 1, 2, 3, 4];
        // Shuffling the seats and taking them from the front gives the two players different
        // places.
        App.Random.Shuffle(seats);
        string[] ids = [GetRandomID(), GetRandomID()];
        var jackpot = TableSamples.RandomMoney();
        // The upper bound of Next is exclusive, so poker hands run from 1 to 8 and those of the
        // other game from 1 to 6.
        var grades = GameServerData.GetInstance().game_type == GameType.Poker7 ? 9 : 7;
        PlayerInfo[] players =
        [
            .. ids.Zip(seats, (id, seat) =>
                new PlayerInfo { TableIdx = seat, PlayerId = id, Hand = App.Random.Next(1, grades), JackpotMoney = jackpot }),
        ];
        var end = new GS2C_NOTI_GAME_END { Winners = [ids[0]], Seconds = [ids[1]], PlayerInfos = players };
        PopResultJackpot.Init(end);
        IconJackpot.Init(end);
    }
}
