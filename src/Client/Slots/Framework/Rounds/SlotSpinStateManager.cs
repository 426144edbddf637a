namespace Client.Slots;

/// <summary>The kind of spin in progress. It decides nothing; the buttons redraw through its signals.</summary>
public sealed class SlotSpinStateManager
{
    private SpinState current_state;
    private int autospin_count, freespin_total_count, freespin_left_count, pre_autospin_total_count, pre_autospin_count;
    private bool freespin_flag, locked, pre_turbospin_flag;

    public Signal OnChangeSpinState { get; } = new();
    public Signal OnChangeAutoSpinCount { get; } = new();
    public Signal OnChangeFreeSpinState { get; } = new();
    public Signal OnChangeFreeSpinCount { get; } = new();

    public SpinState CurrentState => current_state;

    public void SetCurrentState(SpinState state) => Set(ref current_state, state, OnChangeSpinState);

    /// <summary>Auto spin runs.</summary>
    public bool AutoSpinFlag { get; set; }

    /// <summary>The auto spins chosen; 0 without any.</summary>
    public int TotalAutoSpinCount { get; set; }

    /// <summary>The auto spins started in this run.</summary>
    public int AutoSpinCount { get => autospin_count; set => Set(ref autospin_count, value, OnChangeAutoSpinCount); }

    /// <summary>Free spins run: on their own reels and at their own pace.</summary>
    public bool FreeSpinFlag { get => freespin_flag; set => Set(ref freespin_flag, value, OnChangeFreeSpinState); }

    /// <summary>
    /// A feature has the machine, from the landing of the spin that won it until it is paid: nothing can be spun, bet or bought.
    /// </summary>
    public bool Locked { get => locked; set => Set(ref locked, value, OnChangeSpinState); }

    public int TotalFreeSpinCount { get => freespin_total_count; set => Set(ref freespin_total_count, value, OnChangeFreeSpinCount); }

    public int FreeSpinLeftCount { get => freespin_left_count; set => Set(ref freespin_left_count, value, OnChangeFreeSpinCount); }

    public long FreeSpinTotalWinMoney { get; set; }

    /// <summary>What these free spins had brought before the player came back: their total goes on, their counter begins anew.</summary>
    public FreeSpinsSoFar BeforeReturn { get; set; }

    /// <summary>The free spins of the whole run, also those before the player came back.</summary>
    public int AllFreeSpins => BeforeReturn.Spins + TotalFreeSpinCount;

    /// <summary>What of their total is not in the credit yet.</summary>
    public long FreeSpinUnpaid => FreeSpinTotalWinMoney - BeforeReturn.Won;

    /// <summary>The last reels of this spin keep turning, because a feature is one symbol away.</summary>
    public bool EffectSpinFlag { get; set; }

    /// <summary>The player pressed stop during such a spin.</summary>
    public bool EffectSpinStopFlag { get; set; }

    /// <summary>Wins are shown briefly and the next spin follows at once.</summary>
    public bool TurboSpinFlag { get; set; }

    /// <summary>Turbo, as long as the player holds the reel frame.</summary>
    public bool TouchTurboSpinFlag { get; set; }

    /// <summary>This spin was bought.</summary>
    public bool BuySpinFlag { get; set; }

    /// <summary>
    /// The progress of auto spin as the server reads it: the chosen total in the last four digits, the started spins before them.
    /// </summary>
    public long LeftAutoSpinCount => TotalAutoSpinCount + autospin_count * 10000L;

    public bool AutoSpinLastRound => TotalAutoSpinCount != 0 && autospin_count == TotalAutoSpinCount;

    public void StartAutoSpin(int totalCount, int spinCount, bool isTurboSpin)
    {
        AutoSpinFlag = true;
        TotalAutoSpinCount = totalCount;
        AutoSpinCount = spinCount;
        pre_autospin_total_count = 0;
        pre_autospin_count = 0;
        TurboSpinFlag = isTurboSpin;
        OnChangeSpinState.Raise();
    }

    public void StopAutoSpin()
    {
        AutoSpinFlag = false;
        TurboSpinFlag = false;
        TotalAutoSpinCount = 0;
        autospin_count = 0;
        OnChangeSpinState.Raise();
    }

    /// <summary>Keeps the run of auto spin while a feature plays.</summary>
    public void SaveAutoSpinData()
    {
        pre_autospin_total_count = TotalAutoSpinCount;
        pre_autospin_count = autospin_count;
        pre_turbospin_flag = TurboSpinFlag;
    }

    /// <summary>Goes on with the kept run, if there is one.</summary>
    public void LoadAutoSpinData()
    {
        if (pre_autospin_total_count != 0) StartAutoSpin(pre_autospin_total_count, pre_autospin_count, pre_turbospin_flag);
    }

    private static void Set<T>(ref T field, T value, Signal changed)
    {
        field = value;
        changed.Raise();
    }
}
