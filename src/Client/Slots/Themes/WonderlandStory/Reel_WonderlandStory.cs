using static Client.Slots.Consts_Common;
using static Shared.Consts_WonderlandStory;

namespace Client.Slots.WonderlandStory;

/// <summary>A reel that can turn in the dark while scatters wait, and that has another strip for bought free spins.</summary>
public sealed class Reel_WonderlandStory(ReelMachine_Base reels, int index) : Reel_Base(reels, index)
{
    private const string MegaReels = "mega";
    private const int DEPTH_EXTRA = 200;

    /// <summary>What enters the reel is dimmed.</summary>
    public bool IsReeEffect { get; set; }

    /// <summary>Takes the strip of the present kind of free spins, and shows a kept column or else any place of that strip.</summary>
    public void CreateCachedSymols(int[]? cachedIDs)
    {
        SetDummySymbol();
        symbol_index = App.Random.Next(list_dummy_data.Length);
        Refill(cachedIDs);
    }

    /// <summary>Only the visible scatters stay in the light, and wait for one more.</summary>
    public void PlayAnimationOnlySctter()
    {
        SymbolDimmed();
        foreach (var scatter in Scatters)
        {
            scatter.Light();
            scatter.SetAnimation(MOTION_WAITING1, true);
        }
    }

    public void StopAnimationOnlySctter()
    {
        foreach (var scatter in Scatters) scatter.SetAnimation(MOTION_STOP, false);
    }

    /// <summary>A scatter or bonus symbol that has just missed the window lies over its neighbours.</summary>
    public void SetDepthExtra()
    {
        foreach (var symbol in new[] { list_symbol[0], list_symbol[^1] })
            if (symbol.symbol_id is SYMBOL_SCATTER or SYMBOL_BONUS) symbol.SetDepth(DEPTH_EXTRA);
    }

    protected override void SetDummySymbol()
    {
        var mega = Reels.IsFreeSpin && Rules is SlotRuleManager_WonderlandStory { IsMegaFreeSpin: true, IsBonusGame: false };
        if (mega) list_dummy_data = Machine.Theme.Reels[MegaReels][reel_index].Dummies(reel_index);
        else base.SetDummySymbol();
    }

    protected override void CheckSpiningSymbolAction(Symbol symbol)
    {
        if (IsReeEffect) symbol.Dimmed();
    }

    private IEnumerable<Symbol> Scatters => Seen.Where(symbol => symbol.symbol_id == SYMBOL_SCATTER);
}
