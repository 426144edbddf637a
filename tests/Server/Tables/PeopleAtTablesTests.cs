/*
 * Lets six people loose on tables of one channel for 1500 random steps and checks that money is
 * neither made nor lost. Total is taken before the first room opens and again when the last hand
 * is over; in between, each step lets time run and then has one person enter, hang up or ask for
 * something. Unless he has only just entered, his own picture of the seats must then match the
 * server's. The seeds are fixed, so a failing run can be repeated.
 */
using Server;

namespace Tests;

public class PeopleAtTablesTests
{
    [Theory]
    [InlineData("CPP10K", "")]
    [InlineData("CBD10K", "")]
    [InlineData("CBD1M", "")]
    [InlineData("COB10", "FY")]
    [InlineData("CHD10", "N")]
    [InlineData("CHD10", "C")]
    [InlineData("CHD10", "B")]
    [InlineData("CPPFR", "")]
    [InlineData("CPPVS", "")]
    public void PeopleComeGoAndBreakOffAndEverythingAddsUp(string channelId, string options)
    {
        using var world = new TableWorld(seed: 3);
        var chance = new Random(5);
        var channel = world.Channel(channelId);
        channel.JPM = 0;
        var asset = RoomSetup.AssetOf(channel);
        var people = Enumerable.Range(0, 6).Select(i => world.Person($"person{i}", channel, chance)).ToArray();

        // Accounts count in finer units than purses, hence the division. What the crowd brought is
        // taken off again: a bot that sits down with 500 leaves the total alone as long as Brought
        // grows by 500 too.
        long Total() => people.Sum(person => world.Accounts.Balance(person.Player, asset)) / AccountPurse.UnitOf(asset)
            + world.Rooms.Rooms.SelectMany(room => room.Players).Where(player => player.IsBot).Sum(player => player.Purse.Money)
            - world.Rooms.Crowd.Brought;

        var total = Total();
        var first = world.Rooms.Open(new(channel, New: true, Options: options), standing: true);
        for (var i = 0; i < 1500; i++)
        {
            world.Run(seconds: chance.Next(1, 20));
            var person = people[chance.Next(people.Length)];
            if (!person.Connected)
            {
                if (channel.IsForFriends || chance.Next(3) == 0) person.Enter(new(channel, first.Setup.Id));
                else person.Enter(new(channel));
                continue;
            }
            ActionType[] actions =
            [
                ActionType.ExitGame, ActionType.CancelExitGame, ActionType.MoveRoom, ActionType.DecideStartGame, ActionType.PlayerSitIn,
                ActionType.PlayerSitOut,
            ];
            // 4 to 7 ask for a random action; 8 to 13 match no case, so the tables also get steps
            // in which they are left alone.
            switch (chance.Next(14))
            {
                case 0: person.HangUp(); break;
                case 1: person.Awake = !person.Awake; break;
                case 2: person.Ask(ActionType.Emotion, info: chance.Next(20)); break;
                case 3:
                    person.Ask(chance.Next(2) == 0
                    ? ActionType.KickOut
                    : ActionType.CancelKickOut, target: person.Seats.Values.ElementAtOrDefault(chance.Next(5))); break;
                case < 8: person.Ask(actions[chance.Next(actions.Length)]); break;
            }
            if (person.Connected && person.Room is { } room)
                Assert.Equal(room.Seated.Select(player => (player.Seat, player.Id)),
                    person.Seats.OrderBy(seat => seat.Key).Select(seat => (seat.Key, seat.Value)));
        }
        // Stakes leave the accounts while a hand runs, so the totals can be compared only when no
        // room has one.
        foreach (var person in people.Where(person => person.Connected)) person.HangUp();
        Assert.True(world.Run(() => world.Rooms.Rooms.All(room => room.Dealer.Hand == null), seconds: 600));
        Assert.Equal(total, Total());
        // Without this a run in which hardly anybody played would pass, as its totals match
        // anyway.
        Assert.True(first.Records.Games > 50, $"{first.Records.Games} hands");
    }
}
