/*
 * Paints the chili market scene, the cook and his pot, the tiled stove round the reels and the
 * wall of fire that sweeps over the stage. Market builds its view from the sky forward and calls
 * Volcano, Stall, Agave and Garland, which draw around their own origin and are placed by the
 * caller. FlatPod is the cheap chili behind the stalls, the garlands and the swarm in Blaze. Paint
 * order does the work of depth throughout, so moving a call changes what hides what.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>Where the heat kind plays: the chili market under the volcano, its cook, its tiled stove and its wall of fire.</content>
public sealed partial class DodiraDeVozevezArt
{
    private static void Market(Canvas c, Hour hour, bool erupts)
    {
        c.Finest = Rough;
        c.Stars(erupts ? 0 : -120, erupts ? 120 : 60);
        c.Orb(-478, -62, 84, hour.Light, craters: erupts);
        c.Mountains(110, 110, hour, 0.85);
        // The cone is cut off flat 260 below its crater, at y = 164 here; the hills and the ground
        // are painted later and lie over that foot.
        c.At(486, -96, () => Volcano(c, hour, erupts));
        c.Hills(140, 30, hour, 0.45, 6);
        c.Fill(Box(0, 250, Scenery.Width, 150), Down(hour.Far(0.4).Mix(Clay.Mid, 0.45), hour.Far(0.15).At(0.45), hour.Far(0)));
        c.Hazed(hour.Far(0.3), 0.3, () =>
        {
            c.At(470, 186, () => Stall(c, Pepper));
            c.At(-640, 186, () => Stall(c, Teal), 0.86);
        });
        // Zip stops at the shorter list, so a further agave needs both a point and a size or it is
        // silently dropped.
        foreach (var (at, size) in Points("612,214 676,204 -575,222").Zip([1.1, 0.8, 0.7]))
            c.At(at, () => Agave(c, Ramp.Of(hour.Far(0.25).Mix(Teal.Deep, 0.6))), size);
        c.Both(() => c.Alive(Bob(2.5, 4), (530, -230), () =>
            c.Hazed(hour.Top, 0.15, () => Garland(c, Curve("360,-222 520,-220 700,-270"), 36))));
        c.Motes(20, Flight.Rise, () => c.Spark(0, 0, 8, erupts ? GasFlame.Mid : Fire.Mid));
    }

    // Its crater lies on the origin. In free spins it burns blue, like the wilds.
    private static void Volcano(Canvas c, Hour hour, bool erupts)
    {
        var lava = erupts ? GasFlame : Fire;
        c.Alive(Flicker(0.6, 3), default, () => c.Halo(0, -10, erupts ? 170 : 110, lava.At(0.4).Alpha(0.8)));
        // The numbers are pairs of position and height. The flames start at y = 8 and are painted
        // before the cone, so the crater's rim hides their feet.
        foreach (var (x, height) in Points(erupts ? "-22,70 24,78 0,116" : "-14,30 14,36 0,48"))
            c.Alive(Pulse(0.12, c.Dice.Between(0.8, 1.5)), (x, 8), () => c.Flame(x, 8, height, lava));
        var cone = Smooth("-38,0! -20,6! -4,1! 16,7! 36,0! 74,80 140,170 260,260! -260,260! -140,170 -76,80");
        c.Silhouette(cone, hour, 0.42);
        c.Inside(cone, () =>
        {
            c.Fill(Polygon("16,0 30,70 22,110 70,180 60,260 270,260 60,0"), hour.Far(0).Alpha(0.35));
            var streams = Taper("-18,0 -26,44 -50,78 -54,118 -88,160", 16, 9, 8, 5, 0) + Taper("4,0 8,36 -4,70 6,112", 14, 8, 6, 0)
                + Taper("26,0 40,46 46,80 78,128", 12, 7, 6, 0);
            c.Soft(streams.Grow(5), lava.Deep.Alpha(0.7), 6);
            c.Fill(streams, Down(lava.At(0.9), lava.Mid, lava.At(0.25)));
        });
    }

    // It stands on the origin.
    private static void Stall(Canvas c, Ramp stripe)
    {
        c.Fill(Box(0, -80, 132, 84), Down(Walnut.Ink, Clay.Deep));
        c.Halo(0, -72, 74, Fire.Mid.Alpha(0.75));
        c.Both(() => c.Solid(Box(66, -64, 8, 128), Wood(Walnut).Flat(2)));
        foreach (var (x, ramp) in new[] { (-42, Pepper), (0, Lime), (42, Orange) })
        {
            foreach (var at in Points("-10,-48 9,-48 0,-57")) c.At(at + (x, 0), () => FlatPod(c, ramp), 0.5, c.Dice.Between(50, 120));
        }
        c.Solid(Box(0, -22, 144, 44, 2), Wood(Clay).Flat(3)).Engrave(Curves("-72,-29 72,-29 | -72,-14 72,-14"));
        Garland(c, Curve("-56,-104 0,-100 56,-104"), 24);
        var awning = Polygon("-58,-152 58,-152 80,-118 -80,-118") + Union(Steps(7).Select(share => Circle(share * 137 - 68.5, -118, 11.4)));
        // Steps gives the bands -3, -1, 1 and 3, every second one of seven strips, and the strips
        // between stay ivory. Seven strips of 16.6 make the awning's upper width of 116, and seven
        // of 22.9 its lower width of 160. The lower strips also line up with the seven scallops,
        // so each scallop has a single colour.
        var bands = Union(Steps(4).Select(share => share * 6 - 3).Select(band => Polygon(
            [(band * 16.6 - 8.3, -153), (band * 16.6 + 8.3, -153), (band * 22.9 + 11.4, -118), (band * 22.9 + 11.4, -100),
                (band * 22.9 - 11.4, -100), (band * 22.9 - 11.4, -118)])));
        c.Solid(awning, Cloth(Ivory).Flat(5)).Mark(bands, stripe);
    }

    private static void Agave(Canvas c, Ramp ramp)
    {
        // The leaves go from the outermost pair to the upright one, which therefore lies on top.
        // Length falls with the lean: 92 for the upright leaf, 92 - 72 * 0.36 = 66 for the outer
        // ones.
        foreach (double lean in new[] { -72, 72, -50, 50, -27, 27, 0 })
        {
            var tip = Point.Polar(lean - 90, 92 - Math.Abs(lean) * 0.36);
            c.Line(Sliver(default, tip, 17), ramp.Ink, 2);
            c.Fill(Sliver(default, tip, 17), Down(ramp.At(0.72), ramp.Deep));
            c.Line(Segment(tip * 0.15, tip * 0.9), ramp.Ink.Alpha(0.4), 1.2);
        }
    }

    /// <summary>A chili of 56 that hangs from the origin, in flat paint: there are dozens of them.</summary>
    private static void FlatPod(Canvas c, Ramp ramp)
    {
        Shape pod = "M-8 10Q0 4 9 10C13 28 8 46-10 56C-3 42-11 26-8 10Z";
        c.Line(pod, ramp.Ink, 2.6);
        c.Fill(pod, Across(ramp.At(0.62), ramp.Mid, ramp.At(0.2)));
        c.Line("M-3 16Q-3 25 0 32", ramp.Tint, 2.4);
        c.Fill("M-9 12Q-8 5-2 4V-2H2V4Q9 5 10 12L4 10L0 14L-4 10Z", Moss.Deep);
    }

    /// <summary>Chilies of a length that dry on a line.</summary>
    private static void Garland(Canvas c, Shape line, double length)
    {
        c.Line(line, Sand.Deep, length * 0.06);
        // One chili hangs at each half length, so neighbours overlap: a line of 120 with chilies
        // of 24 gets ten. The line's direction is discarded, which lets them hang down even where
        // it slopes. The colours repeat in order, and the division by 56 turns a length into a
        // scale for FlatPod.
        foreach (var (index, (at, _)) in line.Along((int)(line.Length / (length * 0.5))).Index())
            c.At(at, () => FlatPod(c, Harvest[index % Harvest.Length]), length / 56 * c.Dice.Between(0.9, 1.2), c.Dice.Within(12));
    }

    // He stands behind his pot, which stands where the dancer has her feet.
    private static void Cook(Canvas c)
    {
        c.Finest = 0.8;
        c.Motions.Clip("idle", 4.8, loop: true).Lively(("idle", 1));
        c.Ground(0, 150, 190);
        c.Alive(Sway(2.4, 2.4), (0, 60), () => c.Hazed(Cobalt.Ink, 0.14, () =>
        {
            c.Solid(Taper("-34,-42 -70,-22 -80,-52", 24, 19, 16), Cloth(Snow));
            c.At(-82, -100, () => Pod(c, Pepper), 1.05, 176);
            c.Solid(Circle(-81, -66, 11), Gloss(Ivory)).Engrave(Curves("-89,-69 -75,-70 | -89,-63 -75,-64"));
            c.Solid(Mirrored("0,-58 38,-50 46,0 44,56! 0,56"), Cloth(Snow));
            c.Solid(Mirrored("0,-22! 24,-22! 30,14 44,24! 44,58! 0,58"), Cloth(Cobalt));
            c.Solid(Polygon("-27,-58 27,-58 0,-26").Rounded(4), Satin(Pepper));
            c.Alive(Sway(5, 2.4), (0, -56), () => c.At(0, -88, () =>
            {
                SugarSkull(c, Teal);
                c.Both(() => c.Solid(Taper("2,19 14,21 30,19 42,4", 7, 10, 7, 0), Gloss(Coal)));
                c.Solid(Circle(-28, -66, 22) + Circle(0, -76, 26) + Circle(28, -66, 22) + Box(0, -50, 58, 24), Cloth(Snow),
                    Curves("-14,-70 -11,-44 | 14,-70 11,-44"));
                c.Solid(Box(0, -35, 66, 16, 4), Satin(Pepper));
            }, 0.8));
            // The pivot is the shoulder, the first point of the sleeve below, so both must move
            // together. Spoon, sleeve and hand share the group, and the hand comes last to close
            // over the handle.
            c.Alive(Sway(9, 1.2), (36, -42), () =>
            {
                c.Solid(Taper("56,-46 26,62", 7, 8), Wood(Sand));
                c.Solid(Taper("36,-42 74,-14 52,-4", 24, 19, 16), Cloth(Snow));
                c.Solid(Circle(45, -5, 11), Gloss(Ivory)).Engrave(Curves("37,-9 50,-7 | 36,-3 49,-1"));
            });
        }));
        // The pot stays outside the swaying group, so it keeps still while he moves, and it is
        // painted last to hide his lower body and the end of the spoon.
        c.Apart(() => Pot(c));
    }

    private static void Pot(Canvas c)
    {
        c.Solid(Ellipse(0, 42, 62, 11) + Circle(-34, 34, 9) + Circle(-8, 32, 7) + Circle(44, 36, 7), Glowing(Pepper));
        c.Both(() => c.Ring(Circle(78, 70, 11), Gloss(Clay), 7));
        c.Solid(Mirrored("0,48! 64,48! 78,82 60,120 0,134"), Gloss(Clay)).Mark(Taper("-84,76 0,86 84,76", 24), Ivory).Inside(() =>
            c.Line(Curve(string.Join(' ', Curve("-80,76 0,86 80,76").Along(15)
                .Select((on, index) => $"{on.At.X:0.#},{on.At.Y + (index % 2 * 2 - 1) * 5.5:0.#}!"))), Cobalt.Mid, 4));
        c.Solid(Taper("-68,45 0,51 68,45", 13), Gloss(Clay));
        foreach (var (x, height) in Points("-54,50 54,54 -26,40 28,42 0,48"))
            c.Alive(Pulse(0.14, c.Dice.Pick(0.6, 0.8)), (x, 146), () => c.Flame(x, 146, height, GasFlame));
        c.Both(() => c.Solid(Taper("-14,152 66,144", 12, 14), Wood(Walnut)));
    }

    private static void Stove(Canvas c, Shape window)
    {
        c.Finest = Rough;
        c.Bars(window, 21, Matte(Clay).Flat(3));
        c.Sides(window, 11, length =>
        {
            // The count is always odd, so a side starts and ends with an ivory tile and the
            // corners match. A side of 200 gets 5 * 2 - 1 = 9 tiles over 156 units, 19.5 apart,
            // which leaves gaps of 1.5 between tiles of 18. Sides must be at least 40 long, as a
            // shorter one would ask for -1 tiles.
            foreach (var (index, share) in Steps((int)(length / 40) * 2 - 1).Index())
            {
                var (glaze, paint) = index % 2 == 0 ? (Ivory, Cobalt) : (Cobalt, Lemon);
                Point at = ((share - 0.5) * (length - 44), 0);
                c.Fill(Box(at.X, 0, 18, 16, 2), Slant(glaze.At(0.72), glaze.At(0.4)));
                c.Fill(index % 2 == 0 ? Star(at.X, 0, 7.6, 3, 4) : Regular(at.X, 0, 4.4, 4), paint.Mid);
            }
        });
        c.Ring(window.Grow(1), Gloss(Clay), 3.4);
        Garland(c, Curve($"-68,{window.Top - 44} 20,{window.Top - 39} 106,{window.Top - 44}"), 28);
        c.Corners(window, 11, () =>
        {
            c.Solid(Star(0, 0, 27, 17, 12), Gloss(Orange).Cut());
            c.Solid(Circle(0, 0, 14), Gloss(Cobalt));
            c.Fill(Star(0, 0, 10, 4, 4), Ivory.Tint);
        });
    }

    // A wall of blue fire climbs over the stage, and the chili rides on it.
    private static void Blaze(Canvas c)
    {
        c.Finest = 1.4;
        c.Sweep(rising: true, () =>
        {
            Shape tongue = "M-52 130C-70 84-34 70-40 34Q-20 48-16 66C-22 36 10 26 8 0C40 30 20 56 34 74Q48 62 48 44C70 76 60 104 52 130Z";
            Shape Row(double y, double shift) =>
                Union(Steps(16).Select(share => tongue.Move(share * 1500 - 750 + shift, y + c.Dice.Between(0, 22))));
            // Rows of tongues, each before the last; the lowest hang down, so that the fire has no straight edge when it leaves.
            var foot = Row(-448, 0).Turn(180);
            foreach (var (index, y) in new[] { -448, -390, -300, -180, -40, 100, 220 }.Index())
            {
                var tone = index == 0 ? 0.86 : 0.56 - 0.05 * index;
                // The box runs from y + 110, just inside the tongues' feet, down to 345: for y =
                // 220 that is a strip of 15. Odd rows shift by 50, half the distance between
                // tongues, so their tips fall between those of the row behind.
                var wall = Row(y, index % 2 * 50) + Box(0, (y + 110 + 345) / 2.0, 1600, 345 - y - 110);
                c.Fill(y > 200 ? wall + foot : wall,
                    Linear((0, y), (0, y + 230), GasFlame.At(tone), GasFlame.At(tone * 0.5).At(0.5), GasFlame.Ink));
            }
        });
        c.Swarm(14, -90, 0, _ => c.Flame(0, 70, 170, GasFlame));
        c.Emblem(Fire, () => c.ActsIn(Curtains.Play, 1.4, () => Chili(c, Heat)), 2.4, casts: false);
        c.Swarm(14, -90, 240, number => c.At(0, -44, () => FlatPod(c, Harvest[number % Harvest.Length]), 1.6));
    }
}
