using Client.Net;
using Client.Ui;

namespace Client.Tables.Holdem;

/// <summary>Says that the table waits for players, while no hand runs.</summary>
public sealed class HD_ViewWating : Label
{
    public HD_ViewWating()
        : base(LocalizingManager.GetStr("ingame_holdem_waiting"))
    {
        Name = "HD_ViewWating";
        FontSize = 17;
        Weight = Weight.Bold;
        Shadow = Ramp.Navy.Ink.WithAlpha(0.6f);
        var table = GameServerData.GetInstance();
        ListenAlways(table.OnChangeGameStep, () => Active = table.game_step == 0);
    }
}
