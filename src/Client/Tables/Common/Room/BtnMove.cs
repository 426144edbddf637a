using Client.Net;
using Client.Ui;

namespace Client.Tables;

/// <summary>Takes the player to another table of the channel, unless he is in a running hand.</summary>
public sealed class BtnMove : SoundButton
{
    private readonly TableScene scene;
    private bool isEnable, isGameFinish, isDealt, isEnableMoney, isAttendReserve;

    public BtnMove(TableScene scene)
        : base("icon/move")
    {
        this.scene = scene;
        Name = "btn_move";
        Size = new(34, 34);
        TouchMargin = 4;
        Guard = 1;
        Clicked = OnClickMove;
        Add(new Label(LocalizingManager.GetStr("ingame_move"))
        {
            Name = "txt", FontSize = 11, Weight = Weight.SemiBold, Color = Ink.Second, Y = -25,
        });
        var line = GameServerIO.GetInstance();
        var seats = PlayerInfoManager.GetInstance();
        Listen(GameServerData.GetInstance().OnChangeRoomIDX, InitData);
        Listen(seats.OnAdd, change => OnSeat(change.Seat));
        Listen(seats.OnUpdate, change => OnSeat(change.Seat));
        // At once, not when the table has shown it: who is dealt in would only be brought back to his hand.
        Listen(line.On<GS2C_NOTI_GAME_START>(), message => Finish(finished: false, message.PlayerInfos.Any(IsDealt)));
        // Hold'em says itself when its result has been seen.
        if (GameServerData.GetInstance().game_type == GameType.Holdem) return;
        Listen(line.On<GS2C_NOTI_GAME_END>(), _ => SetNotiGameEnd());
        Listen(line.On<GS2C_NOTI_BREAK_TIME>(), _ => SetNotiGameEnd());
    }

    /// <summary>No hand runs any more.</summary>
    public void SetNotiGameEnd() => Finish(finished: true, dealt: false);

    /// <summary>The player begins or ends to watch.</summary>
    /// <param name="isEnableMoney">He could sit down with what he has.</param>
    /// <param name="isAttendReserve">He waits for a seat here.</param>
    public void SetObserver(bool isEnableMoney, bool isAttendReserve)
    {
        this.isEnableMoney = isEnableMoney;
        this.isAttendReserve = isAttendReserve;
        InitData();
    }

    /// <summary>The player gave up: he need not wait for the end.</summary>
    public void OnDie()
    {
        if (!scene.IsObserver) SetDisable(true);
    }

    protected override void OnShow()
    {
        base.OnShow();
        InitData();
    }

    protected override void OnClick()
    {
        if (isEnable) base.OnClick();
    }

    private static bool IsDealt(PlayerInfo player) =>
        player.PlayerId == WebServerData.GetInstance().authData.userId && player.State.HasFlag(PlayerState.Play);

    private static void OnClickMove()
    {
        // In the lounge the button is hidden, so that no press leads there.
        if (LoungeGameManager.GetInstance().ingameLounge) LoungeGameManager.GetInstance().LoungeGameMoveRoom();
        else GameServerManager.GetInstance().SendAction(ActionType.MoveRoom);
    }

    private void OnSeat(int seat)
    {
        if (seat == 0) InitData();
    }

    private void Finish(bool finished, bool dealt)
    {
        isGameFinish = finished;
        isDealt = dealt;
        InitData();
    }

    private void InitData() => SetDisable(GetEnable());

    private bool GetEnable()
    {
        if (scene.IsObserver) return isEnableMoney && !isAttendReserve;
        if (GameServerData.GetInstance().IsFriend() || PlayerInfoManager.GetInstance().GetInfo(0) is not { } me) return false;
        return isGameFinish || !isDealt && !me.State.HasFlag(PlayerState.Play);
    }

    // Enables it too, as it is told.
    private void SetDisable(bool isEnable)
    {
        this.isEnable = isEnable;
        Alpha = isEnable ? 1 : 0.5f;
    }
}
