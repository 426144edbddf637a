using Client.Net;
using Client.Ui;

namespace Client.Tables.Holdem;

/// <summary>What won the hand, and how much: the banner at its end.</summary>
public sealed class HD_ResultMade : Node
{
    private readonly Label tf_holdemMade = new()
    {
        Name = "tf_made", FontSize = 19, Weight = Weight.ExtraBold, Shadow = Ramp.Ruby.Ink, Fit = true, Size = new(300, 26), Y = 22,
    };

    private readonly ViewImageFont viewImageFont = new() { Y = -8, Scale = new(0.86f) };
    private readonly WinShow show = new();

    public HD_ResultMade()
    {
        Name = "resultMade";
        Active = false;
        Children.Add([show, new Sprite("table/banner") { Scale = new(0.94f, 0.84f) }, tf_holdemMade, viewImageFont]);
    }

    /// <summary>Fills it from the end of a hand; without winners it stays as it was.</summary>
    public void Init(GS2C_NOTI_GAME_END resp, bool isRetire)
    {
        if (resp.Winners.Length == 0) return;
        viewImageFont.Init(StringUtil.ParseMoney(resp.TotalWinMoney, ChannelData.GetInstance().GetCurrentAssetType()));
        var winner = resp.Winners.SelectMany(id => resp.PlayerInfos.Where(player => player.PlayerId == id)).FirstOrDefault();
        tf_holdemMade.Text = winner == null ? "" : NameOf(winner, isRetire);
        var look = WinShow.LookOf(GameType.Holdem, isRetire ? HandNames.GiveUp : winner?.Hand ?? 0);
        show.Play(look, resp.PotMoney, resp.Winners.Contains(WebServerData.GetInstance().authData.userId));
    }

    /// <summary>The name of a hand at its end; a win because the others gave up has its own.</summary>
    public static string NameOf(PlayerInfo player, bool isRetire) =>
        HandNames.GetHandString(GameType.Holdem, isRetire ? HandNames.GiveUp : player.Hand, player.HandCards, LocalizingManager.GetStr);

    protected override void OnShow()
    {
        CancelTweens();
        Scale = new(0.6f);
        Alpha = 0;
        ScaleTo(1, 0.35).With(Ease.OutBack);
        FadeTo(1, 0.15);
    }
}
