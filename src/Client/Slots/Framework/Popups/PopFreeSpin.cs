using System.Numerics;

namespace Client.Slots;

/// <summary>Opens a feature, tells of more free spins and counts the total. Whatever ends it, the player or the time, ends it once.</summary>
public sealed class PopFreeSpin : PopSlotBase
{
    private const double DURATION_CLOSE = 10, TotalTime = 2, ExtraStay = 1, LeaveTime = 0.34;
    private const string CountStart = "CoWinCoinCountBiggerwinStart", CountStop = "CoWinCoinCountBiggerwinStop";

    private readonly Node holder = new("contents");
    private readonly Label textCount = new() { Name = "textCount", FontSize = 84, Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Shadow = Ramp.Gold.Ink, Y = -4, Size = new(170, 110), Fit = true };
    private readonly Label textTotalMoney = new() { Name = "textTotalMoney", FontSize = 48, Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Shadow = Ramp.Gold.Ink, EvenDigits = true, Size = new(350, 70), Fit = true };
    private readonly Label textInfo = new() { Name = "textInfo", FontSize = 17, Weight = Weight.Bold, LineSpacing = 0.95f, Size = new(350, 50) };
    private readonly SlotButton btnStart;
    private Ending over = new();
    private Figure? show;

    public PopFreeSpin(SlotMachine machine)
        : base(machine)
    {
        Grows = false;
        Body.Add(holder);
        btnStart = new SlotButton(machine, "gold", "", new(190, 54), OnClickStart) { Name = "btnStart", Y = -112 };
    }

    /// <summary>Free spins begin; ends when the player starts them, or by itself.</summary>
    public Ending OpenStart(int spins) => Open("free-start", LocalizingManager.GetStr("slot_start"), Number(spins));

    /// <summary>A respin begins.</summary>
    public Ending OpenRespin(string text)
    {
        (textTotalMoney.Text, textTotalMoney.FontSize, textTotalMoney.Y) = (text, 30, -4);
        return Open("respin-start", LocalizingManager.GetStr("slot_start"), textTotalMoney);
    }

    /// <summary>There are more free spins; ends a moment later.</summary>
    public Ending OpenExtra(int spins) => Open("free-extra", "", Number(spins));

    /// <summary>The total of a feature counts up; ends when the player confirms it, or by itself.</summary>
    /// <param name="total">The amount.</param>
    /// <param name="info">The line below it.</param>
    public Ending OpenTotal(long total, string info)
    {
        (textTotalMoney.FontSize, textTotalMoney.Y, textInfo.Text, textInfo.Y) = (48, 14, info, -38);
        var ending = Open("free-total", SlotTextData.confirm, textTotalMoney, textInfo);
        PlaySFX("EffectPopupTotalwin");
        Machine.Sounds.PlaySFX(CountStart, isLoop: true);
        Run(SlotMoneyCountCallback.MoneyCount(total, (float)TotalTime, (value, last) =>
        {
            textTotalMoney.Text = SlotStringUtil.GetLastSize(value, 36);
            if (!last) return;
            Machine.Sounds.StopSFX(CountStart);
            PlaySFX(CountStop);
            SlotTopUI.Bump(textTotalMoney, 1.2f);
        }));
        return ending;
    }

    // Only its buttons close it.
    protected override void OnBack() { }

    protected override void OnHide()
    {
        base.OnHide();
        Machine.Sounds.StopSFX(CountStart);
        over.End();
    }

    private void OnClickStart()
    {
        if (!over.Ended) Run(Leave());
    }

    private Label Number(int spins)
    {
        textCount.Text = $"{spins}";
        return textCount;
    }

    private Ending Open(string figure, string button, params Node[] texts)
    {
        Active = false;
        over = new Ending();
        Body.Alpha = 1;
        // The texts and the button move with the panel of the picture.
        foreach (var node in new Node[] { textCount, textTotalMoney, textInfo, btnStart }) node.Parent?.Remove(node);
        holder.Clear();
        show = holder.Add(new Figure("slots/common/" + figure));
        var panel = show.Layer("panel")!;
        foreach (var text in texts) Hang(text, panel);
        btnStart.Label.Text = button;
        if (button.Length > 0) Hang(btnStart, panel);
        Active = true;
        Run(show.OpenWhole());
        Run(button.Length > 0 ? Later(DURATION_CLOSE) : Later(show.Length("open") + ExtraStay));
        return over;
    }

    // A layer counts from its turning point, the texts from the middle of the picture.
    private void Hang(Node node, Node panel)
    {
        var place = node.Position;
        panel.Add(node);
        node.Position = place + panel.ToLocal(show!.ToWorld(Vector2.Zero));
    }

    private IEnumerator<Wait> Later(double seconds)
    {
        yield return Wait.Seconds(seconds);
        yield return Wait.For(Leave());
    }

    private IEnumerator<Wait> Leave()
    {
        btnStart.Parent?.Remove(btnStart);
        over.End();
        show!.Play("close");
        Body.FadeTo(0, LeaveTime).With(Ease.InQuad);
        yield return Wait.Seconds(LeaveTime);
        Close();
    }
}
