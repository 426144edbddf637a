using Server;

namespace Tests;

/// <summary>Plays a machine's rules alone, on what a test forces. Whatever doesn't fit the machine fails the test.</summary>
public static class ForcedRounds
{
    /// <summary>Plays until all the layers have been drawn.</summary>
    public static List<SlotRound> Play(SlotMachine machine, CheatKeyData layers, SlotProgress? from = null) =>
        Play(machine, layers, from ?? new(), null, [], toTheEnd: false);

    /// <summary>Plays an example of the record with all that follows from it.</summary>
    public static List<SlotRound> Play(SlotMachine machine, string name)
    {
        var example = machine.Theme.Examples[name];
        var offer = example.Buy == 0 ? null : machine.Theme.Offers[example.Buy - 1];
        return Play(machine, example.Layers(), new(), offer, new(example.Picks), toTheEnd: true);
    }

    private static List<SlotRound> Play(
        SlotMachine machine, CheatKeyData layers, SlotProgress progress, SlotOffer? offer, Queue<int> picks, bool toTheEnd)
    {
        var force = new SlotForce(layers, Assert.Fail);
        var draw = new SlotDraw(new Random(1), force);
        var rounds = new List<SlotRound>();
        do
        {
            Assert.True(rounds.Count < 1000, "Something that is forced is never drawn, or a feature never ends.");
            int? pick = machine.Picks(progress) is not [var first, ..] ? null : picks.TryDequeue(out var next) ? next : first;
            rounds.Add(machine.Play(progress, new(1000, offer, pick), draw));
            // As the accounts keep it between two requests.
            progress = SlotJson.Read<SlotProgress>(SlotJson.Write(rounds[^1].Progress));
        }
        while (toTheEnd ? !progress.InBase : !force.IsSpent);
        Assert.True(force.IsSpent, "The round ended before all that is forced was drawn.");
        return rounds;
    }
}
