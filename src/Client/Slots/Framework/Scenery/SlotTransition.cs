namespace Client.Slots;

/// <summary>
/// Covers a machine while another of its games takes the stage: a figure with the clip "play". Nothing below it can be pressed.
/// </summary>
/// <remarks>An event of the clip whose name begins with "Effect" plays the sound of that name.</remarks>
public sealed class SlotTransition : SlotPart
{
    private const string Play = "play";

    private readonly Figure figure;

    /// <param name="machine">What it covers.</param>
    /// <param name="name">A figure of that machine.</param>
    public SlotTransition(SlotMachine machine, string name)
        : base(machine)
    {
        Name = "SlotTransFX";
        Order = SlotMachine.PopupOrder - 1;
        Size = new(Stage.MaxWidth, Stage.Height);
        Touchable = true;
        figure = Add(new Figure($"slots/{machine.Entry.Theme}/{name}") { PlaysWhenShown = Play });
        Listen(figure.Happened, what =>
        {
            if (what.StartsWith("Effect", StringComparison.Ordinal)) machine.Sounds.PlaySFX(what);
        });
    }

    /// <summary>The seconds of its clip.</summary>
    public float Length => figure.Length(Play);

    // What stays of the figure afterwards is only looked at.
    protected override void OnShow() => After(Length, () => Touchable = false);
}
