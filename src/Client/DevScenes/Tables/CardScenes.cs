/*
 * Holds four scenes that show single pieces of a table: a card with its covers, the large card,
 * the golden amounts and the thrown chips. The first three put their views on the screen and
 * change them by buttons; the last uses the whole board of BoardScene and answers its bar of bets,
 * keeping the pot itself because nobody deals.
 */
using Client.Net;
using Client.Tables;
using Client.Tables.Classic;
using Client.Ui;
using static Client.DevScenes.TableSamples;

namespace Client.DevScenes;

/// <summary>One card in each of its looks, and the covers over cards that are still to be turned up.</summary>
[Feature("Tables")]
public sealed class TestCard : DevScene
{
    private readonly HiddenCard hidden_card = new(new(0, 0));
    /// <summary>
    /// Four cards have three gaps, so this is the step from one card to the next across a width of
    /// 290.
    /// </summary>
    private readonly HiddenCardBaduki hidden_card_baduki = new((290 - HandObject.CARD_WIDTH) / 3);
    private CardObject card = null!;

    public TestCard()
    {
        CreateCard(CardType.S1, false);
        // An opened cover is hidden here; the buttons bring it back.
        View.Add(new Node("poker") { Position = new(-260, -130) }).Add(hidden_card).OnOpen = () => hidden_card.Active = false;
        View.Add(new Node("baduki") { Position = new(120, -130) }).Add(hidden_card_baduki).OnOpen = () => hidden_card_baduki.Active = false;
    }

    protected override IEnumerable<DevRow> Rows() => DevRow.Numbered(
    [
        ("Front", () => card.Show(true)),
        ("Back", () => card.Show(false)),
        ("Another card", () => card.type = RandomCard()),
        ("Open", () => card.Turn(true)),
        ("Close", () => card.Turn(false)),
        ("Die", () => card.Die()),
        ("Reset", () => CreateCard(card.type, card.isFront)),
        ("Cover", () => card.Hidden = true),
        ("Uncover", () => card.Hidden = false),
        ("Nothing", () => { }),
        ("Last card", () => hidden_card.Active = true),
        .. Enumerable.Range(1, 4).Select(covers => ($"{covers} exchanged", (Action)(() => Cover(covers)))),
    ]);

    /// <summary>
    /// Replaces the card by a new one, so nothing that the other buttons did to the old one
    /// remains; on the constructor's call there is none to destroy.
    /// </summary>
    private void CreateCard(CardType type, bool isFront)
    {
        card?.Destroy();
        card = View.Add(new CardObject(type, isFront) { Y = 130 });
    }

    /// <summary>
    /// An opened cover is inactive, so it is made active again before new covers are laid.
    /// </summary>
    private void Cover(int covers)
    {
        hidden_card_baduki.Active = true;
        hidden_card_baduki.Init(covers);
    }
}

/// <summary>A large card of poker's first choice.</summary>
[Feature("Tables")]
public sealed class TestBigCard : DevScene
{
    private readonly BigCard card = new(LocalizingManager.GetStr("ingame_poker_drop")) { Name = "bigCard", type = CardType.S1 };

    public TestBigCard() => View.Add(card);

    protected override IEnumerable<DevRow> Rows() => [new("UI/btn_test", "Another card", () => card.type = RandomCard())];
}

/// <summary>Amounts in the golden letters of the results.</summary>
[Feature("Tables")]
public sealed class TestViewImageFont : DevScene
{
    private readonly ViewImageFont viewImageFont = new() { Name = "viewImageFont" };

    public TestViewImageFont() => View.Add(viewImageFont);

    protected override IEnumerable<DevRow> Rows() =>
        DevRow.Numbered([("Chips", () => Show(ChipChannel)), ("Coins", () => Show(CoinChannel))]);

    /// <summary>
    /// The channel has to be set first, because the amount is written in the asset type of the
    /// current channel.
    /// </summary>
    private void Show(string channel)
    {
        var channels = ChannelData.GetInstance();
        channels.SetChannelName(channel);
        viewImageFont.Init("+" + StringUtil.ParseMoney(RandomMoney(), channels.GetCurrentAssetType()));
    }
}

/// <summary>Every bet throws half the pot from the next seat onto it.</summary>
public sealed class TestChip : BoardScene
{
    private long pot;
    private int count;

    protected override IEnumerable<DevRow> Rows() => [new("btn_start", "Another pot", NewPot)];

    protected override void OnStart()
    {
        var bar = AddBets();
        bar.OnBetting = type => OnBetting(type, bar);
        NewPot();
    }

    private void NewPot()
    {
        pot = RandomMoney(0);
        UpdatePod();
    }

    /// <summary>
    /// With a pot of 1000 the first bet throws 500 and makes it 1500, the next throws 750. The
    /// seats take turns by the count, which starts at 0 and wraps round; Die and Check throw
    /// nothing.
    /// </summary>
    private void OnBetting(BettingType type, UIBettingList bar)
    {
        if (type is BettingType.Die or BettingType.Check) return;
        long amount = pot / 2;
        pot += amount;
        Board.Seats[count++ % Board.Seats.Count].chipThrow.Run(amount);
        UpdatePod();
        bar.ResetTimeBetting();
    }

    private void UpdatePod()
    {
        (Board.viewPot.pot, Board.viewPot.call) = (pot, pot / 2);
        Board.viewChips.Init(pot);
    }
}
