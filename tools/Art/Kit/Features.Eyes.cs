/*
 * Draws the eyes of a face. Eyes calls Eye for each side; Eye moves, tilts and mirrors the canvas,
 * lays the lid colour and hands on to OpenEye or ClosedEye. Both draw round the eye's own middle
 * with the outer corner at positive x, so the reflection, which must not be mirrored, multiplies
 * its x by side. Later fills cover earlier ones, so their order matters.
 */
using static Work.Art.Kit;

namespace Work.Art;

public static partial class Features
{
    private static readonly Colour Lash = "#24100F";

    extension(Canvas c)
    {
        public void Eyes(Face face, Gaze gaze = Gaze.Open)
        {
            // Only side 1 winks: Gaze.Wink is neither Open nor Closed, so ClosedEye gives it the
            // lifted line.
            c.Eye(face, -1, gaze == Gaze.Wink ? Gaze.Open : gaze);
            c.Eye(face, 1, gaze);
        }

        /// <summary>One eye: -1 is on the picture's left, 1 on its right.</summary>
        public void Eye(Face face, int side, Gaze gaze) => c.At(face.EyeGap * side, 0, () =>
        {
            var lid = face.IsMan ? face.Skin.Deep : face.EyeShadow;
            var make = gaze == Gaze.Open ? 0.6 : 0.36;
            c.Fill(Ellipse(4, -7, 25, 14), Outward(lid.Alpha(make), lid.Alpha(make / 2), lid.Alpha(0)));
            if (gaze == Gaze.Open) OpenEye(c, face, side);
            else ClosedEye(c, face, rests: gaze == Gaze.Closed);
        }, 1.06, -face.EyeTilt * side, flip: side < 0);
    }

    private static void OpenEye(Canvas c, Face face, int side)
    {
        var shape = face.EyeShape;
        var iris = face.Iris;
        var skin = face.Skin;
        // One factor scales both lids and the white, which keeps them together. The iris radius
        // stays out of it, so a narrower opening hides more of the iris instead of squashing it.
        double open = face.EyeHeight * (face.IsMan ? 0.8 : 1), radius = shape.Iris;
        var upper = Curve(shape.Upper).Scale(1, open);
        var lower = Curve(shape.Lower).Scale(1, open);
        var white = shape.Opening.Scale(1, open);
        c.Soft(lower.Move(0, 4).Stroke(3.4), skin.Tint.Alpha(0.7 * shape.Fullness), 1.4);
        c.Soft(Taper(lower.Scale(0.7, 1).Move(0, 7.6), 0, 2, 2, 0), skin.Deep.Alpha(0.4 * shape.Fullness), 1.4);
        c.Fill(white, Down("#CDB9C2", "#FBF6F6 0.5", "#FFFFFF"));
        c.Inside(white, () =>
        {
            // It stands on the lower lid, and the upper one covers some of it.
            var middle = Math.Min(white.Bottom + 0.8 - radius, white.Middle.Y + 0.6);
            c.Fill(Circle(0, middle, radius), iris.Ink);
            c.Fill(Circle(0, middle, radius - 1.1), Down(iris.Ink, iris.Deep.At(0.4), iris.Mid.At(0.75), iris.At(0.8)));
            c.Fill(Circle(0, middle, radius * 0.43), "#150A0C");
            var low = middle + radius * 0.44;
            c.Fill(Sliver((-radius * 0.6, low), (radius * 0.56, low), 2, 3.2), iris.Tint.Alpha(0.7));
            // Taking away the opening moved 3.4 down leaves a strip along the upper lid: its
            // shadow, laid after the iris so that it darkens that too.
            c.Fill(white - white.Move(0, 3.4), "#3B1A1C55");
            // The light's reflection is on the upper left in both eyes.
            c.Fill(Circle(-3.4 * side, middle - 3 * open, 2.6).With(Circle(3.8 * side, middle + 4, 1.2)), Colour.White);
        });
        c.Fill(face.IsMan ? Taper(upper, 0, 2.6, 3, 1) : Lashes(shape, upper), Lash);
        c.Fill(Taper(lower, 1.4, 1, 0.7, 0), skin.Ink.Alpha(0.55));
        c.Fill(Taper(Curve(shape.Fold).Scale(1, open), 0, 1, 1.2, 0), skin.Ink.Alpha(0.5));
    }

    private static Shape Lashes(EyeShape shape, Shape upper)
    {
        var thick = shape.Lashes;
        var wing = Leaf(upper.On(0.8).At + (0, -0.8), upper.On(1).At + shape.Wing, thick, 1.6);
        return Taper(upper.Move(0, -0.6), 0.6, thick * 0.6, thick * 0.9, thick, thick * 0.5) + wing;
    }

    // At rest the lid lies over the eye; in laughter the cheek lifts it.
    private static void ClosedEye(Canvas c, Face face, bool rests)
    {
        var shape = face.EyeShape;
        var skin = face.Skin;
        // The heights suit an opening 20 high; one of 10 halves them. Down is positive, so the
        // resting line sags to 8.6 and the other rises to -4.
        var line = Curve(rests ? "-18,3 -8,8 4,8.6 15,4 25,-2" : "-18,5 -8,-2.6 4,-4 14,0 24,6").Scale(1, shape.Opening.Height / 20);
        // The lash line runs backwards so that the outline goes out along the lid and returns
        // without crossing itself.
        if (rests) c.Fill(Curve(shape.Upper).Then(line.Backwards()), Down(skin.Tint.Alpha(0.5), face.EyeShadow.Alpha(0.4)));
        else c.Soft(line.Move(0, 7).Stroke(3), skin.Tint.Alpha(0.8 * shape.Fullness), 1.4);
        c.Fill(Taper(line, 0.4, 2.6, 3.6, 3.2, 0), Lash);
        c.Fill(Taper(Curve(shape.Fold).Move(0, rests ? 2 : 3), 0, 1, 1.2, 0), skin.Ink.Alpha(0.4));
    }
}
