using State = Shared.PlayerState;

namespace Server;

/// <summary>
/// A card room: who sits, watches and waits, who may do what, and what everyone is told. The hands are the dealer's.
/// Runs on the tables' thread only.
/// </summary>
public sealed class Room
{
    public const int MostWatchers = 20;

    private const long EmotionPause = 1000;

    /// <summary>Who has let so many bets pass is not there: each further hand would cost him its stake.</summary>
    private const int MostMissed = 3;

    private readonly List<TablePlayer> players = [];
    private readonly List<TablePlayer> waiting = [];
    private readonly HashSet<string> sentAway = [];
    private long told, busy;

    public Room(RoomSetup setup, TableHouse house)
    {
        Setup = setup;
        House = house;
        Records = new(CardGame.All[setup.Game], house.WinRates.GetValueOrDefault(setup.Game, []));
        Dealer = new(this);
    }

    public RoomSetup Setup { get; }
    public TableHouse House { get; }
    public RoomRecords Records { get; }
    public TableDealer Dealer { get; }

    /// <summary>Everyone in the room, in the order of coming.</summary>
    public IReadOnlyList<TablePlayer> Players => players;
    /// <summary>Who waits for a seat, first in line first.</summary>
    public IReadOnlyList<TablePlayer> Waiting => waiting;
    public IEnumerable<TablePlayer> Seated => players.Where(player => player.Seat >= 0).OrderBy(player => player.Seat);
    public IEnumerable<TablePlayer> Watchers => players.Where(player => player.Seat < 0);
    public bool HasSeat => Seated.Count() < Setup.Seats;
    /// <summary>Who opened a lounge room, and after him whoever has been there longest.</summary>
    public TablePlayer? Host =>
        Setup.Kind == RoomKind.Lounge ? players.Where(player => player.Seat >= 0).Concat(players).FirstOrDefault() : null;

    /// <summary>When the clients will have played all they were told.</summary>
    public long Busy => Math.Max(busy, House.Scheduler.Now);

    /// <summary>Whether the room is no more.</summary>
    public bool Closed { get; private set; }
    /// <summary>Who left last: who asks for another room does not mean this one.</summary>
    public string? LastLeft { get; private set; }

    /// <summary>A player has left the room for good.</summary>
    public event Action<TablePlayer>? Left;
    /// <summary>Someone came, went, sat down or stood up.</summary>
    public event Action? Changed;

    /// <summary>
    /// Whether a player may come in: in the lounge to watch while few do, else to a seat. So nobody who only watches keeps others from it.
    /// </summary>
    public bool Admits(string player) =>
        !sentAway.Contains(player) && (Setup.Kind == RoomKind.Lounge && Watchers.Count() < MostWatchers || HasSeat && Welcomes(player));

    /// <summary>Ends an empty room.</summary>
    public void Close() => Closed = true;

    /// <summary>Lets a player in: on a free seat, or to watch.</summary>
    public void Enter(TablePlayer player)
    {
        players.Add(player);
        if (HasSeat && MaySit(player)) Sit(player);
        else
        {
            SendTable(player);
            Tell(to => to.Receiver == player.Id ? null : to.Change);
            Changed?.Invoke();
        }
    }

    /// <summary>
    /// Gives a player who was cut off a new connection and the state of the table, and the result if the others see it now.
    /// </summary>
    public void Return(TablePlayer player, ITableConnection connection)
    {
        player.Connection?.Close();
        player.Connection = connection;
        SendTable(player);
        if (Dealer.Hand is { Over: true } hand) connection.Send(hand.Result(TellingTo(player, NextMoment(), Dealer.Limit)));
        TellState(player);
    }

    /// <summary>
    /// A connection broke. Who has not given up keeps the seat until the
    /// result has been seen; others may already be on the way to another room.
    /// </summary>
    public void Lose(TablePlayer player)
    {
        player.Connection = null;
        if (Dealer.SeatOf(player) is { Folded: false }) TellState(player);
        else Remove(player, State.Exit);
    }

    /// <summary>Carries out a request of a player; what the rules do not allow changes nothing.</summary>
    public void Receive(TablePlayer player, SocketMessage message)
    {
        if (message is not C2GS_ACTION action)
        {
            Dealer.Receive(player, message);
            return;
        }
        switch (action.Action)
        {
            case ActionType.ExitGame when Dealer.Plays(player):
            case ActionType.CancelExitGame:
                player.Leaving = action.Action == ActionType.ExitGame;
                TellState(player);
                break;
            case ActionType.ExitGame:
                Remove(player, State.Exit);
                break;
            case ActionType.MoveRoom when Setup.Kind != RoomKind.Friend && !Dealer.Holds(player):
                Remove(player, State.Exit | State.MoveRoom);
                break;
            case ActionType.DecideStartGame when player == Dealer.Boss:
                Dealer.Start();
                break;
            case ActionType.Emotion when player.Seat >= 0 && Enum.IsDefined((EmotiType)action.ActionInfo) && action.ActionInfo != 0:
                if (House.Scheduler.Now - player.Emoted < EmotionPause) break;
                player.Emoted = House.Scheduler.Now;
                Tell(to => to.Change with { EmotiInfo = [new() { PlayerId = player.Id, Emotion = (EmotiType)action.ActionInfo }] });
                break;
            case ActionType.ChangeVoice when Enum.IsDefined((VoiceType)action.ActionInfo):
                player.Voice = (VoiceType)action.ActionInfo;
                // Who changes it again at once is heard with the next hand.
                if (House.Scheduler.Now - player.Voiced < EmotionPause) break;
                player.Voiced = House.Scheduler.Now;
                Tell(to => to.Change with { VoiceInfo = [new() { PlayerId = player.Id, Voice = player.Voice }] });
                break;
            case ActionType.PlayerSitIn when player.Seat < 0:
                if (!waiting.Contains(player)) waiting.Add(player);
                FillSeats();
                Tell(to => to.Change);
                break;
            case ActionType.PlayerSitOut when Setup.Kind == RoomKind.Lounge && !Dealer.Holds(player):
                StandUp(player);
                break;
            case ActionType.KickOut or ActionType.CancelKickOut:
                var target = players.Find(other => other.Id == action.TargetId && other != player && other.Seat >= 0);
                var done = target != null && (action.Action == ActionType.KickOut ? SendAway(player, target) : TakeBack(player, target));
                player.Connection?.Send(new GS2C_NOTI_ACTION
                {
                    Result = done, Action = action.Action, TargetId = action.TargetId, ActionInfo = Tickets(player),
                });
                if (done && action.Action == ActionType.KickOut && !Dealer.Holds(target!)) Remove(target!, State.Exit);
                break;
        }
    }

    /// <summary>Sends everyone in the room a copy of his own.</summary>
    /// <param name="message">Writes the copy; null leaves a receiver out.</param>
    /// <param name="playing">How many seconds the clients play it before they go on.</param>
    public void Tell(Func<Telling, SocketMessage?> message, double playing = 0)
    {
        Pause(playing);
        var time = NextMoment();
        foreach (var player in players.ToArray())
            if (player.Connection is { } connection && message(TellingTo(player, time, busy + TableDealer.TurnTime)) is { } copy)
                connection.Send(copy);
    }

    /// <summary>Gives the clients so many seconds more.</summary>
    public void Pause(double seconds) => busy = Busy + (long)Math.Round(seconds * 1000);

    /// <summary>Takes a player out of the room and tells why.</summary>
    public void Remove(TablePlayer player, State state, MessageData? reason = null)
    {
        if (player.SentAwayBy != null)
        {
            sentAway.Add(player.Id);
            reason = Notice("게임 중인 방에서 [ff5050]강제 퇴장[-]되었습니다.\n다른 방에서 게임을 즐겨 주세요.");
        }
        Dealer.Forget(player);
        var seated = player.Seat >= 0;
        // Only players are counted on the screen, so that a watcher's leaving is nobody else's business.
        Tell(to => to.Receiver == player.Id
            ? new GS2C_NOTI_PLAYER_EXIT { Time = to.Time, PlayerId = player.Id, PlayerState = state, Message = reason }
            : seated ? new GS2C_NOTI_PLAYER_EXIT { Time = to.Time, PlayerId = player.Id, PlayerState = state } : null);
        players.Remove(player);
        waiting.Remove(player);
        player.Seat = -1;
        player.Connection = null;
        LastLeft = player.Id;
        Left?.Invoke(player);
        AfterChange();
    }

    /// <summary>Between two hands: those leave who want to, must, or cannot pay any more; then the waiting sit down.</summary>
    public void Renew()
    {
        foreach (var player in Seated.ToArray())
        {
            player.Purse.Refresh();
            if (player.Leaving || player.SentAwayBy != null || (!player.IsBot && player.Connection == null))
                Remove(player, State.Play | State.Exit);
            else if (player.Missed >= MostMissed && Setup.Kind == RoomKind.Lounge)
            {
                StandUp(player);
                // It waits for him: a line at the edge would be gone before he is back.
                player.Connection?.Send(new GS2C_NOTI_GAME_ERROR { Message = Notice("자리를 오래 비우셔서 관전으로 바뀌었습니다.") });
            }
            else if (player.Missed >= MostMissed) Remove(player, State.Play | State.Exit, Notice("자리를 오래 비우셔서 게임에서 나왔습니다."));
            else if (OverLossLimit(player) is { } refusal) Remove(player, State.Play | State.Exit, Notice(refusal));
            else if (!CanPay(player))
            {
                if (Setup.Kind != RoomKind.Lounge || player.IsBot)
                    Remove(player, State.Play | State.Exit, Notice("보유 금액이 부족하여 게임에서 나왔습니다."));
                // The others meet the help in the lobby.
                else if (!House.Help(player, Setup.Asset) || !CanPay(player)) StandUp(player);
            }
        }
        FillSeats();
    }

    /// <summary>A seated player as a receiver may see him.</summary>
    internal PlayerInfo Describe(TablePlayer player, Telling to)
    {
        var own = player.Id == to.Receiver;
        var info = new PlayerInfo
        {
            TableIdx = player.Seat,
            PlayerId = player.Id,
            Nickname = player.Nickname,
            Avatar = player.Avatar,
            Costume = player.Costume,
            Membership = player.Membership,
            Voice = player.Voice,
            State = StateOf(player),
            Kickable = own && Setup.Kind is RoomKind.Common or RoomKind.Versus && Tickets(player) > 0,
            Money = player.Purse.Money,
            RakebackMoney = own && !player.IsBot && Setup.Asset == Asset.Coin
                ? House.Accounts.Balance(player.Id, Asset.Rakeback) / AccountPurse.UnitOf(Asset.Coin)
                : 0,
            GameRecords = GameRecords(player),
        };
        return Dealer.Hand is { } hand && Dealer.SeatOf(player) is { } seat
            ? hand.Describe(seat, to.Receiver, info) with { LimitTime = hand.Phase?.Deciding.Contains(seat) == true ? to.Limit : 0 }
            : info;
    }

    private void Sit(TablePlayer player)
    {
        player.Seat = RoomiestSeat();
        player.Missed = 0;
        waiting.Remove(player);
        SendTable(player);
        Tell(to => to.Receiver == player.Id ? null : new GS2C_NOTI_PLAYER_ENTER { Time = to.Time, PlayerInfo = Describe(player, to) });
        AfterChange();
    }

    /// <summary>The free seat farthest from the nearest player, then from all of them: people spread round a table.</summary>
    private int RoomiestSeat()
    {
        int[] taken = [.. Seated.Select(player => player.Seat)];
        IEnumerable<int> Distances(int seat) =>
            taken.Select(other => Math.Abs(seat - other)).Select(way => Math.Min(way, Setup.Seats - way)).DefaultIfEmpty();
        return Enumerable.Range(0, Setup.Seats).Except(taken).MaxBy(seat => (Distances(seat).Min(), Distances(seat).Sum()));
    }

    private void StandUp(TablePlayer player)
    {
        waiting.Remove(player);
        if (player.Seat >= 0)
        {
            if (Watchers.Count() >= MostWatchers)
            {
                Remove(player, State.Exit, TooManyWatch);
                return;
            }
            Dealer.Forget(player);
            var seat = (uint)player.Seat;
            player.Seat = -1;
            Tell(to => new GS2C_NOTI_PLAYER_SITOUT { Time = to.Time, TableIdx = seat });
        }
        AfterChange();
    }

    private void FillSeats()
    {
        while (HasSeat && waiting.Find(MaySit) is { } next) Sit(next);
    }

    private void AfterChange()
    {
        if (Setup.Kind == RoomKind.Lounge) Tell(to => to.Change);
        Dealer.Gather();
        Changed?.Invoke();
    }

    /// <summary>Whoever sits may stay while the base stake is there; to sit down takes what the channel asks for.</summary>
    private bool CanPay(TablePlayer player) => player.Purse.Money >= Setup.Channel.SEED;

    private string? OverLossLimit(TablePlayer player) =>
        player.IsBot || Setup.Asset != Asset.Chip ? null : House.Accounts.Commit(ledger => LossLimits.Refusal(ledger, player.Id));

    private bool MaySit(TablePlayer player)
    {
        if (OverLossLimit(player) != null) return false;
        player.Purse.Refresh();
        return CanPay(player) && (player.IsBot || Welcomes(player.Id));
    }

    private bool Welcomes(string player) => RoomSetup.Welcomes(Setup.Channel, asset => House.Accounts.Balance(player, asset));

    private bool SendAway(TablePlayer by, TablePlayer target)
    {
        if (Setup.Kind == RoomKind.Friend || target.SentAwayBy != null || by.IsBot || by.Seat < 0) return false;
        if (Setup.Kind == RoomKind.Lounge ? by != Host : players.Exists(other => other.SentAwayBy == by.Id)) return false;
        try
        {
            House.Accounts.Commit(ledger => ledger.Change(by.Id, Asset.KickOutTicket, -1, "kick-out"));
        }
        catch (ShortBalanceException)
        {
            return false;
        }
        target.SentAwayBy = by.Id;
        return true;
    }

    private bool TakeBack(TablePlayer by, TablePlayer target)
    {
        if (target.SentAwayBy != by.Id) return false;
        House.Accounts.Commit(ledger => ledger.Change(by.Id, Asset.KickOutTicket, 1, "kick-out taken back"));
        target.SentAwayBy = null;
        return true;
    }

    private int Tickets(TablePlayer player) => player.IsBot ? 0 : (int)House.Accounts.Balance(player.Id, Asset.KickOutTicket);

    private State StateOf(TablePlayer player) =>
        (Dealer.Hand is null ? State.None : Dealer.Plays(player) ? State.Play : State.WaitGame)
        | (player.Leaving ? State.WaitExit : State.None)
        | (player.IsBot || player.Connection != null ? State.None : State.Disconnected);

    private void TellState(TablePlayer player) =>
        Tell(to => to.Change with { PlayerStates = [new() { PlayerId = player.Id, PlayerState = StateOf(player) }] });

    private void SendTable(TablePlayer player)
    {
        if (player.Connection is not { } connection) return;
        var to = TellingTo(player, NextMoment(), Dealer.Limit);
        var change = to.Change;
        connection.Send(new GS2C_ENTER_GAME
        {
            GameRoomInfo = new()
            {
                ChannelId = Setup.Channel.ID,
                RoomId = Setup.Id,
                GameType = Setup.Game,
                RoomIdx = Setup.Number,
                MaxPlayerCnt = Setup.Seats,
                LoungeGameOptions = Setup.Options,
            },
            GameStep = change.GameStep,
            PotMoney = change.PotMoney,
            BossId = change.BossId,
            PlayerInfos = to.Players,
            GameRoomData = Records.Data,
            WinHandRates = to.WinHandRates,
            HoldemCommunityCards = Dealer.Hand?.Community ?? [],
            LoungeGameRoomHostId = change.LoungeGameRoomHostId,
            LoungeGameSpectatorCount = change.LoungeGameSpectatorCount,
            LoungeGameWaitingPlayers = change.LoungeGameWaitingPlayers,
        });
        Dealer.Remind(player);
    }

    internal Telling TellingTo(TablePlayer player, long time, long limit) =>
        new RoomTelling(this) { Receiver = player.Id, Time = time, Limit = limit };

    /// <summary>The table's clock: clients take a message that is not newer than the last one for an old one.</summary>
    internal long NextMoment() => told = Math.Max(told + 1, House.Scheduler.Now);

    /// <summary>What a player reads who has left his seat and cannot stay to watch.</summary>
    internal static MessageData TooManyWatch { get; } = Notice("관전하시는 분이 너무 많아\n게임에서 나왔습니다.");

    private static MessageData Notice(string text) => new() { Type = "POPUP", Title = "안내", Message = text };

    private static GameRecord[] GameRecords(TablePlayer player)
    {
        var records = player.Records;
        return
        [
            new() { Key = "TOTAL_WIN", Value = records.TotalWin },
            new() { Key = "TOTAL_LOSE", Value = records.TotalLose },
            new() { Key = "TODAY_WIN", Value = records.TodayWin },
            new() { Key = "TODAY_LOSE", Value = records.TodayLose },
            new() { Key = "TODAY_CHIP", Value = records.TodayChip },
            new() { Key = "TODAY_COIN", Value = records.TodayCoin },
            new() { Key = "ROOM_WIN", Value = player.Here.Win },
            new() { Key = "ROOM_LOSE", Value = player.Here.Lose },
            new() { Key = "ROOM_CHANGE", Value = player.Here.Change },
        ];
    }
}
