namespace Client.Slots.WonderlandStory;

/// <summary>Only the sky and the lawn change with the hour: hedges, castle and the hare on his mushroom stand before all of them.</summary>
public sealed class WonderlandStoryScenery : SlotScenery
{
    public WonderlandStoryScenery(SlotMachine machine)
        : base(machine)
    {
        Add(new Sprite(Art("grounds")) { Order = World.Order });
        Add(new Figure(Art("whole-hare")) { Order = World.Order, Position = new(-482, -88), Scale = new(0.65f), PlaysWhenShown = "idle" });
    }
}
