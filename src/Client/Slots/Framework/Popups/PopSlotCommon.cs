using System.Numerics;
using Client.Ui;

namespace Client.Slots;

/// <summary>
/// The machine's message box. What is asked while another message is open waits for its answer, so that none takes another's place.
/// </summary>
public sealed class PopSlotCommon : PopSlotBase
{
    private const float BoxWidth = 560, LeastHeight = 272, HeightStep = 40, Padding = 28;

    private readonly Queue<(SlotMessage Message, Ending Answered)> waiting = new();
    private readonly PopupFrame frame;
    private readonly Label text_desc = new() { Name = "desc", FontSize = 22, Weight = Weight.Bold, Wrap = true, Width = BoxWidth - 56 };
    private readonly Grid grid = new() { Name = "btns", Gap = new(20, 0) };
    private readonly SlotButton btn_cancel, btn_ok;
    private (SlotMessage Message, Ending Answered)? shown;

    public PopSlotCommon(SlotMachine machine)
        : base(machine)
    {
        StaysInFront = true;
        frame = Body.Add(new PopupFrame(new(BoxWidth, LeastHeight), "", OnClickClose));
        frame.CloseButton.HasSound = false;
        frame.Add(text_desc);
        frame.Add(grid);
        btn_cancel = grid.Add(new SlotButton(machine, "navy", "", new(190, 54), () => Answer(shown?.Message.Cancel))
        {
            Name = "btnCancel",
        });
        btn_ok = grid.Add(new SlotButton(machine, "gold", "", new(190, 54), () => Answer(shown?.Message.Ok)) { Name = "btnOk" });
    }

    /// <summary>A message waits for its answer, also one that is yet to be shown.</summary>
    public bool Asks => shown != null || waiting.Count > 0;

    /// <summary>Shows a message, or keeps it until the open one is answered; ends with its own answer.</summary>
    public Ending OpenPop(SlotMessage message)
    {
        var answered = new Ending();
        waiting.Enqueue((message, answered));
        if (shown == null) Next();
        return answered;
    }

    protected override void OnClickBackKey() => Answer(shown?.Message.Back);

    // Enter closes what tells something; it answers no question.
    protected override void OnAcknowledge()
    {
        if (shown is { Message: { Cancel: null, Ok: var ok } }) Answer(ok);
    }

    protected override void OnHide()
    {
        base.OnHide();
        // Who leaves the machine has answered everything.
        if (Machine.OnStage) return;
        waiting.Clear();
        shown = null;
    }

    private void OnClickClose()
    {
        PlaySFX("CoBaseButton");
        OnClickBackKey();
    }

    private void Answer(SlotAnswer? answer)
    {
        if (shown is not { } open || answer == null) return;
        if (!answer.Stays)
        {
            shown = null;
            Close();
        }
        answer.Run?.Invoke();
        if (answer.Stays) return;
        open.Answered.End();
        if (shown == null) Next();
    }

    private void Next()
    {
        if (!Machine.OnStage || !waiting.TryDequeue(out var next)) return;
        shown = next;
        var message = next.Message;
        frame.Caption = message.Title;
        frame.CloseButton.Active = message.Close != null;
        text_desc.Text = message.Text.Replace(" \n", "\n").Replace("\n ", "\n");
        btn_ok.Label.Text = message.Ok.Caption;
        btn_cancel.Active = message.Cancel != null;
        btn_cancel.Label.Text = message.Cancel?.Caption ?? "";
        Lay();
        Active = true;
    }

    private void Lay()
    {
        var plate = frame.Caption.Length > 0 ? PopupFrame.TitleHeight : 0;
        var needed = plate + 2 * Padding + text_desc.Height + 24 + btn_ok.Height;
        // A few heights for all texts, so that their frames are drawn once.
        var height = LeastHeight + MathF.Ceiling(Math.Max(0, needed - LeastHeight) / HeightStep) * HeightStep;
        frame.Size = new Vector2(BoxWidth, height);
        grid.Y = -height / 2 + Padding + btn_ok.Height / 2;
        text_desc.Y = (height / 2 - plate + grid.Y + btn_ok.Height / 2) / 2;
    }
}
