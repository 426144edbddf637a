/*
 * Fills the stores for girls, costumes, dates, shop and settings with samples and moves through
 * the girls' pages with them. The constructor loads the stores, and OnStart opens the list and
 * adds handlers that do the server's part when a reward is taken or a costume chosen. The rows
 * replace whole stores, change the selected step or jump to a page. Changes to a date or a girl
 * end in an Init of the store concerned.
 */
using Client.Lobby.Girls;
using Client.Net;

namespace Client.DevScenes;

/// <summary>The pages of the girls with every state that a date, a costume and an ownership can have.</summary>
[Feature("Lobby")]
public sealed class TestDating : DevScene
{
    /// <summary>
    /// In seconds, a little under 988 days.
    /// </summary>
    private const long Years = 85_336_000;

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
        // GCR00 has no time set, GCR01 has about 23 days, and GCR02 runs out after 8 seconds, soon
        // enough to watch. GCR03 is left out, so she appears as not owned, with a product in the
        // shop.
        store.girlCharData.Init(new() { ["GCR00"] = new P_GirlChar { costume = "CTEGCR00B" }, ["GCR01"] = new P_GirlChar { leftSec = 2_000_000, costume = "CTEGCR01A" }, ["GCR02"] = new P_GirlChar { leftSec = 8, costume = "CTEGCR02A" } });
        store.costumeData.Init(new() { ["CTEGCR00A"] = new P_Costume(), ["CTEGCR00B"] = new P_Costume(), ["CTEGCR01A"] = new P_Costume(), ["CTEGCR02A"] = new P_Costume() }, true);
        // Three steps share a progress of 55, but only DTGCR002 has its reward taken.
        store.datingData.Init(new() { ["DTGCR002"] = new P_Dating { prog = 55, rcvd = 1 }, ["DTGCR003"] = new P_Dating { prog = 55 }, ["DTGCR004"] = new P_Dating { prog = 55 }, ["DTGCR012"] = new P_Dating { prog = 4 } });
        store.settingData.Init(new() { ["GIRLCHAR"] = "GCR00" });
    }

    private static WebServerData Store => WebServerData.GetInstance();

    /// <summary>
    /// Looked up afresh at each use. It needs the dating page to be registered with
    /// GameSceneManager and throws otherwise.
    /// </summary>
    private static UIDatingInventory Inventory => GameSceneManager.GetInstance().Get(Consts.SCENE_DATING)!.All<UIDatingInventory>().First();

    /// <summary>
    /// The result and full view rows go to the page first and call its Init or SetGirlID after, as
    /// Show returns the page itself. The story rows give a costume and 0 chips; the reward row
    /// gives both a costume and 200,000,000.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_test1", "All four owned", AllOwned),
        new("btn_test2", "Running out", RunningOut),
        new("btn_test3", "Nobody owned", () => Store.girlCharData.Init([])),
        new("btn_skip_pay", "Reach the goal", () => ChangeStep((step, goal) => step.prog = goal)),
        new("btn_list", "All girls", () => Go(Consts.SCENE_DATINGLIST)),
        .. TableManager.GetInstance().TABLE_GIRL.Select(girl =>
            new DevRow("btn_" + girl.ID, girl.NAME ?? "", () => Show(girl.ID, Consts.SCENE_DATING))),
        new("btn_reward", "A reward", () => ((SceneDatingResult)Show("GCR00", Consts.SCENE_DATING_RESULT)).Init("CTEGCR00C", 200_000_000)),
        .. DatingManager.GetRowDatas("GCR00").Select((date, place) => new DevRow($"btn_story{place + 1}", $"Story {place + 1}",
            () => ((SceneDatingResult)Show("GCR00", Consts.SCENE_DATING_RESULT)).Init(date.COSTUME!, 0))),
        new("btn_fill", "Full view", () => ((SceneDatingFillView)Show("GCR00", Consts.SCENE_DATING_FILLVIEW)).SetGirlID("GCR00", "")),
    ];

    // The lobby itself would ask for a server.
    protected override void OnStart()
    {
        Go(Consts.SCENE_DATINGLIST);
        // In the server's place.
        Inventory.Find("panel/btn_get")!.Clicked += () => ChangeStep((step, _) => step.rcvd = 1);
        // Added to whatever the button already does, not put in its place.
        Inventory.Find("panel/btn_select")!.Clicked += Wear;
    }

    private static void AllOwned()
    {
        // The times cover the range of the display: hundreds of days, nearly three days for GCR02,
        // under fifteen hours for GCR03.
        Own(("GCR00", Years), ("GCR01", Years), ("GCR02", 253_360), ("GCR03", 53_360));
        // Girl and step, the share of its goal that is reached, and whether its reward is taken.
        (string Step, double Share, int Taken)[] steps =
            [("002", 1, 1), ("012", 1, 1), ("013", 1, 0), ("022", 1, 1), ("023", 1, 1), ("024", 0.1, 0), ("032", 1, 0), ("033", 0.4, 0)];
        var goals = TableManager.GetInstance().TABLE_DATING.ToDictionary(row => row.ID, row => row.GOAL);
        // A share of 0.1 of a goal of 500 would give 50, with fractions cut off. Each step must be
        // in TABLE_DATING, or the lookup of its goal throws.
        Store.datingData.Init(steps.ToDictionary(
            step => "DTGCR" + step.Step,
            step => new P_Dating { prog = (long)(goals["DTGCR" + step.Step] * step.Share), rcvd = step.Taken }));
    }

    private static void RunningOut()
    {
        // GCR01 has ten seconds left, the next two are already below zero, and GCR00 is not in the
        // store at all.
        Own(("GCR01", 10), ("GCR02", -1), ("GCR03", -1));
        Store.datingData.Init(new() { ["DTGCR012"] = new P_Dating() });
    }

    private static void Own(params (string Id, long Seconds)[] girls) =>
        Store.girlCharData.Init(girls.ToDictionary(girl => girl.Id, girl => new P_GirlChar { leftSec = girl.Seconds }));

    /// <summary>
    /// Applies a change to the step selected in the inventory and gets its goal along with it;
    /// without a selection nothing happens.
    /// </summary>
    private static void ChangeStep(Action<P_Dating, long> change)
    {
        if (Inventory.GetSelectSlot()?.data is not { } step) return;
        var steps = Store.datingData.dic;
        // The slot's own record is put into the store and then changed, so a step without an entry
        // there gets one.
        change(steps[step.config.ID] = step.info, step.config.GOAL);
        Store.datingData.Init(steps);
    }

    private static void Wear()
    {
        var step = Inventory.GetSelectSlot()!.data;
        var girls = Store.girlCharData.dic;
        // The girl may have no record, for instance after Nobody owned, and the next line would
        // throw without one.
        girls.TryAdd(step.id_girl, new P_GirlChar());
        girls[step.id_girl].costume = step.id_costume;
        // The chosen girl is set first, so that she is already current when the girls' store is
        // loaded again with her new costume.
        Store.settingData.Init(new() { ["GIRLCHAR"] = step.id_girl });
        Store.girlCharData.Init(girls);
    }

    private static Node Go(string page) => GameSceneManager.GetInstance().Go(page)!;

    private static Node Show(string id_girl, string page)
    {
        // The selection has to be made before the page opens, so that it finds the right girl.
        DatingManager.GetInstance().select = new(id_girl);
        return Go(page);
    }
}
