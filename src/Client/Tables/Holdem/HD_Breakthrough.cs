using Client.Ui;

namespace Client.Tables.Holdem;

/// <summary>The banner that says that the pot has passed a great amount. It goes by itself: the hand goes on.</summary>
public sealed class HD_Breakthrough : Node
{
    private const double ShownTime = 1.8;

    private readonly ViewImageFont viewImageFont = new() { Scale = new(0.86f) };

    public HD_Breakthrough()
    {
        Name = "breakthrough";
        Active = false;
        Add(new Sprite("common/glow") { Size = new(330, 120), Tint = Ramp.Gold.Ink });
        Add(new Sprite("common/rays")
        {
            Name = "Fx_HD_BT_Light_01", Size = new(300, 150), Tint = Ramp.Gold.Mid, Alpha = 0.6f, Additive = true,
        });
        Add(Sparkles.Burst(30, 120));
        Add(viewImageFont);
    }

    /// <summary>Shows an amount from the start; 0 hides it.</summary>
    public void ShowBreakthrough(long money)
    {
        CancelTweens();
        Active = false;
        if (money <= 0) return;
        viewImageFont.Init(LocalizingManager.GetStr("holdem_breakthrough", StringUtil.ParseMoney(money)));
        Active = true;
        Scale = new(2);
        Alpha = 0;
        ScaleTo(1, 0.35).With(Ease.OutBack);
        FadeTo(1, 0.15).Then(() => FadeTo(0, 0.4).Delay(ShownTime).Then(() => Active = false));
    }
}
