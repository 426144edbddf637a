/*
 * Shows a random amount in ViewImageFont, as chips or as coins. The button chooses a sample
 * channel, and the asset type of that channel decides how the amount is written.
 */
using Client.Net;
using Client.Ui;
using static Client.DevScenes.Tables.TableSamples;

namespace Client.DevScenes.Ui;

/// <summary>Amounts in the golden letters of the results.</summary>
public sealed class TestViewImageFont : DevScene
{
    private readonly ViewImageFont viewImageFont = new() { Name = "viewImageFont" };

    public TestViewImageFont() => View.Add(viewImageFont);

    protected override IEnumerable<DevRow> Rows() =>
        DevRow.Numbered([("Chips", () => Show(ChipChannel)), ("Coins", () => Show(CoinChannel))]);

    private void Show(string channel)
    {
        var channels = ChannelData.GetInstance();
        // Must come before the amount is parsed, because GetCurrentAssetType depends on the
        // channel set here. ChannelData is shared, so the choice outlasts the press.
        channels.SetChannelName(channel);
        viewImageFont.Init("+" + StringUtil.ParseMoney(RandomMoney(), channels.GetCurrentAssetType()));
    }
}
