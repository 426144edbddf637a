namespace Client.Tables.Baccarat;

/// <summary>A road on its grid. A longer one can be scrolled, and glides to its newest column when a hand is added.</summary>
public sealed class BCR_ViewScoreboard : ScrollArea
{
    private readonly BCR_ScoreboardData scoreboard;
    private readonly float step;
    private readonly Sprite grid;
    private readonly List<BCR_ViewScoreboardCell> list_go = [];
    private int drawn;
    private bool stale;

    /// <param name="columns">How many are seen.</param>
    /// <param name="step">The side of a cell.</param>
    public BCR_ViewScoreboard(BCR_ScoreboardData scoreboard, int columns, float step)
        : base(horizontal: true)
    {
        Name = scoreboard.type.ToString();
        this.scoreboard = scoreboard;
        this.step = step;
        Size = new(columns * step, BCR_ScoreboardData.height * step);
        Insert(0, grid = new Sprite("baccarat-grid") { Name = "spr", Size = Size });
        // A road is laid out anew with every state of the room; it is drawn once, when that is over.
        Listen(scoreboard.OnDraw, _ => stale = true);
        Listen(scoreboard.OnClear, () => stale = true);
    }

    protected override void OnShow()
    {
        base.OnShow();
        Redraw();
        Reset(MaxOffset);
    }

    protected override void OnLateFrame()
    {
        if (!stale) return;
        var before = drawn;
        Redraw();
        if (drawn == before) return;
        ScrollTo(MaxOffset);
        if (drawn != before + 1) return;
        var newest = list_go[drawn - 1];
        newest.Scale = new(2.2f);
        newest.ScaleTo(1, 0.45).With(Ease.OutBack);
    }

    protected override void OnMoved()
    {
        grid.Scroll = new(-(Offset % step) / Width, 0);
        base.OnMoved();
    }

    private void Redraw()
    {
        stale = false;
        drawn = 0;
        foreach (var ((column, row), cell) in scoreboard.dic)
        {
            if (drawn == list_go.Count) list_go.Add(Body.Add(new BCR_ViewScoreboardCell(scoreboard.type, step)));
            var view = list_go[drawn++];
            view.SetData(cell);
            view.Position = new((column + 0.5f) * step, -(row + 0.5f) * step);
        }
        foreach (var (index, view) in list_go.Index()) view.Active = index < drawn;
        Length = scoreboard.Columns * step;
    }
}
