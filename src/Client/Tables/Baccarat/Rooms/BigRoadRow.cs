/*
 * Draws the parts that both kinds of room row share: the number, the big road and a bar split
 * between player, tie and banker. A subclass passes its width and the number of road columns, then
 * extends InitData, which stores the room, sets the bar and starts the drawing of the road. That
 * drawing is a routine spread over frames, and it starts again whenever the row is shown or given
 * another room. Its cells live in a pool that grows on demand and is reused from the front.
 */
using System.Globalization;
using System.Numerics;
using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>
/// What the rows of both room lists show: a room's number, the newest columns of its big road, and who has won how often.
/// </summary>
public abstract class BigRoadRow : Node
{
    public const float RowHeight = 138;

    private const float Cell = 17, BarHeight = 18;

    private readonly int MAX_WIDTH;
    private readonly Node rootRoadItem = new("rootRoadItem"), widget = new("widget");
    private readonly List<BCR_ViewScoreboardCell> lstUIIcon = [];
    private readonly Label tf_roomNum = new()
    {
        Name = "tf_roomNum", FontSize = 30, Weight = Weight.Black, Size = new(84, 40), Fit = true, Y = 4,
    };
    private readonly (Sprite Bar, Label Percent)[] parts;
    private Routine? onUpdate;

    /// <param name="columns">How many the road shows.</param>
    protected BigRoadRow(float width, int columns)
    {
        Size = new(width, RowHeight);
        MAX_WIDTH = columns;
        Add(new Sprite("board") { Size = Size });
        var road = new Vector2(columns, BCR_ScoreboardData.height) * Cell;
        var corner = new Vector2(112 - width / 2, RowHeight / 2 - 8);
        Add(new Sprite("baccarat-grid") { Size = road }).Corner(corner.X, -corner.Y);
        Add(rootRoadItem).Position = corner;
        Add(widget).Position = corner - new Vector2(0, road.Y + 3 + BarHeight / 2);
        widget.Width = road.X;
        parts = [Part("spr_Player", Ramp.Sky), Part("spr_Tie", Ramp.Jade), Part("spr_Banker", Ramp.Ruby)];
        Number.X = 56 - width / 2;
        Add(Number).Add(new Label(LocalizingManager.GetStr("holdem_lobby_room_num")) { FontSize = 13, Color = Ink.Hint, Y = 34 });
        Number.Add(tf_roomNum);
    }

    public BaccaratRoomData? baccaratRoomData { get; private set; }

    /// <summary>The column at the left, with the room's number.</summary>
    protected Node Number { get; } = new("number");

    /// <summary>
    /// An override calls this first; it stores the room that the press handlers of the subclasses
    /// read later.
    /// </summary>
    public virtual void InitData(BaccaratRoomData room)
    {
        baccaratRoomData = room;
        tf_roomNum.Text = room.roomNum.ToString(CultureInfo.InvariantCulture);
        DisplayInfo([room.playerWinRate, room.tieWinRate, room.bankerWinRate]);
        Redraw();
    }

    protected static void Refuse(string key) =>
        PopCommon.Create(LocalizingManager.GetStr("info"), LocalizingManager.GetStr(key), LocalizingManager.GetStr("ok"), useClose: true);

    protected override void OnShow() => Redraw();

    private void Redraw()
    {
        // A former run has to stop first: two runs would both hand out cells from the front of the
        // pool and overwrite each other's places.
        onUpdate?.Stop();
        foreach (var cell in lstUIIcon) cell.Active = false;
        // A row that is shown before it has a room stays blank.
        if (baccaratRoomData != null) onUpdate = Run(OnUpdate(baccaratRoomData.scoreboard));
    }

    // A column a frame: a whole list of roads at once would make it stutter.
    private IEnumerator<Wait> OnUpdate(BCR_ScoreboardData road)
    {
        // With 40 columns and room for 32, first is 8: columns 8 to 39 are drawn, and column 8
        // takes the leftmost place. A shorter road starts at 0 and leaves the right side free.
        int first = Math.Max(0, road.Columns - MAX_WIDTH), used = 0;
        var columns = road.dic.Where(cell => cell.Key.column >= first).GroupBy(cell => cell.Key.column);
        foreach (var column in columns.OrderBy(column => column.Key))
        {
            foreach (var (place, cell) in column)
            {
                // The pool grows only when this road needs more cells than any road before it in
                // this row; surplus cells stay hidden.
                if (used == lstUIIcon.Count) lstUIIcon.Add(rootRoadItem.Add(new BCR_ViewScoreboardCell(road.type, Cell)));
                var view = lstUIIcon[used++];
                view.SetData(cell);
                view.Active = true;
                view.Position = new Vector2(place.column - first + 0.5f, -place.row - 0.5f) * Cell;
            }
            yield return Wait.Frame;
        }
    }

    /// <summary>
    /// The rates must come in the order of parts: player, tie, banker.
    /// </summary>
    private void DisplayInfo(float[] rates)
    {
        float x = 0;
        foreach (var ((bar, percent), rate) in parts.Zip(rates))
        {
            // A road of 32 columns makes the bar 544 wide. A rate of 0.25 then takes 136, centred
            // at 68, and the next part begins at 136. A rate of 0 is hidden and takes no room.
            var width = rate * widget.Width;
            bar.Active = percent.Active = rate > 0;
            bar.Size = new((int)width, BarHeight);
            bar.X = x + width / 2;
            percent.Size = bar.Size;
            percent.X = x + width / 2;
            percent.Text = string.Create(CultureInfo.InvariantCulture, $"{rate * 100:0.#}%");
            x += width;
        }
    }

    private (Sprite, Label) Part(string name, Ramp ramp) => (
        widget.Add(new Sprite(Pictures.White) { Name = name, Gradient = new(Color.Mix(ramp.Mid, ramp.Deep, 0.4f), ramp.Deep) }),
        widget.Add(new Label
        {
            Name = "tf_Percent", FontSize = 12, Weight = Weight.ExtraBold, Outline = ramp.Ink, Order = 1, Fit = true,
        }));
}
