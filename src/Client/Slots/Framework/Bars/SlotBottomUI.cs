using System.Numerics;
using Client.Ui;

namespace Client.Slots;

/// <summary>The colours of the amount after a round without a win.</summary>
public enum SlotBottomUIColor { BROWN, BLUE }

/// <summary>
/// The bottom bar: bets, what was won, the spin button. It changes the bet through the rules and redraws from their signals.
/// </summary>
public class SlotBottomUI : SlotPart
{
    private const float QuietTime = 5, LeftGroup = 436, RightGroup = 228, BoxHeight = 78, SubScale = 0.63f;

    /// <summary>The sounds between which an amount counts up in the bar, or out of it.</summary>
    public const string CountStart = "CoWinCoinCountBasicStart", CountStop = "CoWinCoinCountBasicStop";

    private static readonly Gradient WonColor = new(Color.Hex("#E0FF00"), Color.Hex("#50FF00"));

    private static readonly Dictionary<SlotBottomUIColor, Gradient> NothingColors = new()
    {
        [SlotBottomUIColor.BLUE] = new(Color.Hex("#63DEEC"), Color.Hex("#03A7CA")),
        [SlotBottomUIColor.BROWN] = new(Color.Hex("#FFCB9C"), Color.Hex("#FF902F")),
    };

    private readonly SlotButton btnMaxBet, btnMinusBet, btnPlusBet, btnPayLineInfo;
    private readonly Label txtCurBet = new()
    {
        Name = "text_cur", FontSize = 27, Weight = Weight.ExtraBold, Gradient = Ink.Money, Position = new(206, -276), Size = new(108, 30),
        Fit = true,
    };
    private readonly Node info = new("info") { Y = -271 };
    private readonly Sprite box = new("slots/common/win-box") { Name = "bg" };
    private readonly Label txtMainInfo = new()
    {
        Name = "text_win_money", FontSize = 36, Weight = Weight.Black, Outline = Color.Hex("#0A2A04"), OutlineWidth = 0.11f,
        Shadow = Color.Hex("#0A2A04"), EvenDigits = true, Fit = true,
    };
    private readonly Label txtSubInfo = new()
    {
        Name = "text_info", FontSize = 24, Weight = Weight.ExtraBold, Outline = Ramp.Navy.Ink, OutlineWidth = 0.13f, Fit = true,
    };
    private readonly CommonWinFx[] listCommonBigFx = new CommonWinFx[CommonWinFx.Levels];
    protected readonly Label textCount = new()
    {
        Name = "textCount", FontSize = 25, Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Y = -9,
    };
    protected readonly Node trInfoFreeSpin;
    private readonly AutoSpinUI autoSpinUi;
    private Routine? moneyCountRoutine;
    private float text_time;

    public SlotBottomUI(SlotMachine machine)
        : base(machine)
    {
        Order = SlotMachine.BarOrder;
        FrameTouch = Add(new SlotFrameTouch(machine));
        Add(new Sprite("slots/common/bottom-bar") { Y = -264 });

        btnPayLineInfo = new(machine, "navy", LocalizingManager.GetStr("slot_paytable"), new(62, 60), OnClickPayLineInfo)
        {
            Name = "payline", Position = new(47, -272),
        };
        btnPayLineInfo.Label.FontSize = 12.5f;
        btnPayLineInfo.Label.AlignY = AlignY.Bottom;
        btnPayLineInfo.Label.Size = new(56, 40);
        btnPayLineInfo.Label.Add(new Sprite("slots/common/info") { Y = 7 });
        btnMinusBet = BetButton("btn_minus", "slots/common/minus", 122, -1);
        btnPlusBet = BetButton("btn_plus", "slots/common/plus", 290, 1);
        btnMaxBet = new(machine, "violet", "MAX\n<size=14>BET</size>", new(92, 60), OnClickMaxBet)
        {
            Name = "max_bet", Position = new(380, -272), Sound = "",
        };
        btnMaxBet.Label.FontSize = 20;
        btnMaxBet.Label.LineSpacing = 0.78f;
        trInfoFreeSpin = new("info_freeSpin")
        {
            Position = new(380, -272),
            Active = false,
            Children =
            {
                new Sprite("glow:violet") { Size = new(92, 60) },
                new Sprite("plate:violet") { Size = new(92, 60) },
                new Label(LocalizingManager.GetStr("slot_free_spins"))
                {
                    FontSize = 13, Weight = Weight.ExtraBold, Outline = Ramp.Violet.Ink, Y = 14,
                },
                textCount,
            },
        };
        BetControls = Add(new Anchor(-1, 0)
        {
            Children =
            {
                btnPayLineInfo,
                new Sprite("slots/common/bet-well") { Position = new(206, -272) },
                new Label(SlotTextData.total_bet)
                {
                    Name = "text_total", FontSize = 11.5f, Weight = Weight.Bold, Color = Color.Hex("#AEBBF2"), LetterSpacing = 1,
                    Position = new(206, -258),
                },
                txtCurBet, BetProgress, btnMinusBet, btnPlusBet, btnMaxBet, trInfoFreeSpin,
            },
        });
        BetProgress.Position = new(206, -294);

        box.Border = new(40, 40, 0, 0);
        Add(info);
        info.Add(box);
        var commonWinFx = info.Add(new Node("commonWinFx"));
        for (var i = 0; i < listCommonBigFx.Length; i++) listCommonBigFx[i] = commonWinFx.Add(new CommonWinFx(i, 400));
        info.Children.Add([txtMainInfo, txtSubInfo]);

        SpinButton = CreateSpinButton();
        SpinButton.Position = new(-104, -248);
        SpinButton.OnChangeAutoSpinUI = AutoSpinUIActiveState;
        autoSpinUi = new(machine) { Position = new(-122, 32), Active = false };
        SpinControls = Add(new Anchor(1, 0) { Children = { SpinButton, autoSpinUi } });

        Listen(Rules.OnChangeTotalBet, ChangeTotalBet);
        Listen(Rules.OnParseData, () => BetProgress.SetMaxValue(Rules.BetLineCount));
        Listen(Spin.OnChangeFreeSpinState, FreeSpinState);
        Listen(Spin.OnChangeFreeSpinCount, FreeSpinCountState);
        Listen(machine.Manager.OnChangeManagerState, BettingButtonState);
        Listen(machine.Manager.OnWaitForPick, FreeSpinState);
        Listen(machine.Manager.OnCompleteState, ShowBetsAtRest);
        Listen(App.Stage.Resized, Lay);
        Lay();
        BettingButtonState();
    }

    public SlotFrameTouch FrameTouch { get; }

    public SpinButtonController SpinButton { get; }

    public BetProgress BetProgress { get; } = new();

    /// <summary>The middle of the amount on the plane: what is won can fly there.</summary>
    public Vector2 MoneyPlace => txtMainInfo.WorldPosition;

    /// <summary>What stands left and right of the amount; a game with a bar of its own hides both.</summary>
    protected Node BetControls { get; }
    protected Node SpinControls { get; }

    /// <summary>The bar tells of a win, which stays until the next spin.</summary>
    protected virtual bool KeepsText => Result.WinCheck || Rules.StartBaseSpinMode;

    /// <summary>The colours that suit the machine.</summary>
    protected virtual SlotBottomUIColor ui_color => SlotBottomUIColor.BLUE;

    /// <summary>What a new bet is said to play.</summary>
    protected virtual string PlayingText => Machine.Theme.Kind switch
    {
        SlotKind.Ways => SlotTextData.TEXT_PLAYING_ALL_WAYS,
        SlotKind.Anywhere => SlotTextData.playing_cascade,
        _ => string.Format(null, SlotTextData.playing_lines, Rules.MaxBetLine),
    };

    /// <summary>Writes the two lines in the middle of the bar.</summary>
    public virtual void ChangeBottomInfo(ReadOnlySpan<char> mainInfo, ReadOnlySpan<char> subInfo)
    {
        txtMainInfo.Gradient = ColorOf(mainInfo);
        txtMainInfo.Write(mainInfo);
        txtSubInfo.Write(subInfo);
        // A line that stands alone takes the middle.
        var alone = mainInfo.Length == 0;
        txtSubInfo.Scale = new(alone ? 0.95f : SubScale);
        txtSubInfo.Y = alone ? 0 : -20;
    }

    /// <summary>The same with an amount as the first line.</summary>
    public void ChangeBottomInfo(long amount, ReadOnlySpan<char> subInfo) =>
        ChangeBottomInfo(SlotStringUtil.LastSize(stackalloc char[SlotStringUtil.Room], amount, 28), subInfo);

    /// <summary>The two lines during free spins: their total, and what the last one added.</summary>
    public void ShowFreeSpinWin(long total, long won)
    {
        Span<char> line = stackalloc char[SlotStringUtil.Room];
        line.TryWrite($"+ {SlotTextData.win} {SlotStringUtil.LastSize(stackalloc char[SlotStringUtil.Room], won, 20)}", out var length);
        ChangeBottomInfo(total, line[..length]);
    }

    /// <summary>Counts the round's win up; ends when it stands there.</summary>
    public virtual Ending WinMoneyBaseCounting()
    {
        BeginCount();
        return moneyCountRoutine = Run(SlotMoneyCountCallback.MoneyCount(Result.CreditChange, Tuning.winMoneyEffectTime, (value, last) =>
        {
            ChangeBottomInfo(value, SlotTextData.win);
            if (!last) return;
            Machine.Sounds.PlaySFX(CountStop);
            StopBottomCounting();
            txtMainInfo.Bump();
        }));
    }

    /// <summary>Counts a win of free spins up and adds it to their total, also when it is cut short.</summary>
    public virtual Ending WinMoneyFreeSpinCounting(float duration)
    {
        BeginCount();
        return moneyCountRoutine = Run(CountFreeSpin(duration));
    }

    /// <summary>Which of the four sounds of small wins the round gets; 0 for none.</summary>
    protected virtual int WinSoundLevel => Result.GetSoundWinMoneyRatioByTotalBet();

    /// <summary>The sound of a small win.</summary>
    public void BaseWinSound(bool isPlay)
    {
        var number = WinSoundLevel;
        if (isPlay && number > 0) Machine.Sounds.PlaySFX(Spin.TurboSpinFlag ? "CoWinEffectAllHitTurbospin" : $"CoWinEffectAllHit{number}");
    }

    /// <summary>Ends a running count and shows the whole win.</summary>
    public virtual void StopBottomCounting()
    {
        StopMoneyCountCoroutine();
        EndCountEffects();
        ChangeBottomInfo(Result.CreditChange, SlotTextData.win);
    }

    /// <summary>Shows or hides both lines.</summary>
    public virtual void InfoActive(bool show) => txtMainInfo.Active = txtSubInfo.Active = show;

    /// <summary>Clears the bar for something large that stands in it.</summary>
    /// <param name="keepsSpin">It leaves room for the spin button.</param>
    public void MakeRoom(bool keepsSpin)
    {
        Fade(0, BetControls, info);
        if (!keepsSpin) Fade(0, SpinControls);
    }

    /// <summary>Brings all back that made room.</summary>
    public void TakeRoom() => Fade(1, BetControls, info, SpinControls);

    /// <summary>Shows the light that suits the win, or none.</summary>
    public virtual void SetCommonWinFx(bool isVisible)
    {
        var level = isVisible && !Spin.TurboSpinFlag ? Result.GetFxWinMoneyRatioByTotalBet() : -1;
        for (var i = 0; i < listCommonBigFx.Length; i++) listCommonBigFx[i].Show(i == level);
    }

    public virtual void StopMoneyCountCoroutine() => moneyCountRoutine?.Stop();

    /// <summary>The colours of the first line: other ones when nothing was won.</summary>
    protected virtual Gradient ColorOf(ReadOnlySpan<char> mainInfo) => mainInfo is "0" ? NothingColors[ui_color] : WonColor;

    protected virtual SpinButtonController CreateSpinButton() => new(Machine);

    protected virtual void OnClickMaxBet() => ChangeBet(Rules.BetLineCount - 1);

    protected virtual void OnClickPayLineInfo()
    {
        Machine.Manager.RefreshByButtonEvent();
        Machine.Popups.OpenPayTable();
    }

    /// <summary>Shows the new bet. What was still shown of the last round ends at its final amounts.</summary>
    protected virtual void ChangeTotalBet()
    {
        text_time = 0;
        Machine.Manager.EndDisplay();
        StopMoneyCountCoroutine();
        EndCountEffects();
        txtCurBet.Text = SlotStringUtil.GetLastSize(Rules.TotalBet, 22);
        if (Spin.FreeSpinFlag) ChangeBottomInfo(Spin.FreeSpinTotalWinMoney, SlotTextData.total_win);
        else ChangeBottomInfo(PlayingText,
            string.Format(null, SlotTextData.coins_per_line, SlotStringUtil.GetLastSize(Rules.LineBetMoney, 20)));
        BetProgress.SetValue(Rules.CurTotalBetIndex + 1);
        BettingButtonState();
    }

    /// <summary>While free spins run their number takes the place of the bet buttons.</summary>
    protected virtual void FreeSpinState()
    {
        trInfoFreeSpin.Active = Spin.FreeSpinFlag;
        btnMaxBet.Active = btnMinusBet.Active = btnPlusBet.Active = !Machine.Manager.InFeature;
        BettingButtonState();
    }

    protected virtual void FreeSpinCountState() =>
        textCount.Text = $"{Spin.TotalFreeSpinCount - Spin.FreeSpinLeftCount}/{Spin.TotalFreeSpinCount}";

    /// <summary>Bets change only between rounds, and not beyond the first and last step.</summary>
    protected virtual void BettingButtonState()
    {
        var enabled = Machine.Manager.TakesBets && !Spin.AutoSpinFlag && !Spin.TurboSpinFlag;
        btnMaxBet.Enabled = btnPlusBet.Enabled = enabled && Rules.CurTotalBetIndex < Rules.BetLineCount - 1;
        btnMinusBet.Enabled = enabled && Rules.CurTotalBetIndex > 0;
        btnPayLineInfo.Enabled = enabled;
    }

    protected override void OnShow() => StopMoneyCountCoroutine();

    // A win stays until the next spin; what says nothing new goes after a while.
    protected override void OnFrame()
    {
        var quiet = Machine.Manager.TakesBets && !Spin.TurboSpinFlag && !KeepsText;
        if (!quiet) text_time = 0;
        else if (text_time < QuietTime && (text_time += App.Clock.Delta) >= QuietTime) ChangeBottomInfo("", "");
    }

    /// <summary>Opens or closes the choice of automatic spins.</summary>
    protected virtual void AutoSpinUIActiveState(bool isActive) => autoSpinUi.Active = isActive;

    /// <summary>The amount has just grown.</summary>
    protected void BumpMoney() => txtMainInfo.Bump();

    private static void Fade(float alpha, params ReadOnlySpan<Node> parts)
    {
        foreach (var part in parts)
        {
            part.CancelTweens();
            part.FadeTo(alpha, 0.15);
        }
    }

    private void ShowBetsAtRest()
    {
        if (!Machine.Manager.InFeature) FreeSpinState();
    }

    private SlotButton BetButton(string name, string icon, float x, int step) =>
        new(Machine, "navy", "", new(50, 50), () => ChangeBet(Rules.CurTotalBetIndex + step))
        {
            Name = name, Position = new(x, -272), Sound = "", Label = { Children = { new Sprite(icon) } },
        };

    private void ChangeBet(int index)
    {
        Machine.Manager.RefreshByButtonEvent();
        Rules.CurTotalBetIndex = index;
        txtCurBet.Bump();
        Machine.Sounds.PlaySFX($"CoTotalBetButton{Rules.CurTotalBetIndex + 1}");
    }

    private void BeginCount()
    {
        StopMoneyCountCoroutine();
        Machine.Sounds.PlaySFX(CountStart, isLoop: true);
        BaseWinSound(true);
        SetCommonWinFx(true);
    }

    private void EndCountEffects()
    {
        Machine.Sounds.StopSFX(CountStart);
        SetCommonWinFx(false);
    }

    private IEnumerator<Wait> CountFreeSpin(float duration)
    {
        long before = Spin.FreeSpinTotalWinMoney, won = Result.CreditChange;
        try
        {
            yield return Wait.For(SlotMoneyCountCallback.MoneyCount(won, duration, (value, _) => Write(value)));
        }
        finally
        {
            Spin.FreeSpinTotalWinMoney = before + won;
            Write(won);
            EndCountEffects();
            Machine.Sounds.PlaySFX(CountStop);
        }

        void Write(long value) => ShowFreeSpinWin(before + value, value);
    }

    // The box takes the room that the buttons on both sides leave.
    private void Lay()
    {
        float half = App.Stage.Width / 2, from = LeftGroup - half, to = half - RightGroup;
        info.X = (from + to) / 2;
        box.Size = new(to - from, BoxHeight);
        txtMainInfo.Size = new(to - from - 40, 44);
        txtMainInfo.Y = 8;
        txtSubInfo.Size = new(to - from - 40, 34);
    }
}
