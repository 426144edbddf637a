/*
 * Offers four toggles for the terms and the news, and holds the start button back until
 * toggle_gameagree and toggle_personal are both on. Process opens the popup only while the
 * settings hold no agreement, and waits until it is closed. A press on a news toggle runs through
 * ChangePush to ChangePushOptions, which keeps night news from being on alone. Start and AgreeAll
 * both end in Submit, which alone writes the player's choice to the settings.
 */
using Client.Ui;

namespace Client.Account;

/// <summary>Asks a new player for the terms of use, and whether he wants to hear of gifts.</summary>
[Popup("pop_agree")]
public sealed class PopAgree : PopupBase
{
    private const float RowWidth = 560, RowHeight = 46;

    private readonly Toggle toggle_gameagree, toggle_personal, toggle_push, toggle_night_push;
    private readonly GameButton btn_start;
    /// <summary>
    /// Set as soon as the player presses that toggle, whichever way it turns; Start picks its
    /// message by them, and OnShow clears them.
    /// </summary>
    private bool isFirstPush, isFirstNightPUsh;

    public PopAgree()
    {
        var frame = Body.Add(new PopupFrame(new(620, 424), LocalizingManager.GetStr("pop_agree_title")));
        toggle_gameagree = Row(frame, 0, "toggle_gameagree", "pop_agree_game", "btn_gameaggre_goweb", "agree_url");
        toggle_personal = Row(frame, 1, "toggle_personal", "pop_agree_termsofuse", "btn_personal_goweb", "personal_url");
        toggle_push = Row(frame, 2, "toggle_push", "pop_agree_push", "btn_push_ad_goweb", "push_ad_url");
        toggle_night_push = Row(frame, 3, "toggle_night_push", "pop_agree_nightpush");
        btn_start = frame.Add(new GameButton("navy", LocalizingManager.GetStr("pop_agree_btn_start"), new(190, 54), Start)
        {
            Name = "btn_start", Position = new(-186, -157),
        });
        frame.Add(new GameButton("gold", LocalizingManager.GetStr("pop_agree_btn_agreeall"), new(350, 54), AgreeAll)
        {
            Name = "btn_agreeAll", Position = new(106, -157),
        });
        // The toggle already has its new value here, so the value before the press is the
        // opposite. The other toggle has not moved and stands for itself.
        toggle_push.ChangedByPlayer = push =>
        {
            isFirstPush = true;
            ChangePush(!push, toggle_night_push.On);
        };
        toggle_night_push.ChangedByPlayer = night =>
        {
            isFirstNightPUsh = true;
            ChangePush(toggle_push.On, !night);
        };
    }

    private static PlayerSettingData Settings => PlayerSettingData.GetInstance();

    /// <summary>Asks a player who has not agreed on this device yet; over when he has.</summary>
    public static IEnumerator<Wait> Process()
    {
        if (Settings.isTermsOfUse) yield break;
        yield return Wait.For(PopupManager.GetInstance().Open<PopAgree>().Closed);
    }

    /// <summary>News at night needs news at all: brings a change in order and tells what it came to.</summary>
    /// <param name="p1">News before the change.</param>
    /// <param name="np1">News at night before it.</param>
    /// <param name="p2">News after it.</param>
    /// <param name="np2">News at night after it.</param>
    public static (bool Push, bool Night) ChangePushOptions(bool p1, bool np1, bool p2, bool np2)
    {
        // Night without news is settled by what was there before. With both off, a press on night
        // gives (false, false, false, true) and becomes both on; with both on, switching news off
        // gives (true, true, false, true) and becomes both off.
        if (np2 && !p2) p2 = np2 = !p1;
        // The two cases in which both values change must come first, since p1 != p2 holds for them
        // too and would name only the news. No change gives an empty key and shows nothing.
        var message = (p1, np1, p2, np2) switch
        {
            (false, false, true, true) => "push_all_on",
            (true, true, false, false) => "push_all_off",
            _ when p1 != p2 => p2 ? "push_on" : "push_off",
            _ when np1 != np2 => np2 ? "push_night_on" : "push_night_off",
            _ => "",
        };
        if (message.Length > 0) CreatePopSlider(message);
        return (p2, np2);
    }

    /// <summary>Shows a short message with the day of today.</summary>
    public static void CreatePopSlider(string key)
    {
        var today = App.Current.Clock.Now;
        PopSlider.Create(LocalizingManager.GetStr(key, today.Year, today.Month, today.Day), 2);
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Until Submit runs, both kinds of news count as refused, even if the popup is never
        // finished.
        Settings.IsAllowPush = false;
        Settings.IsAllowNightPush = false;
        isFirstPush = false;
        isFirstNightPUsh = false;
        Display();
    }

    /// <summary>Without the terms there is no way on.</summary>
    protected override void OnBack() { }

    private Toggle Row(Node frame, int place, string name, string text, string webName = "", string url = "")
    {
        var toggle = new Toggle("check") { Name = name, X = -RowWidth / 2 + 28, TouchMargin = 8, Changed = _ => Display() };
        // Rows lie 54 apart, so places 0 to 3 sit at Y 112, 58, 4 and -50, above the buttons at
        // -157. A fifth would land at -104 and come close to them.
        var row = frame.Add(new Sprite("row") { Size = new(RowWidth, RowHeight), Y = 112 - place * (RowHeight + 8) });
        row.Add(toggle);
        row.Add(new Label(LocalizingManager.GetStr(text))
        {
            FontSize = 16, Align = Align.Left, Pivot = new(0, 0.5f), X = -RowWidth / 2 + 56, Size = new(RowWidth - 120, 30), Fit = true,
        });
        // The whole row can be pressed, like its box.
        row.Clicked = () =>
        {
            // ChangedByPlayer is called by hand so that a press on the row follows the same path
            // as one on the box. It is null for the two terms toggles, which have no rule to keep.
            toggle.On = !toggle.On;
            toggle.ChangedByPlayer?.Invoke(toggle.On);
        };
        if (url.Length > 0) row.Add(new SoundButton("icon/search")
        {
            Name = webName, Size = new(30, 30), X = RowWidth / 2 - 28, TouchMargin = 8,
            Clicked = () => PopWebView.Create("", LocalizingManager.GetStr(url)),
        });
        return toggle;
    }

    private void Display() => btn_start.Enabled = toggle_gameagree.On && toggle_personal.On;

    /// <summary>
    /// Both toggles are read as the state after the press before either is set to what
    /// ChangePushOptions returns.
    /// </summary>
    private void ChangePush(bool before, bool nightBefore) =>
        (toggle_push.On, toggle_night_push.On) = ChangePushOptions(before, nightBefore, toggle_push.On, toggle_night_push.On);

    private void Start()
    {
        // Whoever never pressed the night toggle has not yet been told about it, so he hears it
        // now; if he left the news toggle alone too, the message covers both.
        if (!isFirstNightPUsh) CreatePopSlider(isFirstPush ? "push_night_off" : "push_all_off");
        Submit();
    }

    private void AgreeAll()
    {
        // Needs no check of the terms, as it switches them on itself. It goes past ChangePush, so
        // one message is shown for all the toggles.
        foreach (var toggle in (Toggle[])[toggle_gameagree, toggle_personal, toggle_push, toggle_night_push]) toggle.On = true;
        CreatePopSlider("push_all_on");
        Submit();
    }

    private void Submit()
    {
        LogManager.GetInstance().Log("terms_success");
        Settings.isTermsOfUse = true;
        Settings.IsAllowPush = toggle_push.On;
        Settings.IsAllowNightPush = toggle_night_push.On;
        Close();
    }
}
