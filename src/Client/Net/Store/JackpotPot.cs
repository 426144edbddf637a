namespace Client.Net;

/// <summary>The jackpot of the card tables, which all its displays share.</summary>
public sealed class JackpotPot
{
    public long money { get; set; }

    /// <summary>What lay in it before, while <see cref="OnChangeMoney"/> is raised.</summary>
    public long money_prev { get; set; }

    public Signal OnChangeMoney { get; } = new();

    public Signal<string> OnAddNotice { get; } = new();
}
