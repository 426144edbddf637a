/*
 * Announces the prize of one play with a title, a picture, sounds and an effect, all chosen by the
 * grade in the server's reply. Create opens the popup and Init fills it. OK closes it and leaves
 * the continued play running, while the stop button and the back key first clear the shared flag
 * in RouletteManager. Either way OnHide raises OnClose.
 */
using System.Globalization;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>What a play of the roulette has won.</summary>
[Popup("pop_minigameResult")]
public sealed class PopMinigameResult : PopupBase
{
    /// <summary>
    /// Two buttons 190 wide, each 105 from the middle, leave a gap of 20.
    /// </summary>
    private const float OkBesideStop = 105;

    // From the first grade down: what is heard, and what lies there.
    private static readonly (string[] Sounds, string Prize)[] Grades =
    [
        (["SFX_MINIGAME_RESULT_HIGH", "SFX_MINIGAME_RESULT_1"], "shop/chips-mountain"),
        (["SFX_MINIGAME_RESULT_HIGH", "SFX_MINIGAME_RESULT_2"], "shop/goblet"),
        (["SFX_MINIGAME_RESULT_LOW", "SFX_MINIGAME_RESULT_3"], "shop/chips-sack"),
        (["SFX_MINIGAME_RESULT_LOW"], "shop/chips-few"),
    ];

    /// <summary>
    /// Runs parallel to Grades: Init uses grade - 1 as the index for both, so the two need the same
    /// length and order.
    /// </summary>
    private readonly Radiance[] fxs =
    [
        new("fx1", Ramp.Gold.Mid, 1500, Radiance.Rain("icon/chip", 26), Radiance.Rain("common/star", 14),
            Radiance.Fountain("icon/chip", 60)),
        new("fx2", Ramp.Pink.Mid, 1150, Radiance.Rain("common/petal", 30), Radiance.Fountain("icon/chip", 36)),
        new("fx3", Ramp.Sky.Mid, 900, Radiance.Fountain("common/star", 18)),
        new("fx4", Ramp.Violet.Mid, 700),
    ];

    private readonly Sprite prizeArt = new() { Name = "prize", Y = 62 };
    private readonly Label tf_grade = new Label { Name = "tf_grade", FontSize = 46, Y = -34 }.Golden();
    private readonly Label tf_money = new Label { Name = "tf_money", FontSize = 44, Fit = true, Size = new(420, 60), Y = -66 }
        .Golden(Weight.Black);
    private readonly Label tf_replayCount = new() { Name = "tf_replayCount", FontSize = 16, Color = Ink.Second, Y = -106 };
    private readonly GameButton btn_ok, btn_stop;

    public PopMinigameResult()
    {
        foreach (var fx in fxs) Body.Add(fx);
        var frame = Body.Add(new PopupFrame(new(480, 400)) { Y = -40 });
        frame.Children.Add([new Sprite("shop/img_slot_deco2") { Y = prizeArt.Y - 8 }, prizeArt, tf_money, tf_replayCount]);
        frame.Add(new Sprite("roulette/result") { Name = "title", Y = 226 }).Add(tf_grade);
        btn_stop = frame.Add(new GameButton("navy", LocalizingManager.GetStr("pop_minigame_result_stop"), new(190, 54), Stop)
        {
            Name = "btn_stop", X = -OkBesideStop, Y = -155,
        });
        btn_ok = frame.Add(new GameButton("gold", LocalizingManager.GetStr("ok"), new(190, 54), Close) { Name = "btn_ok", Y = -155 });
    }

    /// <summary>Raised whenever it closes.</summary>
    public static Signal OnClose => App.Current.SignalOf<PopMinigameResult>();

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
        // The first letter is cut off, so "G2" gives 2. A missing, too short or unreadable grade
        // gives 0.
        int.TryParse(data.grade is { Length: > 1 } text ? text[1..] : "", CultureInfo.InvariantCulture, out var grade);
        tf_grade.Text = LocalizingManager.GetStr("pop_minigame_result_title", grade);
        // Without a prize only the title has changed, and nothing is played.
        if (Roulette.PrizeOf(data) is not { } prize) return;
        tf_money.Text = LocalizingManager.GetStr("pop_minigame_result_msg", StringUtil.ParseMoney(prize, Consts.ASSET_TYPE_CHIP));
        // The counter starts at zero, so the first play is shown as 1.
        tf_replayCount.Text = LocalizingManager.GetStr("pop_minigame_result_count", Roulette.count_continue + 1);
        tf_replayCount.Active = btn_stop.Active = Roulette.isContinuePlay;
        btn_ok.X = Roulette.isContinuePlay ? OkBesideStop : 0;
        // Grade 0 asks for index -1 and grade 5 for index 4; both give an empty pair whose members
        // are null, which is why the lines below check for null.
        var look = Grades.ElementAtOrDefault(grade - 1);
        prizeArt.Picture = look.Prize ?? "";
        // The popup may show one grade after another, so the effect of the last one must go out
        // first.
        foreach (var fx in fxs) fx.Active = false;
        // Sounds exist only for grades 1 to 4, so this test also keeps the index within fxs.
        if (look.Sounds != null) fxs[grade - 1].Active = true;
        foreach (var sound in look.Sounds ?? []) SoundManager.GetInstance().PlaySFXAddressable(sound);
        if (WebServerManager.GetInstance().IsConnected()) RewardFlight.Start([$"{Consts.ASSET_TYPE_CHIP}:{prize}"], default);
    }

    protected override void OnAcknowledge() => Close();

    /// <summary>
    /// Going back counts as stopping, not as OK, and so ends the continued play too.
    /// </summary>
    protected override void OnBack() => Stop();

    protected override void OnHide()
    {
        base.OnHide();
        OnClose.Raise();
    }

    private void Stop()
    {
        // Cleared before closing, so that whoever listens to OnClose already finds the play ended.
        Roulette.isContinuePlay = false;
        Close();
    }
}
