/*
 * Puts a partner and a costume together on one canvas, from back to front: back hair, body with
 * sleeves and clothes, head with features, front hair and headwear, and last the raised hands.
 * Figure and Bust go through Layers, which names each part and gives it a pivot for motions, while
 * Still draws the same parts flat. All three run inside Posed, which leans the body, and OnHead
 * switches to the head's own units.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets.Partners;

/// <summary>A partner in a costume, put together from the parts that all share: x from -300 to 300, y from 0 to 800.</summary>
public sealed class Sitting(Canvas c, Partner who, Costume costume)
{
    /// <summary>Between her eyes.</summary>
    public static readonly Point Eyes = (0, 204);

    private const double HeadScale = 1.2;

    /// <summary>
    /// The points that stay put when she leans: the head turns about the nape, the whole figure
    /// about the waist.
    /// </summary>
    private static readonly Point Nape = (0, 310), Waist = (0, 640);

    private Face Face => who.Face;

    /// <summary>The figure in layers, with all her expressions.</summary>
    public void Figure() => Posed(() => c.Layer("whole", (0, 800), () =>
    {
        Layers(null, () => c.Layer("startle", (96, -84), hidden: true, draw: () => c.At(96, -84, () => Signs.Startle(c))));
        // Cheering and raised arms come after everything else because their hands may pass in
        // front of hair and face. Each turns about its elbow.
        Arms(Carriage.Cheering, arm => c.Layer("free-hand", arm.Elbow, () => c.Apart(() => arm.Front(c, who, costume))));
        Arms(Carriage.Raised, arm => c.Layer("hand", arm.Elbow, () => c.Apart(() => arm.Front(c, who, costume))));
        // Hidden until a motion shows them; they shrink from 24 to 20 to 16.
        foreach (var (index, at) in Points("-150,130 160,190 -170,270").Index())
            c.Layer($"sparkle-{index + 1}", at, hidden: true, draw: () => c.Glint(at.X, at.Y, 24 - 4 * index));
    }));

    /// <summary>The same without hands, with further features below her hair and signs above it.</summary>
    public void Bust(Action features, Action signs) => Posed(() => Layers(features, signs));

    /// <summary>The same as one still picture; her features may be drawn otherwise than at rest.</summary>
    public void Still(bool withHands = true, Action? features = null, Action<Canvas>? sign = null) => Posed(() =>
    {
        OnHead(BackOfHead);
        Body();
        OnHead(() =>
        {
            c.Head(Face);
            (features ?? AtRest)();
            FrontOfHead();
            sign?.Invoke(c);
        });
        // Leaves out only the raised and cheering hands. Arms on the hip or across the body belong
        // to Body and are still drawn.
        if (!withHands) return;
        foreach (var carriage in new[] { Carriage.Cheering, Carriage.Raised }) Arms(carriage, arm => arm.Front(c, who, costume));
    });

    private void Layers(Action? features, Action signs)
    {
        c.Layer("head-back", Nape, () => OnHead(BackOfHead));
        c.Layer("body", (0, 800), Body);
        c.Layer("head", Nape, () => OnHead(() =>
        {
            c.Head(Face);
            Expressions();
            features?.Invoke();
            c.Layer("hair", (0, -90), FrontOfHead);
            signs();
        }));
    }

    private void AtRest()
    {
        c.Eyes(Face);
        c.Brows(Face);
        c.Mouth(Face, Lips.Closed);
    }

    private void Posed(Action draw)
    {
        c.ShadowColour = "#3A0A22";
        // The inner At moves the waist to the origin, so the turn leaves it in place. With a tilt
        // of 2 the body turns by -0.6 and the head within it by 2.6, so the head leans by exactly
        // 2 in the picture.
        c.At(Waist, () => c.At(Waist * -1, draw), turn: -who.Tilt * 0.3);
    }

    // A short face sits lower, so that all necks are of a length.
    private void OnHead(Action draw) =>
        c.At(Nape, () => c.At(Eyes - Nape + (0, 4 - Face.Chin * 0.6), draw, HeadScale), turn: who.Tilt * 1.3);

    private void Arms(Carriage? only, Action<Arm> draw)
    {
        // Both arms are described for the right side, and the left one is mirrored. With null for
        // only, both are drawn.
        foreach (var (arm, flip) in new[] { (who.Left, true), (who.Right, false) })
        {
            if (only == null || arm.Carriage == only) c.At(0, 0, () => draw(arm), flip: flip);
        }
    }

    private void BackOfHead()
    {
        costume.BehindHead?.Invoke(c);
        // After BehindHead, so that the hair covers the middle of a pin or brim.
        c.Apart(() => costume.Hairdo.Back(c, who.Hair));
    }

    private void FrontOfHead()
    {
        // Without an earring the list is empty and no layer is made. Drawn before the front hair,
        // which may therefore fall over them.
        foreach (var (earring, x) in costume.Earring == null ? [] : Acting.Earrings.Zip([-65, 65]))
            c.Layer(earring, (x, 27), () => c.At(x, 27, () => costume.Earring!(c), flip: x < 0));
        costume.Hairdo.Front(c, who.Hair);
        costume.Headwear?.Invoke(c);
    }

    private void Body()
    {
        var skin = Face.Skin;
        // Trunk and bare arms are joined into one shape, so that no outline crosses the shoulders.
        c.Solid(Tailor.Trunk + who.Left.Bare.Flip() + who.Right.Bare, Features.Skin(skin).Flat(30) with { Edge = 0.6 }).Inside(() =>
        {
            c.Soft(Smooth("-36,270 36,270 34,322 8,340 -26,324"), skin.At(0.22).Alpha(0.7), 3.4);
            c.Both(() =>
            {
                c.Soft(Taper("10,386 40,380 82,384", 0, 5, 0), skin.Deep.Alpha(0.6), 1.8);
                c.Soft(Taper("12,380 42,374 80,378", 0, 4, 0), skin.Tint.Alpha(0.9), 1.6);
                c.Soft(Taper("22,322 15,352 7,376", 0, 4, 0), skin.Deep.Alpha(0.3), 2.4);
                c.Fill(Taper("90,436 93,452 96,476", 0, 2, 2), skin.At(0.16).Alpha(0.7));
            });
        });
        // Sleeves before clothes, so that the bodice covers where they begin; arms resting on the
        // body follow the clothes, to lie on top of them.
        Arms(null, arm => arm.Dress(c, costume.Sleeves));
        costume.Clothes(c);
        foreach (var carriage in new[] { Carriage.OnHip, Carriage.Across }) Arms(carriage, arm => arm.Front(c, who, costume));
    }

    private void Expressions()
    {
        c.Layer("blush", default, hidden: true, draw: () => Signs.Blush(c));
        // Each gaze and each mouth is a layer of its own, with only Open and Closed visible at
        // first. Motions find them by the names from Acting.LayerOf, so show and hide them by
        // those.
        foreach (var gaze in Enum.GetValues<Gaze>())
            c.Layer(Acting.LayerOf(gaze), (0, 4), hidden: gaze != Gaze.Open, draw: () => c.Eyes(Face, gaze));
        c.Layer("brows", (0, -26), () => c.Brows(Face));
        foreach (var lips in Acting.Mouths)
            c.Layer(Acting.LayerOf(lips), (0, 54), hidden: lips != Lips.Closed, draw: () => c.Mouth(Face, lips));
    }
}
