/*
 * Opens the shared popups, server messages and toasts with sample content. The constructor first
 * prepares the player's wallet, which is shared data and keeps the change after the scene. Most
 * buttons then go through PopupManager or a popup's own Create, and the three server messages
 * share the helper Show.
 */
using System.Text.Json;
using Client.Net;
using Client.Ui;

namespace Client.DevScenes.Ui;

/// <summary>The common popups, the server's messages, and all short notices.</summary>
public sealed class TestPopupManager2 : DevScene
{
    private const string Blocked = "운영 정책에 따라\n게임 이용이 제한되었습니다.\n\n자세한 내용은 고객문의를 통해\n접수해 주시기 바랍니다.";

    /// <summary>
    /// In a raw string the \n stays a backslash and a letter; the JSON reader turns it into a line
    /// break. ASSET equals LIMIT, so the sample stands exactly at the limit of 7000만.
    /// </summary>
    private const string MaxAlert = """
        {"type":"MAX_ALERT","text":"최대 보유 한도 7000만코인이 초과된 상태입니다.\n최대 보유 한도가 되면 게임에서 승리해도\n적립되지 않습니다.","options":{"TYPE":"COIN","LIMIT":"70000000","ASSET":"70000000","MEMBERSHIP":"PREMIUM"}}
        """;

    public TestPopupManager2()
    {
        GameTimeMsgManager.GetInstance();
        var wallet = WebServerData.GetInstance().playerData;
        // Feeds the wallet its own amounts and safe limits again and changes only MAX, to 400
        // trillion chips and 300 trillion coins. The strings are complete before Init runs, so
        // they still hold the old amounts.
        wallet.Init(new()
        {
            ["CHIP"] = $"GAME:{wallet.chip},SAFE:{wallet.chipSafe},MAX:400000000000000,MAX_SAFE:{wallet.chipMaxSafe}",
            ["COIN"] = $"GAME:{wallet.coin},SAFE:{wallet.coinSafe},MAX:300000000000000,MAX_SAFE:{wallet.coinMaxSafe}",
        });
    }

    /// <summary>
    /// Button texts are pairs of caption and action, so "종료=QUIT&amp;재시작=RESTART" asks for two
    /// buttons. Only the blocked message passes a link, which belongs to its LINK action.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() =>
    [
        new("Grid/btn_test1", "Friend's room", () => PopupManager.GetInstance().Open("pop_friend")),
        new("Grid/btn_test2", "One to one", () => PopupManager.GetInstance().Open("pop_vs")),
        new("Grid/btn_test3", "Message box", () =>
            PopupManager.GetInstance().Open<PopCommon>().Init("[Title]", "[Message]", "[Submit]", "[Cancel]", true)),
        new("Grid/btn_test4", "Server: short", () => Show("TXT", "입장에 필요한 칩이 부족합니다.", "확인=CLOSE")),
        new("Grid/btn_test5", "Server: restart", () => Show("TXT", "종료하거나 재시작합니다.", "종료=QUIT&재시작=RESTART")),
        new("Grid/btn_test6", "Server: blocked", () => Show("BLOCKED", Blocked, "문의하기=LINK&종료하기=QUIT", Consts.SUPPORT_URL)),
        new("Grid/btn_test7", "Holding limit", () => PopMaxAlert.Create(JsonSerializer.Deserialize<P_Popup>(MaxAlert, WebCodec.Json)!)),
        new("Grid2/btn_msg", "Time played", () => GameTimeMsgManager.GetInstance().Open()),
        new("Grid2/btn_slider", "Slider", () => PopSlider.Create("슬라이더 테스트", 2)),
        new("Grid2/btn_toast1", "Toast", () => PopToast.Create("[토스트 메세지 입니다]")),
        new("Grid2/btn_toast2", "Two toasts", () =>
        {
            // Both messages are added within one press, to see how the toast deals with a second
            // text that comes straight after the first.
            PopToast.AddList(LocalizingManager.GetStr("kick_banticket_toast_msg"));
            PopToast.AddList("보유 코인을 초과하여, 선물함으로 지급되었습니다.");
        }),
        new("Grid2/btn_toast3", "Middle toast", () => PopupManager.GetInstance().Open<PopToastMiddle>()
            .Init([new() { type = "TXT", text = LocalizingManager.GetStr("orvanta_login_error1") }])),
    ];

    /// <summary>
    /// Sets only these four fields, so the title and the options keep the defaults of P_Popup.
    /// </summary>
    private static void Show(string type, string text, string button, string link = "") =>
        PopupManager.GetInstance().Open<PopServerMsg>().Init(new() { type = type, text = text, button = button, link = link });
}
