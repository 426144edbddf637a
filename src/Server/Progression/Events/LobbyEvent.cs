using System.Globalization;

namespace Server;

/// <summary>An event of the lobby: what the player sees of it, and what he takes.</summary>
internal abstract class LobbyEvent(ServerContext context)
{
    protected ServerContext Context { get; } = context;

    /// <summary>The ids that it may have. Its banners are shown only while it runs.</summary>
    public abstract IReadOnlyCollection<string> Ids { get; }

    /// <summary>The state of what runs now, by id.</summary>
    public abstract IEnumerable<(string Id, P_Event State)> Show(WebCall call);

    /// <summary>Lets happen what has become due since the player's last lobby, and tells him.</summary>
    public virtual void Greet(WebCall call, ToC_LOBBY reply) { }

    /// <summary>The ids of what has nothing more to give to this player, and leaves his lobby.</summary>
    public virtual IEnumerable<string> Finished(WebCall call) => [];

    /// <summary>Gives what the player asks for, or refuses.</summary>
    /// <param name="value">What exactly, as the event's state names it.</param>
    public abstract void Take(WebCall call, string id, string value);

    /// <summary>The name under which this week's part of the event is remembered; a new week begins with nothing.</summary>
    protected string Week(string name) => $"{name} {Calendar.Name(Calendar.Week(Context))}";

    protected static string Text(long number) => number.ToString(CultureInfo.InvariantCulture);

    protected static long Number(string text) => long.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;

    protected static WebError Ended => new("이미 종료된 이벤트입니다.");

    protected static WebError NotYet => new("아직 받으실 수 없는 보상입니다.");

    protected static WebError Taken => new("이미 받은 보상입니다.");
}
