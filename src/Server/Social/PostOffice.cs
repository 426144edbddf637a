/*
 * Lets a player list, take, read and delete the mail in his Mailbox. Each request gets the box
 * from Open, which first adds the greetings he has not had yet, and hands it to Close to be
 * written; a throw in between skips that write. A gift leaves the box when it is taken, a notice
 * stays until it is deleted. OnReply sets the client's inbox mark whenever the call has written
 * the box.
 */
namespace Server;

/// <summary>The inbox: lists a player's mail, hands out its gifts, and shows and drops notices.</summary>
internal sealed class PostOffice(ServerContext context) : IServerPart
{
    private const int Day = 86_400;

    /// <summary>What everybody finds in his inbox once.</summary>
    private sealed class Greeting
    {
        public string ID = "", TYPE = Mail.Gift, TEXT = "", REWARD = "", CONTENT = "", BUTTON = "확인=CLOSE", LINK = "";
        /// <summary>For how many days it is kept; 0 for ever.</summary>
        public int DAYS = 0;
    }

    private readonly Dictionary<string, Greeting> greetings = context.Tables.Read<Greeting>("mail").ToDictionary(greeting => greeting.ID);
    private readonly LotteryTickets tickets = new(context, "mailed tickets");

    public void AddHandlers(WebHandlers handlers)
    {
        handlers.Add<ToS_MESSAGE_DATA, ToC_MESSAGE_DATA>(List);
        handlers.Add<ToS_ACCEPT_MESSAGE, ToC_ACCEPT_MESSAGE>(Accept);
        handlers.Add<ToS_NOTICE_MESSAGE, ToC_NOTICE_MESSAGE>(Notice);
    }

    public void OnLobby(WebCall call, ToC_LOBBY reply) => Close(call, Open(call));

    public void OnReply(WebCall call, ToC_PACKETBASE reply)
    {
        // A mail that Mailbox.Send put into this player's box during the call counts as well.
        // Accept removes gifts instead of marking them read, so a waiting gift keeps the mark at
        // NEW:Y.
        if (call.Ledger.Wrote(call.Player, Mailbox.Name))
            (reply.C_PlayerData ??= [])["MSGBOX"] = call.Read<Mailbox>(Mailbox.Name).Waiting(context.Now).Any(mail => !mail.Value.Read) ? "NEW:Y" : "NEW:N";
    }

    private ToC_MESSAGE_DATA List(WebCall call, ToS_MESSAGE_DATA request)
    {
        var box = Open(call);
        var reply = new ToC_MESSAGE_DATA { messages = box.Waiting(context.Now).Reverse().ToDictionary(mail => mail.Key, mail => Show(mail.Value)) };
        Close(call, box);
        return reply;
    }

    private P_Message Show(Mail mail) => new()
    {
        type = mail.Type,
        sender = mail.Sender,
        text = mail.Text,
        reward = mail.Reward,
        read = mail.Read,
        leftSec = mail.Until == 0 ? -1 : mail.Until - context.Now,
    };

    private ToC_ACCEPT_MESSAGE Accept(WebCall call, ToS_ACCEPT_MESSAGE request)
    {
        var box = Open(call);
        // Find gives null for an unknown id and for a mail whose time is over; the pattern rejects
        // null and notices alike.
        if (box.Find(request.msgId, context.Now) is not { Type: not Mail.Notice } mail)
            throw new WebError("이미 받았거나 보관 기간이 지난 선물입니다.");
        box.Mails.Remove(request.msgId!);
        var reply = new ToC_ACCEPT_MESSAGE { deletedMsgIdList = request.msgId };
        if (tickets.IsGrade(mail.Reward))
            tickets.Open(call, reply, mail.Reward);
        else
            Reward.Give(call, mail.Reward, "mail");
        Close(call, box);
        return reply;
    }

    private ToC_NOTICE_MESSAGE Notice(WebCall call, ToS_NOTICE_MESSAGE request)
    {
        var box = Open(call);
        var id = request.msgId ?? "";
        // The mail itself holds only the title. Content, button and link come from the table, so a
        // notice without its row there cannot be opened.
        if (box.Find(id, context.Now)?.Type != Mail.Notice || !greetings.TryGetValue(id, out var greeting))
            throw new WebError("이미 삭제된 공지입니다.");
        var reply = new ToC_NOTICE_MESSAGE();
        if (request.action == "DELETE")
        {
            box.Mails.Remove(id);
            reply.deletedNoticeMsgId = id;
        }
        else
        {
            box.Mails[id].Read = true;
            reply.readNoticeData = new()
            {
                id = id, type = "TXT", display = "DELBTN", title = greeting.TEXT, content = greeting.CONTENT, button = greeting.BUTTON,
                link = greeting.LINK,
            };
        }
        Close(call, box);
        return reply;
    }

    private Mailbox Open(WebCall call)
    {
        var box = call.Read<Mailbox>(Mailbox.Name);
        // Greeted keeps an id after its mail is gone, so a deleted greeting does not return, while
        // a new row in the table still reaches old players. The greeting's id becomes the mail's
        // key, by which Notice finds the row again. DAYS of 7 ends 604,800 seconds from now.
        foreach (var (id, greeting) in greetings)
            if (box.Greeted.Add(id))
                box.Add(id, new()
                {
                    Type = greeting.TYPE, Text = greeting.TEXT, Reward = greeting.REWARD,
                    Until = greeting.DAYS == 0 ? 0 : context.Now + greeting.DAYS * Day,
                });
        return box;
    }

    private static void Close(WebCall call, Mailbox box) => call.Write(Mailbox.Name, box);
}
