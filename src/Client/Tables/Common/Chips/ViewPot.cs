using Client.Net;
using Client.Ui;

namespace Client.Tables;

/// <summary>What lies in the pot, and what it costs to stay in. A big pot glows.</summary>
public class ViewPot : Node
{
    private readonly Label tf_pot = new()
    {
        Name = "tf_pot", FontSize = 28, Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Shadow = Ramp.Gold.Ink,
        Fit = true, Size = new(196, 38),
    };

    private readonly Label tf_call = new() { Name = "tf_call", FontSize = 14, Weight = Weight.Bold };
    private readonly Sprite calls = new("plate-dark") { Name = "calls", Y = -32, Active = false };
    private readonly Node fx = new("fx") { Active = false };
    private long _pot, _call;

    /// <param name="caption">What the pot is called.</param>
    public ViewPot(string caption = "ingame_pot")
    {
        Name = "viewPot";
        fx.Add(new Sprite("glow:gold") { Size = new(276, 54) });
        fx.Add(Sparkles.Glitter(new(250, 40), 9));
        Add(fx);
        Add(calls).Add(tf_call);
        Add(new Sprite("plate-dark") { Size = new(264, 42) });
        Add(new Label(LocalizingManager.GetStr(caption)) { FontSize = 17, Weight = Weight.Bold, Color = Ink.Second })
            .Baseline(-112, 7, Align.Left);
        Add(tf_pot).Baseline(114, 9.5f, Align.Right);
    }

    public long pot
    {
        get => _pot;
        set
        {
            // Players reckon with this number: it is true at once, and only nods when it has grown.
            if (value > _pot)
            {
                tf_pot.CancelTweens();
                tf_pot.Scale = new(1.08f);
                tf_pot.ScaleTo(1, 0.25).With(Ease.OutQuad);
            }
            _pot = value;
            tf_pot.Text = Money(value);
            FxBigPot();
        }
    }

    /// <summary>Never below 0.</summary>
    public long call
    {
        get => _call;
        set
        {
            _call = Math.Max(value, 0);
            tf_call.Text = $"[FFF281]{BetLook.Of(BettingType.Call).Name}[-]  {Money(_call)}";
            calls.Size = new(MathF.Ceiling(tf_call.PrintedSize.X / 16) * 16 + 24, 22);
            calls.Active = _call > 0;
        }
    }

    /// <summary>The channel counts so much as a big pot.</summary>
    public static bool IsBig(long pot) => pot >= ChannelData.GetInstance().Current?.POTFX;

    private static string Money(long amount) => StringUtil.ParseMoney(amount, ChannelData.GetInstance().GetCurrentAssetType());

    private void FxBigPot()
    {
        var big = IsBig(_pot);
        if (big && !fx.Active) SoundManager.GetInstance().PlaySFXAddressable("SFX_POTFX");
        fx.Active = big;
    }
}
