/*
 * Shows a long text in a scrolling field above one or two buttons, in a frame whose height follows
 * the text. Create gets the popup from PopupManager and hands everything to Init, which sets
 * texts, sizes, buttons and both actions anew. A press goes through Answer; the back key closes
 * the popup through the base class and runs neither action.
 */
namespace Client.Ui;

/// <summary>A long text that scrolls, with one or two buttons. All texts are given by their keys.</summary>
[Popup("pop_bigCommon")]
public sealed class PopBigCommon : PopupBase
{
    private const float TextWidth = 632, MostText = 304, Head = 74, Foot = 100;

    private readonly PopupFrame frame;
    private readonly Grid grid = new() { Name = "grid", Gap = new(20, 0) };
    /// <summary>
    /// This place holds for every height: the frame is Head + text + Foot, so the middle of the
    /// text lies (100 - 74) / 2 = 13 above that of the frame.
    /// </summary>
    private readonly ScrollText scrollview = new(new(TextWidth, MostText)) { Y = (Foot - Head) / 2 };
    private readonly GameButton btnOk, btn2_1, btn2_2;
    private Action? callbackBtn_1, callbackBtn_2;

    public PopBigCommon()
    {
        frame = Body.Add(new PopupFrame(new(680, 430)));
        frame.Add(scrollview);
        frame.Add(grid);
        btnOk = grid.Add(new GameButton("gold", "", new(190, 54), () => Answer(callbackBtn_1)) { Name = "btn_submit" });
        btn2_1 = grid.Add(new GameButton("navy", "", new(190, 54), () => Answer(callbackBtn_1)) { Name = "btn2_submit" });
        btn2_2 = grid.Add(new GameButton("gold", "", new(190, 54), () => Answer(callbackBtn_2)) { Name = "btn2_buy" });
    }

    /// <summary>Opens it with a text and one button, or two.</summary>
    public static PopBigCommon Create(
        string title, string msg, string oneBtnTxt = "ok", string twoBtnTxt = "", Action? first = null, Action? second = null)
    {
        var popup = PopupManager.GetInstance().Open<PopBigCommon>();
        popup.Init(title, msg, oneBtnTxt, twoBtnTxt, first, second);
        return popup;
    }

    /// <inheritdoc cref="Create"/>
    public void Init(string title, string msg, string oneBtnTxt, string twoBtnTxt = "", Action? first = null, Action? second = null)
    {
        var two = twoBtnTxt.Length > 0;
        callbackBtn_1 = first;
        callbackBtn_2 = second;
        frame.Caption = LocalizingManager.GetStr(title);
        scrollview.Text = LocalizingManager.GetStr(msg);
        scrollview.Hug(MostText);
        frame.Size = frame.Size with { Y = Head + scrollview.Height + Foot };
        // The buttons sit in the middle of the foot: a text 304 high makes a frame of 478 and puts
        // them at -189.
        grid.Y = (Foot - frame.Height) / 2;
        btnOk.Active = !two;
        btn2_1.Active = btn2_2.Active = two;
        btnOk.Label.Text = btn2_1.Label.Text = LocalizingManager.GetStr(oneBtnTxt);
        if (two) btn2_2.Label.Text = LocalizingManager.GetStr(twoBtnTxt);
    }

    private void Answer(Action? action)
    {
        // The action runs while the popup is still open; Close hides it afterwards.
        action?.Invoke();
        Close();
    }
}
