using System.Numerics;

namespace Client;

/// <summary>One product on a card: its picture, what it holds, and its price to press.</summary>
public class ListItemShopBase : Node
{
    public static readonly Vector2 Card = new(200, 400);

    private const int MostLines = 3;
    private const float MostGrowth = 1.35f;
    private static readonly Vector2 ArtRoom = new(168, 142);

    // Those that are worth most for their price shine.
    private static readonly HashSet<string> Shining = ["g_ov_ruby_1110", "aa_ov_ruby_1110", "g_ov_ruby_1259", "aa_ov_ruby_1259"];

    private readonly Sprite fx = new("glow:gold") { Name = "fx", Size = Card, Active = false };
    private readonly Label lbName = new() { Name = "title", FontSize = 20, Weight = Weight.ExtraBold, Size = new(Card.X - 28, 30), Fit = true, Y = 170, Active = false };
    private readonly Sprite ground = new("common/ground") { Name = "ground", Active = false };
    private readonly ImageLoader imageLoader = new() { Room = ArtRoom, Y = 74 };
    private readonly Sprite image_notFound = new("popup/gift") { Name = "image_notFound", Y = 74, Active = false };
    private readonly Sprite ribbon = new("ribbon") { Name = "tag", Size = new(118, 28), Position = new(-41, 137) };
    private readonly Label tag = new() { FontSize = 13.5f, Weight = Weight.ExtraBold, Size = new(98, 22), Fit = true, X = -4 };
    private readonly Label value = new() { Name = "value", FontSize = 30, Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Shadow = Ramp.Gold.Ink, Size = new(Card.X - 24, 44), Fit = true, Y = -38 };
    private readonly Label unit = new() { Name = "unit", FontSize = 16, Weight = Weight.Bold, Y = -70, Size = new(Card.X - 24, 24), Fit = true };
    private readonly List<(Sprite Row, Sprite Icon, Label Name, Label Amount)> lines = [];
    private readonly PriceButton btnPurchase, btnPayment;
    private readonly SoundButton btnInfo;

    public ListItemShopBase(string ramp)
    {
        Size = Card;
        Add(fx);
        Add(new Sprite("plate:" + ramp) { Size = Card });
        Add(ground);
        Add(image_notFound);
        Add(imageLoader);
        Add(lbName);
        Add(ribbon).Add(tag);
        Add(value);
        Add(unit);
        for (int i = 0; i < MostLines; i++) lines.Add(Line(i));
        btnPurchase = Add(new PriceButton("jade", new(172, 52), OnClickBuy) { Name = "btnPurchase", Y = -160, Active = false });
        btnPayment = Add(new PriceButton("jade", new(172, 52), OnClickBuy) { Name = "btnPayment", Y = -160, Active = false });
        btnInfo = Add(new SoundButton("icon/info") { Name = "btnInfo", Size = new(28, 28), TouchMargin = 8, Position = new(78, 137), Clicked = OnClickInfo, Active = false });
        imageLoader.OnComplete = ShowArt;
        imageLoader.OnFail = () => image_notFound.Active = true;
    }

    public string id_product { get; private set; } = "";

    public P_Product? info { get; private set; }

    /// <summary>Shows a product; without one the buttons do nothing.</summary>
    public virtual void Init(string key, P_Product? data)
    {
        (id_product, info) = data == null ? ("", null) : (key, data);
        if (info == null || key.Length == 0) return;
        (lbName.Active, lbName.Text) = (true, info.name ?? "");
        image_notFound.Active = ground.Active = false;
        imageLoader.Load(info.opts?.GetValueOrDefault("IMG") ?? "shop/" + key);
        ShowPrice(info.price ?? "");
        btnInfo.Active = info.opts?.GetValueOrDefault("INFO") == "Y";
        fx.Active = Shining.Contains(key);
        tag.Text = info.opts?.GetValueOrDefault("TAG") ?? "";
        ribbon.Active = tag.Text.Length > 0;
        ShowWares(Ware.Of(info));
    }

    protected virtual void OnClickInfo() => ProductPopupManager.ShowProductInfo(id_product, info, false);

    protected virtual void OnClickBuy()
    {
        if (id_product.Length == 0 || string.IsNullOrEmpty(info?.price)) return;
        if (info.price.Split(':')[0] == Consts.ASSET_TYPE_CASH) ProductPopupManager.Payment(id_product, info);
        else Purchase();
    }

    /// <summary>Buys with the game's own money.</summary>
    protected virtual void Purchase() => ProductPopupManager.Purchase(id_product, info, "", true);

    // Small pictures grow a little, and all stand on the ground.
    private void ShowArt()
    {
        image_notFound.Active = false;
        var size = imageLoader.Size;
        float scale = Math.Min(MostGrowth, Math.Min(ArtRoom.X / size.X, ArtRoom.Y / size.Y));
        imageLoader.Scale = new(scale);
        ground.Active = true;
        ground.Size = new(size.X * scale * 0.9f, 20);
        ground.Y = imageLoader.Y - size.Y * scale / 2 + 6;
    }

    private void ShowPrice(string price)
    {
        bool cash = price.Split(':')[0] == Consts.ASSET_TYPE_CASH;
        (btnPayment.Active, btnPurchase.Active) = (price.Length > 0 && cash, price.Length > 0 && !cash);
        (cash ? btnPayment : btnPurchase).Show(price);
    }

    // One thing alone is written large, several stand in lines.
    private void ShowWares(List<Ware> wares)
    {
        bool alone = wares.Count == 1;
        value.Active = unit.Active = alone;
        if (alone) (value.Text, unit.Text) = (wares[0].Amount, Ware.IconOf(wares[0].Type).Length > 0 ? wares[0].Name : "");
        for (int i = 0; i < lines.Count; i++)
        {
            var (row, icon, name, amount) = lines[i];
            row.Active = !alone && i < wares.Count;
            if (!row.Active) continue;
            // Two lines stand lower than three.
            row.Y = -10 - (i + (wares.Count == 2 ? 0.5f : 0)) * 36;
            (icon.Picture, name.Text, amount.Text) = (wares[i].Picture, wares[i].Name, wares[i].Amount);
        }
    }

    private (Sprite, Sprite, Label, Label) Line(int place)
    {
        const float width = 176;
        var row = Add(new Sprite("row") { Name = $"line{place + 1}", Size = new(width, 32) });
        var icon = row.Add(new Sprite { Size = new(24, 24), X = 19 - width / 2 });
        var name = row.Add(new Label { FontSize = 13.5f, Weight = Weight.SemiBold, Size = new(66, 24), Fit = true, Align = Align.Left, Pivot = new(0, 0.5f), X = 36 - width / 2 });
        var amount = row.Add(new Label { FontSize = 15.5f, Weight = Weight.ExtraBold, Gradient = Ink.Money, Size = new(64, 24), Fit = true, Align = Align.Right, Pivot = new(1, 0.5f), X = width / 2 - 10 });
        return (row, icon, name, amount);
    }
}
