using System.Numerics;
using Client.Ui;

namespace Client.Slots;

/// <summary>
/// A big win of a free spin: its amount rises from the bottom bar over the reels while it counts up. The show begins as that of the
/// smallest tier and grows every two seconds, until it has come to its own.
/// </summary>
public class PopFreeSpinWin : PopSlotBase
{
    private const double RiseTime = 2, GrowTime = 2, LandedTime = 1, ShrinkTime = 0.2, LeaveTime = 0.5;
    private const float text_origin_y = -263, text_origin_size = 36, text_move_y = 140, text_effect_size = 80;
    private const float PlateScale = 1.6f, LandedBump = 1.25f, WordY = 241, WordScale = 0.42f;
    private const string Effect = "CoWinEffectFreespinsWin";

    private readonly Node fx = new("fx");
    // Gold on golden coins cannot be read: the amount has a box of its own in front of them, which grows out of the bar's.
    private static readonly Vector2 BarBox = new(420, 78);
    private readonly Sprite plate = new("slots/common/win-box") { Name = "plate", Border = new(40, 40, 0, 0), Size = BarBox };
    private readonly SkipArea btn_skp;
    private readonly Label text_info = new()
    {
        Name = "text_info", Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, OutlineWidth = 0.13f,
        Shadow = Ramp.Gold.Ink, EvenDigits = true, FontSize = text_effect_size,
    };
    private Routine? moneyCountRoutine;
    private Figure? word;
    private float last_size;

    /// <summary>The box over the reels. It is no larger than the amount needs, for there are winners behind it.</summary>
    private Vector2 box;

    public PopFreeSpinWin(SlotMachine machine)
        : base(machine, darkens: false)
    {
        Grows = false;
        Body.Add(fx);
        Body.Add(plate);
        Body.Add(text_info);
        btn_skp = Body.Add(new SkipArea("btnSkip", OnClickSkip));
    }

    /// <summary>From 1 for a massive win to 4.</summary>
    protected int Level => Tier - WinState.BIG_WIN;

    private WinState Tier => (WinState)Math.Max((int)Machine.Result.CurrentWinState, (int)WinState.MASSIVE_WIN);

    /// <summary>How the amount rises and grows.</summary>
    protected virtual Func<float, float> RiseEase => Ease.OutCubic;

    /// <summary>The amount that is counted; the total grows by the round's change of credit, whatever this says.</summary>
    protected virtual long Shown => Machine.Result.CreditChange;

    /// <summary>
    /// Counts the spin's win up and adds it to the total of the free spins; ends with the show. A press lands it at once.
    /// </summary>
    public virtual Ending WinMoneyFreeSpinCounting(float duration)
    {
        Active = true;
        return Run(Show(duration));
    }

    protected override void OnClickBackKey() => OnClickSkip();

    protected override void OnHide()
    {
        base.OnHide();
        foreach (var node in new[] { text_info, fx, plate }) node.CancelTweens();
        fx.Clear();
    }

    /// <summary>Off when <see cref="CreateShow"/> brings something that takes the mascot's place.</summary>
    protected virtual bool HasMascot => true;

    /// <summary>What a machine adds of its own behind the amount; it goes with the show.</summary>
    protected virtual Node? CreateShow() => null;

    /// <summary>The show begins to leave.</summary>
    protected virtual void StopFreeBigWinEffect() { }

    private float OriginX => Body.ToLocal(Machine.BottomUI.MoneyPlace).X;

    private void OnClickSkip() => moneyCountRoutine?.Stop();

    private IEnumerator<Wait> Show(float duration)
    {
        var spin = Machine.SpinState;
        var bottom = Machine.BottomUI;
        var sounds = Machine.Sounds;
        long won = Machine.Result.CreditChange, shown = Shown;
        var music = $"CoWinBgmFreespins{Level}";
        sounds.PlaySFX(SlotBottomUI.CountStart, isLoop: true);
        sounds.PlaySFX(Effect + "Start");
        sounds.PlaySFX(music, isBgmDecrescendo: true, isLoop: true);
        bottom.SetCommonWinFx(true);
        bottom.InfoActive(false);
        var stage = fx.Add(new WinStage(Machine, new(0, -92)) { Name = $"Fx_FreeSpin_CoinGet_0{Level}", HasMascot = HasMascot });
        if (CreateShow() is { } own) fx.Add(own);
        plate.Alpha = 1;
        fx.Alpha = 0;
        fx.FadeTo(1, RiseTime / 2).With(Ease.InQuad);
        WinStage.Prepare(Machine, Tier);
        var growing = Run(Grow(stage));
        Place(1);
        Write(shown);
        box = new(Math.Min(BarBox.X, (text_info.PrintedSize.X * LandedBump + 50) / PlateScale), 64);
        Place(0);
        text_info.Animate(RiseTime, Place).With(RiseEase);

        yield return Wait.For(moneyCountRoutine = Run(SlotMoneyCountCallback.MoneyCount(shown, duration, (value, _) => Write(value))));

        growing.Stop();
        Rise(stage, Tier);
        foreach (var node in new[] { text_info, fx }) node.CancelTweens(finish: true);
        Place(1);
        Write(shown);
        sounds.StopSFX(SlotBottomUI.CountStart);
        sounds.PlaySFX(SlotBottomUI.CountStop);
        spin.FreeSpinTotalWinMoney += won;
        stage.Land();
        text_info.Bump(LandedBump);
        yield return Wait.Seconds(LandedTime);

        sounds.StopSFX(Effect + "Start");
        sounds.PlaySFX(Effect + "Stop");
        sounds.StopSFX(music, isBgmCrescendo: true);
        stage.Calm();
        word?.Play("close");
        StopFreeBigWinEffect();
        fx.FadeTo(0, LeaveTime);
        plate.FadeTo(0, ShrinkTime / 2);
        bottom.SetCommonWinFx(false);
        bottom.ShowFreeSpinWin(spin.FreeSpinTotalWinMoney, won);
        text_info.MoveTo(new(OriginX, text_origin_y), ShrinkTime).With(Ease.OutQuad);
        text_info.ScaleTo(0, ShrinkTime).With(Ease.OutQuad).Then(() => bottom.InfoActive(true));
        yield return Wait.Seconds(LeaveTime);
        Close();
    }

    private IEnumerator<Wait> Grow(WinStage stage)
    {
        for (var tier = WinState.MASSIVE_WIN; tier <= Tier; tier++)
        {
            Rise(stage, tier);
            if (tier > WinState.MASSIVE_WIN) Machine.Shake(0.4, 2 + 2 * (int)tier);
            yield return Wait.Seconds(GrowTime);
        }
    }

    // The word of a tier gives way to that of the next.
    private void Rise(WinStage stage, WinState tier)
    {
        if (tier <= stage.Tier) return;
        stage.Rise(tier);
        btn_skp.Fit(tier);
        word?.Destroy();
        word = fx.Add(new Figure(Machine.FigureOf(PopBigWin.WordOf(tier))) { Name = "word", Y = WordY, Scale = new(WordScale) });
        Run(word.OpenWhole());
    }

    private void Write(long amount) => text_info.WriteLastSize(amount, last_size);

    // From the place and size of the bottom bar's amount (0) to those over the reels (1).
    private void Place(float share)
    {
        plate.X = text_info.X = OriginX * (1 - share);
        plate.Y = text_info.Y = text_origin_y + (text_move_y - text_origin_y) * share;
        plate.Scale = new(1 + (PlateScale - 1) * share);
        plate.Size = Vector2.Lerp(BarBox, box, share);
        // It grows by its scale, and its last digits in steps: letters of a new size in every frame would fill two pages.
        float size = text_origin_size + (text_effect_size - text_origin_size) * share, scale = size / text_effect_size;
        text_info.Scale = new(scale);
        last_size = 4 * MathF.Round((size * 0.5f + 20) / scale / 4);
    }
}
