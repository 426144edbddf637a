namespace Client.Slots;

/// <summary>Sells the machine's features: buttons with the price beside the reels, and a question before the money goes.</summary>
public class PopBuyFeature : SlotPart
{
    private const float ButtonStep = 84;

    private readonly Node obj_info = new("info") { Active = false };
    private readonly List<BuyButton> buttons = [];

    public PopBuyFeature(SlotMachine machine)
        : base(machine)
    {
        // It belongs to the screen: bars and what unfolds from them lie over it.
        Name = "buyFeature";
        Order = SlotMachine.BarOrder - SlotMachine.PopupOrder - 1;
        Purchase = new(machine, Offers.Select(FeatureArt), OnClickOk);
        var count = Tuning.buyChoiceInQuestion ? 1 : Offers.Length;
        for (var index = 0; index < count; index++)
        {
            var offer = index;
            var text = LocalizingManager.GetStr(Tuning.buyChoiceInQuestion ? "slot_buy" : Offers[offer].Text);
            var name = offer == 0 ? "btn_feature" : $"btn_feature{offer + 1}";
            var button = new BuyButton(machine, name, FeatureArt(Offers[offer]), text, () => OnClickBuyFeature(offer));
            button.Y = offer * ButtonStep;
            buttons.Add(obj_info.Add(button));
        }
        obj_info.Position = new(Tuning.buyPlace[0], Tuning.buyPlace[1]);
        Add(new Anchor(obj_info.X < 0 ? 1 : -1, 0) { Children = { obj_info } });
        Listen(machine.Manager.OnChangeManagerState, InfoState);
        Listen(machine.Manager.OnChangeVoucher, InfoState);
        Listen(Rules.OnChangeTotalBet, InfoState);
        Listen(Spin.OnChangeFreeSpinState, FreeSpinState);
        // Whatever else the player presses meanwhile is no answer to the question.
        Listen(machine.Manager.OnRefreshByButtonEvent, () => Purchase.Active = false);
    }

    /// <summary>The question, where the price stands in large letters.</summary>
    public PopBuyFeaturePurchase Purchase { get; }

    /// <summary>Something can be bought now.</summary>
    public bool is_active => buttons.Exists(button => button.Available);

    /// <summary>The question is open.</summary>
    public bool IsPurchase => Purchase.Active;

    private SlotOffer[] Offers => Machine.Theme.Offers;

    private bool Sells => Enumerable.Range(0, Offers.Length).All(offer => Rules.RateOf(offer) > 0);

    /// <summary>Shows the buttons with their prices, on machines that sell a feature.</summary>
    public virtual void OpenPop()
    {
        Active = true;
        Show(true);
        obj_info.Active = Sells;
        InfoState();
    }

    /// <summary>Nothing can be bought until the machine rests again.</summary>
    public virtual void Deactive()
    {
        foreach (var button in buttons) button.Available = false;
    }

    /// <summary>Shows the buttons as they look while a bought round runs.</summary>
    public virtual void ReplayBuyfeature()
    {
        Purchase.Active = false;
        Show(false);
    }

    /// <summary>Looks again whether the player can buy: between rounds, with enough to pay.</summary>
    protected void InfoState()
    {
        var rests = Machine.Manager.CanSpin && !Spin.Locked && !Spin.AutoSpinFlag && !Spin.TurboSpinFlag;
        for (var offer = 0; offer < buttons.Count; offer++) buttons[offer].Available = CheckVoucher(offer, rests);
        if (IsPurchase) Purchase.Display();
    }

    protected virtual void OnClickBuyFeature(int offer)
    {
        Machine.Manager.RefreshByButtonEvent();
        InfoState();
        if (!buttons[offer].Available) return;
        Machine.Sounds.PlaySFX("CoBaseButton");
        Purchase.OpenPurchase(offer);
    }

    /// <summary>Buys, if nothing has changed while the player was asked.</summary>
    protected virtual void OnClickOk(int offer)
    {
        Purchase.Close();
        if (!Machine.Manager.CanSpin) Machine.Popups.Ask(new(SlotTextData.guide, SlotTextData.royal_not_buy, new(SlotTextData.confirm)));
        else if (Machine.Manager.PressBuy(offer)) ReplayBuyfeature();
    }

    /// <summary>The picture of an offer, about as large as a symbol.</summary>
    public Node FeatureArt(SlotOffer offer)
    {
        var theme = Machine.Theme;
        var figure = offer.Art
            ?? theme.Symbols.GetValueOrDefault(offer.Symbol ?? Tuning.scatterId)
            ?? theme.Symbols[theme.Wilds.Keys.DefaultIfEmpty(theme.Symbols.Keys.Max()).Max()];
        return new Figure($"slots/{Machine.Entry.Theme}/{figure}") { PlaysWhenShown = "idle" };
    }

    // Writes the price of an offer, and tells whether the player can pay it.
    private bool CheckVoucher(int offer, bool active)
    {
        var manager = Machine.Manager;
        var price = manager.PriceOf(offer);
        buttons[offer].ShowPrice(price, manager.EventVoucher);
        return active && (manager.EventVoucher ? manager.Voucher : manager.Credit) >= price;
    }

    private void Show(bool on)
    {
        foreach (var button in buttons) button.ShowFace(on);
    }

    private void FreeSpinState()
    {
        if (!Spin.BuySpinFlag) Show(true);
        obj_info.Active = Sells && !Spin.FreeSpinFlag;
        InfoState();
    }
}
