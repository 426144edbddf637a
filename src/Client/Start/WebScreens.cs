/*
 * Answers the web session's calls with popups and scene changes, and keeps no state of its own.
 * Failures become message boxes whose submit or close event carries the next step: retry, restart
 * or quit. Sign-in steps are coroutines that the caller has to run to their end, and the remaining
 * calls are handed on to the managers that do the work.
 */
using Client.Account;
using Client.Net;
using Client.Ui;

namespace Client.Start;

/// <summary>Shows with popups what the web session wants to be seen.</summary>
public sealed class WebScreens : IWebScreens
{
    // A loading screen may have come over the box.
    public bool ShowsMessage =>
        PopupManager.GetInstance().Opened.LastOrDefault(popup => popup is PopCommon or SceneLoading) is PopCommon;

    public void ShowDimmed() => PopupManager.ShowDimmed();

    public void HideDimmed() => PopupManager.HideDimmed();

    public void NetworkError(Action retry)
    {
        // A Stranger means the server's key has changed, so the player must accept it before the
        // retry; without one this is a plain failure and submitting retries.
        if (KnownServer.GetInstance().Stranger is { } stranger) AskForNewServer(stranger, retry);
        else Tell("pop_networkerror_title", "pop_networkerror_msg").OnSubmit += retry;
    }

    /// <summary>
    /// The restart hangs on the box closing, not on its submit button.
    /// </summary>
    public void Disconnected() =>
        Tell("pop_gameserver_error_title", "pop_gameserver_error_msg").OnPopupClose += WebServerManager.GetInstance().Restart;

    public void ConnectError() => PopCommon.CreatePopError();

    public void PatchError() => Tell("info", "patch_table_fail").OnSubmit += AppManager.GetInstance().Quit;

    public IEnumerator<Wait> SignInPopups(List<P_Popup> popups)
    {
        var server = ServerPopupManager.GetInstance();
        var answered = new Ending();
        server.SystemPopAddList(popups);
        // Registered before SystemPopNext starts the queue, so that the wait below can end however
        // soon the popups are done.
        server.SystemPopAddAction(answered.End);
        server.SystemPopNext();
        yield return Wait.For(answered);
    }

    public IEnumerator<Wait> Terms() => PopAgree.Process();

    public IEnumerator<Wait> InstallContent(string assetUrl) => AddressableManager.GetInstance().ProcessInstallTimeContent();

    public void LobbyNotices(ToC_LOBBY lobby) => ServerPopupManager.GetInstance().InitLobbyPopData(lobby);

    public void AccountResult(OrvantaResult result)
    {
        // With a message, the login popup waits until the player submits the box; without one it
        // opens at once.
        if (result.Message != null)
            PopCommon.Create("", LocalizingManager.GetStr(result.Message, result.AccountId)).OnSubmit += () => PopOrvantaLogin.Show(result);
        else PopOrvantaLogin.Show(result);
        // Null means no toast, while an empty string opens one with empty text and no lookup. It
        // does not wait for the message box.
        if (result.Toast != null) PopupManager.GetInstance().Open<PopToastMiddle>()
            .Init([new P_Popup { text = result.Toast.Length == 0 ? "" : LocalizingManager.GetStr(result.Toast) }]);
    }

    public void Restart()
    {
        PopupManager.GetInstance().Claen();
        var scenes = SceneLoadManager.GetInstance();
        // A switch under way would drop this one and leave the player in a scene without a session.
        if (scenes.IsLoading) scenes.When(() => !scenes.IsLoading, Restart);
        else scenes.NextLoadScene(Consts.SCENE_INTRO);
    }

    private static void AskForNewServer(string key, Action goOn)
    {
        var question = PopCommon.Create(LocalizingManager.GetStr("info"), LocalizingManager.GetStr("server_changed"),
            LocalizingManager.GetStr("btn_yes"), LocalizingManager.GetStr("btn_no"));
        question.BackRefuses = true;
        // Handlers run in the order they are added: the key must be accepted before goOn tries
        // again, or the retry would meet the same question.
        question.OnSubmit += () => KnownServer.GetInstance().Expect(key);
        question.OnSubmit += goOn;
        question.OnCancel += AppManager.GetInstance().Quit;
    }

    private static PopCommon Tell(string title, string msg) =>
        PopCommon.Create(LocalizingManager.GetStr(title), LocalizingManager.GetStr(msg));
}
