using static Work.Art.Kit;
using static Work.Art.Sets.Partners.Tailor;

namespace Work.Art.Sets.Partners;

/// <summary>The pieces of Korean dress.</summary>
public static class Hanbok
{
    /// <summary>The short jacket.</summary>
    public static readonly Shape Jeogori = (Loose & Above(536)) - Vee(392, 30);

    /// <summary>A sleeve that swells below the elbow and closes at the wrist.</summary>
    public static Sleeve Sleeve(Material cloth, Ramp cuff) => new(cloth, 1.96, 8, 18, 32, 44, 20) { Bands = [(1.76, 1.96, cuff)] };

    extension(Canvas c)
    {
        /// <summary>The wide skirt, tied above the waist.</summary>
        public Surface Chima(Material cloth) => c.Skirt(cloth, 512, 98, 190, 8);

        /// <summary>The crossing collar with its white edge.</summary>
        public void CrossedCollar(Ramp ramp)
        {
            foreach (var line in new[] { Curve("-38,338 -26,378 8,420"), Curve("38,338 24,384 -30,446") })
            {
                c.Solid(Taper(line.Move(line.On(0).At.X * 0.2, 5), 16, 25, 25), Satin(ramp).Flat(5));
                c.Solid(Taper(Curve(Steps(5).Select(share => line.On(share * 0.8).At - (line.On(0).At.X * 0.12, 4))), 9, 10, 9),
                    Cloth(Snow).Flat(3));
            }
        }

        /// <summary>The tie with one loop and two long ends.</summary>
        public void Goreum(Ramp ramp)
        {
            var silk = Satin(ramp).Flat(7);
            c.Solid(Smooth("-28,462! -34,560 -28,690! -4,696! -10,560 -14,462!"), silk with { Ramp = ramp.Shifted(-0.08) });
            c.Solid(Smooth("-24,462! -8,540 6,650! 30,644! 12,536 -10,460!"), silk);
            c.Solid(Smooth("-20,452! 20,444 54,452 54,472 18,474 -20,468!"), Satin(ramp), Curves("-14,460 16,459 44,462"));
            c.Solid(Box(-22, 460, 22, 26, 7), Satin(ramp));
        }

        /// <summary>A pendant of a stone and a tassel that hangs from a point.</summary>
        public void Norigae(double x, double y, Ramp stone, Ramp tassel)
        {
            c.Line(Segment((x, y), (x, y + 60)), tassel.Deep, 2.4);
            c.Lock($"{x - 4},{y + 56} {x - 9},{y + 80} {x - 11},{y + 132}", $"{x + 4},{y + 56} {x + 9},{y + 80} {x + 11},{y + 132}",
                tassel, 0.3);
            c.Solid(Circle(0, -7, 8).Around(4).Move(x, y + 32), Glass(stone));
            c.Bead((x, y + 32), 3.4, Gold);
            c.Bead((x, y + 56), 5.4, Gold);
        }

        /// <summary>The long pin through a low knot, in the head's units.</summary>
        public void Binyeo(Ramp metal, Ramp head)
        {
            c.Solid(Taper("-70,72 30,64 110,58", 3, 6, 8), Metal(metal).Edged(0.6));
            c.Bloom((112, 57), 15, head);
        }
    }
}
