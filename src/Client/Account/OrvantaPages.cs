/*
 * Builds the four pages of the own account on one base: sign-in, joining, the list of ids and the
 * change of a password. Constructors lay out the fields, Display prepares them for each showing,
 * and Submit hands the input to a callback. The pages send nothing themselves: whoever opens them
 * sets the callbacks, and one that is not set is skipped. OrvantaLoginData supplies the ids and
 * the token, which must be there before a new password is submitted.
 */
using Client.Ui;

namespace Client.Account;

/// <summary>What the pages of the own account have in common.</summary>
public abstract class OrvantaForm(string name, string title) : PopupForm(name, title)
{
    /// <summary>
    /// The limit for ids and passwords alike.
    /// </summary>
    protected const int Longest = 16;

    /// <summary>
    /// The token is read at the moment of the call, so one that arrives after the page was built
    /// still counts.
    /// </summary>
    protected static string Encipher(TextInput password) =>
        OrvantaPassword.PasswordAES128(password.Text, OrvantaLoginData.GetInstance().ovVerificationToken);

    /// <summary>A double click is one request, and so one try of a password.</summary>
    protected static GameButton Guarded(GameButton button)
    {
        button.Guard = 1;
        return button;
    }

    protected TextInput AskPassword() =>
        Ask("input_password", "orvanta_password", "orvanta_password_input", "orvanta_password_guide", Longest);

    protected TextInput AskAgain() =>
        Ask("input_confirm", "orvanta_password_confirm", "orvanta_password_input", "second_password_guide4", Longest);
}

/// <summary>Signs in with id and password.</summary>
public sealed class PopOVLogin : OrvantaForm
{
    private readonly TextInput id, password;

    public PopOVLogin()
        : base("Pop_Login", "orvanta_login")
    {
        id = Ask("input_id", "orvanta_id", "orvanta_id_input", limit: Longest, hidden: false);
        password = Ask("input_password", "orvanta_password", "orvanta_password_input", limit: Longest);
        Put(Guarded(Choice("gold", "btn_login", "orvanta_login", Submit)), 58);
        // The lambda looks the callback up on each click, so it can be set after the page has been
        // built.
        var find = Choice("navy", "btn_find", "orvanta_find_change", () => OnPopFind?.Invoke());
        find.Label.FontSize = 15;
        End(find, Choice("navy", "btn_join", "orvanta_join", () => OnPopJoin?.Invoke()));
    }

    public Action<string, string>? OnPopLogin { get; set; }

    public Action? OnPopJoin { get; set; }

    public Action? OnPopFind { get; set; }

    public override void Display()
    {
        base.Display();
        // The last id is filled in, and the cursor then goes straight to the password; without an
        // id the focus is left alone.
        id.Text = PlatformLoginManager.GetInstance().orvantaLoginId;
        if (id.Text.Length > 0) password.Focused = true;
    }

    protected override void Submit()
    {
        if (id.Text.Length == 0 || password.Text.Length == 0)
        {
            Toast("orvanta_login_error");
            return;
        }
        // The id is hashed behind the password, so one password gives different hashes for two
        // ids. PopOVJoin joins its parts in the same order, and the two must stay alike: "abc"
        // with id "bob" is hashed as "abcbob" in both. The hash must also be taken before the
        // field is emptied below.
        var hash = OrvantaPassword.PasswordSHA_Custom(password.Text + id.Text);
        // The page stays when the password was wrong: the next one is not typed behind it.
        password.Text = "";
        OnPopLogin?.Invoke(id.Text, hash);
    }
}

/// <summary>Makes a new account.</summary>
public sealed class PopOVJoin : OrvantaForm
{
    private readonly TextInput id, password, confirm;
    private readonly GameButton btn_duplicate;
    /// <summary>
    /// True once a check has been asked for, whatever its answer; the answer itself does not come
    /// back to this field.
    /// </summary>
    private bool isDuplicate;
    /// <summary>
    /// The id as it stood at that check, against which Submit compares the field.
    /// </summary>
    private string strPreId = "";

    public PopOVJoin()
        : base("Pop_Join", "orvanta_join")
    {
        // Made before the id field, because Ask takes the button as part of that row.
        btn_duplicate = new GameButton("navy", LocalizingManager.GetStr("orvanta_id_duplicate"), new(104, 44), CheckDuplicate)
        {
            Name = "btn_duplicate", Label = { FontSize = 16 },
        };
        id = Ask("input_id", "orvanta_id", "orvanta_id_input", "orvanta_id_guide", Longest, false, Guarded(btn_duplicate));
        id.Changed = text => btn_duplicate.Enabled = text.Length > 0;
        password = AskPassword();
        confirm = AskAgain();
        End(Guarded(Choice("gold", "btn_ok", "ok", Submit)));
    }

    public Action<string>? OnPopDuplicate { get; set; }

    public Action<string, string, string>? OnPopJoinConfirm { get; set; }

    public override void Display()
    {
        base.Display();
        // The page can be shown again, so a check from an earlier showing must not count for the
        // new one.
        btn_duplicate.Enabled = false;
        isDuplicate = false;
        strPreId = "";
    }

    private void CheckDuplicate()
    {
        // Both are noted before the callback runs, so they hold even if it acts on the page at
        // once.
        strPreId = id.Text;
        isDuplicate = true;
        OnPopDuplicate?.Invoke(id.Text);
    }

    protected override void Submit()
    {
        // The checks run from the top and the first that fails gives the only message; the
        // callback is reached when none does.
        if (id.Text.Length == 0) Toast("orvanta_id_input");
        else if (password.Text.Length == 0 || confirm.Text.Length == 0) Toast("orvanta_password_input");
        else if (password.Text != confirm.Text) Toast("orvanta_login_error1");
        else if (!isDuplicate || id.Text != strPreId)
        {
            // A check counts only for the id it was made with. After checking "anna" and typing
            // "anna1", Submit ends here, and going back to "anna" then needs a new check. Had the
            // player gone back before submitting, the first check would still count.
            isDuplicate = false;
            Toast("orvanta_login_error2");
        }
        else OnPopJoinConfirm?.Invoke(id.Text, Encipher(password), OrvantaPassword.PasswordSHA256(confirm.Text + id.Text));
    }
}

/// <summary>The player's ids, each with the way to a new password.</summary>
public sealed class PopOVMyIds : OrvantaForm
{
    /// <summary>
    /// The rows are built once, in the constructor, so an id beyond the fifth gets none.
    /// </summary>
    private const int Rows = 5;

    /// <summary>
    /// Both arrays are filled by row: index i in either belongs to Ids[i].
    /// </summary>
    private readonly Label[] labels = new Label[Rows];
    private readonly GameButton[] buttons = new GameButton[Rows];

    public PopOVMyIds()
        : base("Pop_MyIds", "orvanta_find")
    {
        Tell(LocalizingManager.GetStr("orvanta_registered_id"));
        for (var i = 0; i < Rows; i++)
        {
            // The click needs its own copy, since a for loop has one variable for all its lambdas:
            // with i, each button would ask for Ids[5] once the loop is over.
            var place = i;
            var row = Put(new Sprite("row") { Size = new(508, 50) }, 50);
            row.Add(new Label(LocalizingManager.GetStr("game_name"))
            {
                FontSize = 14, Color = Ink.Hint, Align = Align.Left, Pivot = new(0, 0.5f), X = -238, Size = new(100, 24), Fit = true,
            });
            labels[i] = row.Add(new Label
            {
                FontSize = 17, Markup = false, Align = Align.Left, Pivot = new(0, 0.5f), X = -130, Size = new(210, 28), Fit = true,
            });
            buttons[i] = row.Add(new GameButton("navy", LocalizingManager.GetStr("orvanta_password_change"), new(140, 40), () =>
                OnPopChangePw?.Invoke(Ids[place]))
            { Name = $"btn_change{i}", X = 176, Label = { FontSize = 15 } });
        }
        End(Choice("navy", "btn_cancel", "close", OnClickClose));
    }

    public Action<string>? OnPopChangePw { get; set; }

    /// <summary>
    /// Looked up on each use, so the page follows a list that has been replaced since it was built.
    /// </summary>
    private static IReadOnlyList<string> Ids => OrvantaLoginData.GetInstance().list_ids;

    public override void Display()
    {
        base.Display();
        for (var i = 0; i < Rows; i++)
        {
            // With two ids, rows 0 and 1 show them and can be clicked; row 2 is faded, its button
            // is off, and its text ends in 3. The disabled button keeps a click from reading past
            // the end of the list.
            buttons[i].Enabled = i < Ids.Count;
            labels[i].Alpha = i < Ids.Count ? 1 : 0.35f;
            labels[i].Text = i < Ids.Count ? Ids[i] : $"{LocalizingManager.GetStr("orvanta_id_register")}{i + 1}";
        }
    }
}

/// <summary>Takes a new password for one of the player's ids. The server judges it.</summary>
public sealed class PopOVChange : OrvantaForm
{
    private readonly Label tf_id;
    private readonly TextInput password, confirm;

    public PopOVChange()
        : base("Pop_PasswordChange", "orvanta_password_change")
    {
        tf_id = Tell("", 20, Color.White);
        // The id is the player's own text and is shown as it stands, not read as markup.
        tf_id.Markup = false;
        password = AskPassword();
        confirm = AskAgain();
        End(Choice("navy", "btn_cancel", "cancel", OnClickClose), Guarded(Choice("gold", "btn_ok", "ok", Submit)));
    }

    /// <summary>
    /// Must be set before Display, which copies it to the label; Submit reads it again from here.
    /// </summary>
    public string selectId { get; set; } = "";

    public Action<string, string, string>? OnPopChange { get; set; }

    public override void Display()
    {
        base.Display();
        tf_id.Text = selectId;
    }

    /// <summary>
    /// Nothing is compared here. The first field goes out enciphered and the second hashed with the
    /// id, so differing entries also reach the callback.
    /// </summary>
    protected override void Submit() =>
        OnPopChange?.Invoke(selectId, Encipher(password), OrvantaPassword.PasswordSHA256(confirm.Text + selectId));
}
