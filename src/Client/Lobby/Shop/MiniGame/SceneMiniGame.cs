/*
 * Builds the roulette page and plays each round on it, while RouletteManager asks the server and
 * keeps the data. The page answers three of its signals: a new day, the day's information, and a
 * result. A press on start runs Begin, StartRoulette and RouletteManager.Play; the reply comes
 * back as OnPlayRoulette and runs ShowResult, which turns the wheels and then opens the result.
 * With the second tab chosen, Continue leads from there to StartRoulette again. The flags
 * isPlaying and isContinuePlay belong to the shared manager, so OnShow sets them anew for the
 * page.
 */
using Client.Lobby.Girls;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>The roulette of numbers: four wheels, today's numbers, and a price to play for.</summary>
[Page(Consts.SCENE_MINIGAME, Pictures = ["roulette/"])]
public sealed class SceneMiniGame : LobbyPage
{
    private const string KEY_PREF = "SceneMiniGame_type";
    /// <summary>
    /// Pauses in seconds. With four wheels a turn lasts 4 × 0.1 to start them, 2 × 0.5 with all in
    /// motion and 4 × 0.5 to stop them: 3.4 in all before the board's "win".
    /// </summary>
    private const double StartStep = 0.1, Spin = 0.5, StopStep = 0.5, NextPlay = 1.5;
    private const int Wheels = 4;
    private const float UsualWidth = 1150, GirlWidth = 236, GirlsFan = 60, WheelStep = 208, BoardY = 44, DeskY = -228;

    private static readonly Color TooPoor = new(0.3f, 0.3f, 0.3f);

    private readonly Node window = new("window") { Size = new(GirlWidth, 500), Clip = true };
    private readonly LobbyInteractionCharacter lobbyInteractionCharacter = new()
    {
        Name = "lobbyInteractionCharacter", Size = new(GirlWidth, 420),
    };
    private readonly Node body = new("body");
    private readonly Figure board = new("roulette/board") { PlaysWhenShown = "idle", Y = BoardY + 44 };
    private readonly UILottoNums lottoNums = new(56) { Position = new(30, BoardY + 141) };
    private readonly List<RouletteBase> list_roulette = [];
    private readonly PrizeStrip prizes = new() { Y = -140 };
    private readonly DropDown select_price = new("input", "panel", new(236, 48))
    {
        Name = "select_price", Position = new(-302, DeskY - 12),
    };
    private readonly Emitter priceFx = Sparkles.Burst(22, 60), startFx = Sparkles.Glitter(new(320, 84), 14);
    private readonly PageTabs ui_play = new(116) { Name = "ui_play", Position = new(-160, DeskY - 14) };
    private readonly Label tf_way = Caption("tf_way", "minigame_way");
    private readonly GameButton btn_start;
    /// <summary>
    /// The prices as shown, place for place with Roulette.list_price. A price that can't be parsed
    /// stays as an empty text, so one index serves both lists.
    /// </summary>
    private List<string> list_price = [];
    private Routine? onPlayRoulette;

    public SceneMiniGame()
        : base(LocalizingManager.GetStr("scene_minigame"), new Figure("roulette/stage") { PlaysWhenShown = "idle" }, Money())
    {
        Content.Add(window).Add(lobbyInteractionCharacter);
        var bubble = lobbyInteractionCharacter.viewBubble;
        bubble.isCenter = true;
        bubble.MaxWidth = 200;
        bubble.Y = -40;
        lobbyInteractionCharacter.spine_char.Scale = new(0.6f);
        lobbyInteractionCharacter.spine_char.Y = -60;
        Content.Add(body);
        body.Children.Add([board, lottoNums, prizes]);
        var today = LocalizingManager.GetStr("minigame_today").Replace(' ', '\n');
        body.Add(new Label(today) { FontSize = 25, LineSpacing = 0.78f, Position = new(-156, lottoNums.Y) }.Golden());
        body.Add(new SoundButton("icon/info")
        {
            Name = "btnNotice", Size = new(32, 32), TouchMargin = 8, Position = new(186, lottoNums.Y),
            Clicked = () => PopBigCommon.Create("btn_infolist", "roulette_caution"),
        });
        var roullettes = body.Add(new Node("roullettes") { Y = BoardY - 22 });
        // Centres the row on zero: the four wheels stand at -312, -104, 104 and 312.
        for (var i = 0; i < Wheels; i++)
            list_roulette.Add(roullettes.Add(new RouletteBase { Name = $"{i}", X = (i - (Wheels - 1) / 2f) * WheelStep }));
        body.Add(new Sprite("panel") { Size = new(872, 102), Y = DeskY });
        body.Add(Caption("tf_play", "minigame_one_game_cost")).Position = new(-302, DeskY + 29);
        body.Add(tf_way).Position = new(-40, DeskY + 29);
        body.Children.Add([select_price, ui_play, priceFx]);
        priceFx.Name = "fx";
        priceFx.Position = select_price.Position;
        priceFx.Area = select_price.Size;
        priceFx.Active = false;
        // The tabs serve only as a switch, so their contents are empty nodes: index 0 plays once,
        // index 1 goes on playing.
        ui_play.Tab(LocalizingManager.GetStr("minigame_once"), new Node());
        ui_play.Tab(LocalizingManager.GetStr("minigame_continue"), new Node());
        ui_play.Index = 0;
        // Takes effect during a run too: OpenResultPopup and Continue read the flag afresh, so
        // going back to the first tab ends the run after the current round.
        ui_play.Changed = index => Roulette.isContinuePlay = index == 1;
        btn_start = body.Add(new GameButton("gold", LocalizingManager.GetStr("minigame_start"), new(300, 74), Begin)
        {
            Name = "btn_start", Position = new(268, DeskY),
        });
        btn_start.Label.FontSize = 30;
        btn_start.Add(startFx).Name = "Fx_MiniGame_StartButton_001";
        select_price.Changed = ChoosePrice;
        var roulette = Roulette;
        Listen(roulette.OnInfoExpired, () => Run(ShowToday()));
        Listen(roulette.OnRouletteInfo, ShowInfo);
        Listen(roulette.OnPlayRoulette, reply =>
        {
            // Dims the button for the length of the round, whatever the player still owns;
            // OpenResultPopup or Continue lights it again through ShowStart.
            ShowStart(false);
            onPlayRoulette?.Stop();
            onPlayRoulette = Run(ShowResult(reply));
        });
    }

    private static RouletteManager Roulette => RouletteManager.GetInstance();

    protected override void OnShow()
    {
        base.OnShow();
        GirlTextManager.GetInstance().type_event = GirlTextManager.TypeEvent.Minigame;
        Roulette.isPlaying = false;
        Roulette.count_continue = 0;
        Roulette.isContinuePlay = ui_play.Index == 1;
        // The filling ends in ShowInfo, either at once from what the manager already has or later
        // through OnRouletteInfo.
        Run(FillLater());
    }

    protected override void OnFrame()
    {
        // Clears the flag when no round is running, so a round that was broken off can't keep the
        // page locked. The manager sets isPlaying just before it raises OnPlayRoulette, and the
        // routine starts within that same call, so a new round is not cleared by mistake.
        if (onPlayRoulette is not { Ended: false }) Roulette.isPlaying = false;
        btn_close.Enabled = !Roulette.isPlaying;
        btn_close.Alpha = btn_close.Enabled ? 1 : 0.4f;
        var goesOn = Roulette is { isPlaying: true, isContinuePlay: true };
        tf_way.Text = LocalizingManager.GetStr(goesOn ? "minigame_way_continue" : "minigame_way");
    }

    protected override void Back()
    {
        // Holds the way back to the same rule as btn_close: no leaving while the wheels turn.
        // Between two rounds of a run isPlaying is false, and leaving is possible.
        if (!Roulette.isPlaying) base.Back();
    }

    /// <summary>
    /// Shares out the width. At 1280, spare is 65 and room 270, so she is shown and the body moves
    /// right by 129. Above 1150 room stays at 270 and the surplus goes to her window; at 1060 or
    /// less room is at most 180, she is hidden and the body is centred.
    /// </summary>
    protected override void Fit(float width, float height)
    {
        // She stands at the board's left where there is room for her.
        float spare = Math.Max(0, width - UsualWidth) / 2, room = width - 2 * spare - 880;
        window.Active = room > 180;
        window.Size = new(GirlWidth + GirlsFan + 2 * spare, height);
        // Keeps the window's left edge on the page's: at 1280 it is 426 wide and centred on -427,
        // which puts the edge at -640.
        window.Position = new((GirlWidth + GirlsFan - width) / 2 + spare, 0);
        lobbyInteractionCharacter.X = -GirlsFan / 2;
        lobbyInteractionCharacter.Y = -40;
        body.X = window.Active ? room / 2 - 6 : 0;
    }

    private static Label Caption(string name, string text) =>
        new(LocalizingManager.GetStr(text)) { Name = name, FontSize = 15, Weight = Weight.SemiBold, Color = Ink.Second };

    // The captions stand above the amounts: beside them they would take the bar's room for toasts.
    private static Node Money()
    {
        const float lower = -7;
        var money = new Node("views") { Size = new(516, 34) };
        (string Name, Node View, string Caption, float X)[] views =
        [
            ("viewChip", new ViewChipMninGame(176), "minigame_holding_chip", -170),
            ("viewCoin", new ViewCoin(152), "minigame_holding_coin", 14),
        ];
        foreach (var (name, view, caption, x) in views)
        {
            view.Name = name;
            view.Position = new(x, lower);
            var label = money.Add(view).Add(Caption("tf_name", caption).Column(view.Width / 2 - 16, 80, Align.Right));
            label.FontSize = 13;
            label.Y = 26;
        }
        money.Add(new ViewRuby(136) { Position = new(190, lower) });
        return money;
    }

    private IEnumerator<Wait> FillLater()
    {
        yield return Wait.EndOfFrame;
        // Called for its effect: on the first visit of a day it stores the date and raises
        // OnInfoExpired, which opens today's numbers through ShowToday.
        Roulette.CheckInfoExpired();
        lottoNums.Init([]);
        if (Roulette.isSuccess) ShowInfo();
        else Roulette.GetRouletteInfo();
    }

    private void ShowInfo()
    {
        list_price = [.. Roulette.list_price.Select(price =>
            MoneyData.Parse(price) is { } money ? StringUtil.ParseMoney(money.value, money.type) : "")];
        select_price.Choices = list_price;
        // The preference holds the price as shown, so it is sought among the shown texts; -1 means
        // it is not offered today.
        var chosen = list_price.IndexOf(App.Prefs.GetText(KEY_PREF));
        // Falls back to the lowest amount, the first one if several are equal. Currencies are not
        // weighed against each other: of "COIN:1000" and "RUBY:5" the second is taken.
        if (chosen < 0 && list_price.Count > 0)
            chosen = Roulette.list_price.Index().MinBy(price => MoneyData.Parse(price.Item)?.value ?? 0).Index;
        select_price.Index = chosen;
        ChoosePrice(chosen);
        lottoNums.Init(Roulette.list_num);
        SetRoulettePanels();
        // Must follow ChoosePrice, which has just restarted the burst; it is meant to be seen when
        // the player picks a price, not when the page fills.
        priceFx.Active = false;
    }

    private void ChoosePrice(int place)
    {
        // Turns away the -1 that ShowInfo passes when the day has no prices.
        if (place < 0 || place >= Roulette.list_price.Count) return;
        Roulette.SetPrice(Roulette.list_price[place]);
        App.Prefs.Set(KEY_PREF, list_price[place]);
        prizes.Show(Roulette.dic_datas.GetValueOrDefault(Roulette.str_price));
        priceFx.Restart();
        ShowStart();
    }

    /// <summary>
    /// The first wheel has fixed numbers, and the others take the manager's wheels in the order of
    /// its dictionary. TurnWheels hands out the result by the same places, so the two orders must
    /// agree. With two wheels in the dictionary, three are shown and the fourth is hidden.
    /// </summary>
    private void SetRoulettePanels()
    {
        List<(string Key, List<int> Numbers)> data =
            [("GROUP", [1, 2, 3, 4, 5, 6]), .. Roulette.dic_roulette.Select(wheel => (wheel.Key, wheel.Value))];
        foreach (var (place, wheel) in list_roulette.Index())
        {
            wheel.Init(place);
            wheel.Active = place < data.Count;
            if (wheel.Active) wheel.SetData(data[place].Key, data[place].Numbers);
        }
    }

    private void ShowStart() => ShowStart(Roulette.CheckAmouont());

    /// <summary>
    /// Changes only the look. A dim button still takes a press, and Play then tells the player what
    /// is lacking.
    /// </summary>
    private void ShowStart(bool invites)
    {
        btn_start.Tint = invites ? Color.White : TooPoor;
        startFx.Active = invites;
    }

    private void Begin()
    {
        // Begins a new count for a new run; Continue goes straight to StartRoulette and so keeps
        // counting.
        Roulette.count_continue = 0;
        Roulette.isContinuePlay = ui_play.Index == 1;
        StartRoulette();
    }

    private void StartRoulette()
    {
        // True from Play means only that the request is on its way. On false no result will
        // follow, so the button is brought up to date here, and a run ends.
        if (!Roulette.isPlaying && !Roulette.Play()) ShowStart();
    }

    // The prize is seen when the wheels stand, and also when the player has left them.
    private IEnumerator<Wait> ShowResult(ToC_PLAY_ROULETTE reply)
    {
        var prize = MoneyOnTheWay.GetInstance().Hold(this, [$"{Consts.ASSET_TYPE_CHIP}:{Roulette.PrizeOf(reply)}"]);
        try
        {
            yield return Wait.For(TurnWheels(reply));
            OpenResultPopup(reply);
        }
        finally
        {
            prize.Stop();
        }
    }

    private IEnumerator<Wait> TurnWheels(ToC_PLAY_ROULETTE reply)
    {
        var numbers = StringUtil.ParseNumberList(reply.resultNumber ?? "");
        foreach (var wheel in list_roulette) wheel.IsSelected = false;
        board.Play("spin");
        foreach (var wheel in list_roulette)
        {
            wheel.Play();
            yield return Wait.Seconds(StartStep);
        }
        yield return Wait.Seconds(2 * Spin);
        foreach (var (place, wheel) in list_roulette.Index())
        {
            // A wheel without a number in the result is stopped with -1.
            wheel.Stop(place < numbers.Count ? (int)numbers[place] : -1);
            yield return Wait.Seconds(StopStep);
        }
        board.Play("win").Then("idle");
    }

    private void OpenResultPopup(ToC_PLAY_ROULETTE reply)
    {
        // Cleared here because ShowResult has not ended yet and OnFrame would wait for that;
        // StartRoulette refuses while the flag is set.
        Roulette.isPlaying = false;
        PopMinigameResult.Create().Init(reply);
        if (!Roulette.isContinuePlay)
        {
            ShowStart();
            return;
        }
        Roulette.count_continue++;
        // Runs apart from the round's own routine, so ShowResult can end while the pause goes on.
        Run(Continue());
    }

    // The next play begins by itself, or at once when the player closes the result.
    private IEnumerator<Wait> Continue()
    {
        var next = App.Clock.Time + NextPlay;
        yield return Wait.Until(() => PopMinigameResult.IsClosed() || App.Clock.Time >= next);
        // Read again after the pause, since the player may have changed the tab meanwhile.
        if (Roulette.isContinuePlay)
        {
            // When the time ran out the result is still open, so it is put away before the next
            // round.
            PopMinigameResult.CloseOpen();
            StartRoulette();
        }
        else
        {
            ShowStart();
        }
    }

    private IEnumerator<Wait> ShowToday()
    {
        lobbyInteractionCharacter.Active = false;
        yield return Wait.For(PopMinigameTodayInfo.Create().Closed);
        lobbyInteractionCharacter.Active = true;
    }
}
