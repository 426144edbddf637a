namespace Server;

/// <summary>What the rooms need to know of a card game. A new game is one line here.</summary>
/// <param name="Deal">Prepares a hand.</param>
/// <param name="BreakStep">The step between two hands, in the game's own count.</param>
/// <param name="Grades">The names of its hands, weakest first.</param>
public sealed record CardGame(Func<HandSetup, IHandTable, CardHand> Deal, int BreakStep, string[] Grades)
{
    public static readonly IReadOnlyDictionary<GameType, CardGame> All = new Dictionary<GameType, CardGame>
    {
        [GameType.Poker7] = new((setup, table) => new Poker7Game(setup, table), (int)Poker7GameStep.BreakTime, Enum.GetNames<Poker7Hand>()),
        [GameType.Baduki] = new((setup, table) => new BadukiGame(setup, table), (int)BadukiGameStep.BreakTime, Enum.GetNames<BadukiHand>()),
        // Its grades have the numbers of seven-card poker.
        [GameType.Holdem] = new((setup, table) => new HoldemGame(setup, table), (int)HoldemGameStep.BreakTime, Enum.GetNames<Poker7Hand>()),
    };
}
