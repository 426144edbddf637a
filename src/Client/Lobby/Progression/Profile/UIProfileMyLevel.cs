/*
 * Shows the player's level, the progress within it and the reward of the next one. DisplayExp
 * works all of it out from the experience values in the player data and the level reward table,
 * when the card is shown and when the player data changes.
 */
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>The player's level, how far it is, and what the next one gives.</summary>
public sealed class UIProfileMyLevel : ProfileCard
{
    private const float Width0 = 392;

    private readonly Label tf_level, tf_reward;
    private readonly ProgressBar slider = new("well", "bar:sky", new(Width0 - 2 * Padding, 20)) { Name = "slider" };

    public UIProfileMyLevel()
        : base(new(UIProfileCommon.BoardsLeft, 0), new(Width0, 118), LocalizingManager.GetStr("profile_level"))
    {
        tf_level = Text("txt_level", Padding, 64, 28, Weight.Black);
        Text("txt_reward", Width0 - Padding, 28, 14, Weight.Medium, Align.Right, color: Ink.Second).Text =
            LocalizingManager.GetStr("profile_level_reward");
        tf_reward = Text("txt_rewardValue", Width0 - Padding, 62, 21, Weight.ExtraBold, Align.Right, 240);
        tf_reward.Gradient = Ink.Money;
        Inside.Add(slider).Middle(Width0 / 2, 92);
        Listen(Data.playerData.OnChangeData, DisplayExp);
    }

    protected override void OnShow() => DisplayExp();

    private void DisplayExp()
    {
        var exp = Data.playerData.dic_exp;
        // Without experience values nothing is touched, so the labels keep what they showed
        // before.
        if (exp.Count == 0) return;
        long Value(string key) => PlayerData.GetValue(exp, key);
        // Progress counts from the start of the level: with MIN 100, EXP 150 and MAX 300 it reads
        // 50 / 200 and the bar stands at 0.25.
        long level = Value("LV"), gained = Value("EXP") - Value("MIN"), needed = Value("MAX") - Value("MIN");
        var rewards = TableManager.GetInstance().TABLE_LEVEL_REWARD;
        // The number of reward rows serves as the highest level; from there on the bar is full and
        // has no text.
        var complete = level >= rewards.Count;
        tf_level.Text = $"Lv. {level}";
        // At least 1 as divisor, so a level whose MIN equals its MAX doesn't divide by zero.
        slider.Value = complete ? 1 : (float)gained / Math.Max(1, needed);
        slider.Label.Text = complete ? "" : $"{gained} / {needed}";
        // Otherwise the row whose ID is the next level is looked up, such as "8" at level 7; if no
        // reward comes of it, the label stays as it is.
        if (complete) tf_reward.Text = LocalizingManager.GetStr("profile_level_reward_complete");
        else if (MoneyData.Parse(rewards.FindLast(row => row.ID == $"{level + 1}")?.REWARD) is { } reward)
            tf_reward.Text = StringUtil.ParseMoney(reward.value) + LocalizingManager.GetStr("asset_format_chip");
    }
}
