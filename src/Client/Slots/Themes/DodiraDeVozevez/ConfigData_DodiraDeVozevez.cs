namespace Client.Slots.DodiraDeVozevez;

/// <summary>The pace of heat free spins, whose reels turn for as long as wilds flare up.</summary>
public sealed record ConfigData_DodiraDeVozevez
{
    public int free_wild_depth { get; init; } = 400;
    public float[] reelVelocity { get; init; } = [];
    public float[] reelDuration { get; init; } = [];
    public float wild_show_min_time { get; init; } = 0.5f;
    public float wild_show_max_time { get; init; } = 0.7f;
    public float wild_between_min_time { get; init; } = 0.5f;
    public float wild_between_max_time { get; init; } = 0.7f;

    /// <summary>The delay before the first wild of this spin.</summary>
    public float GetAppearTime { get; private set; }

    /// <summary>The gap between its wilds.</summary>
    public float GetBetweenTime { get; private set; }

    public float GetHeatChiliWildShowTime() => GetAppearTime = Between(wild_show_min_time, wild_show_max_time);

    public float GetHeatChiliWildBetweenTime() => GetBetweenTime = Between(wild_between_min_time, wild_between_max_time);

    public float GetReelDuration(int index) => reelDuration.Take(index + 1).Sum();

    private static float Between(float least, float most) => float.Lerp(least, most, App.Current.Random.NextSingle());
}
