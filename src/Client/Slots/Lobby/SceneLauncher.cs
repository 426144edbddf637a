using Client.Net;
using Client.Ui;

namespace Client.Slots.Lobby;

/// <summary>
/// Leads from the slot lobby to a machine: shows a full bar quickly, and how far the machine's pictures are when they are not there yet.
/// </summary>
public sealed class SceneLauncher : TransitScene
{
    private const double StepTime = 0.25;

    // What a player may not find by himself, one at a time.
    private static readonly string[] Tips = ["slot_tip_auto", "slot_tip_turbo", "slot_tip_stop"];

    private readonly string game_id;
    private readonly bool is_replay;
    // The machine's own, dimmed so that bar and tip can be read.
    private readonly Node sky;
    private readonly Node intro = new("Intro") { Alpha = 0 }, pop_guide = new("pop_guide") { Alpha = 0 };
    private readonly ProgressBar bar = new("well", "bar:gold", new(420, 22)) { Name = "Loading", Y = -168 };

    /// <param name="game_id">The machine.</param>
    /// <param name="is_replay">It is opened to show stored rounds.</param>
    public SceneLauncher(string game_id, bool is_replay)
    {
        this.game_id = game_id;
        this.is_replay = is_replay;
        sky = Add(SlotThemes.World(game_id));
        sky.Alpha = 0;
        sky.Tint = Color.Hex("#8088B4");
        Add(intro).Children.Add([pop_guide, bar]);
        pop_guide.Add(new Sprite("common/ground") { Size = new(320, 60), Y = -118 });
        var picture = pop_guide.Add(ViewSlotmachineRoom.Picture(game_id));
        picture.Name = "img_slot";
        picture.Y = 66;
        picture.Scale = new(1.42f);
        if (picture is Figure tile) tile.PlaysWhenShown = "idle";
        pop_guide.Add(new Label(LocalizingManager.GetStr(Tips[App.Random.Next(Tips.Length)]))
        {
            Name = "tf_info", FontSize = 17, Shadow = Ramp.Navy.Ink, Y = -212,
        });
        var content = AddressableManager.GetInstance();
        Listen(content.OnProgress, progress =>
        {
            if (progress.Key == game_id && progress.Share != 1) DisplayProgress(progress.Share);
        });
        Listen(content.OnSuccessDownload, key =>
        {
            if (key == game_id) App.AtEndOfFrame(LoadMachine);
        });
        Listen(OnSlotInit, Leave);
    }

    /// <summary>Raised by a machine when it can be played.</summary>
    public static Signal OnSlotInit => App.Current.SignalOf<SceneLauncher>();

    /// <summary>Leaves everything for a machine.</summary>
    public static IEnumerator<Wait> LoadSceneAsync(string gameId, bool isReplay = false)
    {
        yield return Wait.For(App.Current.Scenes.Load(() => new SceneLauncher(gameId, isReplay) { Name = Consts.SCENE_LAUNCHER }));
    }

    public void DisplayProgress(float rate) => bar.Value = rate;

    protected override void OnShow()
    {
        base.OnShow();
        Run(Display());
        var layers = sky.All<Sprite>().ToList();
        When(() => layers.TrueForAll(static layer => layer.Ready), () => sky.FadeTo(1, StepTime));
        // The machine's pictures use the time in which the bar fills; its own come first.
        intro.Prepare();
        App.AtEndOfFrame(() => SlotThemes.Prepare(game_id));
    }

    // These frames take long, so they come once there is something to look at.
    protected override void OnFrame()
    {
        if (intro.Alpha == 1) App.Pictures.Reserve();
    }

    private IEnumerator<Wait> Display()
    {
        DisplayProgress(0);
        yield return Wait.For(intro.Arrival());
        intro.Alpha = 1;
        yield return Wait.For(pop_guide.FadeTo(1, StepTime));
        yield return Wait.For(bar.Animate(StepTime, DisplayProgress));
        LoadMachine();
    }

    // While a load runs, another one is ignored.
    private void LoadMachine() => SlotmachineLoadManager.GetInstance().LoadScene(game_id, is_replay);
}
