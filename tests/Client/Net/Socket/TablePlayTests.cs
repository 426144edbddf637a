/*
 * Plays real hands at a local table until three have been counted and checks that the chips in the
 * server's books changed by the sum of the results told to the client. No table screen is used:
 * listeners on the socket answer each turn in the simplest way.
 */
using Client.Net;
using Server;

namespace Tests;

public class TablePlayTests
{
    [Theory]
    [InlineData(GameType.Baduki, "CBD10K")]
    [InlineData(GameType.Poker7, "CPP10K")]
    public void PlaysHandsAndIsPaid(GameType kind, string channel)
    {
        using var game = new Played().EnterLobby("민수");
        var me = game.Store.authData.userId;
        game.Server.Context.Accounts.Commit(ledger => ledger.Change(me, Asset.Chip, 100_000_000, "test"));
        // Read after the gift and before entry, so it is the base for the final sum.
        var chips = game.Server.Context.Accounts.Balance(me, Asset.Chip);
        long won = 0;
        var hands = 0;

        var entry = game.Ask(new ToS_ENTER_GAME { type = "CHANNEL", data = channel });
        Assert.True(entry.Reply?.connectGame != null, entry.Error?.errorPopup?.text);
        game.Do(() =>
        {
            var session = GameServerManager.GetInstance();
            var line = GameServerIO.GetInstance();
            // The listeners are set before ConnectNew, so that no early message of the table is
            // missed.
            line.On<GS2C_NOTI_START_STATUS>().Listen(status =>
            {
                if (status.Start) session.SendAction(ActionType.DecideStartGame);
            });
            line.On<GS2C_READY_BETTING>().Listen(turn =>
            {
                // The test keeps the step and round itself, as outgoing bets take the step from
                // this data.
                GameServerData.GetInstance().game_step = turn.GameStep;
                GameServerData.GetInstance().bettingRound = (int)turn.BettingRound;
                // Calls when offered and otherwise checks, never raising or folding.
                if (turn.PlayerId == me)
                    session.SendBetting(turn.Bettings.Any(bet => bet.Betting == BettingType.Call) ? BettingType.Call : BettingType.Check);
            });
            line.On<GS2C_READY_EXCHANGE_CARDS>().Listen(turn =>
            {
                if (turn.PlayerId == me) session.SendCutting([]);
            });
            line.On<GS2C_NOTI_GAME_START>().Listen(start =>
            {
                var cards = start.PlayerInfos.Single(player => player.PlayerId == me).Cards;
                if (kind == GameType.Poker7 && cards.Length == 4) session.SendCard(cards[0].Card, cards[1].Card);
            });
            line.On<GS2C_NOTI_GAME_END>().Listen(end =>
            {
                var own = end.PlayerInfos.Single(player => player.PlayerId == me);
                // A hand in which he still waits for a seat is not counted.
                if (own.State.HasFlag(Shared.PlayerState.WaitGame)) return;
                hands++;
                won += own.ResultMoney;
            });
            session.connectGame_save = entry.Reply!.connectGame;
            session.ConnectNew();
        });

        game.Until(() => hands >= 3, 900);
        Assert.Equal(chips + won, game.Server.Context.Accounts.Balance(me, Asset.Chip));
    }
}
