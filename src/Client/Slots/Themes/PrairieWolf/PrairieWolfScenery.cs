namespace Client.Slots.PrairieWolf;

/// <summary>The prairie: by night in the base game, in a red dawn during free spins. Its wolf howls when something great begins.</summary>
public sealed class PrairieWolfScenery : SlotScenery
{
    public PrairieWolfScenery(PrairieWolfSlot machine)
        : base(machine) => Add(new Jackpot_PrairieWolf(machine) { Order = SlotMachine.FrameOrder + 1 });

    /// <summary>The wolf lifts its head to the moon.</summary>
    public void Howl() => World.Play("howl").Then("idle");

    /// <summary>Shows the world of one game.</summary>
    /// <param name="subGame">Its key.</param>
    /// <param name="free">It belongs to free spins, which play at dawn.</param>
    public void Show(string subGame, bool free) =>
        Change(free ? "background-dawn" : "background", (subGame == GAME_TYPE_BONUS_CASH_RESPIN ? "reels-respin" : "reels") + (free ? "-free" : ""));

    /// <summary>Brings the pictures of the dawn before they are shown.</summary>
    public void Prepare()
    {
        new Figure(Art("background-dawn")).Prepare();
        App.Pictures.Prepare(Art("reels-free"), Art("reels-respin"), Art("reels-respin-free"), Art("cell"), Art("cell-free"));
    }
}
