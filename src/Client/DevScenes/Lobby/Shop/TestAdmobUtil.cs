/*
 * Gives each kind of advertisement a button of its own, with AdmobUtil initialised when the scene
 * is shown rather than at a press.
 */
using Client.Lobby.Shop;

namespace Client.DevScenes.Lobby.Shop;

/// <summary>Both kinds of advertisement.</summary>
public sealed class TestAdmobUtil : DevScene
{
    protected override IEnumerable<DevRow> Rows() =>
    [
        new("grid/btn_test1", "Interstitial", AdmobUtil.GetInstance().ShowInterstitial),
        new("grid/btn_test2", "Rewarded video", () => AdmobUtil.GetInstance().ShowRewardAD("test")),
    ];

    protected override void OnShow() => AdmobUtil.GetInstance().Init();
}
