/*
 * Puts a face together and draws all of it but the eyes and mouth, which have their own methods.
 * Portrait starts with Head, because its skin would cover any feature drawn earlier. Head draws
 * the ears, then the face, and inside its outline the shading, Lines, Nose and the face's own
 * marks. Neck isn't part of Portrait; it reaches up to y = 30, behind the chin, so a caller that
 * wants it draws it before the head. Most paired details are drawn for one side and doubled by
 * Both.
 */
using static Work.Art.Kit;

namespace Work.Art;

/// <summary>The parts of a human face, in a head's own units. Hair and hats are drawn behind and over them.</summary>
public static partial class Features
{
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
            var skin = face.Skin;
            // The ears go first, so that the face overlaps them where they join it.
            c.Both(() => c.Solid(Smooth("58,-4 67,-10 72,0 69,18 62,30 56,24"), Skin(skin)).Shade(Ellipse(65, 7, 2.4, 9), 0.5, 1.4));
            // Flat(26) slopes only the outer 26 units, so the middle of the face looks straight
            // ahead and its form comes from the soft marks inside.
            c.Solid(face.Outline, Skin(skin).Flat(26) with { Sheen = null }).Inside(() =>
            {
                // The outline moved up and left is cut from a larger one, which leaves a band of
                // shade on the right and below, away from the light.
                c.Soft(face.Outline.Grow(8) - face.Outline.Move(-9, -3), skin.Deep.Alpha(0.5), 5);
                c.Both(() =>
                {
                    var blush = face.IsMan ? skin.Deep : new Colour(1, 0.47, 0.5);
                    var fading = Outward(blush.Alpha(0.26), blush.Alpha(0.2).At(0.35), blush.Alpha(0.06).At(0.72), blush.Alpha(0));
                    c.At(40, 25, () => c.Fill(Ellipse(0, 0, 29, 17), fading), turn: -20);
                    c.Fill(Ellipse(13, -8, 8, 13), Outward(skin.Deep.Alpha(0.34), skin.Deep.Alpha(0)));
                });
                Lines(c, face);
                c.Halo(-10, -46, 38, skin.Tint.Alpha(0.7));
                c.Halo(-2, 74 + face.Chin, 11, skin.Tint.Alpha(0.8));
                c.At(0, 30 + face.Chin * 0.45 + face.NoseLength, () => Nose(c, face), face.IsMan ? 1.25 : 1);
                c.Soft(Sliver((-8, 68 + face.Chin * 0.8), (8, 68 + face.Chin * 0.8), 3, 1.4), skin.At(0.22).Alpha(0.4), 1.4);
                // Marks are optional. Coming last, they lie over the skin and nose, but under the
                // eyes, brows and mouth that Portrait adds later.
                face.Marks?.Invoke(c);
            });
        }

        /// <summary>Both brows; a worry above 0 lifts their inner ends by so many degrees.</summary>
        public void Brows(Face face, double worry = 0) => c.Both(() => c.At(face.EyeGap + 1, (face.IsMan ? -20 : -26) - face.BrowRise, () =>
        {
            // The arch bends the brow more towards its outer end: 5 puts its four points at
            // heights 2, -2.25, -4 and 2, where minus is up.
            double weight = (face.IsMan ? 9 : 4.6) * face.BrowWeight, arch = face.BrowArch;
            c.Fill(
                Taper($"-20,2 -6,{-arch * 0.45} 10,{-arch * 0.8} 23,{1 + arch * 0.2}", weight * 0.6, weight, weight * 0.8, 0),
                Linear((-23, 0), (24, 0), face.Brow.Alpha(face.IsMan ? 0.8 : 0.15), face.Brow.Alpha(0.85).At(0.3), face.Brow));
        }, turn: worry - face.BrowTilt));
    }

    /// <summary>Skin: soft light, a thin warm outline.</summary>
    public static Material Skin(Ramp ramp) => Matte(ramp) with { Edge = 0.45, Depth = 0.9, Rim = 0.16, Casts = 0, Sheen = null };

    // Cheekbones with the hollows under them, and what years of laughing have drawn.
    private static void Lines(Canvas c, Face face)
    {
        var shade = face.Skin.At(0.2);
        var chin = face.Chin;
        // Hollows sets only the strength of these marks, not their size; at 0 or below they are
        // left out. Years does the same for the lines further down.
        if (face.Hollows > 0) c.Both(() =>
        {
            c.Soft(Taper("64,20 48,38 34,50", 18, 13, 0).Move(0, chin * 0.4), shade.Alpha(0.34 * face.Hollows), 5);
            c.Soft(Taper("58,4 44,17 28,20", 0, 7, 0), face.Skin.Tint.Alpha(0.8 * face.Hollows), 2.6);
        });
        if (face.Years > 0) c.Both(() =>
        {
            // The lower the point, the more it follows the chin. The last one moves by 0.7 of it,
            // just as the mouth does, so it stays 4 above the mouth's origin: with a chin of 10
            // they are at 56 and 60.
            var besideMouth = Taper($"14,{30 + chin * 0.5} 23,{39 + chin * 0.6} 27,{49 + chin * 0.7}", 0, 2.2, 0);
            c.Soft(besideMouth, shade.Alpha(0.5 * face.Years), 1.3);
            c.Soft(Taper("15,13 26,18.5 38,17", 0, 1.8, 0), shade.Alpha(0.55 * face.Years), 0.8);
        });
    }

    private static void Nose(Canvas c, Face face)
    {
        var skin = face.Skin;
        // Head moves the origin down by NoseLength and the root goes up by as much, so at scale 1
        // a longer nose grows only downwards: a length of 4 puts the base at 34 and the root at 34
        // - 30 = 4, the same as for 0.
        double half = 9 * face.NoseWidth, tip = face.NoseTip, ridge = face.NoseRidge, root = -26 - face.NoseLength;
        // This shade isn't doubled by Both: it belongs only to the side away from the light, as
        // the bright ridge further down lies just left of the middle.
        var farSide = Taper($"{half * 0.72},{root} {half * 0.56},-14 {half * 0.9},-3", 0, 2.6 + ridge * 2, 4);
        c.Soft(farSide, skin.Deep.Alpha(0.26 + 0.34 * ridge), 1.8);
        c.Soft(Sliver((-half, 0.4), (half + 0.6, 0.4), 3.6, 3.4 - tip), skin.At(0.24).Alpha(0.55), 1.1);
        c.Both(() =>
        {
            c.Fill(Taper($"{half * 0.96},-5.6 {half + 1.6},-1.4 {half * 0.8},1.6", 0, 1.3, 0), skin.Ink.Alpha(0.3));
            // A higher tip lifts the nostril's inner end and widens it, so more of it shows: a tip
            // of 1 moves that end from 2.4 to 1.6 and the width from 1.5 to 2.
            var nostril = Sliver((half * 0.26, 2.4 - tip * 0.8), (half * 0.82, 0.6), 1.5 + tip * 0.5, -0.7 - tip * 0.5);
            c.Fill(nostril, skin.Ink.Alpha(0.6));
        });
        c.Soft(Taper($"-1,{root - 2} -1.2,-14 -1,-7", 0, 1.4 + ridge * 2, 2.6), "#FFFFFF80", 1.2);
        c.Halo(-1.6, -5 - tip * 1.4, 5, "#FFFFFF80");
    }
}
