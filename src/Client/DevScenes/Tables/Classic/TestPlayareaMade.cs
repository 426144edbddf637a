/*
 * Drives the displays for a made hand from one table, Hands, in which each row becomes a button.
 * Show names the hand at seat 0 and, as the row's flags tell, raises a banner, resets the offers
 * or makes a new one. The two offer views are placed in the constructor and are reached only
 * through static events. Pay sends the chips of a made-up result to one seat or to all of them.
 */
using System.Globalization;
using Client.Net;
using Client.Tables;
using Client.Tables.Classic;
using static Client.DevScenes.Tables.TableSamples;

namespace Client.DevScenes.Tables.Classic;

/// <summary>The name of every hand at the own seat, the banners and offers of the rare ones, and the chips of a result.</summary>
public sealed class TestPlayareaMade : BoardScene
{
    private const string Offer = Consts.POPUP_SAVED_ID_PRDMADE, GirlOffer = Consts.POPUP_SAVED_ID_PRDMADE_GIRLCHAR;

    /// <summary>
    /// The first number only names the button and follows no order of strength. The hand is stated,
    /// not worked out from the cards, so Made13 and Golf can pass the same four.
    /// </summary>
    private static readonly Made[] Hands =
    [
        new(0, Poker7Hand.NoPair, ""),
        new(20, Poker7Hand.NoPair, "H4 D8 H10 CA S9 HK DQ"),
        new(1, Poker7Hand.OnePair, "CK SK"),
        new(2, Poker7Hand.TwoPair, "CK SK CA SA"),
        new(3, Poker7Hand.ThreeOfAKind, "CK SK DK"),
        new(4, Poker7Hand.Straight, "C9 C10 CJ CQ CK"),
        new(18, Poker7Hand.BackStraight, "C10 CJ CQ CK CA"),
        new(19, Poker7Hand.Mountain, "C10 CJ CQ CK CA"),
        new(5, Poker7Hand.Flush, "C9 C10 CK CQ CA"),
        new(6, Poker7Hand.FullHouse, "CA HA DK CK DK", Banner: true),
        new(7, Poker7Hand.FourOfAKind, "CA HA DA SA", Banner: true, Resets: true),
        new(8, Poker7Hand.StraightFlush, "C10 CJ CQ CK CA", Banner: true, Offer: Offer),
        new(9, Poker7Hand.RoyalFlush, "C10 CJ CQ CK CA", Banner: true, Offer: GirlOffer),
        new(10, BadukiHand.Top, ""),
        new(11, BadukiHand.Top, "CA"),
        new(12, BadukiHand.TwoBase, "CA D3"),
        new(13, BadukiHand.Base, "CA D5 SK"),
        new(14, BadukiHand.Made13, "CA DK SQ HJ"),
        new(15, BadukiHand.Third, "CA DK SQ HJ", Banner: true, Resets: true),
        new(16, BadukiHand.Second, "CA DK SQ HJ", Banner: true, Resets: true, Offer: Offer),
        new(17, BadukiHand.Golf, "CA DK SQ HJ", Banner: true, Resets: true, Offer: GirlOffer),
    ];

    public TestPlayareaMade()
    {
        // The same id that OnStart gives to seat 0, so that this is the player's own seat.
        PlayAs(IdAt(0));
        View.Add(new ViewOfferMade(Offer, "offer_made") { Position = new(380, -60), Order = 70 });
        View.Add(new ViewOfferMade(GirlOffer, "offer_made_girl") { Position = new(380, -160), Order = 70 });
    }

    protected override IEnumerable<DevRow> Rows() =>
    [
        .. Hands.Select(made => new DevRow(
            $"{(made.Hand is Poker7Hand ? "grid_poker" : "grid_baduki")}/btn_test{made.Button}", $"{made.Hand}", () => Show(made))),
        .. DevRow.Numbered(
            [("Chips to one", () => Pay([App.Random.Next(CardGame.MAX_USER)])), ("Chips to all", () => Pay([0, 1, 2, 3, 4]))]),
    ];

    protected override void OnStart()
    {
        // Each seat gets a copy of the sample player with its own id, because results name their
        // winners by id.
        foreach (var seat in Board.Seats) Players.UpdatePlayerInfo(seat.Index, Player with { PlayerId = IdAt(seat.Index) }, 0);
    }

    private static string IdAt(int seat) => $"{seat + 1}";

    /// <summary>
    /// The pot is the sum of what the winners get, so the amounts of one result agree with each
    /// other.
    /// </summary>
    private static GS2C_NOTI_GAME_END End(int[] seats, int hand = 0)
    {
        PlayerInfo[] winners =
            [.. seats.Select(seat => new PlayerInfo { PlayerId = IdAt(seat), Hand = hand, ResultMoney = RandomMoney(3) })];
        return new() { Winners = [.. seats.Select(IdAt)], PlayerInfos = winners, PotMoney = winners.Sum(winner => winner.ResultMoney) };
    }

    private void Show(Made made)
    {
        // The enum's type tells the game: a Poker7Hand means poker, anything else Baduki. The
        // shared game type is changed along with it and stays so after the press.
        var game = GameServerData.GetInstance().game_type = made.Hand is Poker7Hand ? GameType.Poker7 : GameType.Baduki;
        // Hand is typed as Enum to hold both kinds, and such a value can't be cast straight to
        // int.
        var grade = Convert.ToInt32(made.Hand, CultureInfo.InvariantCulture);
        Board.Seats[0].DisplayMade(game, grade, Types(made.Cards));
        // The banner is for the seat that the last bet in TestPlayarea passed the turn to, while
        // the name above is always shown at seat 0.
        if (made.Banner) PopResultMade.Init(End([TestPlayarea._index], grade), isRetire: false);
        else PopResultMade.Reset();
        // The reset comes first, so that a row with both, such as Golf, does not wipe out its own
        // offer. StraightFlush has an offer but no reset, so it raises only the offer.
        if (made.Resets) ViewOfferMade.OnReset.Raise();
        if (made.Offer != null) ViewOfferMade.OnOffer.Raise(made.Offer);
    }

    /// <summary>
    /// Chips start from the board's own pile, and the callback gives the place of each seat they go
    /// to.
    /// </summary>
    private void Pay(int[] seats) => PopResultChips.Create(End(seats), Board.viewChips, seat => Board.Seats[seat].GetPositionChip());

    private sealed record Made(int Button, Enum Hand, string Cards, bool Banner = false, bool Resets = false, string? Offer = null);
}
