using Client.Net;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>Pays in won. The store behind it belongs to the game: it asks once more and takes no real money.</summary>
public sealed class PaymentManager : cSingletonNative<PaymentManager>
{
    /// <summary>Raised with the id of the product that was paid for.</summary>
    public Signal<string> OnSuccess { get; } = new();

    /// <summary>Raised with the id of the product that was not paid for.</summary>
    public Signal<string> OnFail { get; } = new();

    /// <summary>Opens the store's own question, then fetches the product.</summary>
    /// <param name="id">The product.</param>
    /// <param name="name">What the store calls it.</param>
    /// <param name="amount">Its price in <paramref name="currency"/>.</param>
    public void Pay(string id, string name, long amount, string currency)
    {
        var price = currency is "" or "KRW"
            ? LocalizingManager.GetStr("won", StringUtil.GetComma(amount))
            : $"{StringUtil.GetComma(amount)} {currency}";
        var store = PopCommon.Create(LocalizingManager.GetStr("payment_title"), LocalizingManager.GetStr("payment_msg", name, price),
            LocalizingManager.GetStr("payment_pay"), LocalizingManager.GetStr("cancel"));
        store.OnSubmit += () => Fetch(id);
        store.OnCancel += () => OnFail.Raise(id);
        store.BackRefuses = true;
    }

    private void Fetch(string id)
    {
        var request = WebServerIO.GetInstance()
            .Request(new ToS_PURCHASE_PRODUCT { productId = id, options = new() { ["PAYMENT"] = "LOCAL" } }, true);
        request.OnTocError += _ => OnFail.Raise(id);
        request.OnComplete += reply =>
        {
            ProductPopupManager.ShowGoods(reply.resultData);
            OnSuccess.Raise(id);
        };
    }
}
