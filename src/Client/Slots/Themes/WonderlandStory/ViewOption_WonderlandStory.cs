/*
 * Shows the gathered pay and its multiplier on one panel, rewriting both labels from the result
 * manager whenever that reports a changed option or the panel is shown.
 */
namespace Client.Slots.WonderlandStory;

/// <summary>What free spins have gathered, and what it will be multiplied by.</summary>
public sealed class ViewOption_WonderlandStory : Node
{
    private readonly WonderlandStorySlot machine;
    private readonly Label tf_pay = new WinAmount("tf_pay", 21, new(136, 26)) { Y = 11 };
    private readonly Label tf_multiplier = new() { Name = "tf_multiplier", FontSize = 18, Weight = Weight.Black, Y = -14 };

    public ViewOption_WonderlandStory(WonderlandStorySlot machine)
    {
        this.machine = machine;
        Name = "option";
        Children.Add([new Sprite(WonderlandStorySlot.Art("option")), tf_pay, tf_multiplier]);
        Listen(machine.Result.OnChangeOption, Display);
    }

    /// <summary>
    /// Reads the values afresh, so the labels are right even when no change has been reported since
    /// the panel was built.
    /// </summary>
    protected override void OnShow() => Display();

    private void Display()
    {
        tf_multiplier.Text = $"{machine.Result.Option_bet_x}x";
        tf_pay.Text = SlotStringUtil.GetComma(machine.Result.Option_pay);
    }
}
