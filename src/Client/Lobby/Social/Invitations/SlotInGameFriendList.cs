/*
 * Shows one friend as a row with picture, name and presence, and at its right end an invite
 * button, a word or a countdown. Init fills the row from a PlayerStatusInfo and from what
 * FriendCommunicationManager holds for that player id: a refusal and the remaining wait. Invite
 * sends the request through the same manager and runs Init again on the kept data, so the row
 * follows the new state. The countdown text changes only when Init is called.
 */
using System.Globalization;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Social;

/// <summary>A friend as one sees him from a table: where he is, and what came of an invitation.</summary>
public sealed class SlotInGameFriendList : Node
{
    /// <summary>
    /// The button and tf_time share this place. That works because the button is active only in the
    /// case where the text is empty.
    /// </summary>
    private const float StateX = 122;

    // How a presence is told: its text and colour.
    private static readonly Dictionary<string, (string Text, Color Color)> Presences = new()
    {
        ["LB"] = ("presence_lobby", Ramp.Jade.Mid),
        ["GR"] = ("presence_game", Ramp.Sky.Mid),
        ["OFF"] = ("presence_off", Ink.Hint),
    };

    private readonly Sprite texture = new() { Name = "texture", Size = new(46, 46), X = -156 }, dot = new("common/disc")
    {
        Name = "viewState", Size = new(10, 10), Position = new(-117, -12),
    };
    private readonly Label tf_name = new()
    {
        Name = "tf_name", FontSize = 16, Weight = Weight.Bold, Markup = false, Fit = true, Size = new(172, 24), Align = Align.Left,
        Pivot = new(0, 0.5f), Position = new(-122, 11),
    };
    private readonly Label tf_state = new()
    {
        FontSize = 13, Weight = Weight.Medium, Color = Ink.Second, Align = Align.Left, Pivot = new(0, 0.5f), Position = new(-106, -12),
    };
    private readonly Label tf_time = new() { Name = "tf_time", FontSize = 17, Weight = Weight.Bold, X = StateX, EvenDigits = true };
    private readonly GameButton btn_invite;
    private PlayerStatusInfo data = new();

    public SlotInGameFriendList()
    {
        Size = new(376, 62);
        Add(new Sprite("row") { Size = Size });
        Children.Add([texture, dot, tf_name, tf_state, tf_time]);
        btn_invite = Add(new GameButton("jade", LocalizingManager.GetStr("ui_invite"), new(96, 42), Invite)
        {
            Name = "btn_invite",
            X = StateX
        });
    }

    private static FriendCommunicationManager Friends => FriendCommunicationManager.GetInstance();

    /// <param name="isAccept">He came to the table after an invitation.</param>
    public void Init(PlayerStatusInfo data, bool isAccept)
    {
        this.data = data;
        string id = data.PlayerId ?? "", status = data.Status ?? "";
        // This comes before GetTimeRemaining and IsReject are read, so that the rest of the method
        // works with what the manager holds after the reset.
        if (status != "LB") Friends.ResetTime(id);
        tf_name.Text = data.Nickname ?? "";
        texture.Picture = AddressableManager.ToPicture(ViewAvatarCircle.GetFile(data.Avatar));
        // An unknown or missing status gives an empty text and the hint colour, and the empty text
        // is not looked up as a key.
        var (text, color) = Presences.GetValueOrDefault(status, ("", Ink.Hint));
        tf_state.Text = text.Length == 0 ? "" : LocalizingManager.GetStr(text);
        dot.Tint = color;
        var wait = Friends.GetTimeRemaining(id);
        // These conditions mirror the order of the cases below: presence, then acceptance, refusal
        // and wait. The wait is rounded up, so 12.3 seconds read 00:13 and the last 0.2 still read
        // 00:01 while the button is hidden.
        btn_invite.Active = status == "LB" && !isAccept && !Friends.IsReject(id) && wait <= 0;
        (tf_time.Text, tf_time.Color) = status != "LB" ? ("", Ink.Hint)
            : isAccept ? (LocalizingManager.GetStr("ui_accept"), Ramp.Jade.Mid)
            : Friends.IsReject(id) ? (LocalizingManager.GetStr("ui_reject"), Ramp.Ruby.Tint)
            : wait > 0 ? (TimeSpan.FromSeconds(Math.Ceiling(wait)).ToString(@"mm\:ss", CultureInfo.InvariantCulture), Ink.Second)
            : ("", Ink.Hint);
    }

    private void Invite()
    {
        Friends.Invite(data.PlayerId ?? "");
        // Passing false loses nothing, since the button is active only after an Init with isAccept
        // false.
        Init(data, false);
    }
}
