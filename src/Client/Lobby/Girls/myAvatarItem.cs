/*
 * Draws one row of the avatar tab and lets the player wear that avatar. Init fills the row and
 * keeps the key and record that ShowTime and the button read later, so a row can be filled again
 * for another avatar. While the row is shown, onTime refreshes the remaining time each second. A
 * tap on the button only sends a request; the check mark and the button change places when Init
 * runs again, which the tab brings about when the settings change.
 */
using Client.Lobby.Shop;
using Client.Lobby.Social;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Girls;

/// <summary>One avatar that the player has: how long it stays, and the button to wear it.</summary>
public sealed class myAvatarItem : Node
{
    /// <summary>
    /// Children are placed from the row's middle, so "62 - RowWidth / 2" means 62 from the left
    /// edge and "RowWidth / 2 - 98" means 98 from the right one.
    /// </summary>
    private static readonly float RowWidth = UiInboxBase.Room.X;

    private readonly Sprite imgAvatar = new() { Name = "imgAvatar", Size = new(72, 72), X = 62 - RowWidth / 2 };
    private readonly Label lbName = new()
    {
        Name = "lbName", FontSize = 21, Weight = Weight.ExtraBold, Align = Align.Left, Pivot = new(0, 0.5f),
        X = 122 - RowWidth / 2,
    };
    private readonly Label lbRemainTime = new()
    {
        Name = "lbRemainTime", FontSize = 17, Weight = Weight.Bold, Color = Ink.Second, Align = Align.Right,
        Pivot = new(1, 0.5f), X = RowWidth / 2 - 200,
    };
    /// <summary>
    /// Shares the right end of the row with btnApply; Init activates exactly one of the two.
    /// </summary>
    private readonly Node objSelected = new("objSelected") { X = RowWidth / 2 - 98 };
    private readonly Radiance fx_Avatar_activation_01 = new("fx_Avatar_activation_01", Ramp.Gold.Mid, 190, Sparkles.Burst(24, 120));
    private readonly GameButton btnApply;
    private string _avatarkey = "";
    private P_Avatar _data = new();

    public myAvatarItem()
    {
        Size = new(RowWidth, 96);
        Add(new Sprite("board") { Size = new(RowWidth, 94) });
        fx_Avatar_activation_01.X = imgAvatar.X;
        Children.Add([fx_Avatar_activation_01, imgAvatar, lbName, lbRemainTime, objSelected]);
        objSelected.Add(new Sprite("icon/check") { Size = new(34, 34), X = -44 });
        objSelected.Add(new Label(LocalizingManager.GetStr("avatar_worn"))
        {
            FontSize = 18, Weight = Weight.Bold, Color = Ramp.Jade.Tint, X = 14,
        });
        btnApply = Add(new GameButton("jade", LocalizingManager.GetStr("avatar_wear"), new(136, 54), onClickApply)
        {
            Name = "btnApply", X = RowWidth / 2 - 92,
        });
    }

    /// <summary>It never runs out.</summary>
    public static bool IsEndless(P_Avatar avatar) => avatar.leftSec is -1 or long.MaxValue;

    public void Init(string id_avatar, P_Avatar avatar)
    {
        _avatarkey = id_avatar;
        _data = avatar;
        imgAvatar.Picture = AddressableManager.ToPicture(ViewAvatar.GetFile(id_avatar));
        var row = RowOf(id_avatar);
        // An avatar without a table row is shown by its raw id instead of a name.
        lbName.Text = row?.NAME ?? id_avatar;
        // Only a table row marked as default hides the time. With no table row the comparison is
        // against null, so the time stays visible.
        lbRemainTime.Active = row?.DEFAULT != "Y";
        // Ends the shine that a former filling of this row may have left; PlayEffect starts it
        // again if the avatar is worn.
        fx_Avatar_activation_01.Active = false;
        var worn = WebServerData.GetInstance().settingData.avatar == id_avatar;
        objSelected.Active = worn;
        btnApply.Active = !worn;
        ShowTime();
    }

    /// <summary>Shines if it is the one that is worn.</summary>
    public void PlayEffect()
    {
        if (objSelected.Active) fx_Avatar_activation_01.Restart();
    }

    protected override void OnShow() => Run(onTime());

    /// <summary>
    /// Swaps the first three characters of the id for the table's prefix: "XYZ012" looks up
    /// "AVT012". The Math.Min keeps the slice in range for ids shorter than three characters, which
    /// look up the bare "AVT".
    /// </summary>
    private static TableRowAvatar? RowOf(string id_avatar) => AvatarData.GetTableRow("AVT" + id_avatar[Math.Min(3, id_avatar.Length)..]);

    private IEnumerator<Wait> onTime()
    {
        while (true)
        {
            // Waits before drawing, since Init has already shown the current time.
            yield return Wait.Seconds(1);
            ShowTime();
        }
    }

    private void ShowTime()
    {
        // The time comes from avatarData by key on every call; the stored record only answers
        // whether the avatar is endless.
        var left = WebServerData.GetInstance().avatarData.GetTimeSpan(_avatarkey);
        // The endless test has to come first, as its markers are not real durations. After it,
        // zero or less reads as expired, and anything above is printed as a short time.
        lbRemainTime.Text = IsEndless(_data) ? LocalizingManager.GetStr("unlimit")
            : left <= TimeSpan.Zero ? LocalizingManager.GetStr("exit")
            : StringUtil.GetTimeShortString(left);
        if (!IsEndless(_data)) WebServerData.GetInstance().avatarData.CheckTimeout(_avatarkey);
    }

    private void onClickApply()
    {
        // Without a request there is nothing to wait for, so no toast follows.
        if (WebServerManager.GetInstance().SendChangeSettingAvatar(_avatarkey) is not { } request) return;
        request.OnComplete += _ =>
        {
            // Reads the worn avatar from the settings at completion rather than _avatarkey,
            // because this row may have been filled with another avatar by then. If no name is
            // found, the toast is left out.
            var name = RowOf(WebServerData.GetInstance().settingData.avatar)?.NAME ?? "";
            if (name.Length == 0) return;
            PopToast.Create(StringUtilKR.ReplaceJosa(LocalizingManager.GetStr("change_avatar_msg", name)));
        };
    }
}
