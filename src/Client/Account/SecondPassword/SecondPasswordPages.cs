/*
 * Builds the pages that PopSecondPassword shows one at a time, each made on first need and then
 * kept. A page that takes a password turns the typed text into a digest or cipher in Submit and
 * hands only that to its callback; the others just report which button was pressed.
 * PopSecondPassword sets the callbacks right after construction and passes the values on to
 * WebServerManager. Display runs at each showing, so whatever must be fresh belongs there and not
 * in a constructor.
 */
using Client.Net;
using Client.Ui;

namespace Client.Account;

/// <summary>What the pages of the second password have in common.</summary>
public abstract class SecondPasswordPage(string name, string title) : PopupForm(name, title)
{
    /// <summary>
    /// Limit given to each password field of these pages, so that a password accepted in one can be
    /// typed in full in the others.
    /// </summary>
    protected const int Longest = 12;

    protected const string Hint = "second_password_guide2";

    private static AuthData Player => WebServerData.GetInstance().authData;

    /// <summary>
    /// The user id is appended before hashing: "abc1" typed by player "77" is hashed as "abc177".
    /// Equal passwords of two players thus give different digests, and a changed order or separator
    /// would no longer match earlier ones.
    /// </summary>
    protected static string Check(TextInput input) => OrvantaPassword.PasswordSHA256(input.Text + Player.userId);

    /// <summary>
    /// Depends on the access token held at this moment, so make it when the form is submitted and
    /// do not keep it for a later session.
    /// </summary>
    protected static string Encipher(TextInput input) => OrvantaPassword.PasswordAES128(input.Text, Player.accessToken);
}

/// <summary>Asks for the second password at sign-in.</summary>
public sealed class PopLogin : SecondPasswordPage
{
    /// <summary>
    /// A function and not a text, because the page is kept while PopSecondPassword may be given
    /// another user; the id is read on submit.
    /// </summary>
    private readonly Func<string> userId;
    private readonly TextInput input;

    /// <param name="userId">Tells whose password it is.</param>
    public PopLogin(Func<string> userId)
        : base("Pop_Login", "second_password_login")
    {
        this.userId = userId;
        Tell(LocalizingManager.GetStr("second_password_guide6"));
        input = Ask("input", "second_password_input", "second_password_guide5", limit: Longest);
        End(Choice("gold", "btn_ok", "ok", Submit));
    }

    public Action<string>? OnPopLogin { get; set; }

    /// <summary>Who does not know the password leaves the game.</summary>
    public void Leave()
    {
        // Closes the popup first, then shows the message whose confirmation quits the game.
        // OnPopClose leads to PopSecondPassword's plain Close and not back here, so this cannot
        // loop.
        OnPopClose?.Invoke();
        PopCommon.Create("", LocalizingManager.GetStr("second_password_guide7")).OnSubmit += AppManager.GetInstance().Quit;
    }

    protected override void Submit()
    {
        // An empty field only brings a toast and the page stays open. Otherwise the id comes from
        // the opener and not from authData, which Check uses.
        if (input.Text.Length == 0) Toast("orvanta_password_input");
        else OnPopLogin?.Invoke(OrvantaPassword.PasswordSHA_Custom(input.Text + userId()));
    }

    protected override void OnClickClose() => Leave();
}

/// <summary>Offers to set up a second password.</summary>
public sealed class PopRegisterSelect : SecondPasswordPage
{
    public PopRegisterSelect()
        : base("Pop_Join", "second_password_join")
    {
        Put(new Sprite("icon/shield") { Size = new(76, 76) }, 80);
        Tell(LocalizingManager.GetStr("second_password_guide"), 18, Color.White);
        Tell(LocalizingManager.GetStr("second_password_guide1"));
        // The lambda reads OnPopJoin when the button is pressed. The property is still null here,
        // since the object initializer sets it after this constructor; passing its value directly
        // would leave the button dead.
        End(Choice("navy", "btn_cancel", "cancel", OnClickClose),
            Choice("gold", "btn_join", "pop_maxalert_btn_join", () => OnPopJoin?.Invoke()));
    }

    public Action? OnPopJoin { get; set; }
}

/// <summary>Takes a new second password, typed twice. The server judges it.</summary>
public sealed class PopRegister : SecondPasswordPage
{
    private readonly TextInput input, confirm;

    public PopRegister()
        : base("Pop_Register", "second_password_join")
    {
        input = Ask("input", "second_password_input", Hint, "second_password_guide3", Longest);
        confirm = Ask("input_confirm", "second_password_confirm", Hint, "second_password_guide4", Longest);
        End(Choice("navy", "btn_cancel", "cancel", OnClickClose), Choice("gold", "btn_ok", "ok", Submit));
    }

    public Action<string, string>? OnPopRegister { get; set; }

    /// <summary>
    /// The entries are not compared here. They leave in different forms, the first enciphered and
    /// the second as a digest, so the two arguments must not be swapped.
    /// </summary>
    protected override void Submit() => OnPopRegister?.Invoke(Encipher(input), Check(confirm));
}

/// <summary>Tells that a second password is set, and leads to its change and removal.</summary>
public sealed class PopSPNotice : SecondPasswordPage
{
    private readonly Label tf_guide;

    public PopSPNotice()
        : base("Pop_Noti", "second_password")
    {
        Put(new Sprite("icon/lock") { Size = new(76, 76) }, 80);
        tf_guide = Tell("", 18, Color.White);
        Tell(LocalizingManager.GetStr("second_password_notice"));
        Tell(LocalizingManager.GetStr("second_password_guide9"));
        End(Choice("navy", "btn_delete", "second_password_delete", () => OnPopNotice?.Invoke(PopSecondPassword.PopType.Delete)),
            Choice("gold", "btn_change", "second_password_change1", () => OnPopNotice?.Invoke(PopSecondPassword.PopType.Change)));
    }

    public Action<PopSecondPassword.PopType>? OnPopNotice { get; set; }

    public override void Display()
    {
        base.Display();
        // Set at each showing because the nickname may have changed since the page was built. It
        // is escaped so that markup characters in a name appear as plain text.
        tf_guide.Text = LocalizingManager.GetStr("second_password_guide8", Markup.Escape(WebServerData.GetInstance().settingData.nickname));
    }
}

/// <summary>Puts a new second password in the place of the old one.</summary>
public sealed class PopSPChange : SecondPasswordPage
{
    private readonly TextInput current, input, confirm;

    public PopSPChange()
        : base("Pop_PasswordChange", "second_password_change")
    {
        current = Ask("input_current", "second_password_current", Hint, limit: Longest);
        input = Ask("input", "second_password_input", Hint, "second_password_guide3", Longest);
        confirm = Ask("input_confirm", "second_password_confirm", Hint, "second_password_guide4", Longest);
        End(Choice("navy", "btn_cancel", "btn_cancel", OnClickClose), Choice("gold", "btn_ok", "ok", Submit));
    }

    public Action<string, string, string>? OnPopChange { get; set; }

    protected override void Submit()
    {
        // One empty field is enough to stop with a toast. The order is current, new, repeated; all
        // three are strings, so the compiler would not notice a mix-up.
        if (current.Text.Length == 0 || input.Text.Length == 0 || confirm.Text.Length == 0) Toast("second_password_guide5");
        else OnPopChange?.Invoke(Check(current), Encipher(input), Check(confirm));
    }
}

/// <summary>Removes the second password, after the player has ticked that he knows what that means.</summary>
public sealed class PopSPDelete : SecondPasswordPage
{
    private readonly Toggle btn_check = new("check") { Name = "btn_check", X = -236, TouchMargin = 8 };
    private readonly TextInput input;
    private readonly GameButton btn_ok;

    public PopSPDelete()
        : base("Pop_PasswordDelete", "second_password_delete")
    {
        var row = Put(new Sprite("row") { Size = new(508, 50) }, 50);
        row.Add(btn_check);
        row.Add(new Label(LocalizingManager.GetStr("second_password_delete1"))
        {
            FontSize = 15, Align = Align.Left, Pivot = new(0, 0.5f), X = -210, Size = new(450, 44), Wrap = true, Fit = true,
        });
        // The whole row can be pressed, like its box.
        row.Clicked = () => btn_check.On = !btn_check.On;
        input = Ask("input", "second_password", Hint, limit: Longest);
        btn_ok = Choice("gold", "btn_ok", "ok", Submit);
        // Ticking the box is what enables the button, whether the box itself or its row was
        // pressed.
        btn_check.Changed = on => btn_ok.Enabled = on;
        End(Choice("navy", "btn_cancel", "btn_cancel", OnClickClose), btn_ok);
    }

    public Action<string>? OnPopDelete { get; set; }

    public override void Display()
    {
        base.Display();
        // Clears a tick left from an earlier showing. The button is disabled explicitly, so this
        // does not depend on Changed being raised for a box that was already unticked.
        btn_check.On = btn_ok.Enabled = false;
    }

    protected override void Submit()
    {
        // Tests the tick again, so that a submit which does not come through btn_ok has no effect
        // without it.
        if (btn_check.On) OnPopDelete?.Invoke(Check(input));
    }
}
