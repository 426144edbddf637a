using Client.Lobby;
using Client.Net;
using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>The card of a Baccarat channel, with a button that leads to its rooms.</summary>
public sealed class BtnChannelBaccarat : BtnChannel
{
    public BtnChannelBaccarat(string channel, Action<string> onSelect)
        : base(channel, isGroup: false, onSelect)
    {
        Add(new GameButton("navy", LocalizingManager.GetStr("baccarat_room_list"), new(118, 34), ShowList)
        {
            Name = "btn_showList",
            Y = -138,
            Active = !ChannelData.GetInstance().IsCoin(channel),
        });
    }

    private void ShowList() => WebServerManager.GetInstance().EnterGame(str_channel, str_room_idx: "ROOMLIST");
}
