namespace Client.Tables;

/// <summary>The columns of the lists of open tables.</summary>
public static class RoomColumns
{
    public const float RowWidth = 1106, RowHeight = 48, ButtonX = 468;

    /// <summary>The column that each game fills in its own way.</summary>
    public const int Rule = 3;

    /// <summary>The colours of the special rules.</summary>
    public static readonly Color Blind = new(0, 227 / 255f, 134 / 255f), Choice = new(1, 193 / 255f, 59 / 255f);

    // Where they stand, from the middle, and how wide they are.
    private static readonly (float X, float Width)[] Columns =
        [(-500, 70), (-322, 260), (-142, 80), (-6, 170), (178, 170), (316, 70), (ButtonX, 150)];

    /// <summary>A text in its column.</summary>
    public static Label Cell(string name, int column) =>
        new() { Name = name, FontSize = 16, Fit = true, Size = new(Columns[column].Width, 24), X = Columns[column].X };
}
