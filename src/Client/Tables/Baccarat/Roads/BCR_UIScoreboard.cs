/*
 * Puts two roads, the counters and the preview on a small panel that opens and closes
 * PopScoreboard. It also opens the popup by itself in automatic mode, when a game message brings
 * the betting step.
 */
using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>
/// The small scoreboard in the table's corner: bead plate, big road, counters and preview. A press brings all five roads.
/// </summary>
public sealed class BCR_UIScoreboard : BaccaratView
{
    private const float Cell = 16;

    public BCR_UIScoreboard()
    {
        Name = "uiScoreboard";
        Size = new(240, 154);
        Clicked = Toggle;
        TakesSecondPress = false;
        Add(new Sprite("panel") { Size = Size });
        // The roads lie over the panel and get the same handler, so a press on them toggles the
        // popup too. Their 5 and 9 columns of 16 take 80 and 144 of the panel's 240.
        Add(new BCR_ViewScoreboard(Data.scoreboard1, 5, Cell) { X = -74, Y = -2, Clicked = Toggle, TakesSecondPress = false });
        Add(new BCR_ViewScoreboard(Data.scoreboard2, 9, Cell) { X = 42, Y = -2, Clicked = Toggle, TakesSecondPress = false });
        Add(new ViewRoundInfo(new(-110, 61), new(-111, -63), 13));
        Add(new BCR_ViewScoreboardPreview(13) { Position = new(48, 61) });
        Listen(Manager.OnBaccaratGame, game =>
        {
            // An empty scoreboard, as at the start of a shoe, is not brought up.
            if (PopScoreboard.IsAutoMode && game.Step == BaccaratGameStep.BETTING && Data.list_scoreboard.Count > 0)
                PopScoreboard.GetInstance().Open(isAutoOpened: true);
        });
    }

    private void Toggle()
    {
        var popup = PopScoreboard.GetInstance();
        // Open does nothing unless the popup's state is CLOSE, so it cannot restart one that is in
        // some other state.
        if (popup.state == SlidingPopup.State.OPEN) popup.Close();
        else popup.Open(isAutoOpened: false);
        Click();
    }
}
