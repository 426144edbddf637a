/*
 * Estimates how often each grade of hand wins, by dealing a million hands to four players in each
 * of two games, and writes the rates as JSON into the content. Run gives Rates a way to play one
 * hand to its value and a way to grade that value; Rates deals, counts and formats the rows.
 */
using System.Globalization;
using Server;

namespace Work.Tables;

/// <summary>Finds out how often each hand wins, by dealing many.</summary>
public sealed class WinRatesCommand : ICommand
{
    private const int Players = 4, Deals = 1_000_000, Exchanges = 3;

    public string Name => "win-rates";

    public string Summary => "deals a million hands of each classic game and writes how often each grade wins";

    public string Help => """
        ./work win-rates
        Four players stay to the end of each hand; in Baduki they exchange as the bots do. Writes content/tables/win_rates.json.
        """;

    public int Run(string[] arguments)
    {
        // The fixed seed makes runs repeatable. Both games draw from this one generator, poker
        // first, so changing its deals also shifts the Baduki figures.
        var chance = new Random(1);
        string[] rows =
        [
            .. Rates(GameType.Poker7, chance, PlayPoker, value => (int)Poker7Rank.Grade(value)),
            .. Rates(GameType.Baduki, chance, PlayBaduki, value => (int)BadukiRank.Grade(value)),
        ];
        File.WriteAllText(Path.Combine(Workshop.Content, "tables", "win_rates.json"), $"[\n{string.Join(",\n", rows)}\n]\n");
        return 0;
    }

    private static IEnumerable<string> Rates(GameType game, Random chance, Func<Deck, int> play, Func<int, int> grade)
    {
        var names = CardGame.All[game].Grades;
        var shown = new int[names.Length];
        var won = new int[names.Length];
        for (var deal = 0; deal < Deals; deal++)
        {
            var deck = new Deck(chance);
            // All four hands come from the same deck, one after the other, so no card is dealt to
            // two players at once.
            int[] values = [.. Enumerable.Range(0, Players).Select(_ => play(deck))];
            foreach (var value in values)
            {
                shown[grade(value)]++;
                // Equal best hands each count as a win: values 9, 9, 5, 2 add two. A grade shown
                // 400 times and won 100 times gets 25.0, and one never shown gets 0.0, as the
                // divisor is at least 1.
                if (value == values.Max()) won[grade(value)]++;
            }
        }
        return names.Select((name, i) => string.Create(CultureInfo.InvariantCulture,
            $$"""  {"GT": {{(int)game}}, "HAND": "{{name}}", "RATE": {{100.0 * won[i] / Math.Max(shown[i], 1):0.0#}}}"""));
    }

    private static CardType[] Draw(Deck deck, int count) => [.. Enumerable.Range(0, count).Select(_ => deck.Draw())];

    private static int PlayPoker(Deck deck) => Poker7Rank.Value(CardSet.Of(Draw(deck, 7)));

    private static int PlayBaduki(Deck deck)
    {
        var cards = Draw(deck, 4);
        // Counts down 3, 2, 1, so Away is told how many exchanges remain, the present one
        // included.
        for (var left = Exchanges; left > 0; left--)
        {
            var away = BadukiOdds.Away(cards, left);
            // New cards are drawn before the old ones go to Discard, so an exchange cannot hand
            // back what was just thrown away.
            cards = [.. cards.Except(away), .. Draw(deck, away.Length)];
            foreach (var card in away) deck.Discard(card);
        }
        return BadukiRank.Value(cards);
    }
}
