/*
 * Swaps two panels at the foot of the screen, the betting bar and a notice for watchers, whenever
 * the player's seat changes. Each change calls Slide for both panels with opposite answers, and
 * isFirst makes the first change place them without movement.
 */
using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>The foot of the table: the betting bar for who sits, a word for who watches. One sinks and the other rises.</summary>
public sealed class BCR_UIBottom : BaccaratView
{
    private const double SlideTime = 0.3;
    private const float Sunk = -90;

    private readonly Node go_bet = new("go_bet") { Active = false }, go_watching = new("go_watching");
    private bool isFirst = true;

    public BCR_UIBottom()
    {
        Name = "UIBottom";
        Y = 37 - Stage.Height / 2;
        Add(go_bet).Add(new BCR_UIBet());
        Add(go_watching).Children.Add([
            new Sprite("plate-dark") { Size = new(400, 56) },
            new Sprite("icon/seat") { Size = new(40, 40), X = -164 },
            new Label(LocalizingManager.GetStr("baccarat_watching_title")) { Name = "tf_title", FontSize = 18, Weight = Weight.ExtraBold,
                Y = 11 },
            new Label(LocalizingManager.GetStr("baccarat_watching_msg")) { Name = "tf_msg", FontSize = 14, Color = Ink.Second, Y = -12 },
        ]);
        // These disabled buttons have the places and size of the real ones in BCR_UIBet, so the
        // row looks alike in both panels.
        foreach (var (x, text) in new[] { (-446, "cancel"), (-286, "agin"), (286, "doubleup"), (446, "finish") })
            go_watching.Add(new GameButton("navy", LocalizingManager.GetStr("baccarat_bet_" + text), new(148, 54))
            {
                X = x, Enabled = false,
            });
        Listen(Data.OnChangeMySeatIndex, () =>
        {
            Slide(go_bet, Data.IsSeat());
            Slide(go_watching, !Data.IsSeat());
            isFirst = false;
        });
    }

    // From where it is, so that a seat that is told again moves nothing.
    private void Slide(Node panel, bool shown)
    {
        // An unfinished slide must end first, or its last step could still hide a panel that has
        // since been called back.
        panel.CancelTweens();
        if (isFirst)
        {
            panel.Active = shown;
            panel.Y = shown ? 0 : Sunk;
            return;
        }
        // A rising panel has to be active before it moves; a sinking one stays active until the
        // slide is over.
        panel.Active |= shown;
        panel.MoveYTo(shown ? 0 : Sunk, SlideTime).With(Ease.OutCubic).Then(() => panel.Active = shown);
    }
}
