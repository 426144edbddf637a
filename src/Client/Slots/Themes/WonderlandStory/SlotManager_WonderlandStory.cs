namespace Client.Slots.WonderlandStory;

/// <summary>Chooses reels and music by the feature, and gives the stage to the game of cards.</summary>
public sealed class SlotManager_WonderlandStory(WonderlandStorySlot machine) : SlotManager_Base(machine)
{
    public const string BonusWorld = "background-bonus";

    /// <summary>The multiplier that the reels of free spins show.</summary>
    public long SavedMulti { get; set; }

    public override IReadOnlyList<int> OpenPicks => machine.BonusGame.GetOffCards();

    public override void PlayBgm()
    {
        var mega = machine.Rules is { IsMegaFreeSpin: true, NextSlotSubGameKey: GAME_TYPE_FREE_BASIC };
        if (mega) Machine.Sounds.PlayBGM("BgmMegaspins", isCrescendo: true);
        else base.PlayBgm();
    }

    /// <summary>The cards take the place of the reels.</summary>
    public void ChangeBonus()
    {
        Machine.Scenery.Change(BonusWorld, "reels");
        Machine.BaseReels.Active = Machine.Scenery.Cabinet.Active = false;
        machine.BonusGame.Active = true;
    }

    public override void ChangeBaseSpin()
    {
        machine.BonusGame.Active = false;
        Machine.Scenery.Cabinet.Active = true;
        base.ChangeBaseSpin();
    }
}
