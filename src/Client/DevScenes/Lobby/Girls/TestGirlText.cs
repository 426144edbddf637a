/*
 * Tries out the lines of the girls by girl and by kind of event. Show loads a girl, makes her the
 * chosen one in the settings and clears both texts. Choose either writes a line into the panel at
 * the bottom or sets the kind in the shared text manager for the taps that follow.
 */
using Client.Lobby.Girls;
using Client.Net;
using TypeEvent = Client.Lobby.Girls.GirlTextManager.TypeEvent;

namespace Client.DevScenes.Lobby.Girls;

/// <summary>What each girl says in each place: choose both, then tap her.</summary>
public sealed class TestGirlText : DevScene
{
    private readonly InteractionCharacter girl = new() { Name = "interactionCharacter", Size = new(400, 560) };
    private readonly Sprite bottom = new("panel") { Name = "bottom", Size = new(900, 130), Y = -245, Active = false };
    private readonly Label tf = new() { Name = "tf", FontSize = 17, Wrap = true, Width = 840 };

    public TestGirlText()
    {
        girl.spine_char.Scale = new(0.8f);
        girl.viewBubble.isRight = true;
        girl.viewBubble.Y = 140;
        View.Add(girl);
        View.Add(bottom).Add(tf);
    }

    private static List<TableRowGirl> Girls => TableManager.GetInstance().TABLE_GIRL;

    public void DisplayText(string text) => girl.viewBubble.Init(text);

    /// <summary>
    /// An empty text hides the panel too, so that no bare box remains.
    /// </summary>
    public void DisplayBottom(string text)
    {
        tf.Text = text;
        bottom.Active = text.Length > 0;
    }

    /// <summary>
    /// One row for each girl in the table and one for each value of TypeEvent, so additions to
    /// either need no change here.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() =>
    [
        .. Girls.Select((row, place) => new DevRow($"grid_girl/btn{place + 1}", $"{place + 1}", () => Show(row.ID))),
        .. Enum.GetValues<TypeEvent>().Select(type => new DevRow($"grid_event/{type}", $"{type}", () => Choose(type))),
    ];

    /// <summary>
    /// Needs at least one girl in the table.
    /// </summary>
    protected override void OnStart() => Show(Girls[0].ID);

    private void Show(string id_girl)
    {
        // Her figure by a costume, her lines without one: those of all her dates.
        girl.Init(id_girl, GirlCharManager.GetInstance().GetCostume(id_girl));
        girl.Init(id_girl, "");
        WebServerData.GetInstance().settingData.Init(new() { ["GIRLCHAR"] = id_girl });
        DisplayText("");
        DisplayBottom("");
    }

    /// <summary>
    /// DatingBottom is shown at once and leaves the manager's kind as it was; the other kinds show
    /// nothing until she is tapped. If no line is found, the text becomes empty and the panel
    /// hides.
    /// </summary>
    private void Choose(TypeEvent type)
    {
        var texts = GirlTextManager.GetInstance();
        if (type == TypeEvent.DatingBottom) DisplayBottom(texts.GetRandomGirlTextData(girl.id_girl, type, "")?.TXT ?? "");
        else texts.type_event = type;
    }
}
