/*
 * Starts the Google sign-in with one button and polls its data in each frame, so the text stays
 * empty until there is a profile.
 */
using Client.Account;

namespace Client.DevScenes.Account;

/// <summary>The sign-in with Google through the system's browser.</summary>
public sealed class TestHttpListener : ServiceScene
{
    protected override IEnumerable<DevRow> Rows() => [new("btn_test1", "Google", () => DesktopGoogleSignIn.GetInstance().Login(null))];

    protected override void OnFrame() => Output.Text = DesktopGoogleSignIn.GetInstance().GetData()?.DisplayName ?? "";
}
