using Client.Tables.Friends;
using Client.Ui;

namespace Client.Tables.Classic;

/// <summary>
/// A table of seven-card poker or Baduki. Every message becomes a step of
/// a queue, so that each is played after the motions of those before it.
/// </summary>
public abstract partial class SceneInGameBase : TableScene
{
    private const float BelowJackpot = 38;

    private readonly ActionQueueObserver queue_observer;
    private readonly GameResult result = new();
    // Beside the player's own cards: the list of hands, and at the end who had what.
    private readonly Node beside = new("beside") { Position = new(183, -233) };
    private readonly ViewJackpotMini viewJackpot = new();
    private bool isLimitBetting;

    /// <param name="game">The game that is played here.</param>
    /// <param name="cards">Places and width of a full hand.</param>
    protected SceneInGameBase(GameType game, (int Places, float Width) cards)
    {
        cardGame = new(cards, game == GameType.Baduki);
        viewWebPlayerInfo = new(game);
        Add(new BackgroundInGame(game));
        Children.Add(Shades());
        Add(beside);
        beside.Add(viewWebPlayerInfo);
        beside.Add(result);
        Add(cardGame);
        Add(uiBettingList).Y = 40 - Stage.Height / 2;
        Add(btn_start).Y = 96;
        Add(new Anchor(0, 1)).Add(viewJackpot).Position = new(40, -25);
        Add(queue);
        queue_observer = Add(new ActionQueueObserver(queue));
        foreach (var seat in cardGame.Seats) seat.Clicked = () => ShowRecord(seat);
    }

    public CardGame cardGame { get; }

    protected ViewWebPlayerInfo viewWebPlayerInfo { get; }

    protected override StepQueue queue { get; } = new() { Name = "queue" };

    /// <summary>The player's own hand.</summary>
    protected HandObject MyHand => cardGame.GetHand(0)!;

    protected Playarea MySeat => cardGame.GetPlayarea(0)!;

    /// <summary>At this step the own cards that the others cannot see carry a mark.</summary>
    protected virtual bool MarksHiddenCards => false;

    /// <summary>The player takes part in the running hand.</summary>
    public bool IsPlayGame() => Seats.GetInfo(0) is { } me && me.PlayerId == Me && me.State.HasFlag(PlayerState.Play) && !cardGame.IsDie(0);

    public override void MasterPlayer(string? pid) => cardGame.MasterPlayer(pid);

    public override void ShowPot(long money)
    {
        cardGame.UpdatePot(money);
        // While the result is shown, the chips are with the winners.
        cardGame.UpdateViewChips(result.Active ? 0 : money);
    }

    // Not in the constructor: each game adds its own, and must be whole by then.
    protected override void OnCreate() => InitEvent();

    protected override void Init()
    {
        base.Init();
        // Tables of the lounge play for no jackpot.
        viewJackpot.Active = !Lounge.ingameLounge;
        if (viewJackpot.Active) PopupManager.GetInstance().Get<PopToast>().Lower = BelowJackpot;
    }

    protected override void InitEvent()
    {
        base.InitEvent();
        HearTable();
    }

    protected override bool Leave()
    {
        queue_observer.Destroy();
        queue.Clear(true);
        return base.Leave();
    }

    private static void ShowRecord(Playarea seat)
    {
        if (seat.IsEnable()) PopPlayerInfo.Create(seat.Index);
    }
}
