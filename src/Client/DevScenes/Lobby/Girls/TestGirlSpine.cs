/*
 * Shows the figure of every costume in the table, small in a grid or one at a time and large. The
 * constructor builds the grid and a drop-down; Pick hides the grid and loads the choice into the
 * large figure, and the row "All" turns that round.
 */
using Client.Lobby.Girls;

namespace Client.DevScenes.Lobby.Girls;

/// <summary>Every costume's moving figure: all side by side, or one of them large.</summary>
public sealed class TestGirlSpine : DevScene
{
    private const int Columns = 7;

    private readonly Node all = new("Scroll View");
    private readonly SpineCharacter one = new() { Name = "SpineCharacter", Scale = new(0.8f), Active = false };

    public TestGirlSpine()
    {
        View.Children.Add([all, one]);
        // Kept in the table's order, since Pick uses the index of the choice to find the costume.
        string[] choices = [.. Costumes.Select(costume => $"{costume.GIRLCHAR},{costume.ID}")];
        Add(new Anchor(-1, 1) { Order = 1 }).Add(new DropDown("input", "panel", new(230, 40), choices)
        {
            Name = "Control - Simple Popup List", Position = new(127, -80), Changed = Pick,
        });
        foreach (var (place, costume) in Costumes.Index())
        {
            var girl = all.Add(new SpineCharacter { Scale = new(0.19f) });
            // Column 3 is the middle of seven, so the 3 must change along with Columns. Place 9
            // falls in column 2 of the second row, at (-128, 78).
            girl.Position = new((place % Columns - 3) * 128, 234 - place / Columns * 156);
            Show(girl, costume);
        }
    }

    private static List<TableRowCostumeItem> Costumes => TableManager.GetInstance().TABLE_COSTUME_ITEM;

    protected override IEnumerable<DevRow> Rows() => [new("btnAllShow", "All", () =>
    {
        all.Active = true;
        one.Active = false;
    })];

    private void Pick(int index)
    {
        all.Active = false;
        one.Active = true;
        Show(one, Costumes[index]);
    }

    /// <summary>
    /// The figure must be loaded before an animation can be set on it.
    /// </summary>
    private static void Show(SpineCharacter girl, TableRowCostumeItem costume)
    {
        girl.Init(costume.GIRLCHAR!, costume.ID);
        girl.SetAnimation("idle", true);
    }
}
