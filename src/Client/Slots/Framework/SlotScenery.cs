namespace Client.Slots;

/// <summary>The world behind the reels and the frame around them, from the pictures of the theme.</summary>
public class SlotScenery : SlotPart
{
    private const int ReelsOrder = -1, ShadeOrder = 100;
    private const float WindowMiddle = 12;

    private readonly Sprite reels;

    public SlotScenery(SlotMachine machine)
        : base(machine)
    {
        World = Add(new Figure(Art("background")) { Order = ReelsOrder - 1, PlaysWhenShown = "idle" });
        reels = Add(new Sprite(Art("reels")) { Order = ReelsOrder });
        Add(new Sprite(Art("shade")) { Y = WindowMiddle, Order = ShadeOrder });
        Add(new Sprite(Art("frame")) { Y = WindowMiddle, Order = SlotMachine.FrameOrder });
    }

    /// <summary>What lives behind the reels.</summary>
    protected Figure World { get; }

    /// <summary>Shows other pictures of the world and of the reels' ground, as free spins do.</summary>
    public void Change(string background, string ground) => (World.Picture, reels.Picture) = (Art(background), Art(ground));

    /// <summary>The name of a picture of this machine.</summary>
    protected string Art(string name) => $"slots/{Machine.Entry.Theme}/{name}";
}
