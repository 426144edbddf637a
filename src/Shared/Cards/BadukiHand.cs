namespace Shared;

/// <summary>The grades of Baduki, weakest first: one, two and three usable cards, then four by their highest card.</summary>
public enum BadukiHand : ushort
{
    Top, TwoBase, Base,
    Made13, Made12, Made11, Made10, Made9, Made8, Made7, Made6, Made5,
    /// <summary>A 2 4 5.</summary>
    Third,
    /// <summary>A 2 3 5.</summary>
    Second,
    /// <summary>A 2 3 4.</summary>
    Golf,
}
