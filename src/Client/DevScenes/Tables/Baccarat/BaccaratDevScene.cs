/*
 * Gives the Baccarat scenes a table with no server behind it. The constructor fills the shared
 * data and player singletons and then builds the table view; derived scenes add buttons that
 * change those singletons or call Tell, which passes a made-up step to the manager. As the state
 * lives in singletons and not in the scene, a scene must set whatever it relies on.
 */
using Client.Net;
using Client.Tables.Baccarat;
using static Client.DevScenes.Tables.TableSamples;

namespace Client.DevScenes.Tables.Baccarat;

/// <summary>The Baccarat table of the channel "BCR100" without a server, a little smaller beside the controls.</summary>
public abstract class BaccaratDevScene : DevScene
{
    protected const string Channel = "BCR100";

    protected BaccaratDevScene()
    {
        ChannelData.GetInstance().SetChannelName(Channel);
        Data.InitBetList(Channel);
        Data.mySeatIndex = 0;
        Players.Init();
        // Scaled by 0.83, the 1138 units take about 945 across, and Clip cuts off what reaches
        // beyond them towards the controls.
        var window = View.Add(new Node("table") { Size = new(1138, Stage.Height), Scale = new(0.83f), Clip = true });
        Table = window.Add(new BaccaratTable());
    }

    protected BaccaratTable Table { get; }

    protected static BCR_GameManager Manager => BCR_GameManager.GetInstance();

    protected static BCR_GameData Data => BCR_GameData.GetInstance();

    protected static BCR_PlayerDataManager Players => BCR_PlayerDataManager.GetInstance();

    protected override void OnHide() => Manager.RemoveEvent();

    /// <summary>Tells a state of the hand as the server would.</summary>
    protected static void Tell(BaccaratGameStep step, string player = "", string banker = "") => Manager.ActionBaccaratGame(new()
    {
        Step = step,
        LeftCardCnt = step == BaccaratGameStep.BETTING ? 0 : 50,
        LeftStepTime = step is BaccaratGameStep.BETTING or BaccaratGameStep.NO_MORE_BET ? 10_000 : 0,
        NextShoeCard = step == BaccaratGameStep.BETTING ? CardType.None : CardType.C1,
        PlayerCards = Types(player),
        BankerCards = Types(banker),
    });

    protected C_BaccaratPlayer RandomPlayer(int seat) => new()
    {
        SeatIndex = seat,
        Nickname = $"Player {seat}",
        Coin = RandomMoney(),
        GameRecords = { ["ROOM_WIN"] = App.Random.Next(100), ["ROOM_LOSE"] = App.Random.Next(100), ["ROOM_CHANGE"] = RandomMoney() },
    };

    /// <summary>
    /// Writes a zero for each area instead of clearing the bets, so that a later += on an area
    /// finds an entry to add to.
    /// </summary>
    protected static void Empty(C_BaccaratPlayer player)
    {
        foreach (var shape in AreaShape.All) player.Betting[shape.Type] = 0;
    }

    protected static void ForEachSeat(Action<int> action)
    {
        foreach (var seat in BaccaratLayout.SeatNumbers) action(seat);
    }
}
