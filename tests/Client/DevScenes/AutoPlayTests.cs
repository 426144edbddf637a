using Client.DevScenes;
using Client.Net;
using Client.Tables;

namespace Tests;

/// <summary>The tables play themselves through their real screens. AUTO_HANDS=500 plays longer.</summary>
public sealed class AutoPlayTests
{
    private static readonly int Hands = int.TryParse(Environment.GetEnvironmentVariable("AUTO_HANDS"), out int hands) ? hands : 3;

    [Theory]
    [InlineData("CPP10K")]
    [InlineData("CBD10K")]
    [InlineData("CHD1")]
    public void ACardTablePlaysItself(string channel)
    {
        using var game = new Played().EnterLobby().ShowPopups();
        int hands = 0, bets = 0;
        game.Do(() =>
        {
            var line = GameServerIO.GetInstance();
            line.On<GS2C_NOTI_GAME_END>().Listen(_ => hands++);
            line.On<GS2C_BETTING_RESULT>().Listen(bet =>
                bets += bet.PlayerId == game.Store.authData.userId && bet.Select != BettingType.Die ? 1 : 0);
            game.Session.EnterGame("CHANNEL", channel);
        });
        game.Until(() => game.App.Scenes.Active is TableScene && game.Popups.Length == 0);
        SwitchOn(game);
        // Who has lost all is sent back to the lobby.
        for (int played = 0; played < Hands && game.App.Scenes.Active is TableScene; played = hands)
            game.Until(() => hands > played || game.App.Scenes.Active is not TableScene, 300);
        Assert.True(bets > 0, "It never made a bet.");
    }

    [Fact]
    public void BaccaratPlaysItselfAndTheHeartbeatIsTimed()
    {
        using var visit = new BaccaratVisit().Enter().SitIn();
        SwitchOn(visit.Game);
        for (int round = 0; round < Hands; round++)
        {
            visit.Await(BaccaratGameStep.NO_MORE_BET);
            Assert.Contains(visit.Me.Betting.Values.Sum(), new long[] { 10, 50 });
            visit.Await(BaccaratGameStep.BETTING);
        }
        visit.Game.Do(GameServerManager.GetInstance().SendHeartBeat);
        visit.Game.For(1);
        Assert.InRange(float.Parse(visit.Game.App.Scenes.Active!.Find("AIPlay/lbPing") is Label ping ? ping.Text : ""), 0, 0.5f);
    }

    private static void SwitchOn(Played game)
    {
        game.Do(() => game.App.Tools.Add(new ButtonAI()));
        game.For(0.1);
        game.Press("btn_ai");
        game.Press("btn_ai");
        Assert.Single(game.App.Scenes.Active!.All<AIPlay>());
        game.Press("btnAuto");
    }
}
