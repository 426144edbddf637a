using Client.Net;
using Client.Ui;

namespace Client.Lobby.Social;

/// <summary>What a player tells of himself: his money and how he does in each game. What is done about him here closes it.</summary>
[Popup("pop_friendInfo")]
public sealed class PopFriendInfo : PopupBase
{
    private readonly SlotFriend slot = new(hasInfo: false) { Name = "slot_friend", Y = 131 };
    private readonly ViewFriendInfoDetail view = new() { Y = -86 };

    public PopFriendInfo()
    {
        var frame = Body.Add(new PopupFrame(new(594, 498), LocalizingManager.GetStr("pop_friendinfo_title"), Close));
        frame.Add(slot);
        frame.Add(view);
        Listen(FriendManager.GetInstance().OnChange, Close);
        Listen(WebServerIO.GetInstance().OnError, _ => Close());
    }

    public static PopFriendInfo Create(P_PlayerInfo playerInfo, FriendInfoData data, TYPE_STATUS list)
    {
        var popup = PopupManager.GetInstance().Open<PopFriendInfo>();
        popup.slot.Init(data, list);
        popup.view.Init(playerInfo);
        return popup;
    }
}
