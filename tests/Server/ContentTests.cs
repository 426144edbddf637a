/*
 * Checks the content directory against itself: ids, text keys and limits in the JSON tables are
 * compared with each other and with the texts of lang.csv, which are loaded once and shared by the
 * tests. The client's sources are searched too, for the text keys that they ask for. Where only a
 * running server can answer, for pages and the invitation, a test starts a local one and asks it
 * over HTTP.
 */
using System.Net;
using System.Text.RegularExpressions;
using Server;

namespace Tests;

/// <summary>The data tables name each other, texts and pages: every name must lead somewhere.</summary>
public class ContentTests
{
    /// <summary>
    /// Must stay above texts, because static fields are initialised in the order in which they are
    /// written and texts needs this path. A key that occurs twice in lang.csv makes ToDictionary
    /// throw, which fails the whole class.
    /// </summary>
    private static readonly string content = new Content().Root;
    private static readonly Dictionary<string, string> texts =
        CSVParser.Parser(File.ReadAllText(Path.Combine(content, "lang.csv"))).ToDictionary(row => row[0], row => row[1]);

    /// <summary>
    /// The file is found by the name of the enum member, so renaming a member means renaming its
    /// JSON file.
    /// </summary>
    private static List<T> Rows<T>(TableFileName table) =>
        TableText.Read<T>(File.ReadAllText(Path.Combine(content, "tables", table + ".json")));

    [Fact]
    public void EveryNameInATableLeadsSomewhere()
    {
        var girls = Rows<TableRowGirl>(TableFileName.data_client_girlchar_item).ToDictionary(girl => girl.ID);
        var costumes = Rows<TableRowCostumeItem>(TableFileName.data_client_costume_item).ToDictionary(costume => costume.ID);
        var steps = Rows<TableRowDating>(TableFileName.data_client_dating);
        // Assert.All passes on an empty list, so the counts prove that there were rows to check.
        // Whoever adds a girl, costume or step must change them.
        Assert.Equal((4, 28, 24), (girls.Count, costumes.Count, steps.Count));

        Assert.All(girls.Values, girl => Assert.Contains(girl.PROFILE!, texts));
        Assert.All(costumes.Values, costume => Assert.True(girls.ContainsKey(costume.GIRLCHAR!) && texts.ContainsKey(costume.NAME!)));
        Assert.All(steps, step => Assert.True(texts.ContainsKey(step.NAME!) && texts.ContainsKey(step.MISSION_TYPE!)
            && texts.ContainsKey(step.MISSION_EXPANATION!)));
        // A girl's regular costumes stand in the order of the steps that they reward.
        foreach (var girl in girls.Keys)
            Assert.Equal(costumes.Values.Where(costume => costume.GIRLCHAR == girl && costume.SPECIAL != "Y").Select(costume => costume.ID),
                steps.Where(step => step.GIRLCHAR == girl).Select(step => step.COSTUME));

        // A line is found again by its place.
        Assert.All(Rows<TableRowGirlText>(TableFileName.data_client_girlchar_text).Select((line, place) => (line, place)), entry =>
            Assert.True(entry.line.ID == entry.place && girls.ContainsKey(entry.line.ID_GIRL!)
                && costumes.ContainsKey(entry.line.ID_COSTUME ?? "CTEGCR00A")));
        // The ids must be "1", "2" and so on up to Level.Last, without a gap and in this order.
        Assert.Equal(Enumerable.Range(1, Level.Last).Select(level => $"{level}"),
            Rows<TableLevelReward>(TableFileName.data_client_exp_level).Select(row => row.ID));
    }

    [Fact]
    public void ChannelsCanBeEnteredAndSayTheirRules()
    {
        var channels = Rows<TableRowChannel>(TableFileName.data_client_channel);
        Assert.Distinct(channels.Select(channel => channel.ID));
        Assert.All(channels, channel =>
        {
            // Keys of texts are compared by case, so the name is lowered first: Game "AB" with RT
            // "C" needs the text rule_ab_c.
            Assert.Contains($"rule_{channel.Game}_{channel.RT}".ToLowerInvariant(), texts);
            Assert.True(!channel.HasMaximum || channel.MIN < channel.MAX, channel.ID);
            // An empty piece, as after a trailing comma, fails too, since long.Parse throws on it.
            Assert.All(channel.SB!.Split(','), bet => Assert.True(long.Parse(bet) > 0));
        });
    }

    [Fact]
    public void ProductsSayOnlyWhatIsUnderstood()
    {
        var shop = TableText.Read<TableRowProduct>(File.ReadAllText(Path.Combine(content, "tables/shop.json")));
        // GetRawConstantValue throws on a field that is not a constant, so the public fields of
        // ProductOption must all be constant strings.
        var known = typeof(ProductOption).GetFields().Select(option => (string)option.GetRawConstantValue()!);
        Assert.Empty(shop.SelectMany(product => product.OPTS.Keys).Except(known));
        // A product without a condition is counted as DAILY and passes.
        Assert.Empty(shop.Select(product => product.OPTS.GetValueOrDefault(ProductOption.CONDITION, "DAILY")).Except(["DAILY", "WEEKLY", "MONTHLY"]));
    }

    [Fact]
    public void TextsAreSortedAndTheirPlaceholdersCanBeFilled()
    {
        // The first row is exempt from the order. Ordinal compares character codes, so capitals
        // come before small letters whatever the culture.
        Assert.Equal(texts.Keys.Skip(1).Order(StringComparer.Ordinal), texts.Keys.Skip(1));
        // Four arguments fill {0} to {3}; a text with {4} or a single brace makes Format throw,
        // which fails the test.
        Assert.All(texts, text => string.Format(text.Value, 1, 2, 3, 4));
    }

    [Fact]
    public void EveryTextThatTheClientAsksForByNameExists()
    {
        var sources = Directory.EnumerateFiles(Path.Combine(content, "../src/Client"), "*.cs", SearchOption.AllDirectories)
            .Where(file => !file.Contains("/obj/"));
        // Only a literal key followed directly by a comma or bracket is found; one put together at
        // run time, as in GetStr("rule_" + game), is passed over.
        var asked = sources.SelectMany(file => Regex.Matches(File.ReadAllText(file), @"GetStr\(""(\w+)""[,)]"))
            .Select(match => match.Groups[1].Value);
        Assert.Empty(asked.Except(texts.Keys));
    }

    [Fact]
    public async Task EveryPageThatATextOrATableNamesIsServed()
    {
        using var server = LocalServerTests.Start();
        using var http = new HttpClient();
        var files = new[] { "lang.csv", nameof(TableFileName.data_client_url) + ".txt" };
        var served = string.Concat(await Task.WhenAll(files.Select(file => http.GetStringAsync(server.Context.AssetUrl + file))));
        var pages = Regex.Matches(served, @"http://[^\s"",]+").Select(match => match.Value).ToList();
        // The log address must be named, but is taken out so that it is not fetched as a page
        // below.
        Assert.True(pages.Remove(server.Address + "log/"));
        // Guards the loop against passing because too few addresses were found.
        Assert.True(pages.Count >= 17);
        foreach (var page in pages)
            Assert.Equal(HttpStatusCode.OK, (await http.GetAsync(page)).StatusCode);
    }

    [Theory]
    [InlineData(true, "--link")]
    [InlineData(false, "--serve")]
    public void AnInvitationTellsHowToJoinOrThatNobodyCan(bool shared, string command)
    {
        using var server = LocalServerTests.Start(options => options with { IsShared = shared });
        Assert.Contains(command, Web.Get(server.Address + "pages/invite").Text);
    }
}
