namespace Client.DevScenes;

/// <summary>Which sample <see cref="TestCode_ToC_LOBBY"/> hands out.</summary>
public enum E_TESTJSON { NONE, OFFER_PRODUCT, ATTENDANCE }

/// <summary>Keeps two sample replies of the lobby as the server writes them, and hands out the chosen one.</summary>
public sealed class TestCode_ToC_LOBBY : cSingletonObject<TestCode_ToC_LOBBY>
{
    /// <summary>A reply that brings an offer.</summary>
    public string offerProduct { get; set; } = "";

    /// <summary>A reply that brings the attendance.</summary>
    public string attendance { get; set; } = "";

    public E_TESTJSON testJson { get; set; }

    public string GetLobbyJson() => testJson switch
    {
        E_TESTJSON.OFFER_PRODUCT => offerProduct,
        E_TESTJSON.ATTENDANCE => attendance,
        _ => "",
    };
}
