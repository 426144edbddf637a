using System.Numerics;

namespace Client;

/// <summary>The roulette of numbers: four wheels, today's numbers, and a price to play for.</summary>
public sealed class SceneMiniGame : LobbyPage
{
    private const string KEY_PREF = "SceneMiniGame_type";
    private const double StartStep = 0.1, Spin = 0.5, StopStep = 0.5, NextPlay = 1.5;
    private const int Wheels = 4;
    private const float GirlWidth = 236, GirlsFan = 60, WheelStep = 214;

    private static readonly Color TooPoor = new(0.3f, 0.3f, 0.3f);

    private readonly Node window = new("window") { Size = new(GirlWidth, 500), Clip = true };
    private readonly LobbyInteractionCharacter lobbyInteractionCharacter = new() { Name = "lobbyInteractionCharacter", Size = new(GirlWidth, 420) };
    private readonly Node body = new("body");
    private readonly UILottoNums lottoNums = new(50) { Position = new(70, 236) };
    private readonly List<RouletteBase> list_roulette = [];
    private readonly DropDown select_price = new("input", "panel", new(236, 48)) { Name = "select_price", Position = new(-302, -202) };
    private readonly PageTabs ui_play = new(116) { Name = "ui_play", Position = new(-160, -204) };
    private readonly GameButton btn_start;
    private List<string> list_price = [];
    private Routine? onPlayRoulette;

    public SceneMiniGame()
        : base(LocalizingManager.GetStr("scene_minigame"))
    {
        Content.Add(window).Add(lobbyInteractionCharacter);
        (lobbyInteractionCharacter.viewBubble.isCenter, lobbyInteractionCharacter.viewBubble.MaxWidth, lobbyInteractionCharacter.viewBubble.Y) = (true, 200, -40);
        lobbyInteractionCharacter.spine_char.Scale = new(0.6f);
        lobbyInteractionCharacter.spine_char.Y = -60;
        Content.Add(body);
        body.Add(new Sprite("row") { Size = new(600, 74), Y = 236 });
        body.Add(new Label(LocalizingManager.GetStr("minigame_today")) { FontSize = 22, Weight = Weight.ExtraBold, Position = new(-150, 236) });
        body.Add(lottoNums);
        body.Add(new SoundButton("icon/info") { Name = "btnNotice", Size = new(34, 34), TouchMargin = 8, Position = new(266, 236), Clicked = () => PopBigCommon.Create("btn_infolist", "roulette_caution") });
        var roullettes = body.Add(new Node("roullettes") { Y = 46 });
        for (int i = 0; i < Wheels; i++) list_roulette.Add(roullettes.Add(new RouletteBase { Name = $"{i}", X = (i - (Wheels - 1) / 2f) * WheelStep }));
        body.Add(new Sprite("row") { Size = new(856, 100), Y = -202 });
        body.Add(new Label(LocalizingManager.GetStr("minigame_one_game_cost")) { Name = "tf_play", FontSize = 14, Color = Ink.Second, Position = new(-302, -166) });
        body.Add(select_price);
        body.Add(ui_play);
        ui_play.Tab(LocalizingManager.GetStr("minigame_once"), new Node());
        ui_play.Tab(LocalizingManager.GetStr("minigame_continue"), new Node());
        ui_play.Index = 0;
        ui_play.Changed = index => Roulette.isContinuePlay = index == 1;
        btn_start = body.Add(new GameButton("gold", LocalizingManager.GetStr("minigame_start"), new(300, 70), Begin) { Name = "btn_start", Position = new(262, -202) });
        btn_start.Label.FontSize = 28;
        select_price.Changed = ChoosePrice;
        var roulette = Roulette;
        Listen(roulette.OnInfoExpired, () => Run(ShowToday()));
        Listen(roulette.OnRouletteInfo, ShowInfo);
        Listen(roulette.OnPlayRoulette, reply =>
        {
            btn_start.Tint = TooPoor;
            onPlayRoulette?.Stop();
            onPlayRoulette = Run(ShowResult(reply));
        });
    }

    private static RouletteManager Roulette => RouletteManager.GetInstance();

    protected override void OnShow()
    {
        base.OnShow();
        GirlTextManager.GetInstance().type_event = GirlTextManager.TypeEvent.Minigame;
        (Roulette.isPlaying, Roulette.count_continue, Roulette.isContinuePlay) = (false, 0, ui_play.Index == 1);
        Run(FillLater());
    }

    protected override void OnHide()
    {
        // Who leaves while the wheels turn has won all the same.
        if (WebServerManager.GetInstance().IsConnected()) WebServerData.GetInstance().playerData.ShowAfterChipCoin();
        base.OnHide();
    }

    protected override void OnFrame()
    {
        if (onPlayRoulette is not { Ended: false }) Roulette.isPlaying = false;
    }

    protected override void Back()
    {
        if (!Roulette.isPlaying) base.Back();
    }

    protected override void Fit(float width, float height)
    {
        // She stands at the left where there is room for her.
        float room = width - 880;
        window.Active = room > 180;
        window.Size = new(GirlWidth + GirlsFan, height);
        window.Position = new((GirlWidth + GirlsFan - width) / 2, 0);
        lobbyInteractionCharacter.X = -GirlsFan / 2;
        lobbyInteractionCharacter.Y = -40;
        body.X = window.Active ? room / 2 - 6 : 0;
    }

    private IEnumerator<Wait> FillLater()
    {
        yield return Wait.EndOfFrame;
        Roulette.CheckInfoExpired();
        lottoNums.Init([]);
        if (Roulette.isSuccess) ShowInfo();
    }

    private void ShowInfo()
    {
        list_price = [.. Roulette.list_price.Select(price => MoneyData.Parse(price) is { } money ? StringUtil.ParseMoney(money.value, money.type) : "")];
        select_price.Choices = list_price;
        int chosen = list_price.IndexOf(App.Prefs.GetText(KEY_PREF));
        if (chosen < 0 && list_price.Count > 0) chosen = Roulette.list_price.Index().MinBy(price => MoneyData.Parse(price.Item)?.value ?? 0).Index;
        select_price.Index = chosen;
        ChoosePrice(chosen);
        lottoNums.Init(Roulette.list_num);
        SetRoulettePanels();
    }

    private void ChoosePrice(int place)
    {
        if (place < 0 || place >= Roulette.list_price.Count) return;
        Roulette.SetPrice(Roulette.list_price[place]);
        App.Prefs.Set(KEY_PREF, list_price[place]);
        ShowStart();
    }

    private void SetRoulettePanels()
    {
        List<(string Key, List<int> Numbers)> data = [("GROUP", [1, 2, 3, 4, 5, 6]), .. Roulette.dic_roulette.Select(wheel => (wheel.Key, wheel.Value))];
        foreach (var (place, wheel) in list_roulette.Index())
        {
            wheel.Init(place);
            wheel.Active = place < data.Count;
            if (wheel.Active) wheel.SetData(data[place].Key, data[place].Numbers);
        }
    }

    private void ShowStart() => btn_start.Tint = Roulette.CheckAmouont() ? Color.White : TooPoor;

    private void Begin()
    {
        (Roulette.count_continue, Roulette.isContinuePlay) = (0, ui_play.Index == 1);
        StartRoulette();
    }

    private void StartRoulette()
    {
        if (!Roulette.isPlaying && !Roulette.Play()) ShowStart();
    }

    private IEnumerator<Wait> ShowResult(ToC_PLAY_ROULETTE reply)
    {
        var numbers = StringUtil.ParseNumberList(reply.resultNumber ?? "");
        foreach (var wheel in list_roulette) wheel.IsSelected = false;
        foreach (var wheel in list_roulette)
        {
            wheel.Play();
            yield return Wait.Seconds(StartStep);
        }
        yield return Wait.Seconds(2 * Spin);
        foreach (var (place, wheel) in list_roulette.Index())
        {
            wheel.Stop(place < numbers.Count ? (int)numbers[place] : -1);
            yield return Wait.Seconds(StopStep);
        }
        OpenResultPopup(reply);
    }

    private void OpenResultPopup(ToC_PLAY_ROULETTE reply)
    {
        Roulette.isPlaying = false;
        PopMinigameResult.Create().Init(reply);
        if (!Roulette.isContinuePlay)
        {
            ShowStart();
            return;
        }
        Roulette.count_continue++;
        Run(Continue());
    }

    // The next play begins by itself, or at once when the player closes the result.
    private IEnumerator<Wait> Continue()
    {
        double next = App.Clock.Time + NextPlay;
        yield return Wait.Until(() => PopMinigameResult.IsClosed() || App.Clock.Time >= next);
        if (Roulette.isContinuePlay)
        {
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
