/*
 * Shows two rows of toggles, for the daily limit and for the time away, and saves the chosen pair
 * through LossLimitManager. Create first loads the setting and then opens the popup, whose Init
 * fills both rows from the manager. OnClickSubmit refuses an unchanged pair; otherwise it sends
 * the pair, closes without waiting and has the common record fetched anew when the reply comes.
 */
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>Lets the player choose how much he may lose in a day, and how long he then stays away.</summary>
[Popup("pop_lossLimit")]
public sealed class PopLossLimit : PopupBase
{
    private const float Width0 = 680, ChoiceHeight = 46, Gap = 10;

    private readonly Choices limits, hours;

    public PopLossLimit()
    {
        var frame = Body.Add(new PopupFrame(new(Width0, 448), LocalizingManager.GetStr("pop_losslimit_title"), Close));
        limits = new(frame, "grid_type", "pop_losslimit_line0", 130);
        hours = new(frame, "grid_hour", "pop_losslimit_line1", 28);
        frame.Add(new Label(LocalizingManager.GetStr("pop_losslimit_msg"))
        {
            Name = "tf_msg", FontSize = 14.5f, Weight = Weight.Medium, Color = Ink.Second, Wrap = true, Size = new(Width0 - 72, 66),
            Fit = true, Y = -90,
        });
        frame.Add(new GameButton("navy", LocalizingManager.GetStr("btn_cancel"), new(190, 54), Close)
        {
            Name = "btn_cancel", Position = new(-106, -169),
        });
        frame.Add(new GameButton("gold", LocalizingManager.GetStr("ok"), new(190, 54), OnClickSubmit)
        {
            Name = "btn_submit", Position = new(106, -169),
        });
    }

    private static LossLimitManager Manager => LossLimitManager.GetInstance();

    /// <summary>Asks for the setting and opens with it; none without a session.</summary>
    public static RequestObject<ToC_LOSSLIMIT_SETTING>? Create()
    {
        var request = Manager.GetInfo();
        // The manager added its own handler to the request first, so its lists are already filled
        // when Init reads them.
        if (request != null) request.OnComplete += _ => PopupManager.GetInstance().Open<PopLossLimit>().Init();
        return request;
    }

    /// <summary>Shows what the manager knows.</summary>
    public void Init()
    {
        // A limit that is not on the list falls back to the nearest listed number, whereas the
        // hours are looked up by their exact code.
        limits.Show(Manager.dic_limitType, Manager.LimitTypeAutoSelect(Manager.limitType));
        hours.Show(Manager.dic_blockHour, Manager.blockHour);
    }

    private void OnClickSubmit()
    {
        // Compares with the saved codes, not with the toggles first shown: if 250 is saved and
        // only 300 is listed, 300 is preselected and counts as a change.
        if (limits.Chosen == Manager.limitType && hours.Chosen == Manager.blockHour)
        {
            PopCommon.Create(LocalizingManager.GetStr("pop_losslimit_fail_title"), LocalizingManager.GetStr("pop_losslimit_fail_msg"),
                LocalizingManager.GetStr("btn_yes"), useClose: true);
            return;
        }
        var request = Manager.SaveSetting(limits.Chosen, hours.Chosen);
        // Whoever shows the limits shows the new ones.
        if (request != null) request.OnComplete += _ =>
        {
            var info = PlayerGameInfo.GetInstance();
            // Needed because reqPlayerGameInfo answers from its store while the entry exists; with
            // it gone, a fresh record is requested, and its arrival raises OnCommonTempEvent.
            info.dicGameInfo.Remove(P_GAME_INFOTYPE.COMMON);
            info.reqPlayerGameInfo(P_GAME_INFOTYPE.COMMON, () => { });
        };
        Close();
    }

    /// <summary>A list of choices of which one is on.</summary>
    private sealed class Choices
    {
        private readonly Grid grid;
        /// <summary>
        /// Kept in the same order as the toggles of group, as Chosen turns the group's index into a
        /// code.
        /// </summary>
        private readonly List<string> codes = [];
        private ToggleGroup group = new();

        public Choices(Node frame, string name, string title, float y)
        {
            frame.Add(new Label(LocalizingManager.GetStr(title))
            {
                FontSize = 16, Weight = Weight.Bold, Pivot = new(0, 0.5f), Position = new(32 - Width0 / 2, y),
            });
            grid = frame.Add(new Grid { Name = name, Gap = new(Gap, 0), Y = y - 44 });
        }

        public string Chosen => codes.GetSafe(group.Index) ?? "";

        public void Show(Dictionary<string, string> choices, string chosen)
        {
            grid.Clear();
            codes.Clear();
            group = new();
            // Shares out the room between margins of 32: 4 choices give 626 / 4 - 10 = 146.5 each,
            // and with 3 gaps of 10 they fill 616. Max keeps an empty list from dividing by zero.
            var width = (Width0 - 64 + Gap) / Math.Max(1, choices.Count) - Gap;
            foreach (var (code, text) in choices)
            {
                codes.Add(code);
                group.Add(grid.Add(new ChoiceToggle(text, new(width, ChoiceHeight)) { Name = code }));
            }
            group.Choose(codes.IndexOf(chosen), false);
        }
    }
}
