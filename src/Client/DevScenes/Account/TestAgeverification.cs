/*
 * Tries the handling of age verification replies without a verification page, by handing fixed
 * JSON texts to AgeverificationData. The constructor builds a login form and a hidden grid with
 * one button per entry of Results. OnShow greets the server, the sign-in button starts the
 * session, and OnInitComplete swaps the form for the grid, so the replies can be pressed only once
 * that signal has come.
 */
using Client.Account;
using Client.Net;
using Client.Ui;

namespace Client.DevScenes.Account;

/// <summary>Acts on results as a verification page reports them.</summary>
public sealed class TestAgeverification : ServiceScene
{
    private const string IdKey = "idpUserId";

    private static readonly (string Caption, string Message)[] Results =
    [
        ("Sign in again", """{"type":"ageverification","result":"success","action":"AUTH","message":"인증 성공"}"""),
        ("Loss limit", """{"type":"ageverification","result":"success","action":"LOSSLIMITSETTING","message":"인증 성공"}"""),
        ("Failure", """{"type":"ageverification","result":"fail","action":"","message":"본인인증 실패"}"""),
    ];

    private readonly TextInput tf_input;

    public TestAgeverification()
    {
        var login = View.Add(new Node("login"));
        tf_input = AddInput(login, "player id");
        tf_input.Text = App.Prefs.GetText(IdKey);
        login.Add(new GameButton("gold", "Sign in", new(190, 54), SignIn) { Name = "btn", Y = -70 });
        var grid = View.Add(new Grid { Name = "grid", Gap = new(20, 0), Active = false });
        foreach (var (place, (caption, message)) in Results.Index())
        {
            // Each turn of the loop has its own message, so each button reports its own text,
            // parsed anew at every press.
            void Report() => AgeverificationData.Ageverification(AgeverificationData.Parse(message));
            grid.Add(new GameButton("navy", caption, new(190, 54), Report) { Name = $"btn_test{place + 1}" });
        }
        Listen(Session.OnInitComplete, _ =>
        {
            Output.Text = "Signed in as " + WebServerData.GetInstance().authData.userId;
            login.Active = false;
            grid.Active = true;
        });
    }

    private static WebServerManager Session => WebServerManager.GetInstance();

    protected override IEnumerable<DevRow> Rows() => [];

    protected override void OnShow() => Session.Hello();

    private void SignIn()
    {
        // The id is stored first, so it fills the field next time even when the sign-in fails.
        // InitProcess takes no arguments: the code and the id must be in the session before it.
        App.Prefs.Set(IdKey, tf_input.Text);
        Session.IdpCode = PlatformLoginManager.TYPE_TEST;
        Session.IdpUserId = GameServerData.GetTestIDP(tf_input.Text);
        Session.InitProcess();
    }
}
