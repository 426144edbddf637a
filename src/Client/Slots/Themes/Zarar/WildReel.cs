using System.Numerics;

namespace Client.Slots.Zarar;

/// <summary>A strip of jewelled wilds that runs down inside one cell. It is shown only while it turns.</summary>
public sealed class WildReel : Node
{
    /// <summary>Two jewels of the strip lie ready above the one in the cell before the list's own order begins.</summary>
    private const int Laid = 2;

    private readonly Sprite[] shown;
    private string[] listReelSymbol = [], listResultSymbol = [];
    private ConfigData_Zedoz config = new();
    private int firstResult;
    private float offset;

    /// <param name="cell">What it is cut to.</param>
    /// <param name="scale">How large the wilds are drawn.</param>
    public WildReel(Vector2 cell, float scale)
    {
        (Name, Size, Clip, Active) = ("mask", cell, true, false);
        shown = [Add(new Sprite { Scale = new(scale) }), Add(new Sprite { Scale = new(scale) })];
    }

    /// <summary>The picture that is nearest to the middle of the cell.</summary>
    public string InCell => At((int)MathF.Round(offset));

    /// <summary>Begins with the second of the jewels in the cell, and turns until it is stopped or its time is over.</summary>
    public void StartSymbolSpin(int[] dummySymbols, int[] resultSymbols, ConfigData_Zedoz config)
    {
        listReelSymbol = Array.ConvertAll(dummySymbols, Consts_Zedoz.Still);
        listResultSymbol = Array.ConvertAll(resultSymbols, Consts_Zedoz.Still);
        App.Pictures.Prepare([.. listReelSymbol, .. listResultSymbol]);
        (this.config, firstResult, Active) = (config, int.MaxValue, true);
        CancelTweens();
        Lay(0);
        Roll(config.wildSymbolSpinTime * config.wildSymbolSpinVelocity);
    }

    /// <summary>Lets the result's jewels come from above, and bounces on the second of them.</summary>
    /// <param name="arrived">Runs when it is in the cell.</param>
    /// <param name="rested">Runs after the bounce, when the strip is gone.</param>
    public void StopSymbolSpin(Action arrived, Action rested)
    {
        if (!Active || firstResult != int.MaxValue) return;
        CancelTweens();
        firstResult = (int)offset + 1 + Laid;
        Run(Stop());

        IEnumerator<Wait> Stop()
        {
            yield return Wait.For(Roll(firstResult + 1));
            arrived();
            yield return Wait.For(LastSymbolSpin());
            Active = false;
            rested();
        }
    }

    protected override void OnHide() => CancelTweens();

    private IEnumerator<Wait> LastSymbolSpin()
    {
        float rest = offset, low = rest + config.wildSymbolLastUpOffset / Height;
        var eases = Array.ConvertAll(config.wildSymbolLastTweenType, Clips.Easing);
        yield return Wait.For(Animate(rest, low, config.wildSymbolLastDownDuration, Lay).With(eases[0]));
        yield return Wait.For(Animate(low, rest, config.wildSymbolLastUpDuration, Lay).With(eases[1]));
    }

    private Tween Roll(float to) => Animate(offset, to, (to - offset) / config.wildSymbolSpinVelocity, Lay);

    // The offset counts the jewels that have passed the middle of the cell.
    private void Lay(float to)
    {
        offset = to;
        for (int above = 0; above < shown.Length; above++)
        {
            int place = (int)offset + above;
            (shown[above].Picture, shown[above].Y) = (At(place), (place - offset) * Height);
        }
    }

    private string At(int place) =>
        place >= firstResult ? listResultSymbol[(place - firstResult) % listResultSymbol.Length]
        : place < Laid ? listReelSymbol[1 - place]
        : listReelSymbol[(place - Laid) % listReelSymbol.Length];
}
