using Client.Lobby.Shop;
using Client.Ui;

namespace Client.Lobby.Social;

/// <summary>The gifts of the inbox, or its notices.</summary>
public sealed class UiInboxMail : UiInboxBase
{
    private const float Step = 84;

    // A list that was moved less than this is at its top.
    private const float Moved = 4;
    private const int FewMails = 4;

    // Stands among the mails' ids for the row that offers a video.
    private const string Ad = "AD";

    private readonly List<string> list_key = [];
    private readonly RowList<MailItem> scroll;
    private readonly EmptyView objNoData;
    private int videosLeft;

    public UiInboxMail(E_STATE eState)
        : base(eState)
    {
        var notices = eState == E_STATE.NOTICE;
        scroll = Add(new RowList<MailItem>(Step, () => new MailItem(), Bind) { Name = "Scroll View", Size = Room });
        Add(new ScrollThumb(scroll, -12));
        var nothing = LocalizingManager.GetStr(notices ? "post_notice_null" : "post_present_notice_null");
        Add(objNoData = new EmptyView("NoData", notices ? "icon/notice" : "icon/mail", nothing) { Y = 90 });
        if (!notices) Add(new PageNote("notice", LocalizingManager.GetStr("post_notice_guide")) { Y = -Room.Y / 2 - 22 });
        Listen(Messages.OnChangeData, Display);
        Listen(Messages.OnNoticeMessage, Display);
        Listen(Messages.OnAcceptMessage, OnAcceptMessage);
        if (!notices) Listen(Ads.OnChangeAdData, OnChangeAdData);
    }

    private static MessageManager Messages => MessageManager.GetInstance();

    private static AdvertisingManager Ads => AdvertisingManager.GetInstance();

    protected override void GetDatas() => Display();

    // What a video brought may have come as mail. Other replies carry the same counters again.
    private void OnChangeAdData()
    {
        if (videosLeft == Ads.GetPlayLotteryTicket) return;
        videosLeft = Ads.GetPlayLotteryTicket;
        Messages.GetMessageList();
    }

    private void Display()
    {
        videosLeft = Ads.GetPlayLotteryTicket;
        list_key.Clear();
        list_key.AddRange(Messages.dicMessages.Where(message => MessageManager.IsNotice(message.Value) == (eState == E_STATE.NOTICE))
            .Select(message => message.Key));
        if (eState == E_STATE.MAIL && Ads.GetPlayLotteryTicket > 0) list_key.Insert(0, Ad);
        objNoData.Active = list_key.Count == 0;
        scroll.Active = list_key.Count > 0;
        scroll.Count = list_key.Count;
        scroll.Reset();
    }

    // Who takes gifts further down goes on from there.
    private void OnAcceptMessage()
    {
        var place = scroll.Offset;
        Display();
        if (place < Moved || Messages.dicMessages.Count <= FewMails) return;
        scroll.Reset(place);
        scroll.ScrollTo(place - Step);
    }

    private void Bind(MailItem row, int place)
    {
        if (list_key[place] == Ad) row.InitAd();
        else if (Messages.dicMessages.TryGetValue(list_key[place], out var message)) row.Init(list_key[place], message);
    }
}
