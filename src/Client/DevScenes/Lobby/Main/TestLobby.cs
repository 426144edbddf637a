/*
 * Fills the shared web server data with made-up amounts, so the lobby's chip, ruby, jackpot and
 * channel views can be judged without a server. The constructor prepares a record for each channel
 * and then lays out the views. The rows write to the same player data that the rest of the client
 * reads, or hand pots and winners to the static side of ViewJackpot.
 */
using Client.Lobby;
using Client.Net;

namespace Client.DevScenes.Lobby;

/// <summary>The lobby's views with amounts of every length.</summary>
public sealed class TestLobby : DevScene
{
    private static readonly long[] Chips =
        [0, 50_000, 5_000_000, 3_000_000_000, 360_000_000_000, 12_000_000_000_000, 9_999_999_999_999_999];

    private readonly PlayerData playerData = WebServerData.GetInstance().playerData;

    public TestLobby()
    {
        // Each known channel, plus SLOTMACHINE, gets the same record: may enter, nobody inside.
        // ToDictionary throws on a repeated key, so SLOTMACHINE must not also be a key of the
        // channel table.
        WebServerData.GetInstance().channelData.Init(ChannelData.GetInstance().dic.Keys.Append("SLOTMACHINE")
            .ToDictionary(id => id, _ => "ENTER:Y,COUNT:0"));
        View.Add(new ViewChip(196) { Position = new(-320, 270) });
        View.Add(new ViewRuby(136) { Position = new(-80, 270) });
        var jackpot = View.Add(new ViewJackpot { Y = 200 });
        jackpot.Fit(788);
        // What it chooses leads nowhere here.
        var channels = View.Add(new UIChannel { Position = new(-334 - 420, 310) });
        channels.Fit(1138);
    }

    protected override IEnumerable<DevRow> Rows() =>
    [
        .. Chips.Select((amount, place) =>
            new DevRow($"btn_test{place + 1}", $"{amount:N0}", () =>
            {
                playerData.chip = amount;
                playerData.ruby = place + 1;
            })),
        new("btn_test8", "A tenth more", () =>
        {
            // A tenth of zero would leave the amount at zero, so an empty purse starts at 1000 and
            // the first press gives 1100.
            if (playerData.chip == 0) playerData.chip = 1000;
            playerData.chip += (long)(playerData.chip * 0.1f);
            playerData.ruby = 8;
        }),
        new("btn_pot", "Jackpot grows", () => ViewJackpot.SetPotMoney(1_234_567_890 + App.Random.Next(50_000_000))),
        new("btn_winner", "A winner", () => ViewJackpot.AddNotice(ViewJackpot.DataToString(new P_Jackpot
        {
            gameType = 0, winNicks = "서울갈매기", secNicks = "달빛에이스", chip = 320_000_000 + App.Random.Next(9_999_999),
        }))),
    ];
}
