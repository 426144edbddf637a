/*
 * Feeds hands written as letters into each kind of baccarat scoreboard and compares the cells it
 * announces with a drawn picture, and reads back the compact text in which past hands travel. Read
 * turns letters into cells, the listeners collect what SetData draws, and Draw turns that
 * collection into letters again, so both sides of a case are plain strings. Describe does the same
 * for parsed hands.
 */
using Client.Tables.Baccarat;
using Road = Client.Tables.Baccarat.BCR_ScoreboardData.TYPE;

namespace Tests;

public sealed class BaccaratRoadTests
{
    /// <summary>Rows from top to bottom; in derived roads "P" is blue and "B" red.</summary>
    [Theory]
    [InlineData(Road.beadPlate, "BBBBBBBB", "BB/BB/B/B/B/B")]
    [InlineData(Road.bigRoad, "BBBBBBBB", "B/B/B/B/B/BBB")]
    [InlineData(Road.bigRoad, "TTPPB", "TB/T/P/P")]
    [InlineData(Road.bigRoad, "PTB", "PB/T")]
    [InlineData(Road.bigRoad, "BBBBBBBPBBBBBB", "BPB/B.B/B.B/B.B/B.BB/BB")]
    [InlineData(Road.bigRoad, "BBBBBBBBBBBBPBBBBBBBBB", "BPB/B.B/B.B/B.BBBBBB/B/BBBBBBB")]
    [InlineData(Road.bigEyeBoy, "BPP", "P", 1)]
    [InlineData(Road.smallRoad, "BPP", "", 0)]
    [InlineData(Road.cockroachPig, "BPP", "", 0)]
    [InlineData(Road.bigEyeBoy, "BBPPBBPP", "B/B/B/B/B", 3)]
    [InlineData(Road.smallRoad, "BBPPBTBPP", "B/B/B", 3)]
    [InlineData(Road.cockroachPig, "BBPPBBPP", "B", 3)]
    [InlineData(Road.bigEyeBoy, "BPPPB", "PBP", 3)]
    [InlineData(Road.bigEyeBoy, "", "", 0)]
    public void RoadsAreLaidOut(Road type, string hands, string picture, int next = 0)
    {
        var road = new BCR_ScoreboardData(type);
        var drawn = new Dictionary<(int, int), BCR_ScoreboardCellData>();
        // Add throws on a position that is already filled, so a road that draws one cell twice in
        // a pass fails here.
        using var draws = road.OnDraw.Listen(draw => drawn.Add((draw.column, draw.row), draw.cell));
        using var clears = road.OnClear.Listen(drawn.Clear);
        var cells = hands.Select(hand => new BCR_ScoreboardCellData(false, false, 5) { type = Read(hand) }).ToArray();
        road.SetData(cells);
        // The second call has to clear before it draws, or Add would meet the cells of the first.
        road.SetData(cells);
        Assert.Equal(picture, Draw(drawn));
        Assert.Equal(drawn, road.dic);
        Assert.Equal(next, (int)road.GetNextIsRed());
        Assert.Equal((hands.Count(hand => hand == 'P'), hands.Count(hand => hand == 'T'), hands.Count(hand => hand == 'B')),
            (road.player, road.tie, road.banker));
    }

    /// <summary>
    /// Null, empty and malformed text give an empty list, not an exception.
    /// </summary>
    [Theory]
    [InlineData("wAC1Rw==", "player 0, tie 0, player 5 pp bp, banker 7")]
    [InlineData("p0UW", "player 7 pp, banker 5, tie 6 bp")]
    [InlineData("", "")]
    [InlineData(null, "")]
    [InlineData("not a record", "")]
    public void RecordsAreRead(string? record, string hands) =>
        Assert.Equal(hands, string.Join(", ", BCR_ScoreboardData.Parsing(record).Select(Describe)));

    /// <summary>What the server writes of a hand is what the client reads.</summary>
    [Theory]
    [InlineData(BaccaratBettingType.PW, 9, false, true, "player 9 bp")]
    [InlineData(BaccaratBettingType.BW, 6, true, false, "banker 6 pp")]
    [InlineData(BaccaratBettingType.TIE, 0, true, true, "tie 0 pp bp")]
    public void TheServersRecordIsRead(BaccaratBettingType winner, int point, bool playerPair, bool bankerPair, string hand)
    {
        var result = new BaccaratResult(winner, point, playerPair, bankerPair);
        // One byte holds the whole hand, and Single fails if reading it yields none or several.
        Assert.Equal(hand, Describe(BCR_ScoreboardData.Parsing(Convert.ToBase64String([result.Code])).Single()));
    }

    private static string Describe(BCR_ScoreboardCellData cell) =>
        $"{cell.type} {cell.number}{(cell.ppair ? " pp" : "")}{(cell.bpair ? " bp" : "")}";

    /// <summary>
    /// The place in the string is the number of the enum value: P is 1, T is 2, B is 3.
    /// </summary>
    private static BCR_ScoreboardCellData.TYPE Read(char hand) => (BCR_ScoreboardCellData.TYPE)(" PTB".IndexOf(hand));

    /// <summary>
    /// Each row runs to its own last column, with a dot for a hole: cells in columns 0 and 2 give
    /// "B.B". A row without cells leaves no mark.
    /// </summary>
    private static string Draw(Dictionary<(int Column, int Row), BCR_ScoreboardCellData> cells) =>
        string.Join("/", cells.GroupBy(cell => cell.Key.Row).OrderBy(row => row.Key)
        .Select(row => string.Concat(Enumerable.Range(0, row.Max(cell => cell.Key.Column) + 1)
            .Select(column => cells.TryGetValue((column, row.Key), out var cell) ? " PTB"[(int)cell.type] : '.'))));
}
