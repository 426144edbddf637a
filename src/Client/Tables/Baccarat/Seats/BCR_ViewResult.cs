using System.Numerics;
using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>What a round brought or cost a seat. It rises over the seat when the won coins start home.</summary>
public sealed class BCR_ViewResult : BaccaratView
{
    private const double Delay = BCR_ViewCoins.TW_RESULT + BCR_ViewCoins.TW_SLOW + BCR_ViewCoins.TW_TERM;

    /// <summary>The hands that open a shoe have no bets.</summary>
    private const int OpeningHands = 2;

    private readonly Amount plus = new("plus", "plate-turn", new(122, 36), Ink.Money);
    private readonly Amount minus = new("minus", "plate-dark", new(96, 30), new(Ramp.Steel.Tint, Ramp.Steel.Mid));
    private readonly Node fx = new("fx") { Active = false };

    public BCR_ViewResult(int index_seat)
    {
        Name = "viewResult";
        fx.Add(new Sprite("common/glow") { Size = new(190, 190), Tint = Ramp.Gold.Mid, Additive = true, Order = -1 });
        fx.Add(Sparkles.Burst(24, 220));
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

    private void Display(long change)
    {
        (plus.Active, minus.Active) = (change >= 0, change < 0);
        var amount = change < 0 ? minus : plus;
        (amount.tf.Text, amount.Y, amount.Alpha) = ((change < 0 ? "" : "+") + StringUtil.ParseMoney(change), 0, 0);
        amount.MoveYTo(39, 0.45).With(Ease.OutBack);
        amount.FadeTo(1, 0.15);
    }

    private sealed class Amount : Sprite
    {
        public Amount(string name, string plate, Vector2 size, Gradient colours)
            : base(plate)
        {
            (Name, Size, Order, Active) = (name, size, 12, false);
            tf = Add(new Label { Name = "tf", FontSize = size.Y * 0.66f, Weight = Weight.Black, Gradient = colours, Fit = true });
            tf.Size = size - new Vector2(18, 0);
        }

        public Label tf { get; }
    }

    private sealed class Signals
    {
        public Signal<int> FX { get; } = new();
    }
}
