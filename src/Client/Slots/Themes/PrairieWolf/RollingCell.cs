using System.Numerics;

namespace Client.Slots.PrairieWolf;

/// <summary>One cell of the respin grid: a strip that spins, or the coin that stays.</summary>
public sealed class RollingCell : Node
{
    private readonly PrairieWolfSlot machine;
    private readonly Twinkles sparks = new(new(90, 90)) { Order = 12 };

    public RollingCell(PrairieWolfSlot machine)
    {
        this.machine = machine;
        Strip = Add(new Symbol_PrairieWolf_Reel(machine));
        Add(sparks);
    }

    public Symbol_PrairieWolf_Reel Strip { get; }

    /// <summary>Where it lies in the grid.</summary>
    public Cell At { get; private set; }

    /// <summary>The coin that lies here, or none.</summary>
    public Symbol_PrairieWolf_Cash? Coin { get; private set; }

    /// <summary>The coin lay here when the respin began.</summary>
    public bool WasThere { get; private set; }

    /// <summary>Opens the cell for a respin.</summary>
    public void Place(Cell at, Vector2 middle)
    {
        At = at;
        Position = middle;
        Active = true;
        Strip.Active = true;
        Strip.SetInitSymbolDummy();
    }

    /// <summary>Puts a coin of the round here that won the respin.</summary>
    public void Hold(string multi, bool large)
    {
        Coin = machine.LayCoin(this, multi, large);
        WasThere = true;
        Strip.Active = false;
        Coin.OnOffEffectCashSymbol(true);
    }

    /// <summary>The strip has landed; if on a coin, that stays.</summary>
    public void ResultRespinSymbol()
    {
        Coin = Strip.TakeCoin();
        machine.Sounds.PlaySFX(Coin == null ? "EffectCashrespinReelWaiting" : "EffectCashrespinReelHit");
        if (Coin == null) return;
        Add(Coin);
        Strip.Active = false;
        Coin.PlayAnimationWin();
        Coin.SetOnOffEffectCashSymbol(true, machine.Config.delayCashSymbolSfxOnTime);
        sparks.Burst(24);
        machine.Add(new LineEffect()).PlayEffect(Coin.Middle, machine.BottomUI.SpinButton.WorldPosition, LineEffect.UsualSpeed);
    }

    public void Empty()
    {
        machine.TakeBack(Coin);
        Coin = null;
        WasThere = false;
        Active = false;
        Strip.SetInitSymbolDummy();
    }
}
