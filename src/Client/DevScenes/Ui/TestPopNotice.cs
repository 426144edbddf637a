/*
 * Opens sample notices, one for each button. Row wraps a P_NoticeData in a button; a press
 * converts it with NoticeDataToP_Popup and hands the result to PopNotice.Create, so samples take
 * the same form as a notice's raw data. They differ in type, display and the button text, and
 * content holds a text for TXT but a picture's path for IMG.
 */
using Client.Ui;

namespace Client.DevScenes.Ui;

/// <summary>Notices of every kind in the notice popup.</summary>
public sealed class TestPopNotice : DevScene
{
    /// <summary>
    /// Makes 23 lines, blank ones included, to try a text that is much longer than the others.
    /// </summary>
    private const string Anthem =
        "- 1절 -\r\n동해물과 백두산이 마르고 닳도록\r\n하느님이 보우하사 우리나라 만세\r\n*후렴*\r\n\r\n" +
        "- 2절 -\r\n남산 위에 저 소나무 철갑을 두른 듯\r\n바람 서리 불변함은 우리 기상일세\r\n*후렴*\r\n\r\n" +
        "- 3절 -\r\n가을 하늘 공활한데 높고 구름 없이\r\n밝은 달은 우리 가슴 일편단심일세\r\n*후렴*\r\n\r\n" +
        "- 4절 -\r\n이 기상과 이 맘으로 충성을 다하여\r\n괴로우나 즐거우나 나라 사랑하세\r\n*후렴*\r\n\r\n" +
        "- 후렴 -\r\n무궁화 삼천리 화려 강산\r\n대한 사람 대한으로 길이 보전하세";

    private const string Balance =
        "안녕하세요, 운영팀입니다.\r\n더 즐거운 게임을 위해 코인 재화의 밸런스를 조정할 예정입니다.\r\n\r\n조정 내용은 적용 전에 공지사항으로 다시 알려 드리겠습니다.\r\n늘 이용해 주셔서 감사합니다.";

    /// <summary>
    /// Goes as the link with the picture and with the one-button text; the other samples leave the
    /// link empty.
    /// </summary>
    private const string Address = "http://localhost/pages/notice";

    /// <summary>
    /// The returned manager is dropped: the call only makes sure that it has been asked for before
    /// a notice opens.
    /// </summary>
    public TestPopNotice() => GameTimeMsgManager.GetInstance();

    /// <summary>
    /// A button text pairs a caption with an action and joins pairs with "&amp;":
    /// "자세히보기=WEBVIEW&amp;확인=CLOSE" describes two buttons. Samples 4 to 8 share one id, so whatever
    /// is remembered by id holds for all five together.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() =>
    [
        Row(1, "Long text", new() { id = "NTC#S2h4N9T", type = "TXT", title = "애국가", content = Anthem, link = "", button = "" }),
        Row(2, "Delete only", new()
        {
            id = "NTC#SCnkiPr", type = "TXT", title = "MSGBOX 메세지함 확인만(삭제버튼)", content = "내용무", link = "", button = "", display = "DELBTN",
        }),
        Row(3, "Picture", new()
        {
            id = "NTC#S2h1XA9", type = "IMG", title = "Test image", content = "/common/orvanta/eventCdn/event_Maid_goods01_slot_a.png",
            link = Address, button = "자세히보기=WEBVIEW&확인=CLOSE", display = "DELBTN",
        }),
        Row(4, "Text, one button", new()
        {
            id = "NTC#SComku2", type = "TXT", title = "[Test] 코인 재화 밸런스 조정 예정 안내", content = Balance, link = Address, button = "닫기=CLOSE",
        }),
        Row(5, "Not today, two buttons", new()
        {
            id = "NTC#SComku2", type = "TXT", title = "OFFOPT", content = "OFFOPT", link = "", button = "자세히보기=WEBVIEW&확인=CLOSE",
            display = "OFFOPT",
        }),
        Row(6, "Not today, one button", new()
        {
            id = "NTC#SComku2", type = "TXT", title = "OFFOPT", content = "OFFOPT", link = "", button = "자세히보기=WEBVIEW", display = "OFFOPT",
        }),
        Row(7, "No button", new() { id = "NTC#SComku2", type = "TXT", title = "OFFOPT", content = "OFFOPT", link = "", button = "" }),
        Row(8, "Short", new() { id = "NTC#SComku2", type = "TXT", title = "DAILY1", content = "DAILY1", link = "", button = "닫기=CLOSE" }),
    ];

    /// <summary>
    /// The conversion runs at each press, while the notice itself is made once, together with its
    /// row.
    /// </summary>
    private static DevRow Row(int number, string caption, P_NoticeData notice) =>
        new($"Grid/btn_test{number}", caption, () => PopNotice.Create(PopNotice.NoticeDataToP_Popup(notice)));
}
