using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>The player's chips on the roulette's page; they light up whenever a result is put away.</summary>
public sealed class ViewChipMninGame : Node
{
    private readonly Emitter fx = Sparkles.Burst(36, 90);

    public ViewChipMninGame(float width)
    {
        Size = Add(new ViewChip(width)).Size;
        fx.Name = "Fx_MiniGame_ResultLight_001";
        fx.Area = Size;
        fx.Active = false;
        Add(fx);
        Listen(PopMinigameResult.OnClose, OnClosePopup);
    }

    private void OnClosePopup() => fx.Restart();
}
