using static Work.Art.Kit;

namespace Work.Art;

/// <summary>How the letters of a world win: the keys of their layer by channel, within 1.2 seconds.</summary>
/// <param name="Flash">The alpha of a white light that lies on the letter; empty for none.</param>
/// <param name="Tracks">As for <see cref="Motions.Key(string, string, string, string)"/>.</param>
public sealed record Manner(string Flash, params (string Channel, string Keys)[] Tracks);

/// <summary>Ready manners; a world may have its own.</summary>
public static class Manners
{
    private const string Bright = "0:0 0.2:0 0.3:0.8 0.56:0";

    /// <summary>It crouches, jumps, and bounces once more.</summary>
    public static Manner Hop { get; } = new(Bright,
        ("y", "0:0 0.12:-2 0.32:17 0.5:0 0.58:0 0.74:8 0.9:0"),
        ("scaleY", "0:1 0.12:0.82 0.3:1.1 0.5:0.86 0.6:1 0.74:1.04 0.9:0.95 1.05:1"),
        ("scaleX", "0:1 0.12:1.1 0.3:0.95 0.5:1.08 0.6:1"));

    /// <summary>It swings like a bell, less and less.</summary>
    public static Manner Ring { get; } = new(Bright,
        ("scale", "0:1 0.2:1.1 0.9:1.06 1.2:1"), ("turn", "0:0 0.12:5 0.28:-15 0.46:12 0.64:-9 0.82:6 1:-2 1.2:0"));

    /// <summary>It turns once about its upright axis, like a coin.</summary>
    public static Manner Spin { get; } = new(Bright,
        ("y", "0:0 0.12:-3 0.4:12 0.72:0"), ("scaleX", "0:1 0.12:1.06 0.26:0 0.4:-1 0.54:0 0.7:1.06 0.85:1"));

    /// <summary>It shivers, cracks and stands there fresh: ice, glass, crystal.</summary>
    public static Manner Crack { get; } = new("0:0 0.2:0 0.28:1 0.34:0.5 0.4:0.9 0.75:0",
        ("x", "0:0 0.04:2 0.08:-2 0.12:3 0.16:-3 0.2:3 0.24:-2 0.28:0"), ("scale", "0:1 0.24:0.93 0.34:1.2 0.46:1.1 0.85:1.08 1.1:1"));

    /// <summary>It goes out, flickers and burns brighter: neon, lamps.</summary>
    public static Manner Flicker { get; } = new("0:0 0.3:0 0.34:0.9 0.42:0.3 0.5:0.8 0.9:0",
        ("alpha", "0:1 0.06:0.3 0.1:0.9 0.15:0.25 0.22:0.25 0.28:1 0.34:0.5 0.4:1"), ("scale", "0:1 0.28:1 0.4:1.12 0.85:1.08 1.1:1"));

    /// <summary>It is lifted, falls, and the ground shakes: stone, iron.</summary>
    public static Manner Stamp { get; } = new("0:0 0.38:0 0.42:0.7 0.6:0",
        ("y", "0:0 0.24:18 0.3:18 0.4:-2 0.46:3 0.52:-1 0.58:1 0.64:0"), ("turn", "0:0 0.24:-7 0.3:-7 0.4:0"),
        ("scaleY", "0:1 0.24:1.04 0.4:0.84 0.5:1.05 0.62:1"));

    /// <summary>It rises and sways like something in water or air.</summary>
    public static Manner Float { get; } = new(Bright,
        ("y", "0:0 0.3:11 0.6:6 0.9:9 1.2:0"), ("turn", "0:0 0.3:7 0.6:-7 0.9:5 1.2:0"), ("scale", "0:1 0.3:1.1 0.9:1.08 1.2:1"));

    /// <summary>Lets a layer that is being drawn win in this manner.</summary>
    internal static void Perform(this Canvas c, string layer, Manner manner)
    {
        foreach (var clip in c.Motions.Acting)
        {
            c.Motions.Clear(clip, layer);
            foreach (var (channel, keys) in manner.Tracks)
                c.Motions.Key(clip, layer, channel, channel is "x" or "y" ? Scaled(keys, c.Unit) : keys);
        }
    }

    internal static string Scaled(string keys, double factor) => string.Join(' ', keys.Split(' ')
        .Select(key => key.Split(':')).Select(key => $"{key[0]}:{Number(double.Parse(key[1]) * factor, 3)}"));
}
