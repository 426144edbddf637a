/*
 * Asks DynamicLinkUtil for short links and shows its answers, which come back by signals and not
 * as results of the calls. The constructor starts listening before OnShow calls Init, so a link
 * reported during Init is not missed. A finished short link replaces the text in the field, and
 * the next press sends what stands there then.
 */
using Client.Account;

namespace Client.DevScenes.Account;

/// <summary>Makes short links, and shows the parameters of the one with which the game was started.</summary>
public sealed class TestFirebaseDynamicLink : ServiceScene
{
    private const string Referrer = "PARTNER-12345";

    private readonly TextInput tf_input;

    public TestFirebaseDynamicLink()
    {
        tf_input = AddInput(View, "promotion code");
        Listen(Links.OnShortLink, link => tf_input.Text = link);
        Listen(Links.OnReceivedDynamicLink, link =>
            Output.Text = string.Join(',', link.Select(item => $"key:{item.Key}, value:{item.Value}")));
    }

    private static DynamicLinkUtil Links => DynamicLinkUtil.GetInstance();

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("grid/btn_test1", "Promotion link", () => Links.GetPromotionLink(tf_input.Text)),
        new("grid/btn_test2", "Referrer link", () => Links.GetInstallRefer(Referrer)),
        new("grid/btn_test3", "Both", () => Links.GetSampleLink(tf_input.Text, Referrer)),
    ];

    protected override void OnShow() => Links.Init();
}
