using System.Globalization;
using System.Text.Json.Nodes;

namespace Shared;

/// <summary>The symbols of a spin and what they won. Windows are columns from the left, rows from the top, hidden rows included.</summary>
public sealed record S_SlotSpinData
{
    /// <summary>The option that tells the gathered multiplier of free spins.</summary>
    public const string CURRENT_BET_X = "CURRENT_BET_X";

    public long lineBet;
    public int[][]? window;
    /// <summary>The amounts on the cells, for symbols that carry one.</summary>
    public string[][]? windowLabel;
    /// <summary>The windows of a tumbling spin, one after another.</summary>
    public int[][][]? cwindow;
    public long totalWin;
    public List<WinPayLineData>? winPayLine, scatterBonus;
    public int addFreeSpinNum, addFreeSpinNum2;
    /// <summary>Free spins still to play after this one.</summary>
    public int leftNum;
    /// <summary>The symbol that the stacked placeholder shows.</summary>
    public int selSym;
    /// <summary>Numbers and texts that only one machine knows.</summary>
    public JsonObject? option;
    public int[][]? wildMulti;
    public int[][][]? cWildMulti;

    /// <summary>An option as a number, whether it came as one or as text.</summary>
    public long Option(string key, long absent = 0) =>
        long.TryParse(OptionText(key), CultureInfo.InvariantCulture, out var value) ? value : absent;

    /// <summary>An option as text; empty when it is absent.</summary>
    public string OptionText(string key) => option?[key]?.ToString() ?? "";
}
