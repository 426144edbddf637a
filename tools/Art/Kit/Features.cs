using static Work.Art.Kit;

namespace Work.Art;

/// <summary>The parts of a human face, in a head's own units. Hair and hats are drawn behind and over them.</summary>
public static class Features
{
    private static readonly Colour Lash = "#24100F";
    private static readonly Shape Opening = "M-17.5 5C-14-5-7-11 1.5-11C9-11 14-7 18-2C14 5.5 8 9.4 0 9.4C-7 9.4-13 8-17.5 5Z";

    extension(Canvas c)
    {
        /// <summary>A whole face that doesn't move: for a symbol, a portrait, a statue.</summary>
        public void Portrait(Face face, Lips lips = Lips.Closed, Gaze gaze = Gaze.Open)
        {
            c.Head(face);
            c.Eyes(face, gaze);
            c.Brows(face);
            c.Mouth(face, lips);
        }

        /// <summary>The neck down to the collarbones at y = 150, with the chin's shadow.</summary>
        public void Neck(Face face)
        {
            double half = face.IsMan ? 36 : 26;
            c.Solid(Mirrored($"0,30 {half},30! {half},96 {half + 14},124 {half + 64},144! 0,190"), Skin(face.Skin))
                .Inside(() => c.Soft(face.Outline.Scale(0.8, 1).Move(4, 17), face.Skin.At(0.22).Alpha(0.6), 2.6));
        }

        /// <summary>Ears, skin, cheeks and nose.</summary>
        public void Head(Face face)
        {
            var (skin, nose) = (face.Skin, 30 + face.Chin * 0.45);
            c.Both(() => c.Solid(Smooth("58,-4 67,-10 72,0 69,18 62,30 56,24"), Skin(skin)).Shade(Ellipse(65, 7, 2.4, 9), 0.5, 1.4));
            c.Solid(face.Outline, Skin(skin).Flat(26) with { Sheen = null }).Inside(() =>
            {
                c.Soft(face.Outline.Grow(8) - face.Outline.Move(-9, -3), skin.Deep.Alpha(0.5), 5);
                c.Both(() =>
                {
                    var blush = face.IsMan ? skin.Deep : new Colour(1, 0.47, 0.5);
                    c.At(39, 27, () => c.Fill(Ellipse(0, 0, 25, 15), Outward(blush.Alpha(0.36), blush.Alpha(0))), turn: -14);
                    c.Fill(Ellipse(13, -8, 8, 13), Outward(skin.Deep.Alpha(0.34), skin.Deep.Alpha(0)));
                });
                c.Halo(-10, -46, 38, skin.Tint.Alpha(0.7));
                c.Halo(-2, 74 + face.Chin, 11, skin.Tint.Alpha(0.8));
                c.At(0, nose, () => Nose(c, skin), face.IsMan ? 1.25 : 1);
                c.Soft(Sliver((-8, 68 + face.Chin * 0.8), (8, 68 + face.Chin * 0.8), 3, 1.4), skin.At(0.22).Alpha(0.4), 1.4);
                face.Marks?.Invoke(c);
            });
        }

        public void Eyes(Face face, Gaze gaze = Gaze.Open)
        {
            c.Eye(face, -1, gaze == Gaze.Wink ? Gaze.Open : gaze);
            c.Eye(face, 1, gaze);
        }

        /// <summary>One eye: -1 is on the picture's left, 1 on its right.</summary>
        public void Eye(Face face, int side, Gaze gaze) => c.At(31 * side, 0, () =>
        {
            var lid = face.IsMan ? face.Skin.Deep : face.EyeShadow;
            c.Fill(Ellipse(4, -7, 25, 14), Outward(lid.Alpha(0.6), lid.Alpha(0.3), lid.Alpha(0)));
            if (gaze == Gaze.Open) OpenEye(c, face, side);
            else c.Fill(gaze == Gaze.Closed ? Taper("-17,3 -6,8.4 8,7.6 18,1 23,-2", 0, 2.8, 3.8, 0)
                : Taper("-17,5 -7,-2.6 6,-3.6 17,1.6 23,1", 0, 3.2, 4, 0), Lash);
        }, 1.06, -face.EyeTilt * side, flip: side < 0);

        /// <summary>Both brows; a worry above 0 lifts their inner ends by so many degrees.</summary>
        public void Brows(Face face, double worry = 0) => c.Both(() => c.At(32, face.IsMan ? -20 : -26, () =>
        {
            double weight = face.IsMan ? 9 : 4.6, arch = face.BrowArch;
            c.Fill(
                Taper($"-20,2 -6,{-arch * 0.45} 10,{-arch * 0.8} 23,{1 + arch * 0.2}", weight, weight, weight * 0.75, 0),
                Linear((-23, 0), (24, 0), face.Brow.Alpha(face.IsMan ? 0.8 : 0.15), face.Brow.Alpha(0.85).At(0.3), face.Brow));
        }, turn: worry - face.BrowTilt));

        public void Mouth(Face face, Lips kind) => c.At(0, 53 + face.Chin * 0.7, () =>
        {
            var lips = face.Lips;
            // Half the width, how far the corners rise, how far the lips part.
            (double half, double lift, double gap) = kind switch
            {
                Lips.Smile => (23.5, 5.4, 9.0),
                Lips.Talk => (17.5, 2, 8.4),
                Lips.Round => (11, -3, 10.5),
                Lips.Pout => (15.5, -2.2, 0),
                _ => (19.5, face.Cheer, 0),
            };
            half *= face.MouthWidth;
            double top = gap > 0 ? -1.6 : 0.6, full = face.IsMan ? 0.65 : 1;
            string corner = $"{half},{-lift}!";
            var whole = Mirrored(
                $"0,{top - 5.2 * full}! 4.4,{top - 6.6 * full} {corner} "
                + $"{half * 0.56},{top + gap * 0.8 + 6 * full} 0,{top + gap + 8.6 * full - gap * 0.25}");
            c.Fill(whole, Down(lips.At(0.42), lips.At(0.5).At(0.4), lips.At(0.68).At(0.72), lips.At(0.5)));
            if (gap == 0)
            {
                Point end = (half + 1.6, -lift - 0.8), halfway = (half * 0.5, 0.4 - lift * 0.1);
                var line = Curve([(-end.X, end.Y), (-halfway.X, halfway.Y), (0, 1.2), halfway, end]);
                c.Fill(Taper(line, 1.2, 1, 1.7, 1, 1.2), lips.At(0.1));
            }
            else
            {
                var inner = Mirrored(
                    $"0,{top} {half - 2.4},{-lift + 0.6}{(kind == Lips.Round ? "" : "!")} {half * 0.5},{top + gap * 0.78} 0,{top + gap}");
                c.Fill(inner, "#5E1024");
                c.Inside(inner, () =>
                {
                    c.Fill(Ellipse(0, top + gap + 1, half * 0.5, 3.6), "#D9667A");
                    c.Fill(Ellipse(0, top - 3, half * 0.95, kind == Lips.Smile ? 9 : 5.8), "#FFFDFB");
                });
            }
            if (!face.IsMan) c.Soft(Sliver((-7.5, top + gap * 0.86 + 3.6), (4, top + gap * 0.86 + 3.8), 2), "#FFFFFFA0", 0.5);
        });
    }

    /// <summary>Skin: soft light, a thin warm outline.</summary>
    public static Material Skin(Ramp ramp) => Matte(ramp) with { Edge = 0.45, Depth = 0.9, Rim = 0.16, Casts = 0, Sheen = null };

    private static void Nose(Canvas c, Ramp skin)
    {
        c.Soft(Taper("7,-26 6.4,-12 10,-2", 0, 3.4, 4), skin.Deep.Alpha(0.42), 1.8);
        c.Soft(Sliver((-9, 0), (9.6, 0), 3.6, 3.6), skin.At(0.24).Alpha(0.6), 1.1);
        c.Both(() => c.Fill(Sliver((2.6, 2.6), (7.6, 0.8), 1.5, -0.7), skin.Ink.Alpha(0.6)));
        c.Soft(Taper("-1,-28 -1.2,-14 -1,-5", 0, 2.4, 5), "#FFFFFF90", 1.2);
    }

    private static void OpenEye(Canvas c, Face face, int side)
    {
        double open = face.EyeHeight * (face.IsMan ? 0.8 : 1);
        var (white, iris) = (Opening.Scale(1, open), face.Iris);
        c.Fill(white, Down("#CDB9C2", "#FBF6F6 0.5", "#FFFFFF"));
        c.Inside(white, () =>
        {
            c.Fill(Circle(-0.4, -1.2, 10.8), iris.Ink);
            c.Fill(Circle(-0.4, -1.2, 9.7), Down(iris.Ink, iris.Deep.At(0.4), iris.Mid.At(0.75), iris.At(0.8)));
            c.Fill(Circle(-0.4, -1.6, 4.7), "#150A0C");
            c.Fill(Sliver((-6.6, 3.4), (5.8, 3.4), 2, 3.2), iris.Tint.Alpha(0.7));
            c.Fill(white - white.Move(0, 3.6), "#3B1A1C55");
            // The light's reflection is on the upper left in both eyes.
            c.Fill(Circle(-3.6 * side - 0.4, -4.2 * open, 2.7).With(Circle(3.8 * side - 0.4, 2.8, 1.2)), Colour.White);
        });
        Shape lashes = face.IsMan
            ? Taper("-18,5 -10,-7 2,-11.4 19,-2", 0, 2.6, 3, 1)
            : "M-18.6 5.8C-15-6-7.6-13.4 2-13.4C9.6-13.2 14.6-9.6 18.4-6.4C20.6-6.2 23-6.8 25.4-8.4C23.8-4.6 21.4-2 17.8-0.4"
                + "C13.6-6.4 9-9.8 1.5-9.8C-6-9.8-13-4.6-18.6 5.8Z";
        c.Fill(lashes.Scale(1, open), Lash);
        if (!face.IsMan)
            c.Fill(All(Sliver((12, -8), (21.6, -12.4), 2, 1.4), Sliver((7, -10.6), (15.6, -15.6), 1.7, 1.4)).Scale(1, open), Lash);
        c.Fill(Taper("-10,8.6 2,10 12,6.4 18,-1", 0, 0.8, 1.5, 1).Scale(1, open), face.Skin.Ink.Alpha(0.75));
        c.Fill(Taper("-15,-5 -6,-14.6 7,-16.4 19,-10.6", 0, 1, 1.2, 0).Scale(1, open), face.Skin.Ink.Alpha(0.5));
        c.Soft(Sliver((-12, 12), (14, 10), 2, 3.4), face.Skin.Deep.Alpha(0.45), 1);
    }
}
