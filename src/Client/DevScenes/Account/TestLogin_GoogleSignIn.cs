/*
 * Drives GoogleSignInManager and FirebaseManager from two groups of buttons, which stay hidden
 * until Firebase has raised OnInit. The outcome of a press arrives through signals of the two
 * managers, a failed login through the EventBus. All of them write to the same output, so the
 * latest message replaces the one before.
 */
using Client.Account;
using Client.Net;

namespace Client.DevScenes.Account;

/// <summary>The sign-in with Google, by itself and through Firebase.</summary>
public sealed class TestLogin_GoogleSignIn : ServiceScene
{
    public TestLogin_GoogleSignIn()
    {
        Listen(Firebase.OnInit, () => ShowGroups(true));
        Listen(Firebase.OnSignIn, () => Output.Text = "FirebaseSignIn");
        Listen(Firebase.OnSignOut, () => Output.Text = "FirebaseSignOut");
        Listen(Google.OnLogin, () => Output.Text = "Login:" + Google.GetDisplayName());
        Listen(EventBus.GetInstance().On(EventBus.LOGIN_FAIL), _ => Output.Text = "OnAuthenticateFail");
    }

    private static FirebaseManager Firebase => FirebaseManager.GetInstance();

    private static GoogleSignInManager Google => GoogleSignInManager.GetInstance();

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("go_google/btn_signIn", "Google: sign in", () => Do("", Google.SignIn)),
        new("go_google/btn_signOut", "Google: sign out", () => Do("SignOut", Google.SignOut)),
        new("go_firebase/btn_signIn", "Firebase: sign in", () => Do("", Firebase.LoginGoogleSignIn)),
        new("go_firebase/btn_signOut", "Firebase: sign out", Firebase.SignOut),
    ];

    protected override void OnShow()
    {
        // Hidden before Init and not after it: if OnInit were raised during the call, hiding
        // afterwards would take the groups away for good.
        ShowGroups(false);
        Firebase.Init();
    }

    private void ShowGroups(bool shown)
    {
        Show("go_google", shown);
        Show("go_firebase", shown);
    }
}
