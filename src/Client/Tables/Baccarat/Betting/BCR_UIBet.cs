/*
 * Builds the betting bar and decides which of its buttons can be pressed. Each button only sends a
 * request to the manager; the bar changes when the game or the player's own seat reports news, and
 * Display then asks BetOffer.For what is possible and copies the answer to the buttons. BetOffer
 * holds the arithmetic on stakes, limits and money and touches no node.
 */
using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>The bar of a seated player: the coins to choose from, and cancel, repeat, double and finish.</summary>
public sealed class BCR_UIBet : BaccaratView
{
    private const float CoinStep = 76;

    private readonly GameButton btn_bet_cancel, btn_bet_agin, btn_bet_doubleup, btn_bet_finish, btn_bet_pass;
    private readonly Tag doubleup = new("doubleup", "gold", "", new(84, 20)) { Y = 29, Active = false };
    private readonly ToggleGroup list_toggle = new();

    public BCR_UIBet()
    {
        Name = "UIBaccaratBet";
        btn_bet_cancel = Command("btn_betCancel", "ruby", "baccarat_bet_cancel", -446, BCR_GameManager.BET_CANCEL);
        btn_bet_agin = Command("btn_betAgin", "sky", "baccarat_bet_agin", -286, BCR_GameManager.BET_AGAIN);
        btn_bet_doubleup = Command("btn_betDoubleup", "violet", "baccarat_bet_doubleup", 286, BCR_GameManager.BET_DOUBLEUP);
        btn_bet_finish = Command("btn_betFinish", "gold", "baccarat_bet_finish", 446, BCR_GameManager.BET_FINISH);
        // Pass and finish share one place and one request and differ only in their look; Display
        // shows one of them at a time.
        btn_bet_pass = Command("btn_betPass", "navy", "baccarat_bet_pass", 446, BCR_GameManager.BET_FINISH);
        btn_bet_cancel.HasSound = true;
        btn_bet_agin.Clicked += () => Sound("BACCART_REPEAT_BETTING");
        btn_bet_doubleup.Add(doubleup);
        InitBet();
        Listen(Manager.OnBaccaratGame, _ => Display());
        Listen(Players.OnChange, seat =>
        {
            if (seat == Data.mySeatIndex) Display();
        });
    }

    protected override void OnShow() => Display();

    // Two doublings at once would stake four times as much.
    private GameButton Command(string name, string ramp, string text, float x, int request) => Add(
        new GameButton(ramp, LocalizingManager.GetStr(text), new(148, 54))
        {
            Name = name, X = x, HasSound = false, Clicked = () => Send(request), TakesSecondPress = false,
        });

    private static void Send(int request) => Manager.SendBaccaratAction(BaccaratActionType.Betting, request);

    private void InitBet()
    {
        var coins = Data.list_bet;
        // Up to five coins stand 76 apart. More are pushed together to share 380, so eight stand
        // 47.5 apart.
        var step = Math.Min(CoinStep, 5 * CoinStep / Math.Max(1, coins.Count));
        foreach (var (index, coin) in coins.Index())
            list_toggle.Add(Add(new CoinToggle(coin) { X = (index - (coins.Count - 1) / 2f) * step, ChangedByPlayer = _ => Click() }));
        list_toggle.Changed = Data.SetCoinType;
        var keeps = Manager.isRefresh && Data.CoinIndex >= 0;
        // A refresh keeps the coin chosen before. Otherwise the coin worth the table's minimum is
        // chosen, or the first one when FindIndex finds none and gives -1.
        list_toggle.Index = keeps ? Data.CoinIndex : Math.Max(0, coins.FindIndex(coin => coin.Value == Data.min_bet));
    }

    private void Display()
    {
        if (Players.Mine is { } me)
            foreach (var toggle in list_toggle.Toggles.Cast<CoinToggle>()) toggle.Afford(me.Coin);
        var offer = BetOffer.For(Players, Data);
        btn_bet_cancel.Enabled = offer is { Cancel: true };
        btn_bet_agin.Enabled = offer is { Again: true };
        btn_bet_doubleup.Enabled = doubleup.Active = offer is { DoubleUp: > 0 };
        doubleup.tf.Text = StringUtil.ParseMoney(offer?.DoubleUp ?? 0);
        btn_bet_finish.Enabled = btn_bet_pass.Enabled = offer != null;
        // Without an offer the pattern does not match, so the finish button stays in view,
        // disabled, rather than the pass button.
        btn_bet_pass.Active = offer is { Counts: false };
        btn_bet_finish.Active = !btn_bet_pass.Active;
    }
}

/// <summary>What a player can do with his bets while the betting is open.</summary>
/// <param name="DoubleUp">What doubling costs; 0 when it cannot be done.</param>
/// <param name="Counts">At least one bet reaches its minimum: ending the betting is no pass.</param>
public sealed record BetOffer(bool Cancel, bool Again, long DoubleUp, bool Counts)
{
    /// <summary>None while he cannot bet.</summary>
    public static BetOffer? For(BCR_PlayerDataManager players, BCR_GameData table)
    {
        if (players.Mine is not { } me || table.isBetDone || table.step != BaccaratGameStep.BETTING) return null;
        var total = players.GetTotalBetting();
        // With coins on the table, doubling adds the same again: 300 lying costs 300. With none,
        // it lays the last round's bets twice: 300 then costs 600, and the limits are checked
        // against those earlier bets.
        var (cost, doubled) = total > 0 ? (total, me.Betting) : (2 * me.PrevBetCoin, table.dic_prev);
        // Each bet must fit its own maximum after doubling; a single 600 under a limit of 1,000
        // rules out the whole doubling.
        var doubles = me.Coin >= cost && doubled.All(bet => 2 * bet.Value <= table.GetMax(bet.Key));
        // Repeating is offered only while nothing lies on the table. Without a previous bet the
        // cost is 0, so DoubleUp stays 0 and its button off.
        return new(
            Cancel: total > 0,
            Again: total == 0 && me.PrevBetCoin > 0 && me.Coin >= me.PrevBetCoin,
            DoubleUp: doubles ? cost : 0,
            Counts: me.Betting.Any(bet => bet.Value > 0 && bet.Value >= table.GetMin(bet.Key)));
    }
}
