namespace Server;

/// <summary>The slot lobby and its machines. A round is paid the moment it is played; the client only shows it.</summary>
internal sealed class Slots(ServerContext context) : IServerPart
{
    /// <summary>A win is news from so many total bets on.</summary>
    private const int BigWin = 30;
    private const int News = 20;

    /// <summary>The client lets a spin through every half second; what waited on a slow line may come all at once.</summary>
    private const int SpinsEachSecond = 2, SpinsAtOnce = 20;

    /// <summary>The machine that a player entered last: spin requests don't name it.</summary>
    private sealed class Seat
    {
        public string Machine = "";
    }

    private readonly SlotMachines machines = new(context.Options.FurtherMachines);
    private readonly Random chance = context.Chance("slots");
    private SlotGuests? guests;
    private readonly Dictionary<string, SlotForce> forced = [];
    private readonly Dictionary<string, Allowance> allowances = [];

    public void AddHandlers(WebHandlers handlers)
    {
        handlers.Add<ToS_SLOTMACHINE_LIST, ToC_SLOTMACHINE_LIST>((call, _) => List(call));
        handlers.Add<ToS_SLOTMACHINE_INFO, ToC_SLOTMACHINE_INFO>(Info);
        handlers.Add<ToS_SLOTMACHINE_SPIN, ToC_SLOTMACHINE_SPIN>(Spin);
        if (context.Options.Developer)
            handlers.AddForm("game", new DevelopmentSlots(machines, context.Chance("development slots"), context.Options.Log).Answer);
    }

    /// <summary>The lounge offers the machines like a channel.</summary>
    public void OnLobby(WebCall call, ToC_LOBBY reply) => reply.C_ChannelData!["SLOTMACHINE"] = "ENTER:Y,COUNT:0";

    private ToC_SLOTMACHINE_LIST List(WebCall call)
    {
        var wins = call.Ledger.Plays(new() { Game = "SLOTMACHINE", Multiple = BigWin })
            .Select(win => new SlotGuests.Win(win.Time, win.Place, call.Ledger.Read<Profile>(win.Player, "profile").Nickname, win.Bet,
                win.Win));
        if (context.Options.SlotGuests)
            wins = wins.Concat((guests ??= new(machines, context.Tables, context.Chance("slot guests")))
                .Latest(context.Time.GetUtcNow(), News, BigWin));
        var reply = new ToC_SLOTMACHINE_LIST
        {
            rakeback = call[Asset.Rakeback] / PlayerState.Coin,
            gameList = [.. SlotCatalogue.Machines.Select((entry, order) => new P_SlotMachineGameData
            {
                gameId = entry.Id,
                type = machines.Badge(entry.Id),
                order = order,
                jackpot = Jackpot(call, entry.Id),
                playableMinVersion = "",
            })],
            megaWinList = [.. wins.OrderByDescending(win => win.Time).Take(News).Select(win => new P_SlotMachineMegaWinData
            {
                gameId = win.Machine,
                playerNickname = win.Nickname,
                betCoin = win.Staked,
                winCoin = win.Won,
            })],
        };
        // Who has no coins left gets some here too, and finds them in his credit.
        context.Parts.OfType<Refills>().SingleOrDefault()?.Help(call, reply);
        reply.credit = call[Asset.Coin];
        return reply;
    }

    /// <summary>What a tile promises: the largest jackpot at the bet that the player made there last, at first at the smallest.</summary>
    private long Jackpot(WebCall call, string id) => machines.Find(id) is { } machine
        ? machine.Jackpot(call.Read<SlotProgress>(Name(id)).Base?.spin?.lineBet ?? machine.Theme.Bets[0])
        : 0;

    private ToC_SLOTMACHINE_INFO Info(WebCall call, ToS_SLOTMACHINE_INFO request)
    {
        var machine = machines.Find(request.gameId) ?? throw Refusal("INVALID_MACHINE_ID");
        call.Write("machine", new Seat { Machine = request.gameId! });
        forced.Remove(call.Player);
        return new()
        {
            data = SlotJson.Write(machine.Rules(call.Read<SlotProgress>(Name(request.gameId!)))),
            betPerLines = string.Join('|', machine.Theme.Bets),
            credit = call[Asset.Coin],
            accumProgJackpotData = [],
        };
    }

    private ToC_SLOTMACHINE_SPIN Spin(WebCall call, ToS_SLOTMACHINE_SPIN request)
    {
        var id = call.Read<Seat>("machine").Machine;
        var machine = machines.Find(id) ?? throw Refusal("INVALID_MACHINE_ID");
        if (context.Options.Paced && !AllowanceOf(call.Player).Take())
            throw new WebError("너무 빠르게 요청하셨습니다.\n잠시 후 다시 이용해 주세요.", "EVENT");
        var options = request.options ?? [];
        if (options.GetValueOrDefault("rev") != $"{machine.Theme.Revision}")
            throw Refusal("REVISION_UPDATED");
        var force = Force(call.Player, options.GetValueOrDefault("cheatKey"));

        var progress = call.Read<SlotProgress>(Name(id));
        if (progress.InBase && !machine.Theme.Bets.Contains(request.betPerLine))
            throw Refusal("WRONG_LINE_BET");
        var numbers = Read<int[]>(options.GetValueOrDefault("intParams")) ?? [];
        var order = machine.Read(progress, request.betPerLine, request.buyFreeSpins, request.buyFreeSpinsMethod, numbers)
            ?? throw Refusal("INVALID_REQUEST");
        var before = call[Asset.Coin];
        if (before < machine.Stake(progress, order))
            throw new WebError("보유 슬롯 코인이 부족하여 \n플레이 할 수 없습니다.", "EVENT");

        var round = machine.Play(progress, order, new(chance, force));
        call.Change(Asset.Coin, -round.Data.betCoin, $"{id} bet");
        call.Change(Asset.Coin, round.Won, $"{id} win");
        call.Write(Name(id), round.Progress);
        // A paid spin and the feature it won are one round of play.
        if (round.Progress.InBase)
            call.Ledger.Log(new(call.Player, "SLOTMACHINE", id, Asset.Coin, round.Progress.Staked, round.Progress.Won,
                round.Data.spinResult!.subGameKey!));
        var most = HoldingLimit.Of(call.Ledger, call.Player, Asset.Coin);
        return new()
        {
            data = SlotJson.Write(round.Data),
            credit = call[Asset.Coin],
            winProgJackpotData = [],
            accumProgJackpotData = [],
            maxLimitAlert = before <= most && call[Asset.Coin] > most ? ServerMessage.Create("게임 머니 한도가 초과되었습니다.") : null,
        };
    }

    private Allowance AllowanceOf(string player)
    {
        if (!allowances.TryGetValue(player, out var allowance))
            allowances[player] = allowance = new(context.Time, SpinsEachSecond, SpinsAtOnce);
        return allowance;
    }

    /// <summary>What is still forced for a player; new layers take the place of the old.</summary>
    private SlotForce? Force(string player, string? cheatKey)
    {
        if (Read<CheatKeyData>(cheatKey) is { } layers && SlotForce.Forces(layers))
            forced[player] = context.Options.Developer ? new(layers, context.Options.Log) : throw Refusal("NOT_ALLOW_TEST");
        return forced.GetValueOrDefault(player) is { IsSpent: false } force ? force : null;
    }

    /// <summary>Reads an option. What a developer mistyped, or a client made up, counts as left out.</summary>
    private static T? Read<T>(string? text) where T : class
    {
        try
        {
            return string.IsNullOrEmpty(text) ? null : SlotJson.Read<T>(text);
        }
        catch (FormatException)
        {
            return null;
        }
    }

    private static string Name(string machine) => "machine/" + machine;

    /// <summary>The client knows what to say for each of these types.</summary>
    private static WebError Refusal(string type) => new(type, type);
}
