namespace Client;

/// <summary>The lobby's buttons of events that are open right now, one below the other; closed ones take no room. More than fit are scrolled.</summary>
public sealed class EventButtonsGroup : ScrollArea
{
    /// <summary>From one button at the lobby's side to the next.</summary>
    public const float Step = 75;

    private const float Width0 = 88;

    private static readonly (string Name, string Icon, string Event, Func<EventData, bool> Open)[] Events =
    [
        ("btn_piggy", "icon/piggy", Consts.EVT_PIGGYBANK, events => events.CheckOpenPiggy),
        ("btn_levelup", "icon/lightning", Consts.EVT_REWARDLEVELUP, events => events.CheckOpenLevelup),
        ("btn_tendayattend", "icon/event", Consts.EVT_REWARD10DAYS, events => events.CheckOpenTenDays),
    ];

    private readonly BtnLobbyAlertBase[] buttons;

    public EventButtonsGroup()
    {
        Name = nameof(EventButtonsGroup);
        Size = new(Width0, 3 * Step + 2);
        var data = WebServerData.GetInstance();
        buttons = [.. Events.Select(shown =>
        {
            var button = new BtnLobbyAlertBase("", () => data.eventDatas.GetAlert(shown.Event), data.eventDatas.OnChange)
                .AtSide(shown.Name, "lobby/tile", LocalizingManager.GetStr("lobby_" + shown.Name));
            button.Add(new Sprite(shown.Icon) { Name = "icon", Size = new(42, 42) });
            button.Clicked = () => ServerPopupManager.GetInstance().ActionEvent(shown.Event);
            return Body.Add(button);
        })];
        Listen(data.eventDatas.OnChange, Refresh);
        Listen(data.shopDatas.OnChange, Refresh);
    }

    protected override void OnShow()
    {
        base.OnShow();
        Refresh();
    }

    private void Refresh()
    {
        var events = WebServerData.GetInstance().eventDatas;
        float y = 2;
        foreach (var (button, shown) in buttons.Zip(Events))
        {
            button.Active = shown.Open(events);
            if (!button.Active) continue;
            button.Corner(12, y);
            y += Step;
        }
        Length = y;
        Reset(Offset);
    }
}
