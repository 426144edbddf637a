namespace Client.DevScenes;

/// <summary>The pages of the girls with every state that a date, a costume and an ownership can have.</summary>
public sealed class TestDating : DevScene
{
    public TestDating()
    {
        View.X = 0;
        View.Add(new LobbySceneControl());
        var store = WebServerData.GetInstance();
        store.shopDatas.Init(new()
        {
            [Consts.PRD_CATEGORY_GIRLCHAR] = new()
            {
                ["g_girl_gcr03"] = new P_Product { name = "지안", price = "RUBY:400", opts = new() { ["PRODUCT"] = "GIRLCHAR:GCR03*30" } },
                ["PGC_CTEGCR00S"] = new P_Product { name = "설날 설빔", price = "RUBY:180", opts = new() { ["PRODUCT"] = "GIRLCHAR:GCR00*30,COSTUME:CTEGCR00S" } },
            },
        });
        store.girlCharData.Init(new() { ["GCR00"] = new P_GirlChar { costume = "CTEGCR00B" }, ["GCR01"] = new P_GirlChar { leftSec = 2_000_000, costume = "CTEGCR01A" }, ["GCR02"] = new P_GirlChar { leftSec = 8, costume = "CTEGCR02A" } });
        store.costumeData.Init(new() { ["CTEGCR00A"] = new P_Costume(), ["CTEGCR00B"] = new P_Costume(), ["CTEGCR01A"] = new P_Costume(), ["CTEGCR02A"] = new P_Costume() }, true);
        store.datingData.Init(new() { ["DTGCR002"] = new P_Dating { prog = 55, rcvd = 1 }, ["DTGCR003"] = new P_Dating { prog = 55 }, ["DTGCR004"] = new P_Dating { prog = 55 }, ["DTGCR012"] = new P_Dating { prog = 4 } });
        store.settingData.Init(new() { ["GIRLCHAR"] = "GCR00" });
    }

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_list", "All girls", () => Go("SceneDatingList")),
        .. TableManager.GetInstance().TABLE_GIRL.Select(girl => new DevRow("btn_" + girl.ID, girl.NAME ?? "", () => Show(girl.ID, "SceneDating"))),
        new("btn_reward", "A reward", () => ((SceneDatingResult)Show("GCR00", "SceneDatingResult")).Init("CTEGCR00C", 200_000_000)),
        .. DatingManager.GetRowDatas("GCR00").Select((date, place) => new DevRow($"btn_story{place + 1}", $"Story {place + 1}", () => ((SceneDatingResult)Show("GCR00", "SceneDatingResult")).Init(date.COSTUME!, 0))),
        new("btn_fill", "Full view", () => ((SceneDatingFillView)Show("GCR00", "SceneDatingFillView")).SetGirlID("GCR00", "")),
    ];

    // The lobby itself would ask for a server.
    protected override void OnStart() => Go("SceneDatingList");

    private static Node Go(string page) => GameSceneManager.GetInstance().Go(page)!;

    private static Node Show(string id_girl, string page)
    {
        DatingManager.GetInstance().select = new(id_girl, WebServerData.GetInstance().girlCharData.dic.GetValueOrDefault(id_girl));
        return Go(page);
    }
}
