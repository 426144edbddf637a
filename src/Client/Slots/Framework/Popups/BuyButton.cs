/*
 * Builds one offer button as a SlotButton whose label carries the art and two faces: caption with
 * price, or a text for a bought round. PopBuyFeature drives it from outside: it writes the price
 * first, then sets Available, and switches the faces through ShowFace when a bought round starts
 * or ends. How an unavailable button is dimmed, by alpha or by tint, is read from the machine's
 * base data once, in the constructor.
 */
using Client.Ui;

namespace Client.Slots;

/// <summary>The button of an offer beside the reels: its picture, its name and its price.</summary>
internal sealed class BuyButton : Node
{
    private const float PriceWidth = 88, ArtScale = 0.36f, TextMiddle = 26, PaleAlpha = 180 / 255f;

    private readonly Color dimmed;
    private readonly bool is_use_alpha;
    private readonly Node obj_info_on = new("On"), obj_info_off = new("Off") { Active = false };
    private readonly Label text_bet = new()
    {
        // The two lines are one number.
        Name = "text_bet", FontSize = 21, Weight = Weight.Black, Color = Ramp.Gold.Mid, Outline = Ramp.Gold.Ink, LineSpacing = 0.56f,
        Align = Align.Right, Position = new(TextMiddle, -10),
    };

    public BuyButton(SlotMachine machine, string name, Node art, string caption, Action clicked)
    {
        is_use_alpha = machine.ClientData.Base.is_use_alpha;
        dimmed = Color.Hex(machine.ClientData.Base.buyDimmedColor);
        var button = Add(new SlotButton(machine, "violet", "", new(168, 76), clicked) { Name = name, Sound = "" });
        art.Scale = new(ArtScale);
        art.Position = new(-50, 2);
        var well = new Sprite("row") { Size = new(PriceWidth + 10, 42), Position = text_bet.Position };
        obj_info_on.Children.Add([Caption(caption, 22), well, text_bet]);
        obj_info_off.Add(Caption(LocalizingManager.GetStr("slot_bought"), 0));
        button.Label.Children.Add([art, obj_info_on, obj_info_off]);
    }

    /// <summary>It can be bought now.</summary>
    public bool Available
    {
        get;
        // Every assignment repaints, but only the look changes here;
        // PopBuyFeature.OnClickBuyFeature checks Available itself before it opens the question.
        set
        {
            field = value;
            if (is_use_alpha) FeatureActive_Alpha();
            else FeatureActive_Color();
        }
    }

    public void ShowPrice(long price, bool inVouchers)
    {
        text_bet.Text = inVouchers ? SlotStringUtil.GetComma(price) : SlotStringUtil.GetLastSize(price, 18, true, "right");
        // The text must be set before this, since the scale comes from its new width. It only
        // shrinks: a width of 110 gives 88 / 110 = 0.8, while one of 60 stays at 1.
        text_bet.Scale = new(Math.Min(1, PriceWidth / text_bet.Width));
    }

    /// <summary>The face with the price, or the one of a bought round that runs.</summary>
    public void ShowFace(bool on)
    {
        obj_info_on.Active = on;
        obj_info_off.Active = !on;
    }

    private void FeatureActive_Alpha() => Alpha = Available ? 1 : PaleAlpha;

    private void FeatureActive_Color() => Tint = Available ? Color.White : dimmed;

    private static Label Caption(string text, float y) => new(text)
    {
        FontSize = 14, Weight = Weight.ExtraBold, Shadow = Ramp.Violet.Ink, Position = new(TextMiddle, y), Size = new(100, 20), Fit = true,
    };
}
