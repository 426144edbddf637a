/*
 * Follows limits, prices, gifts and waiting times from the replies that state them to the balances
 * that must agree. Most tests create a `House`, which holds a server, one player and a clock that
 * `Skip` and `Run` move forward, so days pass without waiting. Balances are set or read through
 * its indexer, `Round` plays a bet with a given win, and `Get` and `Refused` send requests that
 * must succeed or fail. Many gifts are worked out only when a request comes, so the order of
 * lobbies and clock steps matters.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net;
using Server;
using static Tests.House;

namespace Tests;

/// <summary>What the screens say of limits, rates, times and gifts, followed to the server that keeps it.</summary>
public sealed class PromiseTests
{
    /// <summary>
    /// The most chips a player without a membership may hold; the safe has the same limit.
    /// </summary>
    private const long MostChips = 100_000_000_000;

    /// <summary>
    /// Reads one number from a list such as `COIN:5,ACCUM_RATE:0.5`: key COIN gives 5. A fraction
    /// like the 0.5 would throw.
    /// </summary>
    private static long Told(ToC_PACKETBASE reply, string kind, string key) =>
        long.Parse(StringUtil.ParseTypeValue(reply.C_PlayerData![kind])[key]);

    /// <summary>
    /// A reply without popups has a null list, which counts as empty here.
    /// </summary>
    private static IEnumerable<P_Popup> Popups(ToC_PACKETBASE reply, string type) =>
        reply.C_PopupList?.Where(popup => popup.type == type) ?? [];

    [Fact]
    public void HalfAPercentOfEveryBetInCoinsCanBeTakenFromThePassbook()
    {
        using var house = new House();
        // Amounts in coins are thousandths, so this bet is 1,000 coins and earns 5. The equal bet
        // in chips must add nothing. Of 10,000 coins, 9,000 are left after the bet and 9,005 after
        // the withdrawal.
        house.Round(Asset.Coin, 1_000_000, 0);
        house.Round(Asset.Chip, 1_000_000, 0);
        Assert.Equal("COIN:5,ACCUM_RATE:0.5", house.Lobby().C_PlayerData!["RAKEBACK"]);
        Assert.Equal(9_005, Told(house.Get(new ToS_WITHDRAW_RAKEBACK_COIN { amountWithdrawCoin = 5 }), "COIN", "GAME"));
    }

    [Fact]
    public void NothingIsSoldBeyondTheHoldingLimitAndWinsBeyondItAreNotKept()
    {
        using var house = new House();
        house[Asset.Chip] = MostChips - 1;
        var refusal = house.Refused(Order("prd_chip_1"));
        // One chip below the limit the purchase is already refused, and the 100 rubies are still
        // there.
        Assert.Equal(("MAX_ALERT", $"{MostChips - 1}", 100), (refusal.type, refusal.options!["ASSET"], house[Asset.RubyFree]));
        house.Lobby();
        // The attendance gifts find no room in the purse and wait in the inbox.
        Assert.Equal(2, house.Get(new ToS_MESSAGE_DATA()).messages!.Values.Count(mail => mail.text == "출석 선물"));

        // The first win starts below the limit and may cross it: 99,999,999,999 - 100 + 1,101 is
        // 1,000 above. The second starts above it, so the balance only returns to where it was.
        // Both together are reported once.
        house.Round(Asset.Chip, 100, 1101);
        house.Round(Asset.Chip, 100, 5000);
        Assert.Single(Popups(house.Lobby(), "MAX_ALERT"));
        Assert.Equal(MostChips + 1000, house[Asset.Chip]);
        Assert.Empty(Popups(house.Lobby(), "MAX_ALERT"));
        Assert.Equal("MAX_ALERT", house.Refused(Order("NORMAL_FREE")).type);
        // A membership can be bought even above the limit, because it raises the limit itself to
        // double.
        Assert.Equal(2 * MostChips, Told(house.Get(Order("g_ov_member_gold")), "CHIP", "MAX"));
    }

    [Fact]
    public void WhatIsWonBeyondTheHoldingLimitIsNotTakenFromWhoHasAStake()
    {
        using var house = new House();
        house.BetAtBaccarat(house.Sit(house.Player, "CHANNEL", "BCR10"), "BCR10");
        // The assignment also hands its value to `most`, the full limit of 1,000,000 coins in
        // stored units.
        var most = house[Asset.Coin] = 1_000_000 * Server.PlayerState.Coin;
        house.Round(Asset.Coin, 1000, 6000);
        // A cut could be made while any request is answered, so one is sent before the balance is
        // read. With a stake on the table, the net win of 5,000 must remain.
        house.Get(new ToS_FRIEND_INFO());
        Assert.Equal(most + 5000, house[Asset.Coin]);
    }

    [Fact]
    public void ASeatAtBaccaratIsNotKeptForeverForWhoHasLostHisLine()
    {
        using var house = new House();
        var link = house.Sit(house.Player, "CHANNEL", "BCR10");
        var room = house.BetAtBaccarat(link, "BCR10");
        var own = room.Guests.Single(guest => !guest.Player.IsBot);
        link.Dispose();
        // The server notices the lost line on its own time, so the test waits for that before it
        // checks that the seat is still held. Two minutes later the guest must be gone.
        house.Await(() => own.Player.Connection == null);
        Assert.Contains(own, room.Guests);
        house.Run(2 * Minute);
        Assert.DoesNotContain(own, room.Guests);
    }

    [Fact]
    public void ABetThatComesBackOnATieIsNeitherWonNorLost()
    {
        using var house = new House();
        var room = house.BetAtBaccarat(house.Sit(house.Player, "CHANNEL", "BCR10"), "BCR10", BaccaratBettingType.PW);
        // Cards are dealt in turn, so each side gets a nine and a card worth nothing: 9 to 9, a
        // tie without a third card.
        room.Stack([CardType.S9, CardType.H9, CardType.DK, CardType.CQ]);
        // Experience shows that the round was counted, so the zeros below do not come from a round
        // that never ended.
        Assert.True(house.Run(Minute, () => house[Asset.Experience] > 0));
        var records = house.Accounts.Commit(ledger => ledger.Read<PlayerRecords>(house.Player.Id, PlayerRecords.Name(GameType.Baccarat)));
        Assert.Equal((0, 0), (records.TotalWin, records.TotalLose));
    }

    [Fact]
    public void TheSafeBoxTakesWhatItStillHasRoomFor()
    {
        using var house = new House();
        house[Asset.ChipSafe] = MostChips - 5;
        // With room for 5, a move of 6 is refused as a whole and not filled up in part; the next
        // line would fail otherwise.
        house.Refused(new ToS_SAFEBOX { move = "CHIP_TO_SAFE", amount = 6 });
        house.Get(new ToS_SAFEBOX { move = "CHIP_TO_SAFE", amount = 5 });
    }

    [Fact]
    public void HalfAMillionWonCanBePaidInAMonth()
    {
        using var house = new House();
        // Four payments fit under the monthly limit and the fifth does not. Skipping 31 days
        // passes the end of any month.
        for (var payments = 0; payments < 4; payments++) house.Get(Order("g_ov_ruby_6000"));
        Assert.Contains("결제 한도", house.Refused(Order("g_ov_ruby_6000")).text);
        house.Skip(31 * Day);
        house.Get(Order("g_ov_ruby_6000"));
    }

    [Fact]
    public void APlanRenewsItsGiftIsConvertedByPriceAndTakesItsLimitsAlong()
    {
        using var house = new House();
        house[Asset.RubyFree] = 5000;
        // This product needs a membership; the similar one below is sold once there is a plan.
        Assert.Contains("멤버십", house.Refused(Order("MEMBER_01")).text);
        var gold = house.Get(Order("g_ov_member_gold"));
        Assert.Equal((30 * Day, 7 * Day), (gold.C_MembershipPlan!.leftSec, gold.C_MembershipPlan.renewSec));
        house.Get(Order("MEMBER_11"));
        // After 10 of 30 days, 20 days of gold are left. They are not lost but converted by price,
        // and the new plan shows 40 days in all. Going back from premium to gold is refused.
        house.Skip(10 * Day);
        var premium = house.Get(Order("member_premium_ruby"));
        Assert.Equal((40 * Day, 5_000_000), (premium.C_MembershipPlan!.leftSec, Told(premium, "COIN", "MAX_SAFE")));
        house.Refused(Order("member_gold_ruby"));

        // Exactly at the end of the 40 days the plan is over, its next gift is gone and the safe's
        // limit falls from 5,000,000 to 1,000,000 coins. The gifts already sent stay in the inbox.
        house.Skip(40 * Day);
        var mails = house.Get(new ToS_MESSAGE_DATA());
        Assert.Equal(("NONE", null, 1_000_000),
            (mails.C_MembershipPlan!.type, mails.C_MembershipPlan.renewSec, Told(mails, "COIN", "MAX_SAFE")));
        string[] tickets = [.. mails.messages!.Where(mail => mail.Value.reward == "LOTTERYTICKET_ROYAL").Select(mail => mail.Key)];
        Assert.Equal(3, tickets.Length);
        // Emptying the purse keeps the reward clear of the holding limit; the popup must name just
        // what was paid.
        var before = house[Asset.Chip] = 0;
        var ticket = Assert.Single(Popups(house.Get(new ToS_ACCEPT_MESSAGE { msgId = tickets[0] }), "LOTTERYTICKET"));
        Assert.Equal($"CHIP:{house[Asset.Chip] - before}", ticket.options!["REWARD"]);
    }

    [Fact]
    public void AMemberWhoWasAwayForAMonthFindsEveryWeeksGift()
    {
        using var house = new House();
        house.Get(Order("g_ov_member_gold"));
        // Nothing is asked for during these 30 days. The first request must then bring the gifts
        // of days 0, 7, 14, 21 and 28.
        house.Skip(30 * Day);
        int Tickets() => house.Get(new ToS_MESSAGE_DATA()).messages!.Values.Count(mail => mail.reward == "LOTTERYTICKET_ROYAL");
        Assert.Equal(5, Tickets());
        house.Accounts.Commit(ledger =>
        {
            for (var gift = 0; gift < 300; gift++)
                Mailbox.Send(ledger, house.Player.Id, new() { Reward = "CHIP:1", Until = house.Server.Context.Now + Day });
        });
        // More mail was sent than the 300 that are listed, and the five tickets must still be
        // among them.
        Assert.Equal((5, 300), (Tickets(), house.Get(new ToS_MESSAGE_DATA()).messages!.Count));
    }

    [Fact]
    public void AMissionPaysAMemberMoreAndCountsEachRoundOnce()
    {
        using var house = new House();
        house.Get(Order("g_ov_member_gold"));
        house.Round(Asset.Coin, 1000, 0);
        house.Round(Asset.Chip, 1000, 0);
        // This lobby could already count both rounds; the next one must still say 2, not 4. Rounds
        // in coins and in chips count alike.
        house.Lobby();
        Assert.Equal(2, house.Lobby().C_MissionData!["MSD02"].prog);
        var before = house[Asset.Chip];
        house.Get(new ToS_MISSION_REWARD { missionId = "MSD01" });
        Assert.Equal(before + 100_000_000, house[Asset.Chip]);
    }

    [Fact]
    public void TheInboxHandsOutAvatarsAndGirlsOnce()
    {
        using var house = new House();
        // The number after the star is a count of days. The mail is the first one sent to this
        // player and so is `M1`.
        house.Accounts.Commit(ledger => Mailbox.Send(ledger, house.Player.Id, new() { Reward = "AVATAR:AVT03*7,GIRLCHAR:GCR02*3" }));
        var reply = house.Get(new ToS_ACCEPT_MESSAGE { msgId = "M1" });
        Assert.Equal((7 * Day, 3 * Day), (reply.C_AvatarData!["AVT03"].leftSec, reply.C_GirlCharData!["GCR02"].leftSec));
        // The girl's dates must come in the same reply that brings her, without another request.
        Assert.Contains(reply.C_DatingData!.Keys, date => date.Contains("GCR02"));
        house.Refused(new ToS_ACCEPT_MESSAGE { msgId = "M1" });
    }

    [Fact]
    public void CoinsCountForADateAsSoonAsTheyCome()
    {
        using var house = new House();
        foreach (var reward in new[] { "GIRLCHAR:GCR03*3", "COIN:20000" })
            house.Accounts.Commit(ledger => Mailbox.Send(ledger, house.Player.Id, new() { Reward = reward }));
        var before = house.Get(new ToS_ACCEPT_MESSAGE { msgId = "M1" }).C_DatingData!["CMGCR03B"].prog;
        // Moving coins into the safe is no gain and must leave the progress alone. Only the 20,000
        // from the second mail may be added.
        house.Get(new ToS_SAFEBOX { move = "COIN_TO_SAFE", amount = 5000 });
        Assert.Equal(before + 20_000, house.Get(new ToS_ACCEPT_MESSAGE { msgId = "M2" }).C_DatingData!["CMGCR03B"].prog);
    }

    [Theory]
    [InlineData("PRDHEAL")]
    [InlineData("PRDHEAL#GIRLCHAR")]
    [InlineData("PRDMADE")]
    [InlineData("PRDMADE#GIRLCHAR")]
    public void AnOfferSellsOnceAndForTwoHours(string kind)
    {
        using var house = new House();
        // Earns the offer anew and returns the options of its popup. The popup's type is the part
        // of the kind before the `#`.
        Dictionary<string, string> Push()
        {
            house.Accounts.Commit(ledger => Offers.Earn(ledger, house.Player.Id, kind));
            return Assert.Single(Popups(house.Lobby(), kind.Split('#')[0])).options!;
        }
        // The product cannot be bought before an offer for it has been made.
        house.Refused(Order("g_ov_made_1"));
        var offer = Push();
        // The end is exclusive: after exactly two hours the offer is gone, one second earlier it
        // still sells. Buying one of its products closes it for the others too.
        house.Skip(2 * Hour);
        house.Refused(Order(offer["PRD_ID_1"]));
        Push();
        house.Skip(2 * Hour - 1);
        house.Get(Order(offer["PRD_ID_2"]));
        house.Refused(Order(offer["PRD_ID_1"]));
    }

    [Fact]
    public void WhoLosesAllTwiceGetsBothOffersOfComfort()
    {
        using var house = new House();
        // Takes the gifts of the day's first lobby beforehand, so the purse stays at zero when the
        // test empties it.
        house.Lobby();
        foreach (var kind in new[] { "PRDHEAL", "PRDHEAL#GIRLCHAR" })
        {
            house[Asset.Chip] = 0;
            // Both offers have the popup type PRDHEAL; only the id tells the second from the
            // first.
            Assert.Equal(kind, Assert.Single(Popups(house.Lobby(), "PRDHEAL")).options!["POPUP_ID"]);
        }
    }

    [Fact]
    public void ALobbyShowsOneOfferAndKeepsTheOtherForTheNext()
    {
        using var house = new House();
        house.Accounts.Commit(ledger => Array.ForEach(["PRDHEAL", "PRDMADE"], kind => Offers.Earn(ledger, house.Player.Id, kind)));
        int Shown() => house.Lobby().C_PopupList?.Count(popup => popup.type!.StartsWith("PRD")) ?? 0;
        // C# evaluates the tuple from left to right, so these are three lobbies in a row: one
        // offer, the other, then none.
        Assert.Equal((1, 1, 0), (Shown(), Shown(), Shown()));
    }

    /// <summary>
    /// The refusal must name the amount in Korean units: 1억 is 100,000,000 chips and 1만 is 10,000
    /// coins.
    /// </summary>
    [Theory]
    [InlineData("CPP1M", "1억 이상 (칩)")]
    [InlineData("CHD100", "1만 이상 (코인)")]
    public void WhoHasTooLittleForAChannelReadsHowMuchItTakes(string channel, string terms)
    {
        using var house = new House();
        house[Asset.Chip] = house[Asset.Coin] = 0;
        Assert.EndsWith(terms, house.Refused(new ToS_ENTER_GAME { type = "CHANNEL", data = channel }).text);
    }

    [Fact]
    public void WhoLosesAllIsHelpedThreeTimesADayAndGetsATicketForAVideo()
    {
        using var house = new House();
        long Lose()
        {
            // The first lobby of a day brings a gift.
            house.Lobby();
            house[Asset.Chip] = 0;
            return Told(house.Lobby(), "REFILL", "LEFT_CHIP_CNT");
        }
        // Reports a video as started, lets a minute pass and asks for the reward; the result is
        // `ok` or `no`.
        string Watch(string type = "REFILL")
        {
            house.Get(new ToS_ADVERTISING { action = "PLAYAD", type = type });
            house.Skip(Minute);
            return house.Get(new ToS_ADVERTISING { action = "REWARD", type = type }).result!;
        }
        // Each type has its own count for the day: two for GMCNT, one for ADCOIN and five for
        // DAILY, however often it is tried.
        Assert.Equal(("ok", "ok", "no"), (Watch("GMCNT"), Watch("GMCNT"), Watch("GMCNT")));
        Assert.Equal(("ok", "no"), (Watch("ADCOIN"), Watch("ADCOIN")));
        Assert.Equal(5, Enumerable.Range(0, 9).Count(_ => Watch("DAILY") == "ok"));
        Assert.Equal((2, "ok", "no"), (Lose(), Watch(), Watch()));
        // The first loss above left 2 refills; these take the second and third. The fourth still
        // says 0 and pays nothing, which is why the purse stays empty. A day later the count
        // starts anew.
        Assert.Equal((1, 0, 0), (Lose(), Lose(), Lose()));
        Assert.Equal(0, house[Asset.Chip]);
        house.Skip(Day);
        Assert.Equal((2, "ok"), (Lose(), Watch("GMCNT")));
    }

    [Fact]
    public void WhomHisLossLimitLocksOutIsHelpedOnceTheLockHasEnded()
    {
        using var house = new House();
        // The first lobby of a day brings a gift.
        house.Lobby();
        house[Asset.Chip] = MostChips;
        house.Round(Asset.Chip, MostChips, 0);
        // Hides the method of the same name in the class: this one returns the popup types of a
        // new lobby, in their order.
        string[] Told() => [.. house.Lobby().C_PopupList?.Select(popup => popup.type!) ?? []];
        Assert.Empty(Told());
        // A refill of coins earns the same offer.
        house[Asset.Coin] = 0;
        // While the lock lasts, the refill of coins is reported but the offer is held back.
        Assert.Equal([Consts.POPUP_REFILL], Told());
        Assert.Contains("손실 한도", house.Refused(new ToS_ENTER_GAME { type = "CHANNEL", data = "CPP10K" }).text);
        // After six hours the lock has ended. The same lobby refills the chips with 50,000,000 and
        // shows the offer that was waiting.
        house.Skip(6 * Hour);
        Assert.Equal([Consts.POPUP_REFILL, "PRDHEAL"], Told());
        Assert.Equal(50_000_000, house[Asset.Chip]);
    }

    /// <summary>Each line is a door that gives something once.</summary>
    [Fact]
    public void WhatWasGivenIsNotGivenAgain()
    {
        using var house = new House();
        // Thirty bets of 100 coins make 3,000, and half a percent of that is the 15 coins
        // withdrawn below. The record of one invited friend is what the reward `R1` needs.
        house.Accounts.Commit(ledger =>
        {
            for (var hand = 0; hand < 30; hand++) ledger.Log(new(house.Player.Id, "POKER7", "test", Asset.Coin, 100_000, 200_000, "WIN"));
            ledger.Write(house.Player.Id, "invited", new { Count = 1 });
        });
        object[] doors =
        [
            new ToS_WITHDRAW_RAKEBACK_COIN { amountWithdrawCoin = 15 },
            new ToS_COUPON { couponCode = "welcome" },
            new ToS_ACCEPT_MESSAGE { msgId = "WELCOME_CHIP" },
            new ToS_EVENT { eventId = Consts.EVT_SPECIALMISSION, eventVal = "MSE01" },
            new ToS_EVENT { eventId = Consts.EVT_LINKEDINVITE, eventVal = "R1" },
            Order("g_ov_first_1100"),
        ];
        foreach (var door in doors)
        {
            // The second `Send` has to count as a new request; a repeat under the same number
            // would get the first reply again.
            Assert.IsNotType<ToC_ERROR>(house.Send(door));
            Assert.IsType<ToC_ERROR>(house.Send(door));
        }
    }

    [Fact]
    public void WhoEndsTheGameWhenHisBetIsClosedHasPlayedIt()
    {
        var data = Directory.CreateTempSubdirectory().FullName;
        using (var house = new House(options => options with { Data = data }))
        {
            var room = house.BetAtBaccarat(house.Sit(house.Player, "CHANNEL", "BCR10"), "BCR10");
            // Stops once bets are closed but before the round is over. Disposing the house must
            // then settle it, so that the reopened accounts hold one play.
            Assert.True(house.Run(Minute, () => room.Step > BaccaratGameStep.BETTING));
        }
        using (var accounts = new Accounts(Path.Combine(data, "accounts.db")))
            Assert.Single(accounts.Commit(ledger => ledger.Plays(new() { Game = "BACCARAT" })));
        // The folder can go only after the house and the second `Accounts` have closed the file.
        Directory.Delete(data, true);
    }

    [Fact]
    public void TheLossLimitCanBeChangedThreeTimesADay()
    {
        using var house = new House();
        var code = "";
        // Asking for the result is refused with a popup that `Web.Pass` turns into a new code. The
        // old code is handed in each time, so each change has a pass of its own.
        ToS_LOSSLIMIT_SETTING Change()
        {
            code = Web.Pass(house.Refused(new ToS_LOSSLIMIT_SETTING { action = "RESULT" }), code).Code;
            return new() { action = "CHANGE", limitType = "1000", blockHour = "6" };
        }
        for (var change = 0; change < 3; change++) house.Get(Change());
        // The fourth change gets through the pass as well; it is the daily count that stops it.
        Assert.Contains("하루에 3번", house.Refused(Change()).text);
    }

    [Fact]
    public void AFineWinningHandEarnsAnOfferAndTheTableSaysSo()
    {
        using var world = new TableWorld();
        var channel = world.Channel("CPPFR");
        var chance = new Random(1);
        var one = world.Person("a", channel, chance);
        var two = world.Person("b", channel, chance);
        // Nobody folds, and nobody runs dry.
        one.Calls = two.Calls = true;
        world.Accounts.Commit(ledger => Array.ForEach(["a", "b"], id => ledger.Change(id, Asset.Chip, 1_000_000_000, "test")));
        one.Enter(new(channel));
        // Entering by the id of the first player's room puts both at the same table.
        two.Enter(new(channel, one.Room!.Setup.Id));
        // Runs until the last message that the first player heard is the notice, for at most a day
        // on the table's clock.
        Assert.True(world.Run(() => one.Heard is [.., GS2C_NOTI_GAME_ERROR], seconds: Day));
        var kind = one.Last<GS2C_NOTI_GAME_ERROR>().Message!.Message!;
        Assert.StartsWith("PRDMADE", kind);
        // `Earn` returns false because the table has already entered this offer for the player;
        // true would mean that the notice came without an offer.
        Assert.False(world.Accounts.Commit(ledger => Offers.Earn(ledger, "a", kind)));
    }

    [Fact]
    public void ASeasonCostumeComesAloneAndOnceToWhoHasItsPartner()
    {
        using var house = new House();
        house[Asset.RubyFree] = 1000;
        // The costume is neither listed nor sold before the player has the girl it belongs to.
        // Buying her brings it into the shop in the same reply.
        Assert.DoesNotContain("PGC_CTEGCR03S", house.Lobby().C_ShopData!["GIRLCHAR"].Keys);
        house.Refused(Order("PGC_CTEGCR03S"));
        Assert.Contains("PGC_CTEGCR03S", house.Get(Order("g_girl_gcr03")).C_ShopData!["GIRLCHAR"].Keys);
        var reply = house.Get(Order("PGC_CTEGCR03S"));
        Assert.Contains("CTEGCR03S", reply.C_CostumeData!.Keys);
        // The costume must not add days to the girl: she keeps the 30 that came with her own
        // purchase.
        Assert.Equal(30 * Day, reply.C_GirlCharData!["GCR03"].leftSec);
        Assert.DoesNotContain("PGC_CTEGCR03S", reply.C_ShopData!["GIRLCHAR"].Keys);
        house.Refused(Order("PGC_CTEGCR03S"));
    }

    [Fact]
    public void ADeedIsCountedInItsOwnReply()
    {
        using var house = new House();
        // The mission must include the game played by this very request, not only show it at the
        // next lobby.
        Assert.Equal(1, house.Get(new ToS_PLAY_ROULETTE { price = "COIN:10" }).C_MissionData!["MSD06"].prog);
        var renamed = house.Get(new ToS_CHANGE_SETTING { changeSettingData = new() { ["NICKNAME"] = "달님" } });
        Assert.Equal(1, renamed.C_AchievementData!["ACH01"].prog);
        // The last argument allows 10,000,000 either way, so this checks the size of the gain and
        // not each chip.
        Assert.Equal(3_500_000_000, house.Get(Order("g_ov_first_1100")).C_AchievementData!["ACH05"].prog, 1e7);
    }

    [Fact]
    public void APackageEndsWithItsLastReward()
    {
        using var house = new House();
        house.Get(Order("g_ov_evt_10day_9900"));
        // The purchase is day 1. The count goes up by one with each day and stays at 10 on days 11
        // and 12.
        for (var day = 2; day <= 12; day++)
        {
            house.Skip(Day);
            Assert.Equal($"{Math.Min(day, 10)}", house.Lobby().C_EventData![Consts.EVT_REWARD10DAYS]["DAYS"]);
        }
        // Measures a reward by the purse before and after, since the reply alone would not show
        // what was paid.
        long Take(int day)
        {
            var before = house[Asset.Chip];
            house.Get(new ToS_EVENT { eventId = Consts.EVT_REWARD10DAYS, eventVal = $"{day}" });
            return house[Asset.Chip] - before;
        }
        // A later reward brings those that were left out, but none twice.
        Assert.Equal((1_000_000_000, 1_000_000_000, 2_000_000_000), (Take(1), Take(4), Take(10)));
        // Once the last reward is taken, the entry stays in the data but is null.
        Assert.Null(house.Lobby().C_EventData![Consts.EVT_REWARD10DAYS]);
    }

    [Fact]
    public void DaysOfAttendanceInARowCountUntilOneIsMissed()
    {
        using var house = new House();
        // Lets the given days pass and opens the lobby. Skipping two days leaves one without a
        // visit, so the count falls from 3 back to 1.
        string Visit(int days)
        {
            house.Skip(days * Day);
            return house.Lobby().C_EventData!["EVT_ATTENDANCE"]["FEVER"];
        }
        Assert.Equal(("1", "2", "3", "1"), (Visit(0), Visit(1), Visit(1), Visit(2)));
    }

    [Fact]
    public void APlayerAloneIsInvitedFollowedAndSeesWinners()
    {
        using var house = new House(options => options with { Company = true });
        var line = house.Server.Context.Parts.OfType<CommunicationServer>().Single();
        var init = new ToC_INIT();
        house.Accounts.Commit(ledger =>
        {
            // Makes friends of the first 20 neighbours, so that there are some who can send an
            // invitation.
            var friends = house.Server.Context.Neighbours.All.Take(20).ToDictionary(person => person.Id, _ => "FRIEND");
            ledger.Write(house.Player.Id, FriendBook.Name, new FriendBook { Status = friends });
            // Fills in the address and the key with which the connection below is opened.
            line.OnInit(new(house.Player.Id, ledger), init);
        });
        house.Lobby();
        var heard = new ConcurrentQueue<SocketMessage>();
        var link = house.Connect(house.Player, SocketDialect.Communication, IPEndPoint.Parse(init.commSvrAddr!), init.commSvrKey!, heard);
        for (var beat = 1; beat < 100 && !heard.OfType<CS2C_INVITE_GAME>().Any(); beat++)
        {
            link.Send(new C2CS_HEARTBEAT());
            // Waiting for the answer to each heartbeat keeps the server in step with the clock,
            // which then moves on by ten seconds. The loop gives up after 99 beats.
            house.Await(() => heard.OfType<CS2C_HEARTBEAT>().Count() == beat);
            house.Run(10);
        }
        var invitation = heard.OfType<CS2C_INVITE_GAME>().First();
        // Whoever has called waits as long as he can be answered.
        house.Run(10 * Minute);
        house.Sit(house.Player, "FRIEND", $"{invitation.RoomIdx}");
        var room = house.Rooms.Rooms.Single(room => room.Setup.Number == invitation.RoomIdx);
        // The one who invited sits there first, and the player joins him in the same room.
        Assert.Equal([invitation.PlayerId, house.Player.Id], room.Players.Select(player => player.Id));

        Assert.NotEmpty(house.Get(new ToS_JACKPOT_INFO()).ydRank!);
        house.Skip(2 * Hour);
        var lobby = house.Lobby();
        Assert.Equal("1", lobby.C_EventData![Consts.EVT_LINKEDINVITE]["COUNT"]);
        Assert.Single(Popups(lobby, "TOAST_TOP"));
    }

    [Fact]
    public void AFriendHasAtTheTableWhatTheListSays()
    {
        using var house = new House();
        house.Sit(house.Player, "CHANNEL", "CPPFR");
        var room = house.Rooms.Rooms.Single(room => room.Setup.Kind == RoomKind.Friend);
        var friend = house.Server.Context.Neighbours.All.First(person => !person.Playing).Id;
        // Asks the server anew on each call, so the values before and after the game can be
        // compared.
        long Listed() => house.Get(new ToS_PLAYER_INFO { type = "FRIEND", friendId = friend }).playerInfo!.friendChip;
        var before = Listed();
        Assert.True(house.Rooms.Crowd.Bring(room, friend));
        var seated = room.Players.Single(player => player.IsBot);
        Assert.Equal(before, seated.Purse.Money);
        // After one finished game the list must follow the friend's purse at the table, not keep
        // the amount he came with.
        Assert.True(house.Run(600, () => room.Records.Games == 1));
        Assert.NotEqual(before, Listed());
        Assert.Equal(seated.Purse.Money, Listed());
    }

    [Fact]
    public void YesterdaysHandsAreNotTodaysAtATable()
    {
        using var house = new House();
        house.Accounts.Commit(ledger =>
        {
            var records = new PlayerRecords();
            // The win is dated one day back, so it belongs to the total but to none of today's
            // counts.
            records.Add(ledger.Now.AddDays(-1), true, Asset.Chip, 100);
            ledger.Write(house.Player.Id, PlayerRecords.Name(GameType.Poker7), records);
        });
        house.Sit(house.Player, "CHANNEL", "CPPFR");
        var shown = house.Rooms.Rooms.SelectMany(room => room.Players).Single(player => !player.IsBot).Records;
        Assert.Equal((1, 0, 0), (shown.TotalWin, shown.TodayWin, shown.TodayChip));
    }

    [Fact]
    public void TheHighestHoldemIsPlayedByThePlainRuleOnly()
    {
        using var house = new House();
        house[Asset.Coin] = 1_000_000_000;
        // Both requests differ only in their last letter, so the purse cannot be the reason for
        // the refusal.
        house.Refused(new ToS_ENTER_GAME { type = "CREATE", data = "CHD10K#6!C" });
        house.Get(new ToS_ENTER_GAME { type = "CREATE", data = "CHD10K#6!N" });
    }

    [Fact]
    public void NoRequestReadsThroughThePlayLog()
    {
        var data = Directory.CreateTempSubdirectory().FullName;
        using (var house = new House(options => options with { Data = data }))
        {
            house.Round(Asset.Chip, 1, 0);
            // A busy machine makes any request slow; a walk through the log makes all of them slow.
            IEnumerable<double> Times(object request) => Enumerable.Range(0, 200).Select(_ =>
            {
                var start = Stopwatch.GetTimestamp();
                house.Send(request);
                return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            });
            object[] requests = [new ToS_SLOTMACHINE_LIST(), new ToS_LOBBY()];
            // `Times` is lazy, so only five requests are sent here. The fastest one is the
            // measure, taken while the log holds a single play.
            double[] before = [.. requests.Select(request => Times(request).Take(5).Min())];
            using (var database = new Database(Path.Combine(data, "accounts.db")))
                database.Script("""
                    WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < 500000)
                    INSERT INTO play SELECT NULL, i, 'other', 'SLOTMACHINE', 'zovo', 'Coin', 1000, 0, '', '', 0 FROM n
                    """);
            // With a best time of 3 milliseconds before, one of up to 200 requests must now stay
            // below 14, although 500,000 plays were added.
            Assert.All(requests.Zip(before), pair => Assert.Contains(Times(pair.First), time => time < 2 * pair.Second + 8));
        }
        Directory.Delete(data, true);
    }
}
