namespace Client.Slots;

/// <summary>A symbol of a <see cref="FallingReel"/>.</summary>
public abstract class FallingSymbol(SlotMachine machine, int symbolId) : Symbol(machine, symbolId)
{
    /// <summary>It has to bounce when it lands.</summary>
    public bool Drop { get; set; }

    /// <summary>It was the first of its reel to fall, in this drop or an earlier one of the spin.</summary>
    public bool DropFirst { get; set; }

    /// <summary>It came for this phase and has not landed yet.</summary>
    public bool NewSymbol { get; set; }

    /// <summary>Its latest bounce.</summary>
    public Tween? Bounce { get; private set; }

    /// <summary>Its fall has ended.</summary>
    public void MoveEndBounce()
    {
        if (!Drop) return;
        Bounce?.Cancel();
        Bounce = PlayBounce().Then(() => Drop = false);
    }

    public override void ResetAnimation()
    {
        CancelTweens();
        Bounce?.Cancel(finish: true);
        base.ResetAnimation();
        Drop = DropFirst = NewSymbol = false;
    }

    /// <summary>Moves its body as it lands, and leaves it at rest.</summary>
    protected abstract Tween PlayBounce();
}
