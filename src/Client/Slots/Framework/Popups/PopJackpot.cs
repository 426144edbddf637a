using System.Numerics;

namespace Client.Slots;

/// <summary>The show of a jackpot. It counts the whole amount and closes by itself: nothing cuts this moment short.</summary>
public sealed class PopJackpot : PopSlotBase
{
    private const double LeaveTime = 0.34;

    private readonly Node holder = new("Title");
    private readonly WinAmount textTotalMoney = new("textTotalMoney", 100, new(880, 140)) { Y = -206 };

    public PopJackpot(SlotMachine machine)
        : base(machine)
    {
        Grows = false;
        Body.Children.Add([holder, textTotalMoney]);
    }

    /// <summary>Shows a jackpot; ends with the show.</summary>
    /// <param name="name">"MINI", "MAJOR" or "MEGA".</param>
    /// <param name="amount">What it pays.</param>
    /// <param name="countTime">Seconds in which the amount counts up.</param>
    /// <param name="stay">Seconds for which it stands there.</param>
    public Ending Open(string name, long amount, float countTime, float stay)
    {
        holder.Clear();
        textTotalMoney.Text = "";
        Active = true;
        return Run(Show("slots/common/jackpot-" + name.ToLowerInvariant(), amount, countTime, stay));
    }

    protected override void OnBack() { }

    protected override void OnHide()
    {
        base.OnHide();
        Machine.Sounds.StopSFX(WinAmount.CountStart);
        holder.Clear();
    }

    private IEnumerator<Wait> Show(string picture, long amount, float countTime, float stay)
    {
        var storm = holder.Add(new WinStorm(5, Ramp.Pink));
        var show = holder.Add(new Figure(picture) { Y = 26 });
        // The amount is larger than the plate that the picture keeps for it.
        if (show.Layer("plate") is { Parent: { } parent } plate) parent.Remove(plate);
        Run(show.OpenWhole());
        Body.Alpha = 1;
        textTotalMoney.Scale = new(0.6f);
        textTotalMoney.ScaleTo(0.94f, countTime);
        Machine.Sounds.PlaySFX(WinAmount.CountStart, isLoop: true);
        yield return Wait.For(SlotMoneyCountCallback.MoneyCount(amount, countTime, (value, _) => textTotalMoney.Text = SlotStringUtil.GetLastSize(value, 74)));
        Machine.Sounds.StopSFX(WinAmount.CountStart);
        PlaySFX(WinAmount.CountStop);
        storm.Land();
        SlotTopUI.Bump(textTotalMoney, 1.3f);
        Machine.Shake(0.5, 16);
        yield return Wait.Seconds(stay);
        storm.Calm();
        show.Play("close");
        Body.FadeTo(0, LeaveTime).With(Ease.InQuad);
        yield return Wait.Seconds(LeaveTime);
        Close();
    }
}
