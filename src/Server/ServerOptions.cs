using System.Net;

namespace Server;

/// <summary>How one local server runs. The defaults suit tests: no waiting, nothing kept.</summary>
public sealed record ServerOptions
{
    /// <summary>The options of a game that is played: accounts are kept, and the server's people are about.</summary>
    public static ServerOptions ForPlay(string content, string data) => new()
    {
        Content = content,
        Data = data,
        TestSignIn = false,
        SlotGuests = true,
        Company = true,
        NewPlayersAMinute = 10,
        Paced = true,
    };

    /// <summary>The folder of content: tables, texts, machines.</summary>
    public required string Content { get; init; }
    /// <summary>The folder in which accounts are kept; none keeps them in memory.</summary>
    public string? Data { get; init; }
    /// <summary>The port of the web address; 0 takes a free one.</summary>
    public int Port { get; init; }
    /// <summary>
    /// Games of other programs play here too. It speaks HTTPS, so that they notice when another server has taken its port.
    /// </summary>
    public bool IsShared { get; init; }
    /// <summary>Makes chance repeatable; without one nobody can foresee it.</summary>
    public int? Seed { get; init; }
    /// <summary>
    /// How long an answer is held back, from and to, as over a slow network: for tests and films. The way into the lobby is never held up.
    /// </summary>
    public (TimeSpan From, TimeSpan To) Latency { get; init; }
    /// <summary>The share of answers, 0 to 1, that get lost after their request was carried out.</summary>
    public double DroppedAnswers { get; init; }
    /// <summary>How far the server's clock is ahead.</summary>
    public TimeSpan ClockOffset { get; init; }
    /// <summary>The clock; tests give one of their own.</summary>
    public TimeProvider Time { get; init; } = TimeProvider.System;
    /// <summary>Developer mode: requests may force results.</summary>
    public bool Developer { get; init; }
    /// <summary>Other people play the slot machines too, and their great wins are news.</summary>
    public bool SlotGuests { get; init; }
    /// <summary>Slot machines outside the catalogue, by their ids.</summary>
    public IReadOnlyDictionary<string, SlotMachine>? FurtherMachines { get; init; }
    /// <summary>The server's people invite players, follow their links and win the jackpot now and then.</summary>
    public bool Company { get; init; }
    /// <summary>
    /// Within a minute each user of this machine may bring so many new players; who has played before always gets in.
    /// </summary>
    public int NewPlayersAMinute { get; init; } = int.MaxValue;
    /// <summary>
    /// Names the user of this machine whose program is at the first end of a connection, from there to the server's; empty when unknown.
    /// </summary>
    public Func<IPEndPoint, IPEndPoint, string> UserOf { get; init; } = MachineUser.Of;
    /// <summary>Nobody is served faster than people play; only a developer lets time run faster.</summary>
    public bool Paced { get => field && !Developer; init; }
    /// <summary>A bare name signs in, from this machine: for tests. Developer mode allows that too.</summary>
    public bool TestSignIn { get; init; } = true;
    /// <summary>Whether a name is enough to sign in, here or at the provider's page.</summary>
    internal bool TakesNames => Developer || TestSignIn;
    /// <summary>Nobody plays before he has been checked to be an adult.</summary>
    public bool CheckAdults { get; init; }
    /// <summary>What a sign-in through a browser must give the provider as its client secret.</summary>
    public string ProviderSecret { get; init; } = "";
    /// <summary>The oldest client that may still play.</summary>
    public Version OldestClient { get; init; } = new(0, 0);
    /// <summary>Closed for maintenance: this text is all that players get.</summary>
    public string? Closed { get; init; }
    /// <summary>Takes one line for each thing that went wrong.</summary>
    public Action<string> Log { get; init; } = Console.Error.WriteLine;
}
