using System.Collections.Concurrent;

namespace Server;

/// <summary>
/// The machines as the development harness asks for them: plain form posts to game/MACHINE/COMMAND/PLAYER. The harness counts its own
/// credit, so nothing is charged or paid, and where a player stands is forgotten with the server.
/// </summary>
internal sealed class DevelopmentSlots(SlotMachines machines, Random chance, Action<string> log)
{
    private sealed class Seat
    {
        public SlotProgress Progress = new();
        public SlotForce? Force;
    }

    private readonly ConcurrentDictionary<(string Machine, string Player), Seat> seats = [];

    /// <summary>The rules for "info", a round for "spin", null for anything that the machine doesn't have.</summary>
    public string? Answer(string[] path, string data)
    {
        if (path is not [var id, var command, var player] || machines.Find(id) is not { } machine)
            return null;
        var seat = seats.GetOrAdd((id, player), _ => new());
        lock (chance)
            return command switch
            {
                "info" => SlotJson.Write(machine.Rules(seat.Progress)),
                "spin" => Spin(machine, seat, SlotJson.Read<CheatSpinData>(data)),
                _ => null,
            };
    }

    private string? Spin(SlotMachine machine, Seat seat, CheatSpinData request)
    {
        var price = request.buyFreeSpins;
        var method = request.buyFreeSpinsMethod ?? 0;
        if (machine.Read(seat.Progress, request.betPerLine, price, method, request.intParams ?? []) is not { } order)
            return null;
        if (SlotForce.Forces(request.cheatKey))
            seat.Force = new(request.cheatKey!, log);
        var round = machine.Play(seat.Progress, order, new(chance, seat.Force is { IsSpent: false } force ? force : null));
        seat.Progress = round.Progress;
        return SlotJson.Write(round.Data);
    }
}
