/*
 * Shows the machine's name and reel layout, the credit, a button that opens the sound switches and
 * a way out. The credit shown is the manager's: each count writes its running value to
 * Manager.Credit, and the label is rewritten by the listener on OnChangeCredit. Counting, stopping
 * and the free spin total all start from Manager.PreCredit, so that must hold the credit before
 * the win when they are called. The switches write straight to the machine's sounds, and the coin
 * effect is turned on after a big win and off again by a timer.
 */
using System.Numerics;
using Client.Ui;

namespace Client.Slots;

/// <summary>The top bar: the machine's name, the credit into which wins are counted, the switches for sound, the way out.</summary>
public class SlotTopUI : SlotPart
{
    /// <summary>So much of the screen it takes.</summary>
    public const float BarHeight = 44;

    private const double WinCoinFxTime = 3;

    /// <summary>
    /// A tier missing here still gets its falling coins, only without a sound.
    /// </summary>
    private static readonly Dictionary<WinState, string> CoinSounds = new()
    {
        [WinState.BIG_WIN] = "CoWinEffectBigWinStop",
        [WinState.MASSIVE_WIN] = "CoWinEffectMassiveWinStop",
        [WinState.HUGE_WIN] = "CoWinEffectHugeWinStop",
        [WinState.MEGA_WIN] = "CoWinEffectMegaWinStop",
        [WinState.SUPER_MEGA_WIN] = "CoWinEffectSuperMegaWinStop",
    };

    private readonly Label txt_slot_coin = new()
    {
        Name = "text_count", FontSize = 22, Weight = Weight.ExtraBold, EvenDigits = true, Align = Align.Right, Pivot = new(1, 0.5f),
        X = 121, Y = 0.5f, Size = new(212, 30), Fit = true,
    };
    private readonly Sprite img_coin = new("icon/coin") { Name = "img_coin", Size = new(47.4f, 47.4f), X = -124 };
    private readonly WinCoinFx win_coin_fx = new() { Name = "Fx_Win_Coin_03", X = -124, Active = false };
    private readonly Button btn_setting;
    private readonly SlotSetting setting;
    private Routine? money_count_routine;
    private Routine? fxEnd;
    /// <summary>
    /// The credit at which the latest count ends, kept so that StopTopCounting can jump there
    /// without knowing which win was being counted.
    /// </summary>
    private long countedTo;

    public SlotTopUI(SlotMachine machine)
        : base(machine)
    {
        Order = SlotMachine.BarOrder;
        // The shade lies on the world, behind the reels and what stands above them.
        Add(new Sprite("slots/common/top-bar") { Y = 278, Order = -2 - SlotMachine.BarOrder });
        // The number of reels is that of the base game, so the caption written here does not
        // follow a feature with other reels.
        var reels = machine.Theme.Reels[GAME_TYPE_BASE].Length;
        var kind = machine.Theme.Kind switch
        {
            SlotKind.Ways => LocalizingManager.GetStr("slot_reels_ways", reels),
            SlotKind.Anywhere => LocalizingManager.GetStr("slot_reels_anywhere", reels, machine.Theme.Rows),
            _ => LocalizingManager.GetStr("slot_reels_lines", reels, machine.Theme.Lines.Length),
        };
        Add(new Anchor(-1, 0)
        {
            Children =
            {
                new Label(LocalizingManager.GetStr("slot_name_" + machine.Entry.Id))
                {
                    Name = "text_name", FontSize = 16, Weight = Weight.ExtraBold, Align = Align.Left, Pivot = new(0, 0.5f),
                    Position = new(20, 301), Size = new(226, 22), Fit = true,
                },
                new Label(kind) { Name = "text_kind", FontSize = 12, Color = Ink.Second, Pivot = new(0, 0.5f), Position = new(20, 283) },
            },
        });
        Add(new Node("coins") { Y = 297, Children = { new Sprite("slots/common/credit-well"), win_coin_fx, img_coin, txt_slot_coin } });
        btn_setting = new Button("icon/setting")
        {
            Name = "btn_setting", Size = new(29, 29), TouchMargin = 8, Position = new(-128, 295), Clicked = OnClickSetting,
            TakesSecondPress = false,
        };
        setting = new SlotSetting(machine) { Position = new(-128, 214), Active = false };
        Add(new Anchor(1, 0)
        {
            Name = "btns",
            Children =
            {
                btn_setting,
                new SlotButton(machine, "navy", SlotTextData.leave, new(84, 36), OnClickLobby)
                {
                    Name = "btn_lobby", Position = new(-56, 294),
                },
                setting,
            },
        });
        Listen(machine.Manager.OnChangeCredit, Display);
        Listen(machine.Manager.OnRefreshByButtonEvent, RefreshSettingUI);
        // The settings button is exempt: otherwise a press on it would close the switches first,
        // and its click would then open them again.
        setting.CloseAtPressElsewhere(RefreshSettingUI, met => met == btn_setting);
    }

    /// <summary>Writes the credit.</summary>
    public virtual void Display() => txt_slot_coin.WriteLastSize(Machine.Manager.Credit, 15, "#A1A1A1");

    /// <summary>Closes the switches.</summary>
    public virtual void RefreshSettingUI() => setting.Active = false;

    /// <summary>Counts the round's win into the credit; ends when it is there.</summary>
    public Ending WinMoneyBaseCounting() => Count(Result.CreditChange);

    /// <summary>Counts the total of the free spins into the credit.</summary>
    public Ending WinMoneyFreeSpinCounting() => Count(Spin.FreeSpinUnpaid);

    /// <summary>Adds the total of the free spins to the credit at once.</summary>
    public void NoBigWinFreeSpinCounting() => Machine.Manager.Credit = Machine.Manager.PreCredit + Spin.FreeSpinUnpaid;

    /// <summary>
    /// Shows the credit with the whole win at once. The total of free spins is never cut short: it comes in a count of its own.
    /// </summary>
    public void StopTopCounting()
    {
        // Read before the routine is stopped, since afterwards it could no longer tell whether a
        // count was under way.
        var counts = money_count_routine is { Ended: false };
        money_count_routine?.Stop();
        // Outside StartBaseSpinMode the round's win is written whether or not a count was running.
        // Within it the credit moves only if a count was cut off, and then to that count's own
        // end.
        if (!Rules.StartBaseSpinMode) Machine.Manager.Credit = Machine.Manager.PreCredit + Result.CreditChange;
        else if (counts) Machine.Manager.Credit = countedTo;
    }

    /// <summary>The coins that fall into the credit after a big win.</summary>
    public void WinCoinFxOn(WinState tier)
    {
        if (CoinSounds.TryGetValue(tier, out var sound)) Machine.Sounds.PlaySFX(sound);
        // Off and on again, so that coins still falling from an earlier win start afresh.
        win_coin_fx.Active = false;
        win_coin_fx.Active = true;
        // The earlier timer has to go, or it would switch off the new coins before their three
        // seconds are over.
        fxEnd?.Stop();
        fxEnd = After(WinCoinFxTime, () => win_coin_fx.Active = false);
    }

    protected override void OnShow() => Display();

    private void OnClickLobby()
    {
        // Without a connection the player gets a notice with a single button instead of the
        // question whether to leave.
        if (App.Platform.Online) Machine.Popups.AskToLeave();
        else Machine.Popups.Ask(new("", SlotTextData.error_network_not_rechable, new(SlotTextData.confirm)));
    }

    private void OnClickSetting()
    {
        // This is a plain Button and not a SlotButton, so the click is played here through the
        // machine's sounds.
        Machine.Sounds.PlaySFX("CoBaseButton");
        setting.Active = !setting.Active;
    }

    /// <summary>
    /// Counts from PreCredit up by the sum and returns the routine, so that a caller can wait for
    /// its end. With a PreCredit of 1000 and a sum of 250, a value of 100 shows 1100 and the count
    /// ends at 1250, which is also countedTo.
    /// </summary>
    private Ending Count(long sum)
    {
        var manager = Machine.Manager;
        // Taken once, so that a change of PreCredit during the count does not shift the values.
        var before = manager.PreCredit;
        countedTo = before + sum;
        // Two counts at once would both write the credit, and the number would jump between them.
        money_count_routine?.Stop();
        return money_count_routine = Run(SlotMoneyCountCallback.MoneyCount(sum, Tuning.winMoneyEffectTime, (value, last) =>
        {
            manager.Credit = before + value;
            if (last) img_coin.Bump();
        }));
    }
}

/// <summary>The machine's switches for effects and music, unfolded below their button.</summary>
public sealed class SlotSetting : Node
{
    private readonly SlotMachine machine;
    private readonly Toggle sfx, bgm;

    public SlotSetting(SlotMachine machine)
    {
        this.machine = machine;
        Name = "setting";
        Add(new Sprite("panel") { Size = new(208, 112), Touchable = true });
        sfx = Row("btn_sfx", "lobby_setting_sound", 25, on => machine.Sounds.isEnableSFX = on);
        bgm = Row("btn_bgm", "lobby_setting_bgm", -25, on => machine.Sounds.isEnableBGM = on);
    }

    protected override void OnShow()
    {
        // The toggles keep a state of their own, so they are matched to the sounds at each
        // opening.
        sfx.Set(machine.Sounds.isEnableSFX, false);
        bgm.Set(machine.Sounds.isEnableBGM, false);
        // While unfolded, the back action closes the switches; OnHide takes the entry out again,
        // however they were closed.
        BackManager.GetInstance().AddEvent(this, () => Active = false);
    }

    protected override void OnHide() => BackManager.GetInstance().RemoveEvent(this);

    /// <summary>
    /// Both rows share their columns and differ in height alone: 25 above the middle for effects,
    /// 25 below for music.
    /// </summary>
    private Toggle Row(string name, string caption, float y, Action<bool> change)
    {
        Add(new Label(LocalizingManager.GetStr(caption)) { FontSize = 16, Pivot = new(0, 0.5f), Position = new(-86, y) });
        return Add(new Toggle("switch") { Name = name, Position = new(54, y), TouchMargin = 6, Changed = change });
    }
}

/// <summary>Coins that spring from the credit's own coin.</summary>
public sealed class WinCoinFx : Node
{
    private readonly Sprite rays = new("common/rays") { Size = new(150, 150), Tint = Ramp.Gold.Mid, Additive = true };
    private readonly Sprite glow = new("common/glow") { Size = new(130, 130), Tint = Ramp.Gold.Mid, Additive = true };

    public WinCoinFx()
    {
        Add(rays);
        Add(glow);
        Add(new CoinCloud
        {
            Rate = 26, Life = (0.7f, 1.1f), Speed = (130, 300), Direction = (200, 340), Gravity = new(0, -520),
            StartScale = (0.2f, 0.42f),
        });
        Add(new Emitter("common/sparkle")
        {
            Rate = 22, Life = (0.4f, 0.8f), Speed = (40, 190), StartScale = (0.2f, 0.6f),
            ScaleOverLife = Curve.Lines((0, 0), (0.3f, 1), (1, 0)), Colors = [Ramp.Gold.Tint, Ramp.Gold.Mid], Additive = true,
        });
    }

    protected override void OnShow()
    {
        // Both tweens run without end, so OnHide has to cancel them.
        rays.TurnTo(360, 9).Repeat();
        // The starting point of the pulse, which swings between 0.5 and 0.95; a cancelled fade may
        // have left any value between.
        glow.Alpha = 0.5f;
        glow.FadeTo(0.95f, 0.4).PingPong();
    }

    protected override void OnHide()
    {
        rays.CancelTweens();
        glow.CancelTweens();
        // The next showing turns to 360 again, and only from 0 is that a full turn that repeats
        // without a jump.
        rays.Rotation = 0;
    }
}
