using Client.Ui;

namespace Client.Tables.Holdem;

/// <summary>The word that says that nobody can bet any more. While the board runs out, the rest of the table lies in the dark.</summary>
public sealed class HD_ShowDown : Node
{
    private readonly Label word = new("SHOWDOWN")
    {
        Name = "spine_showDown", FontSize = 78, Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink,
        Shadow = Ramp.Gold.Ink,
    };
    private readonly Node banner = new("banner") { Active = false };
    private readonly Sprite night = new(Pictures.White)
    {
        Name = "night", Size = new(Stage.MaxWidth, Stage.Height), Tint = Color.Hex("#02040F"), Alpha = 0, Active = false,
    };

    public HD_ShowDown()
    {
        Name = "HD_ShowDown";
        Add(banner);
        banner.Add(new Sprite(Pictures.White)
        {
            Name = "band", Size = new(Stage.MaxWidth, 132), Tint = Color.Hex("#03031A"), Alpha = 0.78f,
        });
        banner.Add(new Sprite("common/rays") { Size = new(620, 620), Alpha = 0.3f, Tint = Ramp.Gold.Mid, Additive = true });
        banner.Add(word);
    }

    /// <summary>Lies below the cards and seats.</summary>
    public Sprite Night => night;

    public void SetVisibleShowDown(bool visible)
    {
        banner.CancelTweens();
        if (!visible)
        {
            banner.FadeTo(0, 0.2).Then(() => banner.Active = false);
            return;
        }
        SoundManager.GetInstance().PlaySFXAddressable("HOLDEM_SHOWDOWN");
        banner.Active = true;
        banner.Alpha = 0;
        banner.FadeTo(1, 0.2);
        word.CancelTweens();
        word.Scale = new(2.4f);
        word.ScaleTo(1, 0.45).With(Ease.OutBack).Then(() => word.ScaleTo(1.06f, HD_DataScriptable.ShowdownTime));
    }

    /// <summary>Darkens the table, or lights it again.</summary>
    public void Darken(bool dark)
    {
        night.CancelTweens();
        night.Active = true;
        night.FadeTo(dark ? 0.55f : 0, 0.5).Then(() => night.Active = dark);
    }
}
