/*
 * Maps the name of a lobby scene to a function that builds its page. Each call creates a new page,
 * so no state is carried over from an earlier visit through this table, and nothing is built until
 * a function is called.
 */
using Client.Slots;
using Client.Tables;

namespace Client;

/// <summary>How each page of the lobby is built.</summary>
public static class LobbyPages
{
    /// <summary>
    /// Two names may lead to the same page type, as "SceneInfo" and the setting scene do. The index
    /// initializer lets a repeated key silently replace the earlier entry, so a new name must
    /// differ from all those here.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Node>> All = new Dictionary<string, Func<Node>>
    {
        [Consts.SCENE_LOBBY] = () => new SceneLobby(),
        [Consts.SCENE_BADUKI_ROOMLIST] = () => new SceneBadukiRoomList(),
        [Consts.SCENE_BACCARAT_ROOMLIST] = () => new SceneBaccaratRoomList(),
        [Consts.SCENE_DATING] = () => new SceneDating(),
        ["SceneDatingFillView"] = () => new SceneDatingFillView(),
        [Consts.SCENE_DATINGLIST] = () => new SceneDatingList(),
        ["SceneDatingResult"] = () => new SceneDatingResult(),
        [Consts.SCENE_EVENT] = () => new SceneEvent(),
        [Consts.SCENE_FRIEND] = () => new SceneFriend(),
        [Consts.SCENE_HOLDEM_ROOMLIST] = () => new SceneHoldemRoomList(),
        [Consts.SCENE_INBOX] = () => new SceneInventory(),
        ["SceneInfo"] = () => new SceneSetting(),
        [Consts.SCENE_JACKPOT] = () => new SceneJackpot(),
        ["SceneMiniGame"] = () => new SceneMiniGame(),
        [Consts.SCENE_MISSION] = () => new SceneMission(),
        [Consts.SCENE_PROFILE] = () => new ScenePlayerProfile(),
        [Consts.SCENE_SETTING] = () => new SceneSetting(),
        [Consts.SCENE_SHOP] = () => new SceneShop(),
        [Consts.SCENE_SLOTMACHINE_ROOMLIST] = () => new SceneSlotmachineRoomList(),
    };
}
