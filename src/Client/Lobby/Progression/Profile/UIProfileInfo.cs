/*
 * Shows the player's picture, name, membership and sign-in, with buttons to change the picture,
 * the nickname and the second password. The constructor builds the nodes and subscribes to
 * changes; three methods fill them. Display covers what the settings and membership signals can
 * change, EmailCheck runs only when the card is shown, and SecondPasswordCheck also runs on the
 * SECOND_PASSWORD event. That event is raised by UIProfileCommon once its request for the common
 * record has been answered.
 */
using Client.Account;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>Who the player is: picture, name, membership, sign-in.</summary>
public sealed class UIProfileInfo : ProfileCard
{
    /// <summary>
    /// The middle of the card, 140, on which nearly everything here is centred.
    /// </summary>
    private const float Width0 = 280, Middle = Width0 / 2;

    private readonly Sprite texture_profile = new() { Name = "texture", Size = new(146, 146) };
    private readonly Sprite spr_membership = new() { Name = "spr_membership", Size = new(64, 64) };
    private readonly Label tf_name, tf_email;
    private readonly Node tr_email;
    private readonly GameButton btn_secondpassword;
    private readonly Sprite icon;
    /// <summary>
    /// Set by SecondPasswordCheck and read on a click, so that the popup matches the text that the
    /// button shows.
    /// </summary>
    private bool isSecondPassword;

    public UIProfileInfo()
        : base(default, new(Width0, ScenePlayerProfile.RoomHeight), board: false)
    {
        var photo = Inside.Add(new SoundButton("common/avatar-plate")
        {
            Name = "btn_avata", Size = new(164, 164), Clicked = OnClickEditPhoto,
        }).Middle(Middle, 176);
        photo.Add(texture_profile);
        photo.Add(new Sprite("common/avatar-ring") { Size = photo.Size });
        // Counted from the middle of the photo with y going up, so this is at its lower right. It
        // is added last, to lie over picture and ring.
        photo.Add(new Sprite("icon/camera") { Name = "edit", Size = new(46, 46), Position = new(60, -56) });
        Inside.Add(spr_membership).Middle(Middle - 72, 112);
        var name = Inside.Add(new SoundButton("board")
        {
            Name = "btn_name", Size = new(Width0 - 2 * Padding, 46), Clicked = () => PopupManager.GetInstance().Open<PopChangeNick>(),
        }).Middle(Middle, 338);
        // Markup is off, so a nickname is shown as it was typed. Fit keeps a long one within 280 -
        // 116 = 164 and clear of the pencil.
        tf_name = name.Add(new Label
        {
            Name = "tf_name", FontSize = 21, Weight = Weight.ExtraBold, Markup = false, Fit = true, Size = new(Width0 - 116, 32),
        });
        name.Add(new Sprite("icon/pencil") { Size = new(26, 26), X = Middle - Padding - 24 });
        tr_email = Inside.Add(new Node("email")).Middle(Middle, 384);
        tf_email = tr_email.Add(new Label
        {
            Name = "Label", FontSize = 14, Weight = Weight.Medium, Color = Ink.Second, Markup = false, Fit = true,
            Size = new(Width0 - 2 * Padding, 22),
        });
        // Made without text; SecondPasswordCheck sets it, together with the icon.
        btn_secondpassword = Inside.Add(new GameButton("navy", "", new(Width0 - 2 * Padding, 54),
            OnClickSecondPassword)
        {
            Name = "btn_secondpassword",
        }.Middle(Middle, ScenePlayerProfile.RoomHeight - 47));
        btn_secondpassword.Label.FontSize = 17;
        // Moved to the right to make room for the icon at the button's left end.
        btn_secondpassword.Label.X = 18;
        btn_secondpassword.Label.Size = new(180, 30);
        // -140 + 18 + 28 = -94 from the button's middle. The button is 244 wide, so the icon's
        // middle is 28 from its left edge.
        icon = btn_secondpassword.Add(new Sprite { Name = "icon", Size = new(32, 32), Position = new(-Middle + Padding + 28, 2) });
        Listen(Data.settingData.OnChange, Display);
        Listen(Data.settingData.OnChangeNick, Display);
        Listen(Data.membershipPlanData.OnChange, Display);
        // The status may arrive after the card was shown, so the button is set again when the
        // event comes.
        Listen(EventBus.GetInstance().On(EventBus.SECOND_PASSWORD), _ => SecondPasswordCheck());
    }

    protected override void OnShow()
    {
        // What is known already is shown at once; the second password may still change when the
        // record arrives.
        EmailCheck();
        Display();
        SecondPasswordCheck();
    }

    private void EmailCheck()
    {
        var login = PlatformLoginManager.GetInstance();
        // The first sign-in that applies wins: the platform's own login id, then the Google email,
        // else nothing, which hides the row below.
        tf_email.Text = PlayerSettingData.GetInstance().isOrvantaLogin ? login.orvantaLoginId
            : FirebaseManager.GetInstance().CheckGoogle() ? FirebaseManager.GetInstance().GetEmail() : "";
        // An account that goes by the nickname would only repeat it.
        tr_email.Active = tf_email.Text.Length > 0 && tf_email.Text != Data.settingData.nickname;
    }

    /// <summary>
    /// Nickname, avatar and membership are all set again, whichever of the three signals came.
    /// </summary>
    private void Display()
    {
        tf_name.Text = Data.settingData.nickname;
        texture_profile.Picture = AddressableManager.ToPicture(ViewAvatarCircle.GetFile(Data.settingData.avatar));
        spr_membership.Picture = Portraits.OfPlan(Data.membershipPlanData.membership.ToString());
    }

    private void SecondPasswordCheck()
    {
        // Only USING counts as having a second password; any other status offers to register one.
        isSecondPassword = PlayerGameInfo.GetInstance().Get(P_GAME_INFOTYPE.COMMON).secondPasswdStatus == P_PASSWORD_ACTION.USING;
        icon.Picture = isSecondPassword ? "icon/lock" : "icon/shield";
        btn_secondpassword.Label.Text = LocalizingManager.GetStr(isSecondPassword ? "second_password_change" : "second_password_register");
    }

    private static void OnClickEditPhoto() => ServerPopupManager.GetInstance().ActionGameUI(GAME_UI.INVEN_AVATAR);

    /// <summary>
    /// Noti is for a player who has a second password, Join for one who has yet to register it.
    /// </summary>
    private void OnClickSecondPassword() =>
        PopupManager.GetInstance().Open<PopSecondPassword>()
            .Init(isSecondPassword ? PopSecondPassword.PopType.Noti : PopSecondPassword.PopType.Join);
}
