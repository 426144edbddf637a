using static Shared.Consts_DodiraDeVozevez;

namespace Client.Slots.DodiraDeVozevez;

/// <summary>How a figure stands in a cell: how large, how far above its middle, turned by how much.</summary>
public readonly record struct Framing(float Scale, float Y = 0, float Turn = 0)
{
    /// <summary>By so much a figure's window is smaller than its cell: the edge of the plate stays free.</summary>
    public const float Margin = 7;

    // Each for two to seven symbols on the reel.
    private static readonly Framing[]
        Letters = [new(0.94f), new(0.88f), new(0.72f), new(0.6f), new(0.51f), new(0.44f)],
        Ten = [new(0.8f), new(0.78f), .. Letters[2..]],
        Faces = [new(0.92f), new(0.8f, -17), new(0.8f, -30), new(0.78f, -32), new(0.74f, -29), new(0.68f, -26)],
        AboveWord = [new(0.92f, 8), new(0.8f, -12), new(0.74f, -21), new(0.7f, -20), new(0.64f, -15), new(0.58f, -11)],
        Guitar = [new(0.95f, 0, 14), new(0.74f, 0, -4), new(0.64f, 4, -26), new(0.6f, 6, -40), new(0.56f, 6, -50), new(0.54f, 5, -56)];

    public static Framing Of(int symbolId, int sizeIndex) => (symbolId switch
    {
        0 => Ten,
        < SYMBOL_MIDDLE_5 => Letters,
        SYMBOL_MIDDLE_6 => Guitar,
        >= SYMBOL_WILD => AboveWord,
        _ => Faces,
    })[sizeIndex];
}
