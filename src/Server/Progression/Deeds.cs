namespace Server;

/// <summary>
/// What missions and events count besides rounds: "AD" for a free refill,
/// "EVENT" for a turn of the wheel, "DATING" for a completed date and so on.
/// </summary>
/// <remarks>Remembered under the name "deeds".</remarks>
internal sealed class Deeds
{
    /// <summary>A week, and what a wrong clock may have put among it.</summary>
    private const int DaysKept = 12;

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
        if (deeds.Days.Count > DaysKept)
            deeds.Days.Remove(deeds.Days.Keys.First());
        call.Write("deeds", deeds);
    }

    /// <summary>How often the player did it from one day to another, within a week.</summary>
    public long Count(string deed, DateTimeOffset from, DateTimeOffset to) => Days
        .Where(day => string.CompareOrdinal(day.Key, Calendar.Name(from)) >= 0 && string.CompareOrdinal(day.Key, Calendar.Name(to)) <= 0)
        .Sum(day => day.Value.GetValueOrDefault(deed));
}
