using Client.Ui.ZOLT;

namespace Client.Slots;

/// <summary>A symbol of a <see cref="FallingReel"/>.</summary>
public abstract class FallingSymbol(SlotMachine machine, int symbolId) : Symbol(machine, symbolId)
{
    private TweenBase? tween;

    /// <summary>It has to bounce when it lands.</summary>
    public bool Drop { get; set; }

    /// <summary>It was the first of its reel to fall, in this drop or an earlier one of the spin.</summary>
    public bool DropFirst { get; set; }

    /// <summary>It came for this phase and has not landed yet.</summary>
    public bool NewSymbol { get; set; }

    /// <summary>Its latest bounce.</summary>
    public Routine? Bounce { get; private set; }

    /// <summary>Its fall has ended.</summary>
    public void MoveEndBounce()
    {
        if (Drop) PlayBounce();
    }

    public override void ResetAnimation()
    {
        CancelTweens();
        tween?.Stop();
        tween?.OnUpdate(1);
        base.ResetAnimation();
        Drop = DropFirst = NewSymbol = false;
    }

    /// <summary>What moves its body as it lands, set to the present pace.</summary>
    protected abstract TweenBase TuneBounce();

    private void PlayBounce()
    {
        tween = TuneBounce();
        tween.m_OnCompleat ??= OnCompleteBounce;
        Bounce = tween.Play();
    }

    private void OnCompleteBounce() => Drop = false;
}
