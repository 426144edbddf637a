using Client.Tables.Classic;

namespace Client.DevScenes.Tables.Classic;

/// <summary>Recorded hands of Baduki.</summary>
public sealed class TestReplayBase64_baduki() : TestReplayBase64(BadukiCases.All, "TestCase7", 1)
{
    protected override SceneInGameBase CreateTable() => new SceneInGameBaduki();

    // One player's half and call in the third betting.
    protected override IEnumerable<string> TestDebug() =>
        from bet in Read<GS2C_BETTING_RESULT>("TestCase4")
        where bet is { GameStep: (int)BadukiGameStep.Betting3, PlayerId: "72982098" }
        select $"{bet.PlayerId}: {bet.Select} {bet.BetMoney}";
}
