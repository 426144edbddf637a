using Client.Tables.Classic;

namespace Client.DevScenes.Tables;

/// <summary>Plays Baduki: it keeps all its cards, and takes the bar's fourth bet.</summary>
public sealed class AIBaduki(SceneInGameBaduki table) : AIPlay
{
    private readonly UILowbaSelect exchange = table.All<UILowbaSelect>().Single();

    protected override void AutoPlay()
    {
        PressOnce(exchange.btn_pass, exchange is { OnStage: true, IsEnable: true } && exchange.btn_pass.Enabled);
        if (table.uiBettingList.Buttons.ElementAtOrDefault(3) is { } fourth) PressOnce(fourth, fourth is { OnStage: true, IsEnable: true });
        PressOnce(table.btn_start, table.btn_start.Active);
    }
}
