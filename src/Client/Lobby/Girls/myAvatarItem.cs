namespace Client;

/// <summary>One avatar that the player has: how long it stays, and the button to wear it.</summary>
public sealed class myAvatarItem : Node
{
    private static readonly float RowWidth = UiInboxBase.Room.X;

    private readonly Sprite imgAvatar = new() { Name = "imgAvatar", Size = new(72, 72), X = 62 - RowWidth / 2 };
    private readonly Label lbName = new() { Name = "lbName", FontSize = 21, Weight = Weight.ExtraBold, Align = Align.Left, Pivot = new(0, 0.5f), X = 122 - RowWidth / 2 };
    private readonly Label lbRemainTime = new() { Name = "lbRemainTime", FontSize = 17, Weight = Weight.Bold, Color = Ink.Second, Align = Align.Right, Pivot = new(1, 0.5f), X = RowWidth / 2 - 200 };
    private readonly Node objSelected = new("objSelected") { X = RowWidth / 2 - 98, Children = { new Sprite("icon/check") { Size = new(34, 34), X = -44 }, new Label(LocalizingManager.GetStr("avatar_worn")) { FontSize = 18, Weight = Weight.Bold, Color = Ramp.Jade.Tint, X = 14 } } };
    private readonly GameButton btnApply;
    private string _avatarkey = "";
    private P_Avatar _data = new();

    public myAvatarItem()
    {
        Size = new(RowWidth, 96);
        Add(new Sprite("board") { Size = new(RowWidth, 94) });
        Children.Add([imgAvatar, lbName, lbRemainTime, objSelected]);
        btnApply = Add(new GameButton("jade", LocalizingManager.GetStr("avatar_wear"), new(136, 54), onClickApply) { Name = "btnApply", X = RowWidth / 2 - 92 });
    }

    /// <summary>It never runs out.</summary>
    public static bool IsEndless(P_Avatar avatar) => avatar.leftSec is -1 or long.MaxValue;

    public void Init(string id_avatar, P_Avatar avatar)
    {
        (_avatarkey, _data) = (id_avatar, avatar);
        imgAvatar.Picture = "avatar/" + id_avatar;
        lbName.Text = AvatarData.GetTableRow(id_avatar)?.NAME ?? id_avatar;
        bool worn = WebServerData.GetInstance().settingData.avatar == id_avatar;
        (objSelected.Active, btnApply.Active) = (worn, !worn);
        ShowTime();
    }

    protected override void OnShow() => Run(onTime());

    private IEnumerator<Wait> onTime()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            ShowTime();
            if (!IsEndless(_data)) WebServerData.GetInstance().avatarData.CheckTimeout(_avatarkey);
        }
    }

    private void ShowTime()
    {
        var left = WebServerData.GetInstance().avatarData.GetTimeSpan(_avatarkey);
        lbRemainTime.Text = IsEndless(_data) ? LocalizingManager.GetStr("unlimit") : left <= TimeSpan.Zero ? LocalizingManager.GetStr("avatar_expired") : StringUtil.GetTimeShortString(left);
    }

    private void onClickApply()
    {
        if (WebServerManager.GetInstance().SendChangeSettingAvatar(_avatarkey) is not { } request) return;
        request.OnComplete += _ =>
        {
            string name = AvatarData.GetTableRow(WebServerData.GetInstance().settingData.avatar)?.NAME ?? "";
            PopToast.Create(StringUtilKR.ReplaceJosa(LocalizingManager.GetStr("change_avatar_msg", name)));
        };
    }
}
