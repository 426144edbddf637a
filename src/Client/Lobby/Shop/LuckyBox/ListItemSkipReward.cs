/*
 * Draws one reward of a draw, laid out at full size inside one node that is scaled as a whole for
 * the small form. The title stands outside that node, so SetReward works out its measures
 * separately. Whether it is a bonus decides the pictures, the badge and how fast OnFrame turns the
 * background.
 */
using System.Numerics;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>One reward of a draw on its card; a bonus comes in a frame of gold.</summary>
public sealed class ListItemSkipReward : Node
{
    /// <summary>
    /// Makes the small card 142.5 by 153.9.
    /// </summary>
    private const float Small = 0.57f;

    private static readonly Vector2 Card = new(250, 270);

    private readonly Node card = new("card");
    private readonly Sprite sprBG1 = new() { Name = "bg1" }, sprBG2 = new() { Name = "bg2", Y = 24 };
    private readonly ProductPicture texRwd = new(new(200, 190)) { Name = "texImg", Y = 22 };
    private readonly Sprite titleFrame = new() { Size = new(226, 48), Y = -96 };
    private readonly Sprite sprBonus = new("button:gold") { Name = "sprBonus", Size = new(132, 40), Y = 130 };
    private readonly Label lbTitle = new() { Name = "title", Weight = Weight.ExtraBold, Fit = true, Y = -96 };

    public ListItemSkipReward()
    {
        Add(card).Children.Add([sprBG1, sprBG2, texRwd, titleFrame, sprBonus]);
        sprBonus.Add(new Label(LocalizingManager.GetStr("luckybox_bonus"))
        {
            FontSize = 23, Weight = Weight.Black, Color = Ramp.Gold.Ink, Y = 2,
        });
        // Outside the scaled node the title can have a font of its own: 16 when small, where
        // scaling 25 would give 14.25.
        Add(lbTitle);
    }

    /// <summary>Draws a reward; one that could not be read leaves an empty card.</summary>
    public void SetReward(LuckyBoxRewardData? data, bool small)
    {
        var scale = small ? Small : 1;
        var bonus = data?.bonus == true;
        Size = Card * scale;
        card.Scale = new(scale);
        (sprBG1.Picture, sprBG2.Picture) =
            bonus ? ("shop/img_list_bg3", "shop/img_slot_deco2") : ("shop/img_list_bg", "shop/img_slot_deco");
        (titleFrame.Name, titleFrame.Picture) = bonus ? ("BonusTitle", "jackpot") : ("NormalTitle", "well");
        sprBonus.Active = bonus;
        // False without data as well, which is why the next line may read data.
        texRwd.Active = data?.Picture.Length > 0;
        if (texRwd.Active) texRwd.Load(data!.Picture);
        lbTitle.Text = data?.strTitle ?? "";
        titleFrame.Active = lbTitle.Text.Length > 0;
        lbTitle.FontSize = small ? 16 : 25;
        lbTitle.Size = new Vector2(206, 44) * scale;
        // Follows the frame, which shrinks with the card: -96 becomes -54.72.
        lbTitle.Y = titleFrame.Y * scale;
        lbTitle.Gradient = data?.strRwd.Length > 0 ? Ink.Money : null;
    }

    /// <summary>
    /// Delta keeps the speed the same at any frame rate; a bonus turns three times as fast.
    /// </summary>
    protected override void OnFrame() => sprBG2.Rotation -= (sprBonus.Active ? 30 : 10) * App.Clock.Delta;
}
