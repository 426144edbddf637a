/*
 * Builds the screen of a Hold'em table and offers the methods that change it: pot, free raise,
 * all-in notice, result and the break between hands. The constructor makes the seats first, as the
 * cards, bets and finish marks are built on them, then adds the nodes, wires their events and
 * makes the manager. A free raise runs from SetBettingSlide over the slide button to the slide,
 * which sends the bet. The place below the table is shared by the bets and the all-in notice, and
 * ShowBar decides which of them is seen.
 */
using Client.Net;
using Client.Tables.Friends;
using Client.Ui;

namespace Client.Tables.Holdem;

/// <summary>
/// A table of Hold'em for two, six or nine: what is seen and pressed there. <see cref="HoldemGameManager"/> plays the messages on it.
/// </summary>
[Scene(Consts.SCENE_INGAME_HOLDEM)]
public sealed class SceneInGameHoldem : TableScene
{
    /// <summary>
    /// Counted from the middle of the stage, this is 40 in from the lower edge: a height of 480
    /// would give -200. The bets and the all-in notice share it, as they take turns there.
    /// </summary>
    private const float BarY = 40 - Stage.Height / 2;

    // The pot's chips lie where the banner unrolls.
    private const double ChipsLeaveTime = 0.6;

    private readonly HoldemGameManager manager;
    private readonly HD_ResultMade hD_ResultMade = new() { Order = 55, Y = -51 };
    private readonly HD_Breakthrough breakthrough = new() { Order = 54, Position = new(-160, -34) };
    private readonly SoundButton btn_bettingslide = new("bet:free", LocalizingManager.GetStr("ingame_betting_slide"))
    {
        Name = "btn_bettingslide", Size = new(140, 56), Position = new(226, -192), Active = false,
        Label = { FontSize = 24, Weight = Weight.ExtraBold, Gradient = BetLook.Of(BettingType.HoldemFree).Gradient },
    };

    private readonly HD_ViewBackgroundSetting autoCallPanel = new()
    {
        Name = "autoCallPanel", Size = new(460, 52), Y = BarY, Active = false,
    };
    /// <summary>
    /// The last offer of the server, kept from SetBettingSlide until the player presses the slide
    /// button.
    /// </summary>
    private long slide_min, slide_max, slide_bb;

    public SceneInGameHoldem()
    {
        players = new(cards, viewPot.ChipRoot);
        // These are the very hands of the seats, in the same order, so what is changed through the
        // cards is changed at the seat too.
        cards.arrHand = [.. players.Seats.Select(seat => seat.hand)];
        betMoney = new(players);
        finishMade = new(players);
        Add(new BackgroundInGame(GameType.Holdem));
        Children.Add(Shades());
        Children.Add([showDown.Night, viewPot, cards, players, new HD_ViewWating { Y = -40 }, uiBettingList, btn_start, autoCallPanel]);
        Children.Add([pocketStar, btn_bettingslide, breakthrough, hD_ResultMade, showDown, pokerSelect, BettingSlide]);
        uiBettingList.Y = BarY;
        btn_start.Y = cards.Y;
        var tf_allin = autoCallPanel.Add(new Label(LocalizingManager.GetStr("holdem_auto_call_txt")) { Name = "tf_allin", FontSize = 19 });
        GameButton.Style(tf_allin, "navy");
        Help("btn_genealogy", "holdem_ingame_genealogy", 418, () => PopupManager.GetInstance().Open<PopHoldemGenealogy>());
        Help("btn_pocketGrade", "holdem_ingame_pocket", 508, OnClickPopupPocketGrade);
        observe.OnChange = ShowBar;
        viewPot.OnBreakthrough = breakthrough.ShowBreakthrough;
        btn_bettingslide.Clicked = OnClickBettingSlide;
        BettingSlide.freeBetAction = free => SendBetting(BettingType.HoldemFree, free);
        // A press on the button hides it while the slide is open, so a cancelled slide has to
        // bring it back.
        BettingSlide.OnCancel = () => btn_bettingslide.Active = true;
        // Each seat gets a handler of its own, and its index and place are read at the press, not
        // here.
        foreach (var seat in players.Seats) seat.Clicked = () => PopPlayerInfo.Create(seat.Index, seat.InfoPlace);
        Listen(Seats.OnRemove, change => OnPlayerRemove(change.Seat));
        InitEvent();
        // This comes last because the manager is given the scene with its parts in place. The
        // queue is read from the manager, so it cannot be used before this line.
        manager = Add(new HoldemGameManager(this));
    }

    public HD_PlayerControl players { get; }

    public HD_CardControl cards { get; } = new() { Y = 49 };

    public HD_BetMontyControl betMoney { get; }

    public HD_FinishMadeControl finishMade { get; }

    public HD_ViewPot viewPot { get; } = new();

    public HD_ShowDown showDown { get; } = new() { Order = 60, Y = 54 };

    public HD_PocketStar pocketStar { get; } = new() { Position = new(190, -122) };

    public HD_SelectBigCard pokerSelect { get; } = new(card => Session.SendCard(card, CardType.None)) { Y = 50, Order = 61 };

    public HD_BettingSlide BettingSlide { get; } = new() { Position = new(231, -152), Order = 58 };

    protected override StepQueue queue => manager.queue;

    // A run-out can hold the queue for long.
    protected override bool NewsWaits => false;

    protected override string SceneName => Consts.SCENE_INGAME_HOLDEM;

    public override void MasterPlayer(string? pid) => players.MasterPlayer(pid);

    public override void ShowPot(long money)
    {
        // Once the result is told, the pot is on its way to the winners.
        if (Table.game_step != (int)HoldemGameStep.Result) viewPot.SetPotMoney(money);
    }

    /// <summary>Offers a free raise where the server does, in steps of the channel's big blind.</summary>
    public void SetBettingSlide(IReadOnlyDictionary<BettingType, long> offer)
    {
        // Twice the SEED: 50 gives steps of 100. Without a current channel it is 0, and the button
        // stays hidden.
        slide_bb = 2 * (ChannelData.GetInstance().Current?.SEED ?? 0);
        // The lookup stands first so that slide_min is written in either case; without an offer it
        // becomes 0.
        btn_bettingslide.Active = offer.TryGetValue(BettingType.HoldemFree, out slide_min) && slide_bb > 0;
        // Without a Max in the offer the upper end equals the lower one, and only that one amount
        // is left.
        slide_max = offer.GetValueOrDefault(BettingType.Max, slide_min);
    }

    public void SetBettingSlideDisAble() => btn_bettingslide.Active = BettingSlide.Active = false;

    internal override void NoMoreBets(bool staysIn)
    {
        base.NoMoreBets(staysIn);
        SetBettingSlideDisAble();
    }

    /// <summary>The player has all his money in: a notice takes the place of the bets.</summary>
    public void SetVisibleAutoCallPanel(bool visible)
    {
        autoCallPanel.Active = visible;
        // ShowBar reads the panel's state, so it must follow the change. For a watcher it turns
        // the panel off again, even when it was just asked for.
        ShowBar();
    }

    public void HideBreakthrough() => breakthrough.ShowBreakthrough(0);

    /// <summary>The pot goes to the winners, and a banner says what won it.</summary>
    public void ShowResultMade(GS2C_NOTI_GAME_END resp, bool isRetire)
    {
        Sounds.PlaySFXAddressable("HOLDEM_ROUND_END_BGM");
        // The banner waits 0.6 seconds, while the chips and the pot below are dealt with at once.
        After(ChipsLeaveTime, () =>
        {
            hD_ResultMade.Active = true;
            hD_ResultMade.Init(resp, isRetire);
        });
        // The chips are handed to the popup before the pot is set to 0. The seat numbers it asks
        // for are places in players.Seats.
        PopResultChips.Create(resp, viewPot.viewChips, seat => players.Seats[seat].GetPositionChip());
        viewPot.SetPotMoney(0);
    }

    /// <summary>Only the players stay.</summary>
    public void BreakTime()
    {
        hD_ResultMade.Active = pokerSelect.Active = false;
        HideBreakthrough();
        // Besides hiding the notice, this brings the bets back through ShowBar, unless the player
        // is watching.
        SetVisibleAutoCallPanel(false);
        showDown.Darken(false);
        pocketStar.SetStar(0);
        viewPot.SetPotMoney(0);
        cards.communityCards.lstCardType.Clear();
        cards.HideHandCards();
        betMoney.AllHide();
        finishMade.AllHide();
        players.BreakTimeAllPlayarea();
        PopEmotiBottom.PopClose();
    }

    protected override bool Leave()
    {
        // The manager is stopped before the base class begins to leave.
        manager.Stop();
        return base.Leave();
    }

    protected override void SetVisibleStartButton(bool visible)
    {
        base.SetVisibleStartButton(visible);
        // The players are set to waiting whether the button is shown or hidden.
        players.WaitingAll();
    }

    private void Help(string name, string text, float x, Action open) =>
        Add(new GameButton("navy", LocalizingManager.GetStr(text), new(84, 36), open) { Name = name, Position = new(x, -217) });

    private void OnClickBettingSlide()
    {
        btn_bettingslide.Active = false;
        BettingSlide.SetData(slide_min, slide_max, slide_bb);
    }

    // Below the table stands what the player can do now: bet, look on with all his money in, or ask for a seat.
    private void ShowBar()
    {
        if (observe.IsWatching)
        {
            autoCallPanel.Active = false;
            pocketStar.SetStar(0);
        }
        // The panel is read after a watcher's has been turned off. So a watcher sees neither bar,
        // a player with the notice sees only that, and everyone else has the bets.
        uiBettingList.Active = !observe.IsWatching && !autoCallPanel.Active;
    }

    /// <summary>
    /// One index serves the bet, the finish mark and the seat, as the first two controls are built
    /// on the same players.
    /// </summary>
    private void OnPlayerRemove(int index)
    {
        betMoney.Hide(index);
        finishMade.Hide(index);
        players.Seats[index].RemovePlayer();
    }

    private void OnClickPopupPocketGrade()
    {
        // The hand at place 0 is taken as the player's own, which does not hold for an observer,
        // so he gets an empty list.
        var own = IsObserver ? [] : cards.arrHand[0].Codes;
        // The count is checked because TrueForAll is also true for an empty list. A single card
        // from Joker upwards makes the hand unknown, and the popup then opens without a pocket of
        // its own.
        var known = own.Count > 0 && own.TrueForAll(card => card < CardType.Joker);
        PopupManager.GetInstance().Open<PopHoldemPocket>().SetPocket(known ? HD_PocketGrade.GetPocketKeyAndStar(own).Key : "");
    }
}
