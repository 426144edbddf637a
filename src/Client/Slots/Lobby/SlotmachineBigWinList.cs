using Client.Net;

namespace Client.Slots.Lobby;

/// <summary>The newest large wins of all players, side by side; further ones come out from behind them at the left.</summary>
public sealed class SlotmachineBigWinList : Node
{
    /// <summary>
    /// Where the wins begin beside the lounge's row of games, wide or narrow; without games for coins that row is shorter.
    /// </summary>
    public const float BesideWide = AppManager.is_coin_use ? 543 : 241, BesideNarrow = AppManager.is_coin_use ? 266 : 113;

    private const float Step = 112, RowHeight = 74;
    private const double RefreshTime = 60, SlideDelay = 0.5, SlideTime = 0.3, SlideStep = 0.4;

    private readonly ScrollArea scroll = new(true) { Name = "Scroll View", Pivot = new(0, 0.5f) };
    private readonly SlotLobby lobby = SlotLobby.GetInstance();
    private Routine? slide;
    private double time;
    private bool isErrorPopup;

    public SlotmachineBigWinList()
    {
        Name = nameof(SlotmachineBigWinList);
        Add(scroll);
        Listen(lobby.OnLoadWins, OnLoadList);
        Listen(WebServerIO.GetInstance().OnError, _ => isErrorPopup = true);
    }

    /// <summary>Takes the room between the row of games and the screen's edge.</summary>
    public void ChangePos(bool isSmallMode, float right)
    {
        X = isSmallMode ? BesideNarrow : BesideWide;
        scroll.Size = new(Math.Max(0, right - X), RowHeight);
        if (slide is not { Ended: false }) scroll.Reset();
    }

    /// <summary>Shows the wins as they are now; those that came since the last time slide in.</summary>
    public void OnLoadList()
    {
        slide?.Stop();
        scroll.Body.Clear();
        scroll.Reset();
        var come = Math.Max(0, lobby.new_win_index);
        var items = lobby.list_big_win.Select(win => scroll.Body.Add(new SlotmachineBigWinItem(win))).ToList();
        for (var i = 0; i < items.Count; i++)
        {
            // The wins that are known already begin where they were, above the new ones.
            items[i].Position = new(Step * (i < come ? i : i - come) + items[i].Width / 2, -RowHeight / 2);
            items[i].Order = i < come ? 0 : 1;
        }
        lobby.Shown();
        if (come > 0) slide = Run(Slide(items[come..], come));
    }

    protected override void OnShow()
    {
        time = 0;
        isErrorPopup = false;
        OnLoadList();
    }

    protected override void OnFrame()
    {
        // After a refusal the player has read why; the list is asked for again when the page is opened anew.
        if (isErrorPopup || (time += App.Clock.Delta) <= RefreshTime) return;
        time = 0;
        scroll.Reset();
        WebServerManager.GetInstance().SendRequestSlotmachineBigWinList();
    }

    private static IEnumerator<Wait> Slide(List<SlotmachineBigWinItem> known, int steps)
    {
        yield return Wait.Seconds(SlideDelay);
        for (; steps > 0; steps--)
        {
            foreach (var item in known) item.MoveXTo(item.X + Step, SlideTime);
            yield return Wait.Seconds(SlideStep);
        }
    }
}
