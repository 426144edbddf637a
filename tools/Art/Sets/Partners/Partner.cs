namespace Work.Art.Sets.Partners;

/// <summary>One of the four women: what stays the same in all her costumes.</summary>
/// <param name="Id">As in the tables: "GCR00".</param>
/// <param name="Number">Of her emoticons, from 0.</param>
/// <param name="Face">Her features.</param>
/// <param name="Hair">Its colour.</param>
/// <param name="Left">Her arm on the picture's left.</param>
/// <param name="Right">And on its right.</param>
/// <param name="Tilt">Degrees by which her head leans; her body leans a little against it.</param>
/// <param name="Thing">What her raised hand holds, round the point where it is held, in a costume's colour.</param>
/// <param name="Wardrobe">Her first costume first.</param>
public sealed record Partner(string Id, int Number, Face Face, Ramp Hair, Arm Left, Arm Right, double Tilt, Action<Canvas, Ramp> Thing,
    Costume[] Wardrobe);

/// <summary>What she wears, and how she wears her hair with it.</summary>
/// <param name="Letter">The end of its id.</param>
/// <param name="Accent">Its leading colour, for her thing and the ground of her portrait.</param>
/// <param name="Hairdo">Her hair.</param>
/// <param name="Clothes">Drawn over her body and sleeves.</param>
/// <param name="Sleeves">From the skin outwards.</param>
public sealed record Costume(char Letter, Ramp Accent, Hairdo Hairdo, Action<Canvas> Clothes, params Sleeve[] Sleeves)
{
    /// <summary>Over her hair, in the head's units.</summary>
    public Action<Canvas>? Headwear { get; init; }

    /// <summary>Behind her hair, in the head's units: the far side of a brim, a long pin.</summary>
    public Action<Canvas>? BehindHead { get; init; }

    /// <summary>Hangs from the origin, in the head's units.</summary>
    public Action<Canvas>? Earring { get; init; }

    public Ramp? Bracelet { get; init; }
}
