using System.Numerics;

namespace Client.Slots.PrairieWolf;

/// <summary>The five reels of the base game, or the three of free spins with the large symbol in their middle.</summary>
public sealed class ReelMachine_PrairieWolf : ReelMachine_Base
{
    private const int MaskOrder = 100;

    private static readonly Color Night = Color.Hex("#050823");

    private readonly List<Sprite> listSactterBlinkGos = [];
    private readonly List<Figure> listEffectReelCash = [];
    private readonly PrairieWolfSlot machine;

    public ReelMachine_PrairieWolf(PrairieWolfSlot machine, bool isFreeSpin)
        : base(machine, isFreeSpin)
    {
        this.machine = machine;
        if (isFreeSpin)
        {
            var size = new Vector2(Center.Layout.symbolWidth, Center.Layout.symbolHeight);
            SFX_WInCenter = Add(new Sprite("slots/common/win-frame") { Border = 30, Size = size + new Vector2(20), Y = size.Y / -2, Order = SlotMachine.BoxOrder, Active = false });
            return;
        }
        for (int index = 0; index < Count; index++)
        {
            var middle = Place(index) - new Vector2(0, Layout.visibleRow * Layout.itemHeight / 2f);
            listSactterBlinkGos.Add(Add(new Sprite(Pictures.White) { Size = new(Layout.symbolWidth + 3, Layout.visibleRow * Layout.itemHeight), Position = middle, Tint = Night, Alpha = 0, Order = MaskOrder }));
            listEffectReelCash.Add(Add(new Figure("slots/common/column") { Position = middle, Order = SlotMachine.FrameOrder - 1, PlaysWhenShown = "idle", Alpha = 0.7f, Active = false }));
        }
    }

    /// <summary>The reel with the large symbol; free spins only.</summary>
    public Reel_PrairieWolf Center => (Reel_PrairieWolf)this[1].Reel;

    /// <summary>The light around the large symbol when it wins; free spins only.</summary>
    public Sprite? SFX_WInCenter { get; }

    private IEnumerable<Reel_PrairieWolf> Reels => this.Select(controller => (Reel_PrairieWolf)controller.Reel);

    /// <summary>The light on a reel that may bring more cash.</summary>
    public void OnOffEffectReelCash(int index, bool isOn) => listEffectReelCash[index].Active = isOn;

    /// <summary>The scatters shine out of the dark and wait for the others, faster with each that has come.</summary>
    public void CallForScatters(int index)
    {
        var mask = listSactterBlinkGos[index];
        mask.CancelTweens();
        mask.Alpha = 0.62f;
        if (!Reels.ElementAt(index).Scatters.Any()) return;
        foreach (var symbol in Reels.Take(index + 1).SelectMany(reel => reel.Scatters))
        {
            symbol.SetAnimation($"{Consts_Common.MOTION_WAITING}{index / 2 + 1}", true);
            symbol.SetDepthType(Symbol.TypeDepth.OVER_FRAME);
        }
    }

    /// <summary>No scatter can win any more: those up to this reel fall silent.</summary>
    public void ScattersFailed(int upTo)
    {
        foreach (var symbol in Reels.Take(upTo + 1).SelectMany(reel => reel.Scatters)) symbol.SetAnimation("fail", false);
        AllOffReelScatterBlink();
    }

    /// <summary>Lets the reels be seen again.</summary>
    public void AllOffReelScatterBlink()
    {
        foreach (var mask in listSactterBlinkGos)
        {
            mask.CancelTweens();
            mask.FadeTo(0, machine.Config.TimeScatterBackSfxOffTime);
        }
    }

    /// <summary>All coins celebrate that they bring the respin, and say for how long.</summary>
    public float PlayWinCashSymbol()
    {
        float time = 0;
        foreach (var cash in Reels.SelectMany(reel => reel.Cash))
        {
            cash.Light();
            cash.SetDepthType(Symbol.TypeDepth.OVER_FRAME);
            time = Math.Max(time, cash.PlayAnimationWin());
        }
        return time;
    }

    public override void ResetReelMachine()
    {
        AllOffReelScatterBlink();
        foreach (var light in listEffectReelCash) light.Active = false;
        foreach (var controller in this) controller.Reel.RefreshSpines();
    }

    protected override void ChangeSpinState()
    {
        base.ChangeSpinState();
        if (!Result.IsScatterWinCheck) StopScatters();
    }

    // Scatters are symbols like all others again.
    private void StopScatters()
    {
        foreach (var symbol in Reels.SelectMany(reel => reel.Scatters)) symbol.RefreshSpine();
        SetDepthResult(false);
        AllOffReelScatterBlink();
    }

    protected override ReelController_Base CreateReel(int index)
    {
        var slot = (PrairieWolfSlot)Machine;
        return new ReelController_PrairieWolf(slot, this, new Reel_PrairieWolf(slot, this, index), new ReelSpinBehaviors_PrairieWolf(slot));
    }
}
