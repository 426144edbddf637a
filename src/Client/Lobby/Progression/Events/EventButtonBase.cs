namespace Client.Lobby.Progression;

/// <summary>A button in the lobby's row of events and offers; it is seen only while there is something behind it.</summary>
public abstract class EventButtonBase : BtnLobbyAlertBase
{
    /// <summary>Looks anew whether it is shown.</summary>
    public abstract void Init();
}
