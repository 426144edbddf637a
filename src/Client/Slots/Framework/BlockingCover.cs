namespace Client.Slots;

/// <summary>Takes every touch until the machine has its rules. It lies below the popups, so that a message can be answered.</summary>
public sealed class BlockingCover : SlotPart
{
    public BlockingCover(SlotMachine machine)
        : base(machine)
    {
        (Name, Order, Size, Touchable) = ("canvasBlockingBG", SlotMachine.PopupOrder - 1, new(Stage.MaxWidth, Stage.Height), true);
        Listen(Rules.OnParseData, () => Active = false);
    }
}
