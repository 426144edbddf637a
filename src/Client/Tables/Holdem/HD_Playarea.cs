using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Tables.Holdem;

/// <summary>A seat of a Hold'em table: his cards and bets, and how his hand went.</summary>
/// <remarks>From top to bottom: who he is, his face and cards, his name and money, what he does.</remarks>
public sealed class HD_Playarea : TableSeat
{
    private const int Rare = (int)HoldemHand.FourOfAKind, Good = (int)HoldemHand.ThreeOfAKind;

    // How the rules of a room are marked at the seats.
    private static readonly Dictionary<string, (string Text, Color Color)> Rules = new()
    {
        ["C"] = ("selectGirl", new(1, 193 / 255f, 59 / 255f)),
        ["B"] = ("hd_blind_betting", new(0, 227 / 255f, 134 / 255f)),
    };

    private readonly Label tf_result = new() { Name = "tf_result", Weight = Weight.Black, Fit = true, Active = false };
    private readonly SeatMark spr_fold = new("spr_fold", "ingame_mark_fold", "navy", 13);
    private readonly SeatMark tf_giveUP = new("tf_giveUP", "ingame_mark_giveup", "navy", 13);
    private readonly SeatMark splitWin = new("panel_splitWin", "ingame_mark_split", "violet");
    private readonly Sprite rule = new("plate-dark") { Name = "tf_rule", Size = new(64, 21), Active = false };
    private readonly Label tf_rule = new() { FontSize = 12, Weight = Weight.ExtraBold };
    private readonly HandPlate made = new("made", 18) { Position = new(319, 100) };
    private int int_hand_prev = -1;

    /// <param name="index">The screen seat; 0 is the player's own.</param>
    /// <param name="deck">Where cards come from.</param>
    /// <param name="pot">What chips are thrown at.</param>
    public HD_Playarea(int index, Node deck, Node pot)
        : this(index, index == 0 ? HD_SeatPlan.Own : HD_SeatPlan.Other(inward: index <= 4 ? 1 : -1), deck, pot)
    {
    }

    private HD_Playarea(int index, HD_SeatPlan plan, Node deck, Node pot)
        : base(index, plan, pot)
    {
        Name = $"Player{index + 1}";
        ButtonPlace = plan.Button;
        hand = Add(new HD_Hand(own, plan.ClosedHand, plan.OpenHand, deck) { Order = OrderOfHand });
        tf_result.FontSize = plan.Result.Size;
        tf_result.Size = new(plan.Texts.Width - 12, plan.Result.Height);
        tf_result.Position = new(plan.Result.X, plan.Plate.Y);
        spr_master.Position = plan.Face + plan.Host;
        var roles = new SeatRow(plan.Roles.Room, plan.Roles.Side) { Position = plan.Roles.Place };
        deeds = new(plan.Deeds.Room, plan.Deeds.Side) { Position = plan.Deeds.Place };
        go.Children.Add([tf_result, spr_membership]);
        over.Children.Add([spr_master, roles, deeds, made]);
        roles.Children.Add([rule, sidebet, splitWin, allin_out, tf_waitExit]);
        deeds.Children.Add([viewBet, allin, limitbet, spr_fold, tf_giveUP, go_wait]);
        rule.Add(tf_rule);
    }

    public HD_Hand hand { get; }

    /// <summary>The row of what the player does: his bet, its amount, and at the end his hand.</summary>
    public SeatRow deeds { get; }

    /// <summary>What the player has put into the running hand.</summary>
    public long SaveBetMoney { get; set; }

    /// <summary>Where the dealer's button lies, from the seat.</summary>
    public Vector2 ButtonPlace { get; }

    /// <summary>Where the player's record opens, on the plane: towards the middle, and the own one clear of the own cards.</summary>
    public Vector2 InfoPlace => WorldPosition + (own ? new Vector2(26, 166) : new(X < 0 ? 250 : -250, 0));

    /// <summary>Shows who sits here, as the seat registry has him.</summary>
    public void UpdatePlayerInfo() => Seat(Player);

    /// <summary>The seat is empty.</summary>
    public void RemovePlayer()
    {
        BreakTime();
        hand.HideHandCard();
        UpdatePlayerInfo();
        SaveBetMoney = 0;
    }

    /// <summary>Shows what a bet left the player with.</summary>
    public void SetBettingResult(BettingType select, long money, int sideBetting, bool useSound)
    {
        tf_gold.Show(money);
        var max = ChannelData.GetInstance().Current?.HOLDEM_MAX ?? 0;
        bool broke = money < 1 && select != BettingType.Die, limited = money > 0 && max > 0 && SaveBetMoney == max;
        if (useSound && Player is { } player)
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
        tf_result.Text = StringUtil.ParseMoney(resultMoney);
        InitPlayareaState(Player?.Betting == BettingType.Die ? PlayareaState.Loser_GiveUP : PlayareaState.Loser);
        if (Player is { Money: 0 }) AllInOut(true);
    }

    public override void AllInOut(bool useSound)
    {
        base.AllInOut(useSound);
        tf_waitExit.Active = false;
    }

    /// <summary>The hand is over.</summary>
    public void GameEnd() => ResetBettingResult();

    /// <summary>Between two hands: only the player stays.</summary>
    public void BreakTime()
    {
        GameEnd();
        InitPlayareaState(PlayareaState.None);
        DisplayMade(HandNames.None, []);
        viewBet.Reset();
        rule.Active = false;
    }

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
        {
            tf_rule.Text = LocalizingManager.GetStr(look.Text);
            tf_rule.Color = look.Color;
        }
        rule.Active = isVisible && tf_rule.Text.Length > 0;
    }

    protected override void ShowState(PlayerState state)
    {
        base.ShowState(state);
        tf_waitExit.Active &= !allin_out.Active;
    }

    protected override void DisplayPlayareaState()
    {
        var won = State is PlayareaState.Winner_high or PlayareaState.Winner_middle or PlayareaState.Winner_low;
        bool lost = State is PlayareaState.Loser or PlayareaState.Loser_GiveUP, folded = State is PlayareaState.Holdem_Die;
        Light(State == PlayareaState.Turn, won ? Ramp.Gold.Mid : null);
        tf_name.Active = tf_gold.Active = !won && !lost;
        tf_result.Active = won || lost;
        tf_result.Gradient = won ? Ink.Money : null;
        tf_result.Color = won ? Color.White : Ink.Second;
        tf_giveUP.Active = State == PlayareaState.Loser_GiveUP;
        allin_out.Active = splitWin.Active = false;
        Fold(folded || State == PlayareaState.Loser_GiveUP);
        spr_fold.Active = folded;
        if (won || lost || folded)
        {
            made.Active = false;
            GameEnd();
        }
        if (folded) hand.Fold();
    }
}
