namespace Work.Art;

/// <summary>
/// What makes a face this person's. A head has its own units: the eyes lie on y = 0, the chin near 86, the cheeks at x = ±63.
/// </summary>
public sealed record Face(Ramp Skin, Ramp Iris, Ramp Lips, Colour Brow)
{
    public static readonly Ramp Porcelain = new("#FFF6F0", "#FFE6DA", "#EBB0A2", "#9A4E48");
    public static readonly Ramp Peach = new("#FFF1E4", "#FDDCC6", "#E5A48A", "#93483A");
    public static readonly Ramp Honey = new("#FFE6CC", "#F2C6A0", "#CF8C68", "#7E3E2A");

    /// <summary>A square jaw, heavy brows, no lashes, no make-up.</summary>
    public bool IsMan { get; init; }

    /// <summary>Added to the half width of the cheeks, -4 to 4.</summary>
    public double Cheeks { get; init; }

    /// <summary>Added to the jaw's half width, -6 to 8.</summary>
    public double Jaw { get; init; }

    /// <summary>Added to the length of the face below the eyes, -8 to 8.</summary>
    public double Chin { get; init; }

    /// <summary>Added to the chin's half width: -4 is pointed, 4 broad.</summary>
    public double ChinWidth { get; init; }

    /// <summary>How deep the cheeks lie under their bones, 0 to 1.</summary>
    public double Hollows { get; init; }

    /// <summary>How much the years have drawn beside the mouth and under the eyes, 0 to 1.</summary>
    public double Years { get; init; }

    public EyeShape EyeShape { get; init; } = EyeShape.Round;

    /// <summary>How far the eyes are open: 0.85 is calm, 1.15 wide.</summary>
    public double EyeHeight { get; init; } = 1;

    /// <summary>Degrees by which the outer corners of the eyes rise.</summary>
    public double EyeTilt { get; init; }

    /// <summary>From the nose to the middle of an eye.</summary>
    public double EyeGap { get; init; } = 31;

    /// <summary>Degrees by which the outer ends of the brows rise: 10 is stern.</summary>
    public double BrowTilt { get; init; }

    /// <summary>How high the brows are arched: 0 is straight.</summary>
    public double BrowArch { get; init; } = 4;

    /// <summary>How thick they are.</summary>
    public double BrowWeight { get; init; } = 1;

    /// <summary>Added to their height over the eyes.</summary>
    public double BrowRise { get; init; }

    public double NoseWidth { get; init; } = 1;

    /// <summary>Added to the nose's length, -5 to 5.</summary>
    public double NoseLength { get; init; }

    /// <summary>How far its tip turns up, -1 to 1: the nostrils show, or the tip hangs over them.</summary>
    public double NoseTip { get; init; }

    /// <summary>How sharply its ridge stands out, 0 to 1.</summary>
    public double NoseRidge { get; init; } = 0.5;

    public double MouthWidth { get; init; } = 1;

    /// <summary>How full the upper lip is, and how deep the notch in it.</summary>
    public double UpperLip { get; init; } = 1;

    public double LowerLip { get; init; } = 1;

    /// <summary>How far the corners of the closed mouth rise.</summary>
    public double Cheer { get; init; } = 4.4;

    /// <summary>Dimples beside the mouth, 0 to 1.</summary>
    public double Dimples { get; init; }

    /// <summary>The colour on the lids.</summary>
    public Colour EyeShadow { get; init; } = "#C8705E";

    /// <summary>Freckles, a mole.</summary>
    public Action<Canvas>? Marks { get; init; }

    public Shape Outline
    {
        get
        {
            double jaw = Jaw + (IsMan ? 7 : 0), chin = ChinWidth + jaw * 0.6;
            return Kit.Mirrored($"0,-94 44,-78 {62 + Cheeks * 0.6},-36 {63 + Cheeks},2 {56 + Cheeks + jaw * 0.6},{36 + Chin * 0.4} "
                + $"{38 + jaw},{64 + Chin * 0.8 + jaw * 0.4} {14 + chin},{83.5 + Chin} 0,{86.5 + Chin}");
        }
    }
}

public enum Gaze { Open, Closed, Laughing, Wink }

public enum Lips { Closed, Smile, Talk, Round, Pout }
