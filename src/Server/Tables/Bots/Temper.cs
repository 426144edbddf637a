namespace Server;

/// <summary>How a person plays. All but the pace run from 0 to 1.</summary>
/// <param name="Courage">How far beyond the odds the player still calls.</param>
/// <param name="Attack">How often a good hand is bet and raised.</param>
/// <param name="Bluff">How often a bad one is.</param>
/// <param name="Trap">How often a very good hand is played as if it were none.</param>
/// <param name="Skill">How well the player judges the chances.</param>
/// <param name="Talk">How often the player sends emoticons.</param>
/// <param name="Pace">How long the player thinks; 1 is usual.</param>
public sealed record Temper(double Courage, double Attack, double Bluff, double Trap, double Skill, double Talk, double Pace)
{
    /// <summary>The people one meets at a table, by the name that the list of players uses.</summary>
    public static readonly IReadOnlyDictionary<string, Temper> All = new Dictionary<string, Temper>
    {
        ["careful"] = new(Courage: 0.25, Attack: 0.45, Bluff: 0.03, Trap: 0.15, Skill: 0.75, Talk: 0.10, Pace: 1.25),
        ["caller"] = new(Courage: 0.85, Attack: 0.25, Bluff: 0.04, Trap: 0.10, Skill: 0.35, Talk: 0.35, Pace: 0.95),
        ["gambler"] = new(Courage: 0.75, Attack: 0.85, Bluff: 0.22, Trap: 0.05, Skill: 0.50, Talk: 0.45, Pace: 0.70),
        ["fox"] = new(Courage: 0.45, Attack: 0.60, Bluff: 0.18, Trap: 0.45, Skill: 0.80, Talk: 0.20, Pace: 1.10),
        ["master"] = new(Courage: 0.40, Attack: 0.75, Bluff: 0.12, Trap: 0.25, Skill: 0.95, Talk: 0.08, Pace: 0.90),
        ["beginner"] = new(Courage: 0.65, Attack: 0.35, Bluff: 0.08, Trap: 0.05, Skill: 0.20, Talk: 0.30, Pace: 1.45),
    };
}
