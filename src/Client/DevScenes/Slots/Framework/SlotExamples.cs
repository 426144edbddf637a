using Client.Slots;

namespace Client.DevScenes.Slots;

/// <summary>Plays the examples of a machine's record, on the development slot server or on a real one in developer mode.</summary>
public sealed class SlotExamples(SlotMachine machine)
{
    private Queue<int> picks = [];

    /// <summary>Forces an example and presses what starts it; false when the machine takes no spin now.</summary>
    public bool Play(string name)
    {
        var examples = machine.Theme.Examples;
        if (!examples.TryGetValue(name, out var example))
            throw new KeyNotFoundException($"{machine.Entry.Id} has no example \"{name}\". It has: {string.Join(", ", examples.Keys)}.");
        picks = new(example.Picks);
        var takeBack = Force(example.Layers());
        if (example.Buy > 0 ? machine.Manager.PressBuy(example.Buy - 1) : machine.Manager.PressSpin()) return true;
        takeBack();
        return false;
    }

    /// <summary>Sends layers with the next request, whatever starts it.</summary>
    /// <returns>What takes them back before that.</returns>
    public Action Force(CheatKeyData layers)
    {
        var network = machine.Network;
        var before = machine.Network.CheatText;
        var harness = network as SlotTestManager;
        harness?.SetSlotCheatKey();
        network.CheatText = () =>
        {
            network.CheatText = before;
            return SlotJson.Write(layers);
        };
        return () =>
        {
            network.CheatText = before;
            harness?.curCheatType = CheatType.None;
        };
    }

    /// <summary>The example's next pick; after its last the first of those that are open.</summary>
    public int NextPick(IReadOnlyList<int> open) => picks.TryDequeue(out var pick) ? pick : open[0];
}
