namespace Client.Slots;

/// <summary>Takes every touch until the machine has its rules. It lies below the popups, so that a message can be answered.</summary>
public sealed class BlockingCover : SlotPart
{
    public BlockingCover(SlotMachine machine)
        : base(machine)
    {
        Name = "canvasBlockingBG";
        Order = SlotMachine.PopupOrder - 1;
        Size = new(Stage.MaxWidth, Stage.Height);
        Touchable = true;
        Listen(Rules.OnParseData, () => Active = false);
    }
}
