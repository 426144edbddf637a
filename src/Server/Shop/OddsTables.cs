using System.Globalization;
using System.Net;
using System.Text;
using System.Text.RegularExpressions;

namespace Server;

/// <summary>
/// Writes the odds into the web pages that tell them, from the tables by which
/// prizes are drawn: <c>&lt;odds table="luckybox" kind="NORMAL"/&gt;</c>.
/// </summary>
internal sealed partial class OddsTables(GameTables tables)
{
    /// <summary>The page with every mark replaced by its table.</summary>
    public string Fill(string page) => Mark().Replace(page, mark => Table(new Lottery(tables, mark.Groups[1].Value)[mark.Groups[2].Value]));

    private string Table(IEnumerable<Lottery.Row> prizes)
    {
        var rows = prizes.ToList();
        double sum = rows.Sum(row => row.WEIGHT);
        var html = new StringBuilder("<table><tr><th>당첨 내용</th><th>확률</th></tr>");
        foreach (var row in rows.OrderByDescending(row => row.WEIGHT))
            html.Append(CultureInfo.InvariantCulture,
                $"<tr><td>{WebUtility.HtmlEncode(Name(row.REWARD))}</td><td>{100 * row.WEIGHT / sum:0.00##}%</td></tr>");
        return html.Append("</table>").ToString();
    }

    private string Name(string reward)
    {
        if (reward.Split(':', '*') is not ["AVATAR", var id, var days])
            return Reward.Describe(reward);
        return $"아바타 {tables.Avatars.FirstOrDefault(row => row.ID == id)?.NAME} ({days}일)";
    }

    [GeneratedRegex("""<odds table="(\w+)" kind="(\w+)"/>""")]
    private static partial Regex Mark();
}
