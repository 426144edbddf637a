/*
 * Registers a painter for each picture name; a painter gets the arguments and the size and returns
 * SVG text that a Sketch collects. Later shapes cover earlier ones, so painters go from shadow
 * over dark edge and body to light. The box runs from 0, 0 to w, h, and whatever reaches beyond
 * it, such as a blur or a tail, must fit in the margin given to the Sketch, or the view box cuts
 * it off. Gradients are kept by id within one sketch, so two different ones there need different
 * ids. Painters share no state between calls.
 */
namespace Client.Ui;

/// <summary>Buttons, wells and frames, drawn by code for any size: light from the top left, a bright rim above, a dark lip below.</summary>
/// <remarks>
/// <c>new Sprite("button:gold") { Size = new(168, 54) }</c>. What stands in brackets may follow the name:
/// button:RAMP[:pressed|:off], plate:RAMP, bar:RAMP, tab[:FAMILY][:on], tray[:FAMILY], popup[:plain], input[:focus], switch[:on],
/// check[:on], close[:pressed],
/// well, row, board, panel, toast[:light], badge, knob, glow:RAMP.
/// </remarks>
public static class Recipes
{
    /// <summary>
    /// Painted with an alpha below 1 wherever it is used, so the ground shows through wells, trays
    /// and pills.
    /// </summary>
    private const string Shade = "#05051C";

    /// <summary>Makes all recipes known to a game.</summary>
    public static void AddTo(Pictures pictures)
    {
        // The names come from the tables, so a new ramp reaches button, plate, bar and glow
        // without a change here. Painters search their arguments by value, so the order of the
        // arguments in a picture name has no effect on the drawing.
        string[] ramps = [.. Ramp.All.Keys], families = [.. Family.All.Keys];
        pictures.AddRecipe("button", Button, default, [.. ramps, "pressed", "off"]);
        pictures.AddRecipe("plate", Plate, default, ramps);
        pictures.AddRecipe("bar", Bar, default, ramps);
        pictures.AddRecipe("glow", Glow, default, ramps);
        pictures.AddRecipe("tab", Tab, default, [.. families, "on"]);
        pictures.AddRecipe("tray", Tray, default, families);
        pictures.AddRecipe("popup", Popup, default, "plain");
        // Half the height as corner gives round ends at any size; "row" uses the same painter with
        // a fixed corner and a lighter fill.
        pictures.AddRecipe("well", (_, width, height) => Well(width, height, height / 2, 0.62f));
        pictures.AddRecipe("track", (_, width, height) => Track(width, height));
        pictures.AddRecipe("row", (_, width, height) => Well(width, height, 13, 0.5f));
        pictures.AddRecipe("board", Board);
        pictures.AddRecipe("input", Input, default, "focus");
        pictures.AddRecipe("panel", Panel);
        pictures.AddRecipe("toast", Toast, default, "light");
        pictures.AddRecipe("switch", Switch, new(66, 34), "on");
        pictures.AddRecipe("check", Check, new(30, 30), "on");
        pictures.AddRecipe("badge", Badge, new(20, 20));
        pictures.AddRecipe("knob", Knob, new(30, 30));
        pictures.AddRecipe("close", Close, new(42, 42), "pressed");
        pictures.AddRecipe("bubble", Bubble, default, "up");
        pictures.AddRecipe("jackpot", Jackpot);
        pictures.AddRecipe("pill", (_, width, height) =>
            new Sketch(width, height).Rect(0, 0, width, height, height / 2, Shade, 0.5f).ToString());
        // Only the blur is drawn, 8 units lower than the box. It fades out over three times 4
        // units, so it ends at h + 20, inside the margin of 24.
        pictures.AddRecipe("shadow", (_, width, height) =>
            new Sketch(width, height, 24).Blurred(4, 8, width - 8, height, 18, "#03031A", 0.55f, 4).ToString());
    }

    private static string Button(string[] arguments, float w, float h)
    {
        // The corner grows with the height up to 16: a height of 40 gives 12.8, one of 54 would
        // give 17.28 and is capped.
        var r = Math.Min(0.32f * h, 16);
        // Tested before the rest, so "off" wins over "pressed" and any ramp is ignored.
        if (arguments.Contains("off"))
        {
            return new Sketch(w, h)
                .Rect(0, 2, w, h - 2, r, "#0B0D2E")
                .Rect(1, 3, w - 2, h - 4, r - 1, Sketch.Down("off", (0, "#3A4072"), (1, "#262B57")))
                .ToString();
        }
        var ramp = RampOf(arguments);
        // The face starts 4 units lower and fills the place of the lip, while the outer edge still
        // ends at h + 1.5 as in the raised state. So the button seems to sink without moving its
        // foot.
        if (arguments.Contains("pressed"))
        {
            return new Sketch(w, h, 4)
                .Rect(-1.5f, 2.5f, w + 3, h - 1, r + 1.5f, Hex(ramp.Ink))
                .Rect(0, 4, w, h - 4, r,
                    Sketch.Down("body", (0, Hex(Color.Mix(ramp.Deep, ramp.Ink, 0.25f))), (1, Hex(Color.Mix(ramp.Deep, ramp.Mid, 0.57f)))))
                .Line(1, 5, w - 2, h - 6, r - 1, "#000", 2, 0.22f)
                .ToString();
        }
        // The dark rectangle has the full height and the face stops 4 units short of it; what
        // remains visible below is the lip. The shadow reaches down to h + 6 + 12, which the
        // margin of 22 holds.
        return new Sketch(w, h, 22)
            .Blurred(3, 6, w - 6, h, r, "#03031A", 0.55f, 4)
            .Rect(-1.5f, -1.5f, w + 3, h + 3, r + 1.5f, Hex(ramp.Ink))
            .Rect(0, 0, w, h, r, Hex(Color.Mix(ramp.Deep, ramp.Ink, 0.3f)))
            .Rect(0, 0, w, h - 4, r, Body(ramp))
            .Rect(0, 0, w, h - 4, r, Bounce(ramp))
            .Line(1, 1, w - 2, h - 6, r - 1, Rim, 1.6f)
            .Glint(r, 5.5f, r + 0.34f * w, 2.6f)
            .ToString();
    }

    // A large card: darker than a button, so that the art on it glows.
    private static string Plate(string[] arguments, float w, float h)
    {
        // The halo's radius is 0.7 of the width, so it spills over the sides, and Inside cuts it
        // at the card's corners. The flower has radius 100 at scale 1, so 0.006 * w makes it 0.6
        // of the width. The foot fades in from 0.55 of the height and darkens the lower part of
        // the halo and flower.
        var ramp = RampOf(arguments);
        var r = Math.Min(18, h / 3);
        string ink = Hex(ramp.Ink), mid = Hex(ramp.Mid);
        return new Sketch(w, h, 24)
            .Blurred(4, 8, w - 8, h, r, "#03031A", 0.55f, 4)
            .Rect(-1.5f, -1.5f, w + 3, h + 3, r + 1.5f, ink)
            .Rect(0, 0, w, h, r, Sketch.Down("body", (0, Hex(Color.Mix(ramp.Deep, ramp.Mid, 0.55f))), (0.5f, Hex(ramp.Deep)),
                (1, Hex(Color.Mix(ramp.Ink, ramp.Deep, 0.4f)))))
            .Inside(0, 0, w, h, r, inside => inside
                .Circle(w / 2, 0.42f * h, 0.7f * w,
                    Sketch.Around("halo", 0.5f, 0.5f, 0.5f, (0, Hex(ramp.Tint), 0.76f), (0.4f, mid, 0.48f), (1, mid, 0)))
                .Flower(w / 2, 0.42f * h, 0.006f * w, "#fff", 0.09f)
                .Rect(0, 0.55f * h, w, 0.45f * h, 0, Sketch.Down("foot", (0, ink, 0), (0.55f, ink, 0.75f), (1, ink, 0.9f))))
            .Line(1.2f, 1.2f, w - 2.4f, h - 2.4f, r - 1.2f, Rim, 2)
            .Glint(r, 6.5f, w / 2, 3)
            .ToString();
    }

    /// <summary>
    /// The light runs from the end of the left rounding to a quarter of the width, but not into the
    /// right rounding: 200 by 20 gives 10 to 50. In a very short bar the outer Max keeps the end
    /// from falling before the start, and only a dot with round ends is left.
    /// </summary>
    private static string Bar(string[] arguments, float w, float h)
    {
        var svg = new Sketch(w, h).Rect(0, 0, w, h, h / 2, Body(RampOf(arguments)));
        // Thin bars have no room for light.
        if (h >= 12) svg.Stroke($"M{Sketch.N(h / 2)} 2.2H{Sketch.N(Math.Max(h / 2, Math.Min(0.25f * w, w - h / 2)))}", "#fff", 1.8f, 0.7f);
        return svg.ToString();
    }

    /// <summary>
    /// Nothing sharp is drawn, only the blurred shape in the ramp's Mid. The blur of 7 reaches 21
    /// units out, within the margin of 24.
    /// </summary>
    private static string Glow(string[] arguments, float w, float h) =>
        new Sketch(w, h, 24).Blurred(0, 0, w, h, Math.Min(0.32f * h, 16), Hex(RampOf(arguments).Mid), 0.5f, 7).ToString();

    /// <summary>
    /// Only the upper corners are round. The line straddles the lower edge and ends at h + 1.4,
    /// hence the margin of 2.
    /// </summary>
    private static string Tray(string[] arguments, float w, float h) => new Sketch(w, h, 2)
        .Path($"M0 {Sketch.N(h)}V16Q0 0 16 0H{Sketch.N(w - 16)}Q{Sketch.N(w)} 0 {Sketch.N(w)} 16V{Sketch.N(h)}Z", Shade, 0.92f)
        .Rect(0, h - 0.4f, w, 1.8f, 0, Hex(FamilyOf(arguments).Line), 0.8f)
        .ToString();

    private static string Tab(string[] arguments, float w, float h)
    {
        // A tab that is not on still returns a drawing of its full size, only without shapes.
        if (!arguments.Contains("on")) return new Sketch(w, h).ToString();
        var family = FamilyOf(arguments);
        return new Sketch(w, h)
            .Path($"M0 {Sketch.N(h)}V14Q0 0 14 0H{Sketch.N(w - 14)}Q{Sketch.N(w)} 0 {Sketch.N(w)} 14V{Sketch.N(h)}Z", Sketch.Down("face",
                (0, Hex(Color.Mix(family.Glow, Color.White, 0.18f))), (1, Hex(family.Glow * new Color(0.8f, 0.8f, 0.8f)))))
            .Stroke($"M16 1.2H{Sketch.N(w - 16)}", Hex(family.Line), 2.4f)
            .ToString();
    }

    // The size is the body's; the gold frame lies around it.
    private static string Popup(string[] arguments, float w, float h)
    {
        // plate must equal PopupFrame.TitleHeight, by which the title is placed. Both constants go
        // into paths without Sketch.N, which is harmless only for whole numbers: a fraction would
        // be written with the decimal sign of the current culture.
        const float r = 24, plate = 54;
        var svg = new Sketch(w, h, 60)
            .Blurred(10, 20, w - 20, h, r + 2, "#020212", 0.8f, 12)
            .Rect(-4.5f, -4.5f, w + 9, h + 9, r + 4.5f, "#2A1200")
            .Rect(-3, -3, w + 6, h + 6, r + 3, Sketch.Down("frame", (0, "#FFF3B8"), (0.3f, "#FFC93A"), (0.7f, "#C9790F"), (1, "#FFD35A")))
            .Rect(0, 0, w, h, r, Sketch.Down("body", (0, "#2A3591"), (0.35f, "#1A2068"), (1, "#0E1142")))
            .Lattice(w, h, r, 0.6f * h);
        var plain = arguments.Contains("plain");
        // The head has to come after the lattice, to cover it, and before the light stroke, which
        // would otherwise vanish beneath it. PopupFrame asks for "plain" when it has no title.
        if (!plain) svg.Path($"M0 {plate}V{r}Q0 0 {r} 0H{Sketch.N(w - r)}Q{Sketch.N(w)} 0 {Sketch.N(w)} {r}V{plate}Z",
            Sketch.Down("head", (0, "#4A5BD6"), (1, "#232C86")));
        svg.Stroke($"M{r - 2} 2.5H{Sketch.N(w - r + 2)}", "#fff", 2, 0.75f);
        if (!plain) svg.Rect(0, plate - 1.5f, w, 3, 0, "#05061A", 0.6f).Rect(0, plate + 1, w, 1, 0, "#7F8CFF", 0.35f);
        return svg.ToString();
    }

    private static string Well(float w, float h, float corner, float depth)
    {
        // A corner above half the height is cut down to it. The rim is inset by 0.75, half its
        // thickness, so that it stays inside the box and needs no margin.
        var r = Math.Min(corner, h / 2);
        return new Sketch(w, h).Rect(0, 0, w, h, r, Shade, depth).Line(0.75f, 0.75f, w - 1.5f, h - 1.5f, r - 0.75f, WellRim, 1.5f)
            .ToString();
    }

    // Under a bar that may be empty: seen on dark ground too.
    private static string Track(float w, float h) => new Sketch(w, h)
        .Rect(0, 0, w, h, h / 2, Sketch.Down("body", (0, "#131A52"), (1, "#26338C")))
        .Line(0.75f, 0.75f, w - 1.5f, h - 1.5f, h / 2 - 0.75f, "#8FA4FF", 1.5f, 0.6f)
        .ToString();

    private static string Input(string[] arguments, float w, float h)
    {
        // Without focus this is a plain well of the same corner and depth, so only the two lines
        // appear on focus. The wide faint one reaches 4 units outside, within the margin of 6.
        if (!arguments.Contains("focus")) return Well(w, h, 13, 0.7f);
        return new Sketch(w, h, 6)
            .Rect(0, 0, w, h, 13, Shade, 0.7f)
            .Line(-2, -2, w + 4, h + 4, 15, "#19DBFF", 4, 0.35f)
            .Line(1, 1, w - 2, h - 2, 12, "#19DBFF", 2)
            .ToString();
    }

    // A row that lies on scenery: it lets only a hint of it through.
    private static string Board(string[] arguments, float w, float h) => new Sketch(w, h, 2)
        .Line(-0.5f, -0.5f, w + 1, h + 1, 13.5f, "#05061A", 1.5f, 0.8f)
        .Rect(0, 0, w, h, 13, Sketch.Down("body", (0, "#1C2368", 0.97f), (1, "#0C0F3C", 0.95f)))
        .Line(0.75f, 0.75f, w - 1.5f, h - 1.5f, 12.25f, Sketch.Down("edge", (0, "#8FA4FF", 0.65f), (1, "#8FA4FF", 0.16f)), 1.5f)
        .ToString();

    // What unfolds above others: opaque, so that nothing shines through.
    private static string Panel(string[] arguments, float w, float h) => new Sketch(w, h, 24)
        .Blurred(3, 8, w - 6, h, 14, "#020212", 0.7f, 6)
        .Rect(-1.5f, -1.5f, w + 3, h + 3, 15.5f, "#05061A")
        .Rect(0, 0, w, h, 14, Sketch.Down("body", (0, "#232C7C"), (1, "#141A57")))
        .Line(0.75f, 0.75f, w - 1.5f, h - 1.5f, 13.25f, Sketch.Down("edge", (0, "#8FA4FF", 0.7f), (1, "#8FA4FF", 0.2f)), 1.5f)
        .ToString();

    private static string Toast(string[] arguments, float w, float h)
    {
        var light = arguments.Contains("light");
        // Low toasts get round ends, and from a height of 48 on the corner stays at 24.
        var r = Math.Min(h / 2, 24);
        var svg = new Sketch(w, h, 20).Blurred(3, 6, w - 6, h, h / 2, "#020212", 0.6f, 5);
        if (light) return svg.Rect(0, 0, w, h, r, Sketch.Down("body", (0, "#FFFFFF"), (1, "#C6D2F4")))
            .Line(1, 1, w - 2, h - 2, r - 1, "#fff", 2, 0.9f).ToString();
        return svg.Rect(0, 0, w, h, r, "#0A0B2E", 0.94f).Line(0.75f, 0.75f, w - 1.5f, h - 1.5f, r - 0.75f,
            Sketch.Down("edge", (0, "#8FA4FF", 0.75f), (1, "#8FA4FF", 0.25f)), 1.5f).ToString();
    }

    /// <summary>
    /// The white rim is a larger shape beneath, 1.5 units wide all round. A square box gives a
    /// disc, a wider one a pill.
    /// </summary>
    private static string Badge(string[] arguments, float w, float h) => new Sketch(w, h, 2)
        .Rect(-1.5f, -1.5f, w + 3, h + 3, h / 2 + 1.5f, "#fff")
        .Rect(0, 0, w, h, h / 2, Body(Ramp.Ruby))
        .ToString();

    private static string Switch(string[] arguments, float w, float h)
    {
        var on = arguments.Contains("on");
        // x is the middle of the knob, half a height from the end it rests at: at 66 by 34, r is
        // 17 and x is 49 when on, 17 when off.
        float r = h / 2, x = on ? w - r : r;
        var svg = new Sketch(w, h).Rect(0, 0, w, h, r, Shade, 0.7f);
        // The green lies 2 units inside the dark ground, which stays visible as a border.
        if (on) svg.Rect(2, 2, w - 4, h - 4, r - 2, Body(Ramp.Jade)).Line(2.75f, 2.75f, w - 5.5f, h - 5.5f, r - 2.75f, Rim, 1.5f);
        else svg.Line(0.75f, 0.75f, w - 1.5f, h - 1.5f, r - 0.75f, WellRim, 1.5f);
        return svg
            .Circle(x, r + 1.5f, r - 4, Shade, 0.45f)
            .Circle(x, r, r - 4, on ? Sketch.Down("knob", (0, "#FFFFFF"), (1, "#C6D2F4")) : Body(Ramp.Steel, "steel"))
            .ToString();
    }

    private static string Check(string[] arguments, float w, float h)
    {
        var svg = new Sketch(w, h).Rect(0, 0, w, h, 9, Shade, 0.7f);
        if (!arguments.Contains("on")) return svg.Line(0.75f, 0.75f, w - 1.5f, h - 1.5f, 8.25f, WellRim, 1.5f).ToString();
        // The tick has a fixed size and is only centred: in a box of 30 it runs from 8, 15.5 over
        // 13, 20.5 to 22.5, 10.
        return svg.Rect(2, 2, w - 4, h - 4, 7.5f, Body(Ramp.Jade))
            .Stroke($"M{Sketch.N(w / 2 - 7)} {Sketch.N(h / 2 + 0.5f)}l5 5l9.5 -10.5", "#fff", 4).ToString();
    }

    private static string Knob(string[] arguments, float w, float h)
    {
        // The radius comes from the width alone, so the box should be square. The rim is a
        // rectangle whose corner is half its side, thus a circle; the flower keeps a radius of 7
        // at any size.
        var r = w / 2;
        return new Sketch(w, h, 4)
            .Circle(r, r + 2.5f, r, Shade, 0.5f)
            .Circle(r, r, r, Hex(Ramp.Gold.Ink))
            .Circle(r, r, r - 1.5f, Body(Ramp.Gold))
            .Line(2.3f, 2.3f, w - 4.6f, w - 4.6f, r - 2.3f, Rim, 1.6f)
            .Flower(r, r, 0.07f, "#8A3D00", 1)
            .ToString();
    }

    private static string Close(string[] arguments, float w, float h)
    {
        var pressed = arguments.Contains("pressed");
        // arm is half the extent of the cross: a width of 42 gives r 21 and arm 6.51, so the
        // strokes run from 14.49 to 27.51.
        float r = w / 2, arm = 0.31f * r;
        var svg = new Sketch(w, h, 4);
        if (!pressed) svg.Circle(r, r + 3, r, "#03031A", 0.5f);
        svg.Circle(r, r, r, Hex(Ramp.Ruby.Ink));
        // Mixes the same shades as a pressed button; the shadow above is left out too, so that the
        // disc seems to lie flat.
        if (pressed) svg.Circle(r, r, r - 1.5f, Sketch.Down("body", (0, Hex(Color.Mix(Ramp.Ruby.Deep, Ramp.Ruby.Ink, 0.25f))),
            (1, Hex(Color.Mix(Ramp.Ruby.Deep, Ramp.Ruby.Mid, 0.57f)))));
        else svg.Circle(r, r, r - 1.5f, Body(Ramp.Ruby)).Line(2.5f, 2.5f, w - 5, w - 5, r - 2.5f, Rim, 1.6f);
        string low = Sketch.N(r - arm), high = Sketch.N(r + arm);
        return svg.Stroke($"M{low} {low}L{high} {high}M{high} {low}L{low} {high}", "#fff", 4.2f).ToString();
    }

    // Its tail is at the lower left corner, or in the middle of its upper side.
    private static string Bubble(string[] arguments, float w, float h)
    {
        const float r = 16;
        string right = Sketch.N(w), foot = Sketch.N(h), middle = Sketch.N(w / 2);
        // This piece is drawn from left to right, in the direction of the upper side: 22 units
        // wide at its foot, with the tip 14 above the box. It needs a width of at least 54, or it
        // runs into the corners.
        var up = arguments.Contains("up")
            ? $"H{Sketch.N(w / 2 - 11)}Q{Sketch.N(w / 2 - 3)} -5 {middle} -14Q{Sketch.N(w / 2 + 3)} -5 {Sketch.N(w / 2 + 11)} 0"
            : "";
        // Drawn from right to left, as the outline passes the lower side: it leaves at x 46, has
        // its tip at 22, h + 15 and returns at 27. Below a width of 62 the outline would double
        // back.
        var down = up.Length > 0 ? "" : $"H46Q38 {Sketch.N(h + 12)} 22 {Sketch.N(h + 15)}Q28 {Sketch.N(h + 8)} 27 {foot}";
        // Runs clockwise from the end of the upper left corner; one of up and down is always
        // empty, so there is just one tail. The stroke is painted before the fill, which hides its
        // inner half and leaves an edge of 1.5.
        var outline = $"M{r} 0{up}H{Sketch.N(w - r)}Q{right} 0 {right} {r}V{Sketch.N(h - r)}Q{right} {foot} {Sketch.N(w - r)} {foot}{down}H{r}Q0 {foot} 0 {Sketch.N(h - r)}V{r}Q0 0 {r} 0Z";
        return new Sketch(w, h, 24)
            .Blurred(3, 6, w - 6, h, r, "#020212", 0.5f, 4)
            .Stroke(outline, "#1B2266", 3)
            .Path(outline, Sketch.Down("body", (0, "#FFFFFF"), (1, "#DCE3FF")))
            .ToString();
    }

    private static string Jackpot(string[] arguments, float w, float h) => new Sketch(w, h, 24)
        .Blurred(4, 6, w - 8, h, 16, "#03031A", 0.5f, 4)
        .Rect(0, 0, w, h, 16, Sketch.Down("body", (0, "#C20F48"), (0.5f, "#7A0A3A"), (1, "#4D0420")))
        .Line(1, 1, w - 2, h - 2, 15, Sketch.Down("gold", (0, "#FFE07F"), (0.42f, "#FFC93A"), (1, "#E8830C")), 2)
        .ToString();

    /// <summary>
    /// Strong at the top and almost gone below 0.4 of the height, which makes a shape look raised.
    /// WellRim turns this round, dark above and light below, and makes it look sunk.
    /// </summary>
    private static Sketch.Paint Rim => Sketch.Down("rim", (0, "#fff", 0.95f), (0.4f, "#fff", 0.22f), (1, "#fff", 0.1f));

    private static Sketch.Paint WellRim => Sketch.Down("well-rim", (0, "#000", 0.55f), (1, "#AFC0FF", 0.4f));

    /// <summary>
    /// Give another id when a sketch uses two ramps: Sketch stores definitions by id, and the later
    /// one would recolour the earlier shape.
    /// </summary>
    private static Sketch.Paint Body(Ramp ramp, string id = "ramp") =>
        Sketch.Down(id, (0, Hex(Color.Mix(ramp.Mid, ramp.Tint, 0.55f))), (0.42f, Hex(ramp.Mid)), (1, Hex(ramp.Deep)));

    /// <summary>
    /// Light thrown back from below: the centre lies under the shape at 1.1 of its height, and with
    /// a radius of 0.7 the glow ends at 0.4 from the top.
    /// </summary>
    private static Sketch.Paint Bounce(Ramp ramp)
    {
        var light = Hex(Color.Mix(ramp.Mid, ramp.Tint, 0.5f));
        return Sketch.Around("bounce", 0.5f, 1.1f, 0.7f, (0, light, 0.85f), (1, light, 0));
    }

    /// <summary>
    /// The first argument that is a ramp's key wins; words such as "pressed" find nothing and are
    /// skipped. "button:pressed" therefore comes out navy.
    /// </summary>
    private static Ramp RampOf(string[] arguments) =>
        arguments.Select(argument => Ramp.All.GetValueOrDefault(argument)).FirstOrDefault(ramp => ramp != null) ?? Ramp.Navy;

    private static Family FamilyOf(string[] arguments) =>
        arguments.Select(argument => Family.All.GetValueOrDefault(argument)).FirstOrDefault(family => family != null) ?? Family.All["blue"];

    /// <summary>
    /// Drops the alpha, which painters pass separately. Components must lie within 0 to 1, since a
    /// larger one could give three digits; 0.5 becomes 127.5, is rounded to 128 and written as 80.
    /// </summary>
    public static string Hex(Color color) =>
        $"#{(int)MathF.Round(color.R * 255):X2}{(int)MathF.Round(color.G * 255):X2}{(int)MathF.Round(color.B * 255):X2}";
}
