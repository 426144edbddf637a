/*
 * Writes two lines about the running table from shared channel, lounge and table data. Display
 * rebuilds both when the node is shown and on four table signals, so it keeps no state of its own.
 */
using Client.Net;
using Client.Ui;

namespace Client.Tables;

/// <summary>What is played here: the channel with its rule and stake; in the lounge first of all the game and its rule.</summary>
public sealed class ViewRoomInfoMini : Node
{
    private readonly Label tf_game = new()
    {
        Name = "tf_game", FontSize = 17, Weight = Weight.Bold, Shadow = Color.Hex("#05051C").WithAlpha(0.6f), Pivot = new(0, 0.5f),
    };
    private readonly Label tf = new()
    {
        Name = "tf", FontSize = 13, Weight = Weight.Medium, Color = Ink.Second, Pivot = new(0, 0.5f), Y = -19,
    };

    public ViewRoomInfoMini()
    {
        Name = "viewRoomInfo";
        Add(tf_game);
        Add(tf);
        var table = GameServerData.GetInstance();
        Listen(table.OnChangeGameType, Display);
        Listen(table.OnChangeRoomIDX, Display);
        Listen(table.OnChangeBlindBet, Display);
        Listen(table.OnHoldemRule, Display);
    }

    protected override void OnShow() => Display();

    private void Display()
    {
        // Outside the lounge the channel name stands on top and the room info below. In the lounge
        // the name moves to the lower line, before the stake. Without a current channel the name
        // is empty.
        var channels = ChannelData.GetInstance();
        var name = channels.Current?.TXT ?? "";
        (tf_game.Text, tf.Text) = LoungeGameManager.GetInstance().ingameLounge
            ? (channels.GetGameInfoString(""), $"{name} / {channels.GetStakeString("")}")
            : (name, channels.GetRoomInfoString(""));
    }
}
