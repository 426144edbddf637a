using System.Globalization;
using Client.Net;
using Client.Ui;

namespace Client.Tables;

/// <summary>What lies in the jackpot, on a small plate above the table.</summary>
public sealed class ViewJackpotMini : Node
{
    private const double CountTime = 0.5;

    private readonly Label tf = new()
    {
        Name = "tf", FontSize = 21, Weight = Weight.ExtraBold, Gradient = Ink.Money, EvenDigits = true, Fit = true, Size = new(190, 28),
    };
    private readonly JackpotPot pot = App.Current.Service<JackpotPot>();
    private long shown;
    private bool held;

    public ViewJackpotMini()
    {
        Name = "viewJackpot";
        Add(new Sprite("jackpot") { Size = new(300, 34) });
        Add(new Sprite("icon/crown") { Size = new(30, 30), X = -127 });
        Add(new Label(LocalizingManager.GetStr("jackpot")) { FontSize = 16, Weight = Weight.ExtraBold, Color = Ramp.Gold.Tint })
            .Baseline(-104, 6, Align.Left);
        Add(tf).Baseline(134, 7.5f, Align.Right);
        Listen(pot.OnChangeMoney, Count);
    }

    /// <summary>It stands still: the pot has been paid at this table, and the players have not been told yet.</summary>
    public bool Held
    {
        set
        {
            held = value;
            Count();
        }
    }

    protected override void OnShow() => Show(pot.money);

    private void Count()
    {
        tf.CancelTweens();
        if (held) return;
        // What the server tells first has not grown.
        if (shown == 0) Show(pot.money);
        else tf.Animate(CountTime, share => Show(shown + (long)((pot.money - shown) * (double)share)));
    }

    private void Show(long money)
    {
        Span<char> digits = stackalloc char[32];
        money.TryFormat(digits, out var length, "N0", CultureInfo.InvariantCulture);
        tf.Write(digits[..length]);
        shown = money;
    }
}
