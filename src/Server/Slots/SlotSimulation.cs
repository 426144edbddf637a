using System.Globalization;

namespace Server;

/// <summary>Plays a machine many times over and counts what a player gets back and how often.</summary>
public sealed class SlotSimulation
{
    /// <summary>The work is cut into so many runs whatever the computer, so that a seed always gives the same figures.</summary>
    private const int Runs = 16;

    /// <summary>A feature of more rounds than this never ends.</summary>
    private const int MostRounds = 5_000;

    /// <summary>The spins of a sample; a bought one varies far less in proportion to its price.</summary>
    private const int PlainSample = 60_000, BoughtSample = 1_000;

    private static readonly int[] Tiers = [3, 5, 10, 30, 50, 100, 1000];

    private readonly Dictionary<string, (long Entered, long Rounds, long Won)> games = [];
    private readonly Dictionary<string, long> marks = [];
    private readonly long[] tiers = new long[Tiers.Length];
    private long spins, hits, features, staked, won, most;
    private double squares;

    /// <summary>What came back of the stakes, in digits enough to tell a single small win more.</summary>
    public double Return => Math.Round((double)won / staked, 7);

    /// <summary>What a record keeps of it.</summary>
    public SlotFigures Figures
    {
        get
        {
            var back = (double)won / staked;
            var deviation = Math.Sqrt(Math.Max(0, squares / spins - back * back));
            return new(spins, Math.Round(back, 4), Math.Round(deviation, 2), Math.Round(Every(hits), 2), Math.Round(Every(features), 1));
        }
    }

    /// <summary>Plays so many paid spins, each with all that follows from it, on all processors.</summary>
    public static SlotSimulation Run(SlotMachine machine, long spins, int seed, SlotOffer? offer = null)
    {
        var runs = new SlotSimulation[Runs];
        // Without a bound it takes every thread that the pool adds, and sockets in the same process stand still.
        Parallel.For(0, Runs, new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, index =>
        {
            var run = runs[index] = new();
            var draw = new SlotDraw(new Random(seed * Runs + index));
            var order = new SlotOrder(machine.Theme.Bets[0], offer);
            for (long spin = index; spin < spins; spin += Runs)
                run.PlayToEnd(machine, order, draw);
        });
        return runs.Aggregate((sum, run) => sum.Add(run));
    }

    /// <summary>Plays the short run that the tests repeat: its return is the same on every computer, until the rules change.</summary>
    public static SlotSimulation Sample(SlotMachine machine, SlotOffer? offer = null) =>
        Run(machine, offer is null ? PlainSample : BoughtSample, seed: 7, offer);

    /// <summary>The figures for the eyes of whoever tunes the machine.</summary>
    public override string ToString()
    {
        var (_, back, deviation, winEvery, featureEvery) = Figures;
        List<FormattableString> lines =
        [
            $"{spins:N0} spins: return {back:P2} ± {2 * deviation / Math.Sqrt(spins):P2}",
            $"  a win every {winEvery:0.00} spins, a feature every {featureEvery:0.#}, at most {most:N0} bets",
        ];
        foreach (var (game, (entered, rounds, paid)) in games.OrderBy(game => game.Key, StringComparer.Ordinal))
            lines.Add($"  {game,-20} 1 in {Every(entered),-8:0.#} {(double)rounds / entered,5:0.0} rounds, {(double)paid / staked,8:P2}");
        foreach (var (mark, count) in marks.OrderBy(mark => mark.Key, StringComparer.Ordinal))
            lines.Add($"  {mark,-20} 1 in {Every(count):0.#}");
        lines.Add($"  from {string.Join(", ", Tiers)} bets on: 1 in {string.Join(", ", tiers.Select(count => (long)Every(count)))}");
        return string.Join('\n', lines.Select(line => line.ToString(CultureInfo.InvariantCulture)));
    }

    private double Every(long count) => count == 0 ? 0 : (double)spins / count;

    private void PlayToEnd(SlotMachine machine, SlotOrder order, SlotDraw draw)
    {
        var progress = new SlotProgress();
        var rounds = 0;
        for (var before = ""; rounds == 0 || !progress.InBase; rounds++)
        {
            if (rounds == MostRounds)
                throw new InvalidOperationException($"The game \"{progress.Next}\" doesn't end.");
            var game = progress.Next;
            var round = machine.PlayBlind(progress, order, draw);
            Count(game, (game == before ? 0 : 1, 1, round.Won));
            foreach (var win in round.Data.spinResult!.spin?.winPayLine ?? [])
                if (win.Desc is { } mark)
                    marks[mark] = marks.GetValueOrDefault(mark) + 1;
            before = game;
            progress = round.Progress;
        }
        var bets = progress.Won / (order.LineBet * machine.Theme.LineCount);
        spins++;
        hits += progress.Won > 0 || rounds > 1 ? 1 : 0;
        features += rounds > 1 ? 1 : 0;
        staked += progress.Staked;
        won += progress.Won;
        most = Math.Max(most, bets);
        squares += Math.Pow((double)progress.Won / progress.Staked, 2);
        for (var tier = 0; tier < Tiers.Length && bets >= Tiers[tier]; tier++)
            tiers[tier]++;
    }

    private void Count(string game, (long Entered, long Rounds, long Won) more)
    {
        var (entered, rounds, paid) = games.GetValueOrDefault(game);
        games[game] = (entered + more.Entered, rounds + more.Rounds, paid + more.Won);
    }

    private SlotSimulation Add(SlotSimulation other)
    {
        foreach (var (game, counts) in other.games)
            Count(game, counts);
        foreach (var (mark, count) in other.marks)
            marks[mark] = marks.GetValueOrDefault(mark) + count;
        for (var tier = 0; tier < tiers.Length; tier++)
            tiers[tier] += other.tiers[tier];
        spins += other.spins;
        hits += other.hits;
        features += other.features;
        staked += other.staked;
        won += other.won;
        most = Math.Max(most, other.most);
        squares += other.squares;
        return this;
    }
}
