/*
 * Turns what the server says about the room into one banner over the table, with a sound for some
 * states. OnRoomData maps a message to a State, and the state setter switches banners, the
 * last-round tag and the sound. The last round is announced by BCR_HandBase's signal, not by a
 * room message, and the next message that yields another state replaces it. The opening tag does
 * not follow the state but the number of hands on the scoreboard.
 */
using Client.Net;
using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>The banner across the table: the betting has closed, a new shoe comes, it is being opened, this is its last round.</summary>
public sealed class ViewRoundFX : BaccaratView
{
    private readonly Dictionary<State, Banner> banners = new()
    {
        [State.NO_MORE_BET] = new("nomorebet", stay: 1.4),
        [State.OPEN] = new("open"),
        [State.OPENING] = new("opening"),
        [State.LAST] = new("last", stay: 2.2),
    };

    /// <summary>They go on saying it over the shoe after the banner has gone.</summary>
    private readonly Tag last = Reminder("last", "gold"), opening = Reminder("opening", "violet");
    private State _state;

    public ViewRoundFX()
    {
        Name = "viewRoundFX";
        Children.Add(banners.Values);
        Children.Add([last, opening]);
        Listen(Data.OnChangeScoreBoard, () => opening.Active = Data.list_scoreboard.Count < BaccaratResult.OpeningHands);
        Listen(GameServerIO.GetInstance().On<GS2C_BACCARAT_ROOMDATA>(), OnRoomData);
        Listen(BCR_HandBase.OnLastRound, () => state = State.LAST);
    }

    public enum State { NONE, NO_MORE_BET, OPEN, OPENING, LAST }

    public State state
    {
        get => _state;
        set
        {
            // Messages that lead to the state already shown stop here, so the sound is not played
            // again.
            if (_state == value) return;
            _state = value;
            // NONE has no entry in the dictionary, so it turns every banner off; any other state
            // leaves just one on.
            foreach (var (shownIn, banner) in banners) banner.Active = shownIn == value;
            last.Active = value == State.LAST;
            if (value == State.OPEN) Sound("BACCART_OPENING_ROUND");
            if (value == State.LAST) Sound("BACCART_CARD_CUTCARD_VIEW");
        }
    }

    private static Tag Reminder(string key, string ramp) =>
        new("tag_" + key, ramp, LocalizingManager.GetStr("baccarat_round_" + key), new(124, 24))
        {
            Position = BaccaratLayout.Shoe + new System.Numerics.Vector2(-6, 92), Active = false,
        };

    /// <summary>
    /// The first matching arm wins, so the order ranks them. Without a game, or with a negative
    /// LeftStepTime, the current state is kept. A message with a next shoe card, an empty record
    /// and the step NO_MORE_BET gives OPENING, because the record is tested before the step.
    /// </summary>
    private void OnRoomData(GS2C_BACCARAT_ROOMDATA room) => state = room switch
    {
        { Game: null or { LeftStepTime: < 0 } } => state,
        { Game.NextShoeCard: CardType.None } => State.OPEN,
        { Record: null or "" } => State.OPENING,
        { Game.Step: BaccaratGameStep.NO_MORE_BET } => State.NO_MORE_BET,
        _ => State.NONE,
    };

    private sealed class Banner : Sprite
    {
        private readonly double stay;
        private readonly Label title;

        /// <param name="stay">Seconds until it fades; without them it stays as long as its state.</param>
        public Banner(string key, double stay = 0)
            : base("baccarat/banner")
        {
            Name = "go_" + key;
            Active = false;
            Y = 4;
            this.stay = stay;
            title = Add(new Label(LocalizingManager.GetStr("baccarat_round_" + key))
            {
                FontSize = 42,
                Weight = Weight.Display,
                Gradient = Ink.Money,
                Outline = Ramp.Gold.Ink,
                Shadow = Ramp.Gold.Ink,
                Y = 12,
            });
            Add(new Label(LocalizingManager.GetStr($"baccarat_round_{key}_msg")) { FontSize = 16, Weight = Weight.Bold, Y = -27 });
        }

        protected override void OnShow()
        {
            // The same banner is shown again and again, so tweens left from the last time are
            // stopped and alpha and scales set back; a banner that had faded out would otherwise
            // come up invisible.
            CancelTweens();
            Alpha = 1;
            Scale = new(1, 0);
            title.Scale = new(1.6f);
            ScaleTo(1, 0.2).With(Ease.OutCubic);
            title.ScaleTo(1, 0.35).With(Ease.OutBack);
            // With a stay of 1.4 the banner is gone after 1.75 seconds. It is then only
            // transparent: it remains active until the state changes.
            if (stay > 0) FadeTo(0, 0.35).Delay(stay);
        }
    }
}
