/*
 * Turns each BaccaratGame message into the cards that lie in the two hands. OnBaccaratGame picks
 * by step: Lay and LayAll put cards in place, while Deal, Reveal and Draw lay the earlier cards
 * and then give the new one to BCR_HandBase to move. The hands are built from the cards in the
 * message, so most steps do not depend on what was shown before.
 */
using Step = Shared.BaccaratGameStep;

namespace Client.Tables.Baccarat;

/// <summary>
/// Lays out both hands for every state of a round. What earlier steps brought lies there at once; only the new card moves.
/// </summary>
public sealed class BCR_CardGame : BaccaratView
{
    /// <summary>The banker's card follows the player's after so long.</summary>
    private const double BankerDelay = 0.25;

    private Routine? delayed;

    public BCR_CardGame()
    {
        Name = "cardGame";
        Children.Add([handPlayer, handBanker]);
        Listen(Manager.OnBaccaratGame, OnBaccaratGame);
    }

    public BCR_HandBase handPlayer { get; } = new(isPlayer: true);

    public BCR_HandBase handBanker { get; } = new(isPlayer: false);

    private void OnBaccaratGame(BaccaratGame game)
    {
        // A banker's card still waiting for BankerDelay would otherwise land on hands already laid
        // out for the next step.
        delayed?.Stop();
        var player = game.PlayerCards;
        var banker = game.BankerCards;
        switch (game.Step)
        {
            case Step.READY or Step.START or Step.BETTING:
                handPlayer.Reset();
                handBanker.Reset();
                break;
            case Step.DRAW_CARDS_1ST or Step.DRAW_CARDS_2ND:
                // The two steps must have consecutive values, as their difference is the index of
                // the card: 0 for the first, 1 for the second.
                Deal(game.Step - Step.DRAW_CARDS_1ST, player, banker);
                break;
            case Step.OPEN_CARDS_1ST:
                Lay(handPlayer, player, count: 2, open: 1);
                Lay(handBanker, banker, count: 2, open: 0);
                Sound("BACCART_CARD_1ST_TURN");
                delayed = After(BankerDelay, () =>
                {
                    handBanker.SetCard(0, banker.FirstOrDefault(), true);
                    Sound("BACCART_CARD_2ND_TURN");
                });
                break;
            case Step.OPEN_PLAYER_2ND:
                Reveal(handPlayer, player);
                Lay(handBanker, banker, count: 2, open: 1);
                break;
            case Step.OPEN_BANKER_2ND:
                Lay(handPlayer, player, count: 2, open: 2);
                Reveal(handBanker, banker);
                break;
            case Step.OPEN_PLAYER_3RD:
                Draw(handPlayer, player);
                Lay(handBanker, banker, count: 2, open: 2);
                break;
            case Step.OPEN_BANKER_3RD:
                LayAll(handPlayer, player);
                Draw(handBanker, banker);
                break;
            case Step.COMPARING or Step.GAMERESULT:
                LayAll(handPlayer, player);
                LayAll(handBanker, banker);
                break;
        }
    }

    // A step comes twice when the cut card is in it; the player's card that lies already stays.
    private void Deal(int index, CardType[] player, CardType[] banker)
    {
        // The cut card takes no place, so GetCardType still gives None after it and the real card
        // that follows is thrown.
        if (player.ElementAtOrDefault(index) is var card && card != handPlayer.GetCardType(index))
        {
            Lay(handPlayer, player, count: index, open: 0);
            if (card != CardType.None) handPlayer.AddCard(index, card);
        }
        Lay(handBanker, banker, count: index, open: 0);
        if (index < banker.Length) delayed = After(BankerDelay, () => handBanker.AddCard(index, banker[index]));
    }

    /// <summary>Puts so many cards in their places, the first ones open.</summary>
    private static void Lay(BCR_HandBase hand, CardType[] cards, int count, int open)
    {
        // Clearing a place leaves its card facing as it did, so a card that lay face down turns
        // over in SetCard when it is to be open.
        hand.Reset();
        foreach (var (index, card) in cards.Take(count).Index()) hand.SetCard(index, card, index < open);
    }

    private static void LayAll(BCR_HandBase hand, CardType[] cards)
    {
        Lay(hand, cards, count: 2, open: 2);
        // The pattern needs exactly three cards; a hand that stood on two keeps its third place
        // empty.
        if (cards is [_, _, var third]) hand.SetDrawCard(third);
    }

    private static void Reveal(BCR_HandBase hand, CardType[] cards)
    {
        // Only the first card is laid, so the sum leaves out the second until the peeling ends: a
        // 4 and a 5 read 4, then 9.
        Lay(hand, cards, count: 1, open: 1);
        if (cards is [_, var second, ..]) hand.Hidden(1, second);
    }

    private static void Draw(BCR_HandBase hand, CardType[] cards)
    {
        Lay(hand, cards, count: 2, open: 2);
        if (cards is [_, _, var third]) hand.DrawCard(third);
    }
}
