namespace Client;

/// <summary>The pages of the web that tell how chance is shared out, by their names in the table of addresses.</summary>
public enum URL_KEY
{
    URL_LUCKY_LOTTERY, URL_VIDEO_CHARGING, URL_GOALRWD_EVENT, URL_NORMAL_GACHA, URL_PREMIUM_GACHA, URL_AVATAR_TAB,
    URL_EXPRESS_LOTTERY, URL_PREMIUM_LOTTERY, URL_JACKPOT_LOTTERY,
}

/// <summary>Opens the page with the odds.</summary>
public sealed class BtnInfoGacha : SoundButton
{
    private URL_KEY urlKey;

    public BtnInfoGacha(URL_KEY urlKey)
        : base("pill", LocalizingManager.GetStr("Item_Probability_Information"))
    {
        this.urlKey = urlKey;
        Size = new(124, 32);
        TouchMargin = 6;
        (Label.FontSize, Label.Weight, Label.Color) = (14, Weight.Bold, Ink.Second);
        (Label.Fit, Label.Size) = (true, Size - new System.Numerics.Vector2(20, 4));
        Clicked = Open;
    }

    /// <summary>Makes it lead to another page.</summary>
    public void ChangeUrlType(URL_KEY key) => urlKey = key;

    private void Open() => PopWebView.CreateGachaWebView(urlKey);
}
