/*
 * Puts the machine together: the factory methods at the end choose this theme's class for each
 * role, and the typed properties hand the same objects back without casts at the places of use.
 * The constructor adds what only this theme has, the card game, the wheel and the flying numbers,
 * and reads the odds that the wheel's rings are filled from. These parts receive the machine
 * itself and reach each other through it.
 */
namespace Client.Slots.WonderlandStory;

/// <summary>The storybook garden: lines, free spins and a game of cards. A wheel of two rings leads into each of them.</summary>
public sealed class WonderlandStorySlot : SlotMachine
{
    public WonderlandStorySlot(SlotEntry entry)
        : base(entry)
    {
        // The base constructor has run by now; whatever it calls finds Odds, BonusGame, Wheel and
        // DM still null.
        Odds = SlotTheme.Read<WonderlandOdds>(Theme.Features);
        BonusGame = Add(new BonusGame_WonderlandStory(this));
        Wheel = Add(new Wheel(this));
        DM = Add(new DirectingManager(this));
    }

    /// <summary>
    /// Each cast here relies on the matching factory below: if one of them returns another type,
    /// the property throws when it is first read.
    /// </summary>
    public new SlotRuleManager_WonderlandStory Rules => (SlotRuleManager_WonderlandStory)base.Rules;
    public new SlotResultManager_WonderlandStory Result => (SlotResultManager_WonderlandStory)base.Result;
    public new SlotManager_WonderlandStory Manager => (SlotManager_WonderlandStory)base.Manager;
    public new SlotBottomUI_WonderlandStory BottomUI => (SlotBottomUI_WonderlandStory)base.BottomUI;
    public new FreeSpinReels FreeReels => (FreeSpinReels)base.FreeReels!;
    public PopFreeSpin_WonderlandStory TotalPopup => (PopFreeSpin_WonderlandStory)Popups.FreeSpin;
    public ConfigData_WonderlandStory Config => ClientData.Config<ConfigData_WonderlandStory>();

    /// <summary>What stands on its wheels and cards.</summary>
    public WonderlandOdds Odds { get; }

    public BonusGame_WonderlandStory BonusGame { get; }
    public Wheel Wheel { get; }
    public DirectingManager DM { get; }

    /// <summary>The name of one of its pictures.</summary>
    public static string Art(string name) => "slots/WonderlandStory/" + name;

    protected override SlotRuleManager CreateRules() => new SlotRuleManager_WonderlandStory(this);
    protected override SlotResultManager CreateResult() => new SlotResultManager_WonderlandStory(this);
    /// <summary>
    /// The free reels must be FreeSpinReels, because FreeReels casts to that type.
    /// </summary>
    protected override ReelMachine_Base CreateReels(bool free) =>
        free ? new FreeSpinReels(this) : new ReelMachine_WonderlandStory(this, false);
    protected override SlotScenery CreateScenery() => new WonderlandStoryScenery(this);
    protected internal override Symbol CreateSymbol(int id) => new Symbol_WonderlandStory(this, id);
    protected override SubGameStateManager_Base CreateSequence() => new SubGameStateManager_WonderlandStory(this);
    protected override SlotManager_Base CreateManager() => new SlotManager_WonderlandStory(this);
    protected override SlotBottomUI CreateBottomUI() => new SlotBottomUI_WonderlandStory(this);
    protected internal override PopFreeSpin CreateFreeSpinPopup() => new PopFreeSpin_WonderlandStory(this);
    protected internal override PopFreeSpinWin CreateFreeSpinWin() => new PopFreeSpinWin_WonderlandStory(this);
    protected internal override PopBuyFeature CreateBuyFeature() => new PopBuyFeature_WonderlandStory(this);
    protected internal override PayTablePages CreatePayTablePages() => new PayTablePages_WonderlandStory(this);
}
