using System.Numerics;

namespace Client.Slots.DodiraDeVozevez;

/// <summary>The square with its dancer or the market with its cook, and the sign over the reels.</summary>
public sealed class DodiraDeVozevezScenery : SlotScenery
{
    private const float SignY = 250, TitleX = -214;

    private readonly Figure host, title, frameFx;

    public DodiraDeVozevezScenery(DodiraDeVozevezSlot machine)
        : base(machine)
    {
        host = Add(new Figure(Art("host")) { Position = new(-478, -84), Order = -2, PlaysWhenShown = "idle" });
        frameFx = Add(new Figure(Art("frame-fx"))
        {
            Y = machine.ClientData.Base.windowMiddle, Order = SlotMachine.FrameOrder, PlaysWhenShown = "idle", Active = false,
        });
        title = Add(new Figure(Art("title"))
        {
            Name = "title", Position = new(TitleX, SignY), Order = SlotMachine.BoxOrder + 1, PlaysWhenShown = "idle",
        });
    }

    /// <summary>Where the number of ways stands, across from the title.</summary>
    public static Vector2 WaysPlace => new(-TitleX, SignY);

    /// <summary>The sign flashes while a third scatter is awaited.</summary>
    public void ScatterEffectTitle(bool isActive)
    {
        var clip = isActive ? "expect" : "idle";
        if (title.Playing != clip) title.Play(clip);
    }

    public override void ShowFreeSpins(bool free)
    {
        base.ShowFreeSpins(free);
        frameFx.Active = free;
        host.Speed = free ? 1.6f : 1;
    }
}
