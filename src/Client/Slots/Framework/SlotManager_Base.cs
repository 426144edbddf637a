using System.Globalization;

namespace Client.Slots;

/// <summary>The road of a spin: stake, turning reels while the server answers, the theme's round, and what follows it. It also counts the credit.</summary>
public class SlotManager_Base(SlotMachine machine) : SlotPart(machine)
{
    /// <summary>A player's presses come at most this fast; spins that follow by themselves are not held up.</summary>
    private const double PressGuard = 0.5;
    private const double AutoSpinTextTime = 3;
    private const int HoursOfSavedBet = 12;

    private State? cur_state;
    private SlotManagerState manager_state;
    private double time_spin;
    private bool autospin_pause;
    private long credit;

    public Signal OnChangeCredit { get; } = new();
    public Signal OnChangeManagerState { get; } = new();

    /// <summary>A button of the machine was pressed, or its frame touched: open panels close.</summary>
    public Signal OnRefreshByButtonEvent { get; } = new();

    /// <summary>A round is over, and the next one has started if one follows by itself.</summary>
    public Signal OnCompleteState { get; } = new();

    /// <summary>The credit that the machine shows.</summary>
    public long Credit
    {
        get => credit;
        set
        {
            credit = value;
            OnChangeCredit.Raise();
        }
    }

    /// <summary>The credit after the stake of this spin: wins are counted up from here.</summary>
    public long PreCredit { get; set; }

    public SlotManagerState ManagerState
    {
        get => manager_state;
        set
        {
            manager_state = value;
            OnChangeManagerState.Raise();
        }
    }

    /// <summary>No step of a round runs.</summary>
    public bool EndState => cur_state == null;

    /// <summary>The server refused or fell silent: the machine can only be left.</summary>
    public bool SpinUnable { get; set; }

    /// <summary>The machine shows a stored round and takes no spin.</summary>
    public bool IsReplay { get; set; }

    /// <summary>The total bet of the last visit, 0 when there is none or it is too old. Only the hours count: who comes back at the same time of another day finds his bet.</summary>
    public long SavedTotalBet
    {
        get => DateTime.TryParse(App.Prefs.GetText(Machine.Entry.Id + "_SpinTime"), CultureInfo.InvariantCulture, out var time)
            && (App.Clock.Now - time).Hours < HoursOfSavedBet ? App.Prefs.GetLong(Machine.Entry.Id + "_TotalBet") : 0;
        set
        {
            if (IsReplay) return;
            App.Prefs.Set(Machine.Entry.Id + "_SpinTime", App.Clock.Now.ToString("s", CultureInfo.InvariantCulture));
            App.Prefs.Set(Machine.Entry.Id + "_TotalBet", value);
        }
    }

    /// <summary>The next spin belongs to a feature: it follows by itself and costs nothing.</summary>
    public virtual bool InFeature => Spin.FreeSpinFlag;

    /// <summary>A spin can begin.</summary>
    public bool CanSpin => Rules.Ready && !IsReplay && !SpinUnable && EndState && !Machine.Network.Unanswered;

    /// <summary>The player asks for a spin, by whatever button. A running display of wins ends first.</summary>
    /// <returns>False when none starts: too soon after the last press, too little credit, or another spin runs.</returns>
    public bool PressSpin() => Press(false, static () => { });

    /// <summary>The player chose a number of spins.</summary>
    public bool PressAuto(int count, bool turbo) => Press(false, () => Spin.StartAutoSpin(count, 0, turbo));

    /// <summary>The player bought the machine's feature.</summary>
    public bool PressBuy() => Press(true, () => Spin.BuySpinFlag = true);

    /// <summary>The player holds the frame: spins follow each other until he lets go.</summary>
    public bool HoldTurbo() => Press(false, () => Spin.TurboSpinFlag = Spin.TouchTurboSpinFlag = true);

    /// <summary>The hold is over; the spin under way is the last one.</summary>
    public void ReleaseTurbo() => Spin.TouchTurboSpinFlag = false;

    /// <summary>The player stops the reels, or lets a long last reel come to its end.</summary>
    public void PressStop()
    {
        if (Spin.CurrentState != SpinState.SKIPABLE) return;
        if (Spin.EffectSpinFlag) Spin.EffectSpinStopFlag = true;
        else Spin.SetCurrentState(SpinState.NOSKIPABLE);
        StateSkip(true);
    }

    /// <summary>Starts a spin: takes the stake, turns the reels and asks the server. None starts while another one is unanswered.</summary>
    public virtual void SlotSpinData(bool rolyalSpin)
    {
        if (!CanSpin) return;
        Spin.SetCurrentState(SpinState.NOSKIPABLE);
        SetSpinCoin(rolyalSpin);
        StartFakeSpin();
        Machine.Network.RequestSlotMachineSpin(rolyalSpin);
    }

    /// <summary>Hands a skip to what runs.</summary>
    public virtual void StateSkip(bool skip) => cur_state?.setSkipFlagDuringPlay(skip);

    /// <summary>Ends the show of the last round's wins at its final amounts, so that a new spin or bet can begin.</summary>
    public void EndDisplay()
    {
        if (manager_state != SlotManagerState.Waiting) return;
        if (!EndState)
        {
            StateSkip(true);
            Machine.BottomUI.StopBottomCounting();
            Machine.TopUI.StopTopCounting();
        }
        Machine.Sequence.ClearState();
    }

    /// <summary>Tells whether the credit covers the total bet; if not, the player is told too.</summary>
    public bool CheckCredit() => CheckCredit(Rules.TotalBet);

    /// <summary>The same for another price.</summary>
    public bool CheckCredit(long price)
    {
        if (credit >= price) return true;
        Machine.Popups.Ask(new(SlotTextData.noti, SlotTextData.coin_lack, new(SlotTextData.confirm)) { Close = static () => { } });
        return false;
    }

    public void RefreshByButtonEvent() => OnRefreshByButtonEvent.Raise();

    /// <summary>Holds auto spin while the player is asked something; it goes on afterwards.</summary>
    public void AutoSpinPause(bool pause)
    {
        if (!Spin.AutoSpinFlag) return;
        autospin_pause = pause;
        if (!pause) CheckEndAutoSpin();
    }

    /// <summary>Ends auto spin; a moment later the bottom bar falls silent.</summary>
    public void EndAutoSpin()
    {
        Spin.StopAutoSpin();
        Rest();
        After(AutoSpinTextTime, () =>
        {
            if (manager_state != SlotManagerState.Playing) Machine.BottomUI.ChangeBottomInfo("", "");
        });
    }

    public void ChangeBaseSpin() => Show(false);

    public void ChangeFreeSpin() => Show(true);

    /// <summary>Leaves the machine.</summary>
    public void GoLobby()
    {
        IsReplay = false;
        Machine.Left?.Invoke();
    }

    /// <summary>Starts the game anew from its first screen.</summary>
    public static void GoIntro() => WebServerManager.GetInstance().Restart();

    /// <summary>Plays a stored reply as if it had just come.</summary>
    public void SlotReplay(ToC_SLOTMACHINE_SPIN data)
    {
        StartFakeSpin();
        App.AtEndOfFrame(() => Result.ParseSlotResultData(data));
    }

    /// <summary>No answer came for too long: the machine can only be left.</summary>
    public void SpinTimeOut()
    {
        SpinUnable = true;
        Machine.Popups.Ask(new(SlotTextData.guide, SlotTextData.error_network_spin_delay, new(SlotTextData.confirm, GoLobby)));
    }

    /// <summary>The music of the game that comes next.</summary>
    public virtual void PlayBgm()
    {
        if (Machine.Theme.Music.TryGetValue(Rules.NextSlotSubGameKey, out var music)) Machine.Sounds.PlayBGM(music);
    }

    protected override void OnCreate() => Listen(Rules.OnParseData, CheckFreeSpinMode);

    protected override void OnShow() => App.AtEndOfFrame(() =>
    {
        if (OnStage) Machine.Network.RequestSlotMachineInfo();
    });

    /// <summary>The steps of the round that just came.</summary>
    protected virtual State GetSlotGameState() => Machine.Sequence.GetSlotGameState(Rules.CurSlotSubGameKey);

    /// <summary>What follows a round.</summary>
    protected virtual void CheckEndSpin()
    {
        cur_state = null;
        if (Spin.AutoSpinFlag) CheckEndAutoSpin();
        else if (InFeature)
        {
            ManagerState = SlotManagerState.Waiting;
            SlotSpinData(false);
        }
        else if (Spin.TurboSpinFlag) CheckEndTurbo();
        else
        {
            bool bought = Spin.BuySpinFlag;
            Spin.BuySpinFlag = false;
            Rest();
            if (bought) Machine.Popups.OpenBuyFeature();
        }
        OnCompleteState.Raise();
    }

    /// <summary>Goes on with free spins that were interrupted, or shows the base game.</summary>
    protected virtual void CheckFreeSpinMode()
    {
        bool free = Rules.NextSlotSubGameKey == GAME_TYPE_FREE_BASIC;
        Spin.FreeSpinFlag = free;
        Show(free);
        PlayBgm();
        if (!free)
        {
            Rest();
            return;
        }
        Spin.SetCurrentState(SpinState.NOSKIPABLE);
        if (Rules.SlotRuleData.prevResult?.spin is { } last)
            Spin.TotalFreeSpinCount = Spin.FreeSpinLeftCount = last.leftNum != 0 ? last.leftNum : last.addFreeSpinNum;
        After(Tuning.freeSpinFirstPlayDelayTime, () => SlotSpinData(false));
    }

    private bool Press(bool bought, Action begin)
    {
        if (time_spin != 0 && App.Clock.RealTime - time_spin < PressGuard) return false;
        RefreshByButtonEvent();
        EndDisplay();
        if (!CanSpin || !CheckCredit(bought ? Rules.BuyPrice : Rules.TotalBet)) return false;
        time_spin = App.Clock.RealTime;
        begin();
        SlotSpinData(bought);
        return true;
    }

    private void CheckEndAutoSpin()
    {
        if (autospin_pause || !EndState) return;
        if (Spin.AutoSpinLastRound || !CheckCredit()) EndAutoSpin();
        else SlotSpinData(false);
    }

    private void CheckEndTurbo()
    {
        if (Spin.TouchTurboSpinFlag && CheckCredit())
        {
            SlotSpinData(false);
            return;
        }
        Spin.TurboSpinFlag = Spin.TouchTurboSpinFlag = false;
        Rest();
        if (!Tuning.winSymbolDimmedUse) Machine.Reels.AllSymbolLight();
    }

    /// <summary>The machine waits for the player.</summary>
    protected void Rest()
    {
        ManagerState = SlotManagerState.Waiting;
        Spin.SetCurrentState(SpinState.SPIN);
    }

    private void Show(bool free)
    {
        if (Machine.FreeReels == null) return;
        Machine.FreeReels.Active = free;
        Machine.BaseReels.Active = !free;
    }

    private void SetSpinCoin(bool rolyalSpin)
    {
        if (!InFeature) Credit -= rolyalSpin ? Rules.BuyPrice : Rules.TotalBet;
        PreCredit = credit;
    }

    private void StartFakeSpin()
    {
        Play(Machine.Sequence.FakeSpinState(), () =>
        {
            cur_state = null;
            if (!SpinUnable) Play(GetSlotGameState(), CheckEndSpin);
        });
    }

    private void Play(State state, Action then)
    {
        cur_state = state;
        state.addOnEndCallback(then);
        ManagerState = SlotManagerState.Playing;
        state.onStart(this);
    }
}
