/*
 * Listens for a change of boss and, at the end of that frame, looks up his seat and moves the
 * button there, or hides it when he has none.
 */
using Client.Net;
using Client.Ui;

namespace Client.Tables.Holdem;

/// <summary>The dealer's button: it slides to the seat of each hand's boss.</summary>
public sealed class HD_ViewBoss : Node
{
    private readonly HD_PlayerControl players;
    private readonly Sprite go = new("mark:steel") { Name = "go", Size = new(24, 24), Active = false };

    public HD_ViewBoss(HD_PlayerControl players)
    {
        Name = "HD_ViewBoss";
        Order = 35;
        this.players = players;
        Add(go).Add(new Label("D") { FontSize = 14, Weight = Weight.Black, Color = Ramp.Steel.Ink });
        Listen(GameServerData.GetInstance().OnChangeBoss, () => App.AtEndOfFrame(Display));
    }

    private void Display()
    {
        var seat = players.GetUIPlayerOrNull(GameServerData.GetInstance().id_boss);
        go.CancelTweens();
        // Reads go.Active before the next line changes it: a hidden button takes its place at
        // once, a visible one slides.
        if (seat != null) go.MoveTo(seat.Position + seat.ButtonPlace, go.Active ? 0.35 : 0).With(Ease.InOutCubic);
        go.Active = seat != null;
    }
}
