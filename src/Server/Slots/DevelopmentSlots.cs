using System.Collections.Concurrent;

namespace Server;

/// <summary>
/// The machines as the development harness asks for them: plain form posts to game/MACHINE/COMMAND/PLAYER. The harness counts its own
/// credit, so nothing is charged or paid, and where a player stands is forgotten with the server.
/// </summary>
internal sealed class DevelopmentSlots(SlotMachines machines, Random chance)
{
    private sealed class Seat
    {
        public SlotProgress Progress = new();
        public Queue<ForcedRound> Forced = [];
    }

    private readonly ConcurrentDictionary<(string Machine, string Player), Seat> seats = [];

    /// <summary>The rules for "info", a round for "spin", null for anything that isn't a machine's.</summary>
    public string? Answer(string[] path, string data)
    {
        if (path is not [var id, var command, var player] || machines.Find(id) is not { } machine)
            return null;
        var seat = seats.GetOrAdd((id, player), _ => new());
        lock (chance)
            return command switch
            {
                "info" => SlotJson.Write(machine.Rules(seat.Progress)),
                "spin" => SlotJson.Write(Spin(machine, seat, SlotJson.Read<CheatSpinData>(data))),
                _ => null,
            };
    }

    private SlotResultData Spin(SlotMachine machine, Seat seat, CheatSpinData request)
    {
        if (ForcedRound.Read(request.cheatKey, machine.Theme) is { Count: > 0 } rounds)
            seat.Forced = rounds;
        seat.Forced.TryDequeue(out var force);
        var round = machine.Play(seat.Progress, new(request.betPerLine, request.buyFreeSpins != 0, request.intParams ?? []), new(chance, force));
        seat.Progress = round.Progress;
        return round.Data;
    }
}
