namespace Server;

/// <summary>How many chips a player lets himself lose in a day, and how long he then stays away from the tables.</summary>
internal sealed class LossLimits(ServerContext context) : IServerPart
{
    private const int ChangesADay = 3;

    private static readonly Dictionary<string, (string Label, long Chips)> limits = new()
    {
        ["10"] = ("10억", 1_000_000_000),
        ["50"] = ("50억", 5_000_000_000),
        ["100"] = ("100억", 10_000_000_000),
        ["500"] = ("500억", 50_000_000_000),
        ["1000"] = ("1000억", 100_000_000_000),
    };

    private static readonly Dictionary<string, (string Label, int Hours)> blocks = new()
    {
        ["6"] = ("6시간", 6),
        ["12"] = ("12시간", 12),
        ["24"] = ("24시간", 24),
    };

    /// <summary>Remembered under the name "loss limit".</summary>
    private sealed class Setting
    {
        public string Limit = "1000", Hours = "6", ChangeDay = "";
        public int Changes;
        /// <summary>The Unix millisecond until which the player stays away; what he lost before is forgotten then.</summary>
        public long Until;
    }

    public void AddHandlers(WebHandlers handlers) => handlers.Add<ToS_LOSSLIMIT_SETTING, ToC_LOSSLIMIT_SETTING>((call, request) =>
    {
        var setting = Read(call);
        var checks = Verifications.Of(context);
        if (checks.Find(VerificationAction.LOSSLIMITSETTING, call.Player) is null)
            throw checks.Demand(VerificationAction.LOSSLIMITSETTING, call.Player, "손실 한도를 변경하시려면\n본인 인증이 필요합니다.");
        if (request.action == "CHANGE")
        {
            Change(call, setting, request.limitType ?? "", request.blockHour ?? "");
            checks.Use(VerificationAction.LOSSLIMITSETTING, call.Player);
        }
        return new()
        {
            action = request.action,
            resultData = new()
            {
                ["LIMIT_TYPE"] = setting.Limit,
                ["BLOCK_HOUR"] = setting.Hours,
                ["LEFT_COUNT"] = $"{ChangesADay - setting.Changes}",
                ["LIMIT_TYPE_LIST"] =
                    StringUtil.JoinTypeValue(limits.Select(limit => KeyValuePair.Create(limit.Key, limit.Value.Label)), '&', '='),
                ["BLOCK_HOUR_LIST"] =
                    StringUtil.JoinTypeValue(blocks.Select(block => KeyValuePair.Create(block.Key, block.Value.Label)), '&', '='),
            },
        };
    });

    /// <summary>Today's loss and its limit, as a profile shows them.</summary>
    public static Dictionary<string, string> Show(ServerContext context, WebCall call)
    {
        var setting = call.Read<Setting>("loss limit");
        return new()
        {
            ["TOTAL"] = $"{Loss(PlayTotals.Read(call.Ledger, call.Player).Since(Calendar.Today(context))).Chips}",
            ["TYPE"] = limits[setting.Limit].Label, ["HOUR"] = blocks[setting.Hours].Label,
        };
    }

    /// <summary>What a player is told who has reached his limit and is to stay away from chip tables; null for others.</summary>
    public static string? Refusal(Ledger ledger, string player) => Until(new(player, ledger)) - ledger.Now is { Ticks: > 0 } left
        ? $"설정하신 손실 한도에 도달하여 잠시 쉬어 가셔야 합니다.\n남은 시간: {StringUtil.GetTimeShortString(left)}"
        : null;

    /// <summary>Who comes from a table may have reached his limit there, and midnight must not make that undone.</summary>
    public void OnLobby(WebCall call, ToC_LOBBY reply) => Until(call);

    private static DateTimeOffset Until(WebCall call)
    {
        var setting = call.Read<Setting>("loss limit");
        var until = DateTimeOffset.FromUnixTimeMilliseconds(setting.Until);
        var today = Calendar.DayOf(call.Ledger.Now);
        if (until > call.Ledger.Now)
            return until;
        var loss = Loss(until > today ? call.Ledger.Sums(call.Player, until) : PlayTotals.Read(call.Ledger, call.Player).Since(today));
        if (loss.Chips < limits[setting.Limit].Chips)
            return until;
        until = loss.Last.AddHours(blocks[setting.Hours].Hours);
        setting.Until = until.ToUnixTimeMilliseconds();
        call.Write("loss limit", setting);
        return until;
    }

    private Setting Read(WebCall call)
    {
        var setting = call.Read<Setting>("loss limit");
        var today = Calendar.Name(Calendar.Today(context));
        if (setting.ChangeDay != today)
        {
            setting.ChangeDay = today;
            setting.Changes = 0;
        }
        return setting;
    }

    private static void Change(WebCall call, Setting setting, string limit, string hours)
    {
        if (!limits.ContainsKey(limit) || !blocks.ContainsKey(hours))
            throw new WebError("손실 한도와 제한 시간을 모두 선택해 주세요.");
        if (setting.Changes >= ChangesADay)
            throw new WebError($"손실 한도는 하루에 {ChangesADay}번까지 변경하실 수 있습니다.");
        setting.Limit = limit;
        setting.Hours = hours;
        setting.Changes++;
        call.Write("loss limit", setting);
    }

    /// <summary>What the chip tables took, and when the last of it was played.</summary>
    private static (long Chips, DateTimeOffset Last) Loss(List<PlaySum> rounds)
    {
        var sums = rounds.FindAll(sum => sum.Asset == Asset.Chip);
        return sums.Count == 0
            ? default
            : (Math.Max(0, sums.Sum(sum => sum.Bet - sum.Win)), DateTimeOffset.FromUnixTimeMilliseconds(sums.Max(sum => sum.LastTime)));
    }
}
