namespace Client;

/// <summary>Leads from the slot lobby to a machine: shows a full bar quickly, and how far the machine's pictures are when they are not there yet.</summary>
public sealed class SceneLauncher : TransitScene
{
    private const double StepTime = 0.25;

    // What a player may not find by himself, one at a time.
    private static readonly string[] Tips = ["slot_tip_auto", "slot_tip_turbo", "slot_tip_stop"];

    private readonly string game_id;
    private readonly Action<string> loadMachine;
    private readonly Node pop_guide = new("pop_guide") { Alpha = 0 };
    private readonly ProgressBar bar = new("well", "bar:gold", new(420, 22)) { Name = "Loading", Y = -168 };

    /// <param name="game_id">The machine.</param>
    /// <param name="loadMachine">Loads the machine behind this scene; while a load runs another one is ignored.</param>
    public SceneLauncher(string game_id, Action<string> loadMachine)
    {
        (this.game_id, this.loadMachine) = (game_id, loadMachine);
        Add(new Node("Intro") { Children = { pop_guide, bar } });
        pop_guide.Add(new Sprite("common/glow") { Size = new(760, 640), Y = 54, Tint = Ramp.Navy.Mid, Alpha = 0.5f, Additive = true });
        pop_guide.Add(new Sprite("common/ground") { Size = new(320, 60), Y = -118 });
        pop_guide.Add(new Figure("slots/tile/" + game_id) { Name = "img_slot", Y = 66, Scale = new(1.42f), PlaysWhenShown = "idle" });
        pop_guide.Add(new Label(LocalizingManager.GetStr(Tips[App.Random.Next(Tips.Length)])) { Name = "tf_info", FontSize = 17, Color = Ink.Second, Y = -212 });
        var content = AddressableManager.GetInstance();
        Listen(content.OnProgress, progress =>
        {
            if (progress.Key == game_id && progress.Share != 1) DisplayProgress(progress.Share);
        });
        Listen(content.OnSuccessDownload, key =>
        {
            if (key == game_id) App.AtEndOfFrame(() => loadMachine(game_id));
        });
        Listen(OnSlotInit, Leave);
    }

    /// <summary>Raised by a machine when it can be played.</summary>
    public static Signal OnSlotInit => App.Current.Service<Ready>().Slot;

    /// <summary>Leaves everything for a machine.</summary>
    public static IEnumerator<Wait> LoadSceneAsync(string gameId, Action<string> loadMachine)
    {
        yield return Wait.For(App.Current.Scenes.Load(() => new SceneLauncher(gameId, loadMachine) { Name = "SceneLauncher" }));
    }

    public void DisplayProgress(float rate) => bar.Value = rate;

    protected override void OnShow()
    {
        base.OnShow();
        Run(Display());
    }

    private IEnumerator<Wait> Display()
    {
        DisplayProgress(0);
        yield return Wait.For(pop_guide.FadeTo(1, StepTime));
        yield return Wait.For(bar.Animate(StepTime, DisplayProgress));
        loadMachine(game_id);
    }
}
