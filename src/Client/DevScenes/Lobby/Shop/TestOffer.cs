/*
 * Saves timed offers through SavePopupManager and drops them again, with EventButtonsGroup on
 * screen beside them. Four rows keep an offer, four more delete it by its id, and the last
 * releases the loaded content. The first two keep rows also fill and empty a node, so that many
 * nodes come and go along the way.
 */
using Client.Lobby.Progression;
using Client.Lobby.Shop;
using Client.Net;

namespace Client.DevScenes.Lobby.Shop;

/// <summary>Offers that the device keeps for a while, and a thousand nodes that come and go.</summary>
public sealed class TestOffer : DevScene
{
    // Type, kind, seconds, the names of both products, the name of their pictures.
    private static readonly (string Type, string Id, string Seconds, string Name, string Image)[] Offers =
    [
        ("PRDHEAL", "PRDHEAL", "7200", "메이드", "healing00"),
        ("PRDHEAL", "PRDHEAL#GIRLCHAR", "10", "힐링", "healing01"),
        ("PRDMADE", "PRDMADE", "10", "메이드", "Maid_goods00"),
        ("PRDMADE", "PRDMADE#GIRLCHAR", "10", "메이드", "Maid_goods01"),
    ];

    /// <summary>
    /// Holds nothing but the dummies, so clearing it leaves the rest of the view alone.
    /// </summary>
    private readonly Node _instances = new("instances");

    public TestOffer()
    {
        PlayAs("5555", $"{AssetHost}{StringUtil.GetShortVersion()}/");
        View.Add(_instances);
        View.Add(new EventButtonsGroup { Y = 100 });
    }

    /// <summary>
    /// The keep rows are btn1 to btn4 and the matching drop rows btn5 to btn8. Each press of the
    /// first adds a thousand nodes more; the second removes however many there are. The first offer
    /// lasts 7200 seconds, the others 10, short enough to watch them run out.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() =>
    [
        .. Offers.Select((offer, place) => new DevRow($"btn{place + 1}", $"Keep {offer.Id}", () =>
        {
            SavePopupManager.GetInstance().Create(Record(offer.Type, offer.Id, offer.Seconds, offer.Name, offer.Image));
            if (place == 0)
                for (var i = 0; i < 1000; i++) _instances.Add(new Node("dummy"));
            if (place == 1) _instances.Clear();
        })),
        .. Offers.Select((offer, place) =>
            new DevRow($"btn{place + 5}", $"Drop {offer.Id}", () => SavePopupManager.GetInstance().DeleteSavedPopup(offer.Id))),
        new("btn_unload", "Release content", AddressableManager.GetInstance().ReleaseAll),
    ];

    /// <summary>
    /// The type may repeat, but the POPUP_ID tells the offers apart and is what deletion goes by.
    /// Both products share one name and picture stem: healing00 gives
    /// /shop/event_healing00_slot_a.png and the same with slot_b.
    /// </summary>
    private static P_Popup Record(string type, string id, string seconds, string name, string image) => new()
    {
        type = type,
        options = new()
        {
            ["POPUP_ID"] = id, ["SAVE_SEC"] = seconds,
            ["PRD_ID_1"] = "g_ov_made_1", ["PRD_PRC_1"] = "KRW:11000", ["PRD_NAME_1"] = name + "1_TEST",
            ["PRD_IMG_1"] = $"/shop/event_{image}_slot_a.png",
            ["PRD_ID_2"] = "g_ov_made_2", ["PRD_PRC_2"] = "KRW:16000", ["PRD_NAME_2"] = name + "2_TEST",
            ["PRD_IMG_2"] = $"/shop/event_{image}_slot_b.png",
        },
    };
}
