namespace Client.Lobby.Social;

/// <summary>What waits on the friends' page.</summary>
public static class FriendAlertManager
{
    private static FriendManager Friends => FriendManager.GetInstance();

    /// <summary>A gift can be sent now.</summary>
    public static bool IsFriends => Friends.Any(TYPE_STATUS.FRIEND, friend => friend.GetTimeLeft() <= 0);

    /// <summary>Someone asks to be a friend.</summary>
    public static bool IsInvited => Friends.Any(TYPE_STATUS.RCVDREQ, _ => true);

    /// <summary>A reward for invited people is reached and not yet taken.</summary>
    public static bool IsInvitedLinked => LinkedInviteManager.GetInstance().HasReward;

    /// <summary>The lobby's badge: requests alone do not light it.</summary>
    public static bool showTotalAlert => Friends.isLobbyAlert || IsInvitedLinked || IsFriends;
}
