using Client.Slots;
using Client.Slots.DodiraDeVozevez;

namespace Client.DevScenes.Slots;

/// <summary>Of several typed windows it sends only the first, until free spins begin; then all of them.</summary>
public sealed class SlotCheatKey_DodiraDeVozevez(SlotMachine machine) : SlotCheatKey(machine)
{
    public override string GetCheatSpinData()
    {
        var data = new CheatKeyData { window = Read(input_window), wild = Read(input_wild) };
        if (data.window is { Length: >= 2 } && !((DodiraDeVozevezSlot)Machine).FreeSpinSelect)
            return SlotJson.Write(new CheatKeyData { window = data.window[..1], wild = data.wild is [var first, ..] ? [first] : null });
        input_window.Text = input_wild.Text = "";
        return SlotJson.Write(data);
    }
}
