using Client.Net;
using Client.Ui;

namespace Client.Lobby.Social;

/// <summary>The player's mail as the server last listed it, and what he does with it.</summary>
public sealed class MessageManager : cSingletonNative<MessageManager>
{
    private const string Notice = "NOTICE";

    public MessageManager()
    {
        ServerPopupManager.GetInstance().OnDeleteNotice.Listen(id => DeleteNoticeMessage(id));
        WebServerManager.GetInstance().OnWebServerClose.Listen(AllDelete);
    }

    /// <summary>The mail by id, in the server's order.</summary>
    public Dictionary<string, P_Message> dicMessages { get; private set; } = [];

    /// <summary>Raised with every new list.</summary>
    public Signal OnChangeData { get; } = new();

    /// <summary>Raised after gifts were taken.</summary>
    public Signal OnAcceptMessage { get; } = new();

    /// <summary>Raised after a notice was read.</summary>
    public Signal OnReadNotice { get; } = new();

    /// <summary>Raised after notices were deleted.</summary>
    public Signal OnNoticeMessage { get; } = new();

    public static bool IsNotice(P_Message message) => message.type == Notice;

    /// <summary>Asks the server for the mails; <see cref="OnChangeData"/> tells when they have come.</summary>
    public RequestObject<ToC_MESSAGE_DATA> GetMessageList()
    {
        var request = WebServerIO.GetInstance().Request(new ToS_MESSAGE_DATA(), true);
        request.OnComplete += reply =>
        {
            dicMessages = reply.messages ?? [];
            OnChangeData.Raise();
        };
        return request;
    }

    /// <summary>Takes a gift.</summary>
    public RequestObject<ToC_ACCEPT_MESSAGE> AcceptMessage(string id)
    {
        var request = WebServerIO.GetInstance().Request(new ToS_ACCEPT_MESSAGE { msgId = id }, true);
        request.OnComplete += reply =>
        {
            if (Remove(reply.deletedMsgIdList)) OnAcceptMessage.Raise();
        };
        request.OnTocError += error =>
        {
            // Who has no room for a gift still has it; any other gift is gone, and its row with it.
            if (error.errorPopup?.type != Consts.POPUP_MAX_ALERT) GetMessageList();
        };
        return request;
    }

    /// <summary>Opens a notice.</summary>
    public void NoticeMessage(string id) => SendNotice(id, "READ");

    public void DeleteNoticeMessage(string id) => SendNotice(id, "DELETE");

    /// <summary>A notice waits to be read.</summary>
    public bool IsNewAlert() => dicMessages.Values.Any(message => IsNotice(message) && !message.read);

    public void AllDelete() => dicMessages.Clear();

    private void SendNotice(string id, string action) =>
        WebServerIO.GetInstance().Request(new ToS_NOTICE_MESSAGE { msgId = id, action = action }, true).OnComplete += reply =>
        {
            if (reply.readNoticeData != null)
            {
                PopNotice.Create(PopNotice.NoticeDataToP_Popup(reply.readNoticeData));
                OnReadNotice.Raise();
            }
            if (!Remove(reply.deletedNoticeMsgId)) return;
            PopToast.Create(LocalizingManager.GetStr("post_notice_guide_delete"));
            OnNoticeMessage.Raise();
        };

    private bool Remove(string? ids)
    {
        if (string.IsNullOrEmpty(ids)) return false;
        foreach (var id in ids.Split(',')) dicMessages.Remove(id);
        return true;
    }
}
