using Client.Net;

namespace Client.Ui;

/// <summary>The rules of an event, as the server tells them.</summary>
[Popup("pop_eventCaution")]
public sealed class PopEventCaution : PopupBase
{
    private readonly ScrollText lblMsg = new(new(632, 330)) { Y = -27 };

    public PopEventCaution() => Body.Add(new PopupFrame(new(680, 430), LocalizingManager.GetStr("pop_eventcaution_title"), Close) { Children = { lblMsg } });

    public static void Create(string noticeCode) => PopupManager.GetInstance().Open<PopEventCaution>().InitNoticeCode(noticeCode);

    public void InitNoticeCode(string noticeCode)
    {
        lblMsg.Text = "";
        WebServerIO.GetInstance().Request(new ToS_EVENT_NOTICE { noticeCode = noticeCode }, true).OnComplete += reply => lblMsg.Text = ServerText.Plain(reply.noticeData);
    }
}
