using Client.Lobby;
using Client.Tables.Holdem;

namespace Client.Tables.Rooms;

/// <summary>The card of a Hold'em channel: a press leads straight to a table, and none plays for the jackpot.</summary>
public sealed class BtnChannelHoldem(string channel) : BtnChannel(channel, false, HoldemGameManager.SendHoldemFastIngame)
{
    public override void Display()
    {
        base.Display();
        spr_jackpot.Active = false;
    }
}
