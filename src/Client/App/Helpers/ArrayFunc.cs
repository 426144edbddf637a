namespace Client;

/// <summary>Lists for games that are only shown; no real hand is dealt by them.</summary>
public static class ArrayFunc
{
    /// <summary>0, 1, … up to n - 1.</summary>
    public static List<int> Range(int n) => [.. Enumerable.Range(0, Math.Max(n, 0))];

    /// <summary>Mixes a list in place: from the end, each entry changes places with any other.</summary>
    public static void Shuffle<T>(IList<T> list)
    {
        for (var place = list.Count - 1; place > 0; place--)
        {
            var other = App.Current.Random.Next(list.Count);
            (list[place], list[other]) = (list[other], list[place]);
        }
    }
}
