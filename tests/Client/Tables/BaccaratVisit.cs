using Client;
using Client.Lobby;
using Client.Net;
using Client.Tables.Baccarat;
using Server;
using Step = Shared.BaccaratGameStep;

namespace Tests;

/// <summary>A player on his way through the Baccarat lounge of a real server, pressing what he sees.</summary>
internal sealed class BaccaratVisit : IDisposable
{
    public BaccaratVisit(LOUNGE_ENTER_TYPE lounge = LOUNGE_ENTER_TYPE.BACCARAT)
    {
        Game.EnterLobby().ShowPopups();
        // Otherwise the lobby's greetings end on the page of events.
        Game.App.Prefs.SetToday("EVT_BANNER_OPEN", Game.App.Clock.Now);
        Game.Do(() => SceneLoadManager.GetInstance().NextLoadScene("SceneLobby"));
        Game.Until(() => Seen<SceneLobby>() is [{ IsStart: true }]);
        Game.CloseAll();
        Game.Do(() => LoungeGameManager.GetInstance().Enter(ChannelTabs.GetInstance().loungeSelect = lounge));
        AwaitList();
    }

    public Played Game { get; } = new();

    public BCR_GameData Data => Game.App.Service<BCR_GameData>();

    public C_BaccaratPlayer Me => Game.App.Service<BCR_PlayerDataManager>().Mine!;

    public BaccaratTable Table => Seen<BaccaratTable>().Single();

    public BaccaratRoom Room =>
        Game.Server.Context.Parts.OfType<CardRooms>().Single().Baccarat.All.Single(room => room.Setup.Id == Data.roomId);

    /// <summary>The player as the server knows him.</summary>
    public BaccaratGuest Guest => Room.Guests.Single(guest => !guest.Player.IsBot);

    public void Dispose() => Game.Dispose();

    public T[] Seen<T>() => [.. Game.App.Stage.Drawn.OfType<T>()];

    public bool Shows(string name) => Game.Sight.Find(name).Count > 0;

    public string Text(string name) => Sight.Read(Game.Sight.Find(name).Single().All<Label>().First(label => label.OnStage));

    public bool Offers(string button) => Game.Sight.Find(button) is [Button { Enabled: true }];

    /// <summary>Presses one after the other, each time waiting for the server.</summary>
    public void Press(params string[] names)
    {
        foreach (var name in names)
        {
            Game.Press(name);
            Game.For(name == "btn_menu" ? 0.4 : 0.1);
        }
    }

    public void AwaitList() => Game.Until(() => Game.Sight.Pressable.Any(control => control.Above<UIListBigRoad>() != null));

    public void AwaitTable() => Game.Until(() => Seen<BaccaratTable>().Length > 0 && Game.Popups.Length == 0);

    /// <summary>Enters the first room of a channel's tab.</summary>
    public BaccaratVisit Enter(int channel = 1)
    {
        Press($"btn_channel{channel + 1}");
        Game.Do(() => Game.App.Pointer.Tap(Seen<UIListBigRoad>().MaxBy(row => row.Y)!.Find("btn_connect")!));
        AwaitTable();
        return this;
    }

    /// <summary>Takes a seat and waits for a betting time from its start.</summary>
    public BaccaratVisit SitIn()
    {
        Press(Seen<BtnSitIn>().First(seat => seat.Touchable).Name);
        Await(Step.BETTING);
        return this;
    }

    /// <summary>Runs until a step begins, in long frames.</summary>
    public void Await(Step step)
    {
        RunWhile(() => Data.step == step);
        RunWhile(() => Data.step != step);
    }

    /// <summary>Lays the next hand ready: player, banker, player, banker, the third cards.</summary>
    public void Stack(string cards) => Room.Stack([.. cards.Split(' ').Select(Enum.Parse<CardType>)]);

    private void RunWhile(Func<bool> test)
    {
        for (var frames = 0; test(); frames++)
        {
            Assert.True(frames < 2_000, $"The table stays at {Data.step}.");
            Game.Step(0.1);
        }
    }
}
