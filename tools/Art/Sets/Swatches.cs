/*
 * Draws a sample sheet of the art kit: small named pictures of materials, ornaments, typefaces and
 * plates, and some larger scenes. Draw goes through its fixed lists first, then calls Fittings,
 * which finds plates and patterns by reflection, and Scenes, which needs wider pictures. Swatch
 * gives a sample the common size and passes its drawing action on to Picture. Inside an action the
 * calls paint in order, so later ones lie over earlier ones.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>Every material and small thing of the kit, to choose from.</summary>
public sealed class Swatches : ArtSet
{
    /// <summary>
    /// Just the right half is written, from x = 0 at the top to x = 0 at the foot, so that the
    /// mirrored half joins it on the axis. It stands 126 high, from -62 to 64, and has to stay
    /// within the 150 of a swatch.
    /// </summary>
    private static readonly Shape Vase = Mirrored("0,-62 24,-62! 16,-44 22,-28 50,-4 46,34 24,56! 30,64! 0,64");
    private static readonly Shape Folds = Curves("-8,-40 -24,0 -20,62 | 4,-40 6,10 2,62 | 12,-34 32,6 22,62");

    public override bool IsSample => true;

    protected override void Draw()
    {
        (string Name, Material Material)[] materials =
        [
            ("Matte", Matte(Orange)), ("Gloss", Gloss(Crimson)), ("Metal", Metal(Gold)), ("Metal.Flat", Metal(Bronze).Flat(7)),
            ("Metal.Cut", Metal(Steel).Cut()), ("Glass", Glass(Jade)), ("Glowing", Glowing(Fire)), ("Pearl", Pearl(Snow)),
            ("Wood", Wood(Walnut, 90)), ("Stone", Stone(Sand)), ("Ice", Ice(Frost)), ("Scales", Scales(Teal)), ("Sequins", Sequins(Violet)),
        ];
        foreach (var (name, material) in materials) Swatch(name, c => c.Solid(Vase, material));
        // Cloths stand apart from the list above because they are drawn with Folds as a third
        // argument.
        foreach (var (name, cloth) in new[] { ("Cloth", Cloth(Sky)), ("Satin", Satin(Ruby)), ("Velvet", Velvet(Violet)),
            ("Knit", Knit(Ivory)) })
            Swatch(name + " with folds", c => c.Solid(Vase, cloth, Folds));
        Swatch("Mark, Engrave", c => c.Solid(Vase, Gloss(Snow)).Mark(Box(0, 8, 120, 26), Navy).Engrave(Curve("-24,-28 0,-22 24,-28")));
        Swatch("Fur", c => c.Fur(new((0, 0), 10), () => c.Solid(Circle(0, 0, 54), Matte(Orange)).Mark(Circle(0, 26, 30), Ivory, 3)));
        Swatch("Fur, Feathered", c => c.Fur(new((0, -70), 15, 9) { Feathered = true }, () => c.Solid(Circle(0, 0, 54), Matte(Sky))));
        Swatch("Lock", c => c.Lock("-10,-66 -44,-30 -26,14 -34,44 0,68", "10,-66 22,-30 42,10 22,42 0,68", Walnut, 0.22, 0.62));
        Swatch("Wing", c => c.Wing(Curve("-56,30 -34,-26 20,-46"), 70, -8, 56, Snow, Sky));
        Swatch("Gem, Beads, Rope", c =>
        {
            c.Gem(Regular(-34, -30, 30, 6), Ruby, Metal(Gold));
            c.Gem(Ellipse(36, -30, 22, 30), Sky);
            c.Beads(Curve("-62,16 0,30 62,16"), 6, Snow);
            c.Rope(Curve("-62,44 0,58 62,44"), 10, Sand);
        });
        Swatch("Eye, Flame, Bubble", c =>
        {
            c.Both(() => c.Eye(30, -44, 15, Gold));
            c.Flame(-34, 64, 80, Fire);
            c.Bubble(36, 30, 30, Sky);
        });
        Swatch("Flower, Foliage, Feather", c =>
        {
            c.Foliage((-10, 60), (-62, -10), 30, Moss, 6);
            c.Feather((10, 66), (60, -40), 26, Ivory, Walnut, 6);
            c.Flower(-14, -26, 38, Pink, Gold, 6, 2);
        });
        foreach (var (name, face) in new[] { ("Slab", Typeface.Slab), ("Carved", Typeface.Carved), ("Plump", Typeface.Plump),
            ("Poster", Typeface.Poster) })
        {
            Swatch(name, c =>
            {
                c.Lettering(face.Write("K", 76).Move(0, -24), Gloss(Sky).Flat(5), Metal(Gold));
                c.Word(face.Write("WILD", 24).Move(0, 52), Gold);
            });
        }
        Fittings();
        Scenes();
    }

    private void Fittings()
    {
        // GetMethods also returns the instance methods inherited from object, so the filter keeps
        // the static void ones. A public static void method added to Patterns is picked up by
        // itself, but CreateDelegate throws if its parameters don't fit Pattern.
        var patterns = typeof(Patterns).GetMethods().Where(method => method.IsStatic && method.ReturnType == typeof(void)).ToArray();
        Material[] trims = [Metal(Gold), Metal(Steel), Stone(Sand), Wood(Walnut), Ice(Frost), Glass(Jade), Metal(Bronze).Cut()];
        Ramp[] fields = [Sky, Ruby, Jade, Violet, Orange];
        foreach (var (index, plate) in typeof(Plates).GetProperties().Index())
        {
            var pattern = patterns[index % patterns.Length];
            // The lists wrap round at their own lengths, so plate 7 takes trim 0 and field 2. With
            // seven trims and five fields, a pair comes back after 35 plates.
            var style = new WorldStyle { Trim = trims[index % trims.Length], Pattern = pattern.CreateDelegate<Pattern>() };
            // GetValue(null) reads a static property, so a public property of Plates has to be
            // static and hold a Shape, or the read or the cast throws.
            Swatch($"{plate.Name}, {pattern.Name}", c => c.Plate((Shape)plate.GetValue(null)!, fields[index % fields.Length], style));
        }
        Picture("Bands", 180, 190, c =>
        {
            // The enum's number sets the place: 0, 1, 2 and 3 land at -72, -25, 22 and 69. A value
            // of 4 would land at 116, more than half the picture's height.
            foreach (var band in Enum.GetValues<Band>())
                c.At(0, 47 * (int)band - 72, () =>
                    c.WordBand(Typeface.Slab.Write($"{band}".ToUpperInvariant(), 20), Violet, new() { Band = band }));
        });
        foreach (var (lips, gaze) in new[] { (Lips.Closed, Gaze.Open), (Lips.Smile, Gaze.Laughing) })
            Swatch($"Portrait, {lips}", c => c.At(0, 0, () => c.Portrait(new(Face.Peach, Walnut, "#E0566A", "#4A2A26"), lips, gaze), 0.75));
    }

    private void Scenes()
    {
        Picture("Blocks, Vine", 380, 260, c =>
        {
            c.Blocks(Box(0, 0, 300, 180), 24, 52, Stone(Sand));
            c.Vine(Curve("-166,90 -158,0 -166,-96 -60,-100 60,-108"), 22, Moss);
            c.Neon(Curve("-90,40 -40,-30 20,30 90,-30"), Pink, 4);
        });
        Figure("Aurora, Beams, Frond", 760, 520, c =>
        {
            var hour = new Hour("#04142E", "#0E6A6A", "#B8FF9A", "#E8FFD0");
            c.Heaven(hour);
            c.Aurora(Curve("-380,-60 -200,-110 -40,-50 120,-120"), 130, Jade.Mid, Violet.Mid);
            c.Beams((330, -260), 110, 480, hour.Light);
            c.Hills(110, 70, hour, 0.7);
            c.Hills(170, 70, hour, 0.35, 3);
            c.Thicket(Ellipse(250, 220, 110, 60), Moss);
            c.Frond(Curve("-380,240 -300,90 -150,70"), 90, Moss);
        });
    }

    private void Swatch(string name, Action<Canvas> draw) => Picture(name, 160, 150, draw);
}
