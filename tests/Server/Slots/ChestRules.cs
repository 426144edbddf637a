/*
 * Lets tests drive a game that waits for the player's choice. Three chests in the base game lead
 * to the bonus, where Picks offers the chests that are still closed and Play opens the picked one.
 * Table carries the opened chests and the sum of the prizes from one pick to the next.
 */
using Server;

namespace Tests;

/// <summary>A machine that waits for picks: three chests on the reels, then chests are opened until the empty one ends the game.</summary>
public sealed class ChestRules() : SlotMachine(Record)
{
    public const string Bonus = "free_hood_bonus";
    public const int Chests = 4;

    private const int Chest = 2;

    public static readonly SlotTheme Record = SlotTheme.Parse("""
        {
          "rows": 1, "lines": [[0, 0, 0]], "symbols": { "0": "ace", "1": "king", "2": "scatter" }, "pays": { "0": {"3": 5} },
          "reels": { "base": [{ "strip": [0, 1, 2, 0, 2] }, { "strip": [0, 2, 1, 0, 2] }, { "strip": [1, 0, 2, 0, 2] }] },
          "offers": [{ "price": 4, "params": [2000], "game": "free_hood_bonus", "symbol": 2, "count": 3 }],
          "examples": {
            "chests": { "windows": [[[2], [2], [2]]], "values": { "chest": [5, 2, 0] }, "picks": [2, 0, 3] },
            "bought": { "buy": 1 }
          }
        }
        """);

    private sealed record Table
    {
        public List<int> Deck = [0, 1, 2, 5], Opened = [];
        public int Bets;
    }

    public override IReadOnlyList<int> Picks(SlotProgress progress) =>
        progress.Next == Bonus ? [.. Enumerable.Range(0, Chests).Except(progress.Read<Table>().Opened)] : [];

    protected override void Play(SlotTurn turn)
    {
        if (turn.InBase)
        {
            base.Play(turn);
            // One row on three reels has room for three symbols, so this asks for a chest on each
            // reel.
            if (turn.Window.Count(Chest) == 3)
                turn.Next = Bonus;
            return;
        }
        var table = turn.State<Table>();
        var prize = turn.Draw.Take("chest", table.Deck);
        // The prize comes from the draw; the pick itself is just recorded, which takes that chest
        // out of Picks.
        table.Opened.Add(turn.Pick);
        table.Bets += prize;
        turn.Result.hood = new() { ["user"] = string.Join(',', table.Opened) };
        // A prize of 0 ends the game and pays the sum: the "chests" example draws 5, 2 and 0 and
        // so wins 7 total bets.
        if (prize > 0)
            turn.Next = Bonus;
        else
            turn.Won = table.Bets * turn.TotalBet;
    }
}
