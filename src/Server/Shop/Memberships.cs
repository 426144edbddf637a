namespace Server;

/// <summary>What a membership does by itself: one that was paid in won renews its gift, a royal ticket, every week.</summary>
internal sealed class Memberships(ServerContext context) : IServerPart
{
    private const long Day = 86_400;

    /// <summary>Before a plan is bought: the running days of a lower grade become as many as their price buys.</summary>
    /// <param name="plans">All products that sell a plan.</param>
    public static void Change(WebCall call, TableRowProduct bought, IEnumerable<TableRowProduct> plans)
    {
        var profile = call.Read<Profile>("profile");
        var now = call.Ledger.Now.ToUnixTimeSeconds();
        var (grade, days) = PlanOf(bought);
        if (profile.Membership != "NONE" && profile.Membership != grade)
        {
            var price = MoneyData.Parse(bought.PRICE)!;
            var running = plans.First(plan => PlanOf(plan).Grade == profile.Membership && MoneyData.Parse(plan.PRICE)!.type == price.type);
            var worth = (double)MoneyData.Parse(running.PRICE)!.value / PlanOf(running).Days / ((double)price.value / days);
            if (worth > 1)
                throw new WebError("이미 더 높은 등급의 멤버십을 이용하고 계십니다.");
            profile.MembershipUntil = now + (long)((profile.MembershipUntil - now) * worth);
            profile.GiftsUntil = Math.Min(profile.GiftsUntil, profile.MembershipUntil);
        }
        if (bought.OPTS.TryGetValue(ProductOption.WEEKLY, out var gift))
        {
            profile.Gift = gift;
            profile.GiftsUntil = Math.Max(profile.GiftsUntil, now) + days * Day;
            if (profile.NextGift == 0)
                profile.NextGift = now;
        }
        call.Write("profile", profile);
    }

    public void AddHandlers(WebHandlers handlers) { }

    public void OnRequest(WebCall call, ToS_PACKETBASE request) => SendGifts(call, context.Now);

    /// <summary>Puts every gift that is due into the inbox, also those of weeks in which the player did not come.</summary>
    public static void SendGifts(WebCall call, long now)
    {
        var profile = call.Read<Profile>("profile");
        if (profile.NextGift == 0 || profile.NextGift > now)
            return;
        for (; profile.NextGift <= now && profile.NextGift < profile.GiftsUntil; profile.NextGift += 7 * Day)
            Mailbox.Send(call.Ledger, call.Player, new() { Sender = "MEMBERSHIP", Text = "멤버십 주간 선물", Reward = profile.Gift });
        if (profile.NextGift >= profile.GiftsUntil)
            profile.NextGift = 0;
        call.Write("profile", profile);
        call.ItemsChanged = true;
    }

    private static (string Grade, long Days) PlanOf(TableRowProduct row) =>
        Reward.Read(row.OPTS[ProductOption.PRODUCT]).Where(part => part.Kind == "MEMBERSHIP").Select(part => (part.What, part.Days)).First();
}
