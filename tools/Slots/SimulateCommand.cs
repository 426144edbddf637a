/*
 * Measures a slot machine by playing it: the record is read from the content, built into a
 * machine, and run once for plain spins and once for each offer. Each run prints its report at
 * once, and its figures are gathered for the "measured" block printed at the end.
 */
using System.Globalization;
using System.Text.Json;
using Server;

namespace Work;

/// <summary>Plays a slot machine's record as it lies in the content, for whoever tunes it.</summary>
public sealed class SimulateCommand : ICommand
{
    private const long DefaultSpins = 2_000_000;

    /// <summary>Plain spins for each bought one: a bought feature varies far less in proportion to its price.</summary>
    private const int SpinsToBought = 20;

    public string Name => "simulate";

    public string Summary => "plays a slot machine millions of times, and tells what comes back and how often wins and features come";

    public string Help => $"""
        ./work simulate ID [SPINS] [SEED]

        Plays SPINS plain spins ({DefaultSpins:N0} by default) of the machine with this id in the catalogue, then each of its offers.
        The record is read from content/machines as it is now. Its last lines are the record's "measured": copy them there
        from a run that tells each return to ± 0.8 % or better; ten million spins mostly do.
        """;

    public int Run(string[] arguments)
    {
        var entry = SlotCatalogue.Find(arguments.FirstOrDefault())
            ?? throw new UsageError($"Name a machine: {string.Join(", ", SlotCatalogue.Machines.Select(entry => entry.Id))}.");
        var spins = Number(arguments, 1, DefaultSpins);
        var seed = (int)Number(arguments, 2, 1);
        var theme = Read(entry);
        var machine = SlotMachines.Build(entry, theme);
        var measured = new List<string>();
        // The null put in front stands for plain spins, so they come first and the offers follow
        // in the record's order.
        foreach (var offer in theme.Offers.Prepend(null))
        {
            // The default of 2,000,000 plain spins gives 100,000 bought ones. Below 20 the
            // division yields 0, so at least one is played.
            var simulation = SlotSimulation.Run(machine, offer is null ? spins : Math.Max(1, spins / SpinsToBought), seed, offer);
            Console.WriteLine($"{(offer is null ? "Plain" : $"Bought for {offer.Price} bets")}, {simulation}\n");
            var figures = simulation.Figures with { Sample = SlotSimulation.Sample(machine, offer).Return };
            // The compact JSON gets a space after each colon and comma: {"a":1,"b":2} becomes
            // {"a": 1, "b": 2}.
            measured.Add(JsonSerializer.Serialize(figures, JsonSerializerOptions.Web).Replace(":", ": ").Replace(",", ", "));
        }
        Console.WriteLine($"  \"measured\": [\n    {string.Join(",\n    ", measured)}\n  ],");
        return 0;
    }

    /// <summary>
    /// A missing file or broken JSON is told in one line as a usage error; other failures pass
    /// through with their trace.
    /// </summary>
    private static SlotTheme Read(SlotEntry entry)
    {
        try
        {
            return SlotTheme.Parse(File.ReadAllText(Path.Combine(Workshop.Content, "machines", entry.Theme + ".json")), entry.Id);
        }
        catch (Exception error) when (error is FileNotFoundException or JsonException)
        {
            throw new UsageError($"The record of {entry.Theme}: {error.Message}");
        }
    }

    /// <summary>
    /// Only a missing argument takes the default; one that is there but is 0, negative or no number
    /// is an error.
    /// </summary>
    private static long Number(string[] arguments, int place, long absent) =>
        place >= arguments.Length ? absent
        : long.TryParse(arguments[place], CultureInfo.InvariantCulture, out var number) && number > 0 ? number
        : throw new UsageError($"\"{arguments[place]}\" is no number above 0.");
}
