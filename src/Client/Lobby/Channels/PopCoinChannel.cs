using Client.Net;
using Client.Ui;

namespace Client.Lobby;

/// <summary>The rooms of a card game in which coins are played for.</summary>
[Popup("pop_coinChannel")]
public sealed class PopCoinChannel : PopupBase
{
    private const float CardWidth = 150, Gap = 16;

    private readonly PopupFrame frame;
    private readonly Grid grid = new() { Name = "grid", Gap = new(Gap, 0), Y = PopupFrame.TitleHeight / -2 };

    public PopCoinChannel()
    {
        frame = Body.Add(new PopupFrame(new(480, 412), " ", Close));
        frame.Add(grid);
    }

    /// <summary>Raised with the channel that the player wants to enter.</summary>
    public static Signal<string> OnEnter => App.Current.SignalOf<PopCoinChannel, string>();

    /// <summary>Shows the coin rooms of this channel's game.</summary>
    public void SetChannel(string channel)
    {
        var channels = ChannelData.GetInstance();
        var gameType = channels.GetGameType(channel);
        frame.Caption = channels.GetData(channel)?.TXT ?? "";
        grid.Clear();
        foreach (var id in channels.dic.Keys.Where(id => channels.GetGameType(id) == gameType && channels.IsCoin(id)
            && !channels.IsVS(id)))
        {
            var card = grid.Add(new BtnChannel(id, false, OnEnter.Raise) { Name = id });
            card.Title = $"{card.Title} {grid.Children.Count}";
        }
        frame.Size = new(Math.Max(380, grid.Children.Count * (CardWidth + Gap) + 48), 412);
    }
}
