using System.Globalization;
using System.Text;

namespace Server;

/// <summary>Plays a machine many times over and counts what a player gets back and how often.</summary>
public sealed class SlotSimulation
{
    private readonly Dictionary<string, (long Entered, long Rounds, long Won)> games = [];
    private readonly long[] tiers = new long[5];
    private long spins, hits, staked, won, mega;

    /// <summary>What comes back of the stakes.</summary>
    public double Return => (double)won / staked;

    /// <summary>The share of paid spins that win something, features included.</summary>
    public double HitRate => (double)hits / spins;

    /// <summary>The share of paid spins that lead straight into a game of the machine.</summary>
    public double Rate(string game) => games.TryGetValue(game, out var count) ? (double)count.Entered / spins : 0;

    /// <summary>Plays so many paid spins, each with all that follows from it.</summary>
    public static SlotSimulation Run(SlotMachine machine, int spins, int seed, bool bought = false)
    {
        var result = new SlotSimulation();
        var draw = new SlotDraw(new Random(seed));
        var order = new SlotOrder(machine.Theme.Bets[0], bought);
        var progress = new SlotProgress();
        while (result.spins < spins || progress.Next != GAME_TYPE_BASE)
        {
            var game = progress.Next;
            var round = machine.Play(progress, order, draw);
            result.Count(game, round);
            progress = round.Progress;
        }
        return result;
    }

    private void Count(string game, SlotRound round)
    {
        var count = games.GetValueOrDefault(game);
        games[game] = count with { Rounds = count.Rounds + 1, Won = count.Won + round.Data.winningCoin };
        staked += round.Data.betCoin;
        won += round.Data.winningCoin;
        if (game == GAME_TYPE_BASE)
        {
            spins++;
            if (round.Data.winningCoin > 0 || round.Progress.Next != GAME_TYPE_BASE)
                hits++;
            if (round.Progress.Next is var next && next != game)
                games[next] = games.GetValueOrDefault(next) is var entered ? entered with { Entered = entered.Entered + 1 } : default;
            var bets = round.Data.winningCoin / round.Data.slotState!.totalBet;
            if (bets >= 3)
                tiers[bets < 5 ? 0 : bets < 10 ? 1 : bets < 30 ? 2 : bets < 50 ? 3 : 4]++;
        }
        if (round.Data.spinResult!.respin is { Mega: > 0 })
            mega++;
    }

    /// <summary>The figures for the eyes of whoever tunes the machine.</summary>
    public override string ToString()
    {
        var text = new StringBuilder(string.Create(CultureInfo.InvariantCulture,
            $"{spins} spins: return {Return:P2}, a win every {1 / HitRate:0.00} spins\n"));
        foreach (var (game, count) in games)
            text.Append(CultureInfo.InvariantCulture,
                $"  {game,-20} {(count.Entered == 0 ? "" : $"1 in {spins / count.Entered}"),8}, gives back {(double)count.Won / staked,7:P2} in {count.Rounds} rounds\n");
        text.Append(CultureInfo.InvariantCulture, $"  base wins of 3, 5, 10, 30, 50 bets: 1 in {string.Join(", ", tiers.Select(tier => tier == 0 ? "-" : $"{spins / tier}"))}");
        return mega == 0 ? text.ToString() : text.Append(CultureInfo.InvariantCulture, $"\n  full respin grid: 1 in {spins / mega}").ToString();
    }
}
