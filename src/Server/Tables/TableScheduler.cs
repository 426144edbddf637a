using System.Collections.Concurrent;

namespace Server;

/// <summary>
/// The one clock and thread of all tables: everything about them runs here, one action after another, each at its time.
/// Who gives the server a clock of his own runs it by hand after moving the clock.
/// </summary>
/// <remarks>
/// The clock stands still while the machine sleeps, and when somebody sets the server's: nobody at a table could act in that time.
/// </remarks>
/// <param name="time">The server's clock.</param>
/// <param name="log">Takes what went wrong in an action; the others run on.</param>
public sealed class TableScheduler(TimeProvider time, Action<string> log) : IDisposable
{
    /// <summary>An action that is due later; cancelling it is enough to forget it.</summary>
    public sealed class Appointment
    {
        internal Action? Action;
        public void Cancel() => Action = null;
    }

    /// <summary>No action is so late on a machine that is awake.</summary>
    private const long Jump = 3_000;

    /// <summary>The thread looks at the clock at least so often, as it may be set back.</summary>
    private const int LongestWait = 1_000;

    private readonly PriorityQueue<Appointment, (long Time, long Order)> due = new();
    private readonly ConcurrentQueue<Action> posted = new();
    private readonly AutoResetEvent wake = new(false);
    private readonly CancellationTokenSource stop = new();
    private Thread? thread;
    private long order, looked = time.GetUtcNow().ToUnixTimeMilliseconds(), jumped;

    /// <summary>Nothing else will run any more.</summary>
    public event Action? Ended;

    /// <summary>The tables' clock in Unix milliseconds.</summary>
    public long Now => time.GetUtcNow().ToUnixTimeMilliseconds() - Volatile.Read(ref jumped);

    /// <summary>The server's clock in local time, by which days begin.</summary>
    public DateTimeOffset LocalNow => time.GetLocalNow();

    /// <summary>When the next appointment is due; none gives null.</summary>
    public long? Next => due.TryPeek(out _, out var first) ? first.Time : null;

    /// <summary>Runs an action at a time. Only from the tables' own thread.</summary>
    public Appointment At(long moment, Action action)
    {
        var appointment = new Appointment { Action = action };
        due.Enqueue(appointment, (moment, order++));
        return appointment;
    }

    /// <summary>Runs an action after some milliseconds. Only from the tables' own thread.</summary>
    public Appointment After(long delay, Action action) => At(Now + delay, action);

    /// <summary>Hands an action over from any thread.</summary>
    public void Post(Action action)
    {
        posted.Enqueue(action);
        wake.Set();
    }

    /// <summary>Runs all that was posted and all that is due by now.</summary>
    public void RunDue()
    {
        LeaveOutJump();
        while (posted.TryDequeue(out var action)) Run(action);
        while (due.TryPeek(out var appointment, out var first) && first.Time <= Now)
        {
            due.Dequeue();
            if (appointment.Action is { } action) Run(action);
        }
    }

    /// <summary>Runs everything on a thread of its own from now on.</summary>
    public void Start()
    {
        thread = new(Work) { Name = "tables", IsBackground = true };
        thread.Start();
    }

    /// <summary>Waits for the running action and ends the thread.</summary>
    public void Dispose()
    {
        stop.Cancel();
        wake.Set();
        thread?.Join();
        if (Ended is { } last) Run(last);
    }

    private void Work()
    {
        while (!stop.IsCancellationRequested)
        {
            RunDue();
            wake.WaitOne((int)Math.Clamp((Next ?? long.MaxValue) - Now, 0, LongestWait));
        }
    }

    private void LeaveOutJump()
    {
        var now = Now;
        if (now < looked || now - Next > Jump) Volatile.Write(ref jumped, jumped + now - looked);
        looked = Now;
    }

    private void Run(Action action)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            log($"A table failed: {error}");
        }
    }
}
