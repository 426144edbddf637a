namespace Client.Slots;

/// <summary>A spin as the client works with it: the visible window, and a copy of the whole one that the reels land on.</summary>
/// <remarks>Its steps run in the constructor, before the one of a theme's own class.</remarks>
public class C_SlotSpinData
{
    private readonly int hidden, scatterId;

    /// <param name="data">The spin as the server sent it.</param>
    /// <param name="hidden">Rows that its columns hide at each end.</param>
    /// <param name="scatterId">The symbol to count.</param>
    public C_SlotSpinData(S_SlotSpinData data, int hidden, int scatterId)
    {
        Data = data;
        this.hidden = hidden;
        this.scatterId = scatterId;
        windowModify = [.. (data.window ?? []).Select(column => column.ToList())];
        WinPayLine = data.winPayLine ?? [];
        listWinPayLineAll = [.. WinPayLine, .. data.scatterBonus ?? []];
        SetWindowTrim();
        SetWildMultiTrim();
        InitEarning();
        InitScatterCount();
    }

    public S_SlotSpinData Data { get; }

    /// <summary>For each reel the visible ids from the top; of a tumbling spin those of its last window.</summary>
    public List<List<int>> windowTrim { get; protected set; } = [];

    /// <summary>The whole window. Themes change it before the reels take their columns from it.</summary>
    public List<List<int>> windowModify { get; }

    /// <summary>The multipliers of the visible cells, on machines that have some.</summary>
    public List<List<int>>? wildMultiTrim { get; protected set; }

    /// <summary>The wins on lines or ways.</summary>
    public List<WinPayLineData> WinPayLine { get; }

    /// <summary>All wins: first the lines, then the scatters.</summary>
    public List<WinPayLineData> listWinPayLineAll { get; }

    public long winPayLineEarning { get; protected set; }
    public long scatterBonusEarning { get; protected set; }
    public int total_scatter_count { get; protected set; }

    /// <summary>The visible column of a reel; empty for a reel that does not exist.</summary>
    public List<int> GetReelTrim(int reel_index) => reel_index >= 0 && reel_index < windowTrim.Count ? windowTrim[reel_index] : [];

    protected virtual void SetWindowTrim() => windowTrim = Trim(Data.window ?? Data.cwindow?.LastOrDefault() ?? []);

    protected virtual void SetWildMultiTrim() =>
        wildMultiTrim = (Data.wildMulti ?? Data.cWildMulti?.LastOrDefault()) is { } multipliers ? Trim(multipliers) : null;

    protected virtual void InitEarning()
    {
        winPayLineEarning = WinPayLine.Sum(win => win.Earning);
        scatterBonusEarning = Data.scatterBonus?.Sum(win => win.Earning) ?? 0;
    }

    protected virtual void InitScatterCount() => total_scatter_count = windowTrim.Sum(column => column.Count(id => id == scatterId));

    /// <summary>A window without its hidden rows.</summary>
    protected List<List<int>> Trim(int[][] window) => [.. window.Select(column => column[hidden..^hidden].ToList())];
}
