namespace Server;

/// <summary>
/// The offers that a player has earned, by their kind. One holds for two hours from the lobby that shows it, and for one purchase.
/// Its products name the kind in <see cref="ProductOption.OFFER"/>. Remembered under the name "offers".
/// </summary>
internal sealed class Offers
{
    private const string Name = "offers";
    private const long Lasts = 2 * 3600, NotShown = long.MaxValue;

    /// <summary>The least hands that earn the offer for a made hand, and the one with a girl.</summary>
    private static readonly Dictionary<GameType, (int Made, int Girl)> hands = new()
    {
        [GameType.Poker7] = ((int)Poker7Hand.FullHouse, (int)Poker7Hand.FourOfAKind),
        [GameType.Holdem] = ((int)Poker7Hand.FullHouse, (int)Poker7Hand.FourOfAKind),
        [GameType.Baduki] = ((int)BadukiHand.Made5, (int)BadukiHand.Second),
    };

    /// <summary>The Unix second at which each ends.</summary>
    public Dictionary<string, long> Until = [];

    /// <summary>The kind of offer that a winning hand earns, if any.</summary>
    public static string? ForHand(GameType game, int grade) => grade >= hands[game].Girl ? Consts.POPUP_SAVED_ID_PRDMADE_GIRLCHAR
        : grade >= hands[game].Made ? Consts.POPUP_SAVED_ID_PRDMADE : null;

    /// <summary>Lets the next lobby show an offer; false when the player has one of the kind already.</summary>
    public static bool Earn(Ledger ledger, string player, string kind)
    {
        var offers = ledger.Read<Offers>(player, Name);
        if (offers.Until.GetValueOrDefault(kind) == NotShown || offers.Holds(kind, ledger))
            return false;
        offers.Until[kind] = NotShown;
        ledger.Write(player, Name, offers);
        return true;
    }

    /// <summary>Whether the products of a kind can be bought now.</summary>
    public static bool IsOpen(WebCall call, string kind) => call.Read<Offers>(Name).Holds(kind, call.Ledger);

    /// <summary>One of its products was bought.</summary>
    public static void End(WebCall call, string kind)
    {
        var offers = call.Read<Offers>(Name);
        offers.Until.Remove(kind);
        call.Write(Name, offers);
    }

    /// <summary>Shows one offer that was earned since the last lobby; its time begins. Another one would cover what the first has sold.</summary>
    public static void Show(WebCall call, ToC_LOBBY reply, List<TableRowProduct> products)
    {
        // All sell chips: whom his loss limit keeps from the chip tables is not to be tempted.
        if (LossLimits.Refusal(call.Ledger, call.Player) != null) return;
        var offers = call.Read<Offers>(Name);
        foreach (var kind in offers.Until.Where(offer => offer.Value == NotShown).Select(offer => offer.Key).Take(1).ToList())
        {
            offers.Until[kind] = call.Ledger.Now.ToUnixTimeSeconds() + Lasts;
            call.Write(Name, offers);
            var options = new Dictionary<string, string> { ["POPUP_ID"] = kind, ["SAVE_SEC"] = $"{Lasts}" };
            foreach (var (place, product) in products.Where(row => row.OPTS.GetValueOrDefault(ProductOption.OFFER) == kind).Index())
            {
                (string, string?)[] texts =
                    [("ID", product.ID), ("PRC", product.PRICE), ("NAME", product.NAME), ("IMG", product.OPTS[ProductOption.IMG])];
                foreach (var (key, value) in texts)
                    options[$"PRD_{key}_{place + 1}"] = value ?? "";
            }
            (reply.C_PopupList ??= []).Add(new() { type = kind.Split('#')[0], title = "", text = "", options = options });
        }
    }

    private bool Holds(string kind, Ledger ledger) =>
        Calendar.Left(Until.GetValueOrDefault(kind), ledger.Now.ToUnixTimeSeconds(), Lasts) > 0;
}
