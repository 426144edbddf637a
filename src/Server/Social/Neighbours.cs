namespace Server;

/// <summary>The people who live on the server: one meets them at tables, and they can be friends.</summary>
public sealed class Neighbours(GameTables tables)
{
    private readonly Dictionary<string, Neighbour> people =
        tables.Read<BotPerson>("table_players").Select(person => new Neighbour(person, tables)).ToDictionary(person => person.Id);

    public IReadOnlyCollection<Neighbour> All => people.Values;

    /// <summary>One of them by his player id, or null for anybody else.</summary>
    public Neighbour? Find(string id) => people.GetValueOrDefault(id);
}
