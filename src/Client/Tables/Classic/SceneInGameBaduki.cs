using Client.Lobby;
using Client.Net;

namespace Client.Tables.Classic;

/// <summary>
/// The table of Baduki: four cards, three exchanges, the lowest hand of
/// different suits wins. In the lounge one can watch and wait for a seat.
/// </summary>
[Scene(Consts.SCENE_INGAME_BADUKI)]
public sealed partial class SceneInGameBaduki : SceneInGameBase
{
    private const float BesideDuel = 316;

    private readonly ViewBadukiStep viewBadukiStep = new();
    private readonly UILowbaSelect lowbaSelect;
    private readonly HiddenCardBaduki hidden_card;

    public SceneInGameBaduki()
        : base(GameType.Baduki, (4, 290))
    {
        Add(viewBadukiStep).Y = 186;
        lowbaSelect = Add(new UILowbaSelect(MyHand) { Order = 40, OnSubmit = OnSubmit, OnPass = OnPass });
        hidden_card = MyHand.Add(new HiddenCardBaduki(MyHand.DIV_X) { Order = 5, OnOpen = OnClickHiddenCard });
        observe.OnChange = () =>
        {
            uiBettingList.Active = !observe.IsWatching;
            if (observe.IsWatching) viewWebPlayerInfo.AllReset();
        };
        Listen(MyHand.data.OnDie, () =>
        {
            // A hand that was given up is not turned up at the end.
            hidden_card.Active = false;
            resp_hidden = null;
        });
    }

    protected override string SceneName => Consts.SCENE_INGAME_BADUKI;

    protected override void Init()
    {
        base.Init();
        RemoveAllNums();
        ForgetExchange();
    }

    protected override void InitEvent()
    {
        base.InitEvent();
        Hear<GS2C_ENTER_GAME>(message => queue.Add(() => OnEnterGame(message)));
        Hear<GS2C_READY_EXCHANGE_CARDS>(OnNotiCutting);
        Hear<GS2C_EXCHANGE_CARDS_RESULT>(OnNotiSelectCutResult);
        Hear<GS2C_READY_BETTING>(_ => queue.Add(ForgetExchange));
        Hear<GS2C_CHECK_PLAYER_CARDS>(message => queue.Add(() => DrawCardDisplayMade2(message)));
    }

    protected override void OnNotiGameStart(GS2C_NOTI_GAME_START message)
    {
        base.OnNotiGameStart(message);
        Lounge.ingameLoungePlaying = !IsObserver;
        uiBettingList.BettingDieAble();
        queue.Add(() => Run(ProcessGameStart(message)));
    }

    protected override void OnNotiGameEnd(GS2C_NOTI_GAME_END message)
    {
        queue.Add(() =>
        {
            Lounge.ingameLoungePlaying = false;
            uiBettingList.BettingDieAble();
            LobaSelectOff();
            hidden_card.Active = false;
            OnClickHiddenCard();
            viewBadukiStep.VisibleOff();
            if (!IsObserver && IsPlayGame()) MyHand.data.AlignLow();
        });
        Kicks.EndGameKickOutTicket();
        base.OnNotiGameEnd(message);
    }

    protected override void OnNotiBreakTime(GS2C_NOTI_BREAK_TIME message)
    {
        base.OnNotiBreakTime(message);
        queue.Add(() =>
        {
            viewBadukiStep.SetRound(0);
            RemoveAllNums();
        });
    }

    private void OnEnterGame(GS2C_ENTER_GAME message)
    {
        if (message.GameRoomInfo is not { } room) return;
        var options = room.LoungeGameOptions ?? "";
        Table.bettingType = options.Contains('H') ? BettingType.Half : BettingType.Full;
        Table.blindBet = options.Contains('Y');
        // Told once more: only now the marks of a blind betting know the room and its players.
        Table.game_step = message.GameStep;
        // In a duel the opponent sits where the lamps would be.
        viewBadukiStep.X = room.MaxPlayerCnt == 2 ? BesideDuel : 0;
        UpdateBadukiStep(message.GameStep);
        foreach (var player in message.PlayerInfos.Where(player => player.TableIdx >= 0))
        {
            if (cardGame.GetPlayarea(Seats.GetIdToIndex(player.PlayerId)) is not { } seat) continue;
            seat.nums.Reset();
            foreach (var count in player.ExchangeCounts.Where(count => count <= 4)) seat.nums.AddNum(count, true);
            if (player.PlayerId != Me) continue;
            // Between two exchanges lies a step of bets. Who has had his is not asked again.
            var exchanged = player.ExchangeCounts.Length > (message.GameStep - (int)BadukiGameStep.Exchange1) / 2;
            if (exchanged) state_cutting = CuttingState.WAIT;
            ShowMade(player.Hand, player.HandCards, !exchanged);
        }
        if (Lounge.ingameLounge)
        {
            if (Table.bettingType == BettingType.Half) UIBettingList.SetFilter(TableRowChannel.HalfBets);
            observe.Enter(message);
            // Who comes back into a running hand may give it up in advance, and sends nobody away during it.
            Lounge.ingameLoungePlaying = IsPlayGame() && message.GameStep < (int)BadukiGameStep.Result;
            uiBettingList.BettingDieAble();
        }
        else if (AppManager.is_coin_use && ChannelData.GetInstance().IsFriend(room.ChannelId ?? ""))
        {
            UIChannel.SaveDataByBadukiFriend();
            Lounge.exitGame = LOUNGE_ENTER_TYPE.BADUKI;
        }
    }

    private IEnumerator<Wait> ProcessGameStart(GS2C_NOTI_GAME_START message)
    {
        viewBadukiStep.SetRound(0);
        MyHand.data.AlignLow();
        yield return Wait.Seconds(HandObject.TW_SPEED_ALIGN);
        if (message.PlayerInfos.FirstOrDefault(player => player.PlayerId == Me && player.TableIdx >= 0) is { } me)
            ShowMade(me.Hand, me.HandCards, false);
    }

    // Names the player's hand, and ticks the cards that do not help it.
    private void ShowMade(int hand, CardType[] cards, bool isEnterGameException)
    {
        if (cards.Length == 0 || cardGame.IsDie(0)) return;
        HandAutoSelectServer(cards, isEnterGameException);
        MySeat.DisplayMade(GameType.Baduki, hand, cards);
        viewWebPlayerInfo.SelectMade(hand);
    }

    private void RemoveAllNums()
    {
        foreach (var seat in cardGame.Seats) seat.nums.Reset();
    }
}
