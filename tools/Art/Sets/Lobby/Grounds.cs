/*
 * Paints garden scenery through methods added to Canvas, so a scene calls them like the canvas's
 * own drawing calls. Buildings, lamp and pine are drawn about their own origin with y growing
 * downward, and a caller sets them in place with c.At, as the two buildings do with the roof they
 * share. The wall spans the canvas's view instead, and the plum branch follows the points it is
 * given. Painting runs from back to front, so the order of calls decides what covers what.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>What stands in the palace's grounds, for the scenery of the pages that play outdoors.</summary>
public static class Grounds
{
    private static readonly Ramp Slate = new("#7C88D8", "#2A327C", "#161B52", "#080A2A");
    private static readonly Ramp Granite = new("#A8B0E0", "#5C6398", "#333868", "#141634");

    extension(Canvas c)
    {
        /// <summary>A tiled roof with lifted corners, 300 wide; its eaves lie on the origin.</summary>
        public void TiledRoof()
        {
            // Kept as an open curve because it is also stroked and beaded on its own. The roof's
            // outline continues from its end at (152,-30) without a new M, so a change to that end
            // must be carried into the part that follows.
            const string Eaves = "M-152-30Q-110 0 0 0Q110 0 152-30";
            Shape roof = Eaves + "Q96-34 66-82Q0-72-66-82Q-96-34-152-30Z";
            // The underside reaches 18 below the origin; walls and posts beneath count on that
            // overlap to leave no gap.
            c.Fill("M-146-26Q-110 0 0 0Q110 0 146-26L104 18H-104Z", Down("#0C6A58", "#052C2C"));
            // Rafters lean inwards, from (-125,-8) to (-100,15) at share 0. Painted before the
            // tiles, they vanish under the roof where the eaves hang lowest.
            c.Line(All(Steps(19).Select(share => Segment((250 * share - 125, -8), (200 * share - 100, 15)))), Palace.Lacquer.Mid, 3);
            c.Fill(roof, Down(Slate.At(0.72), Slate.At(0.36)));
            // Invariant formatting keeps the decimal point in any culture; a decimal comma would
            // break the x,y pairs. For side 0.5 the seam runs 65,-82 90,-42 155,2, past the
            // outline, so it has to be drawn inside the roof.
            c.Inside(roof, () => c.Line(All(Steps(25).Select(share => share - 0.5).Select(side =>
                Curve(FormattableString.Invariant($"{130 * side},-82 {180 * side},-42 {310 * side},2")))), Slate.Ink.Alpha(0.55), 2.2));
            c.Line(Eaves, Slate.Ink, 8);
            c.Beads(Eaves, 3.6, Slate.Shifted(0.1));
            c.Line("M-152-32Q-96-34-66-82M152-32Q96-34 66-82M-72-90Q-64-80 0-78Q64-80 72-90", Slate.At(0.92), 4.5);
        }

        /// <summary>A house with lit paper doors, 300 wide, that stands on the origin.</summary>
        public void LitHouse()
        {
            c.Halo(0, -50, 170, "#FF923140");
            // The wall spans y -92 to -8. The roof set at -104 hangs down to -86 and the floor
            // slab rises to -9, so both overlap it; a new wall height means moving them too.
            c.Fill(Box(0, -50, 196, 84), Down("#FFD98A", "#D8742C"));
            c.Line(All(Steps(21).Select(share => Segment((196 * share - 98, -92), (196 * share - 98, -8))))
                .With(Curves("-98,-72 98,-72 | -98,-64 98,-64 | -98,-40 98,-40 | -98,-32 98,-32")), "#4A1A14A0", 1.3);
            c.Fill(All(Steps(5).Select(share => Box(196 * share - 98, -50, 9, 84))), Palace.Lacquer.At(0.36));
            c.Fill(Box(0, 0, 240, 18), Down(Granite.Mid, Granite.Ink));
            c.At(0, -104, () => c.TiledRoof());
        }

        /// <summary>An open pavilion with a lantern, 300 wide, that stands on the origin.</summary>
        public void Pavilion()
        {
            c.Halo(0, -100, 150, "#FF923170");
            // Posts run from -160 down to 0. Their heads go behind the roof, which reaches -148,
            // and their feet behind the slab painted later.
            foreach (var x in new[] { -92, -40, 40, 92 })
                c.Fill(Box(x, -80, 12, 160), Across(Palace.Lacquer.Deep, Palace.Lacquer.At(0.7).At(0.3), Palace.Lacquer.Ink));
            // Fifteen even shares from 0 to 1 put the boxes 210 / 14 = 15 apart, exactly their
            // width, so neighbours share an upright.
            c.Line(All(Steps(15).Select(share => Box(210 * share - 105, -32, 15, 20))), Jade.At(0.3), 2.4);
            c.Fill(Box(0, -45, 232, 6, 3).With(Box(0, -17, 232, 10)), Palace.Lacquer.At(0.45));
            c.Fill(Box(0, 0, 250, 24), Down(Granite.Mid, Granite.Ink));
            c.PaperLantern(0, -150, 14, Orange, 0.6);
            c.At(0, -166, () => c.TiledRoof());
        }

        /// <summary>A wall of stones under a tiled coping, across the picture.</summary>
        public void GardenWall(double top, double height)
        {
            // Box takes its centre, hence top + height / 2. Centring on x 0 with the view's full
            // width relies on a view that is itself centred there.
            var wall = Box(0, top + height / 2, c.View.Width, height);
            c.Fill(wall, Down("#1A1640", "#4A3C74 0.25", "#2A2454"));
            c.Inside(wall, () =>
                c.Fill(All(Rows(wall, 46, 22).Select(at => Box(at.X, at.Y, c.Dice.Between(36, 42), 17, 5))), "#8F84C828"));
            c.Fill(Box(0, top - 12, c.View.Width, 26), Slate.Ink);
            // Tiles start on the view's left edge and run up to 10 past the right one, so the last
            // column is not left bare. The coping rises about 30 above top, which callers must
            // leave room for.
            for (var x = c.View.Left; x < c.View.Right + 10; x += 18)
            {
                c.Fill(Box(x, top - 12, 11, 26), Across(Slate.Deep, Slate.At(0.74).At(0.35), Slate.Ink));
                c.Fill(Circle(x, top + 1, 6), Slant(Slate.At(0.8), Slate.Deep));
            }
            c.Fill(Box(0, top - 27, c.View.Width, 7), Down(Slate.Tint, Slate.Deep));
        }

        /// <summary>A lamp of stone, 150 high, that stands on the origin.</summary>
        public void StoneLamp()
        {
            c.Ground(0, 0, 110);
            // The parts stack with small overlaps: foot up to -70, lamp box from -69 to -111, cap
            // from -107 to -136, ball up to -150.
            c.Solid(Mirrored("0,-70! 24,-70! 11,-56 11,-22 30,-10! 32,0! 0,0!"), Stone(Granite).Flat(6));
            c.Solid(Box(0, -90, 44, 42, 3), Stone(Granite).Flat(4));
            c.Fill(Box(0, -90, 22, 26, 9), Outward("#FFF3B8", "#FF9231"));
            c.Solid(Mirrored("0,-136! 8,-134 22,-120 46,-118! 34,-107! 0,-107!"), Stone(Granite).Flat(5));
            c.Solid(Circle(0, -142, 8), Stone(Granite));
            // Painted last, so that the glow also falls on the stone around the window.
            c.Halo(0, -90, 84, "#FFB04A70");
        }

        /// <summary>A plum branch in flower along a line of points.</summary>
        public void PlumBranch(string line, double width)
        {
            // The same points serve twice, as a curve to find places on and as the tapering limb,
            // so twigs stay rooted in the painted wood.
            var branch = Curve(line);
            c.Fill(Taper(line, width, width * 0.6, 2), "#170D2C");
            // The first share is skipped to keep the branch's thick start free of twigs.
            foreach (var share in Steps(8).Skip(1))
            {
                var root = branch.On(share).At;
                // The upward or downward offset is at least 16, so a twig cannot lie flat along a
                // level branch.
                var tip = root + (c.Dice.Within(30), c.Dice.Between(16, 40) * c.Dice.Pick(-1, 1));
                c.Line(Segment(root, tip), "#170D2C", 2.6);
                foreach (var at in new[] { tip, root + (c.Dice.Within(10), c.Dice.Within(10)) })
                {
                    var size = c.Dice.Between(0.7, 1.1);
                    // The petals are copied, scaled and turned about the origin and only then
                    // moved; moving first would swing the flower away from its twig.
                    c.Fill(Circle(0, -6, 5).Around(5).Scale(size).Turn(c.Dice.Within(40)).Move(at), Outward("#FF8AD0", "#FFE6F8"));
                    c.Fill(Circle(at, 2.2 * size), Gold.Mid);
                }
            }
        }

        /// <summary>A pine with flat crowns, 260 high, that stands on the origin.</summary>
        public void RedPine(Ramp needles)
        {
            c.Fill(Taper("0,0 -12,-70 14,-140 -4,-230", 26, 18, 7).With(Taper("4,-120 -36,-150 -70,-156", 9, 4))
                .With(Taper("10,-160 44,-178 70,-196", 8, 3)), Across("#8A3A2C", "#34121C"));
            // The crowns sit over the ends of the two limbs and the trunk, and are painted after
            // the wood to hide those ends.
            foreach (var at in Points("-72,-164 70,-202 -8,-240"))
            {
                var crown = Ellipse(0, 6, 64, 13) + Circle(-28, -3, 19) + Circle(2, -9, 23) + Circle(32, -1, 17);
                c.Fill(crown.Move(at), Down(needles.At(0.5), needles.At(0.1)));
                // Needles fan from -160 to -20 degrees, centred on -90, which is straight up.
                c.Line(All(Points("-28,2 2,-4 32,3").SelectMany(tuft => Steps(7).Select(share =>
                    Segment(at + tuft, at + tuft + Point.Polar(-160 + 140 * share, 17))))), needles.At(0.75).Alpha(0.4), 1);
            }
        }
    }
}
