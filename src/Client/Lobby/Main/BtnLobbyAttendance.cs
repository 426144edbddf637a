using Client.Net;

namespace Client.Lobby;

/// <summary>Opens an attendance's calendar while it is due. Once that has been seen the tile rests, and looks so.</summary>
public sealed class BtnLobbyAttendance(Func<bool> isDue) : BtnLobbyAlertBase("", isDue, WebServerData.GetInstance().eventDatas.OnChange)
{
    private static readonly Color Resting = new(0.55f, 0.55f, 0.62f, 1);

    public override void Display()
    {
        base.Display();
        Enabled = objAlert.Active;
        Tint = Enabled ? Color.White : Resting;
    }
}
