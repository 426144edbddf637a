using System.Numerics;

namespace Client.Slots.PrairieWolf;

/// <summary>The reels of the base game: night falls round scatters that can still win, and light on reels that may bring cash.</summary>
public sealed class ReelMachine_PrairieWolf_Base : ReelMachine_PrairieWolf
{
    private const int MaskOrder = 100;
    private const float MaskAlpha = 0.9f;

    private static readonly Color Night = Color.Hex("#050823").WithAlpha(0.8f), Dusk = Night.WithAlpha(0.2f);

    private readonly List<Sprite> listSactterBlinkGos = [];
    private readonly List<Figure> listEffectReelCash = [];

    public ReelMachine_PrairieWolf_Base(PrairieWolfSlot machine)
        : base(machine, false)
    {
        var size = new Vector2(Layout.symbolWidth + 3, Layout.WindowHeight);
        for (var index = 0; index < Count; index++)
        {
            var middle = Place(index) - new Vector2(0, size.Y / 2);
            listSactterBlinkGos.Add(Add(new Sprite(Pictures.White)
            {
                Name = "SactterBlink", Size = size, Position = middle, Tint = Night, Alpha = 0, Order = MaskOrder,
            }));
            listEffectReelCash.Add(Add(new Figure("slots/common/column")
            {
                Name = "reelFxCash", Position = middle, Order = SlotMachine.FrameOrder - 1, PlaysWhenShown = "idle", Alpha = 0.7f,
                Active = false,
            }));
        }
    }

    /// <summary>The light on a reel that may bring more cash.</summary>
    public void OnOffEffectReelCash(int index, bool isOn) => listEffectReelCash[index].Active = isOn;

    /// <summary>A reel's scatters wait for the others. Once the third can fall they shine out of the dark.</summary>
    public void PlayWaitingScatterSymbol(int index)
    {
        listSactterBlinkGos[index].CancelTweens();
        listSactterBlinkGos[index].Alpha = MaskAlpha;
        foreach (var mask in listSactterBlinkGos) mask.Tint = index > 1 ? Night : Dusk;
        foreach (var scatter in Scatters(this[index].Reel.Seen)) scatter.StandOut(Consts_Common.MOTION_WAITING1, true);
    }

    /// <summary>Only the last reel can bring the third scatter.</summary>
    public override void ReelFxOnOff(int index, bool isOn) => base.ReelFxOnOff(index, isOn && index == Count - 1);

    /// <summary>No scatter can win any more: those up to this reel fall silent.</summary>
    public void ChangeScatterSymbol(int reelIndex)
    {
        foreach (var scatter in Scatters(this.Take(reelIndex + 1).SelectMany(controller => controller.Reel.Seen))) scatter.Fail();
        AllOffReelScatterBlink();
    }

    /// <summary>The scatters celebrate once, and say for how long.</summary>
    public float PlayWinScatterSymbol() =>
        Scatters(Seen).Select(scatter => scatter.StandOut(Consts_Common.MOTION_WIN, false)).DefaultIfEmpty().Max();

    /// <summary>Scatters are symbols like all others again.</summary>
    public void StopAllScatterSymbol()
    {
        foreach (var scatter in Scatters(Seen)) scatter.StandBack();
        AllOffReelScatterBlink();
    }

    public override void ResetReelMachine()
    {
        StopAllScatterSymbol();
        foreach (var light in listEffectReelCash) light.Active = false;
        foreach (var controller in this) controller.Reel.RefreshSpines();
    }

    protected override void ChangeSpinState()
    {
        base.ChangeSpinState();
        if (!Result.IsScatterWinCheck) StopAllScatterSymbol();
    }

    private void AllOffReelScatterBlink()
    {
        foreach (var mask in listSactterBlinkGos)
        {
            mask.CancelTweens();
            mask.FadeTo(0, Wolf.Config.timeScatterBackSfxOffTime);
        }
    }

    private IEnumerable<Symbol_PrairieWolf> Scatters(IEnumerable<Symbol> symbols) =>
        symbols.Where(symbol => symbol.symbol_id == Layout.scatterId).Cast<Symbol_PrairieWolf>();
}
