namespace Client.Slots;

/// <summary>The world behind the reels and the frame around them, from the pictures of the theme.</summary>
public class SlotScenery : SlotPart
{
    private const int ReelsOrder = -1, ShadeOrder = 100;

    private readonly Sprite reels, frame;

    public SlotScenery(SlotMachine machine)
        : base(machine)
    {
        var middle = machine.ClientData.Base.windowMiddle;
        World = Add(new Figure(Art("background")) { Order = ReelsOrder - 1, PlaysWhenShown = "idle" });
        reels = Cabinet.Add(new Sprite(Art("reels")) { Order = ReelsOrder });
        Cabinet.Add(new Sprite(Art("shade")) { Y = middle, Order = ShadeOrder });
        frame = Cabinet.Add(new Sprite(Art("frame")) { Y = middle, Order = SlotMachine.FrameOrder });
        Add(Cabinet);
    }

    /// <summary>Ground, shade and frame of the reels; a game without reels hides it.</summary>
    public Node Cabinet { get; } = new("cabinet");

    /// <summary>The name of its world as it is now: that of the base game, or of a feature.</summary>
    public string Hour => World.Picture;

    /// <summary>What lives behind the reels.</summary>
    protected Figure World { get; }

    /// <summary>Shows other pictures of the world and of the reels' ground, as free spins do.</summary>
    public void Change(string background, string ground)
    {
        World.Picture = Art(background);
        reels.Picture = Art(ground);
    }

    /// <summary>Shows the world of free spins, or that of the base game.</summary>
    public virtual void ShowFreeSpins(bool free)
    {
        Change(free ? Way.Background : "background", free ? FreeGround : "reels");
        frame.Picture = Art(free ? FreeFrame : "frame");
    }

    /// <summary>Brings the pictures of free spins, while the reels that win them still turn.</summary>
    public virtual void PrepareFreeSpins()
    {
        App.Pictures.PrepareFigures(Art(Way.Background));
        App.Pictures.Prepare(Art(FreeGround), Art(FreeFrame));
    }

    /// <summary>The name of a picture of this machine.</summary>
    protected string Art(string name) => $"slots/{Machine.Entry.Theme}/{Machine.Theme.Own}{name}";

    protected FreeSpinWay Way => Machine.ClientData.Base.freeSpinWay;
    private string FreeGround => Way.Ground ?? FreeOr("reels");
    private string FreeFrame => Way.Frame ?? FreeOr("frame");

    private string FreeOr(string name) => App.Content.Has($"art/{Art(name)}-free.svg") ? name + "-free" : name;
}
