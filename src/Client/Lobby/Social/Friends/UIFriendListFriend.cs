/*
 * Gives the shared list its three plain uses: friends, requests received and requests sent. The
 * two request lists only pass their status, text keys and icon to the base, while the friends'
 * list also sorts its players and adds a button for gifts to all. The base's Display calls
 * GerFriends, so the order set here is applied at each change of the store.
 */
using Client.Ui;

namespace Client.Lobby.Social;

/// <summary>The player's friends: who can get a gift comes first.</summary>
public sealed class UIFriendListFriend : UIFriendListBase
{
    private readonly GameButton btn_sendAll;
    private Routine? sendAllTimer;

    public UIFriendListFriend()
        : base(TYPE_STATUS.FRIEND, "have_list", "icon/friend", "friend_count_max")
    {
        btn_sendAll = Add(new GameButton("gold", LocalizingManager.GetStr("friend_btn_send_all"), new(200, 50),
            () => Friends.FriendAction(P_SOCIAL_ACT.SENDGIFT, "ALL_FRIENDS"))
        {
            Name = "btn_sendAll",
            Position = new(RoomWidth / 2 - 104, FootY),
        });
    }

    /// <summary>
    /// Sorts by the seconds as received, 0 before 600; equal values keep the base's order, as
    /// OrderBy is stable.
    /// </summary>
    protected override List<FriendInfoData> GerFriends() => [.. base.GerFriends().OrderBy(friend => friend.info.msgLeftSec)];

    protected override void Display()
    {
        base.Display();
        // Display runs again at each change, so the former timer is stopped, or they would pile
        // up.
        sendAllTimer?.Stop();
        sendAllTimer = Run(SendAllTimer());
    }

    private IEnumerator<Wait> SendAllTimer()
    {
        while (true)
        {
            btn_sendAll.Enabled = FriendAlertManager.IsFriends;
            yield return Wait.Seconds(1);
        }
    }
}

/// <summary>Who asks to be a friend.</summary>
public sealed class UIFriendListInvited() : UIFriendListBase(TYPE_STATUS.RCVDREQ, "invited", "icon/invite", "friend_count_Invited_max");

/// <summary>Whom the player has asked.</summary>
public sealed class UIFriendListInvite() : UIFriendListBase(TYPE_STATUS.SENTREQ, "invite", "icon/mail", "friend_count_Invite_max");
