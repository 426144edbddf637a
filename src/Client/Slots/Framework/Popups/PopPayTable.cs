using System.Numerics;

namespace Client.Slots;

/// <summary>The machine's rules as a small book: what each symbol pays, what the special ones do, the features, the pay lines.</summary>
public sealed class PopPayTable : PopSlotBase
{
    private static readonly Vector2 FrameSize = new(820, 540);

    private readonly PopupFrame frame;
    private readonly Node objs = new("objs") { Y = -4 };
    private readonly Node page = new("page") { Y = -182 };
    private readonly SlotButton btnBack, btnFront;
    private readonly List<Sprite> listDot = [];
    private int index;

    public PopPayTable(SlotMachine machine)
        : base(machine)
    {
        frame = Body.Add(new PopupFrame(FrameSize, LocalizingManager.GetStr("slot_paytable"), OnClickClose));
        (frame.CloseButton.Name, frame.CloseButton.HasSound) = ("closeBtn", false);
        frame.Add(objs);
        frame.Add(page);
        btnBack = new(machine, "navy", "", new(54, 54), () => Turn(-1)) { Name = "btnBack", Position = new(-368, -228), Label = { Children = { new Sprite("icon/back") { Size = new(30, 30) } } } };
        btnFront = new(machine, "navy", "", new(54, 54), () => Turn(1)) { Name = "btnFront", Position = new(368, -228), Label = { Children = { new Sprite("icon/back") { Size = new(30, 30), FlipX = true } } } };
        frame.Add(new Node("btns") { Children = { btnBack, btnFront, new SlotButton(machine, "gold", SlotTextData.paytable_btn_return, new(250, 54), Close) { Name = "btnReturn", Y = -228 } } });
    }

    /// <summary>The page that is open, from 0.</summary>
    public int Index => index;

    public int Count => objs.Children.Count;

    protected override void OnBack() => OnClickClose();

    protected override void OnCreate()
    {
        foreach (var content in new PayTablePages(Machine).Build())
        {
            objs.Add(content);
            page.Add(new Sprite("common/disc") { Name = "item", Size = new(10, 10), Tint = Color.Hex("#0A0B33"), Alpha = 0.7f });
        }
        for (int i = 0; i < page.Children.Count; i++)
        {
            page.Children[i].X = (i - (page.Children.Count - 1) / 2f) * 20;
            listDot.Add(page.Children[i].Add(new Sprite("common/disc") { Name = "dot", Size = new(10, 10), Tint = Ramp.Sky.Mid }));
        }
    }

    protected override void OnShow()
    {
        base.OnShow();
        index = 0;
        OnDisplay();
    }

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
        shown.CancelTweens();
        (shown.X, shown.Alpha) = (step * 40, 0);
        shown.MoveXTo(0, 0.22).With(Ease.OutQuad);
        shown.FadeTo(1, 0.22);
    }

    private void OnDisplay()
    {
        for (int i = 0; i < Count; i++) objs.Children[i].Active = listDot[i].Active = i == index;
        frame.Caption = objs.Children[index].Name;
        btnBack.Enabled = index > 0;
        btnFront.Enabled = index + 1 < Count;
    }
}
