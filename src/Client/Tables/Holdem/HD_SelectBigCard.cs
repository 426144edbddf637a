namespace Client.Tables.Holdem;

/// <summary>Three cards, of which one is thrown away.</summary>
public sealed class HD_SelectBigCard : BigCardPanel
{
    private bool isChoiceCard;

    /// <param name="choose">Throws a card away.</param>
    public HD_SelectBigCard(Action<CardType> choose)
        : base(3, (_, card) => (card.Parent as HD_SelectBigCard)!.Choose(card, choose)) =>
        caption.Text = LocalizingManager.GetStr("ingame_poker_select_drop");

    /// <summary>Asks the player, who has some time to answer.</summary>
    public void Open(IReadOnlyList<CardType> cards, TimeSpan remaining)
    {
        isChoiceCard = false;
        for (var i = 0; i < List.Count; i++) List[i].type = cards[i];
        Deaf = false;
        Active = true;
        SetTimelimit(remaining);
    }

    private void Choose(BigCard card, Action<CardType> choose)
    {
        if (isChoiceCard) return;
        isChoiceCard = Deaf = true;
        choose(card.type);
    }
}
