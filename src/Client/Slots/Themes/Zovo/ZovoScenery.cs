namespace Client.Slots.Zovo;

/// <summary>The club: its neon sign, and the bulbs that run round the reels.</summary>
public sealed class ZovoScenery : SlotScenery
{
    private readonly Figure sign, bulbs;

    public ZovoScenery(SlotMachine machine)
        : base(machine)
    {
        sign = Add(new Figure(Art("sign")) { Y = 252, PlaysWhenShown = "idle" });
        bulbs = Add(new Figure(Art("bulbs")) { Y = 12, Order = SlotMachine.FrameOrder, PlaysWhenShown = "idle" });
    }

    /// <summary>The lights of the frame: "idle", "win" or "bigwin".</summary>
    public void Lights(string clip)
    {
        bulbs.Play(clip);
        sign.Play(clip == "idle" ? "idle" : "win");
        if (clip == "bigwin") World.Play("solo").Then("idle");
    }

    /// <summary>Bought spins have a night of their own.</summary>
    public void Night(bool bought) => Change(bought ? Way.Background : "background", "reels");

    protected override void OnCreate() => App.Pictures.PrepareFigures(Art(Way.Background));
}
