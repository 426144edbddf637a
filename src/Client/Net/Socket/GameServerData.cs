namespace Client.Net;

/// <summary>What the parts of a card table share. Each table overwrites what the one before left.</summary>
public sealed class GameServerData : cSingletonNative<GameServerData>
{
    /// <summary>The screen seats of a six-seat Hold'em table, among the nine places of the big one.</summary>
    private static readonly int[] HoldemSixSeats = [0, 2, 3, 4, 5, 7];

    private readonly Clock clock = App.Current.Clock;
    private readonly Dictionary<int, int> dic_index = [];
    private string _id_boss = "";
    private int _game_step;
    private int _room_idx = -1;
    private GameType _game_type;
    private bool _blindBet;
    private string? _hdRule;
    private long _time_server;
    private double time_client;

    public Signal OnChangeRoomIDX { get; } = new();
    public Signal OnChangeGameType { get; } = new();
    public Signal OnChangeBoss { get; } = new();
    public Signal OnChangeGameStep { get; } = new();
    public Signal OnChangeBlindBet { get; } = new();
    public Signal OnHoldemRule { get; } = new();

    /// <summary>How many seats the room has.</summary>
    public int SeatCount => dic_index.Count;

    /// <summary>The id of the hand that is played.</summary>
    public string game_id { get; set; } = "";

    public int bettingRound { get; set; }

    /// <summary>The highest raise of a Baduki room.</summary>
    public BettingType bettingType { get; set; }

    /// <summary>The player who has the say in this hand; empty without one.</summary>
    public string id_boss { get => _id_boss; set => Store(ref _id_boss, value, OnChangeBoss); }

    /// <summary>The step of the hand, in the enumeration of the game.</summary>
    public int game_step { get => _game_step; set => Store(ref _game_step, value, OnChangeGameStep); }

    /// <summary>The number of the room; -1 without one.</summary>
    public int room_idx { get => _room_idx; set => Store(ref _room_idx, value, OnChangeRoomIDX); }

    public GameType game_type { get => _game_type; set => Store(ref _game_type, value, OnChangeGameType); }

    /// <summary>A Baduki room where the first bets are made on cards unseen.</summary>
    public bool blindBet { get => _blindBet; set => Store(ref _blindBet, value, OnChangeBlindBet); }

    /// <summary>The rule letter of a Hold'em room.</summary>
    public string? hdRule { get => _hdRule; set => Store(ref _hdRule, value, OnHoldemRule); }

    /// <summary>
    /// The server's clock in Unix milliseconds, going on in whole seconds from the last one told. Storing 0 changes nothing.
    /// </summary>
    public long time_server
    {
        get => _time_server + (long)(clock.AwakeTime - time_client) * 1000;
        set
        {
            if (value == 0) return;
            _time_server = value;
            time_client = clock.AwakeTime;
        }
    }

    /// <summary>Draws the own seat first and the others after it, around a table of some seats.</summary>
    public void InitTableIndex(int tableIndex_my, int max) => Seat(tableIndex_my, Enumerable.Range(0, max));

    /// <summary>The same for a room with fewer seats than the table has places: they take these.</summary>
    public void InitTableIndex(int tableIndex_my, int[] screens) => Seat(tableIndex_my, screens);

    /// <summary>Draws the two seats of a one-to-one table face to face.</summary>
    public void InitTableIndex2(int tableIndex_my)
    {
        dic_index.Clear();
        dic_index[tableIndex_my] = 0;
        dic_index[tableIndex_my == 0 ? 1 : 0] = 4;
    }

    /// <summary>Spreads six seats over the nine places of a Hold'em table.</summary>
    public void InitTableIndexJ_HoldemSixPeople(int tableIndex_my) => Seat(tableIndex_my, HoldemSixSeats);

    /// <summary>The screen seat of a server seat, or -1.</summary>
    public int ToIndex(int tableIndex) => dic_index.GetValueOrDefault(tableIndex, -1);

    /// <summary>The screen seat of a player, or -1.</summary>
    public int PlayerInfoToIndex(PlayerInfo playerInfo) => ToIndex(playerInfo.TableIdx);

    /// <summary>The server seat drawn at a screen seat, or -1.</summary>
    public int ToTableIndex(int index)
    {
        foreach (var (seat, screen) in dic_index)
            if (screen == index) return seat;
        return -1;
    }

    /// <summary>The room is one for friends.</summary>
    public bool IsFriend() => room_idx is >= TableRowChannel.FirstFriendNumber and <= TableRowChannel.LastFriendNumber;

    /// <summary>The sign-in id of a test player.</summary>
    public static string GetTestIDP(string player_id) => $"dev:{player_id}";

    private void Seat(int first, IEnumerable<int> screens)
    {
        dic_index.Clear();
        var max = screens.Count();
        foreach (var screen in screens)
        {
            dic_index[first] = screen;
            first = first + 1 >= max ? 0 : first + 1;
        }
    }

    private static void Store<T>(ref T field, T value, Signal changed)
    {
        field = value;
        changed.Raise();
    }
}
