using System.Numerics;

namespace Client.Slots.Lobby;

/// <summary>How a machine looks in the slot lobby: its moving picture, and a tag for new, popular and coming machines.</summary>
public class ViewSlotmachineRoom : Node
{
    /// <summary>Where the lower edge carries a plate.</summary>
    protected static readonly Vector2 Foot = new(0, -114);

    private const string IMAGE_NAME = "slots/slotmachine_image/";
    private const float ImageWidth = 220;
    private const int EffectStars = 7;
    private const double StepTime = 0.3;

    // The picture reaches further up than down.
    private static readonly Vector2 Card = new(208, 224), Middle = new(0, 10);
    private static readonly Color Shaded = Color.Hex("#A9AED2"), Grey = Color.Hex("#8F94BC");

    private readonly int index;
    private readonly Figure? objSlotSpine;
    private bool isStopSpine;

    public ViewSlotmachineRoom(int index, S_SlotMachineGameData data)
    {
        this.index = index;
        this.data = data;
        Name = "ViewSlotmachineRoom";
        Size = Card;
        var picture = Add(Picture(data.gameId));
        if (picture is Figure figure) InitSpine(objSlotSpine = figure);
        else picture.Name = "textureSlotImage";
        if (data.type == SlotType.CMS) picture.Tint = Shaded;
        if (!picture.All<Sprite>().Any()) Insert(0, new Sprite("row") { Size = Card });
        if (Tag(data.type) is { } tag) Add(new Node("header") { Order = 1, Children = { tag } });
    }

    protected S_SlotMachineGameData data { get; }

    /// <summary>Holds the picture still, while the machine's content is on its way.</summary>
    public bool IsStopSpine
    {
        set
        {
            isStopSpine = value;
            DisplaySpineAnimation();
        }
    }

    /// <summary>The picture of a machine, by its id: its figure, else its still image, else nothing. A server may list any id.</summary>
    public static Node Picture(string gameId)
    {
        var content = App.Current.Content;
        if (content.Has($"figures/slots/tile/{gameId}.svg")) return new Figure("slots/tile/" + gameId);
        if (!content.Has($"art/{IMAGE_NAME}{gameId}.svg")) return new Node();
        var image = new Sprite(IMAGE_NAME + gameId);
        image.Size *= ImageWidth / image.Width;
        return image;
    }

    /// <summary>Gives way under the finger.</summary>
    public void Press() => objSlotSpine?.Play("press").Then("idle");

    protected override void OnShow()
    {
        if (objSlotSpine is { } figure) Run(ProcessInitSpine(figure));
    }

    private void DisplaySpineAnimation()
    {
        if (objSlotSpine != null) objSlotSpine.Speed = isStopSpine || data.type == SlotType.CMS ? 0 : 1;
    }

    // The machines begin to move one after the other.
    private IEnumerator<Wait> ProcessInitSpine(Figure figure)
    {
        DisplaySpineAnimation();
        yield return Wait.Seconds(index * StepTime);
        figure.Play("idle");
        if (data.type == SlotType.CMS && figure.Layer("title") is { } title) title.Tint = Grey;
    }

    // At its event "effect" the card twinkles.
    private void InitSpine(Figure figure)
    {
        figure.Name = "spine";
        figure.Position = Middle;
        var fx = Add(new Twinkles(Card * 0.8f) { Name = "Fx_Slot_" + data.gameId, Speed = (5, 30), StartScale = (0.2f, 0.55f) });
        ListenAlways(figure.Happened, what =>
        {
            if (what == "effect") fx.Burst(EffectStars);
        });
    }

    private static Node? Tag(SlotType type) => type switch
    {
        SlotType.NEW => Flag("go_new", "NEW", "slots/lobby/new"),
        SlotType.HOT => Flag("go_hot", "HOT", "slots/lobby/hot"),
        SlotType.CMS => new Sprite("toast")
        {
            Name = "go_coming", Size = new(120, 28), Position = Foot,
            Children =
            {
                new Sprite("icon/clock") { Size = new(18, 18), X = -40 },
                new Label(LocalizingManager.GetStr("slotmachine_coming")) { FontSize = 14, Weight = Weight.Bold, X = 10 },
            },
        },
        _ => null,
    };

    private static Sprite Flag(string name, string word, string picture) => new(picture)
    {
        Name = name, Position = new(-74, 92),
        Children =
        {
            new Label(word) { FontSize = 16, Weight = Weight.Black, Position = new(-2, 1), Shadow = Color.Black.WithAlpha(0.35f) },
        },
    };
}
