namespace Client.Tables;

/// <summary>The slow turns of the cards that everybody waits for.</summary>
public static class TweenManager
{
    public enum TweenType { NONE, HOLDEM_COMMUNITY_CARDOPEN3, HOLDEM_COMMUNITY_CARDOPEN4 }

    private static readonly Dictionary<TweenType, CardTurn> Templates = new()
    {
        [TweenType.HOLDEM_COMMUNITY_CARDOPEN3] = new(0, 0, Ease.InOutCubic),
        // The last card is lifted a little and held before it falls over.
        [TweenType.HOLDEM_COMMUNITY_CARDOPEN4] =
            new(0, 0, Curve.Lines((0, 0), (0.2f, 0.2f), (0.6f, 0.36f), (0.75f, 0.5f), (0.88f, 0.86f), (1, 1)).At),
    };

    /// <summary>The template of a type; none for an ordinary turn.</summary>
    public static CardTurn? GetTween(TweenType type) => Templates.GetValueOrDefault(type);

    /// <summary>Turns a card face up by a template, whose times are added to these; without one it turns quickly.</summary>
    public static void PlayTweenRot(TweenType type, CardObject card, double delay, double duration) =>
        card.Turn(true, GetTween(type) is { } way ? way with { Delay = way.Delay + delay, Seconds = way.Seconds + duration } : null);
}
