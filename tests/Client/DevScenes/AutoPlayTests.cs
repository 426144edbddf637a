/*
 * Lets ButtonAI play at real tables against a real server and keeps its own account of the money.
 * Listeners add up the results that the server announces, and after each hand or round the sum
 * must equal the balance in the server's accounts and the amount at the seat. Fill sets the purse,
 * SwitchOn starts the automatic play and Await moves the game's time until a condition holds.
 */
using Client.DevScenes.Tables;
using Client.Lobby;
using Client.Net;
using Client.Tables;
using Client.Tables.Baccarat;
using Server;

namespace Tests;

/// <summary>The tables play themselves through their real screens. AUTO_HANDS=500 plays longer.</summary>
public sealed class AutoPlayTests
{
    private const double Frame = 0.05, LongestHand = 400;

    /// <summary>
    /// Falls back to 3 when the variable is missing or is not a whole number.
    /// </summary>
    private static readonly int Hands = int.TryParse(Environment.GetEnvironmentVariable("AUTO_HANDS"), out var hands) ? hands : 3;

    [Theory]
    [InlineData("CPP10K", Asset.Chip, 500_000_000)]
    [InlineData("CBD10K", Asset.Chip, 500_000_000)]
    [InlineData("CHD1", Asset.Coin, 20_000)]
    public void ACardTablePlaysItselfAndTheWalletFollowsItsResults(string channel, Asset asset, long purse)
    {
        using var game = new Played().EnterLobby().ShowPopups();
        var me = game.Store.authData.userId;
        int hands = 0, bets = 0;
        // Starting at 0, the wallet is below the stake, so the first pass of the loop sits down.
        long wallet = 0, stake = 0;
        bool rests = false, foldsEarly = false;
        game.Do(() =>
        {
            stake = ChannelData.GetInstance().dic[channel].SEED;
            game.App.Tools.Add(new ButtonAI());
            var line = GameServerIO.GetInstance();
            line.On<GS2C_NOTI_GAME_START>().Listen(_ => rests = false);
            line.On<GS2C_BETTING_RESULT>().Listen(bet => bets += bet.PlayerId == me && bet.Select != BettingType.Die ? 1 : 0);
            // Looks at the fold choice at the moment the player's own turn begins. If it is
            // already ticked then, the fold was chosen in advance.
            line.On<GS2C_READY_BETTING>().Listen(turn =>
                foldsEarly |= turn.PlayerId == me && game.App.Scenes.Active is TableScene { uiBettingList.CheckDie: true });
            line.On<GS2C_NOTI_BREAK_TIME>().Listen(_ => rests = true);
            line.On<GS2C_NOTI_GAME_END>().Listen(end =>
            {
                // A hand in which the player got no cards was only watched, and neither counts nor
                // changes the wallet.
                if (end.PlayerInfos.FirstOrDefault(player => player.PlayerId == me && player.Cards.Length > 0) is not { } own) return;
                wallet += own.ResultMoney + own.JackpotMoney;
                hands++;
            });
        });
        while (hands < Hands)
        {
            // Who has lost all is sent back to the lobby.
            if (wallet < stake) SitDown();
            // Keeps the count from before the wait, since the listener raises hands while Await
            // steps the game.
            var played = hands;
            // Otherwise the lobby's greetings would halt on the page of events, and go on at the next table.
            game.App.Prefs.SetToday("EVT_BANNER_OPEN", game.App.Clock.Now);
            Await(game, () => hands > played, $"the end of hand {played + 1}");
            Assert.Equal(wallet, Balance(game, asset));
            Await(game, () => rests || !Sits(), $"the break after hand {hands}");
            // The amount at the seat may follow a little later than the account, so it gets 3
            // seconds. Who has left the table has no seat to check.
            Await(game, () => !Sits() || ShowsMoney(game, wallet), $"{wallet} at the seat after hand {hands}", 3);
        }
        Assert.True(bets > 0, "It never made a bet.");
        Assert.False(foldsEarly, "It gave a hand up before its turn.");

        bool Sits() => game.App.Scenes.Active is TableScene;

        void SitDown()
        {
            // After a lost stake the game leaves the table by itself, so the lobby must have
            // started before the next table is entered. The first time there is nothing to wait
            // for.
            if (hands > 0) Await(game, () => game.App.Scenes.Active!.All<SceneLobby>().Any(lobby => lobby.IsStart), "the lobby");
            // Sets the expected wallet and the server's account to the same amount, which keeps
            // the later comparison exact.
            Fill(game, asset, wallet = purse);
            game.Ask(new ToS_LOBBY());
            game.CloseAll();
            game.Do(() => game.Session.EnterGame("CHANNEL", channel));
            game.Until(() => Sits() && game.Popups.Length == 0);
            SwitchOn(game);
        }
    }

    [Fact]
    public void BaccaratPlaysItselfAndTheHeartbeatIsTimed()
    {
        using var visit = new BaccaratVisit();
        var game = visit.Game;
        long wallet = 100_000;
        Fill(game, Asset.Coin, wallet);
        visit.Enter().SitIn();
        BaccaratBettingType winner = default;
        game.Do(() =>
        {
            game.App.Tools.Add(new ButtonAI());
            // A message without a result leaves the last winner as it is.
            BCR_GameManager.GetInstance().OnBaccaratGame.Listen(hand => winner = BCR_GameManager.ResultOf(hand)?.Winner ?? winner);
        });
        SwitchOn(game);
        for (var round = 0; round < Hands; round++)
        {
            visit.Await(BaccaratGameStep.NO_MORE_BET);
            // Copied after betting has closed, so that the sum is worked out from this round's
            // bets even when the seat's own are changed later.
            var bets = visit.Me.Betting.ToDictionary();
            Assert.Contains(bets.Values.Sum(), new long[] { 10, 50 });
            visit.Await(BaccaratGameStep.GAMERESULT);
            wallet += Gain(bets, winner);
            // Balances are compared only when the next round opens for bets, after this one's
            // result.
            visit.Await(BaccaratGameStep.BETTING);
            Assert.Equal((wallet, wallet), (Balance(game, Asset.Coin), visit.Me.Coin));
        }
        game.Do(GameServerManager.GetInstance().SendHeartBeat);
        game.For(1);
        // If the label is missing the text is empty and Parse throws, so a lost label fails the
        // test too.
        Assert.InRange(float.Parse(game.App.Scenes.Active!.Find("AIPlay/lbPing") is Label ping ? ping.Text : ""), 0, 0.5f);
    }

    /// <summary>
    /// Gives the net change of the wallet. A win on the banker pays 95 percent, rounded up: a bet
    /// of 10 gives (950 + 99) / 100 = 10, and one of 50 gives (4750 + 99) / 100 = 48. On a tie the
    /// bets on player and banker are neither won nor lost, and the tie bet pays eight times itself.
    /// </summary>
    private static long Gain(Dictionary<BaccaratBettingType, long> bets, BaccaratBettingType winner)
    {
        long On(BaccaratBettingType area) => bets.GetValueOrDefault(area);
        var player = On(BaccaratBettingType.PW);
        var tie = On(BaccaratBettingType.TIE);
        var banker = On(BaccaratBettingType.BW);
        return winner switch
        {
            BaccaratBettingType.PW => player - tie - banker,
            BaccaratBettingType.BW => (banker * 95 + 99) / 100 - tie - player,
            _ => tie * 8,
        };
    }

    private static long Balance(Played game, Asset asset) =>
        game.Server.Context.Accounts.Balance(game.Store.authData.userId, asset) / AccountPurse.UnitOf(asset);

    /// <summary>
    /// The ledger takes a change and not a total, so the present balance is subtracted. What was
    /// there before is replaced, not added to.
    /// </summary>
    private static void Fill(Played game, Asset asset, long amount) => game.Server.Context.Accounts.Commit(ledger =>
    {
        var player = game.Store.authData.userId;
        ledger.Change(player, asset, amount * AccountPurse.UnitOf(asset) - ledger[player, asset], "test");
    });

    private static bool ShowsMoney(Played game, long amount)
    {
        var text = "";
        game.Do(() => text = StringUtil.ParseMoney(amount));
        return game.App.Stage.Drawn.OfType<SeatMoney>().Any(money => money.Text == text);
    }

    /// <summary>
    /// Counts the game's seconds and not real ones, in steps of Frame. The test is asked before the
    /// first step, so a condition that already holds costs no time.
    /// </summary>
    private static void Await(Played game, Func<bool> test, string what, double atMost = LongestHand)
    {
        for (double time = 0; !test(); time += Frame)
        {
            if (time > atMost) Assert.Fail($"Waited {atMost} s for {what}. {game.Sight}");
            game.Step(Frame);
        }
    }

    /// <summary>
    /// Must run at the table, as it looks for the one AIPlay in the active scene. The button turns
    /// the automatic play over, so it is pressed only when the label says that it is off.
    /// </summary>
    private static void SwitchOn(Played game)
    {
        game.For(0.1);
        game.Press("btn_ai");
        game.Press("btn_ai");
        var overlay = Assert.Single(game.App.Scenes.Active!.All<AIPlay>());
        // The switch stays as it was at the last table.
        if (overlay.All<Label>().Any(label => label.Text == "AUTO False")) game.Press("btnAuto");
    }
}
