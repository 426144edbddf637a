using System.Globalization;

namespace Server;

/// <summary>What a room remembers of its hands.</summary>
public sealed class RoomRecords(CardGame game)
{
    private const int Recent = 5;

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
    public WinHandInfo[] WinHandRates => [.. game.Grades.Select((name, grade) => new WinHandInfo
    {
        Hand = name,
        Rate = grades[grade] is { Shown: > 0 } seen ? (100 * seen.Won / seen.Shown).ToString(CultureInfo.InvariantCulture) : "0",
    })];
}
