namespace Client.Slots;

/// <summary>A spin as the client works with it: the visible window, and a copy of the whole one that the reels land on.</summary>
public sealed class C_SlotSpinData
{
    /// <param name="data">The spin as the server sent it.</param>
    /// <param name="hidden">Rows that its columns hide at each end.</param>
    /// <param name="scatterId">The symbol to count.</param>
    public C_SlotSpinData(S_SlotSpinData data, int hidden, int scatterId)
    {
        Data = data;
        windowTrim = Trim(data.window);
        windowModify = [.. (data.window ?? []).Select(column => column.ToList())];
        wildMultiTrim = data.wildMulti == null ? null : Trim(data.wildMulti);
        WinPayLine = data.winPayLine ?? [];
        var scatters = data.scatterBonus ?? [];
        listWinPayLineAll = [.. WinPayLine, .. scatters];
        winPayLineEarning = WinPayLine.Sum(win => win.Earning);
        scatterBonusEarning = scatters.Sum(win => win.Earning);
        total_scatter_count = windowTrim.Sum(column => column.Count(id => id == scatterId));

        List<List<int>> Trim(int[][]? window) => [.. (window ?? []).Select(column => column[hidden..^hidden].ToList())];
    }

    public S_SlotSpinData Data { get; }

    /// <summary>For each reel the visible ids from the top.</summary>
    public List<List<int>> windowTrim { get; }

    /// <summary>The whole window. Themes change it before the reels take their columns from it.</summary>
    public List<List<int>> windowModify { get; }

    /// <summary>The multipliers of the visible cells, on machines that have some.</summary>
    public List<List<int>>? wildMultiTrim { get; }

    /// <summary>The wins on lines or ways.</summary>
    public List<WinPayLineData> WinPayLine { get; }

    /// <summary>All wins: first the lines, then the scatters.</summary>
    public List<WinPayLineData> listWinPayLineAll { get; }

    public long winPayLineEarning { get; }
    public long scatterBonusEarning { get; }
    public int total_scatter_count { get; }

    /// <summary>The visible column of a reel; empty for a reel that does not exist.</summary>
    public List<int> GetReelTrim(int reel_index) => reel_index >= 0 && reel_index < windowTrim.Count ? windowTrim[reel_index] : [];
}
