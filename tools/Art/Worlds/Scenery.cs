using static Work.Art.Kit;

namespace Work.Art;

/// <summary>How small lights and things move through a scene.</summary>
public enum Flight { Wander, Rise, Fall }

/// <summary>The air of a scene of 1386 x 640 round the origin: sky, lights, clouds and what drifts in it.</summary>
public static class Scenery
{
    public const double Width = 1386, Height = 640;

    private const string Idle = "idle";
    private const double LoopSeconds = 24;

    extension(Canvas c)
    {
        /// <summary>Begins a scene: its sky down to the horizon, its light, and the loop in which its habits play.</summary>
        public void Heaven(Hour hour, double horizon = 130)
        {
            c.Motions.Clip(Idle, LoopSeconds, loop: true).Lively((Idle, 1));
            c.RimLight = hour.Light;
            c.Fill(c.View, Linear((0, c.View.Top), (0, horizon), hour.Top, hour.Middle.At(0.6), hour.Horizon));
        }

        /// <summary>Stars that thin out towards a height; the brighter ones twinkle.</summary>
        public void Stars(double downTo = 0, int count = 160)
        {
            Point Somewhere() => (c.Dice.Between(c.View.Left, c.View.Right), double.Lerp(c.View.Top, downTo, Math.Pow(c.Dice.Next(), 1.5)));
            foreach (var (size, alpha) in new[] { (1.2, 0.45), (2, 0.75) })
                c.Line(Dots(Enumerable.Range(0, (int)(count / size / 1.3)).Select(_ => Somewhere())), Colour.White.Alpha(alpha), size);
            for (var star = 0; star < 6; star++)
            {
                Point at = (c.Dice.Between(380, 680) * (star % 2 * 2 - 1), Somewhere().Y);
                c.Alive(Flicker(0.85, c.Dice.Between(2, 5)), at, () => c.Glint(at.X, at.Y, c.Dice.Between(4, 8)));
            }
        }

        /// <summary>The one great light with its breathing halo; with craters it is a moon.</summary>
        public void Orb(double x, double y, double radius, Colour light, bool craters = false)
        {
            c.Alive(Flicker(0.3, 4), (x, y), () => c.Halo(x, y, radius * 3, light.Alpha(0.8)));
            var disc = Circle(x, y, radius);
            c.Fill(disc, Radial((x - radius * 0.25, y - radius * 0.3), radius * 1.4, Colour.White, light.Mix(Colour.White, 0.7), light));
            if (!craters) return;
            var pits = All(c.Dice.Scatter(Circle(x, y, radius * 0.84), radius * 0.44)
                .Select(at => Circle(at, radius * c.Dice.Between(0.05, 0.17))));
            c.Soft(pits, Ramp.Of(light).Deep.Alpha(0.2), radius * 0.014);
        }

        /// <summary>A heap of cloud, lit from above, that drifts.</summary>
        public void Cloud(double x, double y, double width, Hour hour, double alpha = 0.7) =>
            c.Alive(Drift(c.Dice.Between(12, 26)), (x, y), () =>
        {
            Colour lit = hour.Horizon.Mix(hour.Light, 0.5), shaded = hour.Middle.Mix(hour.Horizon, 0.3);
            foreach (var (lift, size) in new[] { (0.035, 1.0), (0, 0.72) })
            {
                var puffs = Steps(9).Select(share => Circle(
                    x + (share - 0.5) * width * 0.8,
                    y - width * (lift + 0.04) * Math.Sin(share * Math.PI),
                    width * size * (0.035 + c.Dice.Between(0.04, 0.1) * Math.Sin(share * Math.PI))));
                var heap = (Union(puffs) + Ellipse(x, y, width * 0.56, width * 0.035)) & Box(x, y - width * 0.46, 2 * width, width);
                c.Soft(heap, Down(lit.Alpha(alpha), shaded.Alpha(alpha * 0.8).At(0.7), shaded.Alpha(alpha * 0.2)), width * 0.007);
            }
        });

        /// <summary>Shafts of light from a point, fanning out round a direction (90 is down); they sway.</summary>
        public void Beams(Point from, double direction, double length, Colour light, double fan = 30) => c.Alive(Sway(1.6, 12), from, () =>
        {
            var shafts = Steps(6)
                .Select(share => (Angle: direction + (share - 0.5) * fan + c.Dice.Within(2), Half: c.Dice.Between(0.7, 2.2)))
                .Select(shaft => Polygon(
                    [from, from + Point.Polar(shaft.Angle - shaft.Half, length), from + Point.Polar(shaft.Angle + shaft.Half, length)]));
            c.Soft(All(shafts), Radial(from, length, light.Alpha(0.55), light.Alpha(0.22), light.Alpha(0)), 4);
        });

        /// <summary>A curtain of northern light that stands on a line.</summary>
        public void Aurora(Shape line, double height, Colour low, Colour high) => c.Alive(Flicker(0.45, 8), line.Middle, () =>
            c.Blurred(line.With(line.Move(0, -1.3 * height)), 4, () =>
            {
                foreach (var (at, _) in line.Along((int)(line.Length / 11)))
                {
                    var tall = height * c.Dice.Between(0.6, 1.25);
                    c.Fill(Box(at.X, at.Y - tall / 2, 13, tall),
                        Down(high.Alpha(0), high.Alpha(0.25), low.Alpha(0.55).At(0.88), low.Alpha(0)));
                }
            }));

        /// <summary>A band of haze across the scene: it parts a far layer from a nearer one.</summary>
        public void Mist(double y, double height, Colour colour) =>
            c.Fill(Box(c.View.Middle.X, y, c.View.Width, height), Down(colour.Alpha(0), colour, colour.Alpha(0)));

        /// <summary>
        /// Small things, each drawn round the origin, that move on both sides of the machine: fireflies, snow, bubbles, petals.
        /// </summary>
        public void Motes(int count, Flight flight, Action draw, double top = -260, double bottom = 200)
        {
            for (var index = 0; index < count; index++)
            {
                Point at = (c.Dice.Between(370, 680) * (index % 2 * 2 - 1), c.Dice.Between(top, bottom));
                var name = c.FreeName("mote");
                c.Layer(name, at, () =>
                    c.Apart(() => c.At(at, draw, c.Dice.Between(0.6, 1.3), flight == Flight.Fall ? c.Dice.Within(180) : 0)));
                void Roam(string channel, double low, double high, int keys)
                {
                    double[] values = [.. Enumerable.Range(0, keys).Select(_ => c.Dice.Between(low, high))];
                    c.Motions.Key(Idle, name, channel, values.Append(values[0]).Select((value, key) => (key * LoopSeconds / keys, value)));
                }
                Roam("x", -18, 18, 8);
                if (flight == Flight.Wander)
                {
                    Roam("y", -16, 16, 6);
                    Roam("alpha", 0.1, 1, 14);
                    continue;
                }
                // Each passes its way two or three times a loop, unseen while it goes back.
                double pass = LoopSeconds / c.Dice.Pick(2, 3), early = c.Dice.Between(0, pass), half = flight == Flight.Rise ? 110 : -110;
                double[] starts = [.. Enumerable.Range(0, (int)(LoopSeconds / pass) + 1).Select(round => round * pass - early)];
                c.Motions.Key(Idle, name, "ease", "linear");
                c.Motions.Key(Idle, name, "y", starts.SelectMany(start => new[] { (start, -half), (start + pass - 0.01, half) }));
                c.Motions.Key(Idle, name, "alpha",
                    starts.SelectMany(start => new[] { (start, 0.0), (start + 1, 1), (start + pass - 1.5, 1), (start + pass - 0.01, 0) }));
            }
        }

        /// <summary>A small light with a white core: a firefly, an ember, a far lamp.</summary>
        public void Spark(double x, double y, double radius, Colour colour) =>
            c.Fill(Circle(x, y, radius), Outward(Colour.White, colour.At(0.18), colour.Alpha(0.3).At(0.4), colour.Alpha(0)));
    }
}
