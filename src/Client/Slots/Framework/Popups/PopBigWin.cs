using Client.Ui;

namespace Client.Slots;

/// <summary>The show of a big win in five tiers: the amount counts up in light and coins, and lands.</summary>
public sealed class PopBigWin : PopSlotBase
{
    /// <summary>So long the reels are seen alone with what has won; longer where the show then covers them.</summary>
    private const double SightTime = 0.4, LongSightTime = 0.9;

    private const double LandedTime = 1, LeaveTime = 0.25;
    private const float BoxRoom = 850;

    /// <summary>The lower edge of the amount, whose size goes with the tier.</summary>
    private const float AmountFoot = -308;

    // The smaller words and amounts stand at the frame's edges, where they hide little of what has won; the others below the mascot.
    private static readonly Dictionary<WinState, Tier> Tiers = new()
    {
        [WinState.BIG_WIN] = new("BigWin", "win-big", 262, 0.52f, 0.68f),
        [WinState.MASSIVE_WIN] = new("MassiveWin", "win-massive", 252, 0.62f, 0.82f),
        [WinState.HUGE_WIN] = new("HugeWin", "win-huge", -46, 0.85f),
        [WinState.MEGA_WIN] = new("MegaWin", "win-mega", -38, 1),
        [WinState.SUPER_MEGA_WIN] = new("SuperMegaWin", "win-super", -26, 1.15f),
    };

    private readonly Node win_Canvas = new("Win_Canvas");
    private readonly Node money = new("WinMoney") { Y = AmountFoot };
    private readonly WinAmount textWinMoney = new("textTotalWinMoney", 112, new(820, 150)) { Y = 76 };
    private readonly SkipArea btnClose;
    private WinState winState;
    private double sight;
    private WinStage? stage;
    private Figure? show;
    private Routine? moneyCountRoutine;

    public PopBigWin(SlotMachine machine)
        : base(machine, darkens: false)
    {
        Grows = false;
        Body.Add(win_Canvas);
        // Without a dark ground the golden digits are lost among the coins.
        money.Add(new Sprite("slots/common/win-box")
        {
            Name = "ground", Border = new(40, 40, 0, 0), Size = new(490, 78), Scale = new(1.8f), Y = textWinMoney.Y,
        });
        money.Add(textWinMoney);
        Body.Add(money);
        btnClose = Body.Add(new SkipArea("CloseBtn", OnClickClose));
    }

    /// <summary>Shows a win of a tier; ends a moment after the amount has landed. A press lands it at once.</summary>
    /// <param name="checkTurboSpin">In turbo the whole amount is there from the start.</param>
    public Ending PlayWinEffect(WinState winState, long totalMoney, bool checkTurboSpin)
    {
        var turbo = checkTurboSpin && Machine.SpinState.TurboSpinFlag;
        // A feature's total has no symbols of its own on the reels.
        this.winState = winState;
        sight = checkTurboSpin && !turbo && winState >= WinState.HUGE_WIN ? LongSightTime : SightTime;
        Write(0);
        Active = false;
        Active = true;
        var over = new Ending();
        Run(Show(totalMoney, turbo, over));
        return over;
    }

    /// <summary>Brings the pictures of the show that a round leads to, while its reels still turn.</summary>
    public void Prepare()
    {
        if (!Tiers.TryGetValue(Machine.Result.CurrentWinState, out var tier)) return;
        App.Pictures.PrepareFigures(Machine.FigureOf(tier.Figure));
        WinStage.Prepare(Machine, Machine.Result.CurrentWinState);
    }

    /// <summary>The name of the figure that says how great a win is.</summary>
    public static string WordOf(WinState tier) => Tiers[tier].Figure;

    /// <summary>How long an amount counts up.</summary>
    public static float GetCountingDuration(WinState winState) =>
        winState switch { WinState.BIG_WIN => 1, WinState.MASSIVE_WIN => 2, _ => 3 };

    protected override void OnClickBackKey() => OnClickClose();

    protected override void OnShow()
    {
        base.OnShow();
        var tier = Tiers[winState];
        btnClose.Fit(WinState.NORMAL);
        money.Scale = new(tier.Amount);
        win_Canvas.Clear();
        stage = win_Canvas.Add(new WinStage(Machine, new(0, 100)));
        show = win_Canvas.Add(new Figure(Machine.FigureOf(tier.Figure))
        {
            Name = tier.Figure, Y = tier.Y, Scale = new(tier.Scale), Alpha = 0,
        });
        Machine.BottomUI.MakeRoom(keepsSpin: winState < WinState.HUGE_WIN);
        After(sight, Enter);
        Body.Alpha = 0;
        textWinMoney.Scale = new(0.5f);
        Body.FadeTo(1, 0.15);
        textWinMoney.ScaleTo(0.86f, 0.35).With(Ease.OutBack);
        Machine.Sounds.PlaySFX($"CoWinBgm{tier.Sound}Start", isBgmDecrescendo: true);
        PlaySFX($"CoWinEffect{tier.Sound}Start");
    }

    protected override void OnHide()
    {
        base.OnHide();
        Machine.BottomUI.TakeRoom();
        var music = $"CoWinBgm{Tiers[winState].Sound}";
        Machine.Sounds.StopSFX(music + "Start", isBgmCrescendo: true);
        Machine.Sounds.StopSFX(WinAmount.CountStart);
        PlaySFX(music + "Stop");
        Body.CancelTweens();
        textWinMoney.CancelTweens();
        win_Canvas.Clear();
    }

    private void Enter()
    {
        if (stage!.Tier == winState) return;
        stage.Rise(winState);
        btnClose.Fit(winState);
        Run(show!.OpenWhole());
    }

    private void OnClickClose() => moneyCountRoutine?.Stop();

    private IEnumerator<Wait> Show(long money, bool turbo, Ending over)
    {
        if (turbo)
        {
            Land(money);
            yield return Wait.Seconds(Machine.ClientData.Get().turboBigWinPopDuration);
        }
        else
        {
            Machine.Sounds.PlaySFX(WinAmount.CountStart, isLoop: true);
            var duration = GetCountingDuration(winState);
            textWinMoney.ScaleTo(1, duration).Delay(0.35);
            yield return Wait.For(moneyCountRoutine = Run(SlotMoneyCountCallback.MoneyCount(money, duration, (value, _) => Write(value))));
            Machine.Sounds.StopSFX(WinAmount.CountStart);
            PlaySFX(WinAmount.CountStop);
            Enter();
            Land(money);
            yield return Wait.Seconds(LandedTime);
        }
        over.End();
        Machine.BottomUI.TakeRoom();
        stage!.Calm();
        show!.Play("close");
        Body.FadeTo(0, LeaveTime).With(Ease.InQuad);
        yield return Wait.Seconds(LeaveTime);
        Close();
    }

    private void Land(long money)
    {
        Write(money);
        stage!.Land();
        // A long amount stays inside its box.
        textWinMoney.Bump(Math.Min(1.32f, BoxRoom / textWinMoney.PrintedSize.X));
        Machine.Shake(0.45, 3 + 3 * (int)winState);
    }

    private void Write(long money) => textWinMoney.WriteLastSize(money, 85);

    private sealed record Tier(string Sound, string Figure, float Y, float Scale, float Amount = 1);
}
