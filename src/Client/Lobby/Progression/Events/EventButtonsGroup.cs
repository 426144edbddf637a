using System.Numerics;
using Client.Lobby.Shop;
using Client.Net;

namespace Client.Lobby.Progression;

/// <summary>The lobby's row of events and offers that are open right now. More than fit are scrolled.</summary>
public sealed class EventButtonsGroup : Node
{
    private const float Shrink = 0.88f, ButtonWidth = 76, Rim = 4;

    private static readonly Vector2 Tray = new(308, 80);

    // The room that each button takes before the next one.
    private static readonly float[] Widths = [88, 89, 93, 101, 98, 98, 0];

    private readonly Sprite tray = new("row") { Size = Tray };
    private readonly ScrollArea scrollView = new(horizontal: true) { Name = "scrollView", Scale = new(Shrink) };
    private readonly Node normalBtns = new("normalBtns");
    private readonly EventButtonBase[] lstButton =
        [new BtnPiggy(), new BtnLevelUpEvent(), new BtnTenDaysAttend(), .. BtnLobbyOffers.OfAllKinds()];

    public EventButtonsGroup()
    {
        Name = nameof(EventButtonsGroup);
        Size = Tray;
        scrollView.Size = new Vector2(Tray.X - Rim, Tray.Y + 2 * Rim) / Shrink;
        Children.Add([tray, scrollView]);
        scrollView.Body.Add(normalBtns).Children.Add(lstButton);
        Listen(WebServerData.GetInstance().eventDatas.OnChange, Refresh);
        Listen(WebServerData.GetInstance().shopDatas.OnChange, Refresh);
        Listen(SavePopupManager.GetInstance().OnChangeSavePop, Refresh);
    }

    protected override void OnShow() => Refresh();

    private void Refresh()
    {
        float sumX = 0, length = 0;
        foreach (var (button, width) in lstButton.Zip(Widths))
        {
            button.Init();
            if (!button.Active) continue;
            button.X = sumX;
            length = sumX + ButtonWidth;
            sumX += width;
        }
        tray.Active = length > 0;
        normalBtns.Position = new((Math.Max(0, scrollView.Size.X - length) + ButtonWidth) / 2, -42);
        if (scrollView.Length == length) return;
        // The offers stand last and end within hours: they are what is seen of a long row.
        scrollView.Length = length;
        scrollView.Reset(scrollView.MaxOffset);
    }
}
