namespace Client.Tables;

/// <summary>What a round brought or cost a seat. It rises over the seat when the won coins start home.</summary>
public sealed class BCR_ViewResult : BaccaratView
{
    private const double Delay = BCR_ViewCoins.TW_RESULT + BCR_ViewCoins.TW_SLOW + BCR_ViewCoins.TW_TERM;

    /// <summary>The hands that open a shoe have no bets.</summary>
    private const int OpeningHands = 2;

    private readonly Label plus = Amount("plus", 28, Ink.Money, Ramp.Gold.Ink);
    private readonly Label minus = Amount("minus", 22, new(Ramp.Steel.Tint, Ramp.Steel.Mid), Ramp.Steel.Ink);
    private readonly Node fx = new("fx") { Active = false };

    public BCR_ViewResult(int index_seat)
    {
        Name = "viewResult";
        fx.Add(new Sprite("common/glow") { Size = new(190, 190), Tint = Ramp.Gold.Mid, Additive = true, Order = -1 });
        fx.Add(FxWinner.Sparks(new(60, 50), 22));
        Children.Add([fx, plus, minus]);
        Listen(BCR_CardGameFX.OnResultCoin, result =>
        {
            if (result.Seat == index_seat && Data.list_scoreboard.Count >= OpeningHands) After(Delay, () => Display(result.Change));
        });
        Listen(OnFX, seat => fx.Active |= seat == index_seat);
        Listen(Manager.OnBaccaratGame, game =>
        {
            if (game.Step != BaccaratGameStep.READY) return;
            StopRoutines();
            plus.Active = minus.Active = fx.Active = false;
        });
    }

    /// <summary>Winnings have reached a seat.</summary>
    public static Signal<int> OnFX => App.Current.Service<Signals>().FX;

    private static Label Amount(string name, float size, Gradient colours, Color ink) => new()
    {
        Name = name,
        FontSize = size,
        Weight = Weight.Black,
        Gradient = colours,
        Outline = ink,
        OutlineWidth = 0.2f,
        Shadow = ink,
        Size = new(132, 36),
        Fit = true,
        Order = 12,
        Active = false,
    };

    private void Display(long change)
    {
        (plus.Active, minus.Active) = (change >= 0, change < 0);
        var label = change < 0 ? minus : plus;
        (label.Text, label.Y, label.Alpha) = ((change < 0 ? "" : "+") + StringUtil.ParseMoney(change), 20, 0);
        label.MoveYTo(60, 0.45).With(Ease.OutBack);
        label.FadeTo(1, 0.15);
    }

    private sealed class Signals
    {
        public Signal<int> FX { get; } = new();
    }
}
