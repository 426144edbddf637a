namespace Client.Slots.ZazoruzuRovovizAvEV;

/// <summary>A symbol that bursts into splinters of glass when it wins, and may stand on a piece of the gold band.</summary>
public class Symbol_ZazoruzuRovovizAvEV(SlotMachine machine, int symbolId) : Symbol(machine, symbolId)
{
    public const string HitEffect = "hit";

    private Figure? hit;

    /// <summary>Its piece of the band. The reel draws it, so that it stays behind when the symbol stands out.</summary>
    public BG_TYPE GoldBG { get; set; }

    public void OnOffHitEffect(bool isActive)
    {
        if (isActive) hit ??= Body.Add(new Figure(Machine.FigureOf(HitEffect)) { PlaysWhenShown = "play" });
        hit?.Active = isActive;
    }

    /// <summary>Puts it at rest where it stands.</summary>
    public void ResetSymbol()
    {
        RefreshSpine();
        OnOffHitEffect(false);
    }

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        OnOffHitEffect(false);
        GoldBG = BG_TYPE.NONE;
    }
}
