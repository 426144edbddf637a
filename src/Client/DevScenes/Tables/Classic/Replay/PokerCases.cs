/*
 * Lists scripts of seven-card poker that replay scenes can play without a server, from whole hands
 * to single moments such as a kick or a last call. A script stays plain text until
 * RecordedCase.Entries hands it to TableStory.Tell, which acts it out line by line and returns the
 * messages its listener would hear. A misspelt step or an ending that no deal can reach therefore
 * shows up when the case is played, not when this list is built. The bet amounts don't stand in
 * the scripts: TableStory works them out from the pot and the bets before.
 */
namespace Client.DevScenes.Tables.Classic;

/// <summary>The recorded cases of seven-card poker.</summary>
public static class PokerCases
{
    /// <summary>
    /// A scene looks a case up by the first match of its name, so names must stay distinct. Lines
    /// act in their order: in TestCase5 "idle 3" stands before "cards 4" and leaves seat 3 without
    /// cards, while "fold 0" comes after it, so seat 0 folds with four cards in hand. The offers
    /// after a colon matter too, since exactly two of them mark the final round of a betting. In
    /// TestCase8 the call costs the 5000000000000 that seat 1 is ahead, which brings the pot to
    /// 55000000000000.
    /// </summary>
    public static readonly RecordedCase[] All =
    [
        // Whole hands of two: the other wins the first, the listener the second.
        Case("StartReplay", "21", """
            seats 0*
            enter
            join 1
            begin 20000
            choose 0
            choose 1
            deal
            change
            1 Half
            0 Quarter: Die Call Double Half Quarter
            1 Call
            deal
            change
            1 Check
            0 Call: Die Call Double Half Quarter Seed
            deal
            change
            1 Seed
            0 Quarter: Die Call Double Half Quarter
            1 Call
            deal
            change
            1 Check
            0 Call: Die Call Half Quarter Seed
            end 1 0
            """),
        Case("TestCase1", "22", """
            seats 0 1*
            cards 4
            pot 20000
            enter Start
            choice 1
            """),
        Case("TestCase2", "21", """
            seats 0*
            enter
            join 1
            start on
            begin 20000000
            choose 0
            choose 1
            deal
            change
            0 Check: Die Half Quarter Check Seed
            1 Call
            deal
            change
            0 Quarter: Die Half Quarter Check Seed
            1 Quarter
            0 Call: Die Call Double Half Quarter
            deal
            change
            1 Half
            0 Half: Die Call Double Half Quarter
            1 Call
            deal
            change
            1 Check
            0 Call: Die Call Half Quarter Seed
            end 0 1
            """),
        Case("TestCase3", "22", """
            seats 0*
            kick 0
            """),
        // Five players, three of whom give up.
        Case("TestCase4", "13207249", """
            seats 0* 2 3
            enter
            join 1
            join 4
            begin 200000
            choose 1 2 3
            choose 4
            choose 0
            deal
            change
            1 Check
            2 Call
            3 Die
            4 Seed
            0 Quarter: Die Call Double Half Quarter
            1 Call
            2 Call
            4 Call
            deal
            change
            1 Half
            2 Call
            4 Call
            0 Half: Die Call Double Half Quarter
            1 Half
            2 Call
            4 Call
            0 Call: Die Call
            deal
            change
            4 Quarter
            0 Call: Die Call Double Half Quarter
            1 Double
            2 Call
            4 Die
            0 Call: Die Call
            deal
            1 Seed
            2 Double
            0 Call: Die Call Double Half Quarter
            1 Die
            end 0 2
            """),
        // The listener has a seat but came too late for the hand.
        Case("TestCase5", "5782", """
            seats 0 1 2 3*
            idle 3
            cards 4
            fold 0
            pot 15000
            enter Betting1
            bet 1 Check
            2 Call
            deal
            change
            1 Check
            2 Call
            deal
            change
            1 Die
            end 2
            break
            """),
        // A table fills, starts and is left in the middle of a hand.
        Case("TestCase6", "21", """
            seats 0*
            enter
            join 1
            start on
            join 2
            join 3
            join 4
            start off
            begin 50000
            choose 0
            choose 1
            choose 2
            choose 3
            choose 4
            deal
            change
            deal
            change
            2 Check
            3 Call
            4 Call
            0 Call: Die Call Half Quarter Seed
            1 Call
            deal
            change
            turn 2
            """),
        Case("TestCase7", "11", """
            seats 0* 1
            cards 5
            pot 5803218600
            enter Betting2
            bet 1 Check
            0 Call: Die Call
            deal
            change
            turn 0: Die Check
            """),
        // The last call for a pot of 14 digits.
        Case("TestCase8", "8390", """
            seats 0* 1
            cards 7
            pot 50000000000000
            ahead 1 5000000000000
            rates 0 25 50 100 100 100 100 100 16 100
            enter Betting4
            0 Call: Die Call
            end 1 0
            """),
    ];

    /// <summary>
    /// Fixes the game to seven-card poker, which decides the step names that "enter" understands,
    /// the order of the dealing and betting steps and the way hands are ranked. The user becomes
    /// the id of the starred seat; the other seats get ids made from their numbers.
    /// </summary>
    private static RecordedCase Case(string name, string user, string script) => new(name, GameType.Poker7, user, script);
}
