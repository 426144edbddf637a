/*
 * Builds the profile page from six tabs, made once in the constructor, whose contents all stand at
 * the same spot. OnShow settles whether the slot tab is on offer and goes back to the first tab.
 * OnHide clears PlayerGameInfo, from which the tabs' contents read their records.
 */
using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>What the player is and has, and how he does in each game.</summary>
[Page(Consts.SCENE_PROFILE, Pictures = ["avatar/"])]
public sealed class ScenePlayerProfile : LobbyPage
{
    /// <summary>The height of the room below the tabs.</summary>
    public const float RoomHeight = 488;

    /// <summary>
    /// The room is centred, so it is 2 * 539 = 1078 wide; Rim is how far the ground sticks out
    /// beyond it on each side.
    /// </summary>
    private const float Side = -539, Top = 216, Rim = 8;

    private static readonly Color Shade = new(0.42f, 0.42f, 0.5f);

    private readonly PageTabs tabs = new(146) { Position = new(Side, 250) };
    private readonly PageTab slots;

    public ScenePlayerProfile()
        : base(LocalizingManager.GetStr("scene_tile_profile"), Scenery("study"))
    {
        Content.Add(tabs);
        Tab("scene_profile_common_tap", new UIProfileCommon(), UIProfileCommon.BoardsLeft);
        Tab("scene_profile_common_7poker_tap", new UIProfilePoker());
        Tab("scene_profile_common_baduki_tap", new UIProfileBaduki());
        Tab("game_name_baccarat", new UIProfileBaccarat());
        Tab("game_name_holdem", new UIProfileHoldem());
        slots = Tab("game_name_slotmachine", new UIProfileSlot());
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Set before Lay, so that the tabs are laid out with the slot tab's state already known.
        slots.Active = WebServerData.GetInstance().channelData.isEnter(P_GAME_INFOTYPE.SLOTMACHINE);
        tabs.Lay();
        tabs.Index = 0;
    }

    protected override void OnHide()
    {
        base.OnHide();
        PlayerGameInfo.GetInstance().Clear();
    }

    // The boards share one ground, or slivers of the scenery would show between them.
    private PageTab Tab(string text, Node content, float boardsLeft = 0)
    {
        // With boardsLeft 294 the ground is 1078 - 294 + 16 = 800 wide and starts at 286; without
        // it, 1094 wide from -8. It goes in at index 0 to lie behind the boards.
        var size = new Vector2(-2 * Side - boardsLeft + 2 * Rim, RoomHeight + 2 * Rim);
        content.Insert(0, new Sprite("panel") { Name = "ground", Size = size, Tint = Shade }.Corner(boardsLeft - Rim, -Rim));
        content.Position = new(Side, Top);
        return tabs.Tab(LocalizingManager.GetStr(text), Content.Add(content));
    }
}
