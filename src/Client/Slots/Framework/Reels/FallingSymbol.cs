using Client.Ui.ZOLT;

namespace Client.Slots;

/// <summary>A symbol of a <see cref="FallingReel"/>.</summary>
public abstract class FallingSymbol(SlotMachine machine, int symbolId) : Symbol(machine, symbolId)
{
    private TweenBase? tween;
    private Tween? fall;
    private (float From, float To, Action<FallingSymbol>? Landed) way;

    /// <summary>It has to bounce when it lands.</summary>
    public bool Drop { get; set; }

    /// <summary>It was the first of its reel to fall, in this drop or an earlier one of the spin.</summary>
    public bool DropFirst { get; set; }

    /// <summary>It came for this phase and has not landed yet.</summary>
    public virtual bool NewSymbol { get; set; }

    /// <summary>Its latest bounce.</summary>
    public Routine? Bounce { get; private set; }

    /// <summary>Lets it fall in place of all its tweens. Every frame of a drop begins some fall, so each symbol has one for all.</summary>
    public Tween FallTo(float y, double seconds, Action<FallingSymbol>? landed)
    {
        CancelTweens();
        way = (Y, y, landed);
        return fall = fall?.Again(seconds)
            ?? Animate(seconds, share => Y = way.From + (way.To - way.From) * share).Then(() => way.Landed?.Invoke(this));
    }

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
