namespace Client.Net;

/// <summary>The popups that the last reply wanted to be shown.</summary>
public sealed class PopupListData : IClearable
{
    /// <summary>Raised with whether the reply was the lobby's, also for an empty list: that moves the popup queue on.</summary>
    public Signal<bool> OnPopupListChange { get; } = new();

    public List<P_Popup>? list { get; private set; }

    public void Init(List<P_Popup>? C_PopupList, bool tocLobby)
    {
        if (C_PopupList == null) return;
        list = C_PopupList;
        foreach (var popup in list)
            if (string.IsNullOrEmpty(popup.type)) popup.type = Consts.POPUP_TXT;
        OnPopupListChange.Raise(tocLobby);
    }

    public void Clear() => list?.Clear();
}
