using Client.Slots;

namespace Client;

/// <summary>How each page of the lobby is built.</summary>
public static class LobbyPages
{
    public static readonly IReadOnlyDictionary<string, Func<Node>> All = new Dictionary<string, Func<Node>>
    {
        ["SceneLobby"] = () => new SceneLobby(),
        ["SceneBaccaratRoomList"] = () => new ComingPage("game_name_baccarat", "icon/game-baccarat", lounge: true),
        ["SceneBadukiRoomList"] = () => new ComingPage("game_name_baduki", "icon/game-baduki", lounge: true),
        ["SceneDatingList"] = () => new ComingPage("scene_tile_girlchar", "icon/partner"),
        ["SceneEvent"] = () => new SceneEvent(),
        ["SceneFriend"] = () => new SceneFriend(),
        ["SceneHoldemRoomList"] = () => new ComingPage("game_name_holdem", "icon/game-holdem", lounge: true),
        ["SceneInbox"] = () => new SceneInventory(),
        ["SceneInfo"] = () => new ComingPage("info", "icon/info"),
        ["SceneJackpot"] = () => new ComingPage("jackpot", "icon/crown"),
        ["SceneMiniGame"] = () => new ComingPage("scene_minigame", "icon/wheel"),
        ["SceneMission"] = () => new SceneMission(),
        ["ScenePlayerProfile"] = () => new ScenePlayerProfile(),
        ["SceneSetting"] = () => new SceneSetting(),
        ["SceneShop"] = () => new SceneShop(),
        ["SceneSlotmachineRoomList"] = () => new SceneSlotmachineRoomList(),
    };
}
