/*
 * A small pill button that opens a web view for the key it holds; its owner can swap that key
 * through ChangeUrlType.
 */
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>Opens the page with the odds.</summary>
public sealed class BtnInfoGacha : SoundButton
{
    /// <summary>
    /// Read at the click, so a key changed later decides the next page without a new button.
    /// </summary>
    private URL_KEY urlKey;

    public BtnInfoGacha(URL_KEY urlKey)
        : base("pill", LocalizingManager.GetStr("Item_Probability_Information"))
    {
        this.urlKey = urlKey;
        Size = new(124, 32);
        TouchMargin = 6;
        Label.FontSize = 14;
        Label.Weight = Weight.Bold;
        Label.Color = Ink.Second;
        Label.Fit = true;
        Label.Size = Size - new System.Numerics.Vector2(20, 4);
        Clicked = Open;
    }

    /// <summary>Makes it lead to another page.</summary>
    public void ChangeUrlType(URL_KEY key) => urlKey = key;

    private void Open() => PopWebView.CreateGachaWebView(urlKey);
}
