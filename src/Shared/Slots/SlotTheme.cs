using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;

namespace Shared;

/// <summary>One machine as data: the server reads its maths, the client its looks, the pay-table pages both.</summary>
public sealed partial record SlotTheme
{
    /// <summary>The badge of a machine that cannot be entered yet.</summary>
    public const string ComingSoon = "CMS";

    private static readonly JsonSerializerOptions Json = new(JsonSerializerDefaults.Web)
    {
        // A misspelt name in a record would otherwise be a value that silently never applies.
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    /// <summary>Counted up with every change of the maths, so that clients in play read the rules again.</summary>
    public int Revision { get; init; }

    /// <summary>On its tile: "NEW", "HOT" or "NONE"; "CMS", coming soon, until it can be played to its end.</summary>
    public string Badge { get; init; } = "NONE";

    /// <summary>What its classes are called where several themes share them: "Cascade" for CascadeMachine and CascadeSlot.</summary>
    public string? Family { get; init; }

    /// <summary>What the names of a tile's own pictures begin with, where several tiles share a theme.</summary>
    public string Own { get; init; } = "";

    /// <summary>How it pays.</summary>
    public SlotKind Kind { get; init; }

    /// <summary>The line bets a player can choose, ascending. Whole coins, so that no win leaves a fraction of one.</summary>
    public long[] Bets { get; init; } =
        [1_000, 2_000, 5_000, 10_000, 20_000, 50_000, 100_000, 200_000, 500_000, 1_000_000, 2_000_000, 5_000_000, 10_000_000];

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

    /// <summary>Wilds alone pay wherever they lie on a line, not only from the left.</summary>
    public bool WildsAnywhere { get; init; }

    /// <summary>By the name of the reels and the symbol: the weights of the multipliers that are drawn for it.</summary>
    public Dictionary<string, Dictionary<int, Dictionary<int, double>>> Multipliers { get; init; } = [];

    /// <summary>How several multipliers in one win go together.</summary>
    public Multipliers Together { get; init; }

    /// <summary>What scatters bring; null on a machine without them.</summary>
    public FreeSpinRules? FreeSpins { get; init; }

    /// <summary>The reels of each game within the machine, and those that its offers name.</summary>
    public required Dictionary<string, SlotReel[]> Reels { get; init; }

    /// <summary>What it sells: nothing, one feature or two.</summary>
    public SlotOffer[] Offers { get; init; } = [];

    /// <summary>Jackpots by name, in total bets, the largest first.</summary>
    public Dictionary<string, int> Jackpots { get; init; } = [];

    /// <summary>The odds of the machine's own features.</summary>
    public JsonObject Features { get; init; } = [];

    /// <summary>
    /// What the pay table explains beside the pays: the end of a text's key ("slot_rule_THEME_wild"), and the symbol shown with it.
    /// </summary>
    public Dictionary<string, string> Guide { get; init; } = [];

    /// <summary>The music of each game within the machine.</summary>
    public Dictionary<string, string> Music { get; init; } = [];

    /// <summary>The sounds of stopping reels; of those asked for in one frame only the first in this list plays.</summary>
    public string[] ReelStopSounds { get; init; } = [];

    /// <summary>Looks and motion: the base values, and what each other kind of play changes of them.</summary>
    public Dictionary<SlotPlay, JsonObject> Tuning { get; init; } = [];

    /// <summary>Values that only this machine's screens know, laid out like the tuning.</summary>
    public Dictionary<SlotPlay, JsonObject> Settings { get; init; } = [];

    /// <summary>What a long simulation found: first for plain spins, then for each offer. "./work simulate" prints it.</summary>
    public SlotFigures[] Measured { get; init; } = [];

    /// <summary>Every special round on demand, by a name without blanks.</summary>
    public Dictionary<string, SlotExample> Examples { get; init; } = [];

    /// <summary>The record itself.</summary>
    [JsonIgnore]
    public JsonObject Record { get; private init; } = [];

    /// <summary>Total bet = this times the line bet.</summary>
    public int LineCount => BetLines ?? Lines.Length;

    /// <summary>The names of its symbols by what they pay, the best first; without wilds and scatters.</summary>
    public IEnumerable<string> BestSymbols => Pays.Keys
        .Where(id => Symbols.ContainsKey(id) && !Wilds.ContainsKey(id) && id != FreeSpins?.Scatter)
        .OrderByDescending(id => Pays[id].Values.Max()).Select(id => Symbols[id]);

    /// <summary>What the first and the second offer cost, in total bets; 0 where there is none.</summary>
    public int BuyPrice => Offers.ElementAtOrDefault(0)?.Price ?? 0;
    public int BuyPrice2 => Offers.ElementAtOrDefault(1)?.Price ?? 0;

    /// <summary>Whether a machine of the catalogue has a record.</summary>
    public static bool Exists(SlotEntry entry) => typeof(SlotTheme).Assembly.GetManifestResourceInfo(Resource(entry)) is not null;

    /// <summary>Reads the record of a machine of the catalogue.</summary>
    public static SlotTheme Load(SlotEntry entry)
    {
        using var stream = typeof(SlotTheme).Assembly.GetManifestResourceStream(Resource(entry))
            ?? throw new FileNotFoundException($"There is no record of a machine \"{entry.Theme}\".");
        using var reader = new StreamReader(stream);
        return Parse(reader.ReadToEnd(), entry.Id);
    }

    /// <summary>Reads a record. Where several tiles share it, its "variants" hold under each one's id what that one changes.</summary>
    public static SlotTheme Parse(string json, string id = "")
    {
        var record = JsonNode.Parse(json, documentOptions: new() { CommentHandling = JsonCommentHandling.Skip }) as JsonObject
            ?? throw new FormatException("A machine's record is a JSON object.");
        if (record.Remove("variants", out var variants))
            Lay(record, variants?[id] as JsonObject);
        var theme = Read<SlotTheme>(record) with { Record = record };
        theme.Check();
        return theme;
    }

    /// <summary>
    /// Fills a text's quotations of the record: "[freeSpins.award]" gives "8, 12, 20", with ".keys" at its end what stands before these
    /// numbers, with ".least" and ".most" the smallest and largest of those.
    /// </summary>
    public string Quote(string text) => Quotation().Replace(text, match => Quoted(match.Groups[1].Value.Split('.'))
        ?? throw new FormatException($"A text quotes {match.Value}, which the record does not have."));

    /// <summary>The tuning of one kind of play: the house's values, the machine's, then those of the kind.</summary>
    public SlotClientData Tune(SlotPlay play)
    {
        var values = new JsonObject { ["visibleRow"] = Rows, ["bufferRow"] = 2 * HiddenRows, ["scatterId"] = FreeSpins?.Scatter ?? -1 };
        Lay(values, Tuning.GetValueOrDefault(SlotPlay.Base));
        Lay(values, play == SlotPlay.Turbo ? SlotClientData.Turbo : null);
        Lay(values, play == SlotPlay.Base ? null : Tuning.GetValueOrDefault(play));
        var tuning = Read<SlotClientData>(values);
        var reels = play == SlotPlay.Free ? ReelsOf(SubGameKeys.GAME_TYPE_FREE_BASIC) : Reels[SubGameKeys.GAME_TYPE_BASE];
        var awards = play == SlotPlay.Free ? FreeSpins?.Extra : FreeSpins?.Award;
        return tuning with
        {
            scatterNeeded = tuning.scatterNeeded > 0 ? tuning.scatterNeeded : awards is { Count: > 0 } ? awards.Keys.Min() : 3,
            listWildIds = tuning.listWildIds is [] ? [.. Wilds.Keys] : tuning.listWildIds,
            arrDummySymbol = tuning.arrDummySymbol is [] ? [.. reels.Select((reel, index) => reel.Dummies(index))] : tuning.arrDummySymbol,
        };
    }

    /// <summary>The machine's own settings in one kind of play, read into their record.</summary>
    public T Setting<T>(SlotPlay play = SlotPlay.Base)
    {
        var values = new JsonObject();
        Lay(values, Settings.GetValueOrDefault(SlotPlay.Base));
        Lay(values, Settings.GetValueOrDefault(play));
        return Read<T>(values);
    }

    /// <summary>The reels of a name; a game without reels of its own turns those of the base game.</summary>
    public SlotReel[] ReelsOf(string name) => Reels.GetValueOrDefault(name) ?? Reels[SubGameKeys.GAME_TYPE_BASE];

    /// <summary>Whether a symbol lands in the base game; others come with a feature.</summary>
    public bool IsBasic(int id) => Reels[SubGameKeys.GAME_TYPE_BASE].Any(reel => reel.Has(id));

    /// <summary>Reads a machine's own values, such as its <see cref="Features"/>, into their record.</summary>
    public static T Read<T>(JsonObject values) =>
        values.Deserialize<T>(Json) ?? throw new FormatException($"{typeof(T).Name} came as null.");

    // A weight for a symbol that does not exist would only show once it lands.
    private void Check()
    {
        Known("pays", Pays.Keys);
        Known("wilds", Wilds.Keys);
        Known("freeSpins", FreeSpins is { } rules ? [rules.Scatter] : []);
        foreach (var (name, reels) in Reels)
            foreach (var reel in reels)
                Known($"reels.{name}", [.. reel.Strip ?? [], .. reel.Weights?.Keys.ToArray() ?? [], .. reel.Single?.Keys.ToArray() ?? []]);
        foreach (var (name, multipliers) in Multipliers)
            Known($"multipliers.{name}", multipliers.Keys);

        void Known(string place, IEnumerable<int> ids)
        {
            foreach (var id in ids)
                if (!Symbols.ContainsKey(id))
                    throw new FormatException($"The record's \"{place}\" names symbol {id}, which its \"symbols\" lack.");
        }
    }

    private string? Quoted(ReadOnlySpan<string> path)
    {
        JsonNode? node = Record;
        foreach (var step in path)
            switch (node)
            {
                case JsonArray list when int.TryParse(step, out var place): node = list.ElementAtOrDefault(place); break;
                case JsonObject table when table.ContainsKey(step): node = table[step]; break;
                case JsonObject table when step == "keys": return string.Join(", ", table.Select(entry => entry.Key));
                case JsonObject table when step == "least": return $"{table.Min(entry => int.Parse(entry.Key))}";
                case JsonObject table when step == "most": return $"{table.Max(entry => int.Parse(entry.Key))}";
                default: return null;
            }
        return node is JsonObject values ? string.Join(", ", values.Select(entry => entry.Value)) : node?.ToString();
    }

    [GeneratedRegex(@"\[([a-z]\w*(?:\.\w+)+)\]")]
    private static partial Regex Quotation();

    private static string Resource(SlotEntry entry) => $"machines/{entry.Theme}";

    // Objects are changed name by name, everything else is replaced.
    private static void Lay(JsonObject values, JsonObject? changes)
    {
        foreach (var (name, change) in changes ?? [])
            if (values[name] is JsonObject inner && change is JsonObject innerChanges)
                Lay(inner, innerChanges);
            else
                values[name] = change?.DeepClone();
    }
}
