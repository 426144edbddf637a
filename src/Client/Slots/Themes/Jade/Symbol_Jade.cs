using static Client.Slots.Consts_Common;

namespace Client.Slots.Jade;

/// <summary>A symbol that can show that its line is on the way to a jackpot.</summary>
public sealed class Symbol_Jade(JadeSlot machine, int symbolId) : Symbol(machine, symbolId)
{
    private const string StopWin = "stop_win", JACKPOT_WIN_ANI_NAME = "win3";

    /// <summary>The low symbols have clips of their own names.</summary>
    private static readonly string[] Ranks = ["9", "10", "J", "Q", "K", "A"];

    private Figure? expect;

    /// <summary>Lights its cell, and beats once.</summary>
    public void CreateEffectExpect()
    {
        expect ??= Body.Add(new Figure("slots/Jade/expect") { Name = "expect", Order = 1 });
        expect.Active = true;
        expect.Play("play");
        SetAnimation(StopWin, false);
    }

    public void ReturnEffectExpect() => expect?.Active = false;

    /// <summary>Darker than beside a plain win.</summary>
    public void JackpotDimmed() => Tint = Color.Hex(machine.Config.SymbolDimmedColor);

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        ReturnEffectExpect();
    }

    protected override string ClipOf(string aniName) => aniName switch
    {
        MOTION_WIN or StopWin when Consts_Jade.IsLowSymbol(symbol_id) => KnownName.Of($"{aniName}_{Ranks[symbol_id]}"),
        MOTION_WIN when symbol_id == Consts_Jade.SYMBOL_JACKPOT => JACKPOT_WIN_ANI_NAME,
        _ => aniName,
    };
}
