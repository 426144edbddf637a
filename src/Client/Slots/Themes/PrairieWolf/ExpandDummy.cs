using System.Numerics;
using Client.Ui;
using static Shared.Consts_PrairieWolf;

namespace Client.Slots.PrairieWolf;

/// <summary>Three by three small symbols over the middle of the reels. In a flash they become the large one, or it becomes them.</summary>
public sealed class ExpandDummy : SlotPart
{
    private const int Side = 3, OtherSymbols = 8;
    private const double TransitionTime = 0.62;

    private readonly PrairieWolfSlot machine;
    private readonly List<Symbol> symbols = [];
    private readonly Node board = new("board");
    private readonly Sprite flash = new("common/glow")
    {
        Name = "Fx_S09_MegaCell_Transition", Size = new(760, 700), Tint = Ramp.Gold.Tint, Additive = true, Active = false,
    };
    private readonly Twinkles sparks = new(new(400, 370));

    public ExpandDummy(PrairieWolfSlot machine)
        : base(machine)
    {
        this.machine = machine;
        Order = SlotMachine.FrameOrder - 2;
        Y = machine.BaseReels.Middle(new(2, 1)).Y;
        Add(board);
        Add(flash);
        Add(sparks);
    }

    /// <summary>The coins among them.</summary>
    public IEnumerable<Symbol_PrairieWolf_Cash> Coins => symbols.OfType<Symbol_PrairieWolf_Cash>();

    /// <summary>Lays the small form of a large symbol into the middle, and any others around it.</summary>
    public void SetCenterSymbol(Symbol large)
    {
        var multi = (large as Symbol_PrairieWolf_Cash)?.Multi ?? "";
        Lay(place => place == Side * Side / 2 ? SmallOf(large.symbol_id) : App.Random.Next(OtherSymbols), multi);
    }

    /// <summary>Lays nine coins of one worth.</summary>
    public void SetDummySymbolGold(string cashMulti) => Lay(_ => machine.Config.goldId, cashMulti);

    /// <summary>A flash in which all that lies here goes; whoever waits for it shows what comes in its place.</summary>
    public IEnumerator<Wait> PlayExpand()
    {
        machine.Sounds.PlaySFX("EffectSymbolMegaChange");
        var time = TransitionTime * machine.Config.ratioChangeExpand;
        flash.Active = true;
        flash.Alpha = 0;
        flash.Scale = new(0.3f);
        flash.FadeTo(1, time).With(Ease.InQuad);
        flash.ScaleTo(1.1f, time).With(Ease.InQuad);
        // The nine rush together.
        foreach (var symbol in symbols) symbol.MoveTo(symbol.Position * 0.55f + new Vector2(0, 28), time).With(Ease.InBack);
        yield return Wait.Seconds(time);
        AllClearSymbol();
        sparks.Burst(70);
        machine.Shake(0.25, 6);
        flash.FadeTo(0, 0.35).Then(() => flash.Active = false);
    }

    private void AllClearSymbol()
    {
        symbols.ForEach(machine.TakeBack);
        symbols.Clear();
    }

    private void Lay(Func<int, int> idOf, string multi)
    {
        AllClearSymbol();
        var step = machine.BaseReels.Middle(new(1, 0)) - machine.BaseReels.Middle(new(0, 1));
        for (var place = 0; place < Side * Side; place++)
        {
            var middle = new Vector2((place / Side - 1) * step.X, (1 - place % Side) * step.Y);
            symbols.Add(machine.Lay(idOf(place), board, middle, multi));
        }
    }
}
