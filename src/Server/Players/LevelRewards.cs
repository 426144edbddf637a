using System.Globalization;

namespace Server;

/// <summary>Pays the reward of every level that a player reached since his last visit to the lobby.</summary>
internal sealed class LevelRewards(ServerContext context) : IServerPart
{
    /// <summary>Remembered under the name "level".</summary>
    private sealed class Paid
    {
        public int Level = 1;
    }

    private readonly Dictionary<int, string> rewards = context.Tables.Read<TableLevelReward>(nameof(TableFileName.data_client_exp_level))
        .ToDictionary(row => int.Parse(row.ID, CultureInfo.InvariantCulture), row => row.REWARD!);

    public void AddHandlers(WebHandlers handlers) { }

    public void OnLobby(WebCall call, ToC_LOBBY reply)
    {
        var (paid, level) = (call.Read<Paid>("level"), Level.Of(call[Asset.Experience]));
        if (paid.Level >= level)
            return;
        var gained = Enumerable.Range(paid.Level + 1, level - paid.Level).Select(reached => rewards[reached]).ToList();
        foreach (var reward in gained)
            Reward.Give(call, reward, "level");
        paid.Level = level;
        call.Write("level", paid);
        (reply.C_PopupList ??= []).Add(ServerMessage.Create(
            StringUtilKR.ReplaceJosa($"레벨 {level}에 도달했습니다!\n{string.Join(", ", gained.Select(Reward.Describe))}(을)를 드립니다."), title: "레벨 업"));
    }
}
