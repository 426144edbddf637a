/*
 * Keeps the client's layers apart by searching its sources for names that a folder must not know.
 * Each row gives a folder and the namespaces it may use. Reflection on the client's assembly
 * yields the other namespaces and the public type names, and one pattern built from these must
 * match nowhere in that folder.
 */
using System.Text.RegularExpressions;

namespace Tests;

public class HouseTests
{
    private static readonly string Sources = Path.Combine(new Content().Root, "..", "src", "Client");

    [Theory]
    [InlineData("App", "")]
    [InlineData("Net", "Net")]
    [InlineData("Ui", "Net Ui")]
    [InlineData("Slots/Framework", "Net Ui Slots")]
    [InlineData("Slots/Themes", @"Net Ui Slots Slots\.(?!Lobby)\w+")]
    [InlineData("Tables/Common", "Net Ui Tables")]
    [InlineData("Tables/Emoticons", "Net Ui Tables")]
    public void TheGroundKnowsNoFeature(string folder, string known)
    {
        var all = typeof(Client.IFeature).Assembly.GetTypes();
        var spaces = all.Select(type => type.Namespace).OfType<string>().Distinct();
        // For "Net Ui" the pattern allows Client.Net and Client.Ui, while an empty list leaves no
        // namespace allowed.
        var unknown = spaces.Where(space => space.StartsWith("Client."))
            .Where(space => !Regex.IsMatch(space, $@"^Client\.({known.Replace(' ', '|')})(\.Varnel|\.ZOLT)?$"))
            .Select(space => space["Client.".Length..]);
        // Besides a using, a type can be named with its namespace, from which "Client." may be left out.
        var names = string.Join('|', unknown.Select(Regex.Escape));
        // A generic type is called Name`1 by reflection, so the part from the backtick on is cut
        // off.
        var types = string.Join('|', all.Where(type => type.IsPublic).Select(type => type.Name.Split('`')[0]));
        var arrow = new Regex($@"using Client\.({names});|(?<![\w.])(Client\.)?({names})\.({types})\b");

        Assert.Empty(
            from file in Directory.EnumerateFiles(Path.Combine(Sources, folder), "*.cs", SearchOption.AllDirectories)
            from match in arrow.Matches(File.ReadAllText(file))
            select $"{Path.GetFileName(file)}: {match.Value}");
    }
}
