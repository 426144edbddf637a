/*
 * Feeds the middle toast with rewards written as JSON, in the shape of a list of popups under
 * C_PopupList. Each button passes one constant to Show, which reads it into TempClass and gives
 * the list to the toast.
 */
using System.Text.Json;
using Client.Ui;

namespace Client.DevScenes.Ui;

/// <summary>Rewards in the middle of the screen: one of each kind, several, and none.</summary>
public sealed class TestPopToastMiddle : DevScene
{
    private const string coinPopupList =
        """{"C_PopupList":[{"type":"TOAST_MID","text":"5000 코인을 받았습니다.","options":{"RWD":"COIN:5000"}}]}""";
    private const string rubyPopupList = """{"C_PopupList":[{"type":"TOAST_MID","text":"30 루비를 받았습니다.","options":{"RWD":"RUBY:30"}}]}""";
    /// <summary>
    /// The number and the text must agree by hand: 9999억 9999만 is 999,999,990,000.
    /// </summary>
    private const string chipPopupList =
        """{"C_PopupList":[{"type":"TOAST_MID","text":"9999억 9999만 칩을 받았습니다.","options":{"RWD":"CHIP:999999990000"}}]}""";
    private const string etcPopupList = """{"C_PopupList":[{"type":"TOAST_MID","text":"행운 상자를 받았습니다.","options":{"RWD":"LUCKYBOX:1"}}]}""";
    /// <summary>
    /// Covers both ways of having several: the first entry names two rewards parted by a comma, and
    /// a second entry follows in the same list.
    /// </summary>
    private const string multRewardPopupList = """{"C_PopupList":[{"type":"TOAST_MID","text":"5억 칩과 50 루비를 받았습니다.","options":{"RWD":"CHIP:500000000,RUBY:50"}},{"type":"TOAST_MID","text":"한 번 더 받았습니다!","options":{"RWD":"RUBY:50"}}]}""";
    /// <summary>
    /// Has no options at all, so the toast must cope with a popup that names no reward.
    /// </summary>
    private const string textPopupList = """{"C_PopupList":[{"type":"TOAST_MID","text":"선물함으로 보내 드렸습니다."}]}""";

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btnCoin", "Coins", () => Show(coinPopupList)),
        new("btnRuby", "Rubies", () => Show(rubyPopupList)),
        new("btnChip", "Chips", () => Show(chipPopupList)),
        new("btnEtc", "Something else", () => Show(etcPopupList)),
        new("btnMult", "Several", () => Show(multRewardPopupList)),
        new("btnText", "Only a text", () => Show(textPopupList)),
    ];

    private static void Show(string json)
    {
        // Get is used here and not Open, so the toast is made active by hand before Init fills it.
        var toast = PopupManager.GetInstance().Get<PopToastMiddle>();
        toast.Active = true;
        toast.Init(JsonSerializer.Deserialize<TempClass>(json, WebCodec.Json)!.C_PopupList);
    }

    private sealed class TempClass
    {
        /// <summary>
        /// The name matches the key in the JSON. System.Text.Json skips fields by default, so
        /// reading this one depends on the options in WebCodec.Json. Without the key the list stays
        /// empty.
        /// </summary>
        public List<P_Popup> C_PopupList = [];
    }
}
