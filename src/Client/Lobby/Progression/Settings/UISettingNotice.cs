/*
 * Offers two switches, for notices and for notices at night, both kept per user. After either is
 * pressed, Change lets PopAgree settle the pair, stores the result and tells the server.
 */
using Client.Account;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>What the game may tell the player while he is away. News at night needs news at all.</summary>
public sealed class UISettingNotice : Node
{
    private readonly SettingItemPush push = new("LOCAL_PUSH", "lobby_setting_push"),
        nightPush = new("LOCAL_NIGHT_PUSH", "lobby_setting_nightpush");

    public UISettingNotice()
    {
        Add(new SettingCard(0, 2, "lobby_setting_push", new Sprite("icon/bell") { Size = new(104, 104) }) { Name = "Push" }).Choice(push);
        Add(new SettingCard(1, 2, "lobby_setting_nightpush", new Sprite("icon/moon") { Size = new(104, 104) }) { Name = "NightPush" })
            .Choice(nightPush);
        // OnChoose runs after the new place is stored, so the earlier state of the pressed switch
        // is the opposite of what it reads now.
        push.OnChoose = () => Change(!IsOn(push), IsOn(nightPush));
        nightPush.OnChoose = () => Change(IsOn(push), !IsOn(nightPush));
    }

    private static bool IsOn(SettingItem item) => item.GetIndex() == 1;

    private void Change(bool before, bool nightBefore)
    {
        var (now, night) = PopAgree.ChangePushOptions(before, nightBefore, IsOn(push), IsOn(nightPush));
        // SetIndex does not run OnChoose, so writing back cannot start Change again. Both are
        // stored before the settings are sent.
        push.SetIndex(now ? 1 : 0);
        nightPush.SetIndex(night ? 1 : 0);
        WebServerManager.GetInstance().SendChangeSettingPush();
    }
}
