using System.Numerics;

namespace Client.Slots;

/// <summary>How a machine looks in the slot lobby: its moving picture, its name, and a tag for new, popular and coming machines.</summary>
public class ViewSlotmachineRoom : Node
{
    protected static readonly Vector2 Frame = new(220, 232);

    // The frame covers the corners of the picture.
    private const float Rim = 6;

    private static readonly Color Shaded = Color.Hex("#6A70A0");

    private readonly int index;
    private Figure? objSlotSpine;
    private bool isStopSpine;

    public ViewSlotmachineRoom(int index, S_SlotMachineGameData data)
    {
        (this.index, this.data, Name, Size) = (index, data, "ViewSlotmachineRoom", Frame);
        bool coming = data.type == SlotType.CMS;
        Ground.Tint = coming ? Shaded : Color.White;
        Add(new Sprite("slots/lobby/tile"));
        objMask = Add(new Node("mask") { Size = Frame - new Vector2(2 * Rim), Clip = true, Tint = coming ? Shaded : Color.White });
        Add(new Sprite("slots/lobby/foot"));
        Add(Ground);
        go_name = Add(new Label(data.Title) { Name = "name", FontSize = 26, Weight = Weight.Display, Y = -84, Fit = true, Size = new(Frame.X - 36, 34), Outline = Color.Hex("#0A0B33"), OutlineWidth = 0.16f, Shadow = Color.Hex("#05051C"), Color = coming ? Color.Hex("#9AA2CC") : Color.White });
        go_header = Add(new Node("header"));
        if (Tag(data.type) is { } tag) go_header.Add(tag);
    }

    protected S_SlotMachineGameData data { get; }

    protected Label go_name { get; }

    /// <summary>What lies between the picture and the name.</summary>
    protected Node Ground { get; } = new("bg");

    /// <summary>Holds the picture still, while the machine's content is on its way.</summary>
    public bool IsStopSpine
    {
        set
        {
            isStopSpine = value;
            DisplaySpineAnimation();
        }
    }

    private readonly Node objMask, go_header;

    protected override void OnShow() => Run(ProcessInitSpine());

    private void DisplaySpineAnimation()
    {
        if (objSlotSpine != null) objSlotSpine.Speed = isStopSpine || data.type == SlotType.CMS ? 0 : 1;
    }

    private IEnumerator<Wait> ProcessInitSpine()
    {
        if (objMask.Children.Count > 0) yield break;
        // One picture a frame: to read them all at once would hold up the page.
        for (int i = 0; i < index; i++) yield return Wait.Frame;
        string figure = "slots/tile/" + data.gameId;
        Node picture;
        if (App.Pictures.Figure(figure) == null) picture = new Sprite("slots/image/" + data.gameId) { Name = "textureSlotImage" };
        else picture = objSlotSpine = new Figure(figure) { Name = "spine", PlaysWhenShown = "idle" };
        picture.Alpha = 0;
        objMask.Add(picture);
        DisplaySpineAnimation();
        yield return Wait.Until(() => picture.All<Sprite>().All(layer => !layer.OnStage || layer.Ready));
        picture.FadeTo(1, 0.2);
    }

    private static Node? Tag(SlotType type) => type switch
    {
        SlotType.NEW => Flag("go_new", "NEW", "slots/lobby/new"),
        SlotType.HOT => Flag("go_hot", "HOT", "slots/lobby/hot"),
        SlotType.CMS => new Sprite("toast")
        {
            Name = "go_coming", Size = new(124, 34), Y = 84,
            Children = { new Sprite("icon/clock") { Size = new(20, 20), X = -40 }, new Label(LocalizingManager.GetStr("slotmachine_coming")) { FontSize = 15, Weight = Weight.Bold, X = 11 } },
        },
        _ => null,
    };

    private static Sprite Flag(string name, string word, string picture) => new(picture)
    {
        Name = name, Position = new(-70, 98),
        Children = { new Label(word) { FontSize = 16, Weight = Weight.Black, Position = new(-2, 1), Shadow = Color.Black.WithAlpha(0.35f) } },
    };
}
