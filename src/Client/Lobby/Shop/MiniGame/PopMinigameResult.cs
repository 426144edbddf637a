using System.Globalization;

namespace Client;

/// <summary>What a play of the roulette has won.</summary>
[Popup("pop_minigameResult")]
public sealed class PopMinigameResult : PopupBase
{
    private const float OkBesideStop = 105;

    // Sounds and light by the grade.
    private static readonly Dictionary<int, (string[] Sounds, Color Light)> Grades = new()
    {
        [1] = (["SFX_MINIGAME_RESULT_HIGH", "SFX_MINIGAME_RESULT_1"], Ramp.Gold.Mid),
        [2] = (["SFX_MINIGAME_RESULT_HIGH", "SFX_MINIGAME_RESULT_2"], Ramp.Pink.Mid),
        [3] = (["SFX_MINIGAME_RESULT_LOW", "SFX_MINIGAME_RESULT_3"], Ramp.Sky.Mid),
        [4] = (["SFX_MINIGAME_RESULT_LOW"], Ramp.Violet.Mid),
    };

    private readonly Sprite rays = new("common/rays") { Name = "fx", Size = new(760, 760), Additive = true, Alpha = 0.4f, Y = 40 };
    private readonly Label tf_grade = new() { Name = "tf_grade", FontSize = 46, Weight = Weight.Display, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Shadow = Ramp.Gold.Ink, Y = 96 };
    private readonly Label tf_money = new() { Name = "tf_money", FontSize = 34, Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Fit = true, Size = new(420, 50), Y = -56 };
    private readonly Label tf_replayCount = new() { Name = "tf_replayCount", FontSize = 16, Color = Ink.Second, Y = -90 };
    private readonly GameButton btn_ok, btn_stop;

    public PopMinigameResult()
    {
        Body.Add(rays);
        var frame = Body.Add(new PopupFrame(new(480, 360)));
        frame.Add(new Sprite("popup/chips-5") { Y = 18, Scale = new(1.15f) });
        frame.Add(tf_grade);
        frame.Add(tf_money);
        frame.Add(tf_replayCount);
        btn_stop = frame.Add(new GameButton("navy", LocalizingManager.GetStr("pop_minigame_result_stop"), new(190, 54), Stop) { Name = "btn_stop", X = -OkBesideStop, Y = -135 });
        btn_ok = frame.Add(new GameButton("gold", LocalizingManager.GetStr("ok"), new(190, 54), Close) { Name = "btn_ok", Y = -135 });
    }

    private static RouletteManager Roulette => RouletteManager.GetInstance();

    public static PopMinigameResult Create() => PopupManager.GetInstance().Open<PopMinigameResult>();

    /// <summary>Closes it as its buttons do.</summary>
    public static void CloseOpen()
    {
        if (!IsClosed()) PopupManager.GetInstance().Get<PopMinigameResult>().Close();
    }

    public static bool IsClosed() => !PopupManager.GetInstance().Get<PopMinigameResult>().Active;

    public void Init(ToC_PLAY_ROULETTE data)
    {
        int.TryParse(data.grade is { Length: > 1 } text ? text[1..] : "", CultureInfo.InvariantCulture, out int grade);
        tf_grade.Text = LocalizingManager.GetStr("pop_minigame_result_title", grade);
        if (!Roulette.dic_datas.TryGetValue(data.price ?? "", out var prizes) || !prizes.TryGetValue(data.grade ?? "", out long prize)) return;
        tf_money.Text = LocalizingManager.GetStr("pop_minigame_result_msg", StringUtil.ParseMoney(prize, Consts.ASSET_TYPE_CHIP));
        tf_replayCount.Text = LocalizingManager.GetStr("pop_minigame_result_count", Roulette.count_continue + 1);
        tf_replayCount.Active = btn_stop.Active = Roulette.isContinuePlay;
        btn_ok.X = Roulette.isContinuePlay ? OkBesideStop : 0;
        rays.Active = Grades.TryGetValue(grade, out var look);
        rays.Tint = look.Light;
        foreach (string sound in look.Sounds ?? []) SoundManager.GetInstance().PlaySFXAddressable(sound);
        if (WebServerManager.GetInstance().IsConnected()) RewardFlight.Start([$"CHIP:{prize}"], default);
    }

    protected override void OnBack() => Stop();

    protected override void OnFrame() => rays.Rotation -= 14 * App.Clock.Delta;

    private void Stop()
    {
        Roulette.isContinuePlay = false;
        Close();
    }
}

/// <summary>Greets the player once a day with the numbers of the day.</summary>
[Popup("pop_minigameTodayInfo")]
public sealed class PopMinigameTodayInfo : PopupBase
{
    private readonly UILottoNums lottoNums = new(78) { Y = 42 };
    private readonly Label tf_todayMax = new() { Name = "tf_todayMax", FontSize = 27, Weight = Weight.ExtraBold, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Fit = true, Size = new(460, 40), Y = -72 };

    public PopMinigameTodayInfo()
    {
        var frame = Body.Add(new PopupFrame(new(540, 390), LocalizingManager.GetStr("pop_minigame_info_title")));
        frame.Add(lottoNums);
        frame.Add(new Label(LocalizingManager.GetStr("pop_minigame_info_msg")) { Name = "tf", FontSize = 17, Color = Ink.Second, Y = -26 });
        frame.Add(tf_todayMax);
        frame.Add(new GameButton("gold", LocalizingManager.GetStr("pop_minigame_info_btn"), new(260, 56), Close) { Name = "btn_goMiniGame", Y = -144 });
    }

    public static PopMinigameTodayInfo Create() => PopupManager.GetInstance().Open<PopMinigameTodayInfo>();

    protected override void OnShow()
    {
        base.OnShow();
        Listen(RouletteManager.GetInstance().OnRouletteInfo, ShowDay);
        ShowDay();
        SoundManager.GetInstance().PlaySFXAddressable("SFX_MINIGAME_TODAY");
    }

    private void ShowDay()
    {
        var roulette = RouletteManager.GetInstance();
        long reward_max = roulette.dic_datas.Values.SelectMany(prizes => prizes.Values).DefaultIfEmpty().Max();
        tf_todayMax.Text = LocalizingManager.GetStr("roulette_today_max_reward_msg", StringUtil.ParseMoney(reward_max));
        lottoNums.Init(roulette.list_num);
    }
}
