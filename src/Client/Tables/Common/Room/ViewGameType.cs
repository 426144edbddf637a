using Client.Net;
using Client.Ui;

namespace Client.Tables;

/// <summary>The badge of the game that is played, beside the jackpot. In the lounge <see cref="ViewRoomInfoMini"/> names it.</summary>
public sealed class ViewGameType : Node
{
    private readonly Node spr_poker = Badge("spr_poker", "icon/cards", GameType.Poker7);
    private readonly Node spr_low = Badge("spr_low", "icon/game-baduki", GameType.Baduki);

    public ViewGameType()
    {
        Name = "viewGameType";
        Position = new(-174, 295);
        Children.Add([spr_poker, spr_low]);
        Listen(GameServerData.GetInstance().OnChangeGameType, Display);
    }

    protected override void OnShow() => Display();

    // Without a plate: nothing happens when it is pressed.
    private static Node Badge(string name, string icon, GameType game) => new(name)
    {
        Children =
        {
            new Sprite(icon) { Size = new(28, 28), X = -30 },
            new Label(StringUtil.ParseGameType((int)game))
            {
                FontSize = 16, Weight = Weight.ExtraBold, Shadow = Ramp.Navy.Ink.WithAlpha(0.6f), X = 14,
            },
        },
    };

    private void Display()
    {
        var lounge = LoungeGameManager.GetInstance().ingameLounge;
        var game = GameServerData.GetInstance().game_type;
        spr_poker.Active = !lounge && game == GameType.Poker7;
        spr_low.Active = !lounge && game == GameType.Baduki;
    }
}
