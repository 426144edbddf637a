namespace Server;

/// <summary>Draws what lies in a lucky box. The table of odds is the one that players read.</summary>
internal sealed class LuckyBoxes(ServerContext context)
{
    // Ten draws bring one more as a present.
    private const int ManyDraws = 11;

    private readonly Random chance = context.Chance("lucky boxes");
    private readonly Lottery lottery = new(context.Tables, "luckybox");

    /// <summary>One result for each draw of a product, "BOX_KIND".</summary>
    public List<string> Draw(string product)
    {
        var (box, kind) = product.Split('_') is [var first, var second]
            ? (first, second)
            : throw new FormatException($"\"{product}\" is no lucky box.");
        var draws = kind == "11" ? ManyDraws : 1;
        lock (chance)
            return [.. Enumerable.Range(1, draws).Select(draw => lottery.Draw(box, chance) + (draw == ManyDraws ? "@FREE" : ""))];
    }
}
