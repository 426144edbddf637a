/*
 * Exchanges a coupon code for the reward text that the coupon table holds for it, refusing a code
 * that is unknown or that the player's "coupons" record already contains, and answers with a popup
 * that names the reward.
 */
namespace Server;

/// <summary>Coupons: every code works once for every player.</summary>
internal sealed class Coupons(ServerContext context) : IServerPart
{
    private sealed class Coupon
    {
        public string ID = "", REWARD = "";
    }

    private readonly Dictionary<string, string> rewards =
        context.Tables.Read<Coupon>("coupon").ToDictionary(coupon => coupon.ID, coupon => coupon.REWARD, StringComparer.OrdinalIgnoreCase);

    public void AddHandlers(WebHandlers handlers) => handlers.Add<ToS_COUPON, ToC_COUPON>(Use);

    private ToC_COUPON Use(WebCall call, ToS_COUPON request)
    {
        // The table ignores case, but the set of used codes is declared without such a comparer,
        // so " ab1" and "AB1" must become one spelling here.
        var code = request.couponCode?.Trim().ToUpperInvariant() ?? "";
        if (!rewards.TryGetValue(code, out var reward))
            throw new WebError("존재하지 않는 쿠폰 번호입니다. 다시 확인해 주세요.");
        var used = call.Read<HashSet<string>>("coupons");
        if (!used.Add(code))
            throw new WebError("이미 사용한 쿠폰입니다.");
        call.Write("coupons", used);
        Reward.Give(call, reward, "coupon " + code);
        var text = StringUtilKR.ReplaceJosa($"쿠폰 선물로 {Reward.Describe(reward)}(을)를 받았습니다.");
        return new() { C_PopupList = [new() { type = Consts.POPUP_TOAST_MID, text = text, options = new() { ["RWD"] = reward } }] };
    }
}
