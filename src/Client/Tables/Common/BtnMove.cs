namespace Client.Tables;

/// <summary>Takes the player to another table of the channel, unless he is in a running hand.</summary>
public sealed class BtnMove : SoundButton
{
    private readonly TableScene scene;
    private bool isEnable, isGameFinish, isEnableMoney, isAttendReserve;

    public BtnMove(TableScene scene)
        : base("icon/move")
    {
        this.scene = scene;
        (Name, Size, TouchMargin, Guard) = ("btn_move", new(34, 34), 4, 1);
        Clicked = OnClickMove;
        Add(new Label(LocalizingManager.GetStr("ingame_move")) { Name = "txt", FontSize = 11, Weight = Weight.SemiBold, Color = Ink.Second, Y = -25 });
        var (line, seats) = (GameServerIO.GetInstance(), PlayerInfoManager.GetInstance());
        Listen(GameServerData.GetInstance().OnChangeRoomIDX, InitData);
        Listen(seats.OnAdd, change => OnSeat(change.Seat));
        Listen(seats.OnUpdate, change => OnSeat(change.Seat));
        Listen(line.On<GS2C_NOTI_GAME_START>(), _ => Tell(false));
        Listen(line.On<GS2C_NOTI_GAME_END>(), _ => Tell(true));
        Listen(line.On<GS2C_NOTI_BREAK_TIME>(), _ => Tell(true));
    }

    /// <summary>The player begins or ends to watch.</summary>
    /// <param name="isEnableMoney">He could sit down with what he has.</param>
    /// <param name="isAttendReserve">He waits for a seat here.</param>
    public void SetObserver(bool isEnableMoney, bool isAttendReserve)
    {
        (this.isEnableMoney, this.isAttendReserve) = (isEnableMoney, isAttendReserve);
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

    private static void OnClickMove()
    {
        if (LoungeGameManager.GetInstance().ingameLounge) LoungeGameManager.GetInstance().LoungeGameMoveRoom();
        else GameServerManager.GetInstance().SendAction(ActionType.MoveRoom);
    }

    private void OnSeat(int seat)
    {
        if (seat == 0) InitData();
    }

    // Hold'em shows a hand's end some time after it was told.
    private void Tell(bool finished)
    {
        if (GameServerData.GetInstance().game_type == GameType.Holdem) scene.Later(() => Finish(finished));
        else Finish(finished);
    }

    private void Finish(bool finished)
    {
        isGameFinish = finished;
        if (finished) InitData();
    }

    private void InitData() => SetDisable(GetEnable());

    private bool GetEnable() =>
        scene.IsObserver && isEnableMoney && !isAttendReserve
        || !GameServerData.GetInstance().IsFriend() && PlayerInfoManager.GetInstance().GetInfo(0) is { } me && !scene.IsObserver && (isGameFinish || !me.State.HasFlag(PlayerState.Play));

    private void SetDisable(bool isEnable)
    {
        this.isEnable = isEnable;
        Alpha = isEnable ? 1 : 0.5f;
    }
}
