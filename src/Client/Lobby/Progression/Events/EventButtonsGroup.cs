namespace Client;

/// <summary>The lobby's buttons of offers and events that are open right now, one below the other. More than fit are scrolled.</summary>
public sealed class EventButtonsGroup : ScrollArea
{
    /// <summary>From one button at the lobby's side to the next.</summary>
    public const float Step = 75;

    private const float Width0 = 88;

    // The offers come first: they end within hours, and only three buttons are seen at once.
    private readonly EventButtonBase[] lstButton =
    [
        .. BtnLobbyOffers.OfAllKinds(),
        new EventButton("btn_piggy", "icon/piggy", Consts.EVT_PIGGYBANK, events => events.CheckOpenPiggy),
        new EventButton("btn_levelup", "icon/lightning", Consts.EVT_REWARDLEVELUP, events => events.CheckOpenLevelup),
        new EventButton("btn_tendayattend", "icon/event", Consts.EVT_REWARD10DAYS, events => events.CheckOpenTenDays),
    ];

    public EventButtonsGroup()
    {
        Name = nameof(EventButtonsGroup);
        Size = new(Width0, 3 * Step + 2);
        foreach (var button in lstButton) Body.Add(button);
        Listen(Events.OnChange, Refresh);
        Listen(WebServerData.GetInstance().shopDatas.OnChange, Refresh);
        Listen(SavePopupManager.GetInstance().OnChangeSavePop, Refresh);
    }

    private static EventData Events => WebServerData.GetInstance().eventDatas;

    protected override void OnShow()
    {
        base.OnShow();
        Refresh();
    }

    private void Refresh()
    {
        float y = 2;
        foreach (var button in lstButton)
        {
            button.Init();
            if (!button.Active) continue;
            button.Corner(12, y);
            y += Step;
        }
        Length = y;
        Reset(Offset);
    }

    private sealed class EventButton : EventButtonBase
    {
        private readonly string id;
        private readonly Func<EventData, bool> isOpen;

        public EventButton(string name, string icon, string id, Func<EventData, bool> isOpen)
        {
            (this.id, this.isOpen) = (id, isOpen);
            this.AtSide(name, "lobby/tile", LocalizingManager.GetStr("lobby_" + name));
            Add(new Sprite(icon) { Name = "icon", Size = new(42, 42) });
        }

        public override void Init()
        {
            Active = isOpen(Events);
            Display();
        }

        public override void Display() => objAlert.Active = Events.GetAlert(id);

        protected override void OnClickBtn() => ServerPopupManager.GetInstance().ActionEvent(id);
    }
}
