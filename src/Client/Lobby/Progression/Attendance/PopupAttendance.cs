using System.Globalization;
using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>The daily attendance: what each day of the month gives, and how many days the player came in a row.</summary>
[Popup("pop_attend")]
public sealed class PopupAttendance : AttendancePopup
{
    private const int Streak = 5;

    private readonly Label lbCurrContinue = new()
    {
        Name = "val", FontSize = 40, Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Y = 44,
    };
    private readonly Label lbTimes = new(LocalizingManager.GetStr("attendance_times"))
    {
        Name = "Label", FontSize = 18, Weight = Weight.Bold, Y = 38,
    };
    private readonly Sprite[] progress = new Sprite[Streak];

    public PopupAttendance()
        : base("ATD_OPEN", "attendance_success")
    {
        Side.Add(new Label(LocalizingManager.GetStr("attendance_title"))
        {
            Name = "title", FontSize = 22, Weight = Weight.Display, Align = Align.Left, Pivot = new(0, 0.5f),
            Position = new(-SideWidth / 2 + 18, 162), Order = 1, Shadow = Ramp.Sky.Ink.WithAlpha(0.6f), LineSpacing = 0.85f,
        });
        var panel = Side.Add(new Sprite("row") { Name = "progress", Size = new(SideWidth, 184), Y = 10 });
        panel.Add(new Label(LocalizingManager.GetStr("attendance_notice1"))
        {
            Name = "notice1", FontSize = 15, Color = Ink.Second, Y = 74,
        });
        panel.Add(lbCurrContinue);
        panel.Add(lbTimes);
        for (var i = 0; i < Streak; i++)
            progress[i] = panel.Add(new Sprite { Name = $"day{i + 1}", Size = new(36, 36), Position = new((i - 2) * 44, -18) });
        panel.Add(new Label(LocalizingManager.GetStr("attendance_notice2"))
        {
            Name = "notice2", FontSize = 13, Color = Ink.Hint, Y = -64, Size = new(SideWidth - 24, 20), Fit = true,
        });
        Side.Add(new Sprite("popup/gift") { Size = new Vector2(240, 208) * 0.66f, Y = -156 });
    }

    public static bool CheckOpen => Waits(Data, "REWARDS", "DAYS", "FEVER");

    protected override P_Event? Record => Data;

    private static P_Event? Data => WebServerData.GetInstance().eventDatas.attenance;

    public static PopupAttendance Create(Action? OnComplete = null) => Create<PopupAttendance>(OnComplete);

    protected override (string? Image, int Label, int Fever) Display(P_Event record)
    {
        var fever = Number(record, "FEVER");
        lbCurrContinue.Text = fever.ToString(CultureInfo.InvariantCulture);
        lbTimes.X = fever < 10 ? 25 : 50;
        lbCurrContinue.X = lbTimes.X - 13 - lbCurrContinue.Width / 2;
        for (var i = 0; i < Streak; i++) progress[i].Picture = i < fever ? "common/star" : "common/star-off";
        return (LocalizingManager.GetStr("attendance_url"), 1, fever);
    }
}
