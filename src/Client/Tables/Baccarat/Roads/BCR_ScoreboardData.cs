using Cell = Client.Tables.Baccarat.BCR_ScoreboardCellData;
using Result = Client.Tables.Baccarat.BCR_ScoreboardCellData.TYPE;

namespace Client.Tables.Baccarat;

/// <summary>One of the five roads of a Baccarat scoreboard: lays the hands of a shoe out on a grid six rows high.</summary>
public sealed class BCR_ScoreboardData
{
    public enum TYPE { beadPlate, bigRoad, bigEyeBoy, smallRoad, cockroachPig }

    public const int height = 6;

    public readonly TYPE type;

    /// <summary>The big road by its logic: every column is a run of one result, however long; ties are left out.</summary>
    private readonly List<List<Cell>> list_map = [];
    /// <summary>Which line took a place on the grid, counted from 1.</summary>
    private readonly Dictionary<(int, int), int> dic_line = [];
    /// <summary>Column and row of the last cell, and the number of its line.</summary>
    private int column, row, line;
    private Result type_prev_base, type_prev;

    public BCR_ScoreboardData(TYPE type)
    {
        this.type = type;
        InitData();
    }

    /// <summary>A cell was placed: its column, its row, and the cell.</summary>
    public Signal<(int column, int row, Cell cell)> OnDraw { get; } = new();
    /// <summary>The road was emptied.</summary>
    public Signal OnClear { get; } = new();

    /// <summary>Every hand, the first one first.</summary>
    public List<Cell> list { get; } = [];
    /// <summary>The cell at each place.</summary>
    public Dictionary<(int column, int row), Cell> dic { get; } = [];

    /// <summary>How far the road reaches to the right.</summary>
    public int Columns => dic.Count == 0 ? 0 : dic.Keys.Max(place => place.column) + 1;

    public int player { get; private set; }
    public int tie { get; private set; }
    public int banker { get; private set; }
    public int ppair { get; private set; }
    public int bpair { get; private set; }

    /// <summary>Reads a room's record: one byte a hand, in Base64. What is none gives no hands.</summary>
    public static List<Cell> Parsing(string? data)
    {
        data ??= "";
        var bytes = new byte[data.Length];
        if (!Convert.TryFromBase64String(data, bytes, out var count))
        {
            App.Running?.Log.Warn($"The record of a Baccarat room should be Base64, but its {data.Length} characters are not.");
            return [];
        }
        return
        [
            .. bytes.Take(count).Select(hand => new Cell((hand & 0x20) != 0, (hand & 0x10) != 0, hand & 0x0F)
            {
                type = (hand & 0x80) != 0 ? Result.player : (hand & 0x40) != 0 ? Result.banker : Result.tie,
            }),
        ];
    }

    /// <summary>Lays out these hands in place of what was there.</summary>
    public void SetData(IEnumerable<Cell> hands)
    {
        Clear();
        AddDatas(hands);
    }

    public void AddDatas(IEnumerable<Cell> hands)
    {
        foreach (var hand in hands) AddData(hand);
    }

    public void AddData(Cell hand)
    {
        AddBase(hand);
        AddExtension(hand);
    }

    public void Clear()
    {
        InitData();
        OnClear.Raise();
    }

    /// <summary>Places every hand again.</summary>
    public void Redraw()
    {
        var hands = list.ToArray();
        InitData();
        AddDatas(hands);
    }

    /// <summary>How long a run is; 0 where there is none.</summary>
    public int GetLength(int index) => index >= 0 && index < list_map.Count ? list_map[index].Count : 0;

    /// <summary>How many runs back a derived road looks; 0 for the others.</summary>
    public int TypeToKind() => Math.Max(0, type - TYPE.bigRoad);

    /// <summary>
    /// The colour that a derived road gives to a place of the runs: red where those before it go on in the same way, else blue.
    /// </summary>
    public Result CaculationBacarrat(int run, int place)
    {
        var kind = TypeToKind();
        if (kind == 0 || run < kind || run == kind && place == 0) return Result.none;
        var same = place == 0 ? GetLength(run - 1) == GetLength(run - 1 - kind) : GetLength(run - kind) != place;
        return same ? Result.banker : Result.player;
    }

    /// <summary>The colour that a derived road would get if the banker won next. A player's win gives the other one.</summary>
    public Result GetNextIsRed() => type_prev_base == Result.banker
        ? CaculationBacarrat(list_map.Count - 1, GetLength(list_map.Count - 1))
        : CaculationBacarrat(list_map.Count, 0);

    private void InitData()
    {
        list.Clear();
        list_map.Clear();
        dic.Clear();
        dic_line.Clear();
        column = -1;
        row = -1;
        line = 0;
        player = 0;
        tie = 0;
        banker = 0;
        ppair = 0;
        bpair = 0;
        type_prev_base = Result.none;
        type_prev = Result.none;
    }

    private void AddBase(Cell hand)
    {
        list.Add(hand);
        if (hand.ppair) ppair++;
        if (hand.bpair) bpair++;
        if (hand.type == Result.tie)
        {
            tie++;
            return;
        }
        if (hand.type != type_prev_base) list_map.Add([]);
        type_prev_base = hand.type;
        list_map[^1].Add(hand);
        if (hand.type == Result.player) player++;
        else banker++;
    }

    private void AddExtension(Cell hand)
    {
        if (type == TYPE.beadPlate) Put((list.Count - 1) / height, (list.Count - 1) % height, hand);
        else if (type == TYPE.bigRoad) AddToLine(hand);
        else if (hand.type != Result.tie
            && CaculationBacarrat(list_map.Count - 1, list_map[^1].Count - 1) is var colour and not Result.none)
            AddToLine(new(false, false, 0) { type = colour });
    }

    /// <summary>Adds a cell below the last one, or begins the next line. A line that finds no room turns right.</summary>
    private void AddToLine(Cell cell)
    {
        // A tie begins a line only at the start of a shoe, and whoever wins then goes on with it.
        var isTie = cell.type == Result.tie;
        var begins = isTie ? line == 0 : type_prev != cell.type && type_prev != Result.tie;
        if (begins)
        {
            column = line++;
            row = 0;
        }
        else row++;
        if (begins || !isTie) type_prev = cell.type;
        while (IsBlocked())
        {
            column++;
            row = Math.Max(row - 1, 0);
        }
        dic_line[(column, row)] = line;
        Put(column, row, cell);
    }

    /// <summary>Every other line shows the same result; such lines may lie neither above nor to the right of each other.</summary>
    private bool IsBlocked()
    {
        if (row >= height || GetLine(column, row) > 0) return true;
        var left = GetLine(column - 1, row);
        return ShowsTheSame(GetLine(column, row + 1)) || left != line && ShowsTheSame(left);
    }

    private bool ShowsTheSame(int other) => other > 0 && other % 2 == line % 2;

    private int GetLine(int column, int row) => dic_line.GetValueOrDefault((column, row));

    private void Put(int column, int row, Cell cell)
    {
        dic[(column, row)] = cell;
        OnDraw.Raise((column, row, cell));
    }
}
