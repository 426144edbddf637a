namespace Client;

/// <summary>Light that breathes behind a round tile of the lobby while something free waits there. All of them breathe as one.</summary>
public sealed class TileGlow : Sprite
{
    private const double Breath = 2.4;

    public TileGlow()
        : base("common/glow") => (Name, Size, Tint, Additive) = ("effect", new(124, 124), Ramp.Gold.Mid, true);

    protected override void OnFrame() => Alpha = 0.75f + 0.25f * (float)Math.Sin(App.Clock.Time * Math.Tau / Breath);
}
