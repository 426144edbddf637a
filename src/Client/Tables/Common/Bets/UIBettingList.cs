using System.Globalization;
using System.Numerics;
using Client.Net;

namespace Client.Tables;

/// <summary>The row of betting buttons: those that the channel allows, in the player's own order, lit when they are on offer.</summary>
public sealed class UIBettingList : Node
{
    private const int Slots = 8;
    private const float ButtonWidth = 152, Gap = 12, Room = 1106;
    private const double PressPause = 0.5;

    // Those whose price tells the player more than their name.
    private static readonly HashSet<BettingType> Priced =
    [
        BettingType.Call, BettingType.Half, BettingType.Quarter, BettingType.Full, BettingType.Max,
    ];

    private readonly List<BtnBetting> list_btnBetting = [];
    private readonly Grid grid = new() { Name = "grid", Gap = new(Gap, 0) };
    private readonly Filter filter = App.Current.Service<Filter>();
    private BtnBetting? btn_call;
    private double time_betting;

    public UIBettingList()
    {
        Name = "uiBettingList";
        Add(grid);
        for (var i = 0; i < Slots; i++)
        {
            var button = grid.Add(new BtnBetting());
            button.Clicked = () => OnClickBetting(button);
            list_btnBetting.Add(button);
        }
        Listen(PlayerSettingData.GetInstance().OnChangeKeyOrder, Display);
        Listen(filter.OnChange, Display);
    }

    /// <summary>A button was pressed.</summary>
    public Action<BettingType>? OnBetting { get; set; }

    /// <summary>The player gives up as soon as it is his turn.</summary>
    public bool CheckDie { get; private set; }

    /// <summary>The buttons that are shown, from left to right.</summary>
    public IEnumerable<BtnBetting> Buttons => list_btnBetting.Where(button => button.Active);

    private static LoungeGameManager Lounge => LoungeGameManager.GetInstance();

    /// <summary>Sets the bets that the table allows, as numbers joined by ",".</summary>
    public static void SetFilter(string types)
    {
        var filter = App.Current.Service<Filter>();
        filter.list_filter = Read(types).ToList();
        filter.OnChange.Raise();
    }

    /// <summary>The bets to show: the player's order, without what the table does not allow. "Full" stands before "Max".</summary>
    public static List<BettingType> InitData(string keyOrder, IReadOnlyCollection<BettingType> allowed) =>
        [.. Read(keyOrder).SelectMany(type => type == BettingType.Max ? [BettingType.Full, type] : new[] { type }).Where(allowed.Contains)];

    public BtnBetting? GetBtnBetting(BettingType type) => Buttons.FirstOrDefault(button => button.type == type);

    /// <summary>The player's turn: lights what the server offers, with its price.</summary>
    public void SetData(IReadOnlyDictionary<BettingType, long> offer)
    {
        btn_call?.Init(offer.ContainsKey(BettingType.Check) ? BettingType.Check : BettingType.Call);
        foreach (var button in list_btnBetting)
        {
            button.IsEnable = offer.TryGetValue(button.type, out var amount);
            button.SetMoney(Priced.Contains(button.type) ? amount : 0);
        }
    }

    /// <summary>The same at a Hold'em table, where a raise that costs no more than a call is not shown.</summary>
    public void SetDataHoldem(IReadOnlyDictionary<BettingType, long> offer) => SetData(WithoutDoubles(offer));

    /// <summary>The offer without what costs as much as a call; where there is such a bet, "Double" goes too.</summary>
    public static Dictionary<BettingType, long> WithoutDoubles(IReadOnlyDictionary<BettingType, long> offer)
    {
        var call = offer.GetValueOrDefault(BettingType.Call);
        var same = offer.Where(bet => call != 0 && bet.Value == call && bet.Key is not (BettingType.Call or BettingType.HoldemFree))
            .Select(bet => bet.Key).ToList();
        if (same.Count > 0) same.Add(BettingType.Double);
        return offer.Where(bet => !same.Contains(bet.Key)).ToDictionary();
    }

    /// <summary>The turn is over.</summary>
    public void AllOffBetting()
    {
        foreach (var button in list_btnBetting)
        {
            button.IsEnable = false;
            button.SetMoney(0);
        }
        BettingDieAble();
    }

    /// <summary>In the lounge a player of the hand may give up before his turn.</summary>
    public void BettingDieAble()
    {
        if (!Lounge.ingameLounge) return;
        var plays = Lounge.ingameLoungePlaying
            && PlayerInfoManager.GetInstance().GetIdToIndex(WebServerData.GetInstance().authData.userId) >= 0;
        CheckDie = false;
        foreach (var button in list_btnBetting.Where(button => button.type == BettingType.Die))
        {
            button.IsEnable = plays;
            button.SetMoney(0);
            button.SetDieCheck(false);
        }
    }

    /// <summary>Takes the next press at once.</summary>
    public void ResetTimeBetting() => time_betting = App.Clock.RealTime;

    /// <summary>What a press does; two quick ones count once, also when the turn has come between them.</summary>
    public void OnClickBetting(BtnBetting button)
    {
        if (time_betting > App.Clock.RealTime) return;
        time_betting = App.Clock.RealTime + PressPause;
        if (!button.IsEnable) return;
        if (button.type == BettingType.Die && Lounge.ingameLounge)
        {
            CheckDie = !CheckDie;
            button.SetDieCheck(CheckDie);
        }
        OnBetting?.Invoke(button.type);
    }

    protected override void OnShow() => Display();

    private void Display()
    {
        var types = InitData(PlayerSettingData.GetInstance().KeyOrder, filter.list_filter);
        for (var i = 0; i < Slots; i++)
        {
            var button = list_btnBetting[i];
            button.Active = i < types.Count;
            if (!button.Active) continue;
            button.Init(types[i]);
            button.SetDieCheck(CheckDie);
            if (types[i] == BettingType.Call) btn_call = button;
        }
        Place();
    }

    // More than six make room for each other.
    private void Place()
    {
        var count = Math.Max(Buttons.Count(), 1);
        var width = MathF.Floor(Math.Min(ButtonWidth, (Room + Gap) / count - Gap));
        foreach (var button in list_btnBetting) button.Size = new Vector2(width, BtnBetting.ButtonHeight);
        grid.Arrange();
    }

    private static IEnumerable<BettingType> Read(string types)
    {
        foreach (var piece in types.Split(','))
            if (ushort.TryParse(piece, CultureInfo.InvariantCulture, out var type)) yield return (BettingType)type;
    }

    /// <summary>The bets that the table allows; they stay until another table sets its own.</summary>
    private sealed class Filter
    {
        public List<BettingType> list_filter =
        [
            BettingType.Die, BettingType.Call, BettingType.Double, BettingType.Half, BettingType.Quarter, BettingType.Check,
            BettingType.Seed,
        ];

        public Signal OnChange { get; } = new();
    }
}
