using System.Numerics;

namespace Client.Slots;

/// <summary>Sells the machine's feature: a button with the price that stays beside the reels, and a question before the money goes.</summary>
public class PopBuyFeature : SlotPart
{
    private const float PriceWidth = 110;

    private static readonly Color Dimmed = Color.Hex("#A1A1A1");

    private readonly Node obj_info = new("info") { Position = new(-84, -98), Active = false };
    private readonly SlotButton btn_buy_feature;
    private readonly Node obj_info_on = new("On"), obj_info_off = new("Off") { Active = false };
    private readonly Label text_bet = new() { Name = "text_bet", FontSize = 20, Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, LineSpacing = 0.78f, Y = -26 };

    public PopBuyFeature(SlotMachine machine)
        : base(machine)
    {
        // It belongs to the screen: bars and what unfolds from them lie over it.
        (Name, Order) = ("buyFeature", SlotMachine.BarOrder - SlotMachine.PopupOrder - 1);
        Purchase = new(machine, FeatureArt(1), OnClickOk);
        btn_buy_feature = new(machine, "violet", "", new(132, 104), OnClickBuyFeature) { Name = "btn_feature", Sound = "" };
        obj_info_on.Children.Add([FeatureArt(0.66f), new Label(LocalizingManager.GetStr("slot_buy")) { FontSize = 15, Weight = Weight.ExtraBold, Shadow = Ramp.Violet.Ink, Y = 2 }, text_bet]);
        obj_info_on.Children[0].Y = 58;
        obj_info_off.Children.Add([FeatureArt(0.66f), new Label(LocalizingManager.GetStr("slot_bought")) { FontSize = 14, Weight = Weight.ExtraBold, Shadow = Ramp.Violet.Ink, Y = -20 }]);
        obj_info_off.Children[0].Y = 40;
        btn_buy_feature.Label.Children.Add([obj_info_on, obj_info_off]);
        obj_info.Add(btn_buy_feature);
        Add(new Anchor(1, 0) { Children = { obj_info } });
        Listen(machine.Manager.OnChangeManagerState, InfoState);
        Listen(Rules.OnChangeTotalBet, InfoState);
        Listen(Spin.OnChangeFreeSpinState, FreeSpinState);
    }

    /// <summary>The question, where the price stands in large letters.</summary>
    public PopBuyFeaturePurchase Purchase { get; }

    /// <summary>Buying is possible now.</summary>
    public bool is_active { get; private set; }

    /// <summary>The question is open.</summary>
    public bool IsPurchase => Purchase.Active;

    /// <summary>Shows the button with its price, on machines that sell a feature.</summary>
    public virtual void OpenPop()
    {
        Show(true);
        FreeSpinState();
    }

    /// <summary>Looks again whether the player can buy: between rounds, with enough credit.</summary>
    protected void InfoState()
    {
        if (Spin.FreeSpinFlag) return;
        text_bet.Text = SlotStringUtil.GetLastSize(Rules.BuyPrice, 18, true, "right");
        text_bet.Scale = new(Math.Min(1, PriceWidth / text_bet.Width));
        Purchase.Price = Rules.BuyPrice;
        Dim(Machine.Manager.CanSpin && !Spin.AutoSpinFlag && !Spin.TurboSpinFlag && Machine.Manager.Credit >= Rules.BuyPrice);
    }

    protected virtual void OnClickBuyFeature()
    {
        Machine.Manager.RefreshByButtonEvent();
        InfoState();
        if (!is_active) return;
        Machine.Sounds.PlaySFX("CoBaseButton");
        Purchase.Active = true;
    }

    /// <summary>Buys, if nothing has changed while the player was asked.</summary>
    protected virtual void OnClickOk()
    {
        Purchase.Close();
        if (!Machine.Manager.CanSpin) Machine.Popups.Ask(new(SlotTextData.guide, SlotTextData.royal_not_buy, new(SlotTextData.confirm)));
        else if (Machine.Manager.PressBuy()) Show(false);
    }

    /// <summary>The picture of what is sold: by default the symbol that leads to it.</summary>
    protected virtual Node FeatureArt(float scale)
    {
        var theme = Machine.Theme;
        int symbol = theme.Symbols.ContainsKey(Tuning.scatterId) ? Tuning.scatterId : theme.Wilds.Keys.DefaultIfEmpty(theme.Symbols.Keys.Max()).Max();
        return new Figure($"slots/{Machine.Entry.Theme}/{theme.Symbols[symbol]}") { Scale = new(scale), PlaysWhenShown = "idle" };
    }

    private void Show(bool on) => (obj_info_on.Active, obj_info_off.Active) = (on, !on);

    private void FreeSpinState()
    {
        if (!Spin.BuySpinFlag) Show(true);
        obj_info.Active = Rules.SlotRuleData.buyFreeSpinsPriceRate100 > 0 && !Spin.FreeSpinFlag;
        InfoState();
    }

    private void Dim(bool active)
    {
        is_active = active;
        btn_buy_feature.Tint = active ? Color.White : Dimmed;
    }
}
