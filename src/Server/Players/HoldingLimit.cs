namespace Server;

/// <summary>
/// The most that a wallet, and that a safe box, may hold. Purchases and rewards beyond it are refused. The win that crosses it is kept;
/// what is won after that counts while the player plays on, and is taken when he turns to anything else.
/// </summary>
internal sealed class HoldingLimit(ServerContext context) : IServerPart
{
    private const string Name = "holding limit";

    private static readonly Dictionary<Asset, (string Type, long Most, long Unit)> wallets = new()
    {
        [Asset.Chip] = ("CHIP", 100_000_000_000, 1),
        [Asset.Coin] = ("COIN", 1_000_000 * PlayerState.Coin, PlayerState.Coin),
    };

    private sealed class Record
    {
        /// <summary>What was won with a wallet that was full already.</summary>
        public Dictionary<Asset, long> Beyond = [];
        /// <summary>Full wallets of which the lobby has told.</summary>
        public HashSet<Asset> Told = [];
    }

    /// <summary>The limit for chips or for coins, as the accounts count them. A membership raises it.</summary>
    public static long Of(Ledger ledger, string player, Asset asset) =>
        wallets[asset].Most * ledger.Read<Profile>(player, "profile").LimitTimes;

    /// <summary>Whether the wallet has room for so much more.</summary>
    public static bool Fits(WebCall call, Asset asset, long more) =>
        !wallets.ContainsKey(asset) || call[asset] + more <= Of(call.Ledger, call.Player, asset);

    /// <summary>Refuses when the wallet has no room for so much more. A draw asks for room for one.</summary>
    public static void Demand(WebCall call, Asset asset, long more = 1)
    {
        if (!Fits(call, asset, more))
            throw Refusal(call, asset);
    }

    /// <summary>What the limited wallets hold now.</summary>
    public static Dictionary<Asset, long> Held(WebCall call) => wallets.Keys.ToDictionary(asset => asset, asset => call[asset]);

    /// <summary>Refuses when a wallet has grown beyond its limit since it held this.</summary>
    public static void RefuseExcess(WebCall call, Dictionary<Asset, long> before)
    {
        foreach (var (asset, held) in before)
            if (call[asset] > held && !Fits(call, asset, 0))
                throw Refusal(call, asset, held);
    }

    /// <summary>Counts a round that has been paid.</summary>
    public static void Count(Ledger ledger, Play play)
    {
        var gain = play.Win - play.Bet;
        var before = ledger[play.Player, play.Asset] - gain;
        if (!wallets.TryGetValue(play.Asset, out var wallet) || before < wallet.Most || before < Of(ledger, play.Player, play.Asset))
            return;
        var record = ledger.Read<Record>(play.Player, Name);
        record.Beyond[play.Asset] = Math.Max(0, record.Beyond.GetValueOrDefault(play.Asset) + gain);
        ledger.Write(play.Player, Name, record);
    }

    public void AddHandlers(WebHandlers handlers) { }

    public void OnRequest(WebCall call, ToS_PACKETBASE request)
    {
        // A machine counts the credit by itself while it is played; a developer forces his wins.
        if (request is ToS_SLOTMACHINE_SPIN || context.Options.Developer || call.Read<Record>(Name) is not { Beyond.Count: > 0 } record)
            return;
        foreach (var (asset, beyond) in record.Beyond)
        {
            // He plays on, and cannot spend it.
            if (call.Ledger.Staked(call.Player, asset) > 0)
                continue;
            record.Beyond.Remove(asset);
            var taken = Math.Min(beyond, call[asset] - Of(call.Ledger, call.Player, asset));
            if (taken <= 0)
                continue;
            call.Change(asset, -taken, "holding limit");
            record.Told.Remove(asset);
        }
        call.Write(Name, record);
    }

    public void OnReply(WebCall call, ToC_PACKETBASE reply)
    {
        if (reply is not ToC_LOBBY || context.Options.Developer)
            return;
        var record = call.Read<Record>(Name);
        var full = wallets.Keys.Where(asset => !Fits(call, asset, 1)).ToHashSet();
        foreach (var asset in full.Except(record.Told))
        {
            var text = $"최대 보유 한도 {Words(call, asset)}에 도달했습니다.\n최대 보유 한도가 되면 게임에서 승리해도\n적립되지 않습니다.";
            (reply.C_PopupList ??= []).Add(Describe(call, asset, call[asset], ServerMessage.Create(text, Consts.POPUP_MAX_ALERT)));
        }
        if (!full.SetEquals(record.Told))
            call.Write(Name, new Record { Told = full });
    }

    private static WebError Refusal(WebCall call, Asset asset, long? held = null)
    {
        var text = $"최대 보유 한도 {Words(call, asset)}(을)를 넘어 받으실 수 없습니다.\n금고에 넣으신 후 다시 시도해 주세요.";
        var error = new WebError(StringUtilKR.ReplaceJosa(text), Consts.POPUP_MAX_ALERT);
        Describe(call, asset, held ?? call[asset], error.Popup);
        return error;
    }

    private static string Words(WebCall call, Asset asset) =>
        Reward.Describe($"{wallets[asset].Type}:{Of(call.Ledger, call.Player, asset) / wallets[asset].Unit}");

    private static P_Popup Describe(WebCall call, Asset asset, long held, P_Popup popup)
    {
        var ((type, _, unit), plan) = (wallets[asset], call.Read<Profile>("profile").Membership);
        popup.options = new()
        {
            ["TYPE"] = type,
            ["LIMIT"] = $"{Of(call.Ledger, call.Player, asset) / unit}",
            ["ASSET"] = $"{held / unit}",
            ["MEMBERSHIP"] = plan == "NONE" ? "" : plan,
        };
        return popup;
    }
}
