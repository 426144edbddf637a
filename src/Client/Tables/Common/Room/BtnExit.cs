using Client.Net;
using Client.Ui;

namespace Client.Tables;

/// <summary>The way out of a table. During a hand it reserves the exit, and a second press takes that back.</summary>
public sealed class BtnExit : GameButton
{
    private bool reserved;

    public BtnExit()
        : base("navy", "", new(84, 36))
    {
        Name = "btn_exit";
        Guard = 1;
        Label.FontSize = 16;
        Clicked = () => GameServerManager.GetInstance().SendAction(reserved ? ActionType.CancelExitGame : ActionType.ExitGame);
        Listen(GameServerIO.GetInstance().On<GS2C_NOTI_CHANGE_INFO>(), OnNotiChangeInfo);
        Reserve(false);
    }

    /// <summary>Invites to leave again: a reservation has ended with the seat.</summary>
    public void SetEnableWaitExit() => Reserve(false);

    protected override void OnShow() => BackManager.GetInstance().AddPage(this, OnClick);

    protected override void OnHide()
    {
        base.OnHide();
        BackManager.GetInstance().RemoveEvent(this);
    }

    private void OnNotiChangeInfo(GS2C_NOTI_CHANGE_INFO message)
    {
        var me = WebServerData.GetInstance().authData.userId;
        foreach (var change in message.PlayerStates)
        {
            var leaves = change.PlayerState.HasFlag(PlayerState.WaitExit);
            if (change.PlayerId == me) Reserve(leaves);
            if (LoungeGameManager.GetInstance().ingameLounge) KickManager.GetInstance().ReserveExit(change.PlayerId ?? "", leaves);
        }
    }

    // The look says what a press does.
    private void Reserve(bool reserve)
    {
        reserved = reserve;
        Paint(reserve ? "ruby" : "navy");
        Label.Text = LocalizingManager.GetStr(reserve ? "ingame_exit_cancel" : "ingame_exit");
    }
}
