/*
 * Works out its parts of a message anew from the room's current state on each read, handing itself
 * to Describe for every seated player.
 */
namespace Server;

/// <summary>One receiver's copy of a message from a room.</summary>
internal sealed class RoomTelling(Room room) : Telling
{
    public override PlayerInfo[] Players => [.. room.Seated.Select(player => room.Describe(player, this))];

    public override WinHandInfo[] WinHandRates => room.Records.WinHandRates;

    /// <summary>
    /// Between hands the dealer has no hand, so the pot is told as 0.
    /// </summary>
    public override GS2C_NOTI_CHANGE_INFO Change => new()
    {
        Time = Time,
        GameStep = room.Dealer.Step,
        PotMoney = room.Dealer.Hand?.Pot ?? 0,
        BossId = room.Dealer.Boss?.Id,
        LoungeGameRoomHostId = room.Host?.Id,
        LoungeGameSpectatorCount = room.Watchers.Count(),
        LoungeGameWaitingPlayers = [.. room.Waiting.Select(player => player.Id)],
    };
}
