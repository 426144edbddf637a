using System.Numerics;
using Client.Net;
using Client.Tables.Friends;
using Client.Ui;

namespace Client.Tables.Classic;

/// <summary>
/// What lies on a classic table: five seats with their hands, the chips, the pot, and the deck from which cards are dealt.
/// </summary>
public sealed class CardGame : Node
{
    public const int MAX_USER = 5;

    private const int OrderOfPot = 26;

    private static readonly Vector2[] SeatPlaces = [new(0, 0), new(4, -248), new(16, -80), new(832, -80), new(844, -248)];
    private static readonly Vector2 Opposite = new(450, -52);

    // The screen seats of rooms for fewer than five; a duel has its own.
    private static readonly Dictionary<int, int[]> Spread = new() { [3] = [0, 2, 3], [4] = [0, 1, 2, 3] };

    private readonly Node deck = new("deck") { Position = new(569, -85) };
    private readonly List<Playarea> list_playarea = [];

    /// <param name="cards">Places and width of a full hand.</param>
    /// <param name="exchanges">Cards are exchanged, and counted at the seats.</param>
    public CardGame((int Places, float Width) cards, bool exchanges)
    {
        Name = "cardGame";
        // All places are those of a drawing of 1138 x 640, counted from its upper left corner.
        Position = new(-569, 320);
        Add(deck);
        Add(viewChips).Position = new(569, -238);
        // Thrown chips land on the stacks and pass below the amount, so that it can always be read.
        var aim = Add(new Node("aim") { Position = new(569, -172) });
        Add(viewPot).Position = new(569, -296);
        viewPot.Order = OrderOfPot;
        for (var i = 0; i < MAX_USER; i++)
        {
            var seat = Add(new Playarea(i, deck, aim, cards) { Position = SeatPlaces[i], ShowsNums = exchanges });
            list_playarea.Add(seat);
            // Beside the empty chair, where the name will be.
            if (i > 0) seat.Add(new BtnInvite(i) { Position = new(i > 2 ? 130 : 160, -84) });
        }
        var seats = PlayerInfoManager.GetInstance();
        Listen(seats.OnRemove, change => GetHand(change.Seat)?.data.Clear());
        var tf_alone = Add(new Label(LocalizingManager.GetStr("ingame_waiting_players"))
        {
            Name = "tf_alone", FontSize = 19, Weight = Weight.Bold, Shadow = Ramp.Navy.Ink, Position = new(569, -354), Active = false,
        });
        foreach (var change in new[] { seats.OnAdd, seats.OnUpdate, seats.OnRemove })
            Listen(change, _ => tf_alone.Active = seats.GetCount() == 1 && list_playarea[0].hand.data.list.Count == 0);
    }

    public ViewPot viewPot { get; } = new();

    public ViewChips viewChips { get; } = new();

    /// <summary>What the player has put in during this round of betting; nobody tells who came back in the middle of it.</summary>
    public long? totalBetMoney { get; set; }

    public IReadOnlyList<Playarea> Seats => list_playarea;

    public Playarea? GetPlayarea(int index) => index >= 0 && index < list_playarea.Count ? list_playarea[index] : null;

    public HandObject? GetHand(int index) => GetPlayarea(index)?.hand;

    /// <summary>The hand at a seat no longer plays.</summary>
    public bool IsDie(int index) => GetHand(index) is { data.isEnable: false };

    /// <summary>Nobody plays at a seat: it is empty, or its player came too late for this hand.</summary>
    public static bool IsWait(int index) => PlayerInfoManager.GetInstance().GetInfo(index)?.State.HasFlag(PlayerState.WaitGame) ?? true;

    /// <summary>Spreads the room's seats round the table, the player's own below.</summary>
    /// <param name="own">His seat as the server counts.</param>
    /// <param name="seats">How many the room has.</param>
    public void InitSeats(int own, int seats)
    {
        var table = GameServerData.GetInstance();
        if (seats == 2) table.InitTableIndex2(own);
        else if (Spread.TryGetValue(seats, out var screens)) table.InitTableIndex(own, screens);
        else table.InitTableIndex(own, MAX_USER);
        list_playarea[^1].Position = seats == 2 ? Opposite : SeatPlaces[^1];
        foreach (var seat in list_playarea) seat.Exists = table.ToTableIndex(seat.Index) >= 0;
    }

    public void SetTurn(int index)
    {
        foreach (var seat in list_playarea) seat.InitPlayareaState(seat.Index == index ? PlayareaState.Turn : PlayareaState.None);
    }

    /// <summary>Marks the host of the room.</summary>
    public void MasterPlayer(string? pid)
    {
        var host = PlayerInfoManager.GetInstance().GetIdToIndex(pid);
        if (host < 0) return;
        foreach (var seat in list_playarea) seat.SetMaster(seat.Index == host);
    }

    public void AllCloseViewBet()
    {
        foreach (var seat in list_playarea) seat.viewBet.Close();
    }

    public void AllPlayareaBreakTime()
    {
        foreach (var seat in list_playarea) seat.BreakTime();
    }

    public void AllHandDontSelect()
    {
        foreach (var seat in list_playarea) seat.hand.data.isSelectable = false;
    }

    /// <summary>Clears the table for a new hand.</summary>
    public void InitHands()
    {
        foreach (var seat in list_playarea)
        {
            seat.hand.data.Clear();
            seat.hand.data.Init();
            seat.Fold(false);
        }
    }

    /// <summary>A player gave up.</summary>
    public void Die(int index)
    {
        GetHand(index)?.data.Die();
        GetPlayarea(index)?.Fold(true);
    }

    public void UpdatePot(long pot) => viewPot.pot = pot;

    public void UpdateCall(long call) => viewPot.call = call;

    public void UpdateViewChips(long pot) => viewChips.Init(pot);

    /// <summary>Deals four cards to everybody, one by one around the table.</summary>
    public IEnumerator<Wait> StartFunc(IReadOnlyDictionary<int, List<CardInfo>> cards)
    {
        var order = PlayerInfoManager.GetInstance().GetPlayindexList();
        for (var round = 1; round <= 4; round++)
        {
            foreach (var seat in order)
            {
                if (cards.TryGetValue(seat, out var hand)) GetHand(seat)?.SetCardDataList([.. hand.Take(round)]);
                yield return Wait.RealSeconds(HandObject.SPREAD_DELAY);
            }
        }
        yield return Wait.RealSeconds(HandObject.TW_SPEED);
    }

    /// <summary>Deals what the hands lack, seat by seat.</summary>
    public IEnumerator<Wait> DrawFunc(IReadOnlyDictionary<int, List<CardInfo>> cards)
    {
        var first = true;
        foreach (var (seat, hand) in cards)
        {
            if (!first) yield return Wait.RealSeconds(HandObject.SPREAD_DELAY);
            first = false;
            GetHand(seat)?.SetCardDataList(hand);
        }
        yield return Wait.RealSeconds(HandObject.TW_SPEED);
    }

    /// <summary>Every hand takes its cards at the same time.</summary>
    public void DrawSametimeFunc(IReadOnlyDictionary<int, List<CardInfo>> cards)
    {
        foreach (var (seat, hand) in cards) GetHand(seat)?.SetCardDataList(hand);
    }

    /// <summary>The same without any motion.</summary>
    public void QuckFunc(IReadOnlyDictionary<int, List<CardInfo>> cards)
    {
        foreach (var (seat, hand) in cards) GetHand(seat)?.SetcardDataListQuick(hand);
    }
}
