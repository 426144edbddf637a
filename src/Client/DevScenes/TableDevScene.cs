using Client.Net;

namespace Client.DevScenes;

/// <summary>A scene that shows a whole table: its controls are small and stand in the lower left corner.</summary>
public abstract class TableDevScene : DevScene
{
    private const int RowsInColumn = 18;

    /// <summary>They begin above the bar of bets.</summary>
    private const float Bottom = 92;

    /// <summary>Who was signed in before the scene took another's seat.</summary>
    private ToC_AUTH? owner;

    protected sealed override bool ShowsPanel => false;

    /// <summary>Sees the table as this user until the scene is left; nothing is saved under his name afterwards.</summary>
    protected void PlayAs(string user)
    {
        var auth = WebServerData.GetInstance().authData;
        owner ??= new()
        {
            userId = auth.userId, assetUrl = auth.assetUrl, supportUrl = auth.supportUrl,
            sessionId = auth.sessionId, accessToken = auth.accessToken,
        };
        auth.Init(new ToC_AUTH { userId = user });
    }

    protected override void OnDestroy()
    {
        if (owner != null) WebServerData.GetInstance().authData.Init(owner);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        View.X = 0;
        var corner = Add(new Anchor(-1, -1) { Name = "controls", Order = 20_000 });
        var rows = Rows().ToList();
        int height = Math.Min(rows.Count, RowsInColumn);
        foreach (var (index, row) in rows.Index())
        {
            var (column, line) = Math.DivRem(index, RowsInColumn);
            var button = new Button("button:navy", row.Caption) { Size = new(96, 24), Clicked = row.Run, Alpha = 0.85f };
            button.Position = new(52 + 100 * column, Bottom + 28 * (height - 1 - line));
            (button.Label.FontSize, button.Label.Width, button.Label.Fit) = (12, 88, true);
            Place(corner, row.Control, button);
        }
    }
}
