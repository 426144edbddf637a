/*
 * Keeps a pot of its own and lets each press on the betting bar raise it by half, while the seats
 * take turns at throwing the chips whatever the bet was called.
 */
using Client.Tables;
using static Client.DevScenes.Tables.TableSamples;

namespace Client.DevScenes.Tables.Classic;

/// <summary>Every bet throws half the pot from the next seat onto it.</summary>
public sealed class TestChip : BoardScene
{
    private long pot;
    private int count;

    protected override IEnumerable<DevRow> Rows() => [new("btn_start", "Another pot", NewPot)];

    protected override void OnStart()
    {
        var bar = AddBets();
        bar.OnBetting = type => OnBetting(type, bar);
        NewPot();
    }

    private void NewPot()
    {
        pot = RandomMoney(0);
        UpdatePod();
    }

    private void OnBetting(BettingType type, UIBettingList bar)
    {
        // Folding and checking put in no money, so the pot, the next seat and the bar's timer stay
        // as they are.
        if (type is BettingType.Die or BettingType.Check) return;
        // A pot of 1,000 takes 500 and becomes 1,500; the call then shown is 750.
        var amount = pot / 2;
        pot += amount;
        Board.Seats[count++ % Board.Seats.Count].chipThrow.Run(amount);
        UpdatePod();
        bar.ResetTimeBetting();
    }

    private void UpdatePod()
    {
        Board.viewPot.pot = pot;
        Board.viewPot.call = pot / 2;
        Board.viewChips.Init(pot);
    }
}
