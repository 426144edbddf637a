namespace Client.Ui;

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
