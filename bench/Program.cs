using System.Diagnostics;
using Bench;
using Client;
using Client.Start;
using Engine;
using Raylib_cs;

// Draws a busy screen by the engine and the same quads by Raylib's own calls, in turns, and tells what each costs.
const int Warmup = 200, Rounds = 400;

var folder = Path.Combine(Path.GetTempPath(), "bench-" + Environment.UserName);
using var app = new App(folder, new Clock(() => DateTime.Now), 1);
Game.Prepare(app, new ClientOptions());
using var window = new Window(app, 1138, 640, "bench") { Unlimited = true };
var figures = app.Content.In("figures/").Where(name => name.EndsWith(".svg", StringComparison.Ordinal)).Select(name => name["figures/".Length..^".svg".Length])
    .Where(name => app.Pictures.Figure(name) is { Size.X: < 400, Layers.Count: < 12 }).Take(8).ToList();
var busy = new BusyScreen(figures);
app.Scenes.Load(() => busy);
window.Frame();
window.Frame();
Console.WriteLine($"first frame            {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds,8:0} ms after the start");
window.Settle();
Console.WriteLine($"all pictures           {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds,8:0} ms after the start");

busy.Moves = busy.Counts = true;
var painter = new Painter();
for (int i = 0; i < Warmup; i++) window.Frame();
Console.WriteLine($"screen                 {busy.All<Node>().Count(),8} nodes, {Collect()} quads in {painter.Batches.Count} calls, {figures.Count} kinds of figures");

Measure("at rest", false, false);
Measure("moving", true, false);
Measure("moving and counting", true, true);

busy.Moves = true;
busy.Counts = false;
Collect();
var raw = new RawQuads(painter);
var own = new List<double>();
var other = new List<double>();
for (int round = 0; round < Rounds; round++)
{
    own.Add(Time(() => window.Frame()));
    other.Add(Time(raw.Frame));
}
// The faster half: a busy machine disturbs single frames, not the comparison.
double engine = Quarter(own), plain = Quarter(other);
Console.WriteLine($"whole frame            {engine,8:0.000} ms; the same quads by Raylib's own calls {plain:0.000} ms; ratio {engine / plain:0.00}");
return 0;

int Collect()
{
    app.Stage.Draw(painter);
    return painter.Quads;
}

void Measure(string name, bool moves, bool counts)
{
    (busy.Moves, busy.Counts) = (moves, counts);
    var times = new List<double>(600);
    for (int i = 0; i < Warmup; i++) Work();
    long before = GC.GetAllocatedBytesForCurrentThread();
    for (int i = 0; i < 600; i++) times.Add(Work());
    long bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / 600;
    Console.WriteLine($"{name,-22} {Median(times),8:0.000} ms of own work, {bytes} bytes a frame");
}

double Work()
{
    long start = Stopwatch.GetTimestamp();
    app.Step(1 / 60.0);
    app.Stage.Draw(painter);
    return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
}

static double Time(Action frame)
{
    long start = Stopwatch.GetTimestamp();
    frame();
    return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
}

static double Median(List<double> values) => values.Order().ElementAt(values.Count / 2);

static double Quarter(List<double> values) => values.Order().ElementAt(values.Count / 4);
