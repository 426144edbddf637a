/*
 * Puts a multiplier symbol and a counting label on the stage, taking the symbol's data from a
 * machine that is not shown. The size buttons give the symbol a new multiplier, and Burst plays
 * the animation for the value it has. Start runs a money count whose callback writes each amount
 * into the label.
 */
using Client.Slots;
using Client.Slots.Cascade;

namespace Client.DevScenes.Slots;

/// <summary>The comet of RedarivoRezudev in its three sizes with their bursts, and an amount that counts up.</summary>
public sealed class RedarivoRezudev_MoveTest : DevScene
{
    /// <summary>
    /// Larger than an int can hold (2,147,483,647), so the count must stay in long.
    /// </summary>
    private const long Target = 2514000000;

    private readonly CascadeSlot machine = new(SlotCatalogue.Find("zoviv_ov_idirozid")!);
    private readonly Symbol_Cascade symbol;
    private readonly WinAmount text = new("Text", 112, new(860, 150)) { Y = -150 };
    private readonly Toggle is_boom = new("switch") { Name = "Fx_Boom" }, is_boom1 = new("switch") { Name = "Fx_Boom_03" };
    private Routine? moneyCountRoutine;

    public RedarivoRezudev_MoveTest()
    {
        symbol = new(machine, CascadeSlot.SYMBOL_MULTIPLIER) { Y = 210, Scale = new(2), WildMulti = 100 };
        View.Children.Add([symbol, text]);
        // Each toggle has its name 44 to its right; the two rows stand at 280 and 236.
        foreach (var (index, toggle) in new[] { is_boom, is_boom1 }.Index())
        {
            View.Add(toggle).Position = new(-420, 280 - 44 * index);
            View.Add(new Label(toggle.Name) { FontSize = 15, Pivot = new(0, 0.5f), Position = new(-376, 280 - 44 * index) });
        }
    }

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("small", "Figure Small", () => TestInit(8)),
        new("medium", "Figure Medium", () => TestInit(25)),
        new("big", "Figure Big", () => TestInit(100)),
        new("motion", "Burst", TestStartAnimation),
        new("Start", "Start", Count),
    ];

    /// <summary>
    /// Only the symbol belongs to the View, so the machine needs its own Destroy.
    /// </summary>
    protected override void OnDestroy() => machine.Destroy();

    private void TestInit(int multi)
    {
        // Clears what a burst left behind before the new value is set: 8, 25 or 100 for the three
        // sizes.
        symbol.ResetAnimation();
        symbol.WildMulti = multi;
    }

    private void TestStartAnimation()
    {
        // Refreshed first, so that the burst starts from the current WildMulti.
        symbol.RefreshMultiplier();
        symbol.StartMultiplierAnimation();
    }

    private void Count()
    {
        // Without this, a second press would leave two counts writing to the same label.
        moneyCountRoutine?.Stop();
        moneyCountRoutine = Run(SlotMoneyCountCallback.MoneyCount(Target, 3, (value, _) =>
            text.Text = SlotStringUtil.GetLastSize(value, 85)));
    }
}
