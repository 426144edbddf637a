/*
 * Celebrates a finished date and then tells its story, using two nodes of which one is active at a
 * time. The caller opens the page and then calls Init, which shows the result. With chips the
 * player goes on by the button; without, OnClickRewardNext follows by itself after a moment. That
 * method swaps the nodes and fills the story from the stored costume and from DatingManager's
 * selected girl, who must be set by then.
 */
using Client.Lobby.Shop;
using Client.Ui;

namespace Client.Lobby.Girls;

/// <summary>A date that went well: its reward, then its little story.</summary>
[Page(Consts.SCENE_DATING_RESULT)]
public sealed class SceneDatingResult : LobbyPage
{
    /// <summary>
    /// The narration and the chapter tag both take their left edge from here. Each is placed by its
    /// centre, so half its width is added: -530 + 445 = -85 for the narration.
    /// </summary>
    private const float TextLeft = -530, TextWidth = 890;

    private readonly DatingPlace bg_success;
    private readonly DatingSuccess go_result = new();
    private readonly Node go_story = new("go_story");
    private readonly GameButton btn_GoStory;
    private readonly Sprite objReward = new("well") { Name = "spr_reward", Size = new(260, 56), Y = -150 };
    private readonly Label tf_reward = new() { Name = "Label", FontSize = 30, Weight = Weight.Black, Gradient = Ink.Money, X = 16 };
    private readonly Label tf_chapter = new() { Name = "tf_chapter", FontSize = 18, Weight = Weight.ExtraBold };
    private readonly Label tf_narration = new()
    {
        Name = "tf", FontSize = 18, Weight = Weight.SemiBold, Wrap = true, Width = TextWidth, Align = Align.Left,
        Position = new(TextLeft + TextWidth / 2, -6),
    };
    private readonly InteractionCharacter interactionCharacter = new() { Name = "interactionGirlChar", Size = new(460, 570) };
    private string id_costume = "";

    /// <summary>
    /// The place is needed by the base class and again in Init, so one object is made here and
    /// passed on.
    /// </summary>
    public SceneDatingResult()
        : this(new DatingPlace { Name = "bg_success" }) { }

    private SceneDatingResult(DatingPlace place)
        : base(LocalizingManager.GetStr("scene_tile_girlchar"), place)
    {
        bg_success = place;
        Content.Children.Add([go_result, go_story]);
        // The reward hangs on the result node and vanishes with it when the story begins.
        go_result.Add(objReward).Children.Add([tf_reward, new Sprite("icon/chip") { Size = new(44, 44), X = -98 }]);
        btn_GoStory = go_result.Add(new GameButton("gold", LocalizingManager.GetStr("dating_go_story"), new(240, 60), OnClickRewardNext)
        {
            Name = "btn_GoStory", Y = -228,
        });
        AddGirl();
        AddNarration();
    }

    /// <summary>Celebrates a costume with its chips; without any, tells its story again.</summary>
    public void Init(string costume, long reward_Chip)
    {
        // Kept for OnClickRewardNext, which runs later and has no parameters.
        id_costume = costume;
        // An earlier date may have left the story open on this page.
        go_story.Active = false;
        go_result.Play(costume);
        bg_success.Show(DatingPlace.OfDate(costume));
        // Without chips there is nothing to show or to confirm, so both go.
        btn_GoStory.Active = objReward.Active = reward_Chip > 0;
        tf_reward.Text = "+" + StringUtil.ParseMoney(reward_Chip);
        SoundManager.GetInstance().PlaySFXAddressable("DATING_CLEAR");
        // This is how a story is told again: the player only has to wait, and no chips fly.
        if (reward_Chip == 0)
        {
            After(1, OnClickRewardNext);
            return;
        }
        // The chips start from the middle of the reward sign, turned into world coordinates.
        RewardFlight.Start([$"{Consts.ASSET_TYPE_CHIP}:{reward_Chip}"], objReward.ToWorld(default));
    }

    /// <summary>
    /// Serves the story's next button as well, so both ways out lead to the girl's page.
    /// </summary>
    protected override void Back() => GameSceneManager.GetInstance().Go(Consts.SCENE_DATING);

    protected override void OnShow()
    {
        base.OnShow();
        GirlTextManager.GetInstance().type_event = GirlTextManager.TypeEvent.Dating;
    }

    private void AddGirl()
    {
        var girl = interactionCharacter.spine_char;
        var bubble = interactionCharacter.viewBubble;
        girl.Scale = new(0.8f);
        girl.Y = -34;
        bubble.isRight = true;
        bubble.rightPositionX = 120;
        bubble.Y = 120;
        bubble.MaxWidth = 300;
        var hearts = new Emitter("icon/heart")
        {
            Y = 100, Area = new(320, 160), Life = (1.2f, 2), Speed = (40, 90), Direction = (60, 120), StartScale = (0.2f, 0.45f),
            AlphaOverLife = Curve.Lines((0, 0), (0.2f, 1), (1, 0)),
        };
        // Her animation sets off the hearts: its smile event releases 8, its joy event 14.
        var moods = new SpineExtraEvent(girl.GetSpine(), new("smile", () => hearts.Burst(8)), new("joy", () => hearts.Burst(14)));
        // The hearts come first so that they rise behind her.
        go_story.Children.Add([hearts, interactionCharacter, moods]);
    }

    private void AddNarration()
    {
        // At 136 high and centred on -221, the band reaches from -289 up to -153.
        var bottom = go_story.Add(new Sprite(Pictures.White) { Name = "bottom", Size = new(Stage.MaxWidth, 136), Y = -221 });
        bottom.Gradient = new(Ramp.Navy.Ink.WithAlpha(0.8f), Ramp.Navy.Ink.WithAlpha(0.96f));
        // The band's upper edge is 68 above its centre, so a tag centred at 70 sits across that
        // edge.
        bottom.Add(new Sprite("bar:pink") { Size = new(190, 38), Position = new(TextLeft + 95, 70) }).Add(tf_chapter);
        bottom.Add(tf_narration);
        bottom.Add(new GameButton("gold", LocalizingManager.GetStr("dating_next"), new(150, 56), Back) { Name = "btnNext", X = 466 });
    }

    private void OnClickRewardNext()
    {
        go_result.Active = false;
        go_story.Active = true;
        // Throws when no girl is selected, so the page can only be used after a choice.
        var girl = DatingManager.GetInstance().select!.id_girl;
        interactionCharacter.Init(girl, id_costume);
        interactionCharacter.OnClickChar();
        var story = GirlTextManager.GetInstance().GetRandomGirlTextData(girl, GirlTextManager.TypeEvent.DatingBottom, id_costume);
        // Without a matching text the narration stays empty and the page still works.
        tf_narration.Text = story?.TXT ?? "";
        // A costume that belongs to no date, or a date without a name, leaves the tag blank.
        tf_chapter.Text = DatingManager.GetRowDataFrom(id_costume)?.NAME is { } name ? LocalizingManager.GetStr(name) : "";
        // Made invisible first, or the new text would flash up before it fades in.
        tf_narration.Alpha = 0;
        tf_narration.FadeTo(1, 0.5);
    }
}
