/*
 * Draws one player as a row: his card, and the buttons that belong to the list he is shown in.
 * Init has to come before any press, because the handlers read the player it stores, and a later
 * Init can give the same row to somebody else. The handlers hand their action to FriendManager and
 * do nothing with the returned request; the reply changes the store, whose OnChange makes the
 * lists fill their rows again. While the row is shown, a routine checks each second whether a gift
 * can be sent.
 */
using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Social;

/// <summary>A player in one of the friends' lists, with what can be done about him there.</summary>
public sealed class SlotFriend : Node
{
    public static readonly Vector2 Measure = new(546, 96);

    private static readonly Vector2 Single = new(128, 46), Half = new(88, 46);

    private readonly ViewFriendInfo viewFriendInfo = new();
    private readonly GameButton btn_gift;
    private readonly Sprite spr_icon = new() { Name = "spr_icon", Size = new(26, 26), Position = new(-46, 2) };
    // Which buttons a list has.
    private readonly (Node Button, TYPE_STATUS[] Lists)[] actions;
    private FriendInfoData? data;

    /// <param name="hasInfo">A press on the card tells more of the player.</param>
    public SlotFriend(bool hasInfo = true)
    {
        Size = Measure;
        Add(new Sprite("board") { Size = Measure });
        Add(viewFriendInfo);
        var info = Add(new SoundButton("") { Name = "btn_info", Size = new(330, 88), X = -104, Clicked = ShowInfo, Active = hasInfo });
        info.Add(new Sprite("icon/info") { Size = new(22, 22), Position = new(-92, -25) });
        btn_gift = new GameButton("jade", "", Single, () => Act(P_SOCIAL_ACT.SENDGIFT))
        {
            Name = "btn_gift", X = 148, Label = { FontSize = 15, X = 12 },
        };
        btn_gift.Label.Size = new(86, 30);
        btn_gift.Add(spr_icon);
        // Several of these buttons take up the same room at the right, so they rely on Init to set
        // Active by list. An entry here is also what adds a button to the row.
        actions =
        [
            (btn_gift, [TYPE_STATUS.FRIEND]),
            (new SoundButton("icon/trash")
            {
                Name = "btn_del", Size = new(34, 34), X = 242, TouchMargin = 6, Clicked = AskDelete,
            }, [TYPE_STATUS.FRIEND]),
            (Text("btn_reject", "navy", "ui_reject", Half, 122, () => Act(P_SOCIAL_ACT.REFUSE)), [TYPE_STATUS.RCVDREQ]),
            (Text("btn_accept", "jade", "ui_accept", Half, 216, () => Act(P_SOCIAL_ACT.ACCEPT)), [TYPE_STATUS.RCVDREQ]),
            (Text("btn_cancel", "navy", "friend_btn_cancel", Single, 190, () => Act(P_SOCIAL_ACT.CANCEL)), [TYPE_STATUS.SENTREQ]),
            (Text("btn_invite", "jade", "friend_btn_request", Single, 190, AskRequest), [TYPE_STATUS.RECOMMEND, TYPE_STATUS.SEARCH]),
        ];
        foreach (var (button, _) in actions) Add(button);
    }

    private static FriendManager Friends => FriendManager.GetInstance();

    /// <summary>Gives the row a player, as one of a list.</summary>
    public void Init(FriendInfoData data, TYPE_STATUS list)
    {
        this.data = data;
        viewFriendInfo.Init(data);
        btn_gift.Label.Text = Friends.friendGift_text;
        spr_icon.Picture = Friends.friendGift_spriteName;
        foreach (var (button, lists) in actions) button.Active = lists.Contains(list);
        // Checked at once, or a reused row would show the former player's gift state until the
        // timer's next turn.
        CheckGift();
    }

    protected override void OnShow() => Run(GiftTimer());

    private IEnumerator<Wait> GiftTimer()
    {
        while (true)
        {
            CheckGift();
            yield return Wait.Seconds(1);
        }
    }

    private void CheckGift()
    {
        // Without a player the comparison with null is false and the button stays disabled. With
        // msgLeftSec 90, received 30 seconds ago, 60 are left; at 90 seconds it becomes enabled.
        btn_gift.Enabled = data?.GetTimeLeft() <= 0;
        spr_icon.Alpha = btn_gift.Enabled ? 1 : 0.4f;
    }

    private static GameButton Text(string name, string ramp, string text, Vector2 size, float x, Action clicked) =>
        new(ramp, LocalizingManager.GetStr(text), size, clicked) { Name = name, X = x, Label = { FontSize = 17 } };

    private void Act(string action) => Friends.FriendAction(action, data!.pid);

    private void AskRequest()
    {
        // The count is the one from the last reply that carried it, and it is 0 until the friends'
        // list has loaded.
        if (Friends.todayLeftRequestCount < 1)
            PopCommon.Create(LocalizingManager.GetStr("friend_pop_limit_request_title"),
                LocalizingManager.GetStr("friend_pop_limit_request_msg"), LocalizingManager.GetStr("btn_yes"));
        else Ask("friend_pop_request", P_SOCIAL_ACT.REQUEST);
    }

    private void AskDelete() => Ask("friend_pop_delete", P_SOCIAL_ACT.DELETE);

    private void Ask(string text, string action)
    {
        // Id and name are taken now, since the row may hold another player by the time the popup
        // is answered.
        string id = data!.pid, name = Markup.Escape(data.info.nickname ?? "");
        PopCommon.Create(LocalizingManager.GetStr(text + "_title"), LocalizingManager.GetStr(text + "_msg", name),
            LocalizingManager.GetStr("btn_yes"), LocalizingManager.GetStr("btn_no"))
            .OnSubmit += () => Friends.FriendAction(action, id);
    }

    private void ShowInfo()
    {
        // The popup's buttons follow the player's own status, not the list this row is in; a
        // status that is no TYPE_STATUS opens nothing.
        if (data is not { } shown || !Enum.TryParse(shown.info.status, out TYPE_STATUS list)) return;
        WebServerIO.GetInstance().Request(new ToS_PLAYER_INFO { type = "FRIEND", friendId = shown.pid }, true).OnComplete += reply =>
        {
            if (reply.playerInfo == null) return;
            shown.info.chip = reply.playerInfo.friendChip;
            // The row may have a new player when the reply comes. This compares references, and
            // the store makes a new object at each update, so a refreshed record of the same
            // player also counts as another.
            if (data == shown) viewFriendInfo.Init(shown);
            PopFriendInfo.Create(reply.playerInfo, shown, list);
        };
    }
}
