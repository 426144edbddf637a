using System.Numerics;

namespace Client.Slots.Zarar;

/// <summary>
/// A strip of jewels that runs down inside one cell, seen through the idol's jaws; it is shown only while it turns. The strip is endless:
/// its places are counted upwards from the one that lay in the cell at the start, and two sprites show those that pass.
/// </summary>
public sealed class WildReel : Node
{
    /// <summary>The entry of a list of jewels that lies in the cell when the strip stands.</summary>
    public const int Resting = 1;

    /// <summary>The places that are filled before they come in: the one in the cell and the next.</summary>
    private const int Laid = 2;

    // In the measures of the idol's picture.
    private const float JewelPitch = 76, JawsMiddle = -4;
    private static readonly Vector2 Jaws = new(96, 72);

    private readonly ZararSlot jungle;
    private readonly Sprite[] shown;
    private int[] listReelSymbol = [], listResultSymbol = [];

    /// <summary>The place from which on the result's jewels lie; none until the strip is told to stop.</summary>
    private int? firstResult;

    /// <summary>The place in the middle of the cell; between two, a fraction.</summary>
    private float offset;

    public WildReel(ZararSlot jungle)
    {
        this.jungle = jungle;
        Name = "reel";
        Scale = new(jungle.ClientData.Base.symbolScale);
        Active = false;
        Add(new Sprite(Consts_Zedoz.Idol));
        var mask = Add(new Node("mask") { Y = JawsMiddle, Size = Jaws, Clip = true });
        shown = [mask.Add(new Sprite { Name = "jewel" }), mask.Add(new Sprite { Name = "jewel" })];
    }

    /// <summary>The jewel of the result is in the cell.</summary>
    public Action? Arrived { get; init; }

    /// <summary>Its bounce is over, and the strip is gone.</summary>
    public Action? Rested { get; init; }

    private ConfigData_Zedoz Config => jungle.configData;

    /// <summary>Turns from the beginning, whatever it was doing, until it is stopped or its time is over.</summary>
    public void StartSymbolSpin(int[] dummySymbols, int[] resultSymbols)
    {
        Active = false;
        listReelSymbol = dummySymbols;
        listResultSymbol = resultSymbols;
        firstResult = null;
        Active = true;
        Lay(0);
        Roll(Config.wildSymbolSpinTime * Config.wildSymbolSpinVelocity);
    }

    /// <summary>Lets the result's jewels follow those that are laid. A strip that does not turn, or stops already, goes its way.</summary>
    public void StopSymbolSpin()
    {
        if (!Active || firstResult != null) return;
        CancelTweens();
        firstResult = (int)offset + 1 + Laid;
        Run(LastSymbolSpin(firstResult.Value + Resting));
    }

    protected override void OnHide() => CancelTweens();

    private IEnumerator<Wait> LastSymbolSpin(int rest)
    {
        var config = Config;
        var low = rest + Config.wildSymbolLastUpOffset / jungle.ClientData.Base.symbolHeight;
        yield return Wait.For(Roll(rest));
        Arrived?.Invoke();
        yield return Wait.For(Slide(low, config.wildSymbolLastDownDuration).With(Clips.Easing(config.wildSymbolLastTweenType[0])));
        yield return Wait.For(Slide(rest, config.wildSymbolLastUpDuration).With(Clips.Easing(config.wildSymbolLastTweenType[1])));
        Active = false;
        Rested?.Invoke();
    }

    private Tween Roll(float place) => Slide(place, (place - offset) / Config.wildSymbolSpinVelocity);

    private Tween Slide(float place, float seconds) => Animate(offset, place, seconds, Lay);

    private void Lay(float middle)
    {
        offset = middle;
        for (var above = 0; above < shown.Length; above++)
        {
            var place = (int)offset + above;
            shown[above].Picture = Consts_Zedoz.Looks[JewelAt(place)].Still;
            shown[above].Y = (place - offset) * JewelPitch;
        }
    }

    // At the start the list lies top first, as a window does; whatever comes in later comes in the list's order.
    private int JewelAt(int place) =>
        firstResult is { } first && place >= first ? listResultSymbol[(place - first) % listResultSymbol.Length]
        : place < Laid ? listReelSymbol[Resting - place]
        : listReelSymbol[(place - Laid) % listReelSymbol.Length];
}
