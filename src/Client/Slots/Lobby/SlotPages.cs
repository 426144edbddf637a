namespace Client.Slots.Lobby;

/// <summary>Where slot machines are served as web pages. The game comes without such a place.</summary>
public sealed class SlotPages
{
    public string Address { get; init; } = "";

    /// <summary>The place for the accounts of <see cref="Developers"/>.</summary>
    public string DeveloperAddress { get; init; } = "";

    public IReadOnlyList<string> Developers { get; init; } = [];
}
