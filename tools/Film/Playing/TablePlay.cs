using Client.Tables;
using Client.Tables.Classic;
using Client.Tables.Holdem;
using Engine;

namespace Work.Playing;

/// <summary>Plays at a card table by what is seen: stays in every hand as cheaply as it can.</summary>
public static class TablePlay
{
    /// <summary>The name of what to press now, if anything. It throws the first card away, and exchanges what the game suggests.</summary>
    public static string? Next(App app)
    {
        var seen = app.Stage.Drawn.ToArray();
        if (seen.OfType<UIPokerSelectBigCard>().FirstOrDefault() is { } choice) return choice.List[0].IsSelect ? "card2" : "card1";
        if (seen.OfType<HD_SelectBigCard>().Any(panel => !panel.Deaf)) return "card1";
        if (seen.OfType<UILowbaSelect>().FirstOrDefault() is { IsEnable: true } swap)
            return swap.btn_submit.Enabled ? "btn_submit" : "btn_pass";
        return seen.FirstOrDefault(node => node.Name == "hidden_card")?.Name ?? Call(app)?.Name;
    }

    /// <summary>Presses that, if it is in reach.</summary>
    public static void Act(Played player)
    {
        if (Next(player.App) is { } name && player.Sight.Find(name).Any(node => player.Sight.Reach(node) != null)) player.Press(name);
    }

    /// <summary>The button that checks or calls, while it is the player's turn.</summary>
    public static BtnBetting? Call(App app) =>
        app.Stage.Drawn.OfType<BtnBetting>()
            .FirstOrDefault(button => button is { IsEnable: true, type: BettingType.Call or BettingType.Check });
}
