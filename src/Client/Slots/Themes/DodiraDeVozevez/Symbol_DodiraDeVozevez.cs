using System.Numerics;
using static Client.Slots.Consts_Common;
using static Shared.Consts_DodiraDeVozevez;

namespace Client.Slots.DodiraDeVozevez;

/// <summary>
/// A symbol in one of six heights. Its plate fills the cell; of its figure a high cell shows all, a low one the face, never squashed.
/// </summary>
public sealed class Symbol_DodiraDeVozevez : Symbol
{
    private const int FewestOnReel = 2, MostOnReel = 7;
    private const float PlateBorder = 24, FlareScale = 1.2f, FlareTime = 0.1f;
    private const string Folder = "slots/DodiraDeVozevez/";

    /// <summary>By id; after the last id those of the wilds that multiply by 2 and 3.</summary>
    private static readonly string[] Plates =
    [
        .. "low low low low low maracas guitarra bird piggy lizard donkey wild scatter 2 3".Split(' ')
            .Select(name => $"{Folder}plate-{name}"),
    ];

    private readonly DodiraDeVozevezSlot fiesta;
    private readonly Node tile = new("tile");
    private readonly Node[] pictures;
    private readonly Sprite plate = new() { Name = "spine_bg", Border = new(0, 0, PlateBorder, PlateBorder), Order = -1 };
    private readonly Sprite? word, lace, times, stopFrame, trail;
    private readonly Figure? hold;
    private Confetti? confetti;

    public Symbol_DodiraDeVozevez(DodiraDeVozevezSlot machine, int symbolId)
        : base(machine, symbolId)
    {
        fiesta = machine;
        pictures = [.. Body.Children];
        Add(tile).Children.Add([plate, Body]);
        Body.Y = 0;
        Body.Clip = symbolId >= SYMBOL_MIDDLE_5;
        if (symbolId == SYMBOL_WILD)
        {
            trail = tile.Add(new Sprite(machine.Art("trail")) { Name = "trail", Pivot = new(0.5f, 1), Order = -2, Active = false });
            hold = tile.Add(new Figure(machine.Art(machine.Own("hold"))) { PlaysWhenShown = MOTION_IDLE, Active = false });
            stopFrame = tile.Add(new Sprite(machine.Art("wild-frame")) { Border = PlateBorder, Additive = true, Active = false });
            times = tile.Add(new Sprite { Name = "multiplier", Order = 1 });
        }
        if (symbolId < SYMBOL_MIDDLE_5) lace = tile.Add(new Sprite(machine.Art("lace")) { Order = -1 });
        if (symbolId >= SYMBOL_WILD) word = tile.Add(new Sprite(machine.Art(symbolId == SYMBOL_WILD ? "word-wild" : "word-scatter")));
        ShowMultiplier();
    }

    /// <summary>A wild that lies over its reel drips or burns.</summary>
    public bool Held { set => hold?.Active = value; }

    private bool IsHighOrMiddle => symbol_id is >= SYMBOL_MIDDLE_5 and <= SYMBOL_HIGH_10;

    /// <summary>Takes the size that it has on a reel of so many symbols.</summary>
    public void SetSymbolInfo(int count, int wildMulti)
    {
        var layout = Machine.ClientData.Base;
        Fit(new(layout.symbolWidth, layout.WindowHeight / count), layout.WindowHeight / count);
        WildMulti = wildMulti;
    }

    public override void Fit(Vector2 cell, float pitch)
    {
        base.Fit(cell, pitch);
        var count = (int)MathF.Round(Machine.ClientData.Base.WindowHeight / pitch);
        tile.Y = cell.Y / -2;
        plate.Size = cell;
        Body.Y = 0;
        Body.Scale = Vector2.One;
        Body.Size = cell - new Vector2(Framing.Margin);
        var framing = Framing.Of(symbol_id, Math.Clamp(count, FewestOnReel, MostOnReel) - FewestOnReel);
        foreach (var picture in pictures)
        {
            picture.Scale = new(framing.Scale);
            picture.Y = framing.Y;
            picture.Rotation = framing.Turn;
        }
        var small = Math.Min(1, 0.52f + cell.Y / 270);
        lace?.Active = count == FewestOnReel;
        word?.Scale = new(small);
        word?.Y = 21 * small - cell.Y / 2;
        times?.Scale = new(small);
        times?.Position = new(cell.X / 2 - 25 * small, cell.Y / 2 - 23 * small);
        hold?.Y = fiesta.IsHeat ? cell.Y / -2 : cell.Y / 2;
        hold?.Scale = new(1, small);
        stopFrame?.Size = cell + new Vector2(16);
        trail?.Y = cell.Y / -4;
    }

    /// <summary>Paper flies from a winning piñata: a little, or a whole burst.</summary>
    public void ShowHighMiddleSymbolFx(bool all)
    {
        if (IsHighOrMiddle) Burst(all ? 14 : 5);
    }

    public void ShowWildStopEffect() => stopFrame?.Active = true;

    public void HideWildStopEffect() => stopFrame?.Active = false;

    public void ShowWildAppearEffect()
    {
        Active = true;
        Burst(22);
        SetAnimation(MOTION_LAND_SPECIAL, false);
    }

    /// <summary>A gooey wild draws a trail while it slides, and wobbles when it has arrived.</summary>
    public void ShowWildTrailEffect(Tween slide)
    {
        trail?.Active = true;
        slide.Then(() =>
        {
            trail?.Active = false;
            SetAnimation(MOTION_STOP2, false);
        });
    }

    /// <summary>A heat wild appears, swells, bursts and settles.</summary>
    public void Flare()
    {
        Active = true;
        tile.ScaleTo(FlareScale, FlareTime).With(Ease.InExpo).Then(() =>
        {
            ShowWildAppearEffect();
            Machine.Sounds.PlaySFX("EffectSymbolWildHeat");
            tile.ScaleTo(1, FlareTime).With(Ease.InExpo);
        });
    }

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        tile.CancelTweens();
        tile.Scale = Vector2.One;
        Held = false;
        trail?.Active = false;
        confetti?.Empty();
        HideWildStopEffect();
    }

    // Each multiplier has a plate of its own colour, so that it is known before it is read.
    protected override void ShowMultiplier()
    {
        var multiplies = symbol_id == SYMBOL_WILD && WildMulti is 2 or 3;
        plate.Picture = Plates[multiplies ? SYMBOL_SCATTER - 1 + WildMulti : symbol_id];
        times?.Picture = !multiplies ? "" : WildMulti == 2 ? Folder + "times-2" : Folder + "times-3";
    }

    private void Burst(int pieces)
    {
        confetti ??= tile.Add(new Confetti { Order = 2, Speed = (90, 260), Life = (0.5f, 0.9f), StartScale = (0.5f, 0.9f) });
        confetti.Area = CellSize / 2;
        confetti.Burst(pieces);
    }
}
