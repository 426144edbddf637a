namespace Client.Net;

/// <summary>The girls that the player owns.</summary>
public sealed class GirlCharData : StateMap<P_GirlChar>
{
    public Dictionary<string, P_GirlChar> dic => Map;

    /// <summary>When the girls' times were told, in real seconds since the start.</summary>
    public double GetReceivedTime() => Received;

    public bool IsGirlChar(string id_girl) => dic.ContainsKey(id_girl);

    protected override long LeftOf(P_GirlChar value) => value.leftSec;
}

/// <summary>How far each dating step is.</summary>
public sealed class DatingData : StateMap<P_Dating>
{
    public Dictionary<string, P_Dating> dic => Map;
}
