/*
 * Builds up the scoreboard one hand at a time: a button or the random run makes an entry, Test
 * appends it to the shared list, and LayRoads then works on the grown list. The two toggles add
 * pairs to the next hand chosen.
 */
using Result = Client.Tables.Baccarat.BCR_ScoreboardCellData.TYPE;

namespace Client.DevScenes.Tables.Baccarat;

/// <summary>The roads, their preview and the counters, hand by hand. A press on the small scoreboard brings all five.</summary>
public sealed class TestViewBaccaratInfo : BaccaratDevScene
{
    private readonly Toggle toggle_ppair = Pair("toggle_ppair", "Player pair", -440);
    private readonly Toggle toggle_bpair = Pair("toggle_bpair", "Banker pair", -280);

    public TestViewBaccaratInfo() => View.Children.Add([toggle_ppair, toggle_bpair]);

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("grid/btn_test1", "Player", () => Chosen(Result.player)),
        new("grid/btn_test2", "Tie", () => Chosen(Result.tie)),
        new("grid/btn_test3", "Banker", () => Chosen(Result.banker)),
        new("grid/btn_test4", "New shoe", () => Data.UpdateScoreboard("")),
        new("grid/btn_test5", "Result step", () => Tell(BaccaratGameStep.GAMERESULT)),
        new("grid/btn_test6", "Thirty hands", () =>
        {
            // Each pair comes up in about one hand of three; adding 1 gives the types 1 to 3, so
            // value 0 is never drawn.
            for (var hand = 0; hand < 30; hand++) Test(App.Random.Next(3) == 0, App.Random.Next(3) == 0, (Result)(App.Random.Next(3) + 1));
        }),
    ];

    private static Toggle Pair(string name, string text, float x) =>
        new("check", text) { Name = name, Position = new(x, 292), Label = { X = 66, FontSize = 16 } };

    private void Chosen(Result type)
    {
        Test(toggle_ppair.On, toggle_bpair.On, type);
        // A pair counts for one hand only, so both toggles go off again.
        toggle_ppair.On = toggle_bpair.On = false;
    }

    private void Test(bool ppair, bool bpair, Result type)
    {
        Data.list_scoreboard.Add(new(ppair, bpair, App.Random.Next(10)) { type = type });
        Data.LayRoads();
    }
}
