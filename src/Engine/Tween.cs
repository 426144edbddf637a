namespace Engine;

/// <summary>A change over time. It belongs to a node, goes on while that node is hidden and ends with it.</summary>
/// <remarks>Made by the node: <c>card.MoveTo(place, 0.3).With(Ease.OutQuad).Then(Land)</c>. Routines can wait for it.</remarks>
public sealed class Tween : Ending
{
    private readonly Action<float> apply;
    private double seconds;
    private double begin;
    private Func<float, float> ease = Ease.Linear;
    private Action? starting;
    private Action? then;
    private Action<float>? eachFrame;
    private int passes = 1;
    private bool back;
    private bool begun;

    internal Tween(Node owner, double seconds, Action? prepare, Action<float> apply)
    {
        Owner = owner;
        this.seconds = Math.Max(seconds, 0);
        this.apply = apply;
        starting = prepare;
        begin = owner.App.Clock.Moment;
    }

    internal Node Owner { get; }

    /// <summary>It stands in the list of running tweens, which an ended one leaves only at the next step.</summary>
    internal bool Listed { get; set; }

    /// <summary>Any function of 0..1, such as <see cref="Ease.OutBack"/> or a curve's <see cref="Curve.At"/>; linear without one.</summary>
    public Tween With(Func<float, float> easing)
    {
        ease = easing;
        return this;
    }

    /// <summary>Waits before it begins; where it starts from is read then.</summary>
    public Tween Delay(double time)
    {
        begin += time;
        return this;
    }

    /// <summary>Runs when the motion begins, after the delay.</summary>
    public Tween AtStart(Action action)
    {
        starting += action;
        return this;
    }

    /// <summary>Runs every frame with the eased share of the way.</summary>
    public Tween EachFrame(Action<float> action)
    {
        eachFrame += action;
        return this;
    }

    /// <summary>Runs when it has arrived; not when it is cancelled.</summary>
    public Tween Then(Action action)
    {
        then += action;
        return this;
    }

    /// <summary>Plays several times, for ever without a number.</summary>
    public Tween Repeat(int times = int.MaxValue)
    {
        passes = times;
        return this;
    }

    /// <summary>Goes there and back, for ever without a number; each way counts as one pass.</summary>
    public Tween PingPong(int times = int.MaxValue)
    {
        passes = times;
        back = true;
        return this;
    }

    /// <summary>Cancels it and begins it anew, with all its actions: what moves frame after frame so makes no garbage.</summary>
    /// <remarks>Not from one of its own actions.</remarks>
    public Tween Again(double time)
    {
        Cancel();
        Reopen();
        seconds = Math.Max(time, 0);
        begin = Owner.App.Clock.Moment;
        begun = false;
        return Owner.Attend(this);
    }

    /// <summary>Ends it where it is; with <paramref name="finish"/> it jumps to its end and runs its end action.</summary>
    public void Cancel(bool finish = false)
    {
        if (Ended) return;
        if (finish)
        {
            Begin();
            Apply(EndShare);
            then?.Invoke();
        }
        End();
    }

    private float EndShare => back && passes != int.MaxValue && passes % 2 == 0 ? 0 : 1;

    internal void Step(Clock clock)
    {
        var now = clock.Time;
        if (Ended || now < begin) return;
        Begin();
        // Without a length there is nothing to repeat.
        var pass = seconds <= 0 ? passes : (now - begin) / seconds;
        if (pass >= passes || seconds <= 0)
        {
            clock.Moment = seconds <= 0 || passes == int.MaxValue ? begin : begin + seconds * passes;
            Apply(EndShare);
            if (!Ended) then?.Invoke();
            End();
            clock.Moment = now;
            return;
        }
        var whole = Math.Floor(pass);
        var share = (float)(pass - whole);
        Apply(back && whole % 2 == 1 ? 1 - share : share);
    }

    protected override void OnEnd() => Owner.Forget(this);

    private void Begin()
    {
        if (begun) return;
        begun = true;
        starting?.Invoke();
    }

    private void Apply(float share)
    {
        var eased = ease(share);
        apply(eased);
        eachFrame?.Invoke(eased);
    }
}

/// <summary>All running tweens of a game.</summary>
internal sealed class Tweens(App app)
{
    private readonly List<Tween> running = [];

    /// <summary>How many have been made.</summary>
    internal long Begun { get; set; }

    internal void Add(Tween tween)
    {
        if (!tween.Listed) running.Add(tween);
        tween.Listed = true;
    }

    internal void Step()
    {
        // Tweens that begin during the step are at the end of the list and take over the time that is left.
        var kept = 0;
        for (var i = 0; i < running.Count; i++)
        {
            var tween = running[i];
            try
            {
                tween.Step(app.Clock);
            }
            catch (Exception error)
            {
                app.Log.Error($"A tween of {tween.Owner.Path} failed", error);
                tween.Cancel();
            }
            tween.Listed = !tween.Ended;
            if (tween.Listed) running[kept++] = tween;
        }
        running.RemoveRange(kept, running.Count - kept);
    }
}
