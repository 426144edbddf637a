namespace Client.Slots.PrairieWolf;

/// <summary>One cell of a respin strip: a paw, a coin without an amount, or the coin that the respin brings.</summary>
public sealed class Symbol_PrairieWolf_Dummy : Node
{
    private const float RushingPaw = 0.6f;

    private readonly PrairieWolfSlot machine;
    private readonly string night, dawn;
    private readonly Sprite ImageBg, blurred;
    private readonly Figure blankCoin;
    private Symbol_PrairieWolf_Cash? coin;

    public Symbol_PrairieWolf_Dummy(PrairieWolfSlot machine)
    {
        this.machine = machine;
        var art = $"slots/{machine.Entry.Theme}/";
        night = art + "cell";
        dawn = art + "cell-free";
        ImageBg = Add(new Sprite());
        blankCoin = Add(new Figure(art + "cash") { Scale = new(machine.BaseReels.Layout.symbolScale) });
        blurred = Add(new Sprite(SymbolBlur.Of(art + "cash")) { Size = blankCoin.Size, Scale = blankCoin.Scale });
    }

    /// <summary>Shows a paw, or a coin without an amount.</summary>
    public void Show(bool isCash, bool rushing = false)
    {
        machine.TakeBack(TakeCoin());
        ImageBg.Picture = machine.Respin.IsFree ? dawn : night;
        ImageBg.Active = !isCash;
        ImageBg.Alpha = rushing ? RushingPaw : 1;
        blurred.Active = isCash && rushing;
        blankCoin.Active = isCash && !rushing;
        blankCoin.Stop();
    }

    /// <summary>Shows what the strip lands on, or seems to: a paw, or a coin that beckons, with its label if it has one.</summary>
    public void SetCash(bool isCash, string? multi)
    {
        Show(isCash);
        if (!isCash) return;
        if (multi == null)
        {
            blankCoin.Play(Consts_Common.MOTION_WAITING, false);
            return;
        }
        blankCoin.Active = false;
        coin = machine.LayCoin(this, multi);
        coin.SetAnimation(Consts_Common.MOTION_WAITING, false);
    }

    /// <summary>Hands over its coin, if it shows a real one.</summary>
    public Symbol_PrairieWolf_Cash? TakeCoin()
    {
        var taken = coin;
        coin = null;
        return taken;
    }
}
