/*
 * Shows a small panel above a seat with the player's rounds, win rate and change of money in this
 * room. Create opens it only for an occupied seat, and Init then fills it from the player's
 * records. Each showing starts the timer that closes it, unless a press elsewhere does so earlier.
 */
using System.Globalization;
using System.Numerics;
using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>How a player has fared in this room, above his seat. It closes by itself, or at a press elsewhere.</summary>
[Popup("pop_baccaratPlayerInfo")]
public sealed class BCR_PopPlayerInfo : PopupBase
{
    private const double ShownTime = 3;

    private static readonly Vector2 AboveSeat = new(0, 125);

    private readonly Label tf_name = new()
    {
        FontSize = 16, Weight = Weight.ExtraBold, Markup = false, Size = new(190, 22), Fit = true, Y = 42,
    };
    private readonly Label tf_play = new() { Name = "tf_play", FontSize = 15, Color = Ink.Second, Position = new(-50, 10) };
    private readonly Label tf_percent = new() { Name = "tf_percent", FontSize = 15, Color = Ink.Second, Position = new(46, 10) };
    private readonly Label tf_money = new()
    {
        Name = "tf_money", FontSize = 20, Weight = Weight.Black, Size = new(140, 28), Fit = true, X = 10,
    };

    public BCR_PopPlayerInfo()
        : base(darkens: false)
    {
        var go = Body.Add(new Sprite("panel") { Name = "go", Size = new(224, 130), Touchable = true });
        var money = new Sprite("well")
        {
            Size = new(192, 36), Y = -32, Children = { new Sprite("icon/coin") { Size = new(26, 26), X = -76 }, tf_money },
        };
        go.Children.Add([tf_name, tf_play, tf_percent, money]);
        CloseAtPressElsewhere(Close);
    }

    public static void Create(BCR_ViewPlayer seat)
    {
        // An empty seat has no data, so no popup opens.
        if (seat.GetData() is { } player) PopupManager.GetInstance().Open<BCR_PopPlayerInfo>().Init(player, seat.WorldPosition);
    }

    protected override void OnShow()
    {
        base.OnShow();
        After(ShownTime, Close);
    }

    private void Init(C_BaccaratPlayer player, Vector2 seat)
    {
        // The panel is 130 high and centred 125 above the seat, so its lower edge stays 60 above
        // the seat's origin.
        Body.Position = seat + AboveSeat;
        // A missing record counts as 0. Rounds are wins plus losses: 3 won and 9 lost make 12
        // plays.
        long won = player.GameRecords.GetValueOrDefault("ROOM_WIN"), plays = won + player.GameRecords.GetValueOrDefault("ROOM_LOSE");
        var change = player.GameRecords.GetValueOrDefault("ROOM_CHANGE");
        tf_name.Text = player.Nickname ?? "";
        tf_play.Text = LocalizingManager.GetStr("baccarat_player_plays", plays);
        // Those 3 of 12 give 25; without any play the rate is 0, which avoids dividing by zero.
        tf_percent.Text = LocalizingManager.GetStr("baccarat_player_rate", plays == 0 ? 0 : won * 100f / plays);
        tf_money.Text = StringUtil.ParseMoney(change);
        // Only a gain gets the money gradient; zero or a loss stays plain.
        tf_money.Gradient = change > 0 ? Ink.Money : null;
    }
}
