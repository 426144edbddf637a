using Client.Slots;
using Client.Tables;

namespace Client;

/// <summary>How each page of the lobby is built.</summary>
public static class LobbyPages
{
    public static readonly IReadOnlyDictionary<string, Func<Node>> All = new Dictionary<string, Func<Node>>
    {
        ["SceneLobby"] = () => new SceneLobby(),
        ["SceneBadukiRoomList"] = () => new SceneBadukiRoomList(),
        ["SceneBaccaratRoomList"] = () => new SceneBaccaratRoomList(),
        ["SceneDating"] = () => new SceneDating(),
        ["SceneDatingFillView"] = () => new SceneDatingFillView(),
        ["SceneDatingList"] = () => new SceneDatingList(),
        ["SceneDatingResult"] = () => new SceneDatingResult(),
        ["SceneEvent"] = () => new SceneEvent(),
        ["SceneFriend"] = () => new SceneFriend(),
        ["SceneHoldemRoomList"] = () => new SceneHoldemRoomList(),
        ["SceneInbox"] = () => new SceneInventory(),
        ["SceneInfo"] = () => new SceneSetting(),
        ["SceneJackpot"] = () => new SceneJackpot(),
        ["SceneMiniGame"] = () => new SceneMiniGame(),
        ["SceneMission"] = () => new SceneMission(),
        ["ScenePlayerProfile"] = () => new ScenePlayerProfile(),
        ["SceneSetting"] = () => new SceneSetting(),
        ["SceneShop"] = () => new SceneShop(),
        ["SceneSlotmachineRoomList"] = () => new SceneSlotmachineRoomList(),
    };
}
