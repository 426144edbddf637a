using Client.Net;

namespace Client.Lobby.Progression;

/// <summary>The first page of the profile: the player himself, apart from any game.</summary>
public sealed class UIProfileCommon : Node
{
    /// <summary>Where its boards begin; before them the player's picture stands in the scenery's round window.</summary>
    public const float BoardsLeft = 294;

    public UIProfileCommon() =>
        Children.Add([
            new UIProfileInfo(), new UIProfileMyLevel(), new UIProfileHaveAsset(), new UIProfileKickTicket(), new UIProfileRefillCount(),
            new UIProfileLosingMoney(), new UIProfilePreferGame(),
        ]);

    protected override void OnShow() =>
        PlayerGameInfo.GetInstance()
            .reqPlayerGameInfo(P_GAME_INFOTYPE.COMMON, () => EventBus.GetInstance().Raise(EventBus.SECOND_PASSWORD));
}
