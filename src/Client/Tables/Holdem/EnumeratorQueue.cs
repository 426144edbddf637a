using System.Runtime.CompilerServices;

namespace Client.Tables.Holdem;

/// <summary>The steps of a Hold'em table, one after another. While several wait that take their time, the whole game runs faster.</summary>
public sealed class EnumeratorQueue : StepQueue
{
    private const float Fastest = 1.5f;

    private bool playing;

    public EnumeratorQueue() => Name = "queue";

    /// <summary>Appends a step that takes its time; it ends with a frame of its own.</summary>
    public void Play(Func<IEnumerator<Wait>> step, [CallerArgumentExpression(nameof(step))] string name = "")
    {
        TimeScale();
        Add(() => Steps(step()), name);
    }

    /// <summary>The same for what is done at once.</summary>
    public void Play(Action step, [CallerArgumentExpression(nameof(step))] string name = "")
    {
        TimeScale();
        Add(() =>
        {
            step();
            return Steps(null);
        }, name);
    }

    /// <summary>Drops everything, the running step too.</summary>
    public void Drop()
    {
        Clear(true);
        playing = false;
        App.Clock.Scale = 1;
    }

    private IEnumerator<Wait> Steps(IEnumerator<Wait>? step)
    {
        playing = true;
        try
        {
            if (step != null) yield return Wait.For(step);
            yield return Wait.Frame;
        }
        finally
        {
            TimeScale();
            playing = false;
        }
    }

    private void TimeScale()
    {
        App.Clock.Scale = playing || Lasting >= 2 ? Math.Min(Fastest, 1 + Lasting / 5f) : 1;
    }
}
