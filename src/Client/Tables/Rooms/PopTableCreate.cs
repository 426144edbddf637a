using Client.Net;
using Client.Ui;

namespace Client.Tables.Rooms;

/// <summary>Opens a table of the player's own: its stake, its seats and its rules, one row of choices each.</summary>
public abstract class PopTableCreate : PopupBase
{
    private const float RowStep = 68, Left = -330, CaptionWidth = 90, Around = 216;

    private readonly ChoiceRow channels, players;
    private readonly List<string> list_channel_data;
    private readonly float top;
    private int rows;

    /// <param name="title">The key of the title.</param>
    /// <param name="channels">The channels to choose from.</param>
    /// <param name="seats">The numbers of seats.</param>
    /// <param name="more">Rows of choices that only this game has.</param>
    protected PopTableCreate(string title, List<TableRowChannel> channels, string[] seats, int more)
    {
        list_channel_data = channels.ConvertAll(channel => channel.ID);
        Seats = seats;
        var height = Around + (more + 2) * RowStep;
        top = height / 2 - PopupFrame.TitleHeight - 20;
        Body.Add(new PopupFrame(new(720, height), LocalizingManager.GetStr(title), Close));
        this.channels = Choices("holdem_lobby_seed", [.. channels.Select(channel => LoungeChannels.SeedText(channel))]);
        players = Choices(
            "holdem_room_make_guide_a", [.. seats.Select(count => LocalizingManager.GetStr("ingame_roominfo_format_players", count))]);
        this.channels.Choices.Changed = _ => OnChannel();
    }

    protected string[] Seats { get; }

    protected TableRowChannel? Channel => ChannelData.GetInstance().GetData(list_channel_data[channels.Index]);

    /// <summary>The chosen option letters.</summary>
    protected abstract string Options { get; }

    /// <summary>Adds a row of choices.</summary>
    protected ChoiceRow Choices(string caption, string[] texts)
    {
        var y = top - 27 - rows++ * RowStep;
        Body.Add(new Label(LocalizingManager.GetStr(caption)) { FontSize = 18, Weight = Weight.Bold })
            .Baseline(Left, -y + 6, Align.Left);
        return Body.Add(new ChoiceRow(texts, -2 * Left - CaptionWidth) { Position = new(CaptionWidth / 2, y) });
    }

    /// <summary>Adds what the player reads last, and the button.</summary>
    protected void Finish(string first)
    {
        var y = top - rows * RowStep - 20;
        Body.Add(new Label($"{LocalizingManager.GetStr(first)}\n{LocalizingManager.GetStr("lounge_room_desc2")}")
        {
            FontSize = 13.5f, Color = Ink.Hint, Y = y,
        });
        Body.Add(new GameButton("gold", LocalizingManager.GetStr("holdem_room_make_guide_setting_button"), new(220, 58), OnClickCreate)
        {
            Name = "btn_create", Y = y - 68,
        });
    }

    /// <summary>Asks the server for a table.</summary>
    /// <param name="room">The channel, "#", the seats, "!" and the option letters.</param>
    protected virtual void Send(string room) => WebServerManager.GetInstance().EnterGame("CREATE", str_room_idx: room);

    /// <summary>Another channel was chosen.</summary>
    protected virtual void OnChannel() { }

    protected override void OnShow()
    {
        base.OnShow();
        var data = ChannelData.GetInstance();
        foreach (var (place, channel) in list_channel_data.Index()) channels.Choices.Toggles[place].Enabled = data.IsActive(channel);
        channels.Index = Math.Max(0, list_channel_data.FindLastIndex(data.IsActive));
        players.Index = Seats.Length - 1;
        OnChannel();
    }

    private void OnClickCreate() => Send($"{list_channel_data[channels.Index]}#{Seats[players.Index]}!{Options}");
}
