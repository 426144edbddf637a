using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>
/// What the events' popups share: the event's picture on the left, room on the right, and its rules behind a button. It follows the event's
/// record while it is open.
/// </summary>
public abstract class EventPopup : PopupBase
{
    /// <summary>The room on the right.</summary>
    protected const float RoomWidth = 500, RoomHeight = 408;

    private static readonly Vector2 PictureSize = new(300, RoomHeight);

    private readonly PopupFrame frame;
    private readonly ImageLoader imageLoader = new() { Name = "imageLoader", Room = PictureSize, X = -257 };
    private readonly WaitingFlower loading = new() { X = -257, Active = false };
    private readonly SoundButton btnTip;
    private readonly Label closed = new(LocalizingManager.GetStr("event_closed"))
    {
        FontSize = 20, Weight = Weight.Bold, Color = Ink.Second,
    };
    private string image = "";

    protected EventPopup()
    {
        frame = Body.Add(new PopupFrame(new(862, 502), " ", Close));
        btnTip = frame.Add(new SoundButton("icon/help")
        {
            Name = "btnTip", Size = new(36, 36), TouchMargin = 6, Position = new(-396, 224), Clicked = ShowRules,
        });
        var middle = frame.Add(new Node("middle") { Y = frame.MiddleY });
        middle.Children.Add([imageLoader, loading, Room, closed]);
        imageLoader.OnComplete = () => loading.Active = false;
        // The rewards can be taken without their picture; it is asked for again next time.
        imageLoader.OnFail = () =>
        {
            loading.Active = false;
            image = "";
        };
        Listen(WebServerData.GetInstance().eventDatas.OnChange, Init);
    }

    /// <summary>Everything beside the picture; counted from the upper left corner, y down, with <see cref="Placing"/>.</summary>
    protected Node Room { get; } = new("room") { Position = new(-89, RoomHeight / 2) };

    protected abstract string EventId { get; }

    protected abstract P_Event? Record { get; }

    private string Notice => Record?.GetValueOrDefault("NOTICE") ?? "";

    protected static WebServerData Data => WebServerData.GetInstance();

    protected override void OnShow()
    {
        base.OnShow();
        Init();
    }

    /// <summary>Shows the record as it is now.</summary>
    protected void Init()
    {
        if (EventId.Length == 0) return;
        frame.Caption = LocalizingManager.GetStr("event_title_" + EventId);
        btnTip.Active = Notice.Length > 0;
        Room.Active = imageLoader.Active = Record != null;
        closed.Active = Record == null;
        if (Record != null) Display(Record);
    }

    /// <summary>Writes what the record says into the room on the right.</summary>
    protected abstract void Display(P_Event record);

    protected void ShowImage(string url)
    {
        if (image == url) return;
        image = url;
        loading.Active = true;
        imageLoader.Load(url);
    }

    private void ShowRules() => PopEventCaution.Create(Notice);
}
