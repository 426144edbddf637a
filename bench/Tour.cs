using System.Diagnostics;
using System.Text.Json;
using Engine;
using Work.Films;

namespace Bench;

/// <summary>What one visit of a place has measured.</summary>
/// <param name="Place">Its name.</param>
/// <param name="Memory">The most megabytes that the process held meanwhile.</param>
internal sealed record Visit(string Place, long Memory)
{
    /// <summary>Seconds.</summary>
    public double Opening { get; init; }

    public FrameCosts? Frames { get; init; }

    /// <summary>The slowest frame of a feature, in milliseconds of own work.</summary>
    public double? Feature { get; init; }

    public RestCosts? Rest { get; init; }
    public Estimate Ratio { get; init; }
    public int Quads { get; init; }
    public int Calls { get; init; }

    /// <summary>Megabytes back in the lobby.</summary>
    public long MemoryAfter { get; init; }
}

/// <summary>One run of the game from place to place, in a process of its own: it has loaded and compiled what a player's has.</summary>
internal sealed class Tour(Film film)
{
    public const string Option = "--tour";

    public const int Width = 1280, Height = 720;

    public static readonly string Size = $"{Width}x{Height}";

    private readonly Meter meter = new(film);

    private enum Round { Cold, Warm, Again }

    /// <summary>Starts the process and hears its visits. A cold tour goes round once; a warm one twice.</summary>
    public static List<Visit> Take(bool warm, string cache, IEnumerable<Place> places)
    {
        string[] arguments = [typeof(Tour).Assembly.Location, Option, $"{warm}", cache, .. places.Select(place => place.Name)];
        using var process = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        var visits = new List<Visit>();
        while (process.StandardOutput.ReadLine() is { } line)
        {
            if (!line.StartsWith('{')) continue;
            visits.Add(JsonSerializer.Deserialize<Visit>(line)!);
            Console.Error.Write('.');
        }
        process.WaitForExit();
        return process.ExitCode == 0 ? visits : throw new InvalidOperationException($"A tour failed after {visits.Count} visits.");
    }

    /// <summary>What that process does.</summary>
    public static int Go(bool warm, string cache, IReadOnlyList<Place> places)
    {
        WarmStart.Begin(cache);
        VirtualScreen.Open(Width, Height);
        using var film = new Film(FilmOptions.Read(["--size", Size]), cache);
        var tour = new Tour(film);
        foreach (var place in places) tour.Visit(place, warm ? Round.Warm : Round.Cold);
        foreach (var place in warm ? places : []) tour.Visit(place, Round.Again);
        film.ReadLog();
        return film.Faults == 0 ? 0 : 1;
    }

    private void Visit(Place place, Round round)
    {
        using var memory = new MemoryWatch();
        place.Approach(film);
        var visit = new Visit(place.Name, 0) { Opening = meter.Time(place.Open) };
        place.Fill(film);
        // The second round finds the machines in the middle of their features.
        if (round != Round.Again) visit = visit with { Frames = meter.Frames(place.Play) };
        if (round == Round.Warm && place.Rests) visit = visit with { Rest = meter.Rest() };
        place.Pose(film);
        var painter = film.Window.Painter;
        if (round == Round.Warm) visit = visit with { Ratio = meter.Ratio(), Quads = painter.Quads, Calls = painter.Batches.Count };
        if (place.HasFeature) visit = visit with { Feature = meter.Frames(place.PlayFeature).Worst };
        place.Leave(film);
        var most = memory.Most;
        // What is left then does not depend on when the collector last ran, nor on how far the lobby's pictures have come.
        film.Window.Gather(TimeSpan.FromMinutes(1));
        Heaps.Sweep();
        Console.WriteLine(JsonSerializer.Serialize(visit with { Memory = most, MemoryAfter = MemoryWatch.Now }));
    }
}
