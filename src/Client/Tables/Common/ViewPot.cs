/*
 * Shows the pot and the price of a call, both driven by their setters. Setting pot counts the
 * figure up or writes it at once, then decides by the channel's threshold whether the glow and its
 * sound are due. Setting call writes the price and hides its row when there is nothing to pay.
 */
namespace Client.Tables;

/// <summary>What lies in the pot, and what it costs to stay in. A big pot glows.</summary>
public sealed class ViewPot : Node
{
    private const double CountTime = 0.5;

    private readonly Label tf_pot = new() { Name = "tf_pot", FontSize = 28, Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Shadow = Ramp.Gold.Ink, EvenDigits = true, Fit = true, Size = new(190, 38) };
    private readonly Label tf_call = new() { Name = "tf_call", FontSize = 15, Color = Ink.Second };
    private readonly Grid calls = new() { Name = "calls", Gap = new(6, 0), Active = false };
    private readonly Node fx = new("fx") { Active = false };
    private long _pot, _call;

    /// <param name="caption">What the pot is called.</param>
    public ViewPot(string caption = "ingame_pot")
    {
        fx.Add(new Sprite("glow:gold") { Size = new(276, 54) });
        fx.Add(new Emitter("common/sparkle") { Rate = 9, Life = (0.7f, 1.3f), Speed = (6, 22), Direction = (60, 120), Area = new(250, 40), StartScale = (0.1f, 0.26f), AlphaOverLife = Curve.Lines((0, 0), (0.3f, 1), (1, 0)), Colors = [Ramp.Gold.Tint, Ramp.Gold.Mid], Additive = true });
        Add(fx);
        Add(new Sprite("plate-dark") { Size = new(264, 42) });
        Add(new Label(LocalizingManager.GetStr(caption)) { FontSize = 17, Weight = Weight.Bold, Color = Ink.Second }).Baseline(-112, 8 - 1, Align.Left);
        Add(tf_pot).Baseline(114, 10.5f - 1, Align.Right);
        Add(calls).Y = -37;
        calls.Children.Add([new Label(BetLook.Of(BettingType.Call).Name) { FontSize = 15, Color = Ink.Hint }, tf_call]);
    }

    public long pot
    {
        get => _pot;
        set
        {
            // This is the last amount set, not the one on screen. If a new amount arrives in the
            // middle of a count, the next count starts from the full earlier amount.
            long before = _pot;
            _pot = value;
            // A count still running would go on writing its old amounts over the new one. From
            // 1000 to 3000, for example, a share of 0.5 writes 2000. A first pot, coming from 0,
            // is written without counting.
            tf_pot.CancelTweens();
            // It grows before the player's eyes; what is taken away is gone at once.
            if (value > before && before > 0) tf_pot.Animate(CountTime, share => Write(before + (long)((value - before) * (double)share))).With(Ease.OutQuad);
            else Write(value);
            // Judges the amount just set, so the glow may start while the figure is still counting
            // up.
            FxBigPot();
        }
    }

    /// <summary>Never below 0.</summary>
    public long call
    {
        get => _call;
        set
        {
            // A negative price is kept as 0, which also hides the row.
            _call = Math.Max(value, 0);
            tf_call.Text = Money(_call);
            calls.Active = _call > 0;
        }
    }

    /// <summary>
    /// Empties only the two texts; the amounts, the glow and the call row stay as they were until
    /// the next set.
    /// </summary>
    protected override void OnShow() => (tf_pot.Text, tf_call.Text) = ("", "");

    private static string Money(long amount) => StringUtil.ParseMoney(amount, ChannelData.GetInstance().GetCurrentAssetType());

    private void Write(long amount) => tf_pot.Text = Money(amount);

    private void FxBigPot()
    {
        var channels = ChannelData.GetInstance();
        // When the channel has no data row there is no threshold, and so no glow.
        bool big = channels.GetData(channels.str_channel) is { } row && _pot >= row.POTFX;
        // Must be asked before fx.Active is set below: the sound belongs to the change from dark
        // to glowing, and is not repeated while the pot grows further.
        if (big && !fx.Active) SoundManager.GetInstance().PlaySFXAddressable("SFX_POTFX");
        fx.Active = big;
    }
}
