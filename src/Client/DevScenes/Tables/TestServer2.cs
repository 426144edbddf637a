/*
 * Builds a button for each channel row whose GT is 0 or 1, and each button runs the Enter
 * coroutine with that row's id. Enter signs the player in only while the session has no
 * connection, then asks for the channel. Its waits keep the order: greeting, test identity,
 * initialisation, lobby, entry.
 */
namespace Client.DevScenes;

/// <summary>The short way to a card table: signs a test player in and enters a channel of the local server.</summary>
public sealed class TestServer2 : DevScene
{
    private readonly TextInput tf_input = new("input", new(260, 44)) { Name = "tf_input", Y = 60 };
    private readonly Label state = new() { FontSize = 16 };

    public TestServer2()
    {
        View.Add(new Label("Test player") { FontSize = 16, Y = 100 });
        View.Add(tf_input);
        View.Add(state);
        // The id used last comes back from the preferences. Without one, Next(9999) + 1 draws a
        // number from 1 to 9999.
        tf_input.Text = App.Prefs.GetText("idpUserId", (App.Random.Next(9999) + 1).ToString(System.Globalization.CultureInfo.InvariantCulture));
    }

    private static WebServerManager Session => WebServerManager.GetInstance();

    protected override IEnumerable<DevRow> Rows() =>
        ChannelData.GetInstance().dic.Values.Where(row => row.GT is 0 or 1).Select(row => new DevRow("btn_" + row.ID, $"{StringUtil.ParseGameType(row.GT)} {row.TXT} {row.ID}", () => Run(Enter(row.ID!))));

    private IEnumerator<Wait> Enter(string channel)
    {
        // With a connection already up the whole sign-in is skipped, so a name typed since then is
        // neither saved nor used.
        if (!Session.IsConnected())
        {
            state.Text = "Signing in";
            App.Prefs.Set("idpUserId", tf_input.Text);
            var hello = Session.Hello();
            yield return Wait.For(hello);
            (Session.IdpCode, Session.IdpUserId) = (PlatformLoginManager.TYPE_TEST, "dev:" + tf_input.Text);
            bool ready = false;
            // Listens before InitProcess starts, so a completion raised during that very call
            // still sets the flag.
            Listen(Session.OnInitComplete, _ => ready = true);
            Session.InitProcess();
            yield return Wait.Until(() => ready);
            yield return Wait.For(Session.Lobby(true));
        }
        state.Text = "Entering";
        Session.EnterGame("CHANNEL", channel);
    }
}
