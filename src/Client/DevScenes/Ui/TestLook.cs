/*
 * Rebuilds a design sheet of interface parts at fixed coordinates, once, in the constructor. Each
 * section method covers one area of the sheet and places its pictures with Put and its texts with
 * Write; Head and Shine are built on these two. The numbers are sheet coordinates, counted from
 * the left and from the top down, and only Put and Write turn them into positions in the View,
 * whose y grows upwards.
 */
using Client.Ui;

namespace Client.DevScenes.Ui;

/// <summary>Every recipe in the places where the sheet of building blocks shows it, to compare both side by side.</summary>
public sealed class TestLook : DevScene
{
    private static readonly Color Quiet = Color.Hex("#93A0DC");

    protected override bool ShowsPanel => false;

    protected override IEnumerable<DevRow> Rows() => [];

    public TestLook()
    {
        View.X = 0;
        // Added first, so that all later parts come after it among the View's children. It reaches
        // 30 beyond the sheet's width of 1138 on either side, and its middle lands on x 0.
        Put("popup:plain", -30, -30, 1198, 1070);
        Buttons();
        Tabs();
        Controls();
        Frames();
        Cards();
    }

    private void Buttons()
    {
        Head("버튼", 24, 31);
        string[] names = ["gold", "gold:pressed", "gold:off", "navy", "jade", "ruby"];
        string[] texts = ["구매하기", "구매하기", "구매하기", "취소", "받기", "삭제"];
        string[] notes = ["gold: 한 화면에 하나", "눌림", "비활성", "navy: 보조", "jade: 받기", "ruby: 위험"];
        for (var i = 0; i < names.Length; i++)
        {
            float x = 24 + 184 * i;
            Put("button:" + names[i], x, 50, 168, 54);
            // The part before the colon is the key of the ramp, so "gold", "gold:pressed" and
            // "gold:off" share one.
            var ramp = Ramp.All[names[i].Split(':')[0]];
            bool gold = ramp == Ramp.Gold, off = names[i] == "gold:off";
            // The caption follows the state of the button: 4 lower than at rest when pressed, 3
            // lower when off.
            float middle = names[i] == "gold:pressed" ? 79 : off ? 78 : 75;
            // The off state is asked first, because "gold:off" has the gold ramp as well and would
            // otherwise get its ink.
            var ink = off ? Color.Hex("#8088B8") : gold ? ramp.Ink : Color.White;
            Write(texts[i], x + 84, middle, 22, Weight.ExtraBold, ink, gold ? null : ramp.Ink);
            Write(notes[i], x + 84, 122, 11.5f, Weight.Medium, Quiet);
        }
    }

    private void Tabs()
    {
        Head("탭 · 배지 · 진행", 24, 161);
        Put("tray", 24, 180, 332, 46);
        Put("tab:on", 28, 184, 158, 42);
        Write("7포커", 107, 204.5f, 21, Weight.ExtraBold, Color.White, Color.Hex("#0C0C34"));
        Write("바둑이", 269, 205, 19, Weight.SemiBold, Color.Hex("#A9B4EA"));
        // Here x is the middle of the badge. Write takes it as it is, but Put wants the left edge,
        // hence half the width less: "12" starts at 474 - 12.355 = 461.645.
        foreach (var (text, x, width) in new[] { ("N", 392f, 20f), ("3", 430f, 20f), ("12", 474f, 24.71f), ("99+", 524f, 35.61f) })
        {
            Put("badge", x - width / 2, 194, width, 20);
            Write(text, x, 204, 12.5f, Weight.ExtraBold, Color.White);
        }
        // The share is given by hand and not worked out from the text: "3 / 5" stands on a bar
        // filled to 0.62.
        foreach (var (text, x, ramp, share) in new[] { ("3 / 5", 24f, "sky", 0.62f), ("완료", 284f, "jade", 1f) })
        {
            Put("well", x, 246, 240, 22);
            // The bar lies 3 inside the well on each side, which makes 234 by 16 out of 240 by 22.
            var bar = Put("bar:" + ramp, x + 3, 249, 234, 16);
            bar.Border = new(8, 8, 0, 0);
            bar.FillAmount = share;
            Write(text, x + 120, 257.3f, 13, Weight.ExtraBold, Color.White, Ramp.All[ramp].Ink);
        }
    }

    private void Controls()
    {
        Head("스위치 · 슬라이더 · 입력", 572, 161);
        Put("switch:on", 572, 184, 66, 34);
        Put("switch", 650, 184, 66, 34);
        Put("check:on", 738, 186, 30, 30);
        Put("check", 780, 186, 30, 30);
        Put("well", 840, 195, 270, 12);
        Put("bar:sky", 842, 197, 167, 8);
        // The knob's middle, 1007.4, sits close to the bar's right end at 842 + 167 = 1009, so the
        // two must move together.
        Put("knob", 992.4f, 186, 30, 30);
        Put("input", 572, 236, 260, 44);
        Put("input:focus", 850, 236, 264, 44);
        Write("방 번호 입력", 588, 258.4f, 17, Weight.Medium, Color.Hex("#7C87BE"), null, Align.Left);
        Write("1024", 866, 258.4f, 17, Weight.SemiBold, Color.White, null, Align.Left);
    }

    private void Frames()
    {
        Head("창 · 재화", 24, 311);
        Put("popup", 27, 333, 330, 170);
        Write("알림", 192, 355.8f, 24, Weight.ExtraBold, Color.White, Ramp.Navy.Ink);
        Write("보상을 받았습니다.", 192, 408.9f, 17, Weight.SemiBold, Color.White);
        Put("button:gold", 112, 440, 160, 46);
        Write("확인", 192, 461, 19, Weight.ExtraBold, Ramp.Gold.Ink);
        Put("close", 330, 318, 42, 42);
        foreach (var (icon, amount, y) in new[] { ("chip", "1억 2345만", 336f), ("coin", "3876만", 386f), ("ruby", "1250", 436f) })
        {
            Put("well", 408, y, 196, 34);
            Put("icon/" + icon, 400, y - 4, 42, 42);
            // Right alignment ends each amount at 566, 7 before the plus sign at 573, so longer
            // amounts grow to the left.
            Write(amount, 566, y + 16.94f, 18.5f, Weight.Bold, Color.White, null, Align.Right);
            Put("common/plus", 573, y + 3, 28, 28);
        }
        Shine("5억 8210만", 404, 495.3f, 27, Weight.Black, 0.15f);
        Shine("대박!", 556, 494.2f, 30, Weight.Display, 0.16f);
        Put("panel", 660, 340, 200, 130);
        Put("row", 672, 352, 176, 46);
        Put("row", 672, 406, 176, 46);
        Put("toast", 880, 340, 230, 44);
        Write("저장했습니다", 995, 362, 15, Weight.SemiBold, Color.White);
        // The glow has the very rectangle of the button and goes in before it, so that the button
        // comes on top.
        Put("glow:gold", 880, 410, 100, 46);
        Put("button:gold", 880, 410, 100, 46);
    }

    private void Cards()
    {
        var place = 0;
        // One plate for each ramp, in the order of the dictionary's keys. The step of 122 leaves a
        // gap of 10 between plates 112 wide: 24, 146, 268 and so on.
        foreach (var name in Ramp.All.Keys) Put("plate:" + name, 24 + 122 * place++, 526, 112, 100);
    }

    /// <summary>
    /// Here y is the middle of the heading: the golden bar runs from 8 above it to 8 below, and the
    /// text starts 11 to the right of x.
    /// </summary>
    private void Head(string text, float x, float y)
    {
        Put(Pictures.White, x - 2, y - 8, 4, 16).Tint = Ramp.Gold.Mid;
        Write(text, x + 11, y - 0.8f, 16, Weight.ExtraBold, Color.White, null, Align.Left);
    }

    /// <summary>
    /// Takes the left and top edges and returns the sprite for further settings. Position is the
    /// sprite's middle, so half the size is added, then x 569 and y 320 of the sheet become the
    /// View's origin: a button at 24, 50 of 168 by 54 lands at -461, 243.
    /// </summary>
    private Sprite Put(string picture, float x, float y, float width, float height) =>
        View.Add(new Sprite(picture) { Size = new(width, height), Position = new(x + width / 2 - 569, 320 - y - height / 2) });

    /// <summary>
    /// Writes a plain text first and then dresses that label in the money gradient, an outline and
    /// a shadow at full strength instead of Write's 0.6.
    /// </summary>
    private void Shine(string text, float x, float middle, float size, Weight weight, float outline)
    {
        Write(text, x, middle, size, weight, Color.White, Ramp.Gold.Ink, Align.Left);
        // Write returns nothing, so the label is found as the View's last child. Anything that
        // Write added after the label would break this.
        if (View.Children[^1] is Label label)
        {
            label.Gradient = Ink.Money;
            label.Outline = Ramp.Gold.Ink;
            label.OutlineWidth = outline;
            label.Shadow = Ramp.Gold.Ink;
        }
    }

    /// <summary>
    /// Half the number of the alignment becomes the horizontal pivot, so with Left, Center and
    /// Right as 0, 1 and 2, x means the left end, the middle or the right end of the text.
    /// Vertically the pivot is always the middle. Without a shadow colour the label gets none.
    /// </summary>
    private void Write(string text, float x, float middle, float size, Weight weight, Color color, Color? shadow = null,
        Align align = Align.Center) =>
        View.Add(new Label(text)
        {
            FontSize = size, Weight = weight, Color = color, Shadow = shadow?.WithAlpha(0.6f), Pivot = new((int)align / 2f, 0.5f),
            Position = new(x - 569, 320 - middle),
        });
}
