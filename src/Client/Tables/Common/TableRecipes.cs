/*
 * Draws the plates, marks, bet buttons and rims of the card tables as sketches in text, made for
 * the width and height that are asked for. AddTo ties each picture's name to a drawing function
 * and to the words that may follow the name, so a sprite gets one by a name such as "mark:gold".
 * The functions read those words for a colour or a form, and share Corner, Pointed, Gold, Body and
 * Colors, so that related plates keep the same shape and light. Nothing is kept between two
 * drawings.
 */
using Client.Ui;
using static Client.Ui.Recipes;

namespace Client.Tables;

/// <summary>
/// Pictures of code for the card tables: "bet:half[:pressed|:off]", "bet-mark:half", "plate-dark[:round]", "plate-deep:jade",
/// "plate-turn", "plate-made", "plate-win:high", "mark:gold", "bar-plain", "card-tile", "ring[:shadow]".
/// For the lists of rooms: "room-light:jade", "room-frame:jade".
/// </summary>
public static class TableRecipes
{
    private const string Night = "#05061A";

    public static void AddTo(Pictures pictures)
    {
        // The keys are read from BetLook, so a look added there gets its button and its mark
        // without a change here.
        string[] bets = [.. BetLook.All.Values.Select(look => look.Key)];
        pictures.AddRecipe("bet", Bet, default, [.. bets, "pressed", "off"]);
        pictures.AddRecipe("bet-mark", Mark, default, [.. bets, "none"]);
        pictures.AddRecipe("plate-dark", Dark, default, "round");
        pictures.AddRecipe("plate-deep", Deep, default, [.. Ramp.All.Keys]);
        pictures.AddRecipe("plate-made", Made);
        // The line is 2 wide and runs along its middle, so it is set in by 1, with a corner
        // smaller by 1, to end flush with the plate.
        pictures.AddRecipe("plate-turn", (_, w, h) =>
            new Sketch(w, h).Rect(0, 0, w, h, Corner(h), "#0A0C30").Line(1, 1, w - 2, h - 2, Corner(h) - 1, Gold, 2).ToString());
        pictures.AddRecipe("plate-win", Win, default, [.. WinColors.Keys]);
        pictures.AddRecipe("mark", (arguments, w, h) =>
        {
            var ramp = Ramp.All[arguments[0]];
            // The ink shows as a rim 1.5 wide around the body. At a height of 21 the radii are
            // 10.5 and 9, which keeps both ends round.
            return new Sketch(w, h).Rect(0, 0, w, h, h / 2, Hex(ramp.Ink)).Rect(1.5f, 1.5f, w - 3, h - 3, h / 2 - 1.5f, Sketch.Down("body",
                (0, Hex(Color.Mix(ramp.Mid, ramp.Tint, 0.5f))), (0.42f, Hex(ramp.Mid)), (1, Hex(ramp.Deep)))).ToString();
        }, default, [.. Ramp.All.Keys]);
        pictures.AddRecipe("card-tile", (_, w, h) =>
            new Sketch(w, h).Rect(0, 0, w, h, 6, Sketch.Down("body", (0, "#FFFFFF"), (1, "#E4E7F7"))).ToString());
        pictures.AddRecipe("room-light", RoomLight, default, [.. Ramp.All.Keys]);
        pictures.AddRecipe("room-frame", RoomFrame, default, [.. Ramp.All.Keys]);
        // A bar to be tinted.
        pictures.AddRecipe("bar-plain", (_, w, h) => new Sketch(w, h).Rect(0, 0, w, h, h / 2, "#fff").ToString());
        // A face's rim is white, to be tinted.
        pictures.AddRecipe("ring", (arguments, w, h) => arguments.Contains("shadow")
            ? new Sketch(w, h).Circle(w / 2, h / 2, w / 2, "#03031A", 0.6f).ToString()
            : new Sketch(w, h).Line(1.7f, 1.7f, w - 3.4f, h - 3.4f, w / 2 - 1.7f, "#fff", 3.4f).ToString(), default, "shadow");
    }

    // The plate behind a winner's hand, by how rare it is.
    private static readonly Dictionary<string, (string Top, string Bottom)> WinColors = new()
    {
        ["high"] = ("#FFE07F", "#E8830C"),
        ["middle"] = ("#98004A", "#5C002A"),
        ["low"] = ("#5A2416", "#3A120C"),
    };

    // The colour of a room's channel, which fades along its row.
    private static string RoomLight(string[] arguments, float w, float h)
    {
        var ramp = Ramp.All[arguments[0]];
        // The light starts at the middle of the left edge. Its last stop is the same deep colour
        // at no opacity, so it fades without changing its hue.
        var light = Sketch.Around("light", 0, 0.5f, 1, (0, Hex(ramp.Mid), 0.9f), (0.3f, Hex(ramp.Deep), 0.7f), (1, Hex(ramp.Deep), 0));
        return new Sketch(w, h).Rect(0, 0, w, h, 12, light).ToString();
    }

    // It covers the square corners of the picture below it.
    private static string RoomFrame(string[] arguments, float w, float h)
    {
        var ramp = Ramp.All[arguments[0]];
        // Both lines follow one path: 1.6 of colour over 4 of ink leaves 1.2 of ink on either
        // side. Nothing is filled, so the picture below stays visible inside.
        return new Sketch(w, h)
            .Line(2, 2, w - 4, h - 4, 7, Hex(ramp.Ink), 4)
            .Line(2, 2, w - 4, h - 4, 7, Sketch.Down("rim", (0, Hex(ramp.Tint)), (1, Hex(ramp.Mid))), 1.6f)
            .ToString();
    }

    // Opaque, so that the table's rim does not shine through.
    private static string Dark(string[] arguments, float w, float h)
    {
        // "round" matters only above a height of 42, because Corner gives half the height up to
        // there. At 60 it makes 30 out of 14.
        var corner = arguments.Contains("round") ? h / 2 : Corner(h);
        return new Sketch(w, h)
            .Rect(0, 0, w, h, corner, Sketch.Down("body", (0, "#151A42"), (1, "#090B26")))
            .Line(0.75f, 0.75f, w - 1.5f, h - 1.5f, corner - 0.75f, Sketch.Down("rim", (0, "#AFC0FF", 0.7f), (1, "#AFC0FF", 0.15f)), 1.5f)
            .ToString();
    }

    private static string Deep(string[] arguments, float w, float h)
    {
        var ramp = Ramp.All[arguments[0]];
        return new Sketch(w, h)
            .Rect(0, 0, w, h, Corner(h), Sketch.Down("body", (0, Hex(Color.Mix(ramp.Deep, ramp.Ink, 0.4f))), (1, Hex(ramp.Ink))))
            .Line(1, 1, w - 2, h - 2, Corner(h) - 1, Hex(ramp.Mid), 2)
            .ToString();
    }

    private static string Win(string[] arguments, float w, float h)
    {
        // The word must be a key of WinColors; AddTo offers just those.
        var (top, bottom) = WinColors[arguments[0]];
        var outline = Pointed(w, h);
        return new Sketch(w, h, 2).Path(outline, Sketch.Down("body", (0, top), (1, bottom))).Stroke(outline, Gold, 2).ToString();
    }

    private static Sketch.Paint Gold => Sketch.Down("gold", (0, "#FFE07F"), (0.42f, Hex(Ramp.Gold.Mid)), (1, Hex(Ramp.Gold.Deep)));

    // Plates that are one line high are round, higher ones have corners.
    private static float Corner(float height) => Math.Min(height / 2, height > 44 ? 14 : 21);

    private static string Bet(string[] arguments, float w, float h)
    {
        // This comes before the colours are looked up, so a button that is off looks the same for
        // every bet.
        if (arguments.Contains("off"))
            return new Sketch(w, h).Rect(0, 2, w, h - 4, 15, "#11153F").Line(1, 3, w - 2, h - 6, 14, "#5A64A0", 1.5f, 0.55f).ToString();
        var (top, bottom) = Colors(arguments);
        // The face keeps its size but lies 4 lower: at a height of 60 it spans 4 to 60 instead of
        // 0 to 56. It takes the bet's lower colour and loses shadow and glint, so it seems pushed
        // in.
        if (arguments.Contains("pressed"))
            return new Sketch(w, h, 4).Rect(-1.5f, 2.5f, w + 3, h - 1, 17.5f, "#03041A").Rect(0, 4, w, h - 4, 16, Body(bottom))
                .Line(1.2f, 5.2f, w - 2.4f, h - 6.4f, 14.8f, Hex(bottom), 2).ToString();
        // Painted from back to front. The face is 4 shorter than the dark base, whose uncovered
        // strip looks like the button's thickness. The order must stay, or the base would hide the
        // face.
        return new Sketch(w, h, 22)
            .Blurred(4, 7, w - 8, h, 16, "#03031A", 0.6f, 4)
            .Rect(-1.5f, -1.5f, w + 3, h + 3, 17.5f, "#03041A")
            .Rect(0, 0, w, h, 16, Hex(Color.Mix(bottom, Color.Hex("#0A0B33"), 0.62f)))
            .Rect(0, 0, w, h - 4, 16, Body(top))
            .Rect(0, 0, w, h - 4, 16,
                Sketch.Around("bounce", 0.5f, 1.12f, 0.72f, (0, Hex(top), 0.62f), (0.5f, Hex(bottom), 0.28f), (1, Hex(bottom), 0)))
            .Line(1.2f, 1.2f, w - 2.4f, h - 6.4f, 14.8f, Hex(top), 2)
            .Glint(18, 6, 18 + 0.19f * w, 2.6f)
            .ToString();
    }

    private static string Mark(string[] arguments, float w, float h)
    {
        var (top, _) = Colors(arguments);
        return new Sketch(w, h).Rect(0, 0, w, h, h / 2, Night).Rect(0, 0, w, h, h / 2, Body(top))
            .Line(1, 1, w - 2, h - 2, h / 2 - 1, Hex(top), 1.8f).ToString();
    }

    private static string Made(string[] arguments, float w, float h)
    {
        var outline = Pointed(w, h);
        return new Sketch(w, h, 2).Path(outline, "#0A0C30").Stroke(outline, Gold, 1.8f).ToString();
    }

    /// <summary>
    /// A bar with a point at each end, 14 long. For 200 by 40 it runs from (0, 20) over (14, 0),
    /// (186, 0), (200, 20) and (186, 40) to (14, 40). The width must exceed 28 to leave a straight
    /// edge.
    /// </summary>
    private static string Pointed(float w, float h) =>
        $"M0 {Sketch.N(h / 2)}L14 0H{Sketch.N(w - 14)}L{Sketch.N(w)} {Sketch.N(h / 2)}L{Sketch.N(w - 14)} {Sketch.N(h)}H14Z";

    private static (Color Top, Color Bottom) Colors(string[] arguments)
    {
        // Looks are matched by key wherever the word stands, so "pressed" may come before or after
        // the bet. Where no key matches, the look of BettingType.None is used.
        var look = BetLook.All.Values.FirstOrDefault(look => arguments.Contains(look.Key)) ?? BetLook.Of(BettingType.None);
        return (look.Top, look.Bottom);
    }

    // Navy with a breath of the bet's colour.
    private static Sketch.Paint Body(Color color) =>
        Sketch.Down("body", (0, Hex(Color.Mix(Color.Hex("#27338A"), color, 0.14f))), (0.55f, "#161B58"),
            (1, Hex(Color.Mix(Color.Hex("#161B58"), color, 0.2f))));
}
