using Client.Net;
using Client.Ui;

namespace Client.Tables;

/// <summary>One button of the betting bar: the name of the bet and what it costs.</summary>
public sealed class BtnBetting : SoundButton
{
    public const float ButtonHeight = 60;

    private readonly Sprite spr_money = new("icon/chip") { Name = "spr_money", Size = new(17, 17) };
    private readonly Label tf_money = new() { Name = "tf_money", FontSize = 15, Weight = Weight.Bold, Fit = true };
    private readonly Grid price = new() { Name = "price", Gap = new(4, 0), Active = false };
    private readonly Sprite die_check = new("check") { Name = "die_check", Size = new(28, 28), Active = false };

    public BtnBetting()
        : base("")
    {
        // The price sinks with the name.
        Label.Add(price);
        price.Children.Add([spr_money, tf_money]);
        Add(die_check);
        Label.Color = Ink.Second;
    }

    public BettingType type { get; private set; }

    /// <summary>It can be pressed.</summary>
    public bool IsEnable
    {
        get => Enabled;
        set
        {
            Enabled = value;
            Display();
        }
    }

    /// <summary>Makes it the button of a bet.</summary>
    public void Init(BettingType type)
    {
        this.type = type;
        Name = "btn_" + BetLook.Of(type).Key;
        Picture = "bet:" + BetLook.Of(type).Key;
        Label.Text = BetLook.ToText(type);
        die_check.Active = LoungeGameManager.GetInstance().ingameLounge && type == BettingType.Die;
        Display();
    }

    /// <summary>What the bet costs; nothing for 0.</summary>
    public void SetMoney(long amount)
    {
        tf_money.Text = amount == 0 ? "" : StringUtil.ParseMoney(amount);
        price.Active = amount != 0;
        Display();
    }

    /// <summary>Ticks the box that gives up in advance.</summary>
    public void SetDieCheck(bool ticked) => die_check.Picture = ticked ? "check:on" : "check";

    // The bar also hears who presses too early.
    protected override void OnClick()
    {
        if (IsEnable) base.OnClick();
        else Clicked?.Invoke();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Display();
    }

    private void Display()
    {
        Label.Gradient = IsEnable ? BetLook.Of(type).Gradient : null;
        Label.Shadow = IsEnable ? Color.Hex("#03041A").WithAlpha(0.6f) : null;
        Label.FontSize = IsEnable && !price.Active ? 26 : 22;
        Label.AlignY = price.Active ? AlignY.Top : AlignY.Middle;
        Label.Size = new(Size.X - 16, 52);
        Label.X = die_check.Active ? 14 : 0;
        die_check.Position = new(-44, 2);
        price.Y = -14;
        spr_money.Picture = ChannelData.GetInstance().GetCurrentAssetType() == Consts.ASSET_TYPE_COIN ? "icon/coin" : "icon/chip";
        tf_money.Size = default;
        if (tf_money.PrintedSize.X > Size.X - 40) tf_money.Size = new(Size.X - 40, 20);
    }
}
