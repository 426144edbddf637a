/*
 * Shows a crown at the seats whose players have jackpot money when a hand ends. Init and Reset are
 * static and raise one shared signal, on which each icon looks for its own screen seat among the
 * players.
 */
using Client.Net;
using Client.Ui;

namespace Client.Tables.Classic;

/// <summary>Crowns a seat whose player has won of the jackpot.</summary>
public sealed class IconJackpot : Sprite
{
    /// <param name="tableIdx">The screen seat.</param>
    public IconJackpot(int tableIdx)
        : base("icon/crown")
    {
        Name = "iconJackpot";
        Size = new(30, 30);
        Active = false;
        Add(Sparkles.Glitter(Size, 8));
        var table = GameServerData.GetInstance();
        ListenAlways(OnInit, players =>
            Active = players.Any(player => player.JackpotMoney > 0 && table.PlayerInfoToIndex(player) == tableIdx));
    }

    private static Signal<PlayerInfo[]> OnInit => App.Current.SignalOf<IconJackpot, PlayerInfo[]>();

    public static void Init(GS2C_NOTI_GAME_END resp) => OnInit.Raise(resp.PlayerInfos);

    /// <summary>
    /// An empty list matches no seat, so all the crowns go out.
    /// </summary>
    public static void Reset() => OnInit.Raise([]);
}
