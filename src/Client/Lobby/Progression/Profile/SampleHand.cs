using System.Numerics;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>A few small cards that show what a hand looks like, from its origin to the right. Those that don't count are dim.</summary>
public sealed class SampleHand : Node
{
    // By a hand's name; what stands behind "|" does not count.
    private static readonly Dictionary<string, string> Hands = new()
    {
        ["RoyalFlush"] = "s10 sJ sQ sK sA", ["StraightFlush"] = "h5 h6 h7 h8 h9", ["FourOfAKind"] = "sK dK hK cK|d3",
        ["FullHouse"] = "sQ dQ hQ c7 d7", ["Flush"] = "d2 d6 d9 dJ dK", ["Mountain"] = "c10 dJ sQ hK cA",
        ["BackStraight"] = "hA c2 d3 s4 h5", ["Straight"] = "s6 h7 c8 d9 s10", ["ThreeOfAKind"] = "s8 d8 c8|hJ s4",
        ["TwoPair"] = "sJ hJ c5 d5|s9", ["OnePair"] = "sA hA|c9 d6 s3", ["NoPair"] = "hK|s9 d7 c4 h2", ["Die"] = "back back",
        ["Golf"] = "sA h2 c3 d4", ["Second"] = "sA h2 c3 d5", ["Third"] = "sA h2 c4 d5", ["Made5"] = "s2 h3 c4 d5",
        ["Made6"] = "sA h3 c4 d6", ["Made7"] = "s2 h4 c5 d7", ["Made8"] = "sA h3 c6 d8", ["Made9"] = "s2 h5 c7 d9",
        ["Made10"] = "s3 h4 c8 d10", ["Made11"] = "sA h5 c9 dJ", ["Made12"] = "s2 h6 c8 dQ", ["Made13"] = "s3 h7 c9 dK",
        ["Base"] = "sA h3 c6|c9", ["TwoBase"] = "s2 h5|s8 hJ", ["Top"] = "s4|s7 s9 sQ",
        ["PW"] = "s4 c5", ["BW"] = "h6 d2", ["TIE"] = "s7 h7", ["PP"] = "sQ cQ", ["BP"] = "hK dK",
    };

    /// <param name="step">From one card to the next, as a share of their width.</param>
    public SampleHand(string hand, float height, float step = 0.52f)
    {
        var card = new Vector2(height / 1.4f, height);
        foreach (var (part, cards) in Hands[hand].Split('|').Index())
            foreach (var name in cards.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                var x = card.X * (0.5f + step * Children.Count);
                Add(new Sprite("card/" + name) { Size = card, X = x, Tint = part == 0 ? Color.White : Ramp.Steel.Deep });
            }
        Reach = card.X * (1 + step * (Children.Count - 1));
    }

    /// <summary>How far its cards reach to the right.</summary>
    public float Reach { get; }
}
