/*
 * Drives a slot machine: entering it, forcing rounds, pressing its buttons, waiting for it and
 * leaving it. Playing gives the machine once its rules are ready, and Ready waits further until
 * the spin button can be pressed again. Start and Spin press after Ready and note the time, which
 * the next Ready reads. What must last from one word to the next, such as the last machine's id,
 * the forced windows and the running example, lies in the film's Visit.
 */
using Client;
using Client.DevScenes.Slots;
using Client.Slots;
using Client.Slots.Lobby;
using Engine;
using Work.Playing;

namespace Work.Films;

[Words("Slot machines")]
public static class SlotWords
{
    /// <summary>Seconds that the longest feature takes.</summary>
    private const double LongestRound = 900;

    [Word("enters a machine, by its id or theme, the way its tile does", "machine:prairie_wolf")]
    public static void Machine(Film film, string name)
    {
        // Either an id or a theme is accepted. Where several entries share a theme, First below
        // takes the earliest in the catalogue.
        PlaceWords.Know(name, SlotCatalogue.Machines.SelectMany(entry => new[] { entry.Id, entry.Theme }));
        var id = film.Note<Visit>().Id = SlotCatalogue.Machines.First(entry => entry.Id == name || entry.Theme == name).Id;
        PlaceWords.SignIn(film);
        // Forgets the press on the former machine. With this value Ready's earliest time lies
        // below any clock time, so the first press has no pause to wait for.
        film.Note<Visit>().Pressed = double.MinValue;
        // The former machine may still be the active scene while the next one loads. Comparing
        // with it also lets the same machine be entered anew, since only a different object ends
        // the wait.
        var before = Shown(film);
        film.Game.Do(() =>
        {
            SoundManager.GetInstance().StopBGM();
            film.App.Overlay.Run(SceneLauncher.LoadSceneAsync(id));
        });
        film.Await(() => film.App.Scenes.Active is SlotMachine machine && machine != before, 30, () => "The machine does not open.");
    }

    [Word("forces the next round: reels from the left, a list of such windows, or a whole cheat key. Several add up",
        "'force:[[4,9,6],[4,5,6],[6,7,9],[5,4,0],[7,5,9]]'")]
    public static void Force(Film film, string json)
    {
        // The text without spaces serves only to tell the three forms apart: "{" begins a whole
        // key, "[[[" a list of windows, and anything else is one window. So [[4,9,6],[4,5,6]] is
        // wrapped into a list of one, while [[[4,9,6],[4,5,6]]] is read as that list already.
        var text = json.Replace(" ", "");
        Force(film, text.StartsWith('{') ? SlotJson.Read<CheatKeyData>(json)
            : new() { window = text.StartsWith("[[[") ? SlotJson.Read<int[][][]>(json) : [SlotJson.Read<int[][]>(json)] });
    }

    [Word("starts an example of the machine's record; an unknown name lists them", "example:free idle example:respin")]
    public static void Example(Film film, string name)
    {
        var machine = Playing(film);
        PlaceWords.Know(name, machine.Theme.Examples.Keys);
        // Kept in the Visit before the round starts, because Pick asks this same object for its
        // next pick.
        var example = film.Note<Visit>().Example = new SlotExamples(machine);
        Start(film, _ => example.Play(name));
    }

    [Word("plays every example to its end, each on sheets of its own, a picture every so many seconds", "examples:1.5")]
    public static void Examples(Film film, double seconds = 2)
    {
        foreach (var name in Playing(film).Theme.Examples.Keys)
        {
            // The sheet is saved before the caption changes, so pictures taken so far are not
            // filed under the next example's name.
            film.Camera.SaveSheet();
            Console.WriteLine(film.Camera.Caption = $"example:{name}");
            film.Camera.Watch(seconds);
            Example(film, name);
            Idle(film);
            film.Camera.Watch(0);
        }
    }

    [Word("presses the spin button as soon as it lives; further times once the machine rests", "spin spin:3")]
    public static void Spin(Film film, int times = 1)
    {
        for (var round = 0; round < times; round++)
        {
            // The wait stands before each further round and not after the last, so the word
            // returns while the last round still turns; "idle" waits for its end.
            if (round > 0) Idle(film);
            Ready(film);
            HandWords.Press(film, "btn_spin");
            film.Note<Visit>().Pressed = film.App.Clock.RealTime;
        }
    }

    [Word("shows the big win of a free spin, of a tier from 2 to 5, over the last round's window", "spin idle free-win:4")]
    public static void FreeWin(Film film, int tier)
    {
        // The result used below is the one the last round left, so its window is what the show
        // appears over.
        var machine = Ready(film);
        var result = machine.Result;
        var manager = machine.Manager;
        Ending? show = null;
        film.Game.Do(() =>
        {
            machine.SpinState.Locked = machine.SpinState.FreeSpinFlag = true;
            manager.ChangeFreeSpin();
            // The tier is reached through the win as a multiple of the total bet: with a bet of
            // 1,000, tier 3 gives 14,000 and tier 4 gives 38,000. Anything but 2, 3 and 4 takes
            // 120 times the bet.
            result.CreditChange = result.TotalBet * (tier switch { 2 => 6, 3 => 14, 4 => 38, _ => 120 });
            result.SetResultWinState(result.CreditChange);
            show = machine.Popups.ShowFreeSpinBigWin(result.GetFreeSpinBigWinEffectTime());
        });
        film.Await(() => show!.Ended, 30, () => "The show does not end.");
        film.Game.Do(() =>
        {
            // Undoes the free spin state set above once the show is over; the flags and the base
            // spin come back before Settle runs, so it settles a machine in its base state.
            machine.SpinState.Locked = machine.SpinState.FreeSpinFlag = false;
            manager.ChangeBaseSpin();
            manager.Settle();
        });
    }

    [Word("shows a big win of a tier, 1 to 5, without a round", "big-win:4 run:3")]
    public static void BigWin(Film film, int tier)
    {
        var machine = Ready(film);
        Ending? show = null;
        // The tier is cast straight to WinState, so it is that enum's own number. No round result
        // is touched, unlike in FreeWin.
        film.Game.Do(() => show = machine.Popups.ShowBigWin((WinState)tier, 12_345_678));
        film.Await(() => show!.Ended, 30, () => "The show does not end.");
        film.Game.Do(() => machine.TopUI.WinCoinFxOn((WinState)tier));
    }

    [Word("presses the stop button as soon as it lives")]
    public static void Stop(Film film) => HandWords.Press(film, "btn_stop");

    [Word("waits until a pick is wanted; press what is seen then, or use pick", "example:bonus picking shot")]
    public static void Picking(Film film)
    {
        var machine = Playing(film);
        // Ends as soon as the manager can take a pick, and does not pick itself. The limit is that
        // of the longest feature, because a pick may come late in one.
        film.Await(() => machine.Manager.CanPick, LongestRound, () => State(machine));
    }

    [Word("picks as soon as it can: this number, or else what the example picks", "pick pick:2")]
    public static void Pick(Film film, int number = -1)
    {
        Picking(film);
        var manager = Playing(film).Manager;
        // A number from 0 up is taken as given. Otherwise the example's next pick counts, and the
        // first open pick is used when no example was started or it names none.
        if (number < 0) number = film.Note<Visit>().Example?.NextPick(manager.OpenPicks) ?? manager.OpenPicks[0];
        var taken = false;
        film.Game.Do(() => taken = manager.PressPick(number));
        if (!taken) throw new PlayFailure($"{number} cannot be picked. Open: {string.Join(", ", manager.OpenPicks)}.");
    }

    [Word("waits until the machine rests, picking meanwhile, playing on at the coin limit and pressing whatever of a list appears",
        "idle idle:btnStart,btnReturn")]
    public static void Idle(Film film, string presses = "")
    {
        var machine = Playing(film);
        // The test acts as well as looks: in every thirtieth frame it presses what is listed,
        // picks, and answers the coin limit, while the state of rest is judged at each call.
        film.Await(() =>
        {
            if (film.App.Clock.Frame % 30 == 0)
            {
                foreach (var what in presses.Split(',', StringSplitOptions.RemoveEmptyEntries)) HandWords.Try(film, what);
                // Pick waits for CanPick itself, but that was seen just now, so its wait has
                // nothing left to wait for.
                if (machine.Manager.CanPick) Pick(film);
                if (machine.Popups.All<Label>().Any(label => label is { OnStage: true, Text: SlotTextData.coin_limit }))
                    HandWords.Try(film, "pop_slotCommon/btnCancel");
            }
            // Stricter than Ready, which looks only at the button: a feature still running, or
            // automatic spins still on, keep this waiting even when the button says SPIN.
            return machine.Manager is { ManagerState: SlotManagerState.Waiting, EndState: true, InFeature: false }
                && machine.SpinState is { CurrentState: SpinState.SPIN, AutoSpinFlag: false };
        }, LongestRound, () => State(machine));
    }

    [Word("chooses a step of the bet, 0 being the lowest, -1 the highest", "bet:0")]
    public static void Bet(Film film, int step)
    {
        var machine = Playing(film);
        var steps = machine.Rules.BetLineCount;
        // With 10 steps, 0 to 9 count from the lowest and -1 to -10 from the highest. The sum
        // below turns -1 into 9 and leaves 3 as (3 + 10) % 10 = 3.
        if (step >= steps || step < -steps) throw new PlayFailure($"The machine has {steps} steps.");
        film.Game.Do(() =>
        {
            machine.Manager.EndDisplay();
            machine.Rules.CurTotalBetIndex = (step + steps) % steps;
        });
    }

    [Word("buys the machine's first or second offer, without its question", "buy buy:2")]
    public static void Buy(Film film, int offer = 1)
    {
        // The word counts offers from 1 and the list from 0, so buy:2 asks for index 1 here and in
        // PressBuy.
        if (!Playing(film).Theme.Offers.ValidIndex(offer - 1)) throw new PlayFailure($"The machine has no offer {offer}.");
        Start(film, manager => manager.PressBuy(offer - 1));
    }

    [Word("starts automatic spins, without their panel", "auto:10")]
    public static void Auto(Film film, int spins) => Start(film, manager => manager.PressAuto(spins, false));

    [Word("the same in turbo", "turbo:10")]
    public static void Turbo(Film film, int spins) => Start(film, manager => manager.PressAuto(spins, true));

    [Word("leaves the machine for the lobby, whatever it is doing")]
    public static void Leave(Film film)
    {
        var machine = Playing(film);
        // Taken from the machine itself, before it goes, so that Return finds the one that was
        // really left.
        film.Note<Visit>().Id = machine.Entry.Id;
        film.Game.Do(machine.Manager.GoLobby);
        film.Await(() => film.App.Scenes.Active?.Name == "SceneLobby", 30, () => "The lobby does not come.");
    }

    [Word("enters the last machine again, also after a restart", "spin run:8 leave return")]
    public static void Return(Film film) => Machine(film, film.Note<Visit>().Id ?? throw new PlayFailure("No machine was entered."));

    /// <summary>The machine on the stage, or none.</summary>
    public static SlotMachine? Shown(Film film) => film.App.Stage.Drawn.OfType<SlotMachine>().FirstOrDefault();

    /// <summary>The machine on the stage, ready for presses.</summary>
    public static SlotMachine Playing(Film film)
    {
        // Being drawn is not enough: the rules must be ready too, since callers read bets, symbols
        // and state right away. The machine is looked up again after the wait.
        film.Await(() => Shown(film) is { Rules.Ready: true }, 10, () => "No machine is on the stage.");
        return Shown(film)!;
    }

    /// <summary>
    /// Adds windows to the cheat key that the next spin takes along. Unknown symbols are refused
    /// first, so a failure leaves what was forced earlier untouched.
    /// </summary>
    private static void Force(Film film, CheatKeyData more)
    {
        var machine = Playing(film);
        var visit = film.Note<Visit>();
        // The server would pass over them without a word.
        var unknown = (more.window ?? []).SelectMany(window => window).SelectMany(reel => reel).Except(machine.Theme.Symbols.Keys).ToList();
        if (unknown.Count > 0) throw new PlayFailure($"The machine has no symbol {string.Join(", ", unknown)}.");
        // What no spin has taken along yet comes first.
        if (visit.Forced is var (first, sender, takeBack) && machine.Network.CheatText == sender)
        {
            // CheatText is still the sender noted last time, so no spin has used that key. It is
            // taken back and joined with the new one, older windows first: A forced before B gives
            // A, B. The key's other fields stay those of the first.
            takeBack();
            more = first with { window = [.. first.window ?? [], .. more.window ?? []] };
        }
        var undo = new SlotExamples(machine).Force(more);
        // CheatText is read after Force has set it; the next call compares against exactly this
        // sender to learn whether the key is still unused.
        visit.Forced = (more, machine.Network.CheatText, undo);
    }

    private static SlotMachine Ready(Film film)
    {
        var machine = Playing(film);
        // The machine passes over a press that follows another too soon.
        var earliest = film.Note<Visit>().Pressed + 0.55;
        // Both must hold: a press at 10.0 seconds lets the next one through only after 10.55, even
        // if the button shows SPIN earlier.
        film.Await(
            () => machine.SpinState.CurrentState == SpinState.SPIN && film.App.Clock.RealTime > earliest,
            LongestRound, () => State(machine));
        return machine;
    }

    /// <summary>
    /// Starts a round by a call on the manager instead of the button. The press returns whether the
    /// machine took it, and a refusal ends the film with the machine's state in the message.
    /// </summary>
    private static void Start(Film film, Func<SlotManager_Base, bool> press)
    {
        var machine = Ready(film);
        var started = false;
        film.Game.Do(() => started = press(machine.Manager));
        film.Note<Visit>().Pressed = film.App.Clock.RealTime;
        if (!started) throw new PlayFailure($"The machine refuses. {State(machine)}");
    }

    private static string State(SlotMachine machine) =>
        $"The machine is {machine.Manager.ManagerState}, its button {machine.SpinState.CurrentState}, its credit {machine.Manager.Credit}; "
        + $"it played \"{machine.Rules.CurSlotSubGameKey}\" and goes on with \"{machine.Rules.NextSlotSubGameKey}\".";

    /// <summary>
    /// The memory that the words share through film.Note. Id is written by Machine and Leave and
    /// read by Return.
    /// </summary>
    private sealed class Visit
    {
        public string? Id;
        /// <summary>
        /// Null until something is forced. Then it holds the joined key, the sender that was in
        /// place for it, and the action that removes it.
        /// </summary>
        public (CheatKeyData Layers, Func<string>? Sender, Action TakeBack)? Forced;
        public SlotExamples? Example;
        /// <summary>
        /// The clock's RealTime at the last press; the lowest double stands for no press yet.
        /// </summary>
        public double Pressed = double.MinValue;
    }
}
