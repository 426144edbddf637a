/*
 * Compares the level that the player's experience gives with the last one paid, whenever he enters
 * the lobby, and pays all levels between in one sum with one popup.
 */
using System.Globalization;

namespace Server;

/// <summary>Pays the reward of every level that a player reached since his last visit to the lobby.</summary>
internal sealed class LevelRewards(ServerContext context) : IServerPart
{
    /// <summary>Remembered under the name "level".</summary>
    private sealed class Paid
    {
        /// <summary>
        /// Level 1 counts as paid from the start, so it brings no reward.
        /// </summary>
        public int Level = 1;
    }

    private readonly Dictionary<int, string> rewards = context.Tables.Read<TableLevelReward>(nameof(TableFileName.data_client_exp_level))
        .ToDictionary(row => int.Parse(row.ID, CultureInfo.InvariantCulture), row => row.REWARD!);

    public void AddHandlers(WebHandlers handlers) { }

    public void OnLobby(WebCall call, ToC_LOBBY reply)
    {
        var paid = call.Read<Paid>("level");
        var level = Level.Of(call[Asset.Experience]);
        if (paid.Level >= level)
            return;
        // From paid level 3 to level 5 this takes rewards 4 and 5. A level without a row in the
        // table throws.
        var gained = Enumerable.Range(paid.Level + 1, level - paid.Level).Select(reached => rewards[reached]).ToList();
        // Amounts of the same kind are added up, so each kind appears once in the reward text.
        var sums = gained.SelectMany(reward => StringUtil.GetMoneyData(reward)).GroupBy(pair => pair.Key, pair => pair.Value);
        var text = Reward.Present(call, string.Join(',', sums.Select(kind => $"{kind.Key}:{kind.Sum()}")), "level", "레벨업 선물").Words;
        paid.Level = level;
        call.Write("level", paid);
        (reply.C_PopupList ??= []).Add(ServerMessage.Create($"레벨 {level}에 도달했습니다!\n{text}", title: "레벨업"));
    }
}
