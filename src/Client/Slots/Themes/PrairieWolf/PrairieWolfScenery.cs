namespace Client.Slots.PrairieWolf;

/// <summary>The prairie: by night in the base game, at dawn during free spins. Its wolf howls when something great begins.</summary>
public sealed class PrairieWolfScenery : SlotScenery
{
    public PrairieWolfScenery(PrairieWolfSlot machine)
        : base(machine) => Add(new Jackpot_PrairieWolf(machine) { Order = SlotMachine.FrameOrder + 1 });

    /// <summary>The wolf lifts its head to the moon.</summary>
    public void Howl() => World.Play("howl").Then("idle");

    /// <summary>Shows the ground of the respin grid in the world of the game that won it.</summary>
    public void ShowRespin(bool free) => Change(free ? "background-dawn" : "background", free ? "reels-respin-free" : "reels-respin");

    /// <summary>Brings the pictures of the grid before they are shown.</summary>
    public void PrepareRespin() => App.Pictures.Prepare(Art("reels-respin"), Art("reels-respin-free"), Art("cell"), Art("cell-free"));
}
