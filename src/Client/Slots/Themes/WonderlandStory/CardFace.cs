using static Shared.Consts_WonderlandStory;

namespace Client.Slots.WonderlandStory;

/// <summary>The front of a card: its picture, and what a pair of it brings.</summary>
public sealed class CardFace : Node
{
    private const float PictureScale = 0.62f, PictureY = 14, GainY = -50;

    private static readonly Dictionary<int, (string Face, string Opening, string Symbol)> Values = new()
    {
        [CARD_NUMBER_LOSE] = ("Spine_Lose", "open", "the-end"),
        [0] = ("Spine_M4", "open_m4", "teapot"),
        [1] = ("Spine_M3", "open_m3", "hat"),
        [2] = ("Spine_M2", "open_m2", "cat"),
        [3] = ("Spine_M1", "open_m1", "hare"),
        [4] = ("Spine_Bonus", "open_h2", "bonus"),
        [5] = ("Spine_Scatter", "open_scatter", "scatter"),
        [CARD_NUMBER_WILD] = ("Spine_Wild", "open_wild", "wild"),
    };

    private readonly Figure picture;

    /// <param name="value">The card's value.</param>
    /// <param name="odds">Says what its pair brings.</param>
    /// <param name="bets">Writes so many total bets.</param>
    public CardFace(int value, WonderlandOdds odds, Func<int, string> bets)
    {
        Name = Values[value].Face;
        var gain = odds.Pairs.GetValueOrDefault(value);
        Add(new Sprite(WonderlandStorySlot.Art(gain == null ? "card-lose" : gain.Bets > 0 ? "card-pay" : "card-multiplier")));
        picture = Add(new Figure(WonderlandStorySlot.Art(Values[value].Symbol))
        {
            Scale = new(PictureScale), Y = gain == null ? 0 : PictureY,
        });
        if (gain != null)
            Add(new WinAmount("gain", 21, new(92, 26)) { Text = gain.Bets > 0 ? bets(gain.Bets) : $"+X{gain.Multiplier}", Y = GainY });
    }

    /// <summary>The clip with which the back makes way for a value.</summary>
    public static string GetPlayBackAniName(int value) => Values[value].Opening;

    /// <summary>Its picture lives; the hare cheers.</summary>
    public void Play(bool loop, float speed = 1) => picture.Play(Name == "Spine_M1" ? "win" : "idle", loop).Speed = speed;
}
