namespace Client.Ui;

/// <summary>The pages of the web that tell how chance is shared out, by their names in the table of addresses.</summary>
public enum URL_KEY
{
    URL_LUCKY_LOTTERY, URL_VIDEO_CHARGING, URL_GOALRWD_EVENT, URL_NORMAL_GACHA, URL_PREMIUM_GACHA, URL_AVATAR_TAB,
    URL_EXPRESS_LOTTERY, URL_PREMIUM_LOTTERY, URL_JACKPOT_LOTTERY,
}
