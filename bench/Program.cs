/*
 * Picks one of three jobs by the arguments: a tour of places, the answer times alone, or the full
 * report. It exits with 2 for an unknown place, with 1 if Report.Print finds a strict figure
 * missed, and otherwise with 0.
 */
using Bench;

// Plays the fullest screens of the real game and tells what they cost; docs/speed.md explains the table.
if (args is [Tour.Option, var warm, var folder, .. var names]) return Tour.Go(bool.Parse(warm), folder, Places(names));
if (args is ["answers"]) return TellAnswers(Path.Combine(Path.GetTempPath(), $"bench-answers-{Environment.UserName}"));
if (args.Except(Place.All.Select(place => place.Name)).Any())
{
    Console.Error.WriteLine($"Name some rows, or none for all: {string.Join(' ', Place.All.Select(place => place.Name))}");
    return 2;
}
var cache = Directory.CreateTempSubdirectory("bench-");
try
{
    var places = Places(args);
    var cold = Tour.Take(warm: false, cache.FullName, places);
    var twice = Tour.Take(warm: true, cache.FullName, places);
    Console.Error.WriteLine();
    // The second tour's list holds two rounds, one after the other: with three places, the second
    // place has its visits at 1 and 4.
    var reached = Report.Print([.. cold.Select((visit, i) => new Row(visit, twice[i], twice[places.Count + i]))]);
    TellAnswers(cache.FullName);
    Console.WriteLine(Start.Measure(cache.FullName));
    return reached ? 0 : 1;
}
finally
{
    // Runs after a failure too, and only once the last measurements have used the folder.
    cache.Delete(true);
}

static int TellAnswers(string cache)
{
    Console.WriteLine("\nFrom the press to its answer on the screen, the median of fifteen:");
    foreach (var line in Answers.Measure(cache)) Console.WriteLine(line);
    return 0;
}

// Every way leads through the lobby.
static List<Place> Places(string[] names) =>
    [.. Place.All.Where((place, i) => i == 0 || names.Length == 0 || names.Contains(place.Name))];
