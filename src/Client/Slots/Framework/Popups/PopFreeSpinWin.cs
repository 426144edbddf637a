using System.Numerics;

namespace Client.Slots;

/// <summary>A big win of a free spin: its amount rises from the bottom bar over the reels while it counts up.</summary>
public sealed class PopFreeSpinWin : PopSlotBase
{
    private const double RiseTime = 2, LandedTime = 1, ShrinkTime = 0.2, LeaveTime = 0.5;
    private const float text_origin_y = -263, text_origin_size = 36, text_move_y = 140, text_effect_size = 80;
    private const string CountStart = "CoWinCoinCountBasicStart", CountStop = "CoWinCoinCountBasicStop", Effect = "CoWinEffectFreespinsWin";

    private static readonly Ramp[] Lights = [Ramp.Pink, Ramp.Violet, Ramp.Sky, Ramp.Ruby];

    private readonly Node fx = new("fx");
    private readonly Node btn_skp;
    private readonly Label text_info = new() { Name = "text_info", Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, OutlineWidth = 0.13f, Shadow = Ramp.Gold.Ink, EvenDigits = true };
    private Routine? moneyCountRoutine;
    private float last_size;

    public PopFreeSpinWin(SlotMachine machine)
        : base(machine, darkens: false)
    {
        Grows = false;
        Body.Add(fx);
        Body.Add(text_info);
        btn_skp = Body.Add(new Node("btnSkip") { Size = new(Stage.MaxWidth, Stage.Height), Clicked = OnClickSkip });
    }

    private int Level => (int)Machine.Result.CurrentWinState - 1;

    /// <summary>Counts the spin's win up and adds it to the total of the free spins; ends with the show. A press lands it at once.</summary>
    public Ending WinMoneyFreeSpinCounting(float duration)
    {
        Active = true;
        return Run(Show(duration));
    }

    protected override void OnBack() => OnClickSkip();

    protected override void OnHide()
    {
        base.OnHide();
        text_info.CancelTweens();
        fx.Clear();
    }

    private void OnClickSkip() => moneyCountRoutine?.Stop();

    private IEnumerator<Wait> Show(float duration)
    {
        var (spin, bottom, sounds) = (Machine.SpinState, Machine.BottomUI, Machine.Sounds);
        long won = Machine.Result.CreditChange;
        string music = $"CoWinBgmFreespins{Level}";
        sounds.PlaySFX(CountStart, isLoop: true);
        sounds.PlaySFX(Effect + "Start");
        sounds.PlaySFX(music, isBgmDecrescendo: true, isLoop: true);
        bottom.SetCommonWinFx(true);
        bottom.InfoActive(false);
        var storm = fx.Add(new WinStorm(Level, Lights[Math.Clamp(Level, 1, Lights.Length) - 1]) { Name = $"Fx_FreeSpin_CoinGet_0{Level}" });
        btn_skp.Active = true;
        Place(0);
        text_info.Scale = Vector2.One;
        text_info.Animate(RiseTime, Place).With(Ease.OutCubic);

        yield return Wait.For(moneyCountRoutine = Run(SlotMoneyCountCallback.MoneyCount(won, duration, (value, _) => text_info.Text = SlotStringUtil.GetLastSize(value, last_size))));

        btn_skp.Active = false;
        text_info.CancelTweens();
        Place(1);
        text_info.Text = SlotStringUtil.GetLastSize(won, last_size);
        sounds.StopSFX(CountStart);
        sounds.PlaySFX(CountStop);
        spin.FreeSpinTotalWinMoney += won;
        storm.Land();
        SlotTopUI.Bump(text_info, 1.25f);
        yield return Wait.Seconds(LandedTime);

        sounds.StopSFX(Effect + "Start");
        sounds.PlaySFX(Effect + "Stop");
        sounds.StopSFX(music, isBgmCrescendo: true);
        storm.Calm();
        storm.FadeTo(0, LeaveTime);
        bottom.SetCommonWinFx(false);
        bottom.ChangeBottomInfo(SlotStringUtil.GetLastSize(spin.FreeSpinTotalWinMoney, 28), SlotBottomUI.FreeSpinWin(won));
        text_info.MoveYTo(text_origin_y, ShrinkTime).With(Ease.OutQuad);
        text_info.ScaleTo(0, ShrinkTime).With(Ease.OutQuad).Then(() => bottom.InfoActive(true));
        yield return Wait.Seconds(LeaveTime);
        Close();
    }

    // From the place and size of the bottom bar's amount (0) to those over the reels (1).
    private void Place(float share)
    {
        text_info.Y = text_origin_y + (text_move_y - text_origin_y) * share;
        text_info.FontSize = text_origin_size + (text_effect_size - text_origin_size) * share;
        last_size = text_info.FontSize * 0.5f + 20;
    }
}
