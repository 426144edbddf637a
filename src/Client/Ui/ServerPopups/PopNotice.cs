/*
 * Fills one popup from a P_Popup record, as text beside the courier or as a picture, and walks
 * through the lobby's notices together with ServerPopupManager. Create opens the popup or reuses
 * the open one, and Init stores the record, sets toggle and buttons, then calls Lay to place
 * everything. When a picture arrives or fails, the loader's callbacks lay the popup out again for
 * what is really shown. The cross, a CLOSE button and Enter end in GoOn, which takes the notice
 * off the manager's queue and lets the manager fill this popup anew or close it.
 */
using System.Numerics;
using Client.Net;

namespace Client.Ui;

/// <summary>What a button of a notice or banner does.</summary>
public enum ButtonType { NONE, RESTART, QUIT, CLOSE, GAMEUI, WEBVIEW, LINK, EVENT, DELETE, POPUP }

/// <summary>A notice of the lobby or the inbox: a text or a picture with the server's buttons. Closing it brings the next one.</summary>
[Popup("pop_notice")]
public sealed class PopNotice : PopupBase
{
    public const string DISPLAY_OFFOPT = "OFFOPT", DISPLAY_ALWAYS = "ALWAYS", DISPLAY_DAILY1 = "DAILY1", DISPLAY_DELBTN = "DELBTN";
    public const string TXT_TYPE = "TXT", IMG_TYPE = "IMG";
    /// <summary>
    /// The box is 600 high while a picture loads; a text gives up 190 of its width on the left to
    /// the courier.
    /// </summary>
    private const float BG_IMG_POP = 600, CourierRoom = 190;

    private static readonly Vector2 size_bg = new(680, 430);

    private readonly PopupFrame frame;
    private readonly ImageLoader imageLoader = new();
    private readonly WaitingFlower spr_loading = new() { Name = "spr_loading" };
    private readonly Sprite notFound = new("popup/gift") { Name = "image_notFound" };
    private readonly ScrollText scrollView = new(new(632, 240)) { X = CourierRoom / 2 };
    private readonly Sprite courier = new("popup/courier") { X = (CourierRoom + 36 - size_bg.X) / 2 };
    private readonly ServerButtons<ButtonType> grid_buttons;
    private readonly Node disablePop;
    private readonly Toggle toggle = new("check") { Name = "Toggle", TouchMargin = 8 };
    private P_Popup data = new();

    public PopNotice()
    {
        frame = Body.Add(new PopupFrame(size_bg, "", GoOn));
        frame.Add(imageLoader);
        frame.Add(spr_loading);
        frame.Add(notFound);
        frame.Add(scrollView);
        frame.Add(courier);
        // Every action but DELETE counts as main, so the delete button is navy and ServerButtons
        // sorts it to the left of a gold one.
        grid_buttons = frame.Add(new ServerButtons<ButtonType>(Press, action => action != ButtonType.DELETE, "btn_1", "btn_2")
        {
            Name = "grid_buttons",
        });
        disablePop = frame.Add(new Node("disablePop"));
        disablePop.Add(toggle);
        disablePop.Add(new Label(LocalizingManager.GetStr("notice_today_off"))
        {
            FontSize = 15, Color = Ink.Second, Pivot = new(0, 0.5f), X = 24,
        });
        toggle.ChangedByPlayer = Mark;
        imageLoader.OnComplete = ShowImage;
        imageLoader.OnFail = ShowNotFound;
    }

    private string Id => Option("id");

    // A record of neither kind shows its text if it has one.
    private bool HasImage => Option("image").Length > 0 && Option("type") is var type
        && (type == IMG_TYPE || type != TXT_TYPE && string.IsNullOrEmpty(data.text));

    private Dictionary<ButtonType, Action> Actions => new()
    {
        [ButtonType.CLOSE] = GoOn,
        [ButtonType.RESTART] = WebServerManager.GetInstance().Restart,
        [ButtonType.QUIT] = AppManager.GetInstance().Quit,
        [ButtonType.GAMEUI] = () =>
        {
            // A missing or unknown link reads as NONE; the notice then stays open instead of
            // vanishing without leading anywhere.
            var place = ServerButtons<GAME_UI>.ReadAction(data.link);
            if (place == GAME_UI.NONE) return;
            // The safe box opens on top.
            if (place is not (GAME_UI.SAFEBOX_CHIP or GAME_UI.SAFEBOX_COIN)) Active = false;
            // GoOn is not called on this way, so a lobby notice stays first in the queue and shows
            // again at the next CheckEnterLobbyPopup, unless it is marked as seen today.
            ServerPopupManager.GetInstance().ActionGameUI(place);
        },
        [ButtonType.WEBVIEW] = () => ServerPopupManager.GetInstance().ActionWebview(data.title, data.link),
        [ButtonType.LINK] = () => ServerPopupManager.GetInstance().ActionLink(data.link),
        [ButtonType.EVENT] = () =>
        {
            // This is the one event in the manager's table that leads to a page; the others are
            // popups, which may open over the notice.
            if (data.link == Consts.EVT_LINKEDINVITE) Active = false;
            ServerPopupManager.GetInstance().ActionEvent(data.link);
        },
        [ButtonType.DELETE] = () =>
        {
            Active = false;
            ServerPopupManager.GetInstance().OnDeleteNotice.Raise(Id);
        },
    };

    /// <summary>A notice of the lobby as a popup's record.</summary>
    public static P_Popup NoticeDataToP_Popup(P_NoticeData notice)
    {
        var image = notice.type == IMG_TYPE;
        // The "id" entry must be there even when empty: CheckEnterLobbyPopup indexes options by it
        // and would throw without the key.
        var record = new P_Popup
        {
            type = Consts.POPUP_LOBBY_NOTICE,
            title = notice.title,
            text = image ? "" : notice.content,
            link = notice.link,
            button = notice.button,
            options = new() { ["id"] = notice.id ?? "", ["type"] = notice.type ?? "", ["display"] = notice.display ?? "" },
        };
        // A picture notice without content gets no "image" entry, so HasImage is false and the
        // text layout is used.
        if (image && !string.IsNullOrEmpty(notice.content)) record.options["image"] = notice.content;
        return record;
    }

    /// <summary>Shows a notice; an open one is filled anew.</summary>
    public static PopNotice Create(P_Popup popData)
    {
        var manager = PopupManager.GetInstance();
        var popup = manager.Get<PopNotice>();
        if (!popup.Active) manager.Open<PopNotice>();
        popup.Init(popData);
        return popup;
    }

    public void Init(P_Popup data)
    {
        CountAsNew();
        // Has to come before the rest, because Option, Id and HasImage read this field and not the
        // parameter.
        this.data = data;
        frame.Caption = ServerText.Plain(data.title);
        var display = Option("display");
        toggle.Set(false, false);
        disablePop.Active = display == DISPLAY_OFFOPT;
        // The mark is set on showing, not on closing, so a daily notice is left out for the rest
        // of the day however the player leaves it.
        if (display == DISPLAY_DAILY1) Mark(true);
        var buttons = ServerButtons<ButtonType>.Read(data.button);
        // ServerButtons keeps only as many entries as it has buttons, here two. With
        // "A=LINK&B=CLOSE" the delete button and A are shown and B is dropped.
        if (display == DISPLAY_DELBTN) buttons = buttons.Prepend((LocalizingManager.GetStr("notice_btn_delete"), ButtonType.DELETE));
        grid_buttons.Show(buttons);
        scrollView.Text = ServerText.Plain(data.text);
        scrollView.Active = !HasImage;
        courier.Active = !HasImage;
        notFound.Active = false;
        imageLoader.Active = spr_loading.Active = HasImage;
        if (HasImage) imageLoader.Load(Option("image"));
        // Comes after the toggle and the buttons are set, since PlainSize and Lay ask whether
        // either of them is on show.
        Lay(HasImage ? size_bg with { Y = BG_IMG_POP } : PlainSize);
    }

    // Enter acknowledges a notice whose only button does no more than close it.
    protected override void OnAcknowledge()
    {
        if (grid_buttons.Actions.ToArray() is [ButtonType.CLOSE]) GoOn();
    }

    /// <summary>
    /// Without buttons and toggle the lower strip is not needed, and the box shrinks from 430 to
    /// 330.
    /// </summary>
    private Vector2 PlainSize => grid_buttons.Actions.Any() || disablePop.Active ? size_bg : size_bg - new Vector2(0, 100);

    private string Option(string key) => data.options?.GetValueOrDefault(key) ?? "";

    private void ShowImage()
    {
        spr_loading.Active = false;
        // The limit of the room is lifted for one Fit, so that the size read next is not bound by
        // the box used while loading.
        imageLoader.Room = new(float.MaxValue);
        imageLoader.Fit();
        var image = imageLoader.Size;
        var small = image is { Y: <= 280, X: < 773 };
        // The box grows only in the direction in which the picture exceeds it: 800 x 600 gives 708
        // x 529, 600 x 400 leaves 680 x 430. Lay then sets the real room, which the second Fit
        // needs.
        Lay(small ? PlainSize : size_bg + new Vector2(size_bg.X < image.X ? 28 : 0, size_bg.Y < image.Y ? 99 : 0));
        imageLoader.Fit();
    }

    private void ShowNotFound()
    {
        spr_loading.Active = false;
        notFound.Active = true;
        Lay(PlainSize);
    }

    private void Lay(Vector2 size)
    {
        frame.Size = size;
        // Keeps 92 free at the bottom for buttons or toggle, otherwise 20. In a box 430 high with
        // buttons the content starts at -215 + 92 = -123.
        float low = -size.Y / 2 + (grid_buttons.Actions.Any() || disablePop.Active ? 92 : 20),
            high = size.Y / 2 - PopupFrame.TitleHeight - 18;
        imageLoader.Room = new(size.X - 48, high - low);
        // In the 680 box the text is 680 - 48 - 190 = 442 wide; moved right by half of
        // CourierRoom, it ends at the same right margin as a picture would.
        scrollView.Size = imageLoader.Room - new Vector2(CourierRoom, 0);
        scrollView.Y = courier.Y = imageLoader.Y = spr_loading.Y = notFound.Y = (low + high) / 2;
        // Beside the toggle the buttons move to the right, in the 680 box by 340 - 227 = 113.
        grid_buttons.Position = new(disablePop.Active ? size.X * 0.5f - 227 : 0, -size.Y * 0.5f + 49);
        disablePop.Position = new(-size.X / 2 + 44, grid_buttons.Y);
    }

    /// <summary>
    /// An action without an entry, such as NONE or POPUP, does nothing and leaves the notice open.
    /// </summary>
    private void Press(ButtonType action) => Actions.GetValueOrDefault(action)?.Invoke();

    // The next notice takes this one's place; after the last one the popup goes.
    private void GoOn()
    {
        var server = ServerPopupManager.GetInstance();
        // Must precede the check, which only peeks at the queue and would otherwise show this same
        // notice again.
        server.RemoveNoticePopupData();
        server.CheckEnterLobbyPopup(Close);
    }

    // A notice that was seen today does not come again.
    private void Mark(bool seen)
    {
        // NoPopupCheck in ServerPopupManager looks up the same key, so both must build it from the
        // id through Prefs.FromServer.
        if (seen) App.Prefs.SetToday(Prefs.FromServer(Id), App.Clock.Now);
        else App.Prefs.Delete(Prefs.FromServer(Id));
    }
}
