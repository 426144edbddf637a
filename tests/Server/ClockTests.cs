/*
 * Moves the clock of a House forward or back with Skip, lets the server note things under the
 * wrong time, then undoes the move and checks that those notes neither block nor spoil what
 * follows. House starts at 08:00 UTC, and the expected hours and days below are counted from
 * there.
 */
using Server;
using static Tests.House;

namespace Tests;

/// <summary>The server's clock was ahead for a visit and is right again: by nine hours, as on a computer with two systems, or by a year.</summary>
public sealed class ClockTests
{
    [Theory]
    [InlineData(9 * Hour)]
    [InlineData(365 * Day)]
    public async Task WhatItHasNotedIsOver(long ahead)
    {
        using var house = new House(options => options with { Company = true });
        var ticket = new ToS_LOTTERYTICKET { type = "LOBBY" };
        var table = new ToS_ENTER_GAME { type = "CHANNEL", data = "CPPVS" };
        var tries = new Tries(house.Server.Context, "somebody");
        house.Skip(ahead);
        house.Lobby();
        house.Get(ticket);
        house[Asset.Chip] = 200_000_000_000;
        // With nine hours ahead this loss is noted at 17:00 of the same date, with a year ahead on
        // another date.
        house.Round(Asset.Chip, 101_000_000_000, 0);
        for (var i = 0; i < 5; i++) await tries.Refusal(() => false, "wrong", House.Caller());
        house.Run(Minute);
        house.Skip(-ahead);

        house.Get(ticket);
        Assert.Null(await tries.Refusal(() => true, "wrong", House.Caller()));
        // A round of another year is none of today, neither for a mission nor for the loss limit.
        var today = ahead < Day;
        Assert.Equal(today ? 1 : 0, house.Lobby().C_MissionData!["MSD02"].prog);
        // Send fits here because an error is one of the expected replies, while Get is typed to
        // the reply of its request.
        Assert.Equal(today, house.Send(table) is ToC_ERROR);
        // This leads to about 14:01, still before the 17:00 at which the nine-hour case noted its
        // loss, yet entering must work.
        house.Skip(6 * Hour);
        house.Get(table);

        house.Run(Minute);
        var wins = house.Server.Context.Jackpot.Count;
        // From about 14:02 this crosses midnight to 01:02 of the next day.
        house.Skip(11 * Hour);
        house.Run(Minute);
        Assert.True(house.Server.Context.Jackpot.Count > wins);
    }

    [Fact]
    public void WhatItHasEndedComesBack()
    {
        using var house = new House();
        house.Accounts.Commit(ledger =>
            Reward.GiveDrawn(new(house.Player.Id, ledger), "MEMBERSHIP:GOLD*30,AVATAR:AVT03*7,GIRLCHAR:GCR02*3", "test"));
        (string?, int, int, int) Owned()
        {
            var lobby = house.Lobby();
            var mails = house.Get(new ToS_MESSAGE_DATA()).messages!.Count;
            return (lobby.C_MembershipPlan!.type, lobby.C_AvatarData!.Count, lobby.C_GirlCharData!.Count, mails);
        }
        var before = Owned();
        house.Skip(365 * Day);
        // Owned asks the server while the rewards have run out, so this look must not delete them:
        // the last comparison expects everything back.
        Assert.Equal(("NONE", 0, 1, before.Item4 - 2), Owned());
        house.Skip(-365 * Day);
        Assert.Equal(before, Owned());
    }

    [Theory]
    [InlineData(-365)]
    [InlineData(2)]
    [InlineData(31)]
    [InlineData(365)]
    [InlineData(365, 335)]
    public void VisitsOnWrongDaysLeaveTheCampaignOfAttendanceWhole(params int[] ahead)
    {
        using var house = new House();
        (long Day, long LeftSec) Visit(int days)
        {
            house.Skip(days * Day);
            var campaign = house.Lobby().C_EventData![Consts.EVT_SPECIALREWARD];
            return (long.Parse(campaign["DAYS"]), long.Parse(campaign["LEFTSEC"]));
        }
        for (var day = 1; day <= 13; day++) Visit(1);
        foreach (var days in ahead)
        {
            // The wrong visit is undone before the next, so 365 and 335 both count from day 13.
            Assert.Equal(1, Visit(days).Day);
            house.Skip(-days * Day);
        }
        // At 08:00 on day 13, 16 hours to midnight and the whole of day 14 make 40; a day later 16
        // remain.
        Assert.Equal((13, 40 * Hour), Visit(0));
        Assert.Equal((14, 16 * Hour), Visit(1));
    }
}
