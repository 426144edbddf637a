namespace Client.Lobby.Shop;

/// <summary>The lobby's small ways to what the house gives, plays for and keeps.</summary>
public static class LobbyShopButtons
{
    /// <summary>Those at the head, from the left.</summary>
    public static Button[] Safes() => [new BtnSafeBoxChip(), new BtnSafeBoxCoin(), new BtnPassbook()];

    /// <summary>The round one that leads to the roulette.</summary>
    public static MiniGameAlarm MiniGame()
    {
        var button = new MiniGameAlarm { Clicked = RouletteManager.Enter };
        button.AtSide("btn_minigame", "lobby/tile", LocalizingManager.GetStr("lobby_roulette"));
        button.Add(new Sprite("icon/wheel") { Size = new(42, 42) });
        return button;
    }
}
