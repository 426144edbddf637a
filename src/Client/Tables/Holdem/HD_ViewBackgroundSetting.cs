namespace Client.Tables.Holdem;

/// <summary>A plate in the colour that the player has chosen for the table.</summary>
public sealed class HD_ViewBackgroundSetting : Sprite
{
    private static readonly Dictionary<string, string> Variants = new() { ["R"] = "ruby", ["G"] = "jade", ["B"] = "sky" };

    public HD_ViewBackgroundSetting() => Listen(PlayerSettingData.GetInstance().OnChangeBackground, Display);

    protected override void OnShow() => Display();

    private void Display() => Picture = "plate-deep:" + Variants.GetValueOrDefault(PlayerSettingData.GetInstance().BgHoldem, "jade");
}
