namespace Work.Art;

/// <summary>Four steps of one colour: light edges, the colour itself, its shade, its outline. A single colour's text is one too.</summary>
public sealed record Ramp(Colour Tint, Colour Mid, Colour Deep, Colour Ink)
{
    /// <summary>The tone at which a ramp shows its own colour.</summary>
    public const double MidTone = 0.6;

    private const double DeepTone = 0.3, TintTone = 0.9;

    public static implicit operator Ramp(string mid) => Of(mid);

    public static implicit operator Ramp(Client.Ui.Ramp ramp) => new(ramp.Tint, ramp.Mid, ramp.Deep, ramp.Ink);

    /// <summary>A ramp round a colour. Its light is warm, its shade richer and cooler, as a painter would mix them.</summary>
    public static Ramp Of(Colour mid)
    {
        var most = Math.Max(0.01, Math.Max(mid.R, Math.Max(mid.G, mid.B)));
        Colour Richer(double power) =>
            new(most * Math.Pow(mid.R / most, power), most * Math.Pow(mid.G / most, power), most * Math.Pow(mid.B / most, power));
        return new(
            mid.Times(1.5).Mix("#FFF8E8", 0.2 + 0.35 * most),
            mid,
            Richer(1.5).Times(0.66).Mix("#2A1060", 0.12),
            Richer(1.8).Times(0.26).Mix("#12062E", 0.25));
    }

    /// <summary>The colour of a tone: 0 ink, 0.3 deep, 0.6 mid, 0.9 tint, 1 nearly white.</summary>
    public Colour At(double tone) => tone switch
    {
        < DeepTone => Ink.Mix(Deep, Math.Max(0, tone) / DeepTone),
        < MidTone => Deep.Mix(Mid, (tone - DeepTone) / (MidTone - DeepTone)),
        < TintTone => Mid.Mix(Tint, (tone - MidTone) / (TintTone - MidTone)),
        _ => Tint.Mix(Colour.White, Math.Min(1, (tone - TintTone) * 6)),
    };

    /// <summary>The same colour lighter (above 0) or darker (below 0), by tones.</summary>
    public Ramp Shifted(double tones) => new(At(TintTone + tones), At(MidTone + tones), At(DeepTone + tones * 0.6), Ink);
}

public static partial class Kit
{
    // The nine ramps of the whole game, as its screens have them.
    public static readonly Ramp Gold = Client.Ui.Ramp.Gold;
    public static readonly Ramp Navy = Client.Ui.Ramp.Navy;
    public static readonly Ramp Ruby = Client.Ui.Ramp.Ruby;
    public static readonly Ramp Jade = Client.Ui.Ramp.Jade;
    public static readonly Ramp Sky = Client.Ui.Ramp.Sky;
    public static readonly Ramp Violet = Client.Ui.Ramp.Violet;
    public static readonly Ramp Pink = Client.Ui.Ramp.Pink;
    public static readonly Ramp Orange = Client.Ui.Ramp.Orange;
    public static readonly Ramp Steel = Client.Ui.Ramp.Steel;

    // What things are made of.
    public static readonly Ramp Brass = new("#FFF0B0", "#E2B042", "#96600F", "#341A02");
    public static readonly Ramp Bronze = new("#FFD9A0", "#C98542", "#7A3F18", "#2A1006");
    public static readonly Ramp RoseGold = new("#FFE9DE", "#EFAE94", "#B0624E", "#431A16");
    public static readonly Ramp Iron = new("#B9C0DC", "#666E92", "#343A5A", "#0E1024");
    public static readonly Ramp Coal = new("#7C80AE", "#33345A", "#191936", "#070716");
    public static readonly Ramp Snow = new("#FFFFFF", "#EDF1FF", "#A3AFDC", "#343B72");
    public static readonly Ramp Ivory = new("#FFFFF8", "#FBEFD6", "#CDAB84", "#553520");
    public static readonly Ramp Sand = new("#FFF0C8", "#E6BC78", "#A8703C", "#42220E");
    public static readonly Ramp Walnut = new("#CE9560", "#86502C", "#4E2816", "#1E0C08");
    public static readonly Ramp Crimson = new("#FF9A86", "#E0202E", "#8E0A28", "#36020F");
    public static readonly Ramp Moss = new("#D8F58A", "#62B83A", "#22722E", "#082A16");
    public static readonly Ramp Teal = new("#B8FFF4", "#22CFC8", "#0A7C94", "#032A40");
    public static readonly Ramp Frost = new("#F4FFFF", "#A6E6FF", "#4A96E6", "#122C74");
    public static readonly Ramp Fire = new("#FFF7B0", "#FFB52E", "#F2480E", "#6A0A0A");
}
