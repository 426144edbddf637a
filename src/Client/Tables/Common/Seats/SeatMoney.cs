using Client.Ui;

namespace Client.Tables;

/// <summary>A player's money at his seat. What is won counts up when the chips have arrived.</summary>
public sealed class SeatMoney : Label
{
    private const double ChipsTime = 0.9, CountTime = 0.8;

    private long shown = -1;
    private long written;
    private Tween? counting;

    public SeatMoney()
    {
        Name = "tf_gold";
        Weight = Weight.ExtraBold;
        Gradient = Ink.Money;
        Fit = true;
    }

    public void Show(long money)
    {
        var before = shown;
        shown = money;
        counting?.Cancel();
        if (money > before && before >= 0) counting = Animate(CountTime, Count).With(Ease.OutQuad).Delay(ChipsTime);
        else Write(money);

        void Count(float share)
        {
            // It goes on while the seat is hidden, where only its end matters.
            if (OnStage || share == 1) Write(before + (long)((money - before) * (double)share));
        }
    }

    /// <summary>Nobody sits here any more.</summary>
    public void Reset()
    {
        counting?.Cancel();
        shown = -1;
        Text = "";
    }

    private void Write(long amount)
    {
        // A count passes many amounts that read the same.
        amount = StringUtil.AsWritten(amount);
        if (amount != written || Text == "") Text = StringUtil.ParseMoney(written = amount);
    }
}
