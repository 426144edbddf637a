using Client.Ui;

namespace Client.Account;

/// <summary>Asks how the player wants to prove who he is: by phone or by card.</summary>
[Popup("pop_verification")]
public sealed class PopVerification : PopupBase
{
    private readonly MessageText tf_msg = new(new(500, 84)) { Name = "tf_msg", Y = 104 };
    private string url_phone = "", url_card = "";
    private bool isNotLogout;

    public PopVerification()
    {
        var frame = Body.Add(new PopupFrame(new(560, 432), Title));
        frame.Add(tf_msg);
        frame.Add(Way("btn_phone", "sky", "icon/phone", "pop_verification_btn_phone", () => url_phone)).X = -124;
        frame.Add(Way("btn_card", "violet", "icon/bankcard", "pop_verification_btn_card", () => url_card)).X = 124;
        frame.Add(new GameButton("navy", LocalizingManager.GetStr("cancel"), new(190, 54), Cancel) { Name = "btn_cancel", Y = -163 });
    }

    /// <summary>Raised when the player does not want a check without which he cannot stay.</summary>
    public static Signal OnCloseVerification => Verifications.GetInstance().OnCloseVerification;

    private static string Title => LocalizingManager.GetStr("pop_verification_title");

    /// <param name="msg">Why the server asks; with a reason the player stays signed in when he cancels.</param>
    public void Init(string url_phone, string url_card, string? msg)
    {
        this.url_phone = url_phone;
        this.url_card = url_card;
        isNotLogout = !string.IsNullOrEmpty(msg);
        tf_msg.Text = isNotLogout ? ServerText.Plain(msg) : LocalizingManager.GetStr("pop_verification_msg");
        Verifications.GetInstance().Expect(url_phone, url_card);
    }

    private SoundButton Way(string name, string ramp, string icon, string text, Func<string> url)
    {
        var button = new SoundButton("plate:" + ramp) { Name = name, Size = new(228, 160), Y = -32 };
        button.Add(new Sprite("common/ground") { Size = new(96, 22), Y = -22 });
        button.Add(new Sprite(icon) { Size = new(88, 88), Y = 20 });
        GameButton.Style(button.Add(new Label(LocalizingManager.GetStr(text)) { FontSize = 21, Y = -52 }), ramp);
        button.Clicked = () =>
        {
            Close();
            PopWebView.Create(Title, url());
        };
        return button;
    }

    private void Cancel()
    {
        Close();
        if (!isNotLogout) OnCloseVerification.Raise();
    }
}
