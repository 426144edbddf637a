using System.Globalization;

namespace Server;

/// <summary>What a room remembers of its hands.</summary>
/// <param name="game">What is played there.</param>
/// <param name="usual">How often each hand wins in general, in percent; none for a game that shows no rates.</param>
public sealed class RoomRecords(CardGame game, double[] usual)
{
    private const int Recent = 5;

    /// <summary>The usual rate counts as so many hands shown here: a few lucky ones must not overturn it.</summary>
    private const int UsualWeight = 2000;

    private readonly HashSet<string> players = [];
    private readonly Queue<RecentGameData> recent = [];
    private readonly (int Shown, int Won)[] grades = new (int, int)[game.Grades.Length];
    private long pots, highest;

    public int Games { get; private set; }

    /// <summary>Counts a finished hand.</summary>
    public void Add(CardHand hand)
    {
        Games++;
        pots += hand.Pot;
        highest = Math.Max(highest, hand.Pot);
        foreach (var seat in hand.Seats) players.Add(seat.Player);
        var best = hand.GivenUp ? HandNames.GiveUp : hand.Judge(hand.Winners[0]).Grade;
        recent.Enqueue(new() { GameIdx = Games, IsGiveupWin = hand.GivenUp, Hand = best });
        if (recent.Count > Recent) recent.Dequeue();
        if (hand.GivenUp) return;
        foreach (var seat in hand.Live)
        {
            ref var grade = ref grades[hand.Judge(seat).Grade];
            grade = (grade.Shown + 1, grade.Won + (hand.Winners.Contains(seat) ? 1 : 0));
        }
    }

    public GameRoomData Data => new()
    {
        TotalPlayGames = Games,
        TotalPlayers = players.Count,
        AveragePotMoney = Games == 0 ? 0 : pots / Games,
        MaxPotMoney = highest,
        RecentGame = [.. recent],
    };

    /// <summary>How often each hand won when it was shown, in percent.</summary>
    public WinHandInfo[] WinHandRates => [.. usual.Select((rate, grade) => new WinHandInfo
    {
        Hand = game.Grades[grade],
        Rate = ((rate * UsualWeight + 100 * grades[grade].Won) / (UsualWeight + grades[grade].Shown))
            .ToString("0.0", CultureInfo.InvariantCulture),
    })];
}
