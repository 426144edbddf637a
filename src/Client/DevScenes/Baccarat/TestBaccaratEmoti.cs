/*
 * Plays emoticon reactions at the seats of a baccarat table filled with random players. A row's
 * button passes its seat to ChangeTarget, which draws one of eight reactions at random and shows
 * it for the chosen Girl. The toggle changes EmotiType in the player's settings.
 */
using Client.Net;
using Client.Tables;
using Client.Tables.Baccarat;

namespace Client.DevScenes;

/// <summary>Lines and faces at each of the seven seats, for every partner, and the bar of emoticons.</summary>
public sealed class TestBaccaratEmoti : BaccaratDevScene
{
    /// <summary>
    /// The order decides the names of the buttons: btn_girl1 picks GCR02 and btn_girl2 picks GCR01.
    /// </summary>
    private static readonly string[] Girls = ["GCR00", "GCR02", "GCR01", "GCR03"];

    private static PlayerSettingData Settings => PlayerSettingData.GetInstance();

    /// <summary>Whose reactions are shown; the account's own partner stays as it is.</summary>
    private string Girl { get; set; } = GirlCharInfoData.DEFAULT;

    private static string SetName => Settings.EmotiType == 0 ? "img" : "txt";

    /// <summary>
    /// Seat 1 gets btn_test0 for its line and btn_test7 for its face, seat 7 gets btn_test6 and
    /// btn_test13, so no name occurs twice.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() =>
    [
        .. BaccaratLayout.SeatNumbers.Select(seat =>
            new DevRow($"TEST/btn_test{seat - 1}", $"Line at {seat}", () => ChangeTarget(seat, true))),
        .. BaccaratLayout.SeatNumbers.Select(seat =>
            new DevRow($"TEST/btn_test{seat + 6}", $"Face at {seat}", () => ChangeTarget(seat, false))),
        .. Girls.Select((girl, index) => new DevRow($"TEST/btn_girl{index}", girl, () => Girl = girl)),
        new("TEST/btn_toggle", SetName, () =>
        {
            Settings.EmotiType = Settings.EmotiType == 0 ? 1 : 0;
            // The caption was read when the row was made, so it has to be set again by hand.
            All<Button>().First(button => button.Name == "btn_toggle").Label.Text = SetName;
        }),
        new("TEST/btn_on", "Open the bar", PopEmotiBottom.PopOpen),
        new("TEST/btn_off", "Close the bar", PopEmotiBottom.PopClose),
    ];

    protected override void OnStart()
    {
        Girl = $"GCR{App.Random.Next(Girls.Length):D2}";
        ForEachSeat(seat => Players.SetData(seat, RandomPlayer(seat)));
    }

    private void ChangeTarget(int tableIdx, bool isText) =>
        ViewEmoti.Init(tableIdx, ViewEmoti.IndexToType(App.Random.Next(8), isText), Girl);
}
