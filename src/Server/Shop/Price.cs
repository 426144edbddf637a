/*
 * Turns a price string into withdrawals from the player's wallets. Pay parses it and picks the
 * wallet by its type of money, then Take compares the balance with the amount before changing it.
 * A short wallet ends in a WebError, a malformed price or unknown type in a FormatException.
 */
namespace Server;

/// <summary>Takes what something costs: "RUBY:30". A price always comes from the server's own tables.</summary>
internal static class Price
{
    /// <summary>Takes it out of the wallet; given rubies go before bought ones.</summary>
    public static void Pay(WebCall call, string price, string reason)
    {
        if (MoneyData.Parse(price) is not { } money)
            throw new FormatException($"\"{price}\" is no price.");
        switch (money.type)
        {
            case Consts.ASSET_TYPE_FREE:
                break;
            case Consts.ASSET_TYPE_CHIP:
                Take(call, Asset.Chip, money.value, "칩", reason);
                break;
            case Consts.ASSET_TYPE_COIN:
                Take(call, Asset.Coin, money.value * PlayerState.Coin, "코인", reason);
                break;
            case Consts.ASSET_TYPE_RUBY:
                // With 20 given rubies and a price of 30, 20 come from here and 10 from the bought
                // ones. The bought part is taken first because only that step can fail, so a
                // refusal leaves the given rubies untouched.
                var given = Math.Min(call[Asset.RubyFree], money.value);
                Take(call, Asset.RubyPaid, money.value - given, "루비", reason);
                call.Change(Asset.RubyFree, -given, reason);
                break;
            default:
                throw new FormatException($"Nothing can be paid with \"{money.type}\".");
        }
    }

    private static void Take(WebCall call, Asset asset, long amount, string name, string reason)
    {
        if (call[asset] < amount)
            throw new WebError(StringUtilKR.ReplaceJosa($"{name}(이)가 부족합니다."));
        call.Change(asset, -amount, reason);
    }
}
