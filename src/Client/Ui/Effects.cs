using System.Numerics;

namespace Client;

/// <summary>Small motions of whole nodes.</summary>
public static class Effects
{
    /// <summary>Shakes a node around its place, less and less; it ends exactly there.</summary>
    /// <param name="power">Units at the start.</param>
    public static Tween Shake(this Node node, double duration, float power)
    {
        var origin = node.Position;
        var random = node.App.Random;
        return node.Animate(duration, share => node.Position = origin + new Vector2(random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1) * ((1 - share) * power));
    }
}

/// <summary>Shows pictures one after another, like a film.</summary>
public class ImageAnimation : Sprite
{
    private readonly string[] mSpriteNames;
    private float mDelta;

    public ImageAnimation(params string[] pictures)
        : base(pictures.FirstOrDefault()) => mSpriteNames = pictures;

    /// <summary>Pictures a second.</summary>
    public int mFPS { get; set; } = 30;

    public bool mLoop { get; set; } = true;

    public bool mActive { get; set; } = true;

    public int frameIndex { get; private set; }

    protected override void OnFrame()
    {
        if (!mActive || mSpriteNames.Length < 2 || mFPS <= 0) return;
        for (mDelta += Math.Min(1, App.Clock.RealDelta); mDelta > 1f / mFPS && mActive; mDelta -= 1f / mFPS)
        {
            // A film that ends goes on showing its last picture, and begins anew when it is switched on again.
            frameIndex = (frameIndex + 1) % mSpriteNames.Length;
            if (frameIndex == 0) mActive = mLoop;
            if (mActive) Picture = mSpriteNames[frameIndex];
        }
    }
}

/// <summary>Switches an effect of several clouds: some go at once, others stop and let their particles finish.</summary>
public class FxExtraControl : Node
{
    /// <summary>Clouds that end softly, with the seconds they still give off particles.</summary>
    public List<(Emitter particleSystem, float durationTime)> DelayDeActives { get; } = [];

    /// <summary>What else is shown and hidden with the effect.</summary>
    public List<Node> Extras { get; } = [];

    private readonly List<Routine> ending = [];

    private IEnumerable<Emitter> ImmediateDeActives => All<Emitter>().Where(cloud => !DelayDeActives.Exists(entry => entry.particleSystem == cloud));

    public void SetActiveFXEmiision()
    {
        StopEnding();
        foreach (var cloud in ImmediateDeActives) cloud.Active = true;
        foreach (var (cloud, _) in DelayDeActives) cloud.Emitting = true;
        foreach (var extra in Extras) extra.Active = true;
    }

    public void SetDeActiveFXEmiision()
    {
        StopEnding();
        foreach (var cloud in ImmediateDeActives) cloud.Active = false;
        foreach (var (cloud, time) in DelayDeActives)
        {
            if (time > 0) ending.Add(After(time, () => cloud.Emitting = false));
            else cloud.Emitting = false;
        }
        foreach (var extra in Extras) extra.Active = false;
    }

    private void StopEnding()
    {
        foreach (var routine in ending) routine.Stop();
        ending.Clear();
    }
}
