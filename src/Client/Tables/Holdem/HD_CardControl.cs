using Client.Net;
using static Client.Tables.Holdem.HD_DataScriptable;

namespace Client.Tables.Holdem;

/// <summary>
/// The cards of a Hold'em table: deals the hands, shows them, and holds the common ones. Cards come from where it stands.
/// </summary>
public sealed class HD_CardControl : Node
{
    private const string SpreadSound = "Card_Spread_Short_1";

    private Routine? onCardDealing;

    public HD_CardControl()
    {
        Name = "HD_CardControl";
        Add(communityCards);
    }

    public HD_CommunityCards communityCards { get; } = new();

    /// <summary>The hand of each screen seat.</summary>
    public IReadOnlyList<HD_Hand> arrHand { get; set; } = [];

    /// <summary>The player has all his cards.</summary>
    public Action? OnDealt { get; set; }

    /// <summary>Hole cards are still on their way.</summary>
    public bool IsDealing => onCardDealing is { Ended: false } || arrHand[0].IsFlying;

    private static PlayerInfoManager Registry => PlayerInfoManager.GetInstance();

    private static SoundManager Sounds => SoundManager.GetInstance();

    private static string Me => WebServerData.GetInstance().authData.userId;

    /// <summary>The order in which cards are dealt: who sits behind the boss first, the boss last.</summary>
    public static List<string> DealOrder(IEnumerable<string> players, string boss)
    {
        List<string> ids = [.. players];
        var first = ids.IndexOf(boss) + 1;
        return [.. ids[first..], .. ids[..first]];
    }

    public void HideHandCards()
    {
        onCardDealing?.Stop();
        communityCards.HideCardsObj();
        foreach (var hand in arrHand) hand.HideHandCard();
    }

    /// <summary>Deals around the table, card by card; the boss gets his last.</summary>
    public void StartCardDealing(IReadOnlyDictionary<string, CardType[]> cards)
    {
        var order = DealOrder(cards.Keys, GameServerData.GetInstance().id_boss);
        Deal([.. order.Select(id => new Dealt(Registry.GetIdToIndex(id), cards[id])).Where(hand => hand.Seat >= 0)],
            Registry.GetIdToIndex(Me));
    }

    /// <summary>The same by screen seats, without players; seat 0 is the player's.</summary>
    public void StartCardDealing_Edit(IReadOnlyDictionary<int, CardType[]> cards) =>
        Deal([.. cards.Select(hand => new Dealt(hand.Key, hand.Value))], 0);

    /// <summary>Turns hands over by screen seats, without players.</summary>
    public IEnumerator<Wait> CardOpenOtherUsers_Edit(IEnumerable<(int Seat, CardType[] Codes)> cards)
    {
        foreach (var (seat, codes) in cards)
        {
            ShowDown(seat, codes);
            yield return Wait.Seconds(ShowdownUserHandCardOpenIntvTime);
        }
    }

    /// <summary>Turns the others' cards over before the rest of the board comes.</summary>
    public IEnumerator<Wait> HandCardOpen_Showdown(IReadOnlyDictionary<string, CardType[]> cards) =>
        CardOpenOtherUsers_Edit(InOrder(cards).Where(hand => hand.Player.PlayerId != Me).Select(hand => (hand.Seat, hand.Codes)));

    /// <summary>Everyone still in shows his hand, one after the other, and it is named.</summary>
    public IEnumerator<Wait> HandCardOpen(IReadOnlyDictionary<string, CardType[]> cards, HD_FinishMadeControl names)
    {
        foreach (var (seat, player, codes) in InOrder(cards))
        {
            Sounds.PlayVoiceMade(player.Voice, GameType.Holdem, player.Hand);
            if (player.PlayerId != Me && !arrHand[seat].IsOpen) ShowDown(seat, codes);
            else if (GameServerData.GetInstance().game_step != (int)HoldemGameStep.Showdown) Sounds.PlaySFXAddressable(SpreadSound);
            names.SetMade(false, seat, HD_ResultMade.NameOf(player, false));
            yield return Wait.Seconds(ResultUserHandCardOpenIntvTime);
        }
        yield return Wait.Frame;
    }

    /// <summary>Lights the five cards of a player's hand, in it and on the board, and darkens the rest.</summary>
    public void MadeCard_SelectAndDimmed(string? pid)
    {
        if (Registry.GetPlayerInfo(pid) is not { HandCards.Length: > 0 } player) return;
        communityCards.MadeCard_SelectAndDimmed(arrHand[Registry.GetIdToIndex(pid)].MadeCard_SelectAndDimmed(player.HandCards));
    }

    /// <summary>Points out the cards of a hand without darkening any. No hand that is played does so yet.</summary>
    public void MadeCardSelect(int index, IEnumerable<CardType> made) =>
        communityCards.SelectCard(arrHand[index].SelectCard(made, CardObject.Sky), CardObject.Sky);

    // Who still holds cards, from the boss around the table.
    private static IEnumerable<(int Seat, PlayerInfo Player, CardType[] Codes)> InOrder(IReadOnlyDictionary<string, CardType[]> cards)
    {
        foreach (var index in Registry.GetPlayindexList())
        {
            if (Registry.GetInfo(index) is not { PlayerId: { } id } player || player.Betting == BettingType.Die) continue;
            if (cards.TryGetValue(id, out var codes) && codes.Length > 0) yield return (index, player, codes);
        }
    }

    private void ShowDown(int seat, CardType[] codes)
    {
        if (codes.Length != 2 || codes.Any(code => code is CardType.None or CardType.Back)) return;
        Sounds.PlaySFXAddressable(SpreadSound);
        arrHand[seat].ShowDown(codes);
    }

    private void Deal(List<Dealt> hands, int own)
    {
        HideHandCards();
        if (hands.Count > 0) onCardDealing = Run(OnCardDealing(hands, own));
    }

    private IEnumerator<Wait> OnCardDealing(List<Dealt> hands, int own)
    {
        yield return Wait.Frame;
        var all = hands.Max(hand => hand.Codes.Length);
        for (var card = 0; card < all; card++)
        {
            if (card > 0) yield return Wait.Seconds(CardDealing_NineDelayTime);
            foreach (var (seat, codes) in hands.Where(hand => card < hand.Codes.Length))
            {
                arrHand[seat].CardDealing(codes[card], all, seat == own);
                if (card == all - 1) Run(OnCardScaleDown(arrHand[seat], seat == own));
                yield return Wait.Seconds(CardDealing_OneDelayTime);
            }
        }
    }

    // The last card has come: the own ones turn over where the rule lets their owner see them.
    private IEnumerator<Wait> OnCardScaleDown(HD_Hand hand, bool isMe)
    {
        yield return Wait.Until(() => !hand.IsFlying);
        if (isMe) hand.ScaleDown();
        if (isMe && GameServerData.GetInstance().hdRule == "N") hand.MyCardOpen();
        else hand.ShowRotate(oneByOne: hand != arrHand[0]);
        if (isMe) OnDealt?.Invoke();
    }

    private sealed record Dealt(int Seat, CardType[] Codes);
}
