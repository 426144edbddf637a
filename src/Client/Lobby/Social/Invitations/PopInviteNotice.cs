/*
 * Shows an invitation to a friend's table and sends the player's answer. Create fills the notice
 * through Init and slides it down with Open; the buttons lead to Answer, directly or by way of
 * Accept and Enter. A change to a scene where invitations are not shown, or a completed entry into
 * a game, refuses it. The flag isOpend ties these paths together, so that one showing sends at
 * most one answer.
 */
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Social;

/// <summary>A friend invites the player to his table: slides down from the top and waits for an answer.</summary>
[Popup("pop_inviteNotice")]
public sealed class PopInviteNotice : PopupBase
{
    /// <summary>
    /// Resting place above the top edge: the sprite reaches from -88 to -12 inside go, so at 100 it
    /// lies 12 to 88 above the anchor.
    /// </summary>
    private const float MOVE = 100;
    private const double SlideTime = 0.5;

    private readonly Node go = new("go") { Y = MOVE };
    private readonly Label tf_msg = new()
    {
        Name = "tf_msg", FontSize = 17, Weight = Weight.Bold, Align = Align.Left, Pivot = new(0, 0.5f), Position = new(-214, 12),
        Size = new(250, 26), Fit = true,
    };
    private readonly Label tf_info = new()
    {
        Name = "tf_info", FontSize = 14, Align = Align.Left, Pivot = new(0, 0.5f), Position = new(-214, -14), Size = new(250, 22),
        Fit = true, Color = Ramp.Steel.Deep,
    };
    private readonly Sprite texture = new() { Name = "texture", Size = new(56, 56), X = -252 };
    private string player_id = "";
    private int room_idx;
    /// <summary>
    /// True from Open until Close begins, not until the slide out ends. Open, Close and Answer all
    /// test it.
    /// </summary>
    private bool isOpend;

    public PopInviteNotice()
        : base(darkens: false)
    {
        Grows = false;
        Body.Add(new Anchor(0, 1) { Name = "TC", Children = { go } });
        go.Add(new Sprite("toast:light")
        {
            Size = new(580, 76),
            Y = -50,
            Touchable = true,
            Children =
            {
                texture, tf_msg, tf_info,
                new GameButton("navy", LocalizingManager.GetStr("ui_reject"), new(96, 44), () =>
                    Answer(false)) { Name = "btn_reject", X = 118 },
                new GameButton("jade", LocalizingManager.GetStr("ui_accept"), new(96, 44), Accept) { Name = "btn_accept", X = 222 },
            },
        });
        Listen(GameSceneManager.GetInstance().OnSChangeceneName, () =>
        {
            if (!FriendCommunicationManager.IsInviteScene()) Answer(false);
        });
        // Also runs after the player accepted. Enter has closed the notice by then, so the refusal
        // below does nothing.
        Listen(WebServerManager.GetInstance().OnEnterGameComplete, () =>
        {
            CommunicationServerManager.GetInstance().SendUpdateStatus("GR");
            Answer(false);
        });
    }

    /// <summary>Raised with the room's number when the player accepts.</summary>
    public static Signal<int> OnEnter => App.Current.SignalOf<PopInviteNotice, int>();

    public static PopInviteNotice Create(string player_id, string str_channel, int room_idx, string id_avatar, string nickname)
    {
        var popup = PopupManager.GetInstance().Open<PopInviteNotice>();
        popup.Init(player_id, str_channel, room_idx, id_avatar, nickname);
        popup.Open();
        // An open question, such as a payment's, is answered first.
        PopupManager.GetInstance().Opened.OfType<PopCommon>().FirstOrDefault()?.ComeToFront();
        return popup;
    }

    /// <summary>
    /// Must come before Open: it clears isOpend, without which Open would return at once on a
    /// notice that is still showing, and the new invitation would not slide in.
    /// </summary>
    public void Init(string player_id, string str_channel, int room_idx, string id_avatar, string nickname)
    {
        this.player_id = player_id;
        this.room_idx = room_idx;
        isOpend = false;
        tf_msg.Text = LocalizingManager.GetStr("invite_msg", Markup.Escape(nickname));
        tf_info.Text = LocalizingManager.GetStr("invite_room", ChannelData.GetInstance().GetRoomInfoString(str_channel), room_idx);
        // An empty id or "0" stands for no avatar of one's own and gets the default picture.
        texture.Picture = "avatar/" + (id_avatar is "" or "0" ? AvatarData.DEFAULT_AVATAR : id_avatar);
    }

    public void Open()
    {
        if (isOpend) return;
        isOpend = true;
        go.Y = MOVE;
        go.CancelTweens();
        go.MoveYTo(-PopToast.BelowMoney, SlideTime).With(Ease.InOutCubic);
    }

    /// <summary>
    /// Sends no answer itself, so leaving by OnBack tells the server nothing. The popup is closed
    /// in the base class after the slide.
    /// </summary>
    public override void Close()
    {
        if (!isOpend) return;
        isOpend = false;
        // Jumps to the shown position first, so that closing during the slide in still begins from
        // there.
        go.Y = -PopToast.BelowMoney;
        go.CancelTweens();
        go.MoveYTo(MOVE, SlideTime).With(Ease.InOutCubic).Then(base.Close);
    }

    // It came unasked: whoever is on his way elsewhere stays on it.
    protected override void OnBack() => Close();

    // The notice may have come over a form, a purchase or a code that is shown only once.
    private void Accept()
    {
        // With an unfinished popup open, the player must confirm first. Until then nothing is sent
        // and the notice stays open.
        if (PopupManager.GetInstance().Opened.Any(popup => popup.Unfinished))
            PopCommon.Create(LocalizingManager.GetStr("info"), LocalizingManager.GetStr("invite_leave"),
                LocalizingManager.GetStr("ui_accept"), LocalizingManager.GetStr("cancel"), true).OnSubmit += Enter;
        else
            Enter();
    }

    /// <summary>
    /// The acceptance goes out before the game is entered. Otherwise the listener for the completed
    /// entry would find the notice open and refuse the invitation.
    /// </summary>
    private void Enter()
    {
        Answer(true);
        OnEnter.Raise(room_idx);
        WebServerManager.GetInstance().EnterGame("FRIEND", room_idx: room_idx);
    }

    /// <summary>
    /// Does nothing once the notice is closing, so a second press or a later scene change cannot
    /// send another answer.
    /// </summary>
    private void Answer(bool accept)
    {
        if (!isOpend) return;
        CommunicationServerManager.GetInstance().SendActionInvite(player_id, accept);
        Close();
    }
}
