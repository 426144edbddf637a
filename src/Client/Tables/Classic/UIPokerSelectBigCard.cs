using System.Numerics;

namespace Client.Tables;

/// <summary>The first choice of seven-card poker: four large cards, one to throw away and one to show.</summary>
public sealed class UIPokerSelectBigCard : Node
{
    private const int Cards = 4;
    private const float Step = 142;
    private static readonly TimeSpan time_total = TimeSpan.FromSeconds(10);

    private readonly Label caption = new() { Name = "tf", FontSize = 22, Weight = Weight.ExtraBold, Y = 124 };
    private readonly UITimebarSimple bar_time = new(new ProgressBar("well", "bar:jade", new(320, 14))) { Name = "bar_time", Y = -120 };
    private readonly List<BigCard> list = [];
    private readonly HandData handData;

    /// <param name="handData">The hand from which the player chooses.</param>
    public UIPokerSelectBigCard(HandData handData)
    {
        this.handData = handData;
        (Name, Active) = ("pokerSelect", false);
        Add(new Sprite("panel") { Size = new(Cards * Step + 30, 288), Alpha = 0.94f, Touchable = true });
        Add(caption);
        Add(bar_time);
        for (int i = 0; i < Cards; i++)
        {
            int order = i;
            var card = Add(new BigCard(LocalizingManager.GetStr("ingame_poker_drop")) { Name = $"card{i + 1}", Order = i, Position = new((i - (Cards - 1) / 2f) * Step, -6) });
            card.OnSelect = chosen => handData.Select(order, chosen.IsSelect);
            list.Add(card);
        }
        Listen(handData.OnSelect, _ => Display());
    }

    public IReadOnlyList<BigCard> List => list;

    public void SetTimelimit(TimeSpan remaining) => bar_time.SetTimelimit(remaining, time_total);

    protected override void OnShow()
    {
        Display();
        CancelTweens();
        (Scale, Alpha) = (new Vector2(0.92f), 0);
        ScaleTo(1, 0.22).With(Ease.OutBack);
        FadeTo(1, 0.12);
    }

    // First the card to throw away, then the one to show.
    private void Display()
    {
        caption.Text = LocalizingManager.GetStr(handData.Selected.Count == 0 ? "ingame_poker_select_drop" : "ingame_poker_select_open");
        for (int i = 0; i < list.Count; i++)
        {
            list[i].IsSelect = handData.IsSelect(i);
            if (i < handData.list.Count) list[i].type = handData.list[i];
        }
    }
}
