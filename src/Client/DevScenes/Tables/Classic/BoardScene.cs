using Client.Net;
using Client.Tables;
using Client.Tables.Classic;

namespace Client.DevScenes.Tables.Classic;

/// <summary>The felt and the five seats of a classic table, with nobody to deal: the scene's controls move the views themselves.</summary>
public abstract class BoardScene : TableDevScene
{
    protected BoardScene(GameType game = GameType.Poker7)
    {
        ChannelData.GetInstance().SetChannelName(TableSamples.ChipChannel);
        var table = GameServerData.GetInstance();
        table.game_type = game;
        table.room_idx = -1;
        table.blindBet = false;
        Players.Init();
        var baduki = game == GameType.Baduki;
        Board = new(baduki ? (4, 290) : (7, 330), baduki);
        View.Children.Add([new BackgroundInGame(game), Board]);
        Board.InitSeats(0, CardGame.MAX_USER);
    }

    protected static PlayerInfoManager Players => PlayerInfoManager.GetInstance();

    protected CardGame Board { get; }

    protected HandObject Hand(int seat) => Board.Seats[seat].hand;

    /// <summary>Puts the sample player into every seat.</summary>
    protected void FillSeats()
    {
        foreach (var seat in Board.Seats) Players.UpdatePlayerInfo(seat.Index, TableSamples.Player, 0);
    }

    /// <summary>Adds the bar of bets, with all of them always on offer.</summary>
    protected UIBettingList AddBets()
    {
        var bar = View.Add(new UIBettingList { Y = 40 - Stage.Height / 2 });
        Run(Offer());
        return bar;

        IEnumerator<Wait> Offer()
        {
            while (true)
            {
                foreach (var button in bar.Buttons) button.IsEnable = true;
                yield return Wait.Frame;
            }
        }
    }

    /// <summary>Deals four cards to every seat, one at a time, round the table.</summary>
    protected void StartFunc(List<CardInfo> own, List<CardInfo> others, double interval)
    {
        for (var step = 0; step < 4 * CardGame.MAX_USER; step++)
        {
            var (pass, seat) = Math.DivRem(step, CardGame.MAX_USER);
            After(interval * step, () => Hand(seat).SetCardDataList((seat == 0 ? own : others)[..(pass + 1)]));
        }
    }
}
