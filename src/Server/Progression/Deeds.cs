namespace Server;

/// <summary>
/// What missions and events count besides rounds: "AD" for a free refill, "EVENT" for a turn of the wheel, "DATING" for a completed date
/// and so on.
/// </summary>
/// <remarks>Remembered under the name "deeds".</remarks>
internal sealed class Deeds
{
    public Dictionary<string, long> Ever = [];

    /// <summary>The same by day, for the last days only.</summary>
    public Dictionary<string, Dictionary<string, long>> Days = [];

    /// <summary>Notes that the player has done something. Call it wherever it happens.</summary>
    public static void Note(ServerContext context, WebCall call, string deed)
    {
        var deeds = call.Read<Deeds>("deeds");
        var today = Calendar.Name(Calendar.Today(context));
        deeds.Ever[deed] = deeds.Ever.GetValueOrDefault(deed) + 1;
        if (!deeds.Days.TryGetValue(today, out var day))
            deeds.Days[today] = day = [];
        day[deed] = day.GetValueOrDefault(deed) + 1;
        var week = Calendar.Name(Calendar.Week(context));
        foreach (var old in deeds.Days.Keys.Where(name => string.CompareOrdinal(name, week) < 0).ToList())
            deeds.Days.Remove(old);
        call.Write("deeds", deeds);
    }

    /// <summary>How often the player did it since the beginning of a day of this week.</summary>
    public long Since(DateTimeOffset day, string deed) =>
        Days.Where(entry => string.CompareOrdinal(entry.Key, Calendar.Name(day)) >= 0).Sum(entry => entry.Value.GetValueOrDefault(deed));
}
