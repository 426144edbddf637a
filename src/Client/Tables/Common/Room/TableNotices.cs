using Client.Ui;

namespace Client.Tables;

/// <summary>What a table's server wants the player to read.</summary>
public static class TableNotices
{
    /// <summary>Shows a message as its type says; an unknown type shows nothing.</summary>
    public static void MessageFunc(MessageData message)
    {
        if (message.Type == "POPUP") PopCommon.Create(message.Title ?? "", message.Message ?? "", useClose: true);
        else if (message.Type == "TOAST") PopToast.AddList(message.Message ?? "");
        else if (message is { Type: "INFO", Title: "NOTIFICATION" }) ViewOfferMade.OnOffer.Raise(message.Message ?? "");
    }

    /// <summary>Leaves the table; why the player was sent away is told in the lobby.</summary>
    public static void PlayerExitFunc(MessageData? message, Action leave)
    {
        if (message != null) PopupManager.SetPopKick(new P_Popup { title = message.Title, text = message.Message });
        leave();
    }

    /// <summary>A notice of the game: the table goes on, or ends once the player has read it.</summary>
    /// <param name="submit">Leaves the table.</param>
    /// <param name="remove">Ends the table's hearing.</param>
    public static void NotiGameErrorFunc(GS2C_NOTI_GAME_ERROR error, Action submit, Action remove)
    {
        if (error.Message is not { } message) return;
        if (error.Action == 0) MessageFunc(message);
        else if (error.Action == 1) End(message.Title, message.Message, submit, remove);
    }

    /// <summary>An error after which the table cannot go on. Without a message the player reads why on his way to the lobby.</summary>
    public static void NotiErrorFunc(GS2C_NOTI_ERROR error, Action submit, Action remove)
    {
        if (error.Message == null) submit();
        else End(error.Title, error.Message, submit, remove);
    }

    private static void End(string? title, string? message, Action submit, Action remove)
    {
        PopCommon.Create(title ?? "", message ?? "").OnPopupClose += submit;
        remove();
    }
}
