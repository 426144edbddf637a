namespace Client.Tables;

/// <summary>A table of Hold'em for six or nine. Every message becomes a step of a queue, so that each is played after the motions of those before it.</summary>
public sealed partial class SceneInGameHoldem : TableScene
{
    private readonly EnumeratorQueue queue = new();
    private readonly HD_Board board = new();
    private readonly HD_Stakes stakes = new();
    private readonly HD_ShowDown showDown = new() { Order = 60, Y = 62 };
    private readonly HD_ResultMade resultMade = new() { Order = 55, Y = -36 };
    private readonly HD_PocketStar pocketStar = new() { Position = new(186, -118) };
    private readonly HD_BettingSlide betting_slide = new() { Position = new(330, -132), Order = 58 };
    private readonly HD_SelectBigCard pokerSelect = new(card => Session.SendCard(card, CardType.None)) { Y = -14, Order = 57 };
    private readonly SoundButton btn_bettingslide = new("bet:free", LocalizingManager.GetStr("ingame_betting_slide")) { Name = "btn_bettingslide", Size = new(132, 56), Position = new(226, -182), Active = false, Label = { FontSize = 24, Weight = Weight.ExtraBold, Gradient = BetLook.Of(BettingType.HoldemFree).Gradient } };
    private readonly Node autoCallPanel = new("autoCallPanel") { Active = false, Y = 40 - Stage.Height / 2, Order = 6 };
    private readonly ObservePanel observe;
    private long slide_min, slide_max, slide_bb;

    public SceneInGameHoldem()
    {
        Add(new BackgroundInGame(GameType.Holdem));
        Children.Add(Shades());
        Add(showDown.Night);
        Add(board);
        Add(uiBettingList).Y = 40 - Stage.Height / 2;
        Add(btn_start).Y = 62;
        Add(new Anchor(0, 1)).Add(stakes).Y = -22;
        Add(new Anchor(-1, 1)).Add(new ViewRoomInfoMini()).Position = new(20, -24);
        Children.Add([pocketStar, btn_bettingslide, resultMade, showDown, pokerSelect, betting_slide, autoCallPanel, queue]);
        autoCallPanel.Add(new Sprite("plate-dark") { Size = new(460, 52) });
        autoCallPanel.Add(new Label(LocalizingManager.GetStr("holdem_auto_call_txt")) { Name = "tf_allin", FontSize = 18, Weight = Weight.ExtraBold, Color = Ramp.Ruby.Tint });
        Add(new GameButton("navy", LocalizingManager.GetStr("holdem_ingame_genealogy"), new(100, 36), () => PopupManager.GetInstance().Open<PopHoldemGenealogy>()) { Name = "btn_genealogy", Position = new(386, -206) });
        Add(new GameButton("navy", LocalizingManager.GetStr("holdem_ingame_pocket"), new(100, 36), OnClickPopupPocketGrade) { Name = "btn_pocketGrade", Position = new(494, -206) });
        observe = Add(new ObservePanel(this) { OnChange = ShowBar });
        uiBettingList.OnBetting = type => OnBetting(type);
        btn_bettingslide.Clicked = OnClickBettingSlide;
        betting_slide.freeBetAction = free => OnBetting(BettingType.HoldemFree, free);
        board.OnDealt = OnDealt;
        foreach (var seat in board.Seats) seat.Clicked = () => OnClickSeat(seat);
        Listen(Seats.OnRemove, change => board.Seats[change.Seat].RemovePlayer());
        InitEvent();
    }

    public IReadOnlyList<HD_Playarea> Playareas => board.Seats;

    public HD_CommunityCards CommunityCards => board.communityCards;

    public HD_BettingSlide BettingSlide => betting_slide;

    protected override string SceneName => "SceneInGameHoldem";

    private static HoldemGameStep Step => (HoldemGameStep)Table.game_step;

    private static string Rule => Table.hdRule ?? "";

    public override void MasterPlayer(string? pid) => board.MasterPlayer(pid);

    public override void Later(Action action) => queue.Play(action);

    protected override void Init()
    {
        base.Init();
        observe.Active = Lounge.ingameLounge;
    }

    protected override bool Leave()
    {
        queue.Drop();
        return base.Leave();
    }

    protected override void OnTimeout() => HideSlide();

    private void OnBetting(BettingType type, long free = 0)
    {
        if (Bet(type, free)) HideSlide();
    }

    private void OnClickBettingSlide()
    {
        btn_bettingslide.Active = false;
        betting_slide.SetData(slide_min, slide_max, slide_bb);
    }

    private void SetBettingSlide(IReadOnlyDictionary<BettingType, long> offer)
    {
        btn_bettingslide.Active = offer.TryGetValue(BettingType.HoldemFree, out long least);
        slide_bb = 2 * (ChannelData.GetInstance().GetData(ChannelData.GetInstance().str_channel)?.SEED ?? 1);
        if (btn_bettingslide.Active) slide_min = least;
        if (offer.TryGetValue(BettingType.Max, out long most)) slide_max = most;
    }

    private void HideSlide() => btn_bettingslide.Active = betting_slide.Active = false;

    // Below the table stands what the player can do now: bet, look on with all his money in, or ask for a seat.
    private void ShowBar()
    {
        if (observe.IsWatching) autoCallPanel.Active = false;
        uiBettingList.Active = !observe.IsWatching && !autoCallPanel.Active;
    }

    private void ShowAllin(bool visible)
    {
        autoCallPanel.Active = visible;
        ShowBar();
    }

    private void OnClickPopupPocketGrade()
    {
        var cards = Seats.GetPlayerInfo(Me) == null ? [] : board.Seats[0].hand.Codes;
        PopupManager.GetInstance().Open<PopHoldemPocket>().SetPocket(cards.Count > 0 && cards.TrueForAll(card => card < CardType.Joker) ? PocketGrade.Of(cards).Key : "");
    }

    private void OnClickSeat(HD_Playarea seat)
    {
        if (seat.IsEnable) PopPlayerInfo.Create(seat.Index, seat.WorldPosition);
    }
}
