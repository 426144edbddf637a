using System.Numerics;
using Client.Net;

namespace Client.Ui;

/// <summary>What a button of a server's popup does.</summary>
public enum POPUP_BTN_ACTION { NONE, GAMEUI, LINK, RESTART, QUIT, CLOSE, WEBVIEW, COLLABOLINK, LOGOUT }

/// <summary>A popup whose title and buttons the server writes. An answer moves the server's queue on.</summary>
public abstract partial class PopServerBase : PopupBase
{
    // These stay until a button closes them by name.
    private static readonly string[] list_filter = [Consts.POPUP_MAINTENANCE, Consts.POPUP_LOWVERSION];

    private readonly ServerButtons<POPUP_BTN_ACTION> grid;

    protected PopServerBase(Vector2 size)
    {
        Frame = Body.Add(new PopupFrame(size, "", () => CheckSystemPop(null)));
        grid = Frame.Add(new ServerButtons<POPUP_BTN_ACTION>(action => CheckSystemPop(action), IsMain, "btn_cancel", "btn_submit"));
    }

    protected PopupFrame Frame { get; }

    /// <summary>The room between title and buttons.</summary>
    protected Box Room => new(new(-Frame.Width / 2 + 24 + 2 * grid.X, grid.Y + 43),
        new(Frame.Width / 2 - 24, Frame.Height / 2 - (Frame.Caption.Length > 0 ? PopupFrame.TitleHeight : 0) - 16));

    /// <summary>The record on show.</summary>
    protected P_Popup data { get; private set; } = new();

    private bool Stays => list_filter.Contains(data.type);

    public virtual void Init(P_Popup data)
    {
        this.data = data;
        Frame.Caption = ServerText.Plain(data.title);
        Frame.CloseButton.Active = !string.IsNullOrEmpty(data.close);
        var buttons = ServerButtons<POPUP_BTN_ACTION>.Read(data.button).ToList();
        grid.Show(buttons.Count > 0 ? buttons : [(LocalizingManager.GetStr("ok"), POPUP_BTN_ACTION.NONE)]);
        if (!grid.Actions.Any(action => action is POPUP_BTN_ACTION.RESTART or POPUP_BTN_ACTION.QUIT)) return;
        // There is no way back into this session. The address of the customer centre would go with it.
        if (data.link == Consts.SUPPORT_URL) (data.options ??= [])[Consts.SUPPORT_URL] = SupportUrl(data);
        WebServerManager.GetInstance().Close();
        BackManager.GetInstance().RemoveEvent(this);
    }

    /// <param name="left">What is kept free on the left, by half.</param>
    protected void Resize(Vector2 size, float left = 0)
    {
        Frame.Size = size;
        grid.Position = new(left, -size.Y / 2 + 28 + 27);
    }

    protected override void OnBack()
    {
        if (!Frame.CloseButton.Active) return;
        if (Stays) Close();
        else CheckSystemPop(null);
    }

    // Enter acknowledges a message whose only button closes it, or leads back to the title from a session that has ended.
    protected override void OnAcknowledge()
    {
        if (grid.Actions.ToArray() is [(POPUP_BTN_ACTION.NONE or POPUP_BTN_ACTION.CLOSE or POPUP_BTN_ACTION.RESTART) and var action])
            CheckSystemPop(action);
    }

    // Beside a way into the game every other button steps back.
    private bool IsMain(POPUP_BTN_ACTION action) => action == POPUP_BTN_ACTION.GAMEUI || !grid.Actions.Contains(POPUP_BTN_ACTION.GAMEUI);

    private void CheckSystemPop(POPUP_BTN_ACTION? action)
    {
        var leaves = !Stays || action == POPUP_BTN_ACTION.CLOSE;
        if (leaves) Close();
        if (action is { } chosen) DoAction(chosen, data);
        else if (leaves) OnDismissed.Raise();
        if (leaves) Router.SystemPopNext();
    }
}
