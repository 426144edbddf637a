/*
 * Leads by hand from a test sign-in to the game server and the communication server, with a panel
 * for each stage. OnFrame swaps the panels by the state of the web session and hides a connect
 * button while its connection is up. A completed initialisation is followed by the request for the
 * lobby, whoever started the sign-in. The rows, one for each classic channel, run Enter, which
 * signs in first if need be.
 */
using System.Globalization;
using Client.Account;
using Client.Net;

namespace Client.DevScenes.Net;

/// <summary>The road to a card table by hand: a test sign-in, then the two connections. Its rows lead into other channels.</summary>
public sealed class TestServer2 : DevScene
{
    private const string Channel = "CPP10K";

    private readonly Node login_test = new("login_test"), btns = new("btns") { Active = false };
    private readonly TextInput tf_input = new("input", new(260, 44)) { Name = "tf_input", Y = 40 };
    private readonly Button btn_gs_connect, btn_cs_connect;

    public TestServer2()
    {
        View.Children.Add([login_test, btns]);
        login_test.Children.Add([new Label("Test player") { FontSize = 16, Y = 82 }, tf_input]);
        Control(login_test, "btn_test", "Sign in", -24, OnClickTestLogin);
        btn_gs_connect = Control(btns, "btn_gs_connect", "Game server", 64, () => Session.EnterGame(Channel));
        btn_cs_connect = Control(btns, "btn_cs_connect", "Communication server", 0, CommunicationServerManager.GetInstance().Connect);
        Control(btns, "btn_close", "Sign out", -64, () => PlatformLoginManager.GetInstance().Logout());
        // The upper bound is exclusive, so the proposed id lies between 1 and 10000; it can be
        // typed over before signing in.
        tf_input.Text = App.Random.Next(1, 10_001).ToString(CultureInfo.InvariantCulture);
        Listen(Session.OnInitComplete, _ => Session.Lobby(true));
    }

    private static WebServerManager Session => WebServerManager.GetInstance();

    protected override IEnumerable<DevRow> Rows() => ChannelData.GetInstance().dic.Values.Where(row => row.IsClassic).Select(row =>
        new DevRow("btn_" + row.ID, $"{StringUtil.ParseGameType(row.GT)} {row.TXT} {row.ID}", () => Run(Enter(row.ID!))));

    protected override void OnShow() => Session.Hello();

    protected override void OnFrame()
    {
        // The inner assignment comes first and its value is then negated, so exactly one of the
        // two panels is active.
        login_test.Active = !(btns.Active = Session.IsConnected());
        btn_cs_connect.Active = !CommunicationServerIO.GetInstance().IsConnected;
        btn_gs_connect.Active = !GameServerIO.GetInstance().IsConnected;
    }

    private static Button Control(Node panel, string name, string caption, float y, Action press) =>
        panel.Add(new Button("button:navy", caption) { Name = name, Size = new(260, 52), Y = y, Clicked = press });

    private void OnClickTestLogin()
    {
        if (tf_input.Text.Length == 0) return;
        PlatformLoginManager.GetInstance().loginPlatform = PlatformLoginManager.TYPE_TEST;
        DevSignIn.Run(tf_input.Text);
    }

    /// <summary>
    /// Runs as a routine because the channel can be entered only after the session is ready. With a
    /// session already up it goes on without waiting.
    /// </summary>
    private IEnumerator<Wait> Enter(string channel)
    {
        if (!Session.IsConnected())
        {
            var ready = new Ending();
            // Listens before the sign-in starts, so that its completion cannot be missed and leave
            // the routine waiting.
            Listen(Session.OnInitComplete, _ => ready.End());
            DevSignIn.Run(tf_input.Text);
            yield return Wait.For(ready);
        }
        Session.EnterGame("CHANNEL", channel);
    }
}
