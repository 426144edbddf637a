using Client.Ui;

namespace Client.Slots;

/// <summary>The show of a jackpot. It counts the whole amount and closes by itself: nothing cuts this moment short.</summary>
public class PopJackpot : PopSlotBase
{
    private const double LeaveTime = 0.34, PlateTime = 0.45;

    /// <summary>How many jewels each jackpot throws, and their colour.</summary>
    private static readonly Dictionary<string, (int Level, Ramp Light)> Grades = new()
    {
        ["MINI"] = (2, Ramp.Jade),
        ["MINOR"] = (3, Ramp.Violet),
        ["MAJOR"] = (4, Ramp.Sky),
        ["MEGA"] = (5, Ramp.Pink),
        ["GRAND"] = (5, Ramp.Ruby),
    };

    private readonly Node holder = new("Title");
    private readonly WinAmount textTotalMoney = new("textTotalMoney", 78, new(456, 100)) { Y = -206 };

    public PopJackpot(SlotMachine machine)
        : base(machine)
    {
        Grows = false;
        Body.Children.Add([holder, textTotalMoney]);
    }

    /// <summary>Shows a jackpot; ends with the show.</summary>
    /// <param name="name">"MINI", "MINOR", "MAJOR", "MEGA" or "GRAND"; its figure is "jackpot-mini" and so on.</param>
    /// <param name="amount">What it pays.</param>
    /// <param name="countTime">Seconds in which the amount counts up.</param>
    /// <param name="stay">Seconds from then until the show is gone.</param>
    public virtual Ending Open(string name, long amount, float countTime, float stay)
    {
        holder.Clear();
        textTotalMoney.Text = "";
        Active = true;
        return Run(Show(name, amount, countTime, stay));
    }

    /// <summary>The size of an amount's last group of digits.</summary>
    protected virtual float LastSize(long amount) => 70;

    protected override void OnHide()
    {
        base.OnHide();
        Machine.Sounds.StopSFX(WinAmount.CountStart);
        holder.Clear();
    }

    private IEnumerator<Wait> Show(string name, long amount, float countTime, float stay)
    {
        var (level, light) = Grades[name];
        holder.Add(new DimmedArea());
        var storm = holder.Add(new WinStorm(level, light, jewels: true));
        var show = holder.Add(new Figure(Machine.FigureOf("jackpot-" + name.ToLowerInvariant())));
        Run(show.OpenWhole());
        Body.Alpha = 1;
        textTotalMoney.Scale = new(0.8f);
        textTotalMoney.Alpha = 0;
        textTotalMoney.FadeTo(1, 0.1).Delay(Math.Min(PlateTime, countTime / 2));
        textTotalMoney.ScaleTo(1, countTime);
        Machine.Sounds.PlaySFX(WinAmount.CountStart, isLoop: true);
        yield return Wait.For(SlotMoneyCountCallback.MoneyCount(
            amount, countTime, (value, _) => textTotalMoney.WriteLastSize(value, LastSize(value))));
        Machine.Sounds.StopSFX(WinAmount.CountStart);
        PlaySFX(WinAmount.CountStop);
        storm.Land();
        textTotalMoney.Bump(1.3f);
        Machine.Shake(0.5, 16);
        yield return Wait.Seconds(stay - LeaveTime);
        storm.Calm();
        show.Play("close");
        Body.FadeTo(0, LeaveTime).With(Ease.InQuad);
        yield return Wait.Seconds(LeaveTime);
        Close();
    }
}
