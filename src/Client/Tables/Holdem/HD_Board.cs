using System.Numerics;

namespace Client.Tables;

/// <summary>What lies on a Hold'em table: nine seats with their hands, the common cards, the pot and the dealer's button.</summary>
public sealed class HD_Board : Node
{
    public const int MAX = 9;

    // The middle of each face and where its bets lie, in a drawing of 1138 x 640 counted from the upper left corner.
    private static readonly (Vector2 Face, Vector2 Bet)[] Places =
    [
        (new(258, 502), new(404, 419)),
        (new(92, 404), new(214, 398)),
        (new(82, 236), new(204, 262)),
        (new(208, 120), new(292, 200)),
        (new(447, 98), new(447, 182)),
        (new(691, 98), new(691, 182)),
        (new(930, 120), new(846, 200)),
        (new(1056, 236), new(934, 262)),
        (new(1046, 404), new(924, 398)),
    ];

    // Six players have the upper side for three of them.
    private static readonly Dictionary<int, Vector2> PosMaxPlayer6 = new() { [3] = new(73, -12), [4] = new(122, 0), [5] = new(166, 10) };

    private readonly Node deck = new("deck") { Position = new(569, -258) };
    private readonly Node button = new("HD_ViewBoss") { Active = false, Order = 35 };
    private readonly List<HD_Playarea> arrUIPlayer = [];
    private readonly Label go = new(LocalizingManager.GetStr("ingame_holdem_waiting")) { Name = "HD_ViewWating", FontSize = 18, Weight = Weight.Bold, Color = Ink.Second, Position = new(569, -172) };
    private Routine? onCardDealing;

    public HD_Board()
    {
        Name = "HD_PlayerControl";
        Position = new(-569, 320);
        Add(deck);
        Add(communityCards).Position = deck.Position;
        Add(viewPot).Position = new(569, -349);
        for (int i = 0; i < MAX; i++)
        {
            var (face, bet) = Places[i];
            arrUIPlayer.Add(Add(new HD_Playarea(i, Turn(bet - face), deck, viewPot) { Position = Turn(face) }));
        }
        Add(go);
        Add(button);
        button.Children.Add([new Sprite("common/ground") { Size = new(34, 20), Position = new(2, -8) }, new Sprite("mark:steel") { Size = new(26, 26) }, new Label("D") { FontSize = 15, Weight = Weight.Black, Color = Ramp.Steel.Ink }]);
        Listen(GameServerData.GetInstance().OnChangeGameStep, () => go.Active = GameServerData.GetInstance().game_step == 0);
        Listen(GameServerData.GetInstance().OnChangeBoss, () => App.AtEndOfFrame(ShowBoss));
    }

    public HD_CommunityCards communityCards { get; } = new();

    public ViewPot viewPot { get; } = new("holdem_total");

    public IReadOnlyList<HD_Playarea> Seats => arrUIPlayer;

    private static PlayerInfoManager Registry => PlayerInfoManager.GetInstance();

    private static SoundManager Sounds => SoundManager.GetInstance();

    private static string Rule => GameServerData.GetInstance().hdRule ?? "";

    /// <summary>The seat of a player, or none.</summary>
    public HD_Playarea? GetUIPlayerOrNull(string? pid) => Registry.GetIdToIndex(pid) is >= 0 and < MAX and var seat ? arrUIPlayer[seat] : null;

    /// <summary>Spreads the seats of a table for six.</summary>
    public void RepositionMaxPlayer6(int maxPlayer)
    {
        foreach (var seat in arrUIPlayer) seat.Position = Turn(Places[seat.Index].Face + (maxPlayer == 6 ? PosMaxPlayer6.GetValueOrDefault(seat.Index) : default));
    }

    /// <summary>Draws everybody anew; seats that nobody in the list has are emptied.</summary>
    public void UpdatePlayerInfos(IReadOnlyCollection<PlayerInfo> players, long time)
    {
        var taken = players.Select(player => Registry.GetIdToIndex(player.PlayerId)).ToHashSet();
        foreach (var seat in arrUIPlayer)
            if (!taken.Contains(seat.Index) && seat.IsEnable) seat.RemovePlayer();
        foreach (var player in players) UpdatePlayerInfo(player, time);
    }

    public void UpdatePlayerInfo(PlayerInfo player, long time)
    {
        if (GetUIPlayerOrNull(player.PlayerId) is not { } seat) return;
        seat.UpdatePlayerInfo();
        seat.InitPlayerState(player.State, time);
    }

    /// <summary>Shows whose turn it is.</summary>
    public void SetTurn(string? pid)
    {
        var turn = GetUIPlayerOrNull(pid);
        foreach (var seat in arrUIPlayer)
        {
            if (seat == turn) seat.InitPlayareaState(PlayareaState.Turn);
            else if (seat.State == PlayareaState.Turn) seat.InitPlayareaState(PlayareaState.None);
        }
    }

    /// <summary>Marks the host of the room; one without a seat changes nothing.</summary>
    public void MasterPlayer(string? pid)
    {
        if (GetUIPlayerOrNull(pid) is not { } host) return;
        foreach (var seat in arrUIPlayer) seat.SetMaster(seat == host);
    }

    /// <summary>Marks cards that their owners have not seen yet.</summary>
    public void SetBlindRule()
    {
        if (Rule != "B") return;
        bool blind = GameServerData.GetInstance().game_step is (int)HoldemGameStep.Start or (int)HoldemGameStep.Betting1;
        foreach (var seat in arrUIPlayer)
            if (Registry.GetInfo(seat.Index) is { } player && !player.State.HasFlag(PlayerState.WaitGame)) seat.RuleCheck(blind);
    }

    /// <summary>Names the best hand of everybody who plays, as far as it is known.</summary>
    public void ShowHandMade()
    {
        foreach (var seat in arrUIPlayer)
            if (Registry.GetInfo(seat.Index) is { } player && player.State.HasFlag(PlayerState.Play) && player.Betting != BettingType.Die) seat.DisplayMade(player.Hand, player.HandCards);
    }

    public void AllHideBets()
    {
        foreach (var seat in arrUIPlayer)
        {
            seat.DisplayBettingMoney(0);
            seat.viewBet.Close();
        }
    }

    public void HideHandCards()
    {
        onCardDealing?.Stop();
        communityCards.HideCardsObj();
        foreach (var seat in arrUIPlayer)
        {
            seat.hand.HideHandCard();
            seat.CardOpenShowObj();
        }
    }

    /// <summary>Deals around the table, card by card; the boss gets his last.</summary>
    public void StartCardDealing(IReadOnlyDictionary<string, List<CardType>> cards, string me)
    {
        HideHandCards();
        onCardDealing = Run(OnCardDealing(cards, me));
    }

    /// <summary>The order in which cards are dealt: who sits behind the boss first, the boss last.</summary>
    public static List<string> DealOrder(IEnumerable<string> players, string boss)
    {
        List<string> ids = [.. players];
        int first = ids.IndexOf(boss) + 1;
        return [.. ids[first..], .. ids[..first]];
    }

    /// <summary>Turns the others' cards over before the rest of the board comes.</summary>
    public IEnumerator<Wait> HandCardOpen_Showdown(IReadOnlyDictionary<string, CardType[]> cards, string me)
    {
        foreach (var (seat, player, codes) in InOrder(cards))
        {
            if (player.PlayerId == me) continue;
            ShowDown(seat, codes);
            yield return Wait.Seconds(HD_Data.ShowdownUserHandCardOpenIntvTime);
        }
    }

    /// <summary>Everyone still in shows his hand, one after the other, and it is named.</summary>
    public IEnumerator<Wait> HandCardOpen(IReadOnlyDictionary<string, CardType[]> cards, string me)
    {
        foreach (var (seat, player, codes) in InOrder(cards))
        {
            Sounds.PlayVoiceMade(player.Voice, GameType.Holdem, player.Hand);
            if (!seat.hand.IsOpen && player.PlayerId != me) ShowDown(seat, codes);
            seat.SetMade(false, HandNames.GetHandString(GameType.Holdem, player.Hand, player.HandCards, LocalizingManager.GetStr));
            yield return Wait.Seconds(HD_Data.ResultUserHandCardOpenIntvTime);
        }
        yield return Wait.Frame;
    }

    /// <summary>Lights the five cards of a player's hand, in it and on the board.</summary>
    public void MadeCard_SelectAndDimmed(string? pid)
    {
        if (GetUIPlayerOrNull(pid) is not { } seat || Registry.GetPlayerInfo(pid) is not { HandCards.Length: > 0 } player) return;
        communityCards.MadeCard_SelectAndDimmed(seat.hand.MadeCard_SelectAndDimmed(player.HandCards));
    }

    /// <summary>Pushes won chips from the pot to a seat.</summary>
    public void PushChips(HD_Playarea seat, long amount)
    {
        var chips = Add(new ViewChips { Position = viewPot.Position, Order = 32, Scale = new(0.8f) });
        chips.Init(amount);
        chips.Scatter(seat.Position - chips.Position);
        chips.ScaleTo(0.5f, 0.9).With(Ease.InCubic);
        chips.MoveTo(seat.Position, 0.9).With(Ease.InOutCubic).Then(() => chips.FadeTo(0, 0.3).Then(chips.Destroy));
    }

    private static Vector2 Turn(Vector2 drawn) => new(drawn.X, -drawn.Y);

    // Who still holds cards, from the boss around the table.
    private IEnumerable<(HD_Playarea Seat, PlayerInfo Player, CardType[] Codes)> InOrder(IReadOnlyDictionary<string, CardType[]> cards)
    {
        foreach (int index in Registry.GetPlayindexList())
        {
            if (Registry.GetInfo(index) is not { PlayerId: { } id } player || player.Betting == BettingType.Die) continue;
            if (cards.TryGetValue(id, out var codes) && codes.Length > 0) yield return (arrUIPlayer[index], player, codes);
        }
    }

    private static void ShowDown(HD_Playarea seat, CardType[] codes)
    {
        if (codes.Length != 2 || codes.Any(code => code is CardType.None or CardType.Back)) return;
        seat.CardOpenHideObj();
        Sounds.PlaySFXAddressable("Card_Spread_Short_1");
        seat.hand.ShowDown(codes);
    }

    private IEnumerator<Wait> OnCardDealing(IReadOnlyDictionary<string, List<CardType>> cards, string me)
    {
        yield return Wait.Frame;
        var order = DealOrder(cards.Keys, GameServerData.GetInstance().id_boss);
        int all = cards.Values.Max(hand => hand.Count);
        for (int card = 0; card < all; card++)
        {
            if (card > 0) yield return Wait.Seconds(HD_Data.CardDealing_NineDelayTime);
            foreach (string id in order)
            {
                if (GetUIPlayerOrNull(id) is not { } seat || card >= cards[id].Count) continue;
                seat.hand.CardDealing(cards[id][card], all);
                if (id == me && card == 0) seat.hand.Scale = new(1.06f);
                if (card == all - 1) Run(OnCardScaleDown(seat, id == me));
                yield return Wait.Seconds(HD_Data.CardDealing_OneDelayTime);
            }
        }
        yield return Wait.Seconds(HD_Data.CardDealing_EndDelayTime);
    }

    // The last card has come: the own ones turn over where the rule lets their owner see them.
    private IEnumerator<Wait> OnCardScaleDown(HD_Playarea seat, bool me)
    {
        yield return Wait.Until(() => !seat.hand.IsFlying);
        seat.hand.ScaleTo(1, 0.1);
        if (me && Rule == "N") seat.hand.MyCardOpen();
        else seat.hand.ShowRotate();
        if (me) OnDealt?.Invoke();
    }

    /// <summary>The player has all his cards.</summary>
    public Action? OnDealt { get; set; }

    private void ShowBoss()
    {
        int seat = Registry.GetIdToIndex(GameServerData.GetInstance().id_boss);
        button.Active = seat is >= 0 and < MAX;
        if (!button.Active) return;
        button.MoveTo(arrUIPlayer[seat].Position + arrUIPlayer[seat].ButtonPlace, 0.35).With(Ease.InOutCubic);
    }
}
