/*
 * Schedules and plays the pop-up of a round's money change over one seat. A result signal for this
 * seat starts a timer, and Display then picks the plus or minus plate and lets it rise. The static
 * OnFX signal separately starts the glow and sparkles, and reaches the instances of all seats, so
 * the handler compares seat numbers. A game step of READY takes everything down again.
 */
using System.Numerics;
using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>What a round brought or cost a seat. It rises over the seat when the won coins start home.</summary>
public sealed class BCR_ViewResult : BaccaratView
{
    private const double Delay = BCR_ViewCoins.TW_RESULT + BCR_ViewCoins.TW_SLOW + BCR_ViewCoins.TW_TERM;

    private readonly Amount plus = new("plus", "plate-turn", new(116, 34), 24, Ink.Money);
    private readonly Amount minus = new("minus", "plate-dark", new(84, 28), 17, new(Ramp.Steel.Tint, Ramp.Steel.Mid));
    private readonly Node fx = new("fx") { Active = false };

    /// <summary>Only the player's own seat spouts coins.</summary>
    private readonly Emitter coins = new("icon/coin")
    {
        BurstWhenShown = 18,
        Life = (0.9f, 1.3f),
        Speed = (340, 560),
        Direction = (62, 118),
        Gravity = new(0, -980),
        StartScale = (0.22f, 0.4f),
        Spin = (-240, 240),
        Order = 11,
    };

    public BCR_ViewResult(int index_seat)
    {
        Name = "viewResult";
        fx.Add(new Sprite("common/glow") { Size = new(190, 190), Tint = Ramp.Gold.Mid, Additive = true, Order = -1 });
        fx.Add(Sparkles.Burst(24, 220));
        fx.Add(coins);
        Children.Add([fx, plus, minus]);
        Listen(BCR_CardGameFX.OnResultCoin, result =>
        {
            // The scoreboard is checked when the result arrives, not when the delay has run out.
            if (result.Seat == index_seat && Data.list_scoreboard.Count >= BaccaratResult.OpeningHands)
                After(Delay, () => Display(result.Change));
        });
        Listen(OnFX, seat =>
        {
            if (seat == index_seat)
            {
                // Set before fx is shown, because the emitter is a child of fx and bursts on being
                // shown.
                coins.Active = seat == Data.mySeatIndex;
                fx.Active = true;
            }
        });
        Listen(Manager.OnBaccaratGame, game =>
        {
            if (game.Step != BaccaratGameStep.READY) return;
            // Stops a Display still waiting for its delay, which would otherwise put the old
            // result over the new round.
            StopRoutines();
            plus.Active = minus.Active = fx.Active = false;
        });
    }

    /// <summary>Winnings have reached a seat.</summary>
    public static Signal<int> OnFX => App.Current.SignalOf<BCR_ViewResult, int>();

    private void Display(long change)
    {
        // Zero counts as a gain: 0 takes the plus plate, -500 the minus plate, so one plate at
        // most is visible.
        plus.Active = change >= 0;
        minus.Active = change < 0;
        var amount = change < 0 ? minus : plus;
        // A plus is put in front by hand; a negative number goes to ParseMoney with its sign.
        amount.tf.Text = (change < 0 ? "" : "+") + StringUtil.ParseMoney(change);
        amount.Y = 0;
        amount.Alpha = 0;
        amount.MoveYTo(37, 0.45).With(Ease.OutBack);
        amount.FadeTo(1, 0.15);
    }

    private sealed class Amount : Sprite
    {
        public Amount(string name, string plate, Vector2 size, float fontSize, Gradient colours)
            : base(plate)
        {
            Name = name;
            Size = size;
            Order = 12;
            Active = false;
            tf = Add(new Label { Name = "tf", FontSize = fontSize, Weight = Weight.Black, Gradient = colours, Fit = true });
            tf.Size = size - new Vector2(18, 0);
        }

        public Label tf { get; }
    }
}
