using System.Diagnostics;
using System.Runtime.InteropServices;
using Client.Net;
using Engine;
using Work.Films;

namespace Bench;

/// <summary>What a stretch of frames cost.</summary>
/// <param name="Median">Milliseconds of own work.</param>
/// <param name="Worst">The same in the slowest frame.</param>
/// <param name="WorstOnCore">The same without the time in which the thread waited, for a core or for anything else.</param>
/// <param name="Bytes">Garbage that comes frame after frame while no text changes.</param>
/// <param name="BytesWithTexts">The same while texts change.</param>
/// <param name="MeanBytes">All garbage, that of beginnings too, shared out over all frames.</param>
/// <param name="MostBytes">All garbage of the frame that made the most.</param>
/// <param name="Clean">The share of frames that made none at all.</param>
internal sealed record FrameCosts(
    double Median, double Worst, double WorstOnCore, long Bytes, long BytesWithTexts, long MeanBytes, long MostBytes, double Clean);

/// <summary>The garbage of the frame that made most while the player did nothing.</summary>
/// <param name="Bytes">Of all frames in which no message came or went.</param>
/// <param name="BytesWithMessages">Of all frames.</param>
internal sealed record RestCosts(long Bytes, long BytesWithMessages);

/// <summary>The median of many turns, and how far the true one may lie from it (nineteen times in twenty).</summary>
internal readonly record struct Estimate(double Value, double Doubt)
{
    public static Estimate Of(List<double> turns)
    {
        turns.Sort();
        int middle = turns.Count / 2, reach = (int)Math.Sqrt(turns.Count);
        return new(turns[middle], (turns[middle + reach] - turns[middle - reach]) / 2);
    }
}

/// <summary>Runs the frames of a film in one of three ways, and measures them.</summary>
internal sealed class Meter
{
    // A beginning (a spin, a popup, a message) makes its objects once. What comes in several frames in a row is made by the frames.
    // Reels start and cards fly a frame apart, so frames that begin a tween, routine or sound count only after half a second.
    private const int InARow = 3, InARowWithBeginnings = 30;

    // So many frames belong to the arrival: what has waited for a place to be uncovered comes in them one after the other.
    private const int Arrival = 30;

    // What is seen for the first time makes its objects, and a banner or a pay line may be long in coming. What repeats is in every rest.
    private const int Rests = 4, RestSeconds = 30;

    // The busier the machine, the more turns it takes to know a ratio. What it comes to has no say in when they end.
    private const int FewestTurns = 16, MostTurns = 60;
    private const double MostDoubt = 0.015;

    private readonly Film film;
    private readonly Action collect;
    private readonly MuteCard card = new();
    private readonly List<Sample> samples = [];

    public Meter(Film film)
    {
        this.film = film;
        collect = () =>
        {
            film.App.Pictures.Step(film.App.Clock.RealTime);
            film.App.Stage.Draw(film.Window.Painter);
        };
        film.Game.Stepper = Unseen;
        film.App.Audio.Open(card);
    }

    private long Begun => film.App.Tweens.Begun + film.App.Routines.Begun + film.App.Audio.Mixer.Begun;

    /// <summary>Seconds that something takes in real time, with every frame shown.</summary>
    public double Time(Action<Film> play)
    {
        var watch = Stopwatch.StartNew();
        var last = TimeSpan.Zero;
        With(play, _ =>
        {
            if (last + TimeSpan.FromSeconds(Film.Frame) - watch.Elapsed is { Ticks: > 0 } rest) Thread.Sleep(rest);
            var before = last;
            last = watch.Elapsed;
            film.Window.Show((last - before).TotalSeconds);
        });
        return watch.Elapsed.TotalSeconds;
    }

    /// <summary>The game's own work: all of a frame up to the finished quads, with the pictures that are sent to the card in it.</summary>
    public FrameCosts Frames(Action<Film> play)
    {
        samples.Clear();
        var texts = Texts();
        var begun = Begun;
        With(play, seconds =>
        {
            LetOthersWork();
            var bytes = GC.GetAllocatedBytesForCurrentThread();
            var core = TimeOnCore();
            var start = Stopwatch.GetTimestamp();
            film.App.Step(seconds, collect);
            var time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            var used = TimeOnCore() - core;
            var made = GC.GetAllocatedBytesForCurrentThread() - bytes;
            var before = (texts, begun);
            texts = Texts();
            begun = Begun;
            samples.Add(new(time, used, made, texts != before.texts, begun != before.begun));
        });
        var times = samples.Select(sample => sample.Time).Order().ToList();
        var settled = samples[Arrival..];
        return new(times[times.Count / 2], times[^1], samples.Max(sample => sample.OnCore),
            Steady(settled.FindAll(sample => !sample.NewText)), Steady(settled), (long)samples.Average(sample => sample.Bytes),
            samples.Max(sample => sample.Bytes), samples.Average(sample => sample.Bytes == 0 ? 1 : 0));
    }

    /// <summary>Leaves the game alone several times, and counts every byte of the quietest.</summary>
    public RestCosts Rest()
    {
        var line = film.App.Service<CommunicationServerIO>();
        var message = false;
        using Subscription sent = line.OnDataSend.Listen(() => message = true), received = line.OnDataReceive.Listen(() => message = true);
        return Enumerable.Range(0, Rests).Select(_ => Once()).MinBy(rest => (rest.Bytes, rest.BytesWithMessages))!;

        RestCosts Once()
        {
            long quiet = 0, all = 0;
            With(film => film.Game.For(RestSeconds), seconds =>
            {
                LetOthersWork();
                message = false;
                var before = GC.GetAllocatedBytesForCurrentThread();
                film.App.Step(seconds, collect);
                var made = GC.GetAllocatedBytesForCurrentThread() - before;
                quiet = Math.Max(quiet, message ? 0 : made);
                all = Math.Max(all, made);
            });
            return new(quiet, all);
        }
    }

    /// <summary>The whole frame that is on the stage now against its quads sent to Raylib directly, in turns.</summary>
    public Estimate Ratio()
    {
        film.Window.Gather(TimeSpan.FromMinutes(1));
        film.Window.Show(0);
        var raw = new RawQuads(film.Window);
        raw.Frame();
        var ratios = new List<double>();
        while (ratios.Count < FewestTurns || ratios.Count < MostTurns && Estimate.Of(ratios).Doubt > MostDoubt)
            ratios.Add(Turn());
        return Estimate.Of(ratios);

        // Neighbours in time meet the same load, and this order favours neither where every second or fourth frame is slower.
        double Turn()
        {
            double own = 0, direct = 0;
            foreach (var kind in "oddodood")
            {
                if (kind == 'o') own += Seconds(() => film.Window.Show(0));
                else direct += Seconds(raw.Frame);
            }
            return own / direct;
        }
    }

    private static double Seconds(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    private static long Steady(List<Sample> frames) =>
        Math.Max(Steady(frames.FindAll(frame => !frame.Begins), InARow), Steady(frames, InARowWithBeginnings));

    private static long Steady(List<Sample> frames, int count) =>
        Enumerable.Range(0, frames.Count - count).Max(first => frames.GetRange(first, count).Min(frame => frame.Bytes));

    private void With(Action<Film> play, Action<double> step)
    {
        film.Game.Stepper = step;
        play(film);
        film.Game.Stepper = Unseen;
    }

    // Frames that nobody measures go by as fast as they can, and bring the same pictures.
    private void Unseen(double seconds)
    {
        LetOthersWork();
        film.App.Step(seconds, collect);
    }

    // The game's clock runs faster than the real one: the other threads get their time between two frames.
    private void LetOthersWork()
    {
        card.Play();
        while (film.App.Pictures.Drawing) Thread.Sleep(1);
    }

    private int Texts()
    {
        var all = new HashCode();
        var nodes = film.App.Stage.Drawn;
        for (var i = 0; i < nodes.Count; i++)
            if (nodes[i] is Label label) all.Add(label.Text);
        return all.ToHashCode();
    }

    private static double TimeOnCore()
    {
        const int threadClock = 3;
        return OperatingSystem.IsLinux() && clock_gettime(threadClock, out var time) == 0 ? time.Seconds * 1e3 + time.Nanos / 1e6 : 0;
    }

    [DllImport("libc")]
    private static extern int clock_gettime(int clock, out Moment time);

    private readonly record struct Moment(long Seconds, long Nanos);

    private readonly record struct Sample(double Time, double OnCore, long Bytes, bool NewText, bool Begins);
}
