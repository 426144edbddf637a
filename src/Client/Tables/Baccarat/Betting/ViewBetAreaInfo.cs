/*
 * Shows the amounts bet on one area, and a short warning when the player's own stake there is
 * below the minimum. Both views redraw when Players.OnChange is raised and read the stakes afresh;
 * the warning keeps only the last stake it has dealt with. When a bet is settled,
 * BCR_CardGameFX.OnResultBetAreaCoin makes the amounts vanish until the round leaves GAMERESULT.
 */
namespace Client.Tables.Baccarat;

/// <summary>What lies on an area: the bets of all seats, and the player's own.</summary>
public sealed class ViewBetAreaInfo : BaccaratView
{
    private readonly BaccaratBettingType type;
    private readonly Sprite spr = new("pill") { Name = "spr", Size = new(88, 20), Active = false };
    private readonly Label tf_total = new()
    {
        Name = "tf_total", FontSize = 14.5f, Weight = Weight.Bold, Size = new(60, 20), Fit = true, X = 8,
    };
    private readonly Tag my = new("my", "gold", "", new(80, 25)) { Active = false };
    private bool swept;

    public ViewBetAreaInfo(AreaShape shape)
    {
        Name = "info_" + shape.Key;
        type = shape.Type;
        spr.Position = shape.At(0, 12);
        spr.Rotation = shape.Turn;
        my.Position = shape.At(0, -82);
        my.Rotation = shape.Turn;
        spr.Children.Add([new Sprite("icon/friend") { Size = new(16, 16), X = -31 }, tf_total]);
        Children.Add([spr, my, new ViewBetAlert(type) { Position = shape.At(0, 12), Order = 2 }]);
        Listen(Players.OnChange, _ => Display());
        // With the coins go their amounts.
        Listen(BCR_CardGameFX.OnResultBetAreaCoin, bet =>
        {
            if (bet.Area != type) return;
            // A lost bet (stake 1000, returned 0) vanishes at once; one that brings back its stake
            // or more stays for PaidTime.
            After(bet.Returned < bet.Stake ? 0 : BCR_ViewCoins.PaidTime, () =>
            {
                swept = true;
                Display();
            });
        });
    }

    private void Display()
    {
        // Redraws during the result must not bring the amounts back, so the flag holds until the
        // first redraw in another step.
        swept &= Data.step == BaccaratGameStep.GAMERESULT;
        if (swept)
        {
            spr.Active = my.Active = false;
            return;
        }
        var total = Players.Seated.Sum(player => player.Betting.GetValueOrDefault(type));
        var value = Players.GetBetting(Data.mySeatIndex, type);
        spr.Active = total > 0;
        tf_total.Text = StringUtil.ParseMoney(total);
        my.Active = value > 0;
        my.tf.Text = StringUtil.ParseMoney(value);
    }
}

/// <summary>Says for a moment that the player's bet on an area is still too small to count.</summary>
public sealed class ViewBetAlert : BaccaratView
{
    private const double ShownTime = 1;

    private readonly Tag spr = new("spr", "orange", "", new(118, 30)) { Active = false };
    private long value;

    public ViewBetAlert(BaccaratBettingType type)
    {
        Name = "alert";
        Add(spr);
        Listen(Players.OnChange, _ => Display(Players.GetBetting(Data.mySeatIndex, type), Data.GetMin(type)));
    }

    private void Display(long stake, long least)
    {
        // A redraw with the same stake does not show the warning again. With a minimum of 1000,
        // going from 0 to 500 shows it and going on to 1000 hides it.
        if (stake == value) return;
        value = stake;
        spr.Active = false;
        if (stake < 1 || stake >= least) return;
        spr.tf.Text = $"Min : {least}";
        spr.Active = true;
        spr.After(ShownTime, () => spr.Active = false);
    }
}
