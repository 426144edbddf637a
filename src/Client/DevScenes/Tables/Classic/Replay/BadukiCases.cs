/*
 * Keeps recorded hands of Baduki as text scripts, each with a name and a user string. A script is
 * a list of events in the order in which they happen: it seats the players, may set the cards and
 * the pot of a hand under way, and goes on with bets and exchanges. StartReplay shows the whole
 * pattern, with four rounds of bets and three exchanges between them. Some cases stop at a turn to
 * act or exchange instead. Case turns each entry into a RecordedCase, and nothing here reads the
 * scripts.
 */
namespace Client.DevScenes.Tables.Classic;

/// <summary>The recorded cases of Baduki.</summary>
public static class BadukiCases
{
    /// <summary>
    /// The star marks one seat in each script, and only that seat's lines carry a colon with the
    /// bets on offer, which include the bet it then makes. A line such as 1 Half is a turn and its
    /// bet in one; turn 1 and bet 1 Half stand apart where something comes between them, such as
    /// refuse or change. Exchanges work alike: 0 x2 in one line, or swapturn 0 and later swap 0 x2,
    /// and x0 means that the seat stands pat.
    /// </summary>
    public static readonly RecordedCase[] All =
    [
        // A whole hand of two in which everybody only checks.
        Case("StartReplay", "21", """
            seats 0*
            enter
            join 1
            begin 80000
            0 Check: Die Half Quarter Check Seed
            1 Call
            0 x4
            1 x4
            0 Check: Die Half Quarter Check Seed
            1 Call
            0 x4
            1 x4
            0 Check: Die Half Quarter Check Seed
            1 Call
            0 x4
            1 x4
            0 Check: Die Half Quarter Check Seed
            1 Call
            end 0 1
            pause
            pause
            """),
        // The listener comes when it is his turn to exchange.
        Case("TestCase1", "22", """
            seats 0* 1
            cards 4
            pot 80000
            enter Exchange1
            swapturn 0
            """),
        // Pots of up to 14 digits, refused bets and exits asked for and taken back.
        Case("TestCase2", "81262808", """
            seats 0*
            enter
            join 1
            start on
            join 2
            join 3
            begin 40000000000
            0 Seed: Die Half Quarter Check Seed
            1 Half
            refuse Check
            2 Half
            3 Half
            0 Call: Die Call
            1 Call
            2 Die
            change 2 WaitExit
            swapturn 0
            refuse Check
            swap 0 x2
            change 2
            1 x2
            3 x2
            0 Seed: Die Half Quarter Check Seed
            1 Double
            turn 3
            refuse Die
            bet 3 Double
            0 Call: Die Call Double Half Quarter
            turn 1
            refuse Check
            bet 1 Half
            3 Half
            0 Call: Die Call
            1 Call
            0 x2
            swapturn 1
            refuse Check
            swap 1 x2
            3 x0
            0 Half: Die Half Quarter Check Seed
            1 Quarter
            turn 3
            refuse Die
            bet 3 Half
            turn 0: Die Call Double Half Quarter
            change
            bet 0 Call
            turn 1
            refuse Check
            bet 1 Half
            3 Call
            reach 75115000000000
            0 Call: Die Call
            0 x1
            1 x2
            3 x0
            turn 0: Die Check
            refuse Die
            refuse Die
            refuse Check
            refuse Die
            refuse Die
            bet 0 Die
            change 0 WaitExit
            1 Check
            3 Call
            end 3 1
            """),
        // Five players; two of them leave afterwards.
        Case("TestCase3", "36536405", """
            seats 0 1 2 3 4*
            boss 3
            enter BreakTime
            break
            begin 5000000
            3 Half
            4 Half: Die Call Double Half Quarter
            0 Half
            1 Half
            2 Half
            3 Call
            4 Call: Die Call
            0 Call
            1 Call
            3 x1
            4 x2
            0 x3
            1 x3
            2 x1
            3 Check
            4 Call: Die Call Half Quarter Seed
            0 Half
            1 Call
            2 Half
            3 Call
            4 Call: Die Call
            0 Call
            1 Call
            3 x1
            4 x1
            0 x3
            1 x2
            2 x2
            3 Check
            4 Call: Die Call Half Quarter Seed
            0 Half
            1 Half
            2 Call
            3 Call
            4 Die: Die Call
            reach 28507781250
            0 Call
            3 x1
            0 x2
            1 x2
            2 x2
            3 Check
            0 Call
            1 Call
            2 Call
            end 0 1
            leave 1
            leave 2
            break
            """),
        // From the end of one hand into the next, in which both stand pat.
        Case("TestCase4", "72982098", """
            seats 0 2*
            cards 4
            pot 5760000
            end 2 0
            change
            break
            begin 10000
            0 Half
            turn 2: Die Call Double Half Quarter
            change
            bet 2 Half
            turn 0
            change
            bet 0 Call
            0 x2
            2 x0
            turn 0
            change
            bet 0 Half
            2 Half: Die Call Double Half Quarter
            0 Half
            turn 2: Die Call Double Half Quarter
            change
            bet 2 Half
            turn 0
            change
            bet 0 Call
            change
            0 x0
            2 x0
            change
            turn 0
            change
            bet 0 Half
            2 Half: Die Call Double Half Quarter
            turn 0
            change
            change
            bet 0 Half
            turn 2: Die Call
            change
            bet 2 Call
            swapturn 0
            change
            swap 0 x0
            2 x0
            change
            0 Half
            change
            reach 10240000
            2 Call: Die Call Double Half Quarter
            end 0 2
            change
            """),
        Case("TestCase5", "5782", """
            seats 0 1 2*
            cards 4
            pot 10000
            enter Betting4
            """),
        Case("TestCase6", "4234", """
            seats 0 1*
            cards 4
            pot 10000
            enter Betting1
            1 Call: Die Call Half Quarter Seed
            swapturn 0
            """),
        Case("TestCase7", "606", """
            seats 0 1 2 3*
            enter
            begin 800000
            turn 0
            """),
    ];

    /// <summary>
    /// Fixes the game to Baduki and passes the script on unread, so a slip in it isn't noticed
    /// here. Amounts can be checked by hand, as in TestCase4, where Half pays what is owed and then
    /// half of the pot so made. From 10000 the first round makes 15000, 30000 and, with the call,
    /// 40000; the next two end at 640000 and 5120000, and the last Half makes 7680000, so the
    /// closing call gives the 10240000 of reach.
    /// </summary>
    private static RecordedCase Case(string name, string user, string script) => new(name, GameType.Baduki, user, script);
}
