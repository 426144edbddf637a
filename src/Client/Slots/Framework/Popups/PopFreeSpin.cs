using System.Numerics;
using Client.Ui;

namespace Client.Slots;

/// <summary>
/// Opens a feature, tells of more free spins and counts the total. Whatever ends it, the player or the time, ends it once.
/// </summary>
/// <remarks>
/// A face is a figure of the machine, else the common one of that name, with the clips "open", "hold" and "close". Its texts hang on its
/// layers "count", "amount", "info" and "button"; without those they stand in their usual places on its layer "panel".
/// </remarks>
public class PopFreeSpin : PopSlotBase
{
    protected const string TotalFanfare = "EffectPopupTotalwin";

    public const string StartFace = "free-start", ExtraFace = "free-extra", TotalFace = "free-total";

    private const double DURATION_CLOSE = 10, LeaveTime = 0.34;
    private const float TotalTime = 2, OpeningShare = 0.6f;

    private readonly Node holder = new("contents");
    private Ending over = new();
    private Routine? counting;

    public PopFreeSpin(SlotMachine machine, bool darkens = true)
        : base(machine, darkens)
    {
        Grows = false;
        Body.Add(holder);
    }

    /// <summary>The face that is shown.</summary>
    protected Figure? Face { get; private set; }

    /// <summary>Its button, where it has one.</summary>
    protected SlotButton? Button { get; private set; }

    /// <summary>Free spins begin; ends when the player starts them, or by itself.</summary>
    public virtual Ending OpenStart(int spins, string face = StartFace)
    {
        Open(face);
        Hang(Count(spins), "count", -4);
        return AwaitButton("btnStart", LocalizingManager.GetStr("slot_start"), OnClickStart);
    }

    /// <summary>A feature without a number begins.</summary>
    public Ending OpenRespin(string text = "", string face = "respin-start")
    {
        Open(face);
        Hang(new WinAmount("textTotalMoney", 30, new(350, 70)) { Text = text }, "amount", -4);
        return AwaitButton("btnStart", LocalizingManager.GetStr("slot_start"), OnClickStart);
    }

    /// <summary>There are more free spins; ends after a time, which may follow the length of the clip "open".</summary>
    public virtual Ending OpenExtra(int spins, SlotMoment stay, string face = ExtraFace)
    {
        Open(face);
        Hang(Count(spins), "count", -4);
        Hang(new Label(LocalizingManager.GetStr("slot_free_spins_added"))
        {
            FontSize = 26, Weight = Weight.ExtraBold, Outline = Ramp.Navy.Ink,
        }, "info", -108);
        float opening = Face!.Length("open"), time = stay.At(opening);
        // However short its stay, it stands whole long enough to be read.
        Face.Speed = Math.Max(1, opening / (time * OpeningShare));
        After(time, Leave);
        return over;
    }

    /// <summary>The total of a feature counts up above a line of text; ends when the player confirms it, or by itself.</summary>
    public virtual Ending OpenTotal(long total, string info, string face = TotalFace)
    {
        Open(face);
        PlaySFX(TotalFanfare);
        return CountTotal(HangAmount(), 0, total, info);
    }

    /// <summary>Gives the face the label of a total.</summary>
    protected Label HangAmount() => Hang(new WinAmount("textTotalMoney", 84, new(350, 62)), "amount", 22);

    /// <summary>Counts that label up from one amount to another; ends when the player confirms it, or by itself.</summary>
    protected Ending CountTotal(Label amount, long from, long total, string info)
    {
        Hang(new Label(info)
        {
            Name = "textInfo", FontSize = 17, Weight = Weight.Bold, LineSpacing = 0.95f, Size = new(350, 50), Fit = true,
        }, "info", -29);
        Run(Count());
        return AwaitButton("btnConfim", SlotTextData.confirm, OnClickConfirm);

        IEnumerator<Wait> Count()
        {
            Machine.Sounds.PlaySFX(WinAmount.CountStart, isLoop: true);
            try
            {
                yield return Wait.For(counting = Run(SlotMoneyCountCallback.MoneyCount(total - from, TotalTime,
                    (value, _) => amount.WriteLastSize(from + value, 70))));
            }
            finally
            {
                Machine.Sounds.StopSFX(WinAmount.CountStart);
            }
            amount.WriteLastSize(total, 70);
            amount.Bump(1.2f);
        }
    }

    /// <summary>The button of a start face was pressed.</summary>
    protected virtual void OnClickStart() => Leave();

    /// <summary>The button of the total was pressed.</summary>
    protected virtual void OnClickConfirm() => Leave();

    /// <summary>Nobody has pressed the button in time.</summary>
    protected virtual void OnTimeOver() => Leave();

    protected override void OnClickBackKey()
    {
        if (Machine.ClientData.Base.freeSpinWay.PopupTakesBackKey) OnAcknowledge();
    }

    /// <summary>Stands for the button; a face without one lets the key pass by.</summary>
    protected override void OnAcknowledge()
    {
        if (Button is not { Destroyed: false, Clicked: { } press }) return;
        PlaySFX("CoBaseButton");
        press();
    }

    protected override void OnHide()
    {
        base.OnHide();
        Body.CancelTweens();
        holder.Clear();
        over.End();
    }

    /// <summary>Shows a face in place of any other.</summary>
    protected void Open(string face)
    {
        Active = false;
        over = new();
        Body.Alpha = 1;
        Face = holder.Add(new Figure(Machine.FigureOf(face)));
        Active = true;
        Run(Face.OpenWhole());
    }

    /// <summary>Hangs something on a layer of the face, so that it comes and goes with it.</summary>
    /// <param name="node">What is hung.</param>
    /// <param name="layer">On whose turning point it stands.</param>
    /// <param name="y">Its height over the middle of a face without that layer.</param>
    protected T Hang<T>(T node, string layer, float y) where T : Node
    {
        if (Face!.Layer(layer) is { } own) return own.Add(node);
        var panel = Face.Layer("panel") ?? Face;
        node.Position = panel.ToLocal(Face.ToWorld(new Vector2(0, y)));
        return panel.Add(node);
    }

    /// <summary>Gives the face its button; ends when the face leaves, at the latest after ten seconds.</summary>
    protected Ending AwaitButton(string name, string caption, Action clicked)
    {
        Button = Hang(new SlotButton(Machine, "gold", caption, new(190, 54), clicked) { Name = name }, "button", -112);
        After(DURATION_CLOSE, OnTimeOver);
        return over;
    }

    /// <summary>The round goes on at once, while the face still closes.</summary>
    protected void Leave()
    {
        if (over.Ended) return;
        Button?.Destroy();
        // The next show may begin with the same coins and a tune of its own while this face still closes.
        counting?.Stop();
        Machine.Sounds.GetSound(TotalFanfare)?.Fade(0, (float)LeaveTime, thenStop: true);
        Face!.Play("close");
        Body.FadeTo(0, LeaveTime).With(Ease.InQuad);
        After(LeaveTime, Close);
        over.End();
    }

    private static WinAmount Count(int spins) => new("textCount", 112, new(170, 140)) { Text = $"{spins}" };
}
