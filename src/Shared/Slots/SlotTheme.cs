using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Shared;

/// <summary>One machine as data: the server reads its maths, the client its looks, the pay-table pages both.</summary>
public sealed record SlotTheme
{
    private static readonly JsonSerializerOptions Json = new(JsonSerializerDefaults.Web)
    {
        ReadCommentHandling = JsonCommentHandling.Skip,
        // A misspelt name in a record would otherwise be a value that silently never applies.
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    /// <summary>Counted up with every change of the maths, so that clients in play read the rules again.</summary>
    public int Revision { get; init; }

    /// <summary>The line bets a player can choose, ascending. Whole coins, so that no win leaves a fraction of one.</summary>
    public long[] Bets { get; init; } = [1_000, 2_000, 5_000, 10_000, 20_000, 50_000, 100_000, 200_000, 500_000, 1_000_000, 2_000_000, 5_000_000, 10_000_000];

    /// <summary>The name of each symbol: its figure, and its entry in the pay table.</summary>
    public required Dictionary<int, string> Symbols { get; init; }

    /// <summary>Visible rows, and hidden ones at each end that a round's window includes.</summary>
    public int Rows { get; init; } = 3;
    public int HiddenRows { get; init; } = 1;

    /// <summary>The row of each pay line on each reel; none in a game of ways.</summary>
    public int[][] Lines { get; init; } = [];

    /// <summary>How many line bets make the total bet, where it isn't the number of lines.</summary>
    public int? BetLines { get; init; }

    /// <summary>Pays by symbol and least count, in line bets.</summary>
    public required Dictionary<int, Dictionary<int, int>> Pays { get; init; }

    /// <summary>The wild ids with their multipliers, 1 for a plain wild.</summary>
    public Dictionary<int, int> Wilds { get; init; } = [];

    /// <summary>The reels of each game within the machine.</summary>
    public required Dictionary<string, SlotReel[]> Reels { get; init; }

    /// <summary>What a bought feature costs, in total bets; 0 where none is sold.</summary>
    public int BuyPrice { get; init; }

    /// <summary>Jackpots by name, in total bets, the largest first.</summary>
    public Dictionary<string, int> Jackpots { get; init; } = [];

    /// <summary>The odds of the machine's own features.</summary>
    public JsonObject Features { get; init; } = [];

    /// <summary>What the pay table explains beside the pays: the end of a text's key ("slot_rule_THEME_wild"), and the symbol shown with it.</summary>
    public Dictionary<string, string> Guide { get; init; } = [];

    /// <summary>The music of each game within the machine.</summary>
    public Dictionary<string, string> Music { get; init; } = [];

    /// <summary>The sounds of stopping reels; of those asked for in one frame only the first in this list plays.</summary>
    public string[] ReelStopSounds { get; init; } = [];

    /// <summary>Looks and motion: the base values, and what each other kind of play changes of them.</summary>
    public Dictionary<SlotPlay, JsonObject> Tuning { get; init; } = [];

    /// <summary>Values that only this machine's screens know.</summary>
    public JsonObject Settings { get; init; } = [];

    /// <summary>Total bet = this times the line bet.</summary>
    public int LineCount => BetLines ?? Lines.Length;

    /// <summary>Reads the record of a machine of the catalogue, by the name of its theme.</summary>
    public static SlotTheme Load(string theme)
    {
        using var stream = typeof(SlotTheme).Assembly.GetManifestResourceStream($"machines/{theme}")
            ?? throw new FileNotFoundException($"There is no record of a machine \"{theme}\".");
        using var reader = new StreamReader(stream);
        return Parse(reader.ReadToEnd());
    }

    public static SlotTheme Parse(string json) =>
        JsonSerializer.Deserialize<SlotTheme>(json, Json) ?? throw new FormatException("A machine's record is a JSON object.");

    /// <summary>The tuning of one kind of play: the house's values, the machine's, then those of the kind.</summary>
    public SlotClientData Tune(SlotPlay play)
    {
        var values = new JsonObject();
        Lay(Tuning.GetValueOrDefault(SlotPlay.Base));
        if (play != SlotPlay.Base)
        {
            Lay(play == SlotPlay.Turbo ? SlotClientData.Turbo : null);
            Lay(Tuning.GetValueOrDefault(play));
        }
        var tuning = Read<SlotClientData>(values);
        return tuning with
        {
            listWildIds = tuning.listWildIds is [] ? [.. Wilds.Keys] : tuning.listWildIds,
            arrDummySymbol = tuning.arrDummySymbol is [] ? [.. Reels[SubGameKeys.GAME_TYPE_BASE].Select(reel => reel.Strip ?? [])] : tuning.arrDummySymbol,
        };

        void Lay(JsonObject? changes)
        {
            foreach (var (name, value) in changes ?? [])
                values[name] = value?.DeepClone();
        }
    }

    /// <summary>Reads a machine's own values, <see cref="Features"/> or <see cref="Settings"/>, into their record.</summary>
    public static T Read<T>(JsonObject values) =>
        values.Deserialize<T>(Json) ?? throw new FormatException($"{typeof(T).Name} came as null.");
}
