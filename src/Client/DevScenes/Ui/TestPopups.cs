/*
 * Opens the popups that ask or tell the player something, each with sample content made at the
 * press. Most come straight from PopupManager or from a popup's own Create. The longest texts go
 * through ServerPopupManager instead, which takes a message and an action and is then told to go
 * on. The slow request only dims the screen and has the dimming taken away again after a delay.
 */
using System.Numerics;
using Client.Account;
using Client.Lobby.Progression;
using Client.Lobby.Social;
using Client.Ui;

namespace Client.DevScenes.Ui;

/// <summary>Every popup that asks the player for something.</summary>
public sealed class TestPopups : DevScene
{
    /// <summary>
    /// Seven times a sentence of 70 characters, 490 in all. The slices below take up to the first
    /// 90, and a shorter text would make them throw.
    /// </summary>
    private static readonly string Longest =
        string.Concat(Enumerable.Repeat("9999조 9999억 9999만 칩을 가진 달빛에이스님이 라스베가스 채널에서 로열 스트레이트 플러시로 잭팟에 당첨되었습니다. ", 7));

    /// <summary>
    /// Uses the stage's greatest width and not the current one, so the backdrop is wide enough for
    /// any stage up to that limit.
    /// </summary>
    public TestPopups() => View.Add(new Sprite("lobby/bg_light")
    {
        Size = new Vector2(Stage.MaxWidth, Stage.Height), Tint = Family.All["blue"].Glow,
    });

    /// <summary>
    /// Links and button actions work together: GAMEUI goes with a link that names a place, such as
    /// SHOP_RUBY or LOBBY, while CLOSE needs none. ShowDimmed has to be paired with HideDimmed,
    /// which After calls here.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_exit", "Leave the game?", PopCommon.AskExit),
        new("btn_agree", "Terms", () => PopupManager.GetInstance().Open<PopAgree>()),
        new("btn_nick", "Nickname", () => PopupManager.GetInstance().Open<PopChangeNick>()),
        new("btn_coupon", "Coupon", () => PopupManager.GetInstance().Open<PopCoupon>()),
        new("btn_invite", "Invitation", () => PopInviteNotice.Create("", "CPP10K", 1024, "AVT03", "달빛에이스[]")),
        new("btn_big", "Long text", () => PopBigCommon.Create("btn_infolist", "pop_adInfo_msg", "cancel", "ok")),
        new("btn_image", "Full screen", () => PopupManager.GetInstance().Open<PopServerImgFullscreen>().Init(new()
        {
            options = new() { ["IMAGE"] = "title/key", ["ACTION"] = "CLOSE", ["NOTICE"] = "ATTENDANCE" },
        })),
        new("btn_product", "Product picture", () => PopupManager.GetInstance().Open<PopServerImg>().Init(new()
        {
            type = Consts.POPUP_IMG, title = "달빛 보물함", button = "보러 가기=GAMEUI&닫기=CLOSE", link = "SHOP_RUBY",
            options = new() { ["PRD_IMG"] = "popup/chest" },
        })),
        new("btn_maintenance", "Maintenance", () => PopupManager.GetInstance().Open<PopServerMsg>().Init(new()
        {
            type = Consts.POPUP_MAINTENANCE, title = "서버 점검",
            text = "더 나은 게임을 위해 점검하고 있습니다.\n12월 26일 06:00부터 10:00까지 접속하실 수 없습니다. 점검이 끝나면 모든 분께 5억 칩을 드립니다.", button = "확인=CLOSE",
        })),
        new("btn_channel", "Channel", () => PopupManager.GetInstance().Open<PopServerMsg>().Init(new()
        {
            type = Consts.POPUP_CHANNEL, title = "채널 안내", text = "보유하신 칩에 맞는 채널이 열렸습니다.\n라스베가스 채널에서 더 큰 승부를 즐겨 보세요!",
            button = "바로가기=GAMEUI&닫기=CLOSE", link = "LOBBY",
        })),
        new("btn_longest", "Longest texts", () =>
        {
            var server = ServerPopupManager.GetInstance();
            // Tries a long title, a long text and two long captions at once; both buttons only
            // close.
            server.SystemPopAddList([new() { type = Consts.POPUP_TXT, title = Longest[..60], text = Longest,
                button = "아주 긴 단추의 이름입니다=CLOSE&그보다 더 긴 단추의 이름입니다=CLOSE" }]);
            // The action is stored and not run here: the second popup is created when
            // ServerPopupManager calls it. Only then is the listener added that answers a submit
            // with a toast.
            server.SystemPopAddAction(() => PopCommon.Create(Longest[..50], Longest, "9999억 9999만 칩으로 구매하기", "다음에 다시 하겠습니다", true)
                .OnSubmit += () => PopToast.Create(Longest[..90]));
            // Comes last, when both the message and the action have been handed over.
            server.SystemPopNext();
        }),
        new("btn_wait", "A slow request", () => { PopupManager.ShowDimmed(); After(3, PopupManager.HideDimmed); }),
    ];
}
