/*
 * Adds buttons to Jade's harness that start and stop its line effects, through the machine's
 * sequence or directly on the lights. The list of lines plays once the machine has opened, and
 * again when either setting is switched. The base constructor has to build the machine first,
 * since the buttons and the listener use it.
 */
using Client.Slots.Jade;

namespace Client.DevScenes.Slots;

/// <summary>Sends Jade's travelling lights along some of its lines; four of them start on the middle row.</summary>
public sealed class PayLineEffectTest : MachineScene
{
    private static readonly int[] listPayline = [0, 5, 6, 9, 1, 4];

    private bool isExpect, isQueue = true;

    public PayLineEffectTest()
        : base("jade")
    {
        Harness.AddButton("PlayPlayLine", PlayPlayLine);
        // Plays a single line, the last of the list, which is 4.
        Harness.AddButton("ByIndex", () => Jade.Sequence.State_JackpotPayLineEffect(listPayline[^1]).onStart(this));
        Harness.AddButton("JackpotLines", () => Jade.Sequence.State_WinAllPayLineEffect().onStart(this));
        Harness.AddButton("Repeat", Repeat);
        Harness.AddButton("StopRepeat", () => Jade.Sequence.State_StopWinAllPayLineEffect().onStart(this));
        Harness.AddButton("isExpect", () => Switch(ref isExpect));
        Harness.AddButton("isQueue", () => Switch(ref isQueue));
        Harness.AddButton("ForcedReturn", () => Lights.ForcedReturnEffectPayline());
        Listen(Machine.Opened, PlayPlayLine);
    }

    private JadeSlot Jade => (JadeSlot)Machine;
    private PayLineEffects Lights => Jade.Reels.ReelFxJackpotGO;

    private void PlayPlayLine() => Lights.PlayPlayLine(listPayline, isExpect, Jade.Config.DurationFinishedPaylineEffect, isQueue);

    private void Repeat()
    {
        // The routine is kept in the sequence's own field, so a repeat already running there is
        // stopped before the new one takes its place.
        Jade.Sequence.ProcessPaylineEffect?.Stop();
        Jade.Sequence.ProcessPaylineEffect = Lights.Run(Lights.ProcessPlayPlayLineByIndex(listPayline));
    }

    /// <summary>
    /// Takes the field by reference, flips it and replays at once, so that the change can be seen.
    /// </summary>
    private void Switch(ref bool setting)
    {
        setting = !setting;
        PlayPlayLine();
    }
}
