/*
 * Shows which game the table plays, as one of two badges or, in the lounge, as a line of text. All
 * three nodes exist from the start, and Display switches them on and off and moves the whole view.
 * It runs when the view is shown and on each of three signals from GameServerData: game type,
 * blind bet and Holdem rule.
 */
using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Tables;

/// <summary>The badge of the game that is played; in the lounge its name and the room's rule.</summary>
public sealed class ViewGameType : Node
{
    /// <summary>Where it stands at tables of the lounge, and at the others.</summary>
    public static readonly Vector2 loungePos = new(-287, 295), commPos = new(-174, 295);

    private readonly Node spr_poker = Badge("spr_poker", "icon/cards", GameType.Poker7);
    private readonly Node spr_low = Badge("spr_low", "icon/game-baduki", GameType.Baduki);
    private readonly Label tf = new() { Name = "tf", FontSize = 15, Weight = Weight.Bold, Shadow = Ramp.Navy.Ink.WithAlpha(0.6f) };

    public ViewGameType()
    {
        Name = "viewGameType";
        Children.Add([spr_poker, spr_low, tf]);
        var table = GameServerData.GetInstance();
        Listen(table.OnChangeGameType, Display);
        Listen(table.OnChangeBlindBet, Display);
        Listen(table.OnHoldemRule, Display);
    }

    protected override void OnShow() => Display();

    private static Sprite Badge(string name, string icon, GameType game) => new("plate-dark")
    {
        Name = name,
        Size = new(104, 34),
        Children =
        {
            new Sprite(icon) { Size = new(28, 28), X = -30 },
            new Label(StringUtil.ParseGameType((int)game)) { FontSize = 16, Weight = Weight.ExtraBold, X = 14 },
        },
    };

    private void Display()
    {
        var game = GameServerData.GetInstance().game_type;
        // This comes first, because the two badges and the position below are chosen by tf.Active.
        tf.Active = LoungeGameManager.GetInstance().ingameLounge;
        // At most one badge is lit. Outside the lounge, a game that is neither Poker7 nor Baduki
        // gets none.
        spr_poker.Active = !tf.Active && game == GameType.Poker7;
        spr_low.Active = !tf.Active && game == GameType.Baduki;
        tf.Text = ChannelData.GetInstance().GetGameInfoString("");
        Position = tf.Active ? loungePos : commPos;
    }
}
