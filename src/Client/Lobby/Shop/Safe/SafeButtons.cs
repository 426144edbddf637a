/*
 * Gives the lobby one button for each kind of safe box. The base class does the layout and opens
 * PopSafebox with the type it was given; the derived classes only supply type, name, picture and
 * text.
 */
namespace Client.Lobby.Shop;

/// <summary>A small way into the safe box, at the lobby's head beside the player's money.</summary>
public abstract class SafeButton : Button
{
    protected SafeButton(PopSafebox.E_TYPE type, string name, string picture, string text)
        : base("well", LocalizingManager.GetStr(text))
    {
        Name = name;
        Size = new(84, 34);
        TouchMargin = 4;
        Label.FontSize = 15;
        // Moves the text to the right, clear of the picture on the left.
        Label.Weight = Weight.Bold;
        Label.X = 17;
        Add(new Sprite(picture) { Size = new(44, 39), Position = new(-23, 3) });
        Clicked = () => PopSafebox.Open(type);
    }
}

public sealed class BtnSafeBoxChip() : SafeButton(PopSafebox.E_TYPE.Chip, "btn_safeboxChip", "shop/img_safe", "lobby_safe_chip");

public sealed class BtnSafeBoxCoin() : SafeButton(PopSafebox.E_TYPE.Coin, "btn_safeboxCoin", "shop/img_safe", "lobby_safe_coin");

public sealed class BtnPassbook() : SafeButton(PopSafebox.E_TYPE.Passbook, "btn_passbook", "shop/img_passbook_normal", "safe_passbook");
