/*
 * Draws one row of the inbox list and carries out its button. UiInboxMail binds a row with Init
 * for a mail or InitAd for the video offer. A row can be bound again, so both set the same parts
 * afresh and end in ShowReward. The key, mail and flags stored there decide what a press does
 * later: OnClickAccept plays a video, opens a notice, or takes a gift through MessageManager.
 */
using System.Globalization;
using System.Numerics;
using Client.Lobby.Shop;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Social;

/// <summary>One mail in the inbox: what it is, what it brings, how long it is kept, and the button to take or read it.</summary>
public sealed class MailItem : Node
{
    /// <summary>
    /// The title starts at -474 and is cut by its width: a gift's ends at -74, a notice's at 76.
    /// </summary>
    private const float GiftTitle = 400, NoticeTitle = 550, Left = -474;
    /// <summary>
    /// Fallback picture for an unlisted sender, for several rewards in one mail, and for a reward
    /// of an unlisted kind.
    /// </summary>
    private const string Parcel = "icon/event";

    // What the sender's name contains, and the icon for it.
    private static readonly (string Sender, string Icon)[] Senders = [("EVT_ATTENDANCE", "icon/attend"), ("EVT_PIGGYBANK", "icon/piggy")];

    // Gifts that are no money, by kind.
    private static readonly Dictionary<string, string> Names = new() { ["GIRLCHAR"] = "mail_girl", ["AVATAR"] = "mail_avatar" };

    private readonly Sprite giftIcon = new() { Name = "giftIcon", Size = new(54, 54), X = -512, Y = 1 };
    private readonly Sprite rewardIcon = new() { Name = "rewardIcon", Size = new(40, 40), X = 196 };
    private readonly Sprite lotteryticket_royal = new("icon/ticket") { Name = "lotteryticket_royal", Size = new(48, 48), X = 196 };
    private readonly Label title = new()
    {
        Name = "title", FontSize = 18, Weight = Weight.Bold, Wrap = true, MaxLines = 1, Align = Align.Left, Pivot = new(0, 0.5f),
        Position = new(Left, 13),
    };
    private readonly Label days = new()
    {
        Name = "days", FontSize = 13.5f, Weight = Weight.Medium, Color = Ink.Hint, Align = Align.Left, Pivot = new(0, 0.5f),
        Position = new(Left, -15),
    };
    private readonly Label amount = new()
    {
        Name = "amount", FontSize = 20, Weight = Weight.ExtraBold, Gradient = Ink.Money, Fit = true, Size = new(180, 30),
        Align = Align.Left, Pivot = new(0, 0.5f), X = 224,
    };
    private readonly GameButton btnRcv;
    private readonly Badge alert = new() { Order = 1, Position = new(60, 18) };
    private string _key = "";
    private P_Message _data = new();
    /// <summary>
    /// Both follow the current binding: ShowReward sets the first, Init and InitAd the second.
    /// OnClickAccept tests IsAdMail first, since the offer has no mail behind it.
    /// </summary>
    private bool isLotteryRoyal, IsAdMail;

    public MailItem()
    {
        Size = new(1104, 76);
        Add(new Sprite("board") { Size = Size });
        Children.Add([giftIcon, title, days, rewardIcon, amount, lotteryticket_royal]);
        btnRcv = Add(new GameButton("jade", "", new(128, 50), OnClickAccept) { Name = "btnRcv", X = 474 });
        btnRcv.Add(alert);
    }

    /// <summary>How long something is still kept.</summary>
    public static string GetLeftTime(long seconds) => StringUtil.GetTimeLargestUnit(seconds);

    /// <summary>Gives the row a mail.</summary>
    public void Init(string key, P_Message data)
    {
        _key = key;
        _data = data;
        IsAdMail = false;
        var notice = MessageManager.IsNotice(data);
        title.Size = new(notice ? NoticeTitle : GiftTitle, 28);
        title.Text = ServerText.Plain(data.text);
        // A negative leftSec leaves the line empty, and the title then moves from 13 to 0, the
        // middle of the row. Zero seconds still gets a line.
        days.Text = data.leftSec < 0 ? "" : LocalizingManager.GetStr("mail_left", GetLeftTime(data.leftSec));
        title.Y = days.Text.Length > 0 ? 13 : 0;
        btnRcv.Paint(notice ? "navy" : "jade");
        btnRcv.Label.Text = LocalizingManager.GetStr(notice ? "details" : "receive");
        // The first entry whose text occurs in the sender wins. Without a match, or without a
        // sender, FirstOrDefault gives a default pair whose Icon is null, so the kind of mail
        // chooses the picture.
        giftIcon.Picture = Senders.FirstOrDefault(known => data.sender?.Contains(known.Sender, StringComparison.Ordinal) == true).Icon
            ?? (notice ? "icon/notice" : Parcel);
        alert.Active = notice && !data.read;
        ShowReward(data.reward ?? "");
    }

    /// <summary>Makes it the row that offers a video for money.</summary>
    public void InitAd()
    {
        // Drops the mail of an earlier binding, so that the offer keeps neither its key nor its
        // reward.
        _key = "";
        _data = new();
        IsAdMail = true;
        var ads = AdvertisingManager.GetInstance();
        var now = App.Clock.Now;
        title.Size = new(GiftTitle, 28);
        title.Text = LocalizingManager.GetStr("mail_ad_title", ads.GetPlayLotteryTicket, ads.PlayGm_MaxCnt);
        title.Y = 13;
        // The offer is shown as lasting until the next midnight of App.Clock: at 22:30:00 that is
        // 5400 seconds. The cast drops fractions of a second.
        var left = LocalizingManager.GetStr("mail_left", GetLeftTime((long)(now.Date.AddDays(1) - now).TotalSeconds));
        days.Text = $"{LocalizingManager.GetStr("mail_ad_text")} {left}";
        btnRcv.Paint("sky");
        btnRcv.Label.Text = LocalizingManager.GetStr("mail_ad");
        giftIcon.Picture = "icon/video";
        alert.Active = false;
        ShowReward("");
    }

    /// <summary>
    /// Splits by comma first, then by colon. "AVATAR:7,GIRLCHAR:2" has two parts and shows the
    /// parcel with the count 2; "AVATAR:7" goes to ReadReward as type and value. Empty text or
    /// another shape gives two empty strings, which hides the reward icon.
    /// </summary>
    private void ShowReward(string reward)
    {
        isLotteryRoyal = reward == "LOTTERYTICKET_ROYAL";
        lotteryticket_royal.Active = isLotteryRoyal;
        (var icon, amount.Text) = reward.Split(',') is { Length: > 1 } several
            ? (Parcel, LocalizingManager.GetStr("post_cnt_txt", several.Length))
            : reward.Split(':') is [var type, var value] ? ReadReward(type, value) : ("", "");
        // This text has no colon, so the split above left icon and amount empty. The name must be
        // set after it, and lotteryticket_royal takes the place of the hidden rewardIcon.
        if (isLotteryRoyal) amount.Text = LocalizingManager.GetStr("lotteryticket_royal");
        rewardIcon.Active = icon.Length > 0;
        rewardIcon.Picture = icon;
    }

    /// <summary>
    /// Gives the icon and text for a single reward. A value that is no whole number counts as 0.
    /// Kinds outside the money cases show the parcel and their entry in Names, or no text, and
    /// their value is not shown.
    /// </summary>
    private static (string Icon, string Amount) ReadReward(string type, string value)
    {
        var number = long.TryParse(value, CultureInfo.InvariantCulture, out var read) ? read : 0;
        return type switch
        {
            Consts.ASSET_TYPE_CHIP or Consts.ASSET_TYPE_COIN => (Ware.IconOf(type), StringUtil.ParseMoney(number)),
            Consts.ASSET_TYPE_RUBY or "PAIDRUBY" => ("icon/ruby", number.ToString(CultureInfo.InvariantCulture)),
            _ => (Parcel, Names.TryGetValue(type, out var name) ? LocalizingManager.GetStr(name) : ""),
        };
    }

    private void OnClickAccept()
    {
        if (IsAdMail)
        {
            ShowAd();
            return;
        }
        if (MessageManager.IsNotice(_data))
        {
            // Marks the notice here at once, without waiting for the reply to NoticeMessage.
            _data.read = true;
            alert.Active = false;
            MessageManager.GetInstance().NoticeMessage(_key);
            return;
        }
        // Reward, position and ticket flag are taken before the request. The reply makes
        // MessageManager remove the mail and the list rebuild, so this row may show another mail
        // by the time the handler runs. The flight starts when the reply names deleted mails.
        var reward = _data.reward ?? "";
        var from = rewardIcon.ToWorld(Vector2.Zero);
        var ticket = isLotteryRoyal;
        MessageManager.GetInstance().AcceptMessage(_key).OnComplete += reply =>
        {
            // A ticket shows its prize itself, once it is uncovered.
            if (!ticket && !string.IsNullOrEmpty(reply.deletedMsgIdList)) RewardFlight.Start([reward], from);
        };
    }

    private static void ShowAd()
    {
        if (AdmobUtil.IsRewardLoaded()) AdvertisingManager.GetInstance().PlayAd(AdvertisingManager.E_AD_TYPE.GMCNT);
        else PopCommon.Create(LocalizingManager.GetStr("alarm"), LocalizingManager.GetStr("load_ad"), useClose: true);
    }
}
