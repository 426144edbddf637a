/*
 * Puts the player at seat 0 in a blind round and lets each button restrict the betting bar to one
 * of the listed filters.
 */
using Client.Net;
using Client.Tables;

namespace Client.DevScenes.Tables.Classic;

/// <summary>The bar of bets with several sets of allowed bets, in a blind round.</summary>
public sealed class TestPlayareaBottom : BoardScene
{
    private static readonly string[] Filters = ["1,2,3,4,5,6,7,8,9", "1,2,3,4,5,6,7", "3,4,5,6,7,9", "1,2,8"];

    protected override IEnumerable<DevRow> Rows() =>
        Filters.Select((filter, index) => new DevRow($"grid/btn_testcase{index + 1}", filter, () => UIBettingList.SetFilter(filter)));

    protected override void OnStart()
    {
        View.Add(new ViewBlindWarning(AddBets()));
        // The same id is given to the player and to seat 0, which makes that seat his own.
        PlayAs("1");
        Players.UpdatePlayerInfo(0, new() { PlayerId = "1" }, 0);
        var table = GameServerData.GetInstance();
        table.blindBet = true;
        table.game_step = 2;
    }

    /// <summary>
    /// Raised on every frame, whether or not the step has changed, so that listeners added later
    /// hear of it as well.
    /// </summary>
    protected override void OnFrame() => GameServerData.GetInstance().OnChangeGameStep.Raise();
}
