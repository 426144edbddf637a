using Client.Lobby;
using Client.Net;
using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>The way into a Baccarat room and out of it. The scene is loaded anew for every entry: a move, a return, a refresh.</summary>
[Scene(Consts.SCENE_INGAME_BACCARAT)]
public sealed class SceneInGameBaccarat : BaccaratView
{
    private readonly Node ears = new("events");
    private readonly Ending entered = new();
    private bool left;

    public SceneInGameBaccarat()
    {
        Data.InitBetList(ChannelData.GetInstance().str_channel);
        Players.Init();
        Data.isBetDone = false;
        if (!Manager.isRefresh) Data.ResetPrevBet();
        Children.Add([Table = new BaccaratTable(), ears]);
        Add(new Anchor(1, 1) { Order = BaccaratTable.BarOrder }).Add(new BCR_BtnMenu { Position = new(-40, -34) });
        Add(new Anchor(-1, -1) { Order = BaccaratTable.BarOrder }).Add(new BtnEmoti()).Position = new(42, 108);

        var line = GameServerIO.GetInstance();
        ears.Listen(Manager.OnEnterGame, OnEnterGame);
        ears.Listen(line.On<GS2C_BACCARAT_PLAYER_EXIT>(), OnPlayerExit);
        ears.Listen(line.On<GS2C_NOTI_GAME_ERROR>(), error => TableNotices.NotiGameErrorFunc(error, GoLobby, RemoveEvent));
        ears.Listen(line.On<GS2C_NOTI_ERROR>(), error => TableNotices.NotiErrorFunc(error, GoLobby, RemoveEvent));
    }

    public BaccaratTable Table { get; }

    private static LoungeGameManager Lounge => LoungeGameManager.GetInstance();

    /// <summary>Leaves for the lobby, which leads on to the list of rooms.</summary>
    public void GoLobby()
    {
        if (left) return;
        left = true;
        Manager.HangUp();
        App.AtEndOfFrame(Manager.OnGC.Raise);
        ScenePopupManager.GoLobby(asks: true);
    }

    protected override void OnShow()
    {
        AddressableManager.GetInstance().ReleaseAll();
        GameSceneManager.GetInstance().sceneName = BCR_GameManager.TableScene;
        ScenePopupManager.GetInstance().Cover<PopInGameLoading>(Run(InitProcess()));
    }

    protected override void OnHide() => Manager.RemoveEvent();

    private IEnumerator<Wait> InitProcess()
    {
        // Also what is not seen yet must be there when it appears.
        this.Prepare();
        App.Pictures.Prepare([.. BCR_ViewCoinObject.PicturesOfChannel, .. CardData.FullDeck().Select(CardObject.Picture)]);
        yield return Wait.EndOfFrame;
        Manager.InitScene();
        yield return Wait.For(entered);
    }

    // The server hangs up after an error; its own words say more than the popup of a lost line.
    private void RemoveEvent()
    {
        ears.Active = false;
        Manager.RemoveEvent();
    }

    private void OnEnterGame()
    {
        entered.End();
        Lounge.ingameLounge = true;
        CommunicationServerManager.GetInstance().SendUpdateStatus("GR");
        var sounds = SoundManager.GetInstance();
        sounds.StopBGM();
        sounds.PlayBGMAddressable("BACCART_BGM_INGAME");
        // Who comes while bets are taken hears that too.
        if (!Data.IsSeat()) sounds.PlayVoiceAddressable("BACCART_VOICE_INTO_INGAME", inTurn: true);
        if (ChannelData.GetInstance().Current is { } row)
            Lounge.exitGame = ChannelTabs.GetInstance().loungeSelect =
                row.BaccaratRule == BaccaratRuleType.Normal ? LOUNGE_ENTER_TYPE.BACCARAT : LOUNGE_ENTER_TYPE.BACCARAT_SUPER_SIX;
    }

    private void OnPlayerExit(GS2C_BACCARAT_PLAYER_EXIT exit)
    {
        if (exit.PlayerId != WebServerData.GetInstance().authData.userId) return;
        if (exit.Message is not { } message)
        {
            GoLobby();
            return;
        }
        PopCommon.Create(message.Title ?? "", message.Message ?? "", LocalizingManager.GetStr("ok")).OnPopupClose += GoLobby;
        Lounge.ingameLoungePlaying = Lounge.ingameLounge = false;
        Lounge.LoungeGameDataClear();
        Manager.HangUp();
    }
}
