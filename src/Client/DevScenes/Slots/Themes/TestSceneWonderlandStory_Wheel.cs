/*
 * Turns the wonderland_story wheel to a result picked from drop-downs. wheelType says which of two
 * wheels is on, and Show keeps the wheel and the visible pair of drop-downs in step with it.
 * "Turn" reads the visible pair, converts the captions to numbers and hands them to StartWheel
 * with the type.
 */
using System.Globalization;
using Client.Slots.WonderlandStory;
using Client.Ui;

namespace Client.DevScenes.Slots;

/// <summary>A feature's wheel, turned to the values that are chosen beside it.</summary>
public sealed class TestSceneWonderlandStory_Wheel : MachineScene
{
    /// <summary>
    /// The captions are also the data: Number parses the chosen one, so a new option must keep the
    /// same word or sign.
    /// </summary>
    private readonly DropDown dropDownMulti = Choice("dropDownMulti", -50, "X1", "X2", "X3", "X4");
    private readonly DropDown dropDownFreeSpin = Choice("dropDownFreeSpin", -100, "8 FreeSpin", "10 FreeSpin", "12 FreeSpin",
        "15 FreeSpin", "20 FreeSpin", "25 FreeSpin");
    private readonly DropDown DropdownBonusMulti = Choice("DropdownBonusMulti", -50, "X1", "X2", "X3", "X5");
    private readonly DropDown DropdownBonus = Choice("DropdownBonus", -100, "100,000", "200,000", "300,000", "500,000");
    private ETYPE_SPIN wheelType = ETYPE_SPIN.FREE;

    public TestSceneWonderlandStory_Wheel()
        : base("wonderland_story")
    {
        var other = new GameButton("steel", "Other wheel", new(170, 40), () => Show(IsFree ? ETYPE_SPIN.BONUS : ETYPE_SPIN.FREE))
        {
            Name = "btn_type", Y = 50,
        };
        var turn = new GameButton("jade", "Turn", new(170, 40), OnClickWheel) { Name = "btn_wheel" };
        Add(new Node("controls")
        {
            Position = new(470, 190), Order = 1,
            Children = { other, turn, DropdownBonus, DropdownBonusMulti, dropDownFreeSpin, dropDownMulti },
        });
    }

    private Wheel wheel => ((WonderlandStorySlot)Machine).Wheel;

    private bool IsFree => wheelType == ETYPE_SPIN.FREE;

    protected override void OnStart() => Show(wheelType);

    /// <summary>
    /// The only place that sets wheelType after construction. Both pairs stand at the same two
    /// heights, so exactly one of them may be active.
    /// </summary>
    private void Show(ETYPE_SPIN type)
    {
        wheel.SetWheelDefaultOn(wheelType = type);
        dropDownMulti.Active = dropDownFreeSpin.Active = IsFree;
        DropdownBonusMulti.Active = DropdownBonus.Active = !IsFree;
    }

    private void OnClickWheel() => wheel.StartWheel(
        Number(IsFree ? dropDownMulti : DropdownBonusMulti, "X"),
        IsFree ? Number(dropDownFreeSpin, "FreeSpin") : Number(DropdownBonus, ","),
        wheelType);

    /// <summary>
    /// Strips the word and parses what is left: "X3" gives 3, "100,000" gives 100000, and "8
    /// FreeSpin" leaves "8 ", whose trailing space the parser accepts. A caption that still isn't a
    /// whole number gives 0.
    /// </summary>
    private static long Number(DropDown choice, string word) =>
        long.TryParse(choice.Choices[choice.Index].Replace(word, "", StringComparison.Ordinal), CultureInfo.InvariantCulture,
            out var number) ? number : 0;

    private static DropDown Choice(string name, float y, params string[] options) =>
        new("input", "panel", new(170, 40), options) { Name = name, Y = y };
}
