using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Tables.Holdem;

/// <summary>A seat of a Hold'em table: who sits there with what money, his cards and bets, and how his hand went.</summary>
/// <remarks>
/// From top to bottom: who he is, his face and cards, his name and money, what he does. The own seat is larger and lies flat.
/// </remarks>
public sealed class HD_Playarea : Node
{
    private const int OrderOfHand = 10, OrderOfChips = 25, OrderOfMarks = 30;
    private const double MyTurnDelay = 0.2;
    private const float TextWidth = 112;
    private const int Rare = (int)HoldemHand.FourOfAKind, Good = (int)HoldemHand.ThreeOfAKind;

    // How the rules of a room are marked at the seats.
    private static readonly Dictionary<string, (string Text, Color Color)> Rules = new()
    {
        ["C"] = ("selectGirl", new(1, 193 / 255f, 59 / 255f)),
        ["B"] = ("hd_blind_betting", new(0, 227 / 255f, 134 / 255f)),
    };

    private readonly bool own;
    private readonly HD_SeatPlan plan;
    private readonly Node go = new("go") { Active = false }, over = new("over") { Order = OrderOfMarks };
    private readonly Sprite spr_turn = new("glow:gold") { Name = "spr_turn", Active = false },
        panel_bg = new("plate-dark") { Name = "panel_bg" };
    private readonly SeatProfile profile;
    private readonly Label tf_name = new() { Name = "tf_name", Markup = false, Fit = true, Color = Ink.Second },
        tf_result = new() { Name = "tf_result", Weight = Weight.Black, Fit = true, Active = false };
    private readonly SeatMoney tf_gold = new();
    private readonly TurnTimebar timebar;
    private readonly EmptySeat place;
    private readonly SeatRow roles;
    private readonly SeatMark tf_waitExit = new("tf_waitExit", "ingame_mark_exit", "steel");
    private readonly SeatMark tf_waiting = new("tf_waiting", "ingame_mark_wait", SeatMark.Flat);
    private readonly SeatMark allin = new("HD_Allin", "ingame_mark_allin", "ruby", 14);
    private readonly SeatMark allin_out = new("allin_out", "ingame_mark_bust", "ruby");
    private readonly SeatMark sidebet = new("HoldemSidebet", "ingame_mark_side", "violet");
    private readonly SeatMark limitbet = new("limitbet", "ingame_mark_limit", "orange", 14);
    private readonly SeatMark spr_fold = new("spr_fold", "ingame_mark_fold", "navy", 13);
    private readonly SeatMark tf_giveUP = new("tf_giveUP", "ingame_mark_giveup", "navy", 13);
    private readonly SeatMark splitWin = new("panel_splitWin", "ingame_mark_split", "violet");
    private readonly SeatMark spr_master = new("spr_master", "ingame_mark_host", "gold");
    private readonly Sprite spr_membership = new() { Name = "spr_membership", Size = new(22, 22) };
    private readonly Sprite rule = new("plate-dark") { Name = "tf_rule", Size = new(64, 21), Active = false };
    private readonly Label tf_rule = new() { FontSize = 12, Weight = Weight.ExtraBold };
    private readonly HandPlate made = new("made", 18) { Position = new(319, 100) };
    private long time_state;
    private int int_hand_prev = -1;

    /// <param name="index">The screen seat; 0 is the player's own.</param>
    /// <param name="deck">Where cards come from.</param>
    /// <param name="pot">What chips are thrown at.</param>
    public HD_Playarea(int index, Node deck, Node pot)
    {
        (Index, own, Name, Touchable) = (index, index == 0, $"Player{index + 1}", true);
        int inward = index <= 4 ? 1 : -1;
        plan = own ? HD_SeatPlan.Own : HD_SeatPlan.Other(inward);
        place = Add(new EmptySeat(plan.Radius) { Position = plan.Chair });
        profile = new(plan.Radius, plan.Partner) { Position = plan.Face };
        panel_bg.Size = plan.PlateSize;
        spr_turn.Size = panel_bg.Size + new Vector2(8);
        panel_bg.Position = spr_turn.Position = plan.Plate;
        timebar = new(plan.TimeBarSize, "HOLDEM_REMAIN_TIME", plan.TimeVolume) { Position = plan.TimeBar };
        hand = new(own, plan.ClosedHand, plan.OpenHand, deck) { Order = OrderOfHand };
        viewBet = new(plan.BetHeight);
        chipThrow = new(pot) { Name = "chipThrow", Position = plan.Plate, ChipScale = 0.6f, Order = OrderOfChips };
        roles = new(plan.Roles.Room, plan.Roles.Side) { Position = plan.Roles.Place };
        deeds = new(plan.Deeds.Room, plan.Deeds.Side) { Position = plan.Deeds.Place };
        roles.Children.Add([rule, sidebet, splitWin, allin_out, tf_waitExit]);
        deeds.Children.Add([viewBet, allin, limitbet, spr_fold, tf_giveUP, tf_waiting]);
        rule.Add(tf_rule);
        go.Children.Add([spr_turn, panel_bg, profile, tf_name, tf_gold, tf_result, timebar, spr_membership]);
        over.Children.Add([spr_master, roles, deeds, made]);
        spr_master.Position = plan.Face + plan.Host;
        spr_membership.Position = plan.Face + plan.Membership;
        Children.Add([go, hand, chipThrow, over]);
        Add(new ViewEmoti(index, isRight: inward > 0, plan.Mouth, plan.GirlZoom) { Position = plan.Face, Portrait = profile.Avatar });
        Write();
        Listen(PlayerInfoManager.GetInstance().OnUpdateState, change =>
        {
            if (change.Seat == index) InitPlayerState(change.State, change.Time);
        });
    }

    /// <summary>The screen seat.</summary>
    public int Index { get; }

    public PlayareaState State { get; private set; }

    public HD_Hand hand { get; }

    public ViewBet viewBet { get; }

    public ChipThrow chipThrow { get; }

    /// <summary>The row of what the player does: his bet, its amount, and at the end his hand.</summary>
    public SeatRow deeds { get; }

    /// <summary>The room has a seat here; an empty one is marked.</summary>
    public bool Exists { set => place.Alpha = value ? 1 : 0; }

    /// <summary>What the player has put into the running hand.</summary>
    public long SaveBetMoney { get; set; }

    /// <summary>Where the dealer's button lies, from the seat.</summary>
    public Vector2 ButtonPlace => plan.Button;

    /// <summary>Where the player's record opens, on the plane: towards the middle, and the own one clear of the own cards.</summary>
    public Vector2 InfoPlace => WorldPosition + (own ? new Vector2(26, 166) : new(X < 0 ? 250 : -250, 0));

    /// <summary>Somebody sits here.</summary>
    public bool IsEnable => go.Active;

    public override Box TouchArea => go.Active ? new(panel_bg.Position - panel_bg.Size / 2 - new Vector2(plan.Touch.Left, 0),
        panel_bg.Position + panel_bg.Size / 2 + new Vector2(0, plan.Touch.Above)) : default;

    private static SoundManager Sounds => SoundManager.GetInstance();

    private static PlayerInfo? InfoAt(int seat) => PlayerInfoManager.GetInstance().GetInfo(seat);

    /// <summary>Where won chips go, on the plane.</summary>
    public Vector2 GetPositionChip() => profile.WorldPosition;

    /// <summary>Shows who sits here, as the seat registry has him.</summary>
    public void UpdatePlayerInfo()
    {
        go.Active = InfoAt(Index) != null;
        place.Active = !go.Active;
        if (InfoAt(Index) is not { } player) return;
        tf_name.Text = player.Nickname ?? "";
        tf_gold.Show(player.Money);
        profile.Show(player);
        spr_membership.Picture = Portraits.OfPlan(player.Membership);
    }

    /// <summary>The seat is empty.</summary>
    public void RemovePlayer()
    {
        BreakTime();
        hand.HideHandCard();
        tf_gold.Reset();
        UpdatePlayerInfo();
        spr_master.Active = tf_waitExit.Active = tf_waiting.Active = false;
        (time_state, SaveBetMoney) = (0, 0);
    }

    public void InitPlayareaState(PlayareaState state)
    {
        State = state;
        DisplayPlayareaState();
    }

    public void SetTimelimit(TimeSpan time_span) => timebar.SetTimelimit(time_span);

    // What is older than the last news is out of date.
    private void InitPlayerState(PlayerState state, long time)
    {
        if (time != 0 && time <= time_state) return;
        if (time != 0) time_state = time;
        tf_waitExit.Active = state.HasFlag(PlayerState.WaitExit) && !allin_out.Active;
        tf_waiting.Active = state.HasFlag(PlayerState.WaitGame);
    }

    /// <summary>Shows what a bet left the player with.</summary>
    public void SetBettingResult(BettingType select, long money, int sideBetting, bool useSound)
    {
        tf_gold.Show(money);
        long max = ChannelData.GetInstance().Current?.HOLDEM_MAX ?? 0;
        bool broke = money < 1 && select != BettingType.Die, limited = money > 0 && max > 0 && SaveBetMoney == max;
        if (useSound && InfoAt(Index) is { } player)
        {
            if (broke && !allin.Active) Sounds.PlayVoiceAddressable(player.Voice, "ALLIN");
            else if (select is not (BettingType.SmallBlind or BettingType.BigBlind))
                Sounds.PlayVoiceAddressable(player.Voice, SoundManager.GetBettingFile(select));
        }
        if (broke)
        {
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
    public void SetWinners(long resultMoney, bool isSplitWin)
    {
        tf_result.Text = "+" + StringUtil.ParseMoney(resultMoney);
        InitPlayareaState(PlayareaState.Winner_high);
        splitWin.Active = isSplitWin;
    }

    /// <summary>The player has lost.</summary>
    public void SetLoser(long resultMoney)
    {
        var player = InfoAt(Index);
        tf_result.Text = StringUtil.ParseMoney(resultMoney);
        InitPlayareaState(player?.Betting == BettingType.Die ? PlayareaState.Loser_GiveUP : PlayareaState.Loser);
        if (player is { Money: 0 }) AllInOut(true);
    }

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
        InitPlayareaState(PlayareaState.None);
        DisplayMade(HandNames.None, []);
        viewBet.Reset();
        rule.Active = false;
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
        if (Rules.TryGetValue(GameServerData.GetInstance().hdRule ?? "", out var look))
            (tf_rule.Text, tf_rule.Color) = (LocalizingManager.GetStr(look.Text), look.Color);
        rule.Active = isVisible && tf_rule.Text.Length > 0;
    }

    private void DisplayPlayareaState()
    {
        bool turn = State == PlayareaState.Turn,
            won = State is PlayareaState.Winner_high or PlayareaState.Winner_middle or PlayareaState.Winner_low;
        bool lost = State is PlayareaState.Loser or PlayareaState.Loser_GiveUP, folded = State is PlayareaState.Holdem_Die;
        timebar.Active = spr_turn.Active = turn;
        panel_bg.Picture = turn || won ? "plate-turn" : "plate-dark";
        tf_name.Active = tf_gold.Active = !won && !lost;
        tf_result.Active = won || lost;
        (tf_result.Gradient, tf_result.Color) = (won ? Ink.Money : null, won ? Color.White : Ink.Second);
        tf_giveUP.Active = State == PlayareaState.Loser_GiveUP;
        allin_out.Active = splitWin.Active = false;
        profile.Light(turn || won);
        profile.Enlarge(turn || won);
        profile.Shine(won ? Ramp.Gold.Mid : null);
        Fold(folded || State == PlayareaState.Loser_GiveUP);
        spr_fold.Active = folded;
        if (won || lost || folded)
        {
            made.Active = false;
            GameEnd();
        }
        if (folded) hand.Fold();
        if (own && turn) After(MyTurnDelay, () => Sounds.PlaySFXAddressable("ETC_MyTurn_1"));
    }

    private void Fold(bool folded)
    {
        profile.Fold(folded);
        foreach (var text in new[] { tf_name, tf_gold }) text.FadeTo(folded ? 0.6f : 1, 0.3);
    }

    private void Write()
    {
        float x = plan.Texts.X - (plan.Side == Align.Left ? TextWidth / 2 : 0), y = -plan.Texts.Y;
        (tf_name.FontSize, tf_gold.FontSize, tf_result.FontSize) = (plan.Name.Size, plan.Money.Size, plan.Result.Size);
        tf_name.Width = tf_gold.Width = TextWidth;
        tf_name.Baseline(x, y + plan.Name.Y, plan.Side);
        tf_gold.Baseline(x, y + plan.Money.Y, plan.Side);
        tf_result.Size = new(TextWidth - 12, plan.Result.Height);
        tf_result.Position = new(plan.Texts.X + plan.ResultX, panel_bg.Y);
    }
}
