using Client;
using Client.Slots;
using Client.Tables;
using Client.Tables.Baccarat;
using Client.Ui;
using Server;
using Work.Films;
using Work.Playing;

namespace Bench;

/// <summary>One of the fullest screens, and how a player gets there and back.</summary>
internal abstract class Place(string name)
{
    public static IReadOnlyList<Place> All { get; } =
    [
        new Lobby(),
        .. SlotCatalogue.Machines.DistinctBy(machine => machine.Theme).Select(machine => new Machine(machine.Theme)),
        new CardTable("Poker", "CPP10K"),
        new CardTable("Baduki", "CBD10K"),
        new CardTable("Holdem", "CHD100"),
        new Baccarat(),
    ];

    public string Name => name;

    /// <summary>Nothing happens there unless the player does something. At a full table the others play on.</summary>
    public virtual bool Rests => false;

    /// <summary>Goes to where one press opens it.</summary>
    public virtual void Approach(Film film) { }

    /// <summary>From that press until nothing covers it any more.</summary>
    public abstract void Open(Film film);

    /// <summary>Waits until it is as full as it gets.</summary>
    public virtual void Fill(Film film) { }

    /// <summary>The stretch whose frames are measured.</summary>
    public abstract void Play(Film film);

    /// <summary>Brings its fullest frame onto the screen.</summary>
    public virtual void Pose(Film film) { }

    /// <summary>It has a feature, which needs further pictures.</summary>
    public virtual bool HasFeature => false;

    /// <summary>Goes into it and plays it for a while.</summary>
    public virtual void PlayFeature(Film film) { }

    public abstract void Leave(Film film);

    private static void AwaitLobby(Film film)
    {
        film.Await(() => film.App.Scenes.Active?.Name == Consts.SCENE_LOBBY && film.App.Scenes.Loaded.Count == 1,
            60, () => "The lobby does not come.");
        PlaceWords.Close(film);
    }

    // Until its cover begins to fade.
    private static void AwaitTable(Film film) => film.Await(
        () => !film.Sight.Popups.OfType<PopInGameLoading>().Any(cover => cover.All<Engine.Node>().All(part => part.Alpha == 1)),
        60, () => "The table stays covered.");

    private sealed class Lobby() : Place("Lobby")
    {
        public override bool Rests => true;

        public override void Approach(Film film) => PlaceWords.SignIn(film);

        public override void Open(Film film) => PlaceWords.Arrive(film);

        public override void Fill(Film film) => PlaceWords.Lobby(film);

        public override void Play(Film film) => film.Game.For(10);

        public override void Leave(Film film) { }
    }

    private sealed class Machine(string theme) : Place(theme)
    {
        private const long Win = 123_456_789_000;

        public override bool Rests => true;

        // Some features are bought, in each round anew.
        public override void Approach(Film film) => WorldWords.Have(film, Asset.Coin, 100_000_000);

        public override void Open(Film film)
        {
            SlotWords.Machine(film, Name);
            film.Await(() => SlotWords.Shown(film)!.Uncovered.Ended, 60, () => "The machine stays covered.");
        }

        // At rest, a winning spin, and over its lines the highest of the big wins, which no example reaches on every machine.
        public override void Play(Film film)
        {
            var machine = SlotWords.Playing(film);
            film.Game.For(2);
            // Written beforehand: forcing a round is none of the game's work.
            var layers = SlotJson.Write(machine.Theme.Examples.Values.First().Layers());
            machine.Network.CheatText = () => Interlocked.Exchange(ref layers, null) ?? "";
            SlotWords.Spin(film);
            SlotWords.Idle(film);
            var show = Celebrate(film);
            film.Await(() => show.Ended, 30, () => "The big win does not end.");
            film.Game.For(1);
        }

        public override void Pose(Film film)
        {
            Celebrate(film);
            film.Game.For(2);
        }

        public override bool HasFeature => true;

        public override void PlayFeature(Film film)
        {
            film.Game.For(3);
            var examples = SlotWords.Playing(film).Theme.Examples.Keys;
            SlotWords.Example(film, examples.FirstOrDefault(name => name.StartsWith("free") || name == "bought") ?? examples.Last());
            film.Game.For(25);
        }

        public override void Leave(Film film)
        {
            SlotWords.Leave(film);
            AwaitLobby(film);
        }

        private static Engine.Ending Celebrate(Film film)
        {
            var machine = SlotWords.Playing(film);
            var show = new Engine.Ending();
            film.Game.Do(() => show = machine.Popups.ShowFeatureWin(WinState.SUPER_MEGA_WIN, Win));
            return show;
        }
    }

    private sealed class CardTable(string name, string channel) : Place(name)
    {
        public override void Approach(Film film)
        {
            WorldWords.Have(film, Asset.Coin, 100_000_000);
            WorldWords.Have(film, Asset.Chip, 1_000_000_000);
        }

        public override void Open(Film film)
        {
            TableWords.Enter(film, channel);
            AwaitTable(film);
        }

        public override void Fill(Film film) => TableWords.Full(film);

        public override void Play(Film film) => TableWords.Play(film, 60);

        public override void Pose(Film film)
        {
            Fill(film);
            TableWords.Play(film, 12);
        }

        public override void Leave(Film film)
        {
            // The back key would only close a popup that happens to be open.
            HandWords.Press(film, "btn_exit");
            TableWords.PlayUntil(film, Consts.SCENE_LOBBY);
            AwaitLobby(film);
        }
    }

    private sealed class Baccarat() : Place("Baccarat")
    {
        public override void Approach(Film film) => BaccaratWords.Baccarat(film);

        public override void Open(Film film)
        {
            HandWords.Press(film, "btn_connect");
            film.Await(() => film.App.Scenes.Active is SceneInGameBaccarat, 60, () => "No table opens.");
            AwaitTable(film);
        }

        public override void Fill(Film film) => BaccaratWords.Round(film, BaccaratGameStep.BETTING);

        public override void Play(Film film) => BaccaratWords.Round(film, BaccaratGameStep.BETTING);

        public override void Pose(Film film) => BaccaratWords.Round(film, BaccaratGameStep.GAMERESULT);

        public override void Leave(Film film)
        {
            film.Game.Do(((SceneInGameBaccarat)film.App.Scenes.Active!).GoLobby);
            AwaitLobby(film);
        }
    }
}
