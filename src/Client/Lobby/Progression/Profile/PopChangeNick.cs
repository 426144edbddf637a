/*
 * Offers the current nickname for editing and sends a changed one to the server. Submit is reached
 * by the button and by the form keys; it passes over an unchanged name, answers an unfit one with
 * a message while the popup stays open, and otherwise closes once the request completes.
 */
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>Lets the player choose another nickname.</summary>
[Popup("pop_changeNick")]
public sealed class PopChangeNick : PopupBase
{
    private readonly TextInput input = new("input", new(380, 48)) { Y = 36, Limit = 2 * NicknameRule.Longest };
    private readonly GameButton btn_submit;

    public PopChangeNick()
    {
        var frame = Body.Add(new PopupFrame(new(480, 312), LocalizingManager.GetStr("nick_name_title"), Close));
        frame.Add(input);
        frame.Add(new Label(LocalizingManager.GetStr("nick_name_limit_info_txt"))
        {
            Name = "txt_limit", FontSize = 15, Color = Ink.Second, Y = -8,
        });
        frame.Add(new Label(LocalizingManager.GetStr("nick_name_change_info_txt"))
        {
            Name = "txt_change", FontSize = 13, Color = Ink.Hint, Y = -34,
        });
        btn_submit =
            frame.Add(new GameButton("gold", LocalizingManager.GetStr("ok"), new(190, 54), Submit) { Name = "btn_submit", Y = -101 });
        input.Changed = ShowButton;
        Add(new FormKeys([input], Submit));
    }

    private static string Nickname => WebServerData.GetInstance().settingData.nickname;

    protected override void OnShow()
    {
        base.OnShow();
        input.Text = Nickname;
        input.Focused = true;
        // Compares the nickname with itself, so the button starts disabled until the text differs.
        ShowButton(Nickname);
    }

    private void ShowButton(string name) => btn_submit.Enabled = name != Nickname;

    private void Submit()
    {
        // Repeats the button's condition, because the form keys call Submit without going through
        // the button.
        if (input.Text == Nickname) return;
        if (!NicknameRule.Fits(input.Text))
        {
            PopCommon.Create("", LocalizingManager.GetStr("error_nick_change"), useClose: true);
            return;
        }
        // Without a request there is no completion to wait for, so the popup closes at once.
        if (WebServerManager.GetInstance().SendChangeSetting("NICKNAME", StringUtil.EmojiFilter(input.Text)) is not { } request)
        {
            Close();
            return;
        }
        request.OnComplete += _ =>
        {
            LogManager.GetInstance().Log("nickname_change");
            Close();
        };
    }
}
