/*
 * Puts one large card on the stage, starting as S1, and gives that same card a new random type at
 * each press of its button.
 */
using Client.Tables;
using static Client.DevScenes.Tables.TableSamples;

namespace Client.DevScenes.Tables;

/// <summary>A large card of poker's first choice.</summary>
public sealed class TestBigCard : DevScene
{
    private readonly BigCard card = new(LocalizingManager.GetStr("ingame_poker_drop")) { Name = "bigCard", type = CardType.S1 };

    public TestBigCard() => View.Add(card);

    protected override IEnumerable<DevRow> Rows() => [new("UI/btn_test", "Another card", () => card.type = RandomCard())];
}
