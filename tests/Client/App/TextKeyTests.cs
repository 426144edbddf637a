/*
 * Searches the client's sources for text keys written as literals and checks that each is in the
 * first column of lang.csv.
 */
using System.Text.RegularExpressions;

namespace Tests;

public partial class TextKeyTests
{
    /// <summary>
    /// The lookahead leaves out a literal followed by " +", as in GetStr("name_" + id), since that
    /// is only part of a key.
    /// </summary>
    [GeneratedRegex("""(?:GetStr\(|Message = |Toast = )"([a-z0-9_]+)"(?! \+)""", RegexOptions.IgnoreCase)]
    private static partial Regex Asked();

    [Fact]
    public void EveryTextThatTheGameAsksForExists()
    {
        var content = new Content().Root;
        var texts = CSVParser.Parser(File.ReadAllText(Path.Combine(content, "lang.csv"))).Select(row => row[0]).ToHashSet();
        var asked = Directory.EnumerateFiles(Path.Combine(content, "..", "src", "Client"), "*.cs", SearchOption.AllDirectories)
            .SelectMany(file => Asked().Matches(File.ReadAllText(file))).Select(match => match.Groups[1].Value).Distinct().ToList();
        // Guards the check below, which would also pass if the pattern matched nothing.
        Assert.Contains("store_url_aos", asked);
        Assert.Equal([], asked.Except(texts));
    }
}
