/*
 * Stands all girls of the table side by side, each with a figure, a speech bubble and her name.
 * The constructor only builds and places them; OnShow loads the figures, and the rows play a
 * white-out or an expression on all of them together.
 */
using Client.Lobby.Girls;
using Client.Net;

namespace Client.DevScenes.Lobby.Girls;

/// <summary>The girls as the player meets them: tap one.</summary>
public sealed class TestGirls : DevScene
{
    private readonly List<InteractionCharacter> girls = [];

    public TestGirls()
    {
        foreach (var (place, girl) in TableManager.GetInstance().TABLE_GIRL.Index())
        {
            // The node's name carries the girl's id, which OnShow reads back, so it can't be
            // renamed freely. With 230 between them, four girls stand at -345, -115, 115 and 345,
            // centred in the view.
            var shown = View.Add(new InteractionCharacter { Name = girl.ID, Size = new(220, 420), X = -345 + 230 * place });
            shown.spine_char.Scale = new(0.5f);
            shown.viewBubble.isCenter = true;
            shown.viewBubble.MaxWidth = 190;
            shown.viewBubble.Y = -40;
            shown.Add(new Label(girl.NAME ?? "") { FontSize = 20, Weight = Weight.ExtraBold, Y = -250 });
            girls.Add(shown);
        }
    }

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_white", "White out", () => girls.ForEach(girl => girl.spine_char.WhiteOut())),
        .. Enumerable.Range(0, 4)
            .Select(mood => new DevRow($"btn_mood{mood}", $"Expression {mood}", () => girls.ForEach(girl => girl.PlayAnim(mood)))),
    ];

    /// <summary>
    /// The costume is looked up here and not in the constructor, so it is the one that holds when
    /// the page is shown.
    /// </summary>
    protected override void OnShow()
    {
        foreach (var girl in girls) girl.Init(girl.Name, GirlCharManager.GetInstance().GetCostume(girl.Name));
    }
}
