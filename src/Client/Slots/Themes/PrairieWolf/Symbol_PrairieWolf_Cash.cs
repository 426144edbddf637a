using System.Globalization;
using System.Numerics;

namespace Client.Slots.PrairieWolf;

/// <summary>A coin that carries an amount in total bets, or the name of a jackpot. The large one is worth nine small ones.</summary>
public sealed class Symbol_PrairieWolf_Cash : Symbol
{
    private const int BIG_MULTIPLY = 9, LABEL_NOMAL_SIZE = 22, LABEL_BIG_SIZE = 44, MostBets = 20;

    private readonly PrairieWolfSlot machine;
    private readonly string plain;
    private readonly Label txtCash = new() { Name = "Label_Cash", Weight = Weight.Black, Gradient = Ink.Money, Outline = Color.Hex("#3E040A"), OutlineWidth = 0.13f, LineSpacing = 0.76f, Fit = true };

    public Symbol_PrairieWolf_Cash(PrairieWolfSlot machine, int symbolId)
        : base(machine, symbolId, machine.Config.HeightOf(symbolId))
    {
        (this.machine, plain) = (machine, Figure!.Picture);
        int size = IsBigCash ? 3 : 1;
        (txtCash.FontSize, txtCash.Size) = (28 * size, new Vector2(86, 64) * size);
        Figure.Layer("value")!.Add(txtCash);
        // Also while it waits in the pool or on hidden reels: it must be right when it is seen.
        ListenAlways(Rules.OnChangeTotalBet, ChangeTextCash);
    }

    public bool IsBigCash => symbol_id >= ConfigData_PrairieWolf.BIG_NUMBER;

    /// <summary>A number of total bets, or "MINI", "MAJOR", "MEGA".</summary>
    public string Multi { get; private set; } = "";

    /// <summary>What the whole coin pays at the present bet.</summary>
    public long Worth => WorthOf(machine, Multi) * (IsBigCash ? BIG_MULTIPLY : 1);

    /// <summary>What a label pays at the present bet.</summary>
    public static long WorthOf(SlotMachine machine, string multi) =>
        machine.Rules.TotalBet * (long.TryParse(multi, NumberStyles.None, CultureInfo.InvariantCulture, out long bets) ? bets : machine.Theme.Jackpots.GetValueOrDefault(multi));

    /// <summary>Gives the coin its label; an empty one stands for any that could be there.</summary>
    public void SetCashText(string multi)
    {
        Multi = multi.Length > 0 ? multi : AnyLabel();
        bool jackpot = machine.Theme.Jackpots.ContainsKey(Multi);
        Wear(jackpot ? $"{plain}-{Multi.ToLowerInvariant()}" : plain);
        if (!jackpot) ChangeTextCash();
    }

    /// <summary>The coin celebrates, and says for how long.</summary>
    public float PlayAnimationWin()
    {
        SetAnimation(Consts_Common.MOTION_WIN1, false);
        return GetAnimationDuration(Consts_Common.MOTION_WIN1);
    }

    /// <summary>The amount leaves the coin.</summary>
    public void PlayFinished() => SetAnimation("collected", false);

    protected override void OnShow() => ChangeTextCash();

    private void ChangeTextCash()
    {
        if (Multi.Length > 0) txtCash.Text = SlotStringUtil.GetLastSize(Worth, IsBigCash ? LABEL_BIG_SIZE : LABEL_NOMAL_SIZE, true);
    }

    // Never the largest jackpot: only a full grid wins that.
    private string AnyLabel()
    {
        int bets = App.Random.Next(1, MostBets + (IsBigCash ? 1 : 3));
        return bets <= MostBets ? bets.ToString(CultureInfo.InvariantCulture) : bets == MostBets + 1 ? "MINI" : "MAJOR";
    }
}
