namespace Server;

/// <summary>
/// Six reels that pay anywhere and tumble until nothing wins. The multipliers of the last window are added up and multiply all that
/// the round won; on a machine that keeps them, those of every winning free spin stay for the rest of the run.
/// </summary>
public sealed class CascadeMachine(SlotTheme theme) : SlotMachine(theme)
{
    private sealed record Odds(bool KeepsMultipliers);

    private readonly Odds odds = SlotTheme.Read<Odds>(theme.Features);

    protected override void Play(SlotTurn turn)
    {
        turn.TurnReels();
        turn.PayTumbles();
        turn.PayScatters();
        long sum = turn.Won > 0 ? turn.Spin.cWildMulti![^1].Sum(column => column.Sum()) : 0;
        var multiplier = sum;
        if (odds.KeepsMultipliers && !turn.InBase)
            turn.Spin.option![S_SlotSpinData.CURRENT_BET_X] = multiplier += turn.Progress.Last!.spin!.Option(S_SlotSpinData.CURRENT_BET_X);
        if (sum > 0)
            turn.Won *= multiplier;
    }
}
