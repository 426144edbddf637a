using System.Numerics;
using Client.Net;

namespace Client.Ui;

/// <summary>The message box of the whole game: a text, a button to accept and, for a question, one to refuse.</summary>
/// <example><c>PopCommon.Create(title, text, cancel: LocalizingManager.GetStr("btn_cancel")).OnSubmit += Leave;</c></example>
[Popup(Consts.POP_COMMON)]
public class PopCommon : PopupBase
{
    private const float BoxWidth = 480, LeastHeight = 272, HeightStep = 40, Padding = 28, Gap = 12;

    private readonly PopupFrame frame;
    private readonly GameButton btn_cancel, btn_submit;
    private readonly Grid grid = new() { Name = "grid", Gap = new(20, 0) };
    private bool useClose;
    private bool asks;
    private bool isHarmless;
    private Node? above, below;

    public PopCommon()
    {
        frame = Body.Add(new PopupFrame(new(BoxWidth, LeastHeight), "", () => Answer(null)));
        frame.Add(tf_msg);
        frame.Add(grid);
        btn_cancel = grid.Add(new GameButton("navy", "", new(190, 54), () => Answer(OnCancel)) { Name = "btn_cancel" });
        btn_submit = grid.Add(new GameButton("gold", "", new(190, 54), () => Answer(OnSubmit)) { Name = "btn_submit" });
    }

    /// <summary>Runs after the player accepts, once. Several messages in a row without an answer gather their actions.</summary>
    public Action? OnSubmit { get; set; }

    /// <summary>Runs after the player refuses, once; also when another message takes the question's place.</summary>
    public Action? OnCancel { get; set; }

    /// <summary>The back key refuses, where there is no corner button.</summary>
    public bool BackRefuses { get; set; }

    protected MessageText tf_msg { get; } = new(new(BoxWidth - 60, 330)) { Name = "tf_msg" };

    /// <summary>What a kind of message shows over its text.</summary>
    protected Node? Above { get => above; init => frame.Add(above = value!); }

    /// <summary>What a kind of message shows between its text and the buttons.</summary>
    protected Node? Below { get => below; init => frame.Add(below = value!); }

    /// <summary>Opens the message box, or shows another text in it, on top of all.</summary>
    /// <param name="submit">The text on the button to accept; "확인" without one.</param>
    /// <param name="cancel">The text on the button to refuse; without one there is none.</param>
    /// <param name="useClose">The corner button and the back key close it without an answer.</param>
    public static PopCommon Create(string title, string msg, string submit = "", string cancel = "", bool useClose = false)
    {
        var popup = PopupManager.GetInstance().Open<PopCommon>();
        popup.Init(title, msg, submit, cancel, useClose);
        return popup;
    }

    /// <summary>The game's server cannot be reached: only leaving is left.</summary>
    public static PopCommon CreatePopError()
    {
        var popup = Create("", LocalizingManager.GetStr("err_connect"));
        popup.OnSubmit += AppManager.GetInstance().Quit;
        return popup;
    }

    /// <summary>Asks whether to leave the game.</summary>
    public static void AskExit()
    {
        // On a way elsewhere the question would go with the place that it was asked in.
        WebServerManager.GetInstance().TurnBack();
        var question = Create(LocalizingManager.GetStr("exit"), LocalizingManager.GetStr("msg_exit"), LocalizingManager.GetStr("btn_exit"),
            LocalizingManager.GetStr("btn_cancel"), true);
        question.OnSubmit += AppManager.GetInstance().Quit;
        question.isHarmless = true;
    }

    /// <inheritdoc cref="Create"/>
    public void Init(string title, string msg, string submit, string cancel, bool useClose)
    {
        // Its own actions would otherwise run with the answer to the new text.
        if (asks)
        {
            var refused = OnCancel;
            Clear();
            refused?.Invoke();
        }
        asks = cancel.Length > 0;
        this.useClose = useClose;
        frame.Caption = title;
        frame.CloseButton.Active = useClose;
        tf_msg.Text = msg;
        btn_submit.Label.Text = submit.Length > 0 ? submit : LocalizingManager.GetStr("ok");
        btn_cancel.Label.Text = cancel;
        btn_cancel.Active = asks;
        Lay();
    }

    /// <summary>Accepts, as the player does.</summary>
    public void Submit() => Answer(OnSubmit);

    /// <summary>Forgets what the answers would run.</summary>
    public new void Clear()
    {
        OnSubmit = null;
        OnCancel = null;
        asks = false;
        isHarmless = false;
        BackRefuses = false;
    }

    protected override void OnBack()
    {
        if (useClose) Answer(null);
        else if (BackRefuses) Answer(OnCancel);
    }

    // Enter acknowledges a message that has been seen; it answers no question by which something could be lost.
    protected override void OnAcknowledge()
    {
        if (!asks || isHarmless) Submit();
    }

    // The action may ask the next question, whose own actions must stay.
    private void Answer(Action? action)
    {
        Clear();
        Close();
        action?.Invoke();
    }

    private void Lay()
    {
        var plate = frame.Caption.Length > 0 ? PopupFrame.TitleHeight : 0;
        float over = above == null ? 0 : above.Height + Gap, under = below == null ? 0 : below.Height + Gap;
        var needed = plate + Padding + over + tf_msg.Height + under + 24 + btn_submit.Height + Padding;
        // A few heights for all texts, so that their frames are drawn once.
        var height = LeastHeight + MathF.Ceiling(Math.Max(0, needed - LeastHeight) / HeightStep) * HeightStep;
        frame.Size = new Vector2(BoxWidth, height);
        grid.Y = -height / 2 + Padding + btn_submit.Height / 2;
        tf_msg.Y = (height / 2 - plate + grid.Y + btn_submit.Height / 2 + under - over) / 2;
        if (above != null) above.Y = tf_msg.Y + (tf_msg.Height + above.Height) / 2 + Gap;
        if (below != null) below.Y = tf_msg.Y - (tf_msg.Height + below.Height) / 2 - Gap;
    }
}
