namespace Client;

/// <summary>Says politely that something is not open yet.</summary>
public static class Coming
{
    /// <param name="what">What the player wanted, as he reads it.</param>
    public static void Say(string what) => PopCommon.Create(LocalizingManager.GetStr("info"), StringUtilKR.ReplaceJosa(LocalizingManager.GetStr("coming_msg", what)), useClose: true);

    /// <summary>Opens a popup, or says that it is not there yet.</summary>
    public static void Open(string popup, string what)
    {
        if (PopupManager.GetInstance().Open(popup) == null) Say(what);
    }
}
