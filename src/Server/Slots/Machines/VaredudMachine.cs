namespace Server;

/// <summary>Ways whose wilds multiply in free spins. Only a multiplied way names a multiplier: the client reveals by that.</summary>
public sealed class VaredudMachine(SlotTheme theme) : SlotMachine(theme)
{
    protected override void Play(SlotTurn turn)
    {
        base.Play(turn);
        foreach (var win in turn.Spin.winPayLine!.Concat(turn.Spin.scatterBonus!))
            if (win.Multi == 1)
                win.Multi = 0;
    }
}
