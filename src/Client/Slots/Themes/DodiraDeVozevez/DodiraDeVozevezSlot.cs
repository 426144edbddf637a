using static Shared.Consts_DodiraDeVozevez;

namespace Client.Slots.DodiraDeVozevez;

/// <summary>
/// The street fiesta: six reels whose heights change with every spin. Its id decides what the wilds of its free spins do: gooey ones
/// stay, heat ones flare up while the reels turn.
/// </summary>
public sealed class DodiraDeVozevezSlot : SlotMachine
{
    /// <summary>Four reels of seven.</summary>
    private const int MostWilds = 28;

    public DodiraDeVozevezSlot(SlotEntry entry)
        : base(entry)
    {
        WildSounds = Add(new SlotSoundManager_RidedEdUdevava { Machine = entry.Theme });
        Musicians = Add(new SlotFreeSpinSpine(this));
    }

    public new SlotResultManager_DodiraDeVozevez Result => (SlotResultManager_DodiraDeVozevez)base.Result;
    public new ReelMachine_DodiraDeVozevez Reels => (ReelMachine_DodiraDeVozevez)base.Reels;
    public new ReelMachine_DodiraDeVozevez FreeReels => (ReelMachine_DodiraDeVozevez)base.FreeReels!;
    public new DodiraDeVozevezScenery Scenery => (DodiraDeVozevezScenery)base.Scenery;

    public SlotSoundManager_RidedEdUdevava WildSounds { get; }

    public SlotFreeSpinSpine Musicians { get; }

    public ConfigData_DodiraDeVozevez Config => ClientData.Config<ConfigData_DodiraDeVozevez>();

    /// <summary>The kind of machine, also outside its free spins.</summary>
    public bool IsHeat => Entry.Id == HEAT_GAMEID;

    public bool IsGooeyChiliWild => SpinState.FreeSpinFlag && Entry.Id == GOOEY_GAMEID;

    public bool IsHeatChiliWild => SpinState.FreeSpinFlag && IsHeat;

    /// <summary>The next spin is a free one.</summary>
    public bool FreeSpinSelect => Rules.NextSlotSubGameKey == GAME_TYPE_FREE_BASIC;

    /// <summary>The name of a picture that both kinds share.</summary>
    public string Art(string name) => $"slots/{Entry.Theme}/{name}";

    /// <summary>What this kind calls a picture that each kind has for itself.</summary>
    public string Own(string name) => Theme.Own + name;

    // All wilds of a free spin are laid in the frame of its answer.
    protected override void OnCreate()
    {
        Symbols.PreCachedPoolSymbol(SYMBOL_WILD, MostWilds);
        base.OnCreate();
    }

    protected override SlotResultManager CreateResult() => new SlotResultManager_DodiraDeVozevez(this);
    protected override SlotScenery CreateScenery() => new DodiraDeVozevezScenery(this);
    protected override ReelMachine_Base CreateReels(bool free) => new ReelMachine_DodiraDeVozevez(this, free);
    protected internal override Symbol CreateSymbol(int id) => new Symbol_DodiraDeVozevez(this, id);
    protected override SubGameStateManager_Base CreateSequence() => new SubGameStateManager_DodiraDeVozevez(this);
    protected internal override PopFreeSpin CreateFreeSpinPopup() => new PopFreeSpin_DodiraDeVozevez(this);
    protected internal override PopFreeSpinWin CreateFreeSpinWin() => new PopFreeSpinWin_DodiraDeVozevez(this);
}
