/*
 * Keeps an invite button in step with one seat: it shows while the room is a friends' room and
 * nobody sits there. Display works this out anew when the node is shown, the room changes, or a
 * player comes or goes.
 */
using Client.Lobby.Social;
using Client.Net;
using Client.Ui;

namespace Client.Tables.Friends;

/// <summary>Stands at an empty seat of a friends' room and opens the list of friends to invite.</summary>
public sealed class BtnInvite : Node
{
    private const double FadeTime = 0.25;

    private readonly int index;
    private readonly GameButton go;

    /// <param name="index">The seat.</param>
    public BtnInvite(int index)
    {
        this.index = index;
        Name = $"btnInvite{index + 1}";
        go = Add(new GameButton("navy", LocalizingManager.GetStr("ui_invite"), new(132, 50), () => PopInGameFriendList.Create())
        {
            Name = "go", Label = { FontSize = 18, X = 16 },
        });
        go.Label.Size = new(70, 30);
        go.Add(new Sprite("icon/invite") { Name = "spr", Size = new(34, 34), Position = new(-38, 2) });
        var seats = PlayerInfoManager.GetInstance();
        Listen(GameServerData.GetInstance().OnChangeRoomIDX, Display);
        Listen(seats.OnAdd, _ => Display());
        Listen(seats.OnRemove, _ => Display());
        // While the friend list is out, the button is dimmed and takes no touch, so a second press
        // cannot open the list again.
        Listen(PopInGameFriendList.OnSlide, opens =>
        {
            go.Touchable = !opens;
            go.FadeTo(opens ? 0.5f : 1, FadeTime);
        });
    }

    protected override void OnShow() => Display();

    private void Display() => go.Active = GameServerData.GetInstance().IsFriend() && PlayerInfoManager.GetInstance().GetInfo(index) == null;
}
