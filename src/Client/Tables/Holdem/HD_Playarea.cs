using System.Numerics;

namespace Client.Tables;

/// <summary>A seat of a Hold'em table: who sits there with what money, his cards and bets, and how his hand went.</summary>
/// <remarks>Its origin is the middle of the player's face. The own seat is larger.</remarks>
public sealed class HD_Playarea : Node
{
    private const int OrderOfHand = 10, OrderOfMarks = 30;
    private const double MyTurnDelay = 0.2;
    private const int Rare = (int)HoldemHand.FourOfAKind, Good = (int)HoldemHand.ThreeOfAKind;

    // How the rules of a room are marked at the seats.
    private static readonly Dictionary<string, (string Text, Color Color)> Rules = new()
    {
        ["C"] = ("selectGirl", new(1, 193 / 255f, 59 / 255f)),
        ["B"] = ("hd_blind_betting", new(0, 227 / 255f, 134 / 255f)),
    };

    private readonly bool own;
    private readonly Node go = new("go") { Active = false }, over = new("over") { Order = OrderOfMarks };
    private readonly Sprite spr_turn = new("glow:gold") { Name = "spr_turn", Active = false }, panel_bg = new("plate-dark") { Name = "panel_bg" };
    private readonly SeatProfile profile;
    private readonly Label tf_name = new() { Name = "tf_name", Markup = false, Fit = true, Color = Ink.Second }, tf_result = new() { Name = "tf_result", Weight = Weight.Black, Fit = true, Active = false };
    private readonly SeatMoney tf_gold = new();
    private readonly TurnTimebar timebar;
    private readonly SeatMark tf_waitExit = new("tf_waitExit", "ingame_mark_exit", "steel"), tf_waiting = new("tf_waiting", "ingame_mark_wait", "navy");
    private readonly SeatMark allin = new("HD_Allin", "ingame_mark_allin", "ruby", 14), allin_out = new("allin_out", "ingame_mark_bust", "steel", 14), sidebet = new("HoldemSidebet", "ingame_mark_side", "violet"), limitbet = new("limitbet", "ingame_mark_limit", "orange");
    private readonly SeatMark spr_fold = new("spr_fold", "ingame_mark_fold", "steel", 14), tf_giveUP = new("tf_giveUP", "ingame_mark_giveup", "steel"), splitWin = new("panel_splitWin", "ingame_mark_split", "violet");
    private readonly SeatMark spr_master = new("spr_master", "ingame_mark_host", "gold");
    private readonly Sprite spr_membership = new() { Name = "spr_membership", Size = new(24, 24), Active = false };
    private readonly Node rule = new("tf_rule") { Active = false };
    private readonly Label tf_rule = new() { FontSize = 12, Weight = Weight.ExtraBold };
    private readonly HandPlate made, finish;
    private readonly Node bet = new("HD_Betting") { Active = false };
    private readonly Label tf_betting = new() { Name = "tf_betting", FontSize = 15, Weight = Weight.ExtraBold, Pivot = new(0, 0.5f) };
    private readonly Sprite bet_bg = new("plate-dark") { Name = "bg" }, bet_chip = new("icon/coin") { Size = new(18, 18) };
    private long time_state;
    private int int_hand_prev = -1;

    /// <param name="index">The screen seat; 0 is the player's own.</param>
    /// <param name="bet">Where his bets lie, from his face.</param>
    /// <param name="deck">Where cards come from.</param>
    /// <param name="pot">Where chips go.</param>
    public HD_Playarea(int index, Vector2 bet, Node deck, Node pot)
    {
        Index = index;
        own = index == 0;
        Name = $"Player{index + 1}";
        // Bets lie towards the middle of the table, and so do the cards.
        float inward = bet.X < 0 ? -1 : 1;
        var plate = own ? new Vector2(98, 0) : new(0, -47);
        profile = new(own ? 45 : 34, own ? new(-42, 30) : new(-32 * inward, 18));
        panel_bg.Size = own ? new(210, 72) : new(136, 42);
        spr_turn.Size = panel_bg.Size + new Vector2(8);
        panel_bg.Position = spr_turn.Position = plate;
        timebar = new(own ? new(122, 8) : new(120, 5), "HOLDEM_REMAIN_TIME", own ? 1 : 0.4f) { Position = own ? new(124, -25) : new(0, -66) };
        hand = new(own, new(54 * inward, 4), own ? new(311, 18) : new(0, 8), deck) { Order = OrderOfHand };
        viewBet = new(false) { Name = "viewBet", Scale = new(own ? 1 : 0.86f), Position = own ? new(54, 50) : new(-32, 36) };
        chipThrow = new(pot) { Name = "chipThrow", Position = bet };
        made = new("made", 20) { Position = new(311, 106) };
        finish = new("HD_FinishMade", own ? 17 : 14) { Position = own ? new(311, -34) : new(0, -18) };
        Add(go);
        // The own face lies on its plate, the others' behind theirs.
        go.Children.Add(own ? [spr_turn, panel_bg, profile] : [spr_turn, profile, panel_bg]);
        go.Children.Add([tf_name, tf_gold, tf_result, timebar]);
        Add(hand);
        Add(chipThrow);
        Add(over);
        over.Children.Add([spr_master, made, finish, this.bet, viewBet, spr_fold, tf_giveUP, tf_waitExit, tf_waiting, rule, allin, allin_out, limitbet, sidebet, splitWin, spr_membership]);
        this.bet.Children.Add([bet_bg, bet_chip, tf_betting]);
        rule.Children.Add([new Sprite("plate-dark") { Size = new(84, 22) }, tf_rule]);
        this.bet.Position = bet;
        over.Add(new ViewEmoti(index, index > 4, index is >= 3 and <= 6) { Position = new(0, index is >= 3 and <= 6 ? -20 : 14), Order = 5 });
        Write(plate);
        Marks(inward);
        ButtonPlace = own ? new(-50, -34) : new(-52 * inward, -13);
        Touchable = true;
    }

    /// <summary>The screen seat.</summary>
    public int Index { get; }

    public PlayareaState State { get; private set; }

    public HD_Hand hand { get; }

    public ViewBet viewBet { get; }

    public ChipThrow chipThrow { get; }

    /// <summary>What the player has put into the running hand.</summary>
    public long SaveBetMoney { get; set; }

    /// <summary>Where the dealer's button lies, from the face.</summary>
    public Vector2 ButtonPlace { get; }

    /// <summary>Somebody sits here.</summary>
    public bool IsEnable => go.Active;

    public override Box TouchArea => go.Active ? new(panel_bg.Position - panel_bg.Size / 2 - new Vector2(own ? 40 : 0, 0), panel_bg.Position + panel_bg.Size / 2 + new Vector2(0, own ? 10 : 74)) : default;

    private static SoundManager Sounds => SoundManager.GetInstance();

    private static PlayerInfo? InfoAt(int seat) => PlayerInfoManager.GetInstance().GetInfo(seat);

    /// <summary>Shows who sits here, as the seat registry has him.</summary>
    public void UpdatePlayerInfo()
    {
        if (InfoAt(Index) is not { } player) return;
        go.Active = true;
        tf_name.Text = player.Nickname ?? "";
        tf_gold.Show(player.Money);
        DisplayBettingMoney(player.BetMoney);
        profile.Show(player);
        spr_membership.Active = true;
        spr_membership.Picture = Ware.PlanArt(player.Membership);
    }

    /// <summary>The seat is empty.</summary>
    public void RemovePlayer()
    {
        InitPlayareaState(PlayareaState.None);
        BreakTime();
        hand.HideHandCard();
        viewBet.Reset();
        tf_gold.Reset();
        DisplayMade(0, []);
        foreach (var mark in new Node[] { go, finish, bet, rule, spr_master, spr_membership, tf_waitExit, tf_waiting }) mark.Active = false;
        (time_state, SaveBetMoney, int_hand_prev) = (0, 0, -1);
    }

    public void InitPlayareaState(PlayareaState state)
    {
        State = state;
        DisplayPlayareaState();
    }

    public void SetTimelimit(TimeSpan time_span) => timebar.SetTimelimit(time_span);

    /// <summary>Whether the player waits for the next hand or leaves after this one. What is older than the last news is out of date.</summary>
    public void InitPlayerState(PlayerState state, long time)
    {
        if (time != 0 && time <= time_state) return;
        if (time != 0) time_state = time;
        tf_waitExit.Active = state.HasFlag(PlayerState.WaitExit) && !allin_out.Active;
        tf_waiting.Active = state.HasFlag(PlayerState.WaitGame);
    }

    /// <summary>All that the player has bet in this round.</summary>
    public void DisplayBettingMoney(long money)
    {
        bet.Active = money > 0;
        tf_betting.Text = StringUtil.ParseMoney(money);
        float width = MathF.Ceiling((tf_betting.PrintedSize.X + 40) / 8) * 8;
        bet_bg.Size = new(width, 24);
        bet_chip.X = 14 - width / 2;
        tf_betting.X = 28 - width / 2;
    }

    /// <summary>Shows what a bet left the player with.</summary>
    public void SetBettingResult(BettingType select, long money, long roundMoney, int sideBetting, bool useSound)
    {
        tf_gold.Show(money);
        DisplayBettingMoney(roundMoney);
        long max = ChannelData.GetInstance().GetData(ChannelData.GetInstance().str_channel)?.HOLDEM_MAX ?? 0;
        bool broke = money < 1 && select != BettingType.Die, limited = money > 0 && max > 0 && SaveBetMoney == max;
        if (useSound && InfoAt(Index) is { } player)
        {
            if (broke && !allin.Active) Sounds.PlayVoiceAddressable(player.Voice, "ALLIN");
            else if (select is not (BettingType.SmallBlind or BettingType.BigBlind)) Sounds.PlayVoiceAddressable(player.Voice, SoundManager.GetBettingFile(select));
        }
        if (broke)
        {
            if (useSound && !allin.Active) Sounds.PlaySFXAddressable("HOLDEM_ALLIN");
            allin.Active = true;
            sidebet.Active = sideBetting > 0;
        }
        else if (limited)
        {
            limitbet.Active = true;
        }
        if (broke || limited) viewBet.Reset();
    }

    /// <summary>The player has won.</summary>
    public void SetWinners(long resultMoney, string madeName, bool isSplitWin)
    {
        tf_result.Text = "+" + StringUtil.ParseMoney(resultMoney);
        InitPlayareaState(PlayareaState.Winner_high);
        splitWin.Active = isSplitWin;
        SetMade(true, madeName);
    }

    /// <summary>The player has lost; without a name his hand was not shown.</summary>
    public void SetLoser(long resultMoney, string? madeName)
    {
        var player = InfoAt(Index);
        tf_result.Text = StringUtil.ParseMoney(resultMoney);
        InitPlayareaState(player?.Betting == BettingType.Die ? PlayareaState.Loser_GiveUP : PlayareaState.Loser);
        if (madeName != null) SetMade(false, madeName);
        if (player is { Money: 0 }) AllInOut(true);
    }

    /// <summary>The name of the hand that was shown.</summary>
    public void SetMade(bool win, string madeName)
    {
        finish.Show(madeName, win);
        made.Active = false;
    }

    public void HideFinishMade() => finish.Active = false;

    /// <summary>The player has lost everything.</summary>
    public void AllInOut(bool useSound)
    {
        if (useSound && !allin_out.Active) Sounds.PlaySFXAddressable("Game_Bust01");
        GameEnd();
        allin_out.Active = true;
        tf_waitExit.Active = false;
    }

    /// <summary>The hand is over.</summary>
    public void GameEnd() => allin.Active = limitbet.Active = sidebet.Active = false;

    /// <summary>Between two hands: only the player stays.</summary>
    public void BreakTime()
    {
        GameEnd();
        tf_giveUP.Active = tf_result.Active = allin_out.Active = splitWin.Active = finish.Active = false;
        Fold(false);
    }

    public void SetMaster(bool isVisible) => spr_master.Active = isVisible;

    /// <summary>Names the best hand that the player holds, and celebrates a new good one.</summary>
    public void DisplayMade(int grade, IReadOnlyList<CardType> cards)
    {
        if (!own || grade < 0 || cards.Count == 0)
        {
            made.Active = false;
            int_hand_prev = -1;
            return;
        }
        made.Show(HandNames.GetHandString(GameType.Holdem, grade, cards, LocalizingManager.GetStr), false);
        if (grade == int_hand_prev) return;
        int_hand_prev = grade;
        if (grade >= Good) Sounds.PlaySFXAddressable(grade >= Rare ? "INGAME_MADE_1" : "INGAME_MADE_2");
    }

    /// <summary>Marks what is special about the player's cards by the rule of the room.</summary>
    public void RuleCheck(bool isVisible)
    {
        if (Rules.TryGetValue(GameServerData.GetInstance().hdRule ?? "", out var look)) (tf_rule.Text, tf_rule.Color) = (LocalizingManager.GetStr(look.Text), look.Color);
        rule.Active = isVisible && tf_rule.Text.Length > 0;
    }

    /// <summary>Open cards lie where the face was.</summary>
    public void CardOpenHideObj()
    {
        if (!own) profile.Active = false;
    }

    public void CardOpenShowObj() => profile.Active = true;

    private void DisplayPlayareaState()
    {
        bool turn = State == PlayareaState.Turn, won = State is PlayareaState.Winner_high or PlayareaState.Winner_middle or PlayareaState.Winner_low;
        bool lost = State is PlayareaState.Loser or PlayareaState.Loser_GiveUP, folded = State is PlayareaState.Holdem_Die;
        timebar.Active = spr_turn.Active = turn;
        panel_bg.Picture = turn || won ? "plate-turn" : "plate-dark";
        tf_name.Active = tf_gold.Active = !won && !lost;
        tf_result.Active = won || lost;
        (tf_result.Gradient, tf_result.Color) = (won ? Ink.Money : null, Ink.Hint);
        tf_giveUP.Active = State == PlayareaState.Loser_GiveUP;
        allin_out.Active = splitWin.Active = false;
        profile.Light(turn || won);
        profile.Enlarge(turn || won);
        profile.Shine(won ? Ramp.Gold.Mid : null);
        Fold(folded || lost);
        spr_fold.Active = folded;
        if (won || lost || folded)
        {
            made.Active = false;
            GameEnd();
        }
        if (folded) hand.Fold();
        if (lost) hand.TintTo(new Color(0.62f, 0.62f, 0.7f), 0.4);
        if (own && turn) After(MyTurnDelay, () => Sounds.PlaySFXAddressable("ETC_MyTurn_1"));
    }

    private void Fold(bool folded)
    {
        profile.Fold(folded);
        foreach (var text in new[] { tf_name, tf_gold }) text.FadeTo(folded ? 0.5f : 1, 0.3);
    }

    private void Write(Vector2 plate)
    {
        var side = own ? Align.Left : Align.Center;
        float x = own ? 60 : 0;
        (tf_name.FontSize, tf_gold.FontSize, tf_result.FontSize) = own ? (15, 20, 24) : (13, 16.5f, 18);
        tf_name.Width = tf_gold.Width = own ? 132 : 122;
        tf_result.Size = new(own ? 136 : 124, own ? 36 : 28);
        tf_name.Baseline(x, -plate.Y + (own ? -10 : -4), side);
        tf_gold.Baseline(x, -plate.Y + (own ? 13 : 14), side);
        tf_result.Position = own ? new(126, 0) : plate;
    }

    // Above the face stands who he is, over it how he plays, below it that he goes.
    private void Marks(float inward)
    {
        spr_master.Position = splitWin.Position = new(0, own ? 52 : 44);
        spr_membership.Position = own ? new(-34, -32) : new(-64 * inward, -58);
        tf_waitExit.Position = own ? new(100, -48) : new(0, -78);
        tf_waiting.Position = spr_fold.Position = tf_giveUP.Position = new(0, own ? -6 : 4);
        allin.Position = limitbet.Position = allin_out.Position = new(0, own ? -36 : 46);
        sidebet.Position = allin.Position + new Vector2(54, 0);
        rule.Position = own ? new(311, 84) : new(0, 36);
    }

    /// <summary>The name of a hand on a plate.</summary>
    private sealed class HandPlate : Node
    {
        private readonly Sprite bg = new() { Name = "spr" };
        private readonly Label tf = new() { Name = "tf", Weight = Weight.ExtraBold };

        public HandPlate(string name, float fontSize)
        {
            (Name, Active, tf.FontSize) = (name, false, fontSize);
            Add(bg);
            Add(tf);
        }

        public void Show(string text, bool win)
        {
            if (Active && tf.Text == text && bg.Picture.Contains("win") == win) return;
            tf.Text = text;
            (tf.Gradient, tf.Color) = (win ? null : Ink.Money, Color.Black);
            bg.Picture = win ? "plate-win:high" : "plate-made";
            bg.Size = new(MathF.Ceiling((tf.PrintedSize.X + 40) / 12) * 12, MathF.Ceiling(1.8f * tf.FontSize));
            Active = text.Length > 0;
            Scale = new(0.7f);
            ScaleTo(1, 0.25).With(Ease.OutBack);
        }
    }
}
