using Client.Account;
using Client.Net;
using Client.Ui;

namespace Client.DevScenes.Ui;

/// <summary>Pages and their messages: one in the system's browser that wants its "ping" answered, and the server's check.</summary>
public sealed class TestWebView : ServiceScene
{
    private const string Title = "VERIFYADULT";

    public TestWebView()
        : base("tf") => Listen(PopWebView.OnMessage, text =>
        {
            Output.Text = text;
            if (text == "ping") PopupManager.GetInstance().Get<PopWebView>().handler.ExecuteJS("alert('pong!')");
        });

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_test1", "Page with messages", () => PopWebView.Create(Title, "http://localhost/pages/test-messages")),
        new("btn_test2", "Verification page", OpenVerification),
    ];

    protected override void OnShow() => WebServerManager.GetInstance().Hello();

    // The page's address is a ticket, which the server gives with a refusal.
    private void OpenVerification() => WebServerIO.GetInstance().Request(new ToS_JOIN_ORVANTA_ACCOUNT(), true).OnTocError += error =>
        App.AtEndOfFrame(() =>
        {
            PopupManager.GetInstance().Close<PopVerification>();
            PopWebView.Create(Title, error.errorPopup?.options?.GetValueOrDefault(VerificationAction.PHONE));
        });
}
