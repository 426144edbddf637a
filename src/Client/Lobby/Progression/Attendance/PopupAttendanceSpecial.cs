using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>The special attendance: a campaign of some weeks with larger rewards.</summary>
[Popup("pop_attendSpecial")]
public sealed class PopupAttendanceSpecial : AttendancePopup
{
    private readonly Label lbHello = new()
    {
        Name = "hello", FontSize = 16, Weight = Weight.Bold, Wrap = true, Width = SideWidth - 16, Y = 76,
    };
    private readonly Label lbRemainTime = new() { Name = "remainTime", FontSize = 18, Weight = Weight.Bold, X = 16 };

    public PopupAttendanceSpecial()
        : base("ATD_SP_OPEN", "attendance_p_success")
    {
        Side.Add(lbHello);
        Side.Add(new Sprite("well")
        {
            Size = new(200, 38), Y = 20, Children = { new Sprite("icon/clock") { Size = new(28, 28), X = -76 }, lbRemainTime },
        });
        Side.Add(new Sprite("popup/chest") { Y = -116 });
    }

    public static bool CheckOpen => Waits(Data, "REWARDS", "DAYS", "LEFTSEC") && Left > TimeSpan.Zero;

    protected override P_Event? Record => Data;

    private static P_Event? Data => WebServerData.GetInstance().eventDatas.evt_SpecialAttend;

    private static TimeSpan Left => WebServerData.GetInstance().eventDatas.TimeLeft(Consts.EVT_SPECIALREWARD);

    public static PopupAttendanceSpecial Create(Action? OnComplete = null) => Create<PopupAttendanceSpecial>(OnComplete);

    protected override (string? Image, int Label, int Fever) Display(P_Event record)
    {
        lbHello.Text = LocalizingManager.GetStr("special_attend_info_txt", Markup.Escape(WebServerData.GetInstance().settingData.nickname));
        lbRemainTime.Text = StringUtil.GetTimeShortString(Left);
        return (record.GetValueOrDefault("IMAGE"), 4, 0);
    }
}
