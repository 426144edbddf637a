namespace Server;

/// <summary>How many chips a player lets himself lose in a day, and how long he then stays away from the tables.</summary>
internal sealed class LossLimits(ServerContext context) : IServerPart
{
    private const int ChangesADay = 3;
    private const string Name = "loss limit";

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

    private sealed class Setting
    {
        public string Limit = "1000", Hours = "6", ChangeDay = "";
        public int Changes;
        /// <summary>The Unix millisecond until which the player stays away, and how many that pause lasts.</summary>
        public long Until, Lasts = (long)TimeSpan.FromDays(1).TotalMilliseconds;
        /// <summary>The place in the play log at which it began: what he lost before is forgotten afterwards.</summary>
        public long Last;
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
        var setting = call.Read<Setting>(Name);
        return new()
        {
            ["TOTAL"] = $"{Loss(PlayTotals.Read(call.Ledger, call.Player).Since(Calendar.Today(context)))}",
            ["TYPE"] = limits[setting.Limit].Label, ["HOUR"] = blocks[setting.Hours].Label,
        };
    }

    /// <summary>What a player is told who has reached his limit and is to stay away from chip tables; null for others.</summary>
    public static string? Refusal(Ledger ledger, string player) => Pause(ledger, player) is { Ticks: > 0 } left
        ? $"하루 손실 한도에 도달하여 잠시 쉬어 가셔야 합니다.\n남은 시간: {StringUtil.GetTimeShortString(left)}"
        : null;

    /// <summary>Counts a round that has been paid: neither midnight nor the end of the game undoes what was lost.</summary>
    public static void Count(Ledger ledger, Play play)
    {
        if (play.Asset == Asset.Chip)
            Pause(ledger, play.Player);
    }

    /// <summary>After a wrong clock the pause begins anew. It does so here, for a refusal keeps nothing.</summary>
    public void OnLobby(WebCall call, ToC_LOBBY reply) => Pause(call.Ledger, call.Player);

    /// <summary>How long a player still stays away. For who has lost too much and is not away yet, the pause begins now.</summary>
    private static TimeSpan Pause(Ledger ledger, string player)
    {
        var setting = ledger.Read<Setting>(player, Name);
        var now = ledger.Now.ToUnixTimeMilliseconds();
        var left = Calendar.Left(setting.Until, now, setting.Lasts);
        if (left > 0)
            return TimeSpan.FromMilliseconds(left);
        var today = Calendar.DayOf(ledger.Now);
        var pausedToday = setting.Until > today.ToUnixTimeMilliseconds() && setting.Until <= now;
        var totals = PlayTotals.Read(ledger, player);
        if (Loss(pausedToday ? ledger.Sums(player, today, setting.Last) : totals.Since(today)) < limits[setting.Limit].Chips)
            return TimeSpan.Zero;
        var pause = TimeSpan.FromHours(blocks[setting.Hours].Hours);
        setting.Lasts = (long)pause.TotalMilliseconds;
        setting.Until = now + setting.Lasts;
        setting.Last = totals.Last;
        ledger.Write(player, Name, setting);
        return pause;
    }

    private Setting Read(WebCall call)
    {
        var setting = call.Read<Setting>(Name);
        var today = Calendar.Today(context);
        if (Calendar.IsNewDay(setting.ChangeDay, today))
        {
            setting.ChangeDay = Calendar.Name(today);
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
        call.Write(Name, setting);
        Pause(call.Ledger, call.Player);
    }

    /// <summary>What the chip tables took.</summary>
    private static long Loss(List<PlaySum> rounds) =>
        Math.Max(0, rounds.Where(sum => sum.Asset == Asset.Chip).Sum(sum => sum.Bet - sum.Win));
}
