/*
 * Shows one picture with a button for the record's action and, if the record names a notice, a
 * button for its caution text. Init reads the options and starts the loader; Show or the failure
 * callback ends the waiting through Arrive. Submit leaves the action to PopServerBase.DoAction and
 * does not itself close the popup.
 */
namespace Client.Ui;

/// <summary>A picture over the whole screen that leads somewhere when it is pressed.</summary>
[Popup("pop_serverImgFullscreen")]
public sealed class PopServerImgFullscreen : PopupBase
{
    private readonly ImageLoader imgLoader = new() { Name = "imgLoader" };
    private readonly WaitingFlower go_loading = new();
    private readonly Sprite notFound = new("popup/gift") { Name = "image_notFound" };
    private readonly GameButton btn_submit;
    private readonly Button btn_caution, btn_close;
    private P_Popup data = new();
    private string noticeCode = "";
    private POPUP_BTN_ACTION action;

    public PopServerImgFullscreen()
    {
        Body.Add(imgLoader);
        Body.Add(go_loading);
        Body.Add(notFound);
        btn_submit = Body.Add(new GameButton("gold", LocalizingManager.GetStr("btn_view"), new(240, 60), Submit)
        {
            Name = "btn_submit", Y = -262,
        });
        btn_close = new SoundButton("close") { Name = "btn_close", Position = new(-42, -42), TouchMargin = 6, Clicked = Close };
        // The code is read when the button is pressed, so it belongs to the record given to Init
        // last.
        btn_caution = new GameButton("navy", LocalizingManager.GetStr("pop_eventcaution_title"), new(160, 40),
            () => PopEventCaution.Create(noticeCode))
        {
            Name = "btn_caution", Position = new(100, 36),
        };
        Body.Add(new Anchor(1, 1) { Children = { btn_close } });
        Body.Add(new Anchor(-1, -1) { Children = { btn_caution } });
        imgLoader.OnComplete = Show;
        imgLoader.OnFail = () => Arrive(found: false);
    }

    public void Init(P_Popup data)
    {
        this.data = data;
        var options = data.options ?? [];
        // A missing or unknown ACTION becomes NONE, and Arrive then keeps the button hidden.
        action = ServerButtons<POPUP_BTN_ACTION>.ReadAction(options.GetValueOrDefault("ACTION"));
        noticeCode = options.GetValueOrDefault("NOTICE") ?? "";
        btn_caution.Active = noticeCode.Length > 0;
        go_loading.Active = true;
        btn_submit.Active = notFound.Active = false;
        imgLoader.Load(options.GetValueOrDefault("IMAGE"));
    }

    private void Submit() => PopServerBase.DoAction(action, data);

    private void Arrive(bool found)
    {
        go_loading.Active = false;
        notFound.Active = !found;
        // A button that does nothing is none.
        btn_submit.Active = action != POPUP_BTN_ACTION.NONE;
    }

    private void Show()
    {
        Arrive(found: true);
        // The smaller factor wins. On a stage of 1280 x 720, a picture of 1500 x 720 keeps its
        // size and loses 110 on each side; one of 2000 x 720 shrinks to 1600 x 576.
        var natural = imgLoader.NaturalSize;
        // It fills the height; of a wide one the sides may be cut a little.
        imgLoader.Size = natural * Math.Min(App.Stage.Width * 1.25f / natural.X, Stage.Height / natural.Y);
    }
}
