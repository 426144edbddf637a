/*
 * Draws one reward on a large or a small card. The constructor only stacks the nodes; SetReward
 * sets pictures, texts and measures anew, so a card can be reused for another reward or size.
 * Without data the plate and the rays remain, with no title and no ribbon.
 */
using System.Numerics;

namespace Client;

/// <summary>One reward of a draw on its card.</summary>
public sealed class ListItemSkipReward : Node
{
    public static readonly Vector2 Large = new(250, 270), Small = new(146, 150);

    private readonly Sprite plate = new() { Name = "bg1" };
    private readonly Sprite rays = new("common/rays") { Name = "bg2", Alpha = 0.2f };
    private readonly Sprite texImg = new() { Name = "texImg" };
    private readonly Sprite sprBonus = new("ribbon") { Name = "sprBonus" };
    private readonly Label bonus = new(LocalizingManager.GetStr("luckybox_bonus")) { Weight = Weight.ExtraBold, X = -4 };
    private readonly Label lbTitle = new() { Name = "title", Weight = Weight.ExtraBold, Fit = true };

    public ListItemSkipReward()
    {
        Add(plate);
        Add(rays);
        Add(texImg);
        Add(sprBonus).Add(bonus);
        Add(lbTitle);
    }

    /// <summary>Draws a reward; one that could not be read leaves an empty card.</summary>
    public void SetReward(LuckyBoxRewardData? data, bool small)
    {
        Size = small ? Small : Large;
        float scale = small ? 0.56f : 1;
        (plate.Picture, plate.Size) = (data?.bonus == true ? "plate:pink" : "plate:violet", Size);
        rays.Size = new(Size.X * 0.98f);
        texImg.Y = rays.Y = 22 * scale;
        texImg.Picture = data?.Picture ?? "";
        texImg.SetNaturalSize();
        var natural = texImg.Size;
        // Fits the picture into 72% of the width and 52% of the height without distorting it. On
        // the large card that is 180 by 140.4, so a picture of 360 by 360 is scaled by 0.39. A
        // width of zero is left alone, as it can't be divided by.
        if (natural.X > 0) texImg.Size = natural * Math.Min(Size.X * 0.72f / natural.X, Size.Y * 0.52f / natural.Y);
        sprBonus.Active = data?.bonus == true;
        sprBonus.Size = small ? new(66, 22) : new(96, 28);
        // Puts the ribbon's left edge one unit inside the card's: on the large card the centre is
        // at 48 - 125 + 1 = -76.
        sprBonus.Position = new(sprBonus.Size.X / 2 - Size.X / 2 + 1, Size.Y / 2 - 26 * (small ? 0.9f : 1));
        bonus.FontSize = small ? 12 : 15;
        lbTitle.Text = data?.strTitle ?? "";
        (lbTitle.FontSize, lbTitle.Size) = (small ? 15 : 23, new(Size.X - 20, 34));
        lbTitle.Gradient = data?.strRwd.Length > 0 ? Ink.Money : null;
        lbTitle.Y = -Size.Y / 2 + 38 * (small ? 0.62f : 1);
    }
}
