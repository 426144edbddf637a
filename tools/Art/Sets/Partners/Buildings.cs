/*
 * Adds buildings and street furniture to Canvas for the scenes of the dates. Heights grow towards
 * negative y, and each piece is placed by the ground or line on which it rests. Hall builds a
 * house from its base up and finishes with TiledRoof, which also serves alone as the coping of a
 * wall; the other pieces stand by themselves. Skyline takes its sizes from the canvas's dice, so
 * its place among other random drawing matters for what comes out.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets.Partners;

/// <summary>What stands in the places of the dates.</summary>
public static class Buildings
{
    private static readonly Ramp Slate = new("#A8B4E8", "#4A548E", "#282E5E", "#0E1030");

    extension(Canvas c)
    {
        /// <summary>A roof of tiles whose eaves lie on a height and turn up at the ends.</summary>
        public void TiledRoof(double x, double y, double width, double height) => c.At(x, y, () =>
        {
            // The ridge is shorter than the eaves by 1.1 heights at each end, so the width must
            // exceed 2.2 heights. A roof of 640 by 86.3 gets half 320, ridge about 225 and lift
            // about 26.
            double half = width / 2, ridge = half - height * 1.1, lift = height * 0.3;
            var eaves = Curve([(-half, -lift), (-half * 0.6, -lift * 0.16), (0, 0), (half * 0.6, -lift * 0.16), (half, -lift)]);
            var tiles = eaves.Along((int)(width / 15)).Select(on => on.At).ToArray();
            // Each row of tiles runs from the ridge to a point on the eaves. Its middle has gone
            // 36% of the way outwards but dropped about 58% of the height, which makes the slope
            // steep above and flat below.
            var rows = All(tiles.Select(end =>
                Curve([(end.X * ridge / half, -height), (end.X * double.Lerp(ridge / half, 1, 0.36), end.Y * 0.5 - height * 0.42), end])));
            // The lower points repeat those of the eaves curve, so the two must be changed
            // together or the tile ends leave the roof's edge.
            var roof = Mirrored(
                $"0,{-height} {ridge},{-height - lift * 0.3}! {half - height * 0.66},{-height * 0.52} "
                + $"{half},{-lift}! {half * 0.6},{-lift * 0.16} 0,0");
            c.Solid(roof, Matte(Slate).Flat(4)).Inside(() =>
            {
                c.Line(rows, Slate.Ink.Alpha(0.6), 5);
                c.Line(rows.Move(-5, 0), Slate.Tint.Alpha(0.4), 2.4);
            });
            c.Line(Dots(tiles), Slate.At(0.8), 8);
            c.Solid(Taper(Curve([(-ridge - 6, -height - lift * 0.5), (0, -height), (ridge + 6, -height - lift * 0.5)]), 13, 10, 13),
                Matte(Snow.Shifted(-0.2)));
        });

        /// <summary>A house of posts and paper doors on a stone base that stands on the origin, with its roof.</summary>
        public void Hall(double width, double height, Ramp timber, Colour paper)
        {
            // One bay for about 96 of width, and one post more than bays: 470 gives 5 bays and 6
            // posts, 430 gives 4 and 5.
            var bays = (int)Math.Round(width / 96);
            // The wall's foot lies at -16, one unit below the top of the stone base, so no gap
            // shows between them.
            var wall = Box(0, -16 - height / 2, width, height);
            c.Fill(wall, Down(paper.Mix(timber.Ink, 0.6), paper.At(0.4), paper));
            c.Inside(wall, () => c.Line(Patterns.Repeat(wall, 14, 18, "M0-9V9M-7 9H7M7-9V9"), timber.Deep.Alpha(0.75), 1.6));
            c.Solid(Box(0, -16 - height * 0.09, width, height * 0.18), Wood(timber).Flat(3));
            foreach (var share in Steps(bays + 1)) c.Solid(Box((share - 0.5) * width, wall.Middle.Y, 16, height), Matte(timber));
            // A hall of Crimson gets a jade beam for contrast; other timber keeps its own colour.
            c.Solid(Box(0, wall.Top + 2, width + 50, 26), Matte(timber == Crimson ? Jade.Shifted(-0.25) : timber).Flat(3))
                .Inside(() => c.Line(
                    Dots(Segment((-width / 2, wall.Top + 7), (width / 2, wall.Top + 7)).Along(4 * bays).Select(on => on.At)), Gold.Mid, 6));
            c.Solid(Box(0, -6, width + 70, 22), Stone(Steel.Shifted(-0.12)));
            c.TiledRoof(0, wall.Top - 2, width + 170, 44 + width * 0.09);
        }

        /// <summary>Towers with lit windows that stand on a height between two places.</summary>
        public void Skyline(double y, double fromX, double toX, double height, Hour hour, double distance)
        {
            // Steps of 26 to 48 against widths of 28 to 46 let towers overlap or leave gaps. toX
            // limits the middles, so the last tower may reach a little past it.
            for (var x = fromX; x < toX; x += c.Dice.Between(26, 48))
            {
                var tall = height * c.Dice.Between(0.3, 1);
                var tower = Box(x, y - tall / 2, c.Dice.Between(28, 46), tall);
                c.Silhouette(tower, hour, distance + c.Dice.Within(0.1));
                c.Line(Dots(Rows(tower.Grow(-7), 9, 11).Where(at => tower.Contains(at) && c.Dice.Next() < 0.4)), hour.Light.Alpha(0.85), 3);
            }
        }

        /// <summary>A railing across the picture that stands on a height.</summary>
        public void Balustrade(double y, double height, Ramp ramp)
        {
            // The post is drawn 10 high and scaled to the wanted height, 7.6 times for a railing
            // of 76.
            var post = Mirrored("0,-10 1.2,-10! 0.8,-7 2,-3 1,-1 1.8,0! 0,0").Scale(height / 10);
            var posts = All(Segment((c.View.Left, y), (c.View.Right, y)).Along(30).Select(on => post.Move(on.At)));
            // A pale copy set 2 to the left is painted first and shows as a lit edge beside each
            // post.
            c.Fill(posts.Move(-2, 0), ramp.Tint);
            c.Fill(posts, Down(ramp.Deep, ramp.Mid));
            foreach (var rail in new[] { y - height, y + 6 }) c.Solid(Box(0, rail, c.View.Width + 40, 16), Matte(ramp));
        }

        // The origin is moved up to the light, so the post runs down from there to height, which
        // is the given y.
        public void StreetLamp(double x, double y, double height) => c.At(x, y - height, () =>
        {
            c.Halo(0, 0, 150, "#FFD890B0");
            c.Solid(Taper(Segment((0, 30), (0, height)), 9, 11, 13, 28), Gloss(Coal));
            c.Solid(Polygon("-27,-30 27,-30 17,30 -17,30"), Glowing(Gold).Edged(2))
                .Inside(() => c.Line("M-9-30L-6 30M9-30L6 30", Coal.Mid, 2));
            c.Solid(Mirrored("0,-64! 8,-48 35,-29! 0,-29").With(Box(0, 34, 40, 9, 3)), Gloss(Coal));
        });
    }
}
