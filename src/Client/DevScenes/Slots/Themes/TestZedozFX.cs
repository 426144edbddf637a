/*
 * Shakes a button and counts an amount up in the label above it, both from the same press. The
 * constructor places the two nodes; Shake does the rest and keeps the running count in counting.
 */
using Client.Slots;
using Client.Ui;

namespace Client.DevScenes.Slots;

/// <summary>A button that shakes, and an amount that counts up.</summary>
public sealed class TestZedozFX : DevScene
{
    private const long value = 600_000_000;

    private readonly Label text_info = new() { Name = "text_info", Text = "0", FontSize = 44, Weight = Weight.Black, Y = 70 };
    private readonly GameButton btn_shake;
    private Routine? counting;

    public TestZedozFX()
    {
        btn_shake = new GameButton("gold", "Shake", new(200, 60), Shake) { Name = "btn_shake", Y = -40 };
        View.Children.Add([text_info, btn_shake]);
    }

    protected override IEnumerable<DevRow> Rows() => [];

    private void Shake()
    {
        btn_shake.Shake(0.5, 10);
        // A count still running is stopped first, or two routines would write to text_info in
        // turn.
        counting?.Stop();
        counting = Run(SlotMoneyCountCallback.MoneyCount(value, 0.8f, (amount, _) =>
            text_info.Text = SlotStringUtil.GetLastSize(amount, 20)));
    }
}
