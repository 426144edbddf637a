namespace Server;

/// <summary>How experience becomes a level, 1 to 50.</summary>
public static class Level
{
    /// <summary>The highest level.</summary>
    public const int Last = 50;

    /// <summary>The experience with which a level begins: 0, 100, 300, 600 and so on.</summary>
    public static long Begin(int level) => 50L * level * (level - 1);

    /// <summary>The level that this much experience gives.</summary>
    public static int Of(long experience)
    {
        var level = 1;
        while (level < Last && experience >= Begin(level + 1))
            level++;
        return level;
    }
}
