namespace Client;

/// <summary>The lobby's small ways to what the house gives, plays for and keeps.</summary>
public static class LobbyShopButtons
{
    /// <summary>All of them, from top to bottom.</summary>
    public static IEnumerable<BtnLobbyAlertBase> Create()
    {
        yield return Tile(new BtnMiniGame(), "btn_minigame", "icon/wheel", "lobby_roulette");
        yield return Tile(new BtnLobbyAlertBase { Clicked = () => PopSafebox.Open(PopSafebox.E_TYPE.Chip) }, "btn_safebox", "icon/safe", "lobby_safe");
    }

    private static BtnLobbyAlertBase Tile(BtnLobbyAlertBase button, string name, string icon, string text)
    {
        button.AtSide(name, "lobby/tile", LocalizingManager.GetStr(text));
        button.Add(new Sprite(icon) { Size = new(42, 42) });
        return button;
    }
}
