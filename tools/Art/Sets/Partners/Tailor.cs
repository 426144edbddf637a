using static Work.Art.Kit;

namespace Work.Art.Sets.Partners;

/// <summary>Patterns and pieces of clothing on the figure: collarbones at y = 380, bust 490, waist 625.</summary>
public static class Tailor
{
    /// <summary>Her neck and body without the arms.</summary>
    public static readonly Shape Trunk =
        Mirrored("0,250 27,250! 27,316 36,346 72,366 110,381! 98,440 97,496 80,562 66,625 84,690 112,760 120,830! 0,830");

    /// <summary>Cloth close to the body, from the neck down.</summary>
    public static readonly Shape Fitted =
        Mirrored("0,338 34,338! 72,362 110,379! 101,432 102,494 84,562 69,625 87,690 115,760 123,830! 0,830");

    /// <summary>Cloth that hangs from the shoulders.</summary>
    public static readonly Shape Loose = Mirrored(
        "0,334 36,334! 76,359 114,377! 108,432 109,500 100,570 94,632 106,700 124,770 130,830! 0,830");

    // Necklines: what is cut out of the cloth.
    public static readonly Shape Crew = Ellipse(0, 334, 40, 46);
    public static readonly Shape Scoop = Ellipse(0, 336, 62, 88);
    public static readonly Shape Square = Box(0, 370, 124, 124, 14);
    public static readonly Shape Sweetheart = Mirrored("0,300 200,300! 200,470! 100,458! 52,436 18,444 0,458!");
    public static readonly Shape OffShoulder = Mirrored("0,300 200,300! 200,412! 120,420 0,446");
    public static readonly Shape OneShoulder = Smooth("-200,300! 52,300! 48,366 10,418 -50,444 -104,454! -200,460!");
    public static readonly Shape Halter = Smooth("30,300! 32,356! 58,412 104,466! 200,466! 200,300!").Both();

    private static readonly Shape Darts = Curves(
        "-62,530 -50,576 -42,630 | 62,530 50,576 42,630 | -92,548 -70,584 -50,600 | 92,548 70,584 50,600");

    public static Shape Vee(double depth, double half = 40) =>
        Mirrored($"0,320 {half},320! {half * 0.72},{330 + (depth - 330) * 0.5} 0,{depth}!");

    /// <summary>All above a height, with a hem that dips in the middle.</summary>
    public static Shape Above(double y) => Mirrored($"0,200 240,200! 240,{y - 26}! 100,{y - 4} 0,{y + 6}");

    /// <summary>A line round the body at a height.</summary>
    public static Shape Round(double y, double half) => Curve([(-half, y - 4), (0, y + 6), (half, y - 4)]);

    extension(Canvas c)
    {
        /// <summary>Cloth over the upper body, with the light and shade of the figure under it.</summary>
        public Surface Bodice(Shape cut, Material cloth, Shape? folds = null) =>
            c.Drape(c.Solid(cut, cloth, folds ?? Darts), cloth.Ramp, folds ?? Darts, 6)
            .Shade(Taper("-92,512 -50,536 0,528 50,538 96,512", 4, 20, 10, 24, 8), 0.42, 8)
            .Light(Ellipse(-48, 478, 30, 22).With(Ellipse(44, 480, 22, 18)), 0.26, 10);

        /// <summary>A skirt from a height down, gathered into folds.</summary>
        public Surface Skirt(Material cloth, double top, double waist, double hem, int folds = 6)
        {
            var shape = Mirrored(
                $"0,{top} {waist},{top - 6}! {double.Lerp(waist, hem, 0.56)},{double.Lerp(top, 830, 0.4)} {hem},830! 0,830");
            var lines = Steps(folds).Select(share => share * 1.6 - 0.8).Select(across => Curve([
                (across * waist, top - 10 + c.Dice.Between(0, 30)),
                (across * double.Lerp(waist, hem, 0.6) + c.Dice.Within(6), double.Lerp(top, 830, 0.45)),
                (across * hem * 1.1 + c.Dice.Within(8), 930)]));
            var gathers = All(lines);
            return c.Drape(c.Solid(shape, cloth, gathers), cloth.Ramp, gathers, (hem - waist) * 0.17);
        }

        /// <summary>Paints folds: each a dark hollow with a light ridge on its left.</summary>
        public Surface Drape(Surface cloth, Ramp ramp, Shape folds, double width) => cloth.Inside(() =>
        {
            var hollows = All(folds.Lines(30).Select(line => Taper(Curve(line), 0, width * 0.7, width, 0)));
            c.Soft(hollows.Move(-width * 0.8, -width * 0.3), ramp.Tint.Alpha(0.4), width * 0.26);
            c.Soft(hollows, ramp.At(0.16).Alpha(0.42), width * 0.16);
        });

        /// <summary>Both fronts of a jacket, open down to a height; with a gap they don't meet.</summary>
        public void Jacket(Shape cut, Material cloth, double closesAt, double hem, double gap = 0, Action<Surface>? finish = null) =>
            c.Both(() =>
        {
            var front = Smooth(
                $"38,320! {Math.Max(gap, 22) + 8},{Math.Min(420, closesAt - 30)} {gap - 3},{closesAt}! "
                + $"{gap - 3},{hem - 26} {gap + 16},{hem}! 200,{hem - 16}! 200,320!");
            var folds = Curves("66,520 56,600 62,700 | 100,556 78,590 56,606");
            var half = c.Drape(c.Solid(cut & front, cloth with { Depth = 0.7 }, folds), cloth.Ramp, folds, 5);
            finish?.Invoke(half);
        });

        /// <summary>Notched lapels that meet at a height.</summary>
        public void Lapels(Material cloth, double closesAt, double width = 1) => c.Both(() =>
        {
            c.Solid(Smooth($"33,330! 50,340 {40 + 34 * width},388! 52,402! 34,390!"), cloth.Flat(5));
            c.Solid(Smooth(
                $"33,384! 54,404! {42 + 42 * width},402! {22 + 30 * width},{(400 + closesAt) / 2} "
                + $"-2,{closesAt}! 24,{(380 + closesAt) / 2 - 16}"), cloth.Flat(5));
        });

        /// <summary>A shirt's pointed collar, open by so much.</summary>
        public void Collar(Material cloth, double open = 0) => c.Both(() =>
            c.Solid(Smooth($"29,324! 44,338 {58 + open},372 {44 + open * 1.6},{402 + open * 0.4}! {2 + open * 0.5},{372 + open}! 22,352"),
                cloth.Flat(5)));

        /// <summary>A collar that stands round the neck, from a height down to the collarbones.</summary>
        public Surface HighCollar(Material cloth, double top = 322, double half = 31) =>
            c.Solid(Mirrored($"0,{top + 10} {half},{top}! {half + 7},352! 0,370"), cloth);

        public void Belt(Material strap, double y, double half, double width, Material? buckle = null)
        {
            c.Solid(Round(y - width / 2, half).Then(Round(y + width / 2, half + 1).Backwards()), strap.Flat(width * 0.3));
            if (buckle != null) c.Ring(Box(0, y + 6, width * 1.3, width + 4, 4), buckle, 4.5);
        }

        public void Buttons(string places, Ramp ramp, double radius = 5.5)
        {
            foreach (var at in Points(places)) c.Bead(at, radius, ramp);
        }

        /// <summary>A patch pocket with a flap and a button.</summary>
        public void Pocket(double x, double y, double width, Material cloth, Ramp button)
        {
            c.Solid(Box(x, y + width * 0.4, width, width, 7), cloth.Flat(4));
            c.Solid(Mirrored("0,-5 26,-5! 26,9! 0,17!").Scale(width / 48).Move(x, y - 4), cloth.Flat(4));
            c.Bead((x, y + 4), 3.6, button);
        }

        /// <summary>A bow, 100 wide at scale 1, with tails of some length.</summary>
        public void Bow(double x, double y, double scale, Material cloth, double tails = 60, double turn = 0) => c.At(x, y, () =>
        {
            c.Both(() =>
            {
                if (tails > 0) c.Solid(Smooth($"0,0! 16,{tails * 0.4} 32,{tails}! 17,{tails - 7}! 7,{tails + 5}! 1,{tails * 0.5}"), cloth);
                c.Solid(Smooth("0,-3! 26,-22 48,-20 50,8 30,16 0,4!"), cloth, Curves("2,0 18,-4 38,-6"));
            });
            c.Solid(Box(0, 0, 17, 20, 7), cloth);
        }, scale, turn);

        /// <summary>A gathered frill that hangs from a line.</summary>
        public void Frill(Shape line, double length, Material cloth)
        {
            var gathers = line.Along((int)(line.Length / (length * 0.42))).ToArray();
            var flounces = gathers.Select(on =>
                Taper(Segment(on.At, on.At + Point.Polar(on.Angle + 90, length * 0.75)), length * 0.46, length * 0.56));
            var between = gathers.Select(on => on.At + Point.Polar(on.Angle, length * 0.21)).Zip(gathers, (at, on) =>
                Segment(at, at + Point.Polar(on.Angle + 90, length * 1.4)));
            c.Solid(Union(flounces), cloth, All(between));
        }

        /// <summary>A roll of soft fur along a line.</summary>
        public void FurRoll(Shape line, double width, Ramp ramp) =>
            c.Fur(new(line.Middle - (0, 60), width * 0.16 + 5, width * 0.05 + 2.2) { Roughness = 0.03 }, () =>
                c.Solid(line.Stroke(width), Matte(ramp)));

        /// <summary>A fine chain from the neck down to a height, with something on it.</summary>
        public void Chain(double low, Ramp metal, Action? pendant = null)
        {
            c.Line(Necklace(low).Move(1, 1.6), "#3A0A2230", 2);
            c.Line(Necklace(low), Across(metal.Deep, metal.Tint, metal.Mid, metal.Deep), 1.8);
            if (pendant != null) c.At(0, low + 8, pendant);
        }

        /// <summary>A motif, drawn round the origin, scattered over cloth, each turned its own way.</summary>
        public void Print(Shape cloth, double gap, Action motif) => c.Inside(cloth, () =>
        {
            foreach (var at in c.Dice.Scatter(cloth, gap).ToArray()) c.At(at, motif, c.Dice.Between(0.75, 1.15), c.Dice.Within(180));
        });

        /// <summary>A flat blossom of five petals, for prints and embroidery.</summary>
        public void Blossom(double radius, Colour petals, Colour heart)
        {
            c.Line(Dots(Steps(6).Skip(1).Select(share => Point.Polar(share * 360, radius * 0.58))), petals, radius * 0.86);
            c.Line(Dots([default]), heart, radius * 0.5);
        }

        /// <summary>Stripes round the body.</summary>
        public void Stripes(Shape cloth, Colour colour, double gap, double width) => c.Inside(cloth, () =>
            c.Line(All(Enumerable.Range(0, (int)(cloth.Height / gap) + 1).Select(row => Round(cloth.Top + row * gap, 240))), colour,
                width));
    }

    /// <summary>The line on which a necklace lies.</summary>
    public static Shape Necklace(double low, double half = 33) =>
        Curve([(-half, 342), (-half * 0.86 - (low - 380) * 0.06, double.Lerp(342, low, 0.6)), (0, low),
            (half * 0.86 + (low - 380) * 0.06, double.Lerp(342, low, 0.6)), (half, 342)]);
}
