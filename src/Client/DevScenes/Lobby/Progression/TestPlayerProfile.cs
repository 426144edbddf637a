/*
 * Puts the profile page on screen and switches its change button between a sample and the real
 * thing, depending on the connection. Signing in leads through OnInitComplete to a lobby request,
 * and its completion to Refresh.
 */
using Client.Lobby.Progression;
using Client.Net;
using Client.Ui;

namespace Client.DevScenes.Lobby.Progression;

/// <summary>The profile page: with sample limits before a test player signs in, with his real records after.</summary>
public sealed class TestPlayerProfile : DevScene
{
    private readonly ScenePlayerProfile profile = new() { Name = "profile" };
    private readonly TextInput player_id = new("input", new(240, 44)) { Name = "player_id", Y = 350, Limit = 15, Text = "5001" };

    public TestPlayerProfile()
    {
        AddScreen(profile);
        View.Add(player_id);
        var change = profile.All<GameButton>().First(button => button.Name == "btn_change");
        // The page's own handler must be kept before it is replaced, or the new one would call
        // itself. The choice is made anew at each press, so the button changes sides once the
        // session is up.
        var real = change.Clicked;
        change.Clicked = () => (Session.IsConnected() ? real : ShowSample)?.Invoke();
        Listen(Session.OnInitComplete, _ => Session.Lobby(false).OnComplete += _ => Refresh());
    }

    private static WebServerManager Session => WebServerManager.GetInstance();

    protected override IEnumerable<DevRow> Rows() => [new("btn_auth", "Auth", () => DevSignIn.Run(player_id.Text))];

    /// <summary>
    /// RowButtons[0] is the Auth button, so that row has to stay first.
    /// </summary>
    protected override void OnFrame() => player_id.Active = RowButtons[0].Active = !Session.IsConnected();

    private void Refresh()
    {
        PlayerGameInfo.GetInstance().reqPlayerGameInfo(P_GAME_INFOTYPE.COMMON, () => { });
        // Off and on again makes the page go through its activation once more with the signed-in
        // player.
        profile.Active = false;
        profile.Active = true;
    }

    /// <summary>
    /// Both sources are filled before the popup opens. LIMIT_TYPE and BLOCK_HOUR name keys of the
    /// two lists below them.
    /// </summary>
    private static void ShowSample()
    {
        PlayerGameInfo.GetInstance().dicGameInfo[P_GAME_INFOTYPE.COMMON] = new()
        {
            todayLossLimitData = new() { ["TOTAL"] = "0", ["TYPE"] = "-50조칩", ["HOUR"] = "6시간" },
        };
        LossLimitManager.GetInstance().Init(new()
        {
            ["LIMIT_TYPE"] = "10",
            ["BLOCK_HOUR"] = "6",
            ["LEFT_COUNT"] = "2",
            ["LIMIT_TYPE_LIST"] = "10=50조&20=100조&30=150조&40=200조&50=250조",
            ["BLOCK_HOUR_LIST"] = "6=6시간&12=12시간&24=24시간",
        });
        PopupManager.GetInstance().Open<PopLossLimit>().Init();
    }
}
