/*
 * Shows the jackpot page and feeds it made-up results through its static SetData, 200 wins at
 * first and then 0, 1 or 200 by button.
 */
namespace Client.DevScenes;

/// <summary>The jackpot's page with a list of any length.</summary>
public sealed class TestJackpot : DevScene
{
    private static readonly string[] Names = ["달빛에이스", "서울갈매기", "가나다라마바사아", "W"];

    public TestJackpot()
    {
        View.X = 0;
        View.Add(new SceneJackpot());
        Show(200);
    }

    protected override IEnumerable<DevRow> Rows() => [.. new[] { 0, 1, 200 }.Select(count => new DevRow($"btn_{count}", $"{count} wins", () => Show(count)))];

    /// <summary>
    /// The amounts fall with the place by whole division: 9,999,999,999,999, then
    /// 4,999,999,999,999.
    /// </summary>
    private static void Show(int count) => SceneJackpot.SetData(new()
    {
        ydChip = 9_999_999_999_999,
        ydPlayer = count,
        topRank = [.. Enumerable.Range(0, count).Select(place => new P_Jackpot { gameType = place % 2, winNicks = Names[place % 4], secNicks = string.Join(',', Names.Skip(place % 3).Take(2)), chip = 9_999_999_999_999 / (place + 1) })],
        ydRank = [],
    });
}
