/*
 * Adds to Canvas the chips, coins, rubies and things that hold them, for the scenes and for other
 * art. Stack and Loose build the body of a piece, upright or leaning, and take its face as an
 * action; ChipFace and CoinFace paint that face to the same radius and squash. Heap scatters loose
 * pieces over a mound, and Chest and Sack each paint a heap between their back and their front.
 * Size, place and choice of pieces vary with the canvas's dice.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>The house's money, piece by piece and in heaps, and what it is kept in.</summary>
public static class Riches
{
    /// <summary>The four-petal flower, 100 from its middle to a tip.</summary>
    public static readonly Shape Emblem = ((Shape)Client.Ui.Sketch.Petal).Around(4) + Circle(0, 0, 13);

    /// <summary>
    /// For pieces in a stack, as shares of the radius: how far the round face is flattened, and how
    /// high one piece is. A radius of 27 gives a face 14.04 from middle to edge and a step of 7.02.
    /// </summary>
    private const double Squash = 0.52, Thickness = 0.26;

    /// <summary>
    /// The loose pieces hand one squash both to Loose and to the face, since a face flattened
    /// differently would not fit its rim.
    /// </summary>
    extension(Canvas c)
    {
        /// <summary>A stack of chips that stands on a point.</summary>
        public void ChipStack(double x, double y, double radius, Ramp ramp, int count) =>
            c.Stack(x, y, radius, ramp, count, striped: true, () => c.ChipFace(radius, Squash, ramp));

        /// <summary>A stack of coins that stands on a point.</summary>
        public void CoinStack(double x, double y, double radius, int count) =>
            c.Stack(x, y, radius, Gold, count, striped: false, () => c.CoinFace(radius, Squash));

        /// <summary>A chip that shows its face, leaning back more or less.</summary>
        public void LooseChip(Point at, double radius, Ramp ramp, double turn = 0, double squash = 0.9) =>
            c.Loose(at, radius, ramp, turn, squash, () => c.ChipFace(radius, squash, ramp));

        /// <summary>A coin with its square hole.</summary>
        public void LooseCoin(Point at, double radius, double turn = 0, double squash = 0.9) =>
            c.Loose(at, radius, Gold, turn, squash, () => c.CoinFace(radius, squash));

        /// <summary>A cut ruby, seen from its side.</summary>
        public void LooseRuby(Point at, double radius, double turn = 0) => c.At(at, () =>
        {
            var outline = Polygon("-11,-15 11,-15 20,-5 0,18 -20,-5");
            c.Fill(outline.Move(1, 2.4), Colour.Night.Alpha(0.4));
            // The whole drawing is scaled by radius / 20 afterwards, so dividing by the radius
            // here keeps the outline at 2.4 for a ruby of any size.
            c.Line(outline, Ruby.Ink, 48 / radius);
            c.Fill(outline, Ruby.Mid);
            (string Corners, double Tone)[] facets =
            [
                ("-11,-15 -8,-5 -20,-5", 0.8), ("-11,-15 0,-15 -8,-5", 0.97), ("0,-15 8,-5 -8,-5", 0.74), ("0,-15 11,-15 8,-5", 0.88),
                ("11,-15 20,-5 8,-5", 0.5), ("-20,-5 -8,-5 0,18", 0.52), ("8,-5 20,-5 0,18", 0.24),
            ];
            // The facets share corners and together fill the outline, apart from the middle one
            // below the girdle, which is painted next with a gradient. Move a corner in one and
            // its neighbours must follow, or the base colour shows.
            foreach (var (corners, tone) in facets) c.Fill(Polygon(corners), Ruby.At(tone));
            c.Fill(Polygon("-8,-5 8,-5 0,18"), Down(Ruby.At(0.36), Ruby.At(0.72)));
            c.Line(Segment((-19, -5), (19, -5)), "#FFFFFF90", 0.7);
        }, radius / 20, turn);

        /// <summary>Fills a mound with pieces of some size, from its top down.</summary>
        public void Heap(Shape mound, double radius, params Piece[] kinds)
        {
            // The ground shows through the gaps, so it takes a dark shade of the first kind. At
            // least one kind must be given, or this index fails.
            c.Fill(mound, kinds[0] == Piece.Ruby ? Ruby.At(0.12) : kinds[0] == Piece.Coin ? Gold.At(0.16) : Violet.Ink);
            // ToArray finishes the scatter before the loop starts to throw the same dice, so the
            // two do not mix their throws.
            foreach (var at in c.Dice.Scatter(mound, radius * 1.08).ToArray())
            {
                var size = radius * c.Dice.Between(0.9, 1.08);
                var turn = c.Dice.Within(34);
                var squash = c.Dice.Between(0.58, 0.92);
                // A kind that is given twice can be picked twice as often, just as Violet stands
                // three times among the chip colours. A new kind without a case of its own would
                // be painted as a ruby.
                switch (c.Dice.Pick(kinds))
                {
                    case Piece.Chip: c.LooseChip(at, size, c.Dice.Pick(Violet, Violet, Violet, Ruby, Sky), turn, squash); break;
                    case Piece.Coin: c.LooseCoin(at, size, turn, squash); break;
                    default: c.LooseRuby(at, size, turn); break;
                }
            }
        }

        /// <summary>An open chest, 150 wide, that stands on the origin.</summary>
        public void Chest(Ramp lacquer, Ramp lining, params Piece[] holds)
        {
            // Painted from back to front: the open lid, its sunken lining, the glow, the heap, and
            // then the front of the chest.
            c.Solid("M-68-62L-76-112Q-76-134-52-134H52Q76-134 76-112L68-62Z", Metal(Gold).Flat(4));
            c.Solid("M-60-62L-67-110Q-67-125-50-125H50Q67-125 67-110L60-62Z", Satin(lining.Shifted(-0.14)).Flat(9).Sunk());
            c.Halo(0, -84, 70, Gold.Tint.Alpha(0.8));
            c.Heap(Smooth("-60,-58! -50,-80 -20,-95 14,-97 48,-82 60,-58!"), 13.5, holds);
            // The front begins at -60 and the heap ends at -58, so the front hides the heap's flat
            // foot. Heap does not clip its pieces to the mound, so this cover is needed.
            c.Solid(Polygon("-73,-60 73,-60 67,-2 -67,-2").Rounded(4), Gloss(lacquer).Flat(6)).Inside(() => c.Both(() =>
            {
                c.Fill(Emblem.Scale(0.15).Move(39, -28), Slant("#FFFFFF", "#FFC9F1", "#9AF0FF"));
                c.Line(Box(39, -28, 40, 36, 6), Gold.Mid.Alpha(0.6), 1);
            }));
            c.Both(() => c.Solid("M74-22L71 3H44Q46-7 56-8Q62-10 63-22Z", Metal(Gold).Flat(2.5)));
            // The rim goes over the line where lid, heap and front meet; the lock then hangs down
            // over the rim.
            c.Solid(Box(0, -59, 154, 11, 4), Metal(Gold).Flat(3.5));
            c.Solid(Mirrored("0,-66! 15,-66! 16,-42 10,-29 0,-22!"), Metal(Gold).Flat(3.5));
            c.Gem(Regular(0, -46, 9, 6), Ruby);
        }

        /// <summary>A sack with its mouth rolled down, 140 wide, that stands on the origin.</summary>
        public void Sack(Material cloth, Ramp cord, Piece holds)
        {
            c.Solid(Mirrored("0,-92 40,-92! 46,-74 66,-48 68,-16 44,0 0,2"), cloth,
                Curves("-34,-84 -48,-56 -52,-26 | 34,-84 50,-54 52,-22 | -14,-84 -20,-66 | 14,-84 20,-64"));
            // A darker copy, moved by 1 and 2, lies under the golden flower as its shadow.
            c.Fill(Emblem.Scale(0.26).Move(1, -33), cloth.Ramp.Ink.Alpha(0.5));
            c.Solid(Emblem.Scale(0.26).Move(0, -35), Metal(Gold).Flat(2.5).Edged(0.6));
            // The back of the mouth. The heap comes next, and after it the rolled front edge,
            // which hides the heap's foot at -96 and makes the pieces seem to lie inside.
            c.Solid(Ellipse(0, -104, 54, 15), cloth);
            c.Heap(Smooth("-40,-96! -32,-114 -8,-127 16,-125 34,-112 40,-96!"), 14, holds);
            c.Solid(Taper("-52,-102 -30,-90 0,-87 30,-90 52,-102", 13, 19, 20, 19, 13), cloth);
            c.Rope(Curve("-44,-80 0,-73 44,-80"), 5.5, cord);
            // The loose end of the cord stops at (46, -50), where the tassel is hung. The two must
            // stay together.
            c.Rope(Curve("34,-78 46,-64 46,-50"), 4.5, cord);
            c.Tassel(46, -50, 26, cord);
        }

        /// <summary>A tassel that hangs from a point.</summary>
        public void Tassel(double x, double y, double length, Ramp ramp) => c.At(x, y, () =>
        {
            // Drawn 30 long and scaled by length / 30, so the bead at the head grows with the
            // length too.
            var skirt = Mirrored("0,2 3.6,4 5,18 6,30! 0,31");
            c.Line(skirt, ramp.Ink, 1.4);
            c.Fill(skirt, Across(ramp.Deep, ramp.At(0.76).At(0.3), ramp.Mid, ramp.At(0.2)));
            c.Line(Curves("-2,9 -3,30 | 1,9 1,30 | 3,9 4,29"), ramp.Ink.Alpha(0.4), 0.5);
            c.Bead((0, 2), 4, Gold);
        }, length / 30);

        /// <summary>Stars of light, each written "x,y" and of the sizes in turn.</summary>
        public void Glints(string places, double size = 11)
        {
            // Sizes repeat after three: a size of 11 gives 11, 8.36 and 5.72, then 11 again.
            foreach (var (index, at) in Points(places).Index()) c.Glint(at.X, at.Y, size * (1 - index % 3 * 0.24));
        }

        // The point is the middle of the lowest piece's foot. Pieces are painted from the bottom
        // up, each one step higher and covering most of the one below. A count of zero paints
        // nothing.
        private void Stack(double x, double y, double radius, Ramp ramp, int count, bool striped, Action face)
        {
            double half = radius * Squash, step = radius * Thickness;
            // The side is the front of the foot's ellipse with a box one step high on it. The
            // rounded upper end is missing here; the face or the plain ellipse fills it.
            var side = Ellipse(0, 0, radius, half) + Box(0, -step / 2, 2 * radius, step);
            Shape Stripe(double from, double to)
            {
                // Takes the angle on a circle and flattens it as the face is flattened. Angles
                // from 0 to 180 lie on the near side, because y grows downward.
                Point On(double angle) => (Point.Polar(angle).X * radius, Point.Polar(angle).Y * half);
                return Polygon([On(from), On(to), On(to) - (0, step), On(from) - (0, step)]);
            }
            for (var level = 0; level < count; level++)
            {
                // Every second chip is turned by 26, so the stripes do not stand in columns.
                double turn = level % 2 * 26;
                var top = level == count - 1;
                c.At(x + c.Dice.Within(radius * 0.045), y - level * step, () =>
                {
                    c.Line(side, ramp.Ink, 1.7);
                    c.Fill(side, Across(ramp.At(0.3), ramp.At(0.7).At(0.26), ramp.At(0.42).At(0.6), ramp.At(0.14)));
                    // Three stripes of 20 fit on either kind of level: they start at 16, 70 and
                    // 124, or at 42, 96 and 150. Coins skip the loop, as striped is false.
                    for (var angle = 16 + turn; striped && angle < 160; angle += 54)
                        c.Fill(Stripe(angle, angle + 20), Snow.At(0.3 + angle / 260));
                    // Only the top piece needs a full face. The others get a plain ellipse, as
                    // little of it shows.
                    if (top) c.At(0, -step, face);
                    else c.Fill(Ellipse(0, -step, radius, half), ramp.At(0.8));
                });
            }
        }

        private void Loose(Point at, double radius, Ramp ramp, double turn, double squash, Action face) => c.At(at, () =>
        {
            // The rim is the face's ellipse moved down, and further the more the piece leans. For
            // a radius of 20, a squash of 0.9 moves it 2.84 and one of 0.58 about 4.25, so a
            // flatter piece shows more of its edge.
            var rim = Ellipse(0, radius * (0.34 - 0.22 * squash), radius, radius * squash);
            c.Fill(rim.Move(0.6, radius * 0.16), Colour.Night.Alpha(0.34));
            c.Line(rim, ramp.Ink, 1.7);
            c.Fill(rim, ramp.At(0.28));
            face();
        }, turn: turn);

        private void ChipFace(double radius, double squash, Ramp ramp)
        {
            // The face is designed with a radius of 20, then scaled and flattened. Turning has to
            // happen before this step, so that the marks follow the ellipse.
            Shape Laid(Shape shape) => shape.Scale(radius / 20, radius / 20 * squash);
            c.Line(Laid(Circle(0, 0, 20)), ramp.Ink.Alpha(0.7), 1);
            c.Fill(Laid(Circle(0, 0, 20)), Slant(ramp.At(0.78), ramp.Mid, ramp.At(0.42)));
            // Seven steps run from 0 to 1, and both ends are the same place on the circle.
            // Skipping the first leaves six marks, 60 degrees apart.
            c.Fill(Laid(All(Steps(7).Skip(1).Select(share => Polygon("-4,-19.4 4,-19.4 3,-14 -3,-14").Turn(360 * share)))), "#F6F4FF");
            c.Fill(Laid(Circle(0, 0, 12.4)), ramp.Tint);
            c.Fill(Laid(Circle(0, 0, 11.2)), ramp.At(0.32));
            c.Fill(Laid(Emblem.Scale(0.1)), "#FFFFFF");
        }

        private void CoinFace(double radius, double squash)
        {
            Shape Laid(Shape shape) => shape.Scale(radius / 20, radius / 20 * squash);
            c.Line(Laid(Circle(0, 0, 20)), Gold.Ink.Alpha(0.7), 1);
            c.Fill(Laid(Circle(0, 0, 20)), Slant(Gold.At(0.98), Gold.At(0.68), Gold.At(0.4)));
            c.Fill(Laid(Circle(0, 0, 16)), Gold.At(0.26));
            // Slightly smaller than the dark disc below and moved down and right, so a thin dark
            // crescent stays on the upper left and the field looks sunken.
            c.Fill(Laid(Circle(0.5, 0.7, 15.2)), Slant(Gold.At(0.44), Gold.At(0.7)));
            c.Fill(Laid(Box(0, 0, 13, 13, 1.5).With(All(Steps(5).Skip(1).Select(share => Box(0, -11, 5, 3).Turn(360 * share))))),
                Gold.At(0.88));
            // The hole is painted dark and not cut out, so nothing behind the coin shows through
            // it.
            c.Fill(Laid(Box(0, 0, 8.4, 8.4)), Gold.At(0.06));
        }
    }
}

/// <summary>What a heap is made of.</summary>
public enum Piece { Chip, Coin, Ruby }
