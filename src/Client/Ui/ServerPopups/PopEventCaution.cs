/*
 * Shows the rules of one event, fetched from the server by notice code. Create opens the kept
 * popup, InitNoticeCode empties it and sends the request, and the reply fills it through Show.
 */
using Client.Net;

namespace Client.Ui;

/// <summary>The rules of an event, as the server tells them.</summary>
[Popup("pop_eventCaution")]
public sealed class PopEventCaution : PopupBase
{
    private const float MostText = 344, Around = 100;

    private readonly ScrollText lblMsg = new(new(632, MostText)) { Y = -27 };
    private readonly PopupFrame frame;

    public PopEventCaution()
    {
        frame = Body.Add(new PopupFrame(new(680, 430), LocalizingManager.GetStr("pop_eventcaution_title"), Close));
        frame.Add(lblMsg);
    }

    public static void Create(string noticeCode) => PopupManager.GetInstance().Open<PopEventCaution>().InitNoticeCode(noticeCode);

    public void InitNoticeCode(string noticeCode)
    {
        // The popup is reused, so the rules of the event shown before must go before the reply
        // arrives.
        Show("");
        WebServerIO.GetInstance().Request(new ToS_EVENT_NOTICE { noticeCode = noticeCode }, true)
            .OnComplete += reply => Show(ServerText.Plain(reply.noticeData));
    }

    private void Show(string rules)
    {
        lblMsg.Text = rules;
        lblMsg.Hug(MostText);
        // Read after Hug, which settles the height: 344 of text gives a frame of 444.
        frame.Size = frame.Size with { Y = lblMsg.Height + Around };
    }
}
