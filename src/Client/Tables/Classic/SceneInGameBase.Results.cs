/*
 * Plays the end of a hand as a chain of steps in the table's queue. The message handler itself
 * only works out how the hand ended and adds the steps: the table is brought to rest, the hands
 * are turned up seat by seat, then come the result list, winners' plates and popups. A jackpot
 * adds two more delayed steps, one to show it and one to clear it. The steps share the message and
 * the give-up flag, so they agree on who won and how.
 */
using Client.Tables.Friends;

namespace Client.Tables.Classic;

public abstract partial class SceneInGameBase
{
    /// <summary>
    /// In seconds. ShowHandTime is the whole share of one seat: if its cards turn for 0.3, the name
    /// then stands for 0.4 before the next seat begins.
    /// </summary>
    private const double ShowHandTime = 0.7, BeforeJackpot = 2.5, JackpotTime = 5;

    /// <summary>The hand is over: who is still in shows his cards, then the money goes to the winners.</summary>
    protected virtual void OnNotiGameEnd(GS2C_NOTI_GAME_END message)
    {
        // Of three seated players, two with Die leave a count of 1, so the hand counts as given
        // up; a count of 0 does too.
        var isRetire = GetIsRetire(message);
        // Read on arrival, because the step that uses it runs only after the hands have been
        // shown.
        var time = Table.time_server;
        queue.Add(() =>
        {
            // Set inside the step, so that steps still waiting from before the end see the old
            // game step.
            Table.game_step = message.GameStep;
            ShowPot(message.PotMoney);
            cardGame.UpdateCall(0);
            cardGame.AllCloseViewBet();
            cardGame.AllHandDontSelect();
            cardGame.SetTurn(-1);
            EndTurn(staysIn: false);
        });
        queue.Add(() => ShowHands(message, isRetire));
        queue.Add(() =>
        {
            ShowResult(message, isRetire);
            observe.GameEnd();
            foreach (var notice in message.Messages) TableNotices.MessageFunc(notice);
            Seats.UpdatePlayerInfos(message.PlayerInfos, time);
            ShowRakeBack(message.PlayerInfos);
            PopPlayerInfo.CloseIfOpen();
            // What is won is read above the chips that fly.
            PopResultChips.Create(message, cardGame.viewChips, seat => cardGame.Seats[seat].GetPositionChip());
            PopResultMade.Init(message, isRetire);
            if (!IsObserver) PopEmotiBottom.PopOpen();
        });
        if (!PopResultJackpot.IsEnable(message)) return;
        // Set at once and not in a step, so the hold already covers the showing of hands; the
        // jackpot step lifts it.
        viewJackpot.Held = true;
        queue.Add(() =>
        {
            viewJackpot.Held = false;
            PopResultMade.Reset();
            PopResultChips.Reset();
            PopResultJackpot.Init(message);
            IconJackpot.Init(message);
        }).AddDelay(BeforeJackpot);
        // Clearing is a queued step as well, so whatever is queued later, such as the next hand,
        // comes after it.
        queue.Add(ResetJackpot).AddDelay(JackpotTime);
    }

    /// <summary>All but one gave up.</summary>
    public static bool GetIsRetire(GS2C_NOTI_GAME_END message) =>
        message.PlayerInfos.Count(player => player.TableIdx >= 0 && !player.State.HasFlag(PlayerState.WaitGame)
            && player.Betting != BettingType.Die) <= 1;

    /// <summary>What to say of a player's hand: its grade, that the others gave up, or nothing.</summary>
    public static (int Hand, CardType[] Cards) GetHandData(GS2C_NOTI_GAME_END message, PlayerInfo player, bool isRetire) =>
        isRetire && message.Winners.Contains(player.PlayerId) ? (HandNames.GiveUp, [])
        : player.Betting == BettingType.Die ? (HandNames.None, [])
        : (player.Hand, player.HandCards);

    private IEnumerator<Wait> ShowHands(GS2C_NOTI_GAME_END message, bool isRetire)
    {
        // A lookup gives an empty group for a seat without a player, and does not throw when two
        // ids lead to the same index.
        var players = message.PlayerInfos.Where(player => player.TableIdx >= 0 && player.State.HasFlag(PlayerState.Play))
            .ToLookup(player => Seats.GetIdToIndex(player.PlayerId));
        foreach (var index in Seats.GetPlayindexList())
        {
            if (players[index].FirstOrDefault() is not { } player || cardGame.GetPlayarea(index) is not { } seat || cardGame.IsDie(index))
                continue;
            if (isRetire)
            {
                // No cards are turned up after a give-up, and this path never waits, so the result
                // follows directly.
                seat.ResetMade();
                continue;
            }
            var (hand, cards) = GetHandData(message, player, isRetire);
            // The call returns how long the cards take to turn, which times both waits below.
            var turning = seat.hand.SetCardDataList(HandData.PositionFilter(player.Cards.Select(Unknown), Table.game_type));
            seat.hand.Result(cards);
            Sounds.PlaySFXAddressable(Table.game_type == GameType.Baduki ? "Card_Spread_Short_2" : "Card_Spread_Short_1");
            // The name comes with the last card.
            yield return Wait.Seconds(turning);
            seat.DisplayMade(Table.game_type, hand, cards);
            Sounds.PlayVoiceMade(player.Voice, Table.game_type, hand);
            yield return Wait.Seconds(ShowHandTime - turning);
        }
    }

    private void ShowResult(GS2C_NOTI_GAME_END message, bool isRetire)
    {
        var rows = new List<GameResultData>();
        foreach (var player in message.PlayerInfos.Where(player => player.TableIdx >= 0))
        {
            if (cardGame.GetPlayarea(Seats.GetIdToIndex(player.PlayerId)) is not { } seat) continue;
            var won = message.Winners.Contains(player.PlayerId);
            if (won) seat.InitPlayareaState(WinShow.LookOf(Table.game_type, isRetire ? HandNames.GiveUp : player.Hand));
            // Who only waits for the next hand gets no row.
            if (player.State.HasFlag(PlayerState.WaitGame)) continue;
            var (hand, cards) = GetHandData(message, player, isRetire);
            rows.Add(new(player.Nickname ?? "", HandNames.GetHandString(Table.game_type, hand, cards, LocalizingManager.GetStr),
                player.ResultMoney, won));
            // Below here only losers remain: the loss is shown at the player's own seat alone, the
            // all-in mark at any loser's seat with no money left.
            if (won) continue;
            if (player.PlayerId == Me && player.ResultMoney < 0) seat.ShowLoss(player.ResultMoney);
            if (player.Money == 0) seat.AllInOut(true);
        }
        result.Init(rows);
        // Someone who did not play hears the neutral tune, whoever won.
        var played = message.PlayerInfos.Any(player => player.PlayerId == Me && player.State.HasFlag(PlayerState.Play));
        Sounds.PlaySFXAddressable(!played ? "BGM_End" : message.Winners.Contains(Me) ? "BGM_Win" : "BGM_Lose");
        // The list of hands shares its place with the result, so it makes room.
        viewWebPlayerInfo.Active = false;
        cardGame.UpdateViewChips(0);
    }

    private static void ResetJackpot()
    {
        PopResultJackpot.Reset();
        IconJackpot.Reset();
    }
}
