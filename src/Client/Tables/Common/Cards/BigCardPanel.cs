/*
 * Builds a row of BigCards once, in the constructor, with a caption above and a time bar below,
 * and stays inactive until activated. A press runs the card's own toggle first, then passes its
 * zero-based place and the card to the subclass's callback.
 */
using System.Numerics;
using Client.Ui;

namespace Client.Tables;

/// <summary>A row of large cards from which the player chooses within some time.</summary>
public abstract class BigCardPanel : Node
{
    /// <summary>
    /// The card width of 132 plus a gap of 10.
    /// </summary>
    private const float Step = 142;
    private static readonly TimeSpan time_total = TimeSpan.FromSeconds(10);

    private readonly UITimebarSimple bar_time = new(new ProgressBar("well", "bar:jade", new(320, 14))) { Name = "bar_time", Y = -120 };
    private readonly List<BigCard> list = [];

    /// <param name="cards">How many cards there are.</param>
    /// <param name="chosen">A card was pressed.</param>
    protected BigCardPanel(int cards, Action<int, BigCard> chosen)
    {
        Name = "pokerSelect";
        Active = false;
        Add(new Sprite("panel") { Size = new(cards * Step + 30, 288), Alpha = 0.94f, Touchable = true });
        Add(caption);
        Add(bar_time);
        for (var i = 0; i < cards; i++)
        {
            // A copy for each pass: the handlers would otherwise share i, which equals cards once
            // the loop ends.
            var order = i;
            // Centres the row on x = 0: three cards stand at -142, 0 and 142.
            var card = Add(new BigCard(LocalizingManager.GetStr("ingame_poker_drop"))
            {
                Name = $"card{i + 1}", Order = i, Position = new((i - (cards - 1) / 2f) * Step, -6),
            });
            card.OnSelect = pressed => chosen(order, pressed);
            list.Add(card);
        }
    }

    public IReadOnlyList<BigCard> List => list;

    protected Label caption { get; } = new() { Name = "tf", FontSize = 22, Weight = Weight.ExtraBold, Y = 124 };

    public void SetTimelimit(TimeSpan remaining) => bar_time.SetTimelimit(remaining, time_total);

    protected override void OnShow()
    {
        // Stops tweens left from an earlier showing, which could overwrite the starting values
        // below.
        CancelTweens();
        Scale = new Vector2(0.92f);
        Alpha = 0;
        ScaleTo(1, 0.22).With(Ease.OutBack);
        FadeTo(1, 0.12);
    }
}
