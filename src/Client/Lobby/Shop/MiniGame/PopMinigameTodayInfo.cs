/*
 * Shows the day's four numbers and the highest prize, both read from RouletteManager. OnShow first
 * listens for new roulette data and then draws at once, so the popup shows what is already known
 * and follows when more arrives. Its button and an acknowledgement both just close it.
 */
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>Greets the player once a day with the numbers of the day.</summary>
[Popup("pop_minigameTodayInfo")]
public sealed class PopMinigameTodayInfo : PopupBase
{
    private readonly UILottoNums lottoNums = new(96) { Y = 58 };
    private readonly Label tf_todayMax = new Label { Name = "tf_todayMax", FontSize = 32, Fit = true, Size = new(460, 44), Y = -72 }
        .Golden();

    public PopMinigameTodayInfo()
    {
        Body.Add(new Radiance("fx", Ramp.Violet.Mid, 900) { Active = true });
        var frame = Body.Add(new PopupFrame(new(540, 390), LocalizingManager.GetStr("pop_minigame_info_title")));
        frame.Add(lottoNums);
        frame.Add(new Label(LocalizingManager.GetStr("pop_minigame_info_msg")) { Name = "tf", FontSize = 17, Color = Ink.Second, Y = -26 });
        frame.Add(tf_todayMax);
        frame.Add(new GameButton("gold", LocalizingManager.GetStr("pop_minigame_info_btn"), new(260, 56), Close)
        {
            Name = "btn_goMiniGame", Y = -144,
        });
    }

    public static PopMinigameTodayInfo Create() => PopupManager.GetInstance().Open<PopMinigameTodayInfo>();

    protected override void OnShow()
    {
        base.OnShow();
        Listen(RouletteManager.GetInstance().OnRouletteInfo, ShowDay);
        ShowDay();
        SoundManager.GetInstance().PlaySFXAddressable("SFX_MINIGAME_TODAY");
    }

    protected override void OnAcknowledge() => Close();

    private void ShowDay()
    {
        var roulette = RouletteManager.GetInstance();
        // The highest prize over all the inner tables. DefaultIfEmpty puts in a zero when nothing
        // has been loaded, since Max would throw on an empty sequence.
        var reward_max = roulette.dic_datas.Values.SelectMany(prizes => prizes.Values).DefaultIfEmpty().Max();
        tf_todayMax.Text = LocalizingManager.GetStr("roulette_today_max_reward_msg", StringUtil.ParseMoney(reward_max));
        // The balls stay blank unless the list holds four numbers.
        lottoNums.Init(roulette.list_num);
    }
}
