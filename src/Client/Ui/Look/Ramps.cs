/*
 * Holds the colours of the game in two tables with lower-case keys: ramps for things such as
 * buttons and bars, families for parts of the lobby. Recipes registers the keys of both tables as
 * picture arguments and looks the entries up by them again, so renaming a key also changes the
 * picture names that may use it.
 */
namespace Client.Ui;

/// <summary>A colour of the game in four steps from light to dark: edges of light, the colour itself, its lower half, outlines.</summary>
public sealed record Ramp(Color Tint, Color Mid, Color Deep, Color Ink)
{
    public static readonly IReadOnlyDictionary<string, Ramp> All = new Dictionary<string, Ramp>
    {
        ["gold"] = Of("FFF3B8", "FFC93A", "E8830C", "4A1D00"),
        ["navy"] = Of("8FA4FF", "3C4FC4", "20298A", "0A0B33"),
        ["ruby"] = Of("FFB3C6", "FF4470", "C20F48", "4D0420"),
        ["jade"] = Of("B6FFDD", "27DB93", "0A8A5E", "03352A"),
        ["sky"] = Of("BDF3FF", "37B6FF", "1263DE", "06246B"),
        ["violet"] = Of("E0C4FF", "A25BFF", "5B1BC9", "1E0650"),
        ["pink"] = Of("FFC9F1", "FF62CB", "BF1790", "470339"),
        ["orange"] = Of("FFDDB0", "FF9231", "D24B0B", "521500"),
        ["steel"] = Of("F4F7FF", "B4C0E8", "66739F", "1E2547"),
    };

    /// <summary>
    /// The shortcuts index the table on each read, so removing an entry makes its shortcut throw
    /// KeyNotFoundException at run time, not at build time.
    /// </summary>
    public static Ramp Gold => All["gold"];
    public static Ramp Navy => All["navy"];
    public static Ramp Ruby => All["ruby"];
    public static Ramp Jade => All["jade"];
    public static Ramp Sky => All["sky"];
    public static Ramp Violet => All["violet"];
    public static Ramp Pink => All["pink"];
    public static Ramp Orange => All["orange"];
    public static Ramp Steel => All["steel"];

    /// <summary>
    /// The order counts: painters mix neighbouring steps, such as Mid with Tint for light and Deep
    /// with Ink for shade.
    /// </summary>
    private static Ramp Of(string tint, string mid, string deep, string ink) =>
        new(Color.Hex(tint), Color.Hex(mid), Color.Hex(deep), Color.Hex(ink));
}

/// <summary>The four colours of a part of the lobby.</summary>
public sealed record Family(Color Background, Color Light, Color Line, Color Glow)
{
    /// <summary>
    /// The key "blue" must stay, since Recipes falls back to it when a picture names no family.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Family> All = new Dictionary<string, Family>
    {
        ["blue"] = Of("0C0C34", "223E99", "19DBFF", "446EFF"),
        ["red"] = Of("2A0B2B", "912085", "FF7AEC", "EA00CF"),
        ["holdem"] = Of("022326", "02555A", "7AFFEB", "00CCB8"),
        ["purple"] = Of("160630", "3C037A", "BF7AFF", "8615F4"),
    };

    private static Family Of(string background, string light, string line, string glow) =>
        new(Color.Hex(background), Color.Hex(light), Color.Hex(line), Color.Hex(glow));
}
