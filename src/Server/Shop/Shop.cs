/*
 * Sells the rows of the "shop" table and puts the catalogue into replies. A purchase is checked
 * against membership and IsOnSale, then paid, then drawn as a lucky box or delivered as a reward,
 * and last its day is written to the player's sales record. The catalogue uses the same IsOnSale,
 * which reads that record, the open offers and the profile, so what is listed and what can be
 * bought follow one rule.
 */
using System.Globalization;

namespace Server;

/// <summary>
/// The shop: its catalogue as each player sees it, and every sale. The lucky boxes are drawn by <see cref="LuckyBoxes"/>.
/// </summary>
internal sealed class Shop(ServerContext context) : IServerPart
{
    /// <summary>Remembered under the name "shop": when something was last bought, by product.</summary>
    private sealed class Sales
    {
        /// <summary>
        /// One day for each product ID; a later purchase overwrites it. Entries are kept after
        /// their day has passed, since HasBought and products with a CODE need to know of any
        /// earlier purchase.
        /// </summary>
        public Dictionary<string, DateTime> Last = [];
    }

    // How the client says that its payment step went through. No real money is behind it: this store belongs to the local server.
    private const string PaymentOption = "PAYMENT", LocalPayment = "LOCAL";

    private readonly List<TableRowProduct> rows = context.Tables.Read<TableRowProduct>("shop");
    private readonly LuckyBoxes boxes = new(context);

    public void AddHandlers(WebHandlers handlers)
    {
        handlers.Add<ToS_PURCHASE_PRODUCT, ToC_PURCHASE_PRODUCT>(Purchase);
        handlers.Add<ToS_PRODUCT_INFO, ToC_PRODUCT_INFO>(Explain);
    }

    public void OnReply(WebCall call, ToC_PACKETBASE reply)
    {
        // Must come before the catalogue: Show starts the offer's time, and only then does
        // IsOnSale let its products into the list of this same lobby.
        if (reply is ToC_LOBBY lobby)
            Offers.Show(call, lobby, rows);
        if (call.ItemsChanged || reply is ToC_LOBBY or ToC_PURCHASE_PRODUCT)
            reply.C_ShopData = Catalogue(call);
    }

    /// <summary>Whether the player has ever bought a product.</summary>
    public static bool HasBought(WebCall call, string product) => call.Read<Sales>("shop").Last.ContainsKey(product);

    private ToC_PURCHASE_PRODUCT Purchase(WebCall call, ToS_PURCHASE_PRODUCT request)
    {
        // Only the product's ID is taken from the request; price and contents come from the
        // server's row.
        var row = rows.Find(row => row.ID == request.productId) ?? throw new WebError("판매가 끝난 상품입니다.");
        var sales = call.Read<Sales>("shop");
        // IsOnSale turns non-members away only from free boxes, so this check is what keeps them
        // from buying the priced ones.
        if (IsForMembers(row) && !IsMember(call))
            throw new WebError("멤버십 회원만 이용하실 수 있습니다.");
        if (!IsOnSale(call, row, sales))
            throw new WebError("지금은 구매하실 수 없는 상품입니다.");
        var reply = new ToC_PURCHASE_PRODUCT { productType = row.TYPE, productId = row.ID, price = row.PRICE, options = row.OPTS };
        // Cash has no wallet, and Price.Pay would throw on it, so it needs the client's payment
        // option and is counted by PayLimits instead.
        if (!row.PRICE.StartsWith(Consts.ASSET_TYPE_CASH, StringComparison.Ordinal))
            Price.Pay(call, row.PRICE, "shop " + row.ID);
        else if (request.options?.GetValueOrDefault(PaymentOption) != LocalPayment)
            throw new WebError("결제가 완료되지 않았습니다.");
        else
            PayLimits.Pay(context, call, MoneyData.Parse(row.PRICE)!.value);
        reply.resultData = row.CATEGORY == Consts.PRD_CATEGORY_LUCKYBOX ? Draw(call, row) : Deliver(call, row);
        // Written after payment and delivery have succeeded; it holds the date alone, so limits
        // count calendar days, not hours.
        sales.Last[row.ID] = Today;
        call.Write("shop", sales);
        if (row.CATEGORY == Consts.PRD_CATEGORY_LOBBYEVENT)
            reply.C_EventData = new PackageRewards(context).Show(call).ToDictionary(shown => shown.Id, shown => shown.State);
        return reply;
    }

    private List<string> Draw(WebCall call, TableRowProduct row)
    {
        // What will be drawn is not known yet, so both wallets must have room.
        HoldingLimit.Demand(call, Asset.Chip);
        HoldingLimit.Demand(call, Asset.Coin);
        var prizes = boxes.Draw(row.ID);
        Reward.GiveDrawn(call, string.Join(',', prizes).Replace("@FREE", ""), "shop " + row.ID);
        return prizes;
    }

    private List<string> Deliver(WebCall call, TableRowProduct row)
    {
        var isPlan = row.CATEGORY == Consts.PRD_CATEGORY_MEMBERSHIP;
        // Comes before the reward is given, because Change converts the days left of the
        // membership that the player still has.
        if (isPlan)
            Memberships.Change(call, row, rows.Where(plan => plan.CATEGORY == row.CATEGORY));
        Reward.Give(call, row.OPTS[ProductOption.PRODUCT], "shop " + row.ID);
        // Change sets the next gift to now when none was pending, so the first weekly gift can
        // arrive with the purchase itself.
        if (isPlan)
            Memberships.SendGifts(call, context.Now);
        // An offer holds for one purchase: this closes all products of its kind.
        if (row.OPTS.TryGetValue(ProductOption.OFFER, out var offer))
            Offers.End(call, offer);
        return [.. row.OPTS[ProductOption.PRODUCT].Split(',')];
    }

    private ToC_PRODUCT_INFO Explain(WebCall call, ToS_PRODUCT_INFO request)
    {
        var row = rows.Find(row => row.ID == request.productId) ?? throw new WebError("판매가 끝난 상품입니다.");
        return new()
        {
            productId = row.ID, productType = row.TYPE,
            productInfo = row.OPTS.GetValueOrDefault(ProductOption.IMG, ""),
        };
    }

    private Dictionary<string, Dictionary<string, P_Product>> Catalogue(WebCall call)
    {
        var sales = call.Read<Sales>("shop");
        // A free draw that is used up stays in the list, hidden: the client knows the box by it.
        return rows.Where(row => row.CATEGORY == Consts.PRD_CATEGORY_LUCKYBOX || IsOnSale(call, row, sales))
            .GroupBy(row => row.CATEGORY).ToDictionary(
            category => category.Key,
            category => category.ToDictionary(row => row.ID, row =>
            {
                var product = row.ToProduct();
                if (!IsOnSale(call, row, sales)) product.order = -1;
                return product;
            }));
    }

    /// <summary>
    /// The cases are tried in order and the first that fits decides: offers and costumes return
    /// before the sales record is looked at, so earlier purchases do not limit them.
    /// </summary>
    private bool IsOnSale(WebCall call, TableRowProduct row, Sales sales)
    {
        // Priced members' boxes stay visible to everybody; Purchase refuses them with a message
        // about membership.
        if (IsForMembers(row) && row.PRICE.StartsWith(Consts.ASSET_TYPE_FREE, StringComparison.Ordinal) && !IsMember(call))
            return false;
        if (row.OPTS.TryGetValue(ProductOption.OFFER, out var offer))
            return Offers.IsOpen(call, offer);
        // A costume stays for good, and fits its partner alone.
        if (row.OPTS.GetValueOrDefault(ProductOption.PRODUCT)?.Split(':') is ["COSTUME", var costume])
            return call.Read<Profile>("profile") is var profile && !profile.Costumes.Contains(costume)
                && profile.Girls.ContainsKey(context.Tables.Costumes.First(row => row.ID == costume).GIRLCHAR!);
        if (!sales.Last.TryGetValue(row.ID, out var last))
            return true;
        // A product with a CODE sells once for each player, whatever its condition says.
        if (row.OPTS.ContainsKey(ProductOption.CODE))
            return false;
        var isNewDay = Calendar.IsNewDay(last, Today);
        // Periods follow the calendar: a weekly product bought on Sunday is back on Monday, a
        // monthly one bought on 31 January is back on 1 February. The ISO week number carries no
        // year, so the test for more than seven days catches the same week number a year later.
        // Without a condition there is no limit.
        return row.OPTS.GetValueOrDefault(ProductOption.CONDITION) switch
        {
            "DAILY" => isNewDay,
            "WEEKLY" => isNewDay
                && (ISOWeek.GetWeekOfYear(last) != ISOWeek.GetWeekOfYear(Today) || (Today - last).Duration() > TimeSpan.FromDays(7)),
            "MONTHLY" => isNewDay && (last.Year, last.Month) != (Today.Year, Today.Month),
            _ => true,
        };
    }

    private static bool IsForMembers(TableRowProduct row) => row.CATEGORY == Consts.PRD_CATEGORY_LUCKYBOX && !row.ID.Contains("NORMAL");

    private static bool IsMember(WebCall call) => call.Read<Profile>("profile").Membership != "NONE";

    private DateTime Today => context.Time.GetLocalNow().Date;
}
