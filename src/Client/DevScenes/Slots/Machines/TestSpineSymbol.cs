/*
 * Shows a wild in two forms at the same place: a still figure and a reel of jewels. Spin hides the
 * figure and starts the reel; Stop hands the reel a callback that brings the figure back with its
 * win clip. Three effect figures stand below, created hidden with their clips already started, and
 * a button for each flips its visibility. Effects and listEffect share their order, so a row's
 * index finds its figure.
 */
using Client.Slots.Zarar;
using static Client.Slots.Zarar.Consts_Zedoz;

namespace Client.DevScenes;

/// <summary>The jungle's wild with its reel of jewels, and the effects of its other symbols.</summary>
[Feature("Slots")]
public sealed class TestSpineSymbol : DevScene
{
    private static readonly int[] Jewels = [SYMBOL_WILD_4, SYMBOL_WILD_3, SYMBOL_WILD_5];
    private static readonly (string Figure, string Clip)[] Effects = [("jaguar", "win"), ("scatter", "win1"), ("scatter-light", "idle")];

    private readonly Figure spinSymbol = new(Skin(SYMBOL_WILD_3)) { Y = 110 };
    private readonly WildReel reel = new(new(164, 154), 1) { Y = 110 };
    private readonly List<Figure> listEffect = [];

    public TestSpineSymbol()
    {
        View.Children.Add([spinSymbol, reel]);
        foreach (var (index, (figure, clip)) in Effects.Index())
        {
            // The three effects are centred on the scene: index 0, 1 and 2 give x of -220, 0 and
            // 220.
            var effect = View.Add(new Figure("slots/Zarar/" + figure) { Position = new((index - 1) * 220, -110), Active = false });
            listEffect.Add(effect.Play(clip, true));
        }
    }

    protected override IEnumerable<DevRow> Rows() =>
    [
        .. Effects.Select((effect, index) => new DevRow("btn_" + effect.Figure, effect.Figure, () => OnClickButton(index))),
        new("btnSpin", "Spin", OnClickSpinBtn),
        new("btnSpinStop", "Stop", OnClickStopSpinBtn),
    ];

    private void OnClickButton(int index) => listEffect[index].Active ^= true;

    private void OnClickSpinBtn()
    {
        spinSymbol.Active = false;
        reel.StartSymbolSpin(Jewels, Jewels, new());
    }

    /// <summary>
    /// The figure returns only from the second callback, so it does not cover a reel that is still
    /// coming to rest.
    /// </summary>
    private void OnClickStopSpinBtn() => reel.StopSymbolSpin(() => { }, () => spinSymbol.Play("win", true).Active = true);
}
