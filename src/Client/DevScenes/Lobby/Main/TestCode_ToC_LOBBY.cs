namespace Client.DevScenes.Lobby;

/// <summary>Which sample <see cref="TestCode_ToC_LOBBY"/> hands out.</summary>
public enum E_TESTJSON { NONE, OFFER_PRODUCT, ATTENDANCE }

/// <summary>Keeps two sample replies of the lobby as the server writes them, and hands out the chosen one.</summary>
public sealed class TestCode_ToC_LOBBY : cSingletonObject<TestCode_ToC_LOBBY>
{
    /// <summary>A reply that brings an offer.</summary>
    public string offerProduct { get; set; } = """
        ToC_LOBBY|{"C_PopupList":[{"type":"PRDMADE","options":{"POPUP_ID":"PRDMADE","SAVE_SEC":"7200",
        "PRD_ID_1":"g_ov_made_1","PRD_PRC_1":"KRW:11000","PRD_NAME_1":"메이드1_TEST","PRD_IMG_1":"/shop/event_Maid_goods00_slot_a.png",
        "PRD_ID_2":"g_ov_made_2","PRD_PRC_2":"KRW:16000","PRD_NAME_2":"메이드2_TEST","PRD_IMG_2":"/shop/event_Maid_goods00_slot_b.png"}}]}
        """;

    /// <summary>A reply that brings the attendance.</summary>
    public string attendance { get; set; } = """
        ToC_LOBBY|{"C_EventData":{"EVT_ATTENDANCE":{"DAYS":"3","FEVER":"3","POPUP":"Y",
        "REWARDS":"D1=CHIP:750000000&D2=CHIP:750000000&D3=CHIP:800000000&D4=CHIP:800000000&D5=CHIP:5000000000"}}}
        """;

    public E_TESTJSON testJson { get; set; }

    public string GetLobbyJson() => testJson switch
    {
        E_TESTJSON.OFFER_PRODUCT => offerProduct,
        E_TESTJSON.ATTENDANCE => attendance,
        _ => "",
    };
}
