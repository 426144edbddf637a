using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>Leads to an event's popup while the event is open, and tells when a reward waits there.</summary>
public abstract class BtnOpenEvent : EventButtonBase
{
    private readonly string id;
    private readonly Func<bool> isOpen;

    protected BtnOpenEvent(string name, string icon, string id, Func<bool> isOpen)
    {
        this.id = id;
        this.isOpen = isOpen;
        this.AtSide(name, "lobby/tile", LocalizingManager.GetStr("lobby_" + name));
        Add(new Sprite(icon) { Name = "icon", Size = new(42, 42) });
    }

    protected static EventData Events => WebServerData.GetInstance().eventDatas;

    public override void Init()
    {
        Active = isOpen();
        Display();
    }

    public override void Display() => objAlert.Active = Events.GetAlert(id);

    protected override void OnClickBtn() => ServerPopupManager.GetInstance().ActionEvent(id);
}

/// <summary>The piggy bank.</summary>
public sealed class BtnPiggy() : BtnOpenEvent("btn_piggy", "icon/piggy", Consts.EVT_PIGGYBANK, () => Events.CheckOpenPiggy);

/// <summary>The package that pays at some levels.</summary>
public sealed class BtnLevelUpEvent()
    : BtnOpenEvent("btn_levelup", "icon/lightning", Consts.EVT_REWARDLEVELUP, () => Events.CheckOpenLevelup);

/// <summary>The package that pays on ten days.</summary>
public sealed class BtnTenDaysAttend()
    : BtnOpenEvent("btn_tendayattend", "icon/event", Consts.EVT_REWARD10DAYS, () => Events.CheckOpenTenDays);
