namespace Client.Slots;

/// <summary>A part of a machine. It reaches the others through the machine, and its routines and subscriptions end with it.</summary>
public abstract class SlotPart(SlotMachine machine) : Node
{
    public SlotMachine Machine { get; } = machine;

    protected SlotSpinStateManager Spin => Machine.SpinState;
    protected SlotRuleManager Rules => Machine.Rules;
    protected SlotResultManager Result => Machine.Result;

    /// <summary>The tuning of the present kind of play.</summary>
    protected SlotClientData Tuning => Machine.ClientData.Get();
}
