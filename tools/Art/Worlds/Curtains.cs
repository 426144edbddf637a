using static Work.Art.Kit;

namespace Work.Art;

/// <summary>The parts of a transition. Veil, doors and tide each hide the whole stage from 30 to 72 % of its length.</summary>
public static class Curtains
{
    public const string Play = "play";

    private const double Shut = 0.3, Opens = 0.72;

    extension(Canvas c)
    {
        /// <summary>A colour that fades in over everything, and out again.</summary>
        public void Veil(Ramp ramp) => Part(c, "veil", default, ("alpha", [(0, 0), (Shut, 1), (Opens, 1), (1, 0)]), () =>
            c.Fill(Box(0, 0, c.View.Width, 660), Radial(default, 760, ramp.At(0.4), ramp.At(0.14), ramp.Ink.Mix(Colour.Night, 0.5))));

        /// <summary>Two leaves that slide shut and open again. Draw the right one, from x = 0 to 720 and y = -330 to 330.</summary>
        public void Doors(Action leaf)
        {
            foreach (var side in new[] { -1, 1 })
            {
                (double, double)[] way = [(0, 780 * side), (Shut - 0.04, 0), (Shut - 0.02, 8 * side), (Shut, 0), (Opens, 0),
                    (1, 780 * side)];
                Part(c, "door", default, ("x", way), () => c.Apart(() => c.At(0, 0, leaf, flip: side < 0)));
            }
        }

        /// <summary>Passes over the stage, upwards or downwards. Draw it from y = -450 to 450, without holes to ±330.</summary>
        public void Sweep(bool rising, Action draw) =>
            Part(c, "tide", default, ("y", [(0, rising ? -790 : 790), (Shut, 0), (Opens, 0), (1, rising ? 790 : -790)]), draw);

        /// <summary>A sheet with waving edges that passes over the stage, upwards or downwards: water, sand, leaves, smoke.</summary>
        public void Tide(Ramp ramp, bool rising = true, Pattern? pattern = null) =>
            c.Sweep(rising, () =>
            {
                var sheet = Shape.Empty;
                for (var wave = 0; wave < 3; wave++)
                {
                    double reach = 426 - 36 * wave, shift = wave * 2.1;
                    IEnumerable<Point> Edge(int side) =>
                        Steps(37).Select(share =>
                            new Point(side * (share * 1600 - 800), side * (reach + 20 * Math.Sin(share * 44 + shift))));
                    sheet = Smooth([.. Edge(-1), .. Edge(1)]);
                    var edge = ramp.At(0.9 - 0.2 * wave);
                    c.Fill(sheet, Down(edge, ramp.At(0.3).At(0.25), ramp.At(0.14), ramp.At(0.3).At(0.75), edge));
                }
                c.Inside(sheet, () => c.Patterned(sheet, pattern, ramp.Tint.Alpha(0.1), 4));
            });

        /// <summary>
        /// Many small things, each drawn round the origin, that fly across in a direction (-90 is up) and tumble by some degrees.
        /// </summary>
        public void Swarm(int count, double direction, double tumble, Action<int> draw)
        {
            for (var index = 0; index < count; index++)
            {
                Point at = ((index + c.Dice.Next()) / count * 1240 - 620, c.Dice.Within(270)),
                    way = Point.Polar(direction + c.Dice.Within(12), 520);
                double start = c.Dice.Between(0, 0.4), end = start + c.Dice.Between(0.45, 0.6), length = c.Motions.Length(Play);
                var number = index;
                var size = c.Dice.Between(0.7, 1.4);
                var name = Part(c, "swarm", at, ("alpha", [(start, 0), (start + 0.08, 1), (end - 0.1, 1), (end, 0)]), () =>
                    c.Apart(() => c.At(at, () => draw(number), size)));
                void Run(string channel, double half) => c.Motions.Key(Play, name, channel, (start * length, -half), (end * length, half));
                c.Motions.Key(Play, name, "ease", "linear");
                Run("x", way.X);
                Run("y", -way.Y);
                Run("turn", c.Dice.Within(tumble));
            }
        }

        /// <summary>
        /// The world's sign, drawn like a symbol's figure: it springs up large before turning rays, and bursts towards the eye.
        /// Its shadow doesn't move with its parts; a sign that beats its wings casts none.
        /// </summary>
        public void Emblem(Ramp light, Action draw, double scale = 2.8, bool casts = true)
        {
            (double, double)[] seen = [(0.14, 0), (Shut, 1), (Opens, 1), (0.88, 0)];
            var rays = Part(c, "rays", default, ("alpha", seen), () =>
            {
                c.Halo(0, 0, 420, light.Mid);
                c.Rays(0, 0, 440, light.Tint.Alpha(0.6));
            });
            Track(c, rays, "turn", [(0, 0), (1, -50)]);
            var sign = Part(c, "emblem", default, ("alpha", seen), () =>
                c.Apart(() => c.At(0, 0, casts ? () => c.Lifted(draw) : draw, scale)));
            Track(c, sign, "scale", [(0.14, 0.2), (Shut + 0.04, 1.08), (Shut + 0.12, 0.98), (Opens, 1.04), (0.88, 1.9)]);
        }
    }

    private static string Part(Canvas c, string stem, Point pivot, (string Channel, (double, double)[] Keys) track, Action draw)
    {
        var name = c.FreeName(stem);
        c.Layer(name, pivot, draw);
        Track(c, name, track.Channel, track.Keys);
        return name;
    }

    private static void Track(Canvas c, string layer, string channel, (double Share, double Value)[] keys) =>
        c.Motions.Key(Play, layer, channel, keys.Select(key => (key.Share * c.Motions.Length(Play), key.Value)));
}
