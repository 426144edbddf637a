namespace Client.Tables.Classic;

/// <summary>The first choice of seven-card poker: four large cards, one to throw away and one to show.</summary>
public sealed class UIPokerSelectBigCard : BigCardPanel
{
    private readonly HandData handData;

    /// <param name="handData">The hand from which the player chooses.</param>
    public UIPokerSelectBigCard(HandData handData)
        : base(4, (order, card) => handData.Select(order, card.IsSelect))
    {
        this.handData = handData;
        Listen(handData.OnSelect, _ => Display());
    }

    protected override void OnShow()
    {
        Display();
        base.OnShow();
    }

    // First the card to throw away, then the one to show.
    private void Display()
    {
        caption.Text = LocalizingManager.GetStr(handData.Selected.Count == 0 ? "ingame_poker_select_drop" : "ingame_poker_select_open");
        for (var i = 0; i < List.Count; i++)
        {
            List[i].IsSelect = handData.IsSelect(i);
            if (i < handData.list.Count) List[i].type = handData.list[i];
        }
    }
}
