/*
 * Puts the widgets on one page and reports what they do in a single line of text. The constructor
 * builds and places them, and their callbacks go through Hear, which writes to the label at the
 * bottom. The progress bar, the list and the row of icons are kept in fields because the rows of
 * the page change them later.
 */
using Client.Ui;

namespace Client.DevScenes.Engine;

/// <summary>All widgets on one page.</summary>
public sealed class TestWidgets : DevScene
{
    private readonly Label heard = new("...") { Name = "heard", Y = -292, FontSize = 15 };
    private readonly ProgressBar progress = new("well", "bar:sky", new(244, 22))
    {
        Name = "progress", Position = new(-330, 60), Value = 0.6f,
    };
    private readonly RowList<Label> list;
    private readonly Grid row = new() { Name = "row", Position = new(290, -200), Gap = new(8, 0) };

    public TestWidgets()
    {
        string[] ramps = ["gold", "navy", "jade", "ruby", "violet", "sky"];
        for (var i = 0; i < ramps.Length; i++)
        {
            // Declared inside the loop, so each button's callback captures its own name. Capturing
            // the loop's counter instead would give all of them its final value.
            var ramp = ramps[i];
            View.Add(new GameButton(ramp, i == 0 ? "구매하기" : ramp, new(126, 54), () => Hear($"clicked {ramp}"))
            {
                Name = "btn_" + ramp, Position = new(-397 + i * 138, 264),
            });
        }
        // Disabled on purpose: if "never" shows up at the bottom, a disabled button has let a
        // click through.
        View.Add(new Button("button:gold", "꺼짐")
        {
            Name = "btn_off", Size = new(140, 54), Position = new(-390, 200), Enabled = false, Clicked = () => Hear("never"),
        });
        View.Add(new BtnDelay("button:navy", "1초 잠금")
        {
            Name = "btn_delay", Size = new(140, 54), Position = new(-238, 200), Clicked = () => Hear("locked for a second"),
        });
        // Captured by the callback, so it outlives the constructor and goes on counting from one
        // hold to the next.
        var held = 0;
        View.Add(new Button("button:navy", "누르고 있기")
        {
            Name = "btn_hold", Size = new(140, 54), Position = new(-86, 200), HeldEvery = 0.1f, Held = () => Hear($"held {++held}"),
        });

        var tray = View.Add(new Sprite("tray") { Size = new(340, 50), Position = new(170, 200) });
        var tabs = new ToggleGroup { Changed = index => Hear($"tab {index}") };
        string[] names = ["7포커", "바둑이", "라운지"];
        // The tabs stand at -112, 0 and 112. Being 110 wide, they leave gaps of 2 and reach from
        // -167 to 167, which fits the tray of 340 with 3 to spare at each end.
        for (var i = 0; i < names.Length; i++)
        {
            var tab = tray.Add(new Toggle("tab", names[i]) { Name = $"tab{i}", Size = new(110, 46), X = -112 + i * 112 });
            tabs.Add(tab);
        }
        // Comes after the loop because the tab at index 0 has to be in the group before it can be
        // chosen.
        tabs.Choose(0, false);

        View.Add(new Toggle("switch") { Name = "switch", Position = new(-420, 130), Changed = on => Hear($"switch {on}") });
        View.Add(new Toggle("check") { Name = "check", Position = new(-350, 130), Changed = on => Hear($"check {on}") });
        View.Add(new Slider("well", "bar:sky", "knob", new(260, 12))
        {
            Name = "slider", Position = new(-170, 130), Changed = value => Hear($"slider {value:0.00}"),
        });
        View.Add(progress);
        View.Add(new TextInput("input", new(260, 44), "방 번호 입력")
        {
            Name = "input", Position = new(-60, 60), Limit = 8, Changed = text => Hear($"typed {text}"),
        });
        View.Add(new DropDown("input", "panel", new(180, 44), "전체", "친구", "차단")
        {
            Name = "dropdown", Position = new(190, 60), Changed = index => Hear($"chose {index}"),
        });
        View.Add(new Sprite("badge")
        {
            Position = new(320, 70), Children = { new Label("N") { FontSize = 11, Weight = Weight.ExtraBold } },
        });

        View.Add(new Sprite("row") { Size = new(260, 190), Position = new(-330, -70) });
        // The first function makes a label and the second fills it for an item. Items count from 0
        // and are shown from 1. At 46 a row, the height of 176 holds a little under four rows, far
        // fewer than the 5000 items.
        list = new RowList<Label>(46, () => new Label { FontSize = 16 }, (label, item) => label.Text = $"{item + 1}번째 친구")
        {
            Name = "list", Size = new(240, 176), Position = new(-330, -70), Count = 5000,
        };
        View.Add(list);

        var icons = View.Add(new ScrollArea(true) { Name = "icons", Size = new(480, 90), Position = new(90, -50) });
        string[] pictures =
            ["shop", "partner", "bag", "friend", "mission", "event", "attend", "special", "mail", "setting", "crown", "lock"];
        // The pictures stand 80 apart from x = 40, half way down the height of 90. The twelfth is
        // at 920, well past the width of 480, so there is something to scroll.
        for (var i = 0; i < pictures.Length; i++) icons.Body.Add(new Sprite("icon/" + pictures[i]) { Position = new(40 + i * 80, -45) });

        var message = View.Add(new PopupFrame(new(300, 150), "알림", () => Hear("closed")) { Position = new(-20, -200) });
        message.Add(new Label("보상을 받았습니다.") { FontSize = 16, Y = message.MiddleY });
        View.Add(row);
        // The row reuses the first four picture names; the second of these, "partner", is the
        // child that the row "Hide one of a row" switches off and on.
        for (var i = 0; i < 4; i++) row.Add(new Sprite("icon/" + pictures[i]) { Name = pictures[i] });
        View.Add(heard);
    }

    /// <summary>
    /// The bar starts at 0.6, so the first click fills it and the next, above 0.9, empties it.
    /// ShowItem counts from 0, hence 2499 for row 2500. The count goes to 3 unless it is 3 already,
    /// and then back to 5000.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_progress", "Fill the bar", () => progress.ValueTo(progress.Value > 0.9f ? 0 : 1, 0.6)),
        new("btn_row", "Hide one of a row", () => row.Children[1].Active = !row.Children[1].Active),
        new("btn_list", "Row 2500", () => list.ShowItem(2499)),
        new("btn_count", "Three rows", () => list.Count = list.Count == 3 ? 5000 : 3),
    ];

    /// <summary>
    /// Each message replaces the one before, so only the latest event can be read.
    /// </summary>
    private void Hear(string what) => heard.Text = what;
}
