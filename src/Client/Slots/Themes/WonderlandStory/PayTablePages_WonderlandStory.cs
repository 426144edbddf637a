/*
 * Adds one page after the base guide pages, with a cell for each card value in the theme's pair
 * odds and a last one for the losing card, each pay written as a multiple of the bet.
 */
using static Shared.Consts_WonderlandStory;

namespace Client.Slots.WonderlandStory;

/// <summary>The pay table, with a page for the cards.</summary>
public sealed class PayTablePages_WonderlandStory(WonderlandStorySlot machine) : PayTablePages(machine)
{
    protected override IEnumerable<Node> GuidePages()
    {
        var odds = SlotTheme.Read<WonderlandOdds>(Machine.Theme.Features);
        var cards = Cells([.. odds.Pairs.Keys, CARD_NUMBER_LOSE], 4, new(170, 170),
            value => new CardFace(value, odds, bets => $"BET ×{bets}") { Scale = new(1.1f) });
        return [.. base.GuidePages(), Page("slot_page_WonderlandStory_cards", cards, "slot_page_WonderlandStory_cards_note")];
    }
}
