using System.Text.Json.Serialization;

namespace Shared;

/// <summary>The stored rounds of one stake, with the feature that it led to.</summary>
public sealed record SlotReplayData
{
    public long betCoin, winningCoin;
    /// <summary>The rounds as their replies carried them, and when each was played.</summary>
    public List<string> replayDatas = [];
    public List<long> replayTimestamp = [];
    public int royalSpinType;

    /// <summary>The same rounds, read.</summary>
    [JsonIgnore]
    public List<SlotResultData> list_replay_seq_data => [.. replayDatas.Select(SlotJson.Read<SlotResultData>)];
}
