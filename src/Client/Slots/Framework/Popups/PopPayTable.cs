/*
 * Shows the pages of a machine's pay table one at a time, with two arrows to turn them and a row
 * of dots for the place in the book. OnCreate fills in the pages and one dot for each; OnShow goes
 * back to the first page. The field index is the only state: Turn moves it, and OnDisplay derives
 * the visible page, lit dot, title and usable arrows from it.
 */
using Client.Ui;

namespace Client.Slots;

/// <summary>The machine's rules as a small book: what each symbol pays, what the special ones do, the features, the pay lines.</summary>
public sealed class PopPayTable : PopSlotBase
{
    private readonly Label title = new()
    {
        Name = "tf_title", FontSize = 24, Weight = Weight.ExtraBold, Shadow = Ramp.Navy.Ink.WithAlpha(0.6f), Y = 255,
    };
    private readonly Node objs = new("objs") { Y = 15 };
    private readonly Node page = new("page") { Y = -196 };
    private readonly SlotButton btnBack, btnFront;
    private readonly List<Sprite> listDot = [];
    private int index;

    public PopPayTable(SlotMachine machine)
        : base(machine)
    {
        Body.Add(new Sprite("slots/common/pay-table") { Y = 5, Touchable = true });
        Body.Children.Add([title, objs, page]);
        btnBack = Arrow("btnBack", -1);
        btnFront = Arrow("btnFront", 1);
        var btnReturn = new SlotButton(machine, "gold", SlotTextData.paytable_btn_return, new(250, 46), Close)
        {
            Name = "btnReturn", Y = -236,
        };
        Body.Add(new Node("btns") { Children = { btnBack, btnFront, btnReturn } });
        Body.Add(new SoundButton("close")
        {
            Name = "closeBtn", Position = new(488, 279), TouchMargin = 4, HasSound = false, Clicked = OnClickClose,
        });
    }

    /// <summary>The page that is open, from 0.</summary>
    public int Index => index;

    public int Count => objs.Children.Count;

    protected override void OnClickBackKey() => OnClickClose();

    protected override void OnCreate()
    {
        // The pages come first, since Count, and with it the number and places of the dots, is
        // read from them.
        objs.Children.Add(Machine.CreatePayTablePages().Build());
        for (var i = 0; i < Count; i++)
        {
            // Five pages put the dots at -40, -20, 0, 20 and 40.
            var item = page.Add(new Node("item")
            {
                X = (i - (Count - 1) / 2f) * 20,
                Children = { new Sprite("common/disc") { Size = new(10, 10), Tint = Ramp.Navy.Mid.WithAlpha(0.55f) } }
            });
            // This bright disc lies on the dim one, which stays visible when OnDisplay switches
            // the bright one off.
            listDot.Add(item.Add(new Sprite("common/disc") { Name = "dot", Size = new(10, 10), Tint = Ramp.Sky.Mid }));
        }
    }

    protected override void OnShow()
    {
        base.OnShow();
        index = 0;
        OnDisplay();
    }

    /// <summary>
    /// The step, -1 or 1, also sets the side on which the arrow stands and whether it is mirrored.
    /// </summary>
    private SlotButton Arrow(string name, int step) =>
        new(Machine, "navy", "", new(44, 60), () => Turn(step))
        {
            Name = name, Position = new(460 * step, 0),
            Label = { Children = { new Sprite("slots/common/arrow") { FlipX = step < 0 } } }
        };

    private void OnClickClose()
    {
        PlaySFX("CoBaseButton");
        Close();
    }

    private void Turn(int step)
    {
        index = Math.Clamp(index + step, 0, Count - 1);
        OnDisplay();
        var shown = objs.Children[index];
        // A quick turn back can meet tweens still running on this page; they must end before its
        // start values are set, or they would work against the new ones.
        shown.CancelTweens();
        shown.X = step * 40;
        shown.Alpha = 0;
        shown.MoveXTo(0, 0.22).With(Ease.OutQuad);
        shown.FadeTo(1, 0.22);
    }

    private void OnDisplay()
    {
        for (var i = 0; i < Count; i++) objs.Children[i].Active = listDot[i].Active = i == index;
        // A page's node name is its heading, so it is text the player reads.
        title.Text = objs.Children[index].Name;
        btnBack.Enabled = index > 0;
        btnFront.Enabled = index + 1 < Count;
    }
}
