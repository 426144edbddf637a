using System.Globalization;
using Client.Net;

namespace Client.Slots;

/// <summary>
/// The road of a spin: stake, turning reels while the server answers, the theme's round, and what follows it. It also counts the credit.
/// </summary>
public class SlotManager_Base(SlotMachine machine) : SlotPart(machine)
{
    private const double AutoSpinTextTime = 3;
    private const int HoursOfSavedBet = 12;

    private State? cur_state;
    private SlotManagerState manager_state;
    private double time_spin;
    private long credit, voucher;

    public Signal OnChangeCredit { get; } = new();
    public Signal OnChangeManagerState { get; } = new();
    public Signal OnChangeVoucher { get; } = new();

    /// <summary>A button of the machine was pressed, or its frame touched: open panels close.</summary>
    public Signal OnRefreshByButtonEvent { get; } = new();

    /// <summary>A round is over, and the next one has started if one follows by itself.</summary>
    public Signal OnCompleteState { get; } = new();

    /// <summary>A game of picks is ready for the player's next one.</summary>
    public Signal OnWaitForPick { get; } = new();

    /// <summary>The reels in use.</summary>
    public virtual ReelMachine_Base GetReelMachine => Spin.FreeSpinFlag ? Machine.FreeReels ?? Machine.BaseReels : Machine.BaseReels;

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

    /// <summary>The vouchers that the player holds.</summary>
    public long Voucher
    {
        get => voucher;
        set
        {
            voucher = value;
            OnChangeVoucher.Raise();
        }
    }

    /// <summary>Features are bought with vouchers instead of the credit.</summary>
    public bool EventVoucher { get; set; }

    /// <summary>The player takes part in an event for high stakes.</summary>
    public bool EventHighRoller { get; set; }

    /// <summary>Which of the record's offers was bought last.</summary>
    public int Offer { get; protected set; }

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

    /// <summary>The machine waits for the player: a bet or a spin may end what is still shown of the last round.</summary>
    public bool TakesBets => manager_state == SlotManagerState.Waiting && !Spin.Locked;

    /// <summary>No spin begins any more: the server refused or fell silent, so that the machine can only be left, or the player leaves it.</summary>
    public bool SpinUnable { get; set; }

    /// <summary>The machine shows a stored round and takes no spin.</summary>
    public bool is_replay { get; set; }

    /// <summary>
    /// The total bet of the last visit, 0 when there is none or it is too old. Only the hours count: who comes back at the same time of
    /// another day finds his bet.
    /// </summary>
    public long SavedTotalBet
    {
        get => DateTime.TryParse(App.Prefs.GetText(Machine.Network.SavedAs + "_SpinTime"), CultureInfo.InvariantCulture, out var time)
            && (App.Clock.Now - time).Hours < HoursOfSavedBet ? App.Prefs.GetLong(Machine.Network.SavedAs + "_TotalBet") : 0;
        set
        {
            if (is_replay) return;
            App.Prefs.Set(Machine.Network.SavedAs + "_SpinTime", App.Clock.Now.ToString("s", CultureInfo.InvariantCulture));
            App.Prefs.Set(Machine.Network.SavedAs + "_TotalBet", value);
        }
    }

    /// <summary>The next spin belongs to a feature: it costs nothing.</summary>
    public bool InFeature => Spin.FreeSpinFlag || Rules.NextSlotSubGameKey is not ("" or GAME_TYPE_BASE);

    /// <summary>The next round is a pick of the player, not a spin.</summary>
    public bool WaitsForPicks => IsPickGame(Rules.NextSlotSubGameKey);

    /// <summary>The player can pick now.</summary>
    public bool CanPick => CanAsk && WaitsForPicks;

    /// <summary>What the player can still pick; a theme with such a game says which.</summary>
    public virtual IReadOnlyList<int> OpenPicks => [];

    /// <summary>A spin can begin.</summary>
    public bool CanSpin => CanAsk && !WaitsForPicks;

    /// <summary>The request gives up on a silent server; not where the reels do that by a clock of their own.</summary>
    public virtual bool AnswerHasTimeLimit => true;

    /// <summary>What the spin button shows from the request on.</summary>
    protected virtual SpinState RequestButtonState => SpinState.NOSKIPABLE;

    private bool CanAsk => Rules.Ready && !is_replay && !SpinUnable && EndState && !Machine.Network.Unanswered;

    /// <summary>The game of this key is one of picks.</summary>
    public bool IsPickGame(string? subGameKey) => Machine.ClientData.Base.pickGames.Contains(subGameKey);

    /// <summary>What an offer costs at the present bet, in what the player pays with.</summary>
    public long PriceOf(int offer) => EventVoucher ? Rules.VoucherPrice : Rules.TotalBet * Rules.RateOf(offer);

    /// <summary>The player asks for a spin, by whatever button. A running display of wins ends first.</summary>
    /// <returns>False when none starts: too soon after the last press, too little credit, or another spin runs.</returns>
    public bool PressSpin() => Press(null, static () => { });

    /// <summary>The player chose a number of spins.</summary>
    public bool PressAuto(int count, bool turbo) => Press(null, () => Spin.StartAutoSpin(count, 0, turbo));

    /// <summary>The player bought one of the machine's offers.</summary>
    public bool PressBuy(int offer = 0) => Press(offer, () =>
    {
        Offer = offer;
        Spin.BuySpinFlag = true;
        Machine.Network.SetInitParams([.. Machine.Theme.Offers[offer].Params]);
    });

    /// <summary>The player picks in a game of picks: a request that takes no stake and turns no reel.</summary>
    /// <returns>False while the last pick is still shown, and for what is not open.</returns>
    public bool PressPick(int pick)
    {
        if (!CanPick || !OpenPicks.Contains(pick)) return false;
        PreCredit = credit;
        Machine.Network.SetInitParams([pick]);
        AwaitRound(Machine.Sequence.FakePickState(pick));
        Machine.Network.RequestSlotMachineSpin(false);
        return true;
    }

    /// <summary>The player holds the frame: spins follow each other until he lets go.</summary>
    public bool HoldTurbo() => Press(null, () => Spin.TurboSpinFlag = Spin.TouchTurboSpinFlag = true);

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
        Spin.SetCurrentState(RequestButtonState);
        SetSpinCoin(rolyalSpin);
        StartFakeSpin();
        Machine.Network.RequestSlotMachineSpin(rolyalSpin);
    }

    /// <summary>Hands a skip to what runs.</summary>
    public virtual void StateSkip(bool skip) => cur_state?.setSkipFlagDuringPlay(skip);

    /// <summary>Ends the show of the last round's wins at its final amounts, so that a new spin or bet can begin.</summary>
    public void EndDisplay()
    {
        if (!TakesBets) return;
        if (!EndState)
        {
            StateSkip(true);
            Machine.BottomUI.StopBottomCounting();
            Machine.TopUI.StopTopCounting();
        }
        Machine.Sequence.ClearState();
    }

    /// <summary>The rest of this round is only a show, such as the paying of a feature: who leaves is not asked.</summary>
    public void WaitWithinRound() => ManagerState = SlotManagerState.Waiting;

    /// <summary>The player ends automatic spins. With the reels landed he may spin at once, unless a feature begins or is paid.</summary>
    public void PressStopAuto()
    {
        Spin.StopAutoSpin();
        var landed = Spin.CurrentState == SpinState.NOSKIPABLE && !Machine.Network.Unanswered;
        if (landed && !InFeature && !Spin.Locked) Rest();
    }

    /// <summary>Tells whether the credit covers the total bet. If not, it also opens the popup that says so.</summary>
    public bool CheckCredit() => CheckCredit(Rules.TotalBet);

    /// <summary>The same for another price.</summary>
    public bool CheckCredit(long price)
    {
        if (credit >= price) return true;
        Machine.Popups.Ask(new(SlotTextData.noti, SlotTextData.coin_lack, new(SlotTextData.confirm)) { Close = static () => { } });
        return false;
    }

    public void RefreshByButtonEvent() => OnRefreshByButtonEvent.Raise();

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

    /// <summary>Shows the reels and the world of the base game.</summary>
    public virtual void ChangeBaseSpin() => Show(false);

    /// <summary>Shows those of free spins.</summary>
    public virtual void ChangeFreeSpin() => Show(true);

    /// <summary>All that was won is in the credit: nothing that ends a display later may add to it or take from it.</summary>
    public void Settle()
    {
        PreCredit = credit;
        Result.CreditChange = 0;
    }

    /// <summary>Leaves the machine.</summary>
    public void GoLobby()
    {
        is_replay = false;
        // The round may go on until the machine is gone. It must not lead to another one, which the player would pay and never see.
        SpinUnable = true;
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
        if (Machine.Theme.Music.TryGetValue(Rules.NextSlotSubGameKey, out var music)) Machine.Sounds.PlayBGM(music, isCrescendo: true);
    }

    protected override void OnCreate() => Listen(Rules.OnParseData, CheckFreeSpinMode);

    protected override void OnShow() => App.AtEndOfFrame(SetSlotMachineInfo);

    /// <summary>The steps of the round that just came.</summary>
    protected virtual State GetSlotGameState() => Machine.Sequence.GetSlotGameState(Rules.CurSlotSubGameKey);

    /// <summary>What follows a round.</summary>
    protected virtual void CheckEndSpin()
    {
        cur_state = null;
        Spin.Locked = InFeature;
        if (WaitsForPicks) WaitForPick();
        else if (Spin.AutoSpinFlag) CheckEndAutoSpin();
        else if (InFeature)
        {
            ManagerState = SlotManagerState.Waiting;
            SlotSpinData(false);
        }
        else if (Spin.TurboSpinFlag) CheckEndTurbo();
        else
        {
            var bought = Spin.BuySpinFlag;
            Spin.BuySpinFlag = false;
            Rest();
            if (bought) Machine.Popups.OpenBuyFeature();
        }
        OnCompleteState.Raise();
    }

    /// <summary>Goes on with the feature that the player left, or shows the base game.</summary>
    protected virtual void CheckFreeSpinMode()
    {
        Spin.FreeSpinFlag = false;
        Spin.BeforeReturn = Rules.SlotRuleData.freeSpinsSoFar ?? default;
        Spin.FreeSpinTotalWinMoney = Spin.BeforeReturn.Won;
        ChangeBaseSpin();
        PlayBgm();
        Spin.Locked = InFeature;
        if (Machine.Sequence.GetResumeState(Rules.NextSlotSubGameKey) is { } resume)
        {
            Spin.SetCurrentState(SpinState.NOSKIPABLE);
            PlayRound(resume);
            return;
        }
        Machine.Sounds.PlaySFX(Tuning.introSound);
        Rest();
    }

    private void SetSlotMachineInfo()
    {
        if (OnStage) Machine.Network.RequestSlotMachineInfo();
    }

    private bool Press(int? bought, Action begin)
    {
        if (time_spin != 0 && App.Clock.RealTime - time_spin < Machine.ClientData.Base.pressGuard) return false;
        RefreshByButtonEvent();
        EndDisplay();
        if (!CanSpin || !(bought is { } offer ? CanPay(offer) : CheckCredit())) return false;
        time_spin = App.Clock.RealTime;
        begin();
        SlotSpinData(bought != null);
        return true;
    }

    private bool CanPay(int offer) => EventVoucher ? voucher >= PriceOf(offer) : CheckCredit(PriceOf(offer));

    // The feature is still under way: bets stay as they are, and who leaves is asked.
    private void WaitForPick()
    {
        Spin.SetCurrentState(SpinState.EXCEPTION_NOSKIPABLE);
        OnWaitForPick.Raise();
    }

    private void CheckEndAutoSpin()
    {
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
        Machine.Scenery.ShowFreeSpins(free);
        Machine.FreeReels?.Active = free;
        Machine.BaseReels.Active = !free || Machine.FreeReels == null;
    }

    /// <summary>Takes the stake.</summary>
    private void SetSpinCoin(bool rolyalSpin)
    {
        if (!InFeature && rolyalSpin && EventVoucher) Voucher -= PriceOf(Offer);
        else if (!InFeature) Credit -= rolyalSpin ? PriceOf(Offer) : Rules.TotalBet;
        PreCredit = credit;
    }

    /// <summary>Turns the reels until the answer is there.</summary>
    private void StartFakeSpin() => AwaitRound(Machine.Sequence.FakeSpinState());

    private void AwaitRound(State meanwhile) => Play(meanwhile, () =>
    {
        cur_state = null;
        if (!SpinUnable) StartSpin();
    });

    private void StartSpin() => PlayRound(GetSlotGameState());

    private void PlayRound(State round) => Play(new SequencialState(new(0, round), new(1, AutoSpinPause)), CheckEndSpin);

    // While the player is asked something he would miss what follows by itself: it waits for his answer.
    private IEnumerator<Wait> AutoSpinPause()
    {
        while (Machine.Popups.IsAsking) yield return Wait.Frame;
    }

    private void Play(State state, Action then)
    {
        cur_state = state;
        state.addOnEndCallback(then);
        ManagerState = SlotManagerState.Playing;
        state.onStart(this);
    }
}
