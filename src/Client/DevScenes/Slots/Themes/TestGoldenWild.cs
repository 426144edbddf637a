/*
 * Puts one golden wild on each picture of the gold band, and offers a row for each
 * GOLDEN_ANI_STATE that plays its clip on all of them at once.
 */
using Client.Slots.ZazoruzuRovovizAvEV;

namespace Client.DevScenes.Slots;

/// <summary>Every clip of the emerald city's golden wild, before every piece of its band.</summary>
public sealed class TestGoldenWild : DevScene
{
    private readonly List<Figure> wilds = [];

    public TestGoldenWild()
    {
        foreach (var (index, picture) in GoldBand.Pictures.Values.Index())
        {
            // Indexes 0 to 3 land at -330, -110, 110 and 330, centred on the view.
            var piece = View.Add(new Sprite(picture) { X = (index - 1.5f) * 220, Scale = new(1.4f) });
            wilds.Add(piece.Add(new Figure("slots/ZazoruzuRovovizAvEV/golden-wild") { Scale = new(0.88f) }));
        }
    }

    protected override IEnumerable<DevRow> Rows() => Enum.GetValues<GOLDEN_ANI_STATE>().Select(GoldenWild.GetSpineAniName)
        .Select(clip => new DevRow("btn_" + clip, clip, () => wilds.ForEach(wild => wild.Play(clip))));
}
