/*
 * Shows a mission or an achievement as a row that Init fills and can fill again with other data.
 * Init leaves exactly one of three things on the right: the button that leads to the game, the
 * button that takes the reward, or the mark of completion. The click handlers work on the data
 * that Init stored; a reward is asked for through the server session and handed to RewardFlight,
 * while the other button leads on through ServerPopupManager.
 */
using System.Globalization;
using Client.Lobby.Shop;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>One mission: how far it is, what it gives, and the button to take that or to go where it is played.</summary>
public sealed class ListItemMission : Node
{
    public const float RowWidth = 806, RowHeight = 88;

    private const float ButtonX = RowWidth / 2 - 86, RewardX = 166, BarWidth = 360, CountWidth = 136;

    private static readonly Color colorNotCompleted = Color.Hex("#878CAC");

    private readonly Sprite back = new("board") { Size = new(RowWidth, RowHeight) };
    private readonly Sprite glow = new("focus-row") { Name = "imgBlink", Size = new(RowWidth, RowHeight), Active = false };
    private readonly Sprite icon = new() { Name = "icon", Size = new(58, 58), X = 50 - RowWidth / 2, Y = 2 };
    private readonly Sprite rewardIcon = new() { Name = "Sprite", Size = new(42, 42), X = RewardX - 74 };
    private readonly Label title = new() { Name = "title", FontSize = 18, Weight = Weight.Bold, Fit = true, Size = new(BarWidth, 28) };
    private readonly Label amount = new()
    {
        Name = "amount", FontSize = 20, Weight = Weight.ExtraBold, Gradient = Ink.Money, Fit = true, Size = new(120, 30),
        Align = Align.Left, Pivot = new(0, 0.5f), X = RewardX - 46,
    };
    /// <summary>
    /// The bar is 360 - 136 - 10 = 214 wide and starts 94 from the left edge of the row; the count
    /// takes the last 136 after a gap of 10.
    /// </summary>
    private readonly ProgressBar progressBar = new("track", "bar:sky", new(BarWidth - CountWidth - 10, 16)) { Name = "progressBar" };
    private readonly Label count = new()
    {
        Name = "Label", FontSize = 15, Weight = Weight.Bold, Color = Ink.Second, Fit = true, Size = new(CountWidth, 22),
        Align = Align.Left, Position = new(94 + BarWidth - CountWidth / 2 - RowWidth / 2, -17),
    };
    private readonly GameButton btnRcv, btnGo;
    private readonly Badge alert = new() { Order = 1 };
    private readonly Node PanelCompleted = new("PanelCompleted")
    {
        X = ButtonX,
        Children =
        {
            new Sprite("icon/check") { Size = new(34, 34), X = -30 },
            new Label(LocalizingManager.GetStr("complete")) { FontSize = 18, Weight = Weight.Bold, Color = Ramp.Jade.Tint, X = 18 },
        },
    };
    /// <summary>
    /// Null until Init has run; the click handlers do nothing before that.
    /// </summary>
    private C_MissionData? data;

    public ListItemMission()
    {
        // Ten higher than the board, which leaves 5 free above and below it.
        Size = new(RowWidth, RowHeight + 10);
        Children.Add([back, glow, new Sprite("common/ground") { Size = new(52, 14), Position = new(50 - RowWidth / 2, -26) }, icon, title,
            progressBar, rewardIcon, amount, PanelCompleted]);
        title.Align = Align.Left;
        title.Position = new(94 + BarWidth / 2 - RowWidth / 2, 18);
        progressBar.Position = new(94 + (progressBar.Size.X - RowWidth) / 2, -17);
        Add(count);
        btnRcv = Add(new GameButton("jade", LocalizingManager.GetStr("receive"), new(136, 54), OnClickRcv)
        {
            Name = "btnRcv",
            X = ButtonX
        });
        btnGo = Add(new GameButton("navy", LocalizingManager.GetStr("mission_btn_go"), new(136, 54), OnClickGo)
        {
            Name = "btnGo",
            X = ButtonX
        });
        btnGo.Add(alert).Position = new(62, 22);
    }

    private static WebServerData Store => WebServerData.GetInstance();

    public void Init(C_MissionData mission)
    {
        data = mission;
        var (rewardGoal, reward) = mission.GetReward(!Store.membershipPlanData.IsNormal());
        bool receivable = mission.IsReceivable, completed = mission.isCompleted;
        // A completed mission shows the goal its reward belongs to, as reached; an open one shows
        // no more than its goal, so 12 of 10 reads 10/10.
        long goal = completed ? rewardGoal : mission.goal, progress = completed ? goal : Math.Min(mission.prog, goal);
        title.Text = mission.TEXT.Replace("{0}", StringUtil.ParseMoney(goal));
        count.Text = $"({StringUtil.ParseMoney(progress)}/{StringUtil.ParseMoney(goal)})";
        progressBar.Value = progress / (float)Math.Max(1, goal);
        progressBar.Bar.Picture = receivable || completed ? "bar:jade" : "bar:sky";
        icon.Picture = mission.Icon;
        ShowReward(reward);
        glow.Active = receivable;
        // A waiting reward takes the place of the way to the game, so the two buttons never show
        // together.
        var way = mission.GO != GAME_UI.NONE && !receivable && !completed;
        btnGo.Active = way;
        // The badge stays until the way to the nickname has been taken once: OnClickGo sets the
        // flag, and the next Init drops the badge.
        alert.Active = way && mission.GO == GAME_UI.PROFILE_NICKNAME && !Store.missionData.IsChangeNiceNameGO;
        btnRcv.Active = !way && !completed;
        // An open mission with no way to go shows this button too, but disabled until the goal is
        // reached.
        btnRcv.Enabled = receivable;
        btnRcv.Label.Color = receivable ? Color.White : colorNotCompleted;
        btnRcv.Label.Alpha = 1;
        PanelCompleted.Active = completed;
        icon.Alpha = title.Alpha = rewardIcon.Alpha = amount.Alpha = completed ? 0.5f : 1;
    }

    private void ShowReward(string reward)
    {
        // Only the first part counts, and it must be exactly type:number: "CHIP:5000,RUBY:10"
        // gives CHIP and 5000, while a part with two colons gives blanks.
        var (type, number) = reward.Split(',')[0].Split(':') is [var kind, var text] ? (kind, text) : ("", "");
        rewardIcon.Picture = StringUtil.GetAssetSprite(type).Length > 0 ? "icon/" + type.ToLowerInvariant() : "";
        rewardIcon.Active = rewardIcon.Picture.Length > 0;
        // A number that cannot be read is shown as 0.
        amount.Text = StringUtil.ParseMoney(long.TryParse(number, CultureInfo.InvariantCulture, out var value) ? value : 0);
    }

    private void OnClickRcv()
    {
        if (data == null) return;
        // The reward is worked out again at the press, so a membership that changed since Init
        // counts.
        var reward = data.GetReward(!Store.membershipPlanData.IsNormal()).Reward;
        var from = ToWorld(rewardIcon.Position);
        var session = WebServerManager.GetInstance();
        if (data.isMissionData) RewardFlight.OnReply(session.MissionReward(data.Id), reward, from);
        else RewardFlight.OnReply(session.AchievementReward(data.Id), reward, from);
        // Logged at the press, without waiting for the reply; lounge missions are logged as daily
        // too, since isMissionData is true for both tabs.
        LogManager.GetInstance().Log(data.isMissionData ? "mission_daily" : "mission_achievement");
    }

    private void OnClickGo()
    {
        if (data == null || data.GO == GAME_UI.NONE) return;
        if (data.GO == GAME_UI.PROFILE_NICKNAME) Store.missionData.IsChangeNiceNameGO = true;
        // The tab is chosen before the jump below, so that a lounge mission leads to the lounge
        // and not to the tab used last.
        if (data.GO == GAME_UI.LOBBY && data.IsLounge) ChannelTabs.GetInstance().index_type = UIChannel.ChannelTabType.LOUNGE;
        ServerPopupManager.GetInstance().ActionGameUI(data.GO);
    }
}
