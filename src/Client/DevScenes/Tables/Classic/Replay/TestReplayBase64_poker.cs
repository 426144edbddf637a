using Client.Tables.Classic;

namespace Client.DevScenes.Tables.Classic;

/// <summary>Recorded hands of seven-card poker.</summary>
public sealed class TestReplayBase64_poker() : TestReplayBase64(PokerCases.All, "TestCase8", 0.5)
{
    protected override SceneInGameBase CreateTable() => new SceneInGamePoker();

    // The four deals of a hand of two.
    protected override IEnumerable<string> TestDebug() =>
        from draw in Read<GS2C_NOTI_DRAW_CARD>("StartReplay")
        from hand in draw.CardInfos
        select $"{hand.PlayerId}: {string.Join(' ', hand.Cards.Select(card => card.Card))} makes {string.Join(' ', hand.HandCards)}";
}
