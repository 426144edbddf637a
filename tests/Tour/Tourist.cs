using System.Diagnostics;
using System.Numerics;
using Client;
using Client.Lobby;
using Client.Net;
using Client.Slots;
using Client.Tables;

namespace Tests;

/// <summary>
/// Lives inside the real program: reads its stage, and presses with the system's own mouse and keyboard.
/// Tells each place that it has seen and each fault in a line of its own, then ends the game.
/// </summary>
internal sealed class Tourist(string[] places) : Node
{
    /// <summary>Real seconds for one step, on a machine that is busy with all the other tests.</summary>
    private const double Patience = 150;

    private const double BetweenPresses = 0.6, LongestSpin = 12;
    private const int FewestColours = 300;

    // What answers a popup that nobody asked for, in the order in which it is tried.
    private static readonly string[] Dismissals = ["btn_close", "btn_cancel", "btnCancel", "btn_submit", "btnSubmit"];

    /// <summary>The way from the lobby's channels to each card table.</summary>
    public static readonly Dictionary<string, string[]> Tables = new()
    {
        [Consts.SCENE_INGAME_POKER] = ["CPP5K", "btn_7poker"],
        [Consts.SCENE_INGAME_BADUKI] = ["CBD5K", "btn_Baduki"],
        [Consts.SCENE_INGAME_HOLDEM] = ["btn_connect", "body/HOLDEM", "btn_Lounge"],
        [Consts.SCENE_INGAME_BACCARAT] = ["btn_connect", "body/BACCARAT", "btn_Lounge"],
    };

    /// <summary>What a player presses on his way from the lobby to each page, the last one first.</summary>
    public static readonly Dictionary<string, string[]> Pages = new()
    {
        [Consts.SCENE_SHOP] = ["btn_shop"],
        [Consts.SCENE_INBOX] = ["btn_inbox"],
        [Consts.SCENE_FRIEND] = ["btn_friend"],
        [Consts.SCENE_MISSION] = ["btn_mission"],
        [Consts.SCENE_EVENT] = ["btn_event"],
        [Consts.SCENE_PROFILE] = ["btn_profile"],
        [Consts.SCENE_JACKPOT] = ["btn_jackpot"],
        [Consts.SCENE_SETTING] = ["btn_setting"],
        [Consts.SCENE_DATINGLIST] = ["btn_girl"],
        [Consts.SCENE_DATING] = ["SceneDatingList/interactionGirlChar", "btn_girl"],
    };

    private readonly Witness witness = new();

    private Sight Sight => new(App);

    private string Page => App.Service<GameSceneManager>().sceneName;

    protected override void OnCreate() => Add(witness);

    protected override void OnStart() => Run(Tour());

    private IEnumerator<Wait> Tour()
    {
        yield return Until("the title", () => Sight.Shows("btn_google"));
        yield return Look("title");
        yield return Until("the sign-in", () => Sight.Popups.Any(), "btn_google");
        yield return Wait.Seconds(1);
        yield return Until("the field of the name", () => App.Stage.Drawn.OfType<TextInput>().Any(field => field.Focused), "tf_input");
        Tool("type", "tourist");
        yield return Until("the terms", () => Sight.Shows("btn_agreeAll"), "btn_submit");
        // A press of what is just opening would answer the terms before they are seen.
        yield return Until("an answer to the terms", () => !Sight.Shows("btn_agreeAll"), "btn_agreeAll");
        yield return Until("the lobby", InLobby, "title/btn_close");
        yield return Look("lobby");
        foreach (var place in places)
            yield return Wait.For(Tables.ContainsKey(place) ? Table(place) : Pages.ContainsKey(place) ? Visit(place) : Machine(place));
        End();
    }

    private IEnumerator<Wait> Machine(string id)
    {
        yield return Until(id, () => App.Scenes.Active is SlotMachine, id, "body/SLOTMACHINE", "btn_Lounge");
        var machine = (SlotMachine)App.Scenes.Active!;
        if (machine.Entry.Id != id) Fail($"The tile {id} leads to {machine.Entry.Id}.");
        var answered = false;
        Listen(App.Service<WebServerIO>().OnData, reply => answered |= reply is ToC_SLOTMACHINE_SPIN);
        yield return Until("the spin button", () => Sight.Shows("btn_spin"));
        yield return Look(id);
        witness.Watching = false;
        yield return Until("a spin", () => answered || !Rests(), "btn_spin");
        yield return Until("the spin's answer", () => answered);
        // A feature may take minutes: the machine is left in the middle of it.
        var latest = App.Clock.Time + LongestSpin;
        yield return Wait.Until(() => Rests() || App.Clock.Time > latest);
        witness.Watching = true;
        if (!Rests()) machine.Manager.GoLobby();
        yield return Until("the slot lobby", () => App.Scenes.Active?.Name == Consts.SCENE_LOBBY, "btn_lobby");

        bool Rests() => machine.Manager is { ManagerState: SlotManagerState.Waiting, EndState: true, InFeature: false };
    }

    private IEnumerator<Wait> Table(string scene)
    {
        yield return Until("the lobby", InLobby, "title/btn_close");
        yield return Until(scene, () => App.Scenes.Active?.Name == scene, Tables[scene]);
        witness.Watching = false;
        yield return Until("a card", () => App.Stage.InView().OfType<CardObject>().Any());
        yield return Look(scene);
        yield return Until("the way out", () => App.Scenes.Active?.Name != scene, "btn_die", "나가기", "btn_menu");
        witness.Watching = true;
    }

    private IEnumerator<Wait> Visit(string page)
    {
        yield return Until("the lobby", InLobby, "title/btn_close");
        yield return Until(page, () => Page == page, Pages[page]);
        yield return Look(page);
        foreach (var tab in Sight.Pressable.OfType<Toggle>().ToList())
        {
            if (Sight.Reach(tab) is { } point) Click(point);
            yield return Wait.Seconds(BetweenPresses);
        }
    }

    private bool InLobby() =>
        Page == Consts.SCENE_LOBBY && App.Stage.Drawn.OfType<SceneLobby>().Any(lobby => lobby.IsStart) && !Sight.Popups.Any();

    /// <summary>Presses the first of some controls that can be pressed, again and again, until something is so.</summary>
    private Wait Until(string goal, Func<bool> reached, params string[] controls) => Wait.For(Pressing(goal, reached, controls));

    private IEnumerator<Wait> Pressing(string goal, Func<bool> reached, string[] controls)
    {
        for (var clock = Stopwatch.StartNew(); !reached();)
        {
            if (clock.Elapsed.TotalSeconds > Patience) Fail($"Waited in vain for {goal}. {Sight}");
            // The greetings of the lobby end on the page of events.
            var dismissals = Sight.Popups.Reverse().Select(Sight.NameOf).Append(Consts.SCENE_EVENT)
                .SelectMany(unasked => Dismissals.Select(name => $"{unasked}/{name}"));
            if (controls.Concat(dismissals).Select(Aim).FirstOrDefault(point => point != null) is { } point) Click(point);
            // On the game's clock, so that a slow game has answered one press before the next comes.
            var next = App.Clock.Time + BetweenPresses;
            yield return Wait.Until(() => reached() || App.Clock.Time > next);
        }
    }

    private Vector2? Aim(string what)
    {
        var controls = Sight.Find(what).Select(Sight.Control).OfType<Node>().Where(node => node is not Button { Enabled: false }).ToList();
        var point = controls.Select(Sight.Reach).FirstOrDefault(point => point != null);
        if (point == null && controls.Count > 0) Sight.ScrollTo(controls[0]);
        return point;
    }

    private Wait Look(string place) => Wait.For(Looking(place));

    private IEnumerator<Wait> Looking(string place)
    {
        yield return Until($"the pictures of {place}", () => App.Pictures.Waiting == 0 && !SceneTransition.GetInstance().IsRunning);
        var clock = Stopwatch.StartNew();
        int colours;
        do
        {
            // On a busy machine a page is dark for longer.
            yield return Wait.Seconds(0.4);
            yield return Wait.EndOfFrame;
            colours = Colours();
        }
        while (colours < FewestColours && clock.Elapsed.TotalSeconds < Patience);
        if (colours < FewestColours) Fail($"The picture of {place} is blank: {colours} colours.");
        Console.WriteLine(place);
    }

    private int Colours()
    {
        using var picture = App.Window!.Picture();
        return Enumerable.Range(0, 64 * 36)
            .Select(spot => picture.GetPixel(spot % 64 * picture.Width / 64, spot / 64 * picture.Height / 36))
            .Distinct().Count();
    }

    private void Click(Vector2 point)
    {
        var at = App.Window!.ToScreen(point);
        Tool("mousemove", $"{at.X:0}", $"{at.Y:0}", "mousedown", "1", "mouseup", "1");
    }

    private static void Tool(params string[] arguments)
    {
        using var tool = Process.Start("xdotool", arguments);
        tool.WaitForExit();
    }

    private void Fail(string what)
    {
        App.Log.Error(what);
        End();
    }

    private void End()
    {
        string[] faults = [.. App.Log.Errors, .. App.Log.Holes.Select(hole => hole.ToString()), .. witness.Complaints];
        foreach (var fault in faults) Console.Error.WriteLine(fault);
        App.Quit();
        Destroy();
    }
}
