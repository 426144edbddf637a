/*
 * Shows nickname, level and experience from the shared WebServerData and reports a changed level
 * to LogManager. The constructor only builds and subscribes; the signals and OnShow fill in the
 * values.
 */
using Client.Net;
using Client.Ui;

namespace Client.Lobby;

/// <summary>The player's name, and how far his level is.</summary>
public sealed class ViewProfile : Node
{
    /// <summary>
    /// Markup is off, so that a nickname is printed as it is written.
    /// </summary>
    private readonly Label tf_name = new()
    {
        Name = "tf_name", FontSize = 18, Weight = Weight.Bold, Shadow = Color.Hex("#05051C").WithAlpha(0.6f), Markup = false, Fit = true,
        Size = new(132, 24),
    };
    private readonly Label tf_level = new()
    {
        Name = "tf_level", FontSize = 11, Weight = Weight.ExtraBold, Shadow = Ramp.Sky.Ink.WithAlpha(0.6f),
    };
    private readonly ProgressBar bar_xp = new("track", "bar:sky", new(132, 15), 2) { Name = "bar_xp" };

    /// <summary>Its origin is the upper left corner of the name.</summary>
    public ViewProfile()
    {
        Add(tf_name).Baseline(0, 22, Align.Left);
        Add(bar_xp).Corner(0, 30);
        Add(tf_level).Baseline(8, 41.6f, Align.Left);
        var data = WebServerData.GetInstance();
        Listen(data.settingData.OnChangeNick, DisplayNick);
        Listen(data.playerData.OnChangeData, () =>
        {
            DisplayExp();
            Log();
        });
    }

    public void DisplayNick() => tf_name.Text = WebServerData.GetInstance().settingData.nickname;

    public void DisplayExp()
    {
        var exp = WebServerData.GetInstance().playerData.dic_exp;
        // Without experience data the level and the bar stay as they are.
        if (exp.Count == 0) return;
        long min = PlayerData.GetValue(exp, "MIN"), max = PlayerData.GetValue(exp, "MAX");
        tf_level.Text = $"Lv{PlayerData.GetValue(exp, "LV")}";
        // With MIN 100, MAX 300 and EXP 150 the bar stands at 50 / 200 = 0.25; the 1 keeps equal
        // bounds from dividing by zero.
        bar_xp.Value = (float)(PlayerData.GetValue(exp, "EXP") - min) / Math.Max(1, max - min);
    }

    /// <summary>Tells once that a level is reached.</summary>
    public void Log()
    {
        var exp = WebServerData.GetInstance().playerData.dic_exp;
        var level = (int)PlayerData.GetValue(exp, "LV");
        // The level told last is kept in the preferences, so repeated calls from OnShow and the
        // signal stay silent; a lower level counts as a change too.
        if (exp.Count == 0 || level == PlayerPrefsManager.GetInt(PlayerPrefsType.LEVEL)) return;
        LogManager.GetInstance().LogLevel();
        PlayerPrefsManager.SetInt(PlayerPrefsType.LEVEL, level);
    }

    protected override void OnShow()
    {
        DisplayNick();
        DisplayExp();
        Log();
    }
}
