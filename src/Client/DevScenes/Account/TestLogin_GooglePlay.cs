/*
 * Lays the kinds of sign-in out in columns of buttons, of which only "Init" and "GoogleSignIn -
 * Login" get an action. Column builds each group and returns its buttons, so the constructor can
 * attach those actions. OnFrame reads the Google login state and shows one of two groups that
 * share the third place.
 */
using Client.Account;

namespace Client.DevScenes.Account;

/// <summary>A board of all kinds of sign-in; only Google's stands behind its button.</summary>
public sealed class TestLogin_GooglePlay : ServiceScene
{
    private static readonly string[][] Columns =
    [
        ["Init", "Anonymously - SignIn", "Email - Create", "Email - SignIn", "Email - Link"],
        [
            "GooglePlay - Login", "GooglePlay - SignIn", "GooglePlay - Link",
            "GameCenter - Login", "GameCenter - SignIn", "GameCenter - Link",
        ],
        ["GoogleSignIn - Login"],
        ["GoogleSignIn - Sign", "GoogleSignIn - Link"],
    ];

    private readonly Node signedOut, signedIn;

    public TestLogin_GooglePlay()
    {
        Column(0, Columns[0])[0].Clicked = () => FirebaseManager.GetInstance();
        Column(1, Columns[1]);
        signedOut = Column(2, Columns[2])[0];
        signedOut.Clicked = Google.SignIn;
        // The parent is kept, not the button, so that both buttons of this column come and go
        // together.
        signedIn = Column(2, Columns[3])[0].Parent!;
    }

    private static GoogleSignInManager Google => GoogleSignInManager.GetInstance();

    protected override IEnumerable<DevRow> Rows() => [new("btn_login", "Is there a token?", OnLogin)];

    protected override void OnFrame()
    {
        signedIn.Active = Google.IsLoggedIn;
        signedOut.Active = !Google.IsLoggedIn;
    }

    // The token itself would let whoever sees the screen sign in.
    private void OnLogin()
    {
        void Tell() => Output.Text = FirebaseManager.GetInstance().GetTokenId().Length > 0 ? "There is a token." : "There is no token.";
        // Told at once and again a second later, so that a token which arrives in between is still
        // noticed.
        Tell();
        After(1, Tell);
    }

    private List<Button> Column(int place, string[] captions)
    {
        // Places 0, 1 and 2 stand at X -200, 0 and 200; rows go down by 34, which leaves a gap of
        // 4 between buttons 30 high.
        var column = View.Add(new Node { Position = new((place - 1) * 200, place == 0 ? 20 : -14) });
        return [.. captions.Select((caption, row) => column.Add(
            new Button("button:navy", caption) { Name = caption, Size = new(192, 30), Y = -34 * row, Label = { FontSize = 14 } }))];
    }
}
