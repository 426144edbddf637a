/*
 * Shows the dating pages without a server by writing made-up data into the client's store. The
 * constructor adds the lobby's page control and fills shop, ownership, progress and settings;
 * OnStart then opens the list of girls and hooks up two buttons that would need a server's answer.
 * The rows either replace the store's data or choose a girl and go to a page. Changes go through
 * the store's Init methods, which take a whole new set of values.
 */
using Client.Lobby.Girls;
using Client.Net;

namespace Client.DevScenes.Lobby.Girls;

/// <summary>The pages of the girls with every state that a date, a costume and an ownership can have.</summary>
public sealed class TestDating : DevScene
{
    /// <summary>
    /// Time left in seconds, about 987 days, for a girl who must not run out during a test.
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
                ["g_girl_gcr03"] = Product("지안", "RUBY:400", "GIRLCHAR:GCR03*30"),
                ["PGC_CTEGCR00S"] = Product("새해 설빔", "RUBY:180", "GIRLCHAR:GCR00*30,COSTUME:CTEGCR00S"),
            },
        });
        Own(("GCR00", Years));
        Progress(("CMGCR00B", 0, 0));
        store.settingData.Init(new() { ["GIRLCHAR"] = "GCR00" });
    }

    private static WebServerData Store => WebServerData.GetInstance();

    /// <summary>
    /// Looked up anew at each use. The dating page must be known to the scene manager and contain
    /// an inventory, or this throws.
    /// </summary>
    private static UIDatingInventory Inventory => GameSceneManager.GetInstance().Get(Consts.SCENE_DATING)!.All<UIDatingInventory>().First();

    /// <summary>
    /// Girls and stories get their rows from the tables, so new entries there appear by themselves.
    /// Places count from 0 and the story names from 1.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_test1", "All four owned", AllOwned),
        new("btn_test2", "Running out", RunningOut),
        new("btn_test3", "Nobody owned", () => Store.girlCharData.Init([])),
        new("btn_skip_pay", "Reach the goal", () => ChangeStep((step, goal) => step.prog = goal)),
        new("btn_list", "All girls", () => Go(Consts.SCENE_DATINGLIST)),
        .. TableManager.GetInstance().TABLE_GIRL
            .Select(girl => new DevRow("btn_" + girl.ID, girl.NAME ?? "", () => Show(girl.ID, Consts.SCENE_DATING))),
        new("btn_reward", "A reward", () => Result("CTEGCR00C", 200_000_000)),
        .. DatingManager.GetRowDatas("GCR00")
            .Select((date, place) => new DevRow($"btn_story{place + 1}", $"Story {place + 1}", () => Result(date.COSTUME!, 0))),
        new("btn_fill", "Full view", () => ((SceneDatingFillView)Show("GCR00", Consts.SCENE_DATING_FILLVIEW)).SetGirlID("GCR00", "")),
    ];

    // The lobby itself would ask for a server.
    protected override void OnStart()
    {
        Go(Consts.SCENE_DATINGLIST);
        // In the server's place.
        Inventory.Find("panel/btn_get")!.Clicked += () => ChangeStep((step, _) => step.rcvd = 1);
        // Hooked up once, in addition to whatever the button already does.
        Inventory.Find("panel/btn_select")!.Clicked += Wear;
    }

    /// <summary>
    /// Mixes times left and progress so that many states show at once: 253,360 s is nearly three
    /// days and 53,360 s nearly fifteen hours. The last number of a step is its rcvd, so GCR03's
    /// first step has a count of 10 and nothing received.
    /// </summary>
    private static void AllOwned()
    {
        Own(("GCR00", Years), ("GCR01", Years), ("GCR02", 253_360), ("GCR03", 53_360));
        Progress(
            ("CMGCR00B", 5, 1),
            ("CMGCR01B", 5, 1), ("CMGCR01C", 10, 0), ("CMGCR01D", 0, 0), ("CMGCR01E", 0, 0), ("CMGCR01F", 0, 0),
            ("CMGCR02B", 10, 1), ("CMGCR02C", 10, 1), ("CMGCR02D", 1, 0), ("CMGCR02E", 0, 0), ("CMGCR02F", 0, 0),
            ("CMGCR03B", 10, 0), ("CMGCR03C", 4, 0), ("CMGCR03D", 0, 0), ("CMGCR03E", 0, 0), ("CMGCR03F", 0, 0));
    }

    /// <summary>
    /// GCR01 has ten seconds, so her time runs out while the page is watched. Two others have a
    /// value below zero, and GCR00 has no entry at all, which is a different case.
    /// </summary>
    private static void RunningOut()
    {
        Own(("GCR01", 10), ("GCR02", -1), ("GCR03", -1));
        Progress(("CMGCR01B", 0, 0));
    }

    /// <summary>
    /// Builds a new dictionary, so a girl who isn't named is no longer in it. An id given twice
    /// throws.
    /// </summary>
    private static void Own(params (string Id, long Seconds)[] girls) =>
        Store.girlCharData.Init(girls.ToDictionary(girl => girl.Id, girl => new P_GirlChar { leftSec = girl.Seconds }));

    private static void Progress(params (string Id, long Count, long Taken)[] steps) =>
        Store.datingData.Init(steps.ToDictionary(step => step.Id, step => new P_Dating { prog = step.Count, rcvd = step.Taken }));

    private static P_Product Product(string name, string price, string goods) =>
        new() { name = name, price = price, opts = new() { [ProductOption.PRODUCT] = goods } };

    /// <summary>
    /// Show must come first, as it opens the page that Init then fills; the cast relies on that
    /// page being the result view.
    /// </summary>
    private static void Result(string costume, long chips) =>
        ((SceneDatingResult)Show("GCR00", Consts.SCENE_DATING_RESULT)).Init(costume, chips);

    /// <summary>
    /// Applies a change to the step in the selected slot, handing over its goal too. Without a
    /// selected slot, or with an empty one, nothing happens.
    /// </summary>
    private static void ChangeStep(Action<P_Dating, long> change)
    {
        if (Inventory.GetSelectSlot()?.data is not { } step) return;
        var steps = Store.datingData.dic;
        // The assignment stores the slot's own info under the step's id and also yields it as the
        // argument, so a step that had no entry yet gets one and is then changed.
        change(steps[step.config.ID] = step.info, step.config.GOAL);
        Store.datingData.Init(steps);
    }

    /// <summary>
    /// Puts the selected slot's costume on its girl and makes her the chosen one. A slot must be
    /// selected.
    /// </summary>
    private static void Wear()
    {
        var step = Inventory.GetSelectSlot()!.data;
        var girls = Store.girlCharData.dic;
        // Adds an entry only if she has none, so the time left of an owned girl stays and the next
        // line finds her in any case.
        girls.TryAdd(step.id_girl, new P_GirlChar());
        girls[step.id_girl].costume = step.id_costume;
        Store.settingData.Init(new() { ["GIRLCHAR"] = step.id_girl });
        Store.girlCharData.Init(girls);
    }

    private static Node Go(string page) => GameSceneManager.GetInstance().Go(page)!;

    private static Node Show(string id_girl, string page)
    {
        // The choice is made before the page opens, so that the page can find its girl when it
        // comes up.
        DatingManager.GetInstance().select = new(id_girl);
        return Go(page);
    }
}
