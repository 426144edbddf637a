using Client.Net;
using Client.Ui;

namespace Client.Slots.Lobby;

/// <summary>Loads a machine behind the scene that leads to it, and leads from the machine back to the lobby.</summary>
public sealed class SlotmachineLoadManager : cSingletonDestroyObject<SlotmachineLoadManager>
{
    public SlotmachineLoadManager() => Name = "[SlotmachineLoadManager]";

    /// <summary>A machine comes or goes; whatever is asked for meanwhile is dropped.</summary>
    public bool isProcessing { get; private set; }

    /// <param name="gameId">The machine.</param>
    /// <param name="isReplay">It is opened to show stored rounds, and takes no spin.</param>
    public void LoadScene(string gameId, bool isReplay = false)
    {
        if (!isProcessing) Run(ProcessLoadScene(gameId, isReplay));
    }

    /// <summary>Leads back to the list of machines.</summary>
    public void CloseScene()
    {
        if (isProcessing) return;
        isProcessing = true;
        LoungeGameManager.GetInstance().exitGame = LOUNGE_ENTER_TYPE.SLOTMACHINE;
        WebServerManager.GetInstance().isLobbyCalled = true;
        ScenePopupManager.GoLobby(asks: false);
    }

    private IEnumerator<Wait> ProcessLoadScene(string gameId, bool isReplay)
    {
        isProcessing = true;
        SlotMachine? machine = null;
        if (SlotThemes.Has(gameId)) yield return Wait.For(App.Scenes.Add(() => machine = Build(gameId, isReplay)));
        isProcessing = false;
        if (machine == null) CloseScene();
    }

    private static SlotMachine Build(string gameId, bool isReplay)
    {
        var machine = SlotThemes.Build(gameId);
        machine.Manager.is_replay = isReplay;
        machine.Left = () => GetInstance().CloseScene();
        machine.Listen(machine.Opened, SceneLauncher.OnSlotInit.Raise);
        return machine;
    }
}
