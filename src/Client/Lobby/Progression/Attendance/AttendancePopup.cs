using System.Globalization;
using System.Numerics;
using Client.Lobby.Shop;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>
/// What both attendance popups share: the calendar on the right, the story on the left. It follows the event's record while it is open.
/// </summary>
public abstract class AttendancePopup : PopupBase
{
    protected const float SideWidth = 264;

    private readonly string prefs, log;
    private readonly ImageLoader bgTitle = new() { Name = "bgTitle", Room = new(SideWidth, 90), Y = 162 };
    private readonly AttendCalendar calendar;

    /// <param name="prefs">Notes the day of the last opening.</param>
    /// <param name="log">Told when it closes.</param>
    protected AttendancePopup(string prefs, string log)
    {
        this.prefs = prefs;
        this.log = log;
        var frame = Body.Add(new PopupFrame(new(866, 536), LocalizingManager.GetStr("attendance_reward_info"), Close));
        Side = frame.Add(new Node("side") { Position = new(-277, -27) });
        Side.Add(bgTitle);
        calendar = frame.Add(new AttendCalendar(4, TakeGift) { Position = new(141, -27) });
        frame.Add(new ScrollThumb(calendar, -6));
        Listen(WebServerData.GetInstance().eventDatas.OnChange, Refill);
    }

    /// <summary>Below the title picture; its origin is the middle.</summary>
    protected Node Side { get; }

    protected abstract P_Event? Record { get; }

    /// <summary>Shows what the record says before anyone sees it, so that its pictures are asked for.</summary>
    internal void Prepare()
    {
        if (Record is { } record) Show(record);
    }

    /// <summary>Scrolls as if it were another day.</summary>
    public void Test(int day) => calendar.SetScroll(day - 1);

    public override void Close()
    {
        base.Close();
        // Whoever told that it has news looks again.
        WebServerData.GetInstance().eventDatas.OnChange.Raise();
        LogManager.GetInstance().Log(log);
    }

    protected override void OnShow()
    {
        base.OnShow();
        App.Prefs.SetToday(prefs, App.Clock.Now);
        Refill();
    }

    protected override void OnHide()
    {
        base.OnHide();
        // Who does not wait for the stamp has his gift all the same.
        Record?.Remove("GIFT");
    }

    /// <summary>The event wants to be seen at the entry to the lobby, and its record has all that is needed.</summary>
    protected static bool Waits(P_Event? record, params ReadOnlySpan<string> needed)
    {
        foreach (var key in needed)
            if (record?.ContainsKey(key) != true) return false;
        return record?.GetValueOrDefault("POPUP") == "Y";
    }

    protected static T Create<T>(Action? OnComplete) where T : AttendancePopup
    {
        var popup = PopupManager.GetInstance().Open<T>();
        popup.OnPopupClose += OnComplete;
        return popup;
    }

    /// <summary>Shows what the record says beside the calendar.</summary>
    /// <returns>The title picture, the letters before the number of a day, and the days in a row.</returns>
    protected abstract (string? Image, int Label, int Fever) Display(P_Event record);

    protected static int Number(P_Event record, string key) =>
        int.TryParse(record.GetValueOrDefault(key), CultureInfo.InvariantCulture, out var number) ? number : 0;

    private void TakeGift(Vector2 from)
    {
        if (Record?.Remove("GIFT", out var gift) == true) RewardFlight.Start([gift], from);
    }

    private void Refill()
    {
        if (Record is not { } record) return;
        Show(record);
        if (record.GetValueOrDefault("POPUP") != "Y") return;
        record["POPUP"] = "N";
        // The badge of the lobby's button goes out.
        WebServerData.GetInstance().eventDatas.OnChange.Raise();
    }

    private void Show(P_Event record)
    {
        var (image, label, fever) = Display(record);
        if (record.GetValueOrDefault("REWARDS") is { Length: > 0 } rewards) calendar.Show(rewards, label, Number(record, "DAYS"), fever);
        if (!string.IsNullOrEmpty(image)) bgTitle.Load(image);
    }
}
