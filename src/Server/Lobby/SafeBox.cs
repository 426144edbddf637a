/*
 * Moves chips and coins between wallet and safe, and won-back coins from the passbook into the
 * wallet. Both handlers end in the static Move, which checks the amount against the source and the
 * limit of the target before it books two changes that cancel out.
 */
namespace Server;

/// <summary>The safe box, in which money cannot be lost at a table, and the passbook of coins won back.</summary>
internal sealed class SafeBox : IServerPart
{
    /// <summary>
    /// Wallet names the asset whose unit and limit apply in both directions, since HoldingLimit
    /// knows only Chip and Coin.
    /// </summary>
    private static readonly Dictionary<string, (Asset From, Asset To, Asset Wallet)> moves = new()
    {
        ["CHIP_TO_SAFE"] = (Asset.Chip, Asset.ChipSafe, Asset.Chip),
        ["CHIP_TO_GAME"] = (Asset.ChipSafe, Asset.Chip, Asset.Chip),
        ["COIN_TO_SAFE"] = (Asset.Coin, Asset.CoinSafe, Asset.Coin),
        ["COIN_TO_GAME"] = (Asset.CoinSafe, Asset.Coin, Asset.Coin),
    };

    public void AddHandlers(WebHandlers handlers)
    {
        handlers.Add<ToS_SAFEBOX, ToC_SAFEBOX>(Move);
        handlers.Add<ToS_WITHDRAW_RAKEBACK_COIN, ToC_WITHDRAW_RAKEBACK_COIN>(Withdraw);
    }

    private ToC_SAFEBOX Move(WebCall call, ToS_SAFEBOX request)
    {
        if (!moves.TryGetValue(request.move ?? "", out var move))
            throw new WebError("알 수 없는 요청입니다.");
        Move(call, move.From, move.To, request.amount, move.Wallet, "safe box");
        return new() { move = request.move, amount = request.amount };
    }

    private ToC_WITHDRAW_RAKEBACK_COIN Withdraw(WebCall call, ToS_WITHDRAW_RAKEBACK_COIN request)
    {
        Move(call, Asset.Rakeback, Asset.Coin, request.amountWithdrawCoin, Asset.Coin, "rakeback");
        return new();
    }

    private static void Move(WebCall call, Asset from, Asset to, long amount, Asset wallet, string reason)
    {
        // Requests count whole coins or chips, the ledger counts units. With a unit of 1,000, a
        // holding of 2,500 lets 2 be moved and 500 stay.
        var unit = AccountPurse.UnitOf(wallet);
        var most = HoldingLimit.Of(call.Ledger, call.Player, wallet) / unit;
        // Compared in whole coins or chips: an amount out of a bad request could overflow as thousandths.
        if (amount <= 0 || amount > call[from] / unit)
            throw new WebError("옮기실 금액을 다시 확인해 주세요.");
        // The room is negative when the target is already over its limit, and then no amount
        // passes.
        if (amount > most - call[to] / unit)
            throw new WebError("보유 한도를 초과하여 옮기실 수 없습니다.");
        // The product cannot overflow, because the amount was held to the source's balance divided
        // by the unit.
        call.Change(from, -amount * unit, reason);
        call.Change(to, amount * unit, reason);
    }
}
