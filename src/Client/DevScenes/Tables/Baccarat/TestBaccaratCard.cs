/*
 * Shows a hand at chosen moments: a step button tells one step with all the cards dealt by then,
 * and not just what is new. Begin and Natural first put the scoreboard or the effects into a known
 * state. The other two groups of buttons go round the manager, raising the effects' events or
 * setting the banner's state on the view.
 */
using Client.Tables.Baccarat;
using Step = Shared.BaccaratGameStep;

namespace Client.DevScenes.Tables.Baccarat;

/// <summary>The cards step by step, with or without the cut card; every effect of a result; every banner.</summary>
public sealed class TestBaccaratCard : BaccaratDevScene
{
    private readonly Toggle toggle = new("check", "Cut card")
    {
        Name = "toggle", Position = new(-440, 292), Label = { X = 66, FontSize = 16 },
    };

    public TestBaccaratCard() => View.Add(toggle);

    /// <summary>
    /// From the first cards to the result the hand is the same: K and 2 with a 9 make 11, which
    /// counts 1, and 4 and 1 with a 7 make 12, which counts 2, so the banker wins. The toggle is
    /// read on the press, because the rows hold lambdas.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() =>
    [
        new("grid/btn_test1", "Betting", () => Begin(Step.BETTING, ("", ""))),
        new("grid/btn_test2", "First cards", () => Begin(Step.DRAW_CARDS_1ST, Choose(("Back", "Back"), ("Cut", ""), ("Back", "Cut")))),
        new("grid/btn_test3", "Second cards", () =>
            Begin(Step.DRAW_CARDS_2ND, Choose(("Back Back", "Back Back"), ("Back Cut", "Back"), ("Back Back", "Back Cut")))),
        new("grid/btn_test4", "Turn the first", () => Begin(Step.OPEN_CARDS_1ST, ("DK Back", "D4 Back"))),
        new("grid/btn_test5", "Player's second", () => Begin(Step.OPEN_PLAYER_2ND, ("DK S2", "D4 Back"))),
        new("grid/btn_test6", "Banker's second", () => Tell(Step.OPEN_BANKER_2ND, "DK S2", "D4 C1")),
        new("grid/btn_test7", "Player's third", () => Tell(Step.OPEN_PLAYER_3RD, toggle.On ? "DK S2 Cut" : "DK S2 D9", "D4 C1")),
        new("grid/btn_test8", "Banker's third", () => Tell(Step.OPEN_BANKER_3RD, "DK S2 D9", toggle.On ? "D4 C1 Cut" : "D4 C1 D7")),
        new("grid/btn_test9", "Result", () => Tell(Step.GAMERESULT, "DK S2 D9", "D4 C1 D7")),
        new("grid/btn_test10", "Player's natural", () => Natural(Step.OPEN_PLAYER_2ND, "DQ Back")),
        new("grid/btn_test11", "Banker's natural", () => Natural(Step.OPEN_BANKER_2ND, "DQ C9")),
        new("grid_fx/btn_test1", "Player pair", BCR_CardGameFX.OnShowPP.Raise),
        new("grid_fx/btn_test2", "Player wins", BCR_CardGameFX.OnPW.Raise),
        new("grid_fx/btn_test3", "Tie", BCR_CardGameFX.OnTie.Raise),
        new("grid_fx/btn_test4", "Banker wins", BCR_CardGameFX.OnBW.Raise),
        new("grid_fx/btn_test5", "Banker pair", BCR_CardGameFX.OnShowBP.Raise),
        new("grid_fx/btn_test6", "Max win", () => BCR_CardGameFX.OnShowMaxwin.Raise(0)),
        new("grid_fx/btn_test_reset", "Reset effects", BCR_CardGameFX.OnReset.Raise),
        Banner(1, ViewRoundFX.State.NONE),
        Banner(2, ViewRoundFX.State.OPEN),
        Banner(3, ViewRoundFX.State.OPENING),
        Banner(4, ViewRoundFX.State.LAST),
        Banner(5, ViewRoundFX.State.NO_MORE_BET),
    ];

    protected override void OnStart() => Manager.InitEvent();

    private DevRow Banner(int number, ViewRoundFX.State state) =>
        new($"grid_round/btn_test{number}", $"Banner: {state}", () => Table.viewRoundFX.state = state);

    /// <summary>
    /// With the toggle on, a coin toss puts the cut card on one side. It takes the place of the
    /// next card in dealing order: as the player's first it leaves the banker with none.
    /// </summary>
    private (string, string) Choose((string, string) plain, (string, string) playerCut, (string, string) bankerCut) =>
        !toggle.On ? plain : App.Random.Next(2) == 1 ? playerCut : bankerCut;

    /// <summary>
    /// Cuts the scoreboard down to one hand without pairs before the step is told, whatever earlier
    /// buttons left there.
    /// </summary>
    private static void Begin(Step step, (string Player, string Banker) cards)
    {
        Data.list_scoreboard.Clear();
        Data.list_scoreboard.Add(new(false, false, 0));
        Tell(step, cards.Player, cards.Banker);
    }

    /// <summary>
    /// K and 8 count 8, a natural; with Q and 9 the banker's 9 beats it.
    /// </summary>
    private static void Natural(Step step, string banker)
    {
        BCR_CardGameFX.OnReset.Raise();
        Tell(step, "DK S8", banker);
    }
}
