/*
 * Runs the end of a date in two steps that exclude each other: go_result celebrates, then go_story
 * lets the girl speak above a narration. Init must be called with the costume, and DatingManager
 * must hold a selected girl by the time the story begins. With chips the player moves on by the
 * button; without, a timer does it. Both ways meet in OnClickRewardNext.
 */
namespace Client;

/// <summary>A date that went well: its reward, then its little story.</summary>
public sealed class SceneDatingResult : LobbyPage
{
    private readonly Sprite background;
    private readonly Node go_result = new("go_result"), go_story = new("go_story");
    private readonly GameButton btn_GoStory;
    private readonly Sprite objReward = new("well") { Name = "spr_reward", Size = new(300, 60), Y = -20 };
    private readonly Label tf_reward = new() { Name = "Label", FontSize = 30, Weight = Weight.Black, Gradient = Ink.Money, X = 16 };
    private readonly Label tf_narration = new() { Name = "tf", FontSize = 20, Weight = Weight.SemiBold };
    private readonly InteractionCharacter interactionCharacter = new() { Name = "interactionGirlChar", Size = new(460, 570) };
    private string id_costume = "";

    public SceneDatingResult()
        : this(new Sprite { Name = "bg_success" }) { }

    /// <summary>
    /// The base constructor needs the sprite before any field can be read, so it comes in as a
    /// parameter and is then kept for Init and Fit.
    /// </summary>
    private SceneDatingResult(Sprite background)
        : base(LocalizingManager.GetStr("scene_tile_girlchar"), background)
    {
        this.background = background;
        Content.Add(go_result);
        Content.Add(go_story);
        go_result.Add(new Sprite("common/rays") { Size = new(560, 560), Alpha = 0.5f, Y = 90 });
        go_result.Add(new Sprite("icon/heart") { Size = new(120, 120), Y = 170 });
        go_result.Add(new Label(LocalizingManager.GetStr("dating_complete")) { Name = "tf_success", Weight = Weight.Display, FontSize = 56, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Shadow = Ramp.Gold.Ink, Y = 64 });
        go_result.Add(objReward).Add(tf_reward);
        objReward.Add(new Sprite("icon/chip") { Size = new(44, 44), X = -118 });
        btn_GoStory = go_result.Add(new GameButton("gold", LocalizingManager.GetStr("dating_go_story"), new(240, 60), OnClickRewardNext) { Name = "btn_GoStory", Y = -120 });
        go_story.Add(interactionCharacter);
        interactionCharacter.spine_char.Scale = new(0.86f);
        interactionCharacter.spine_char.Y = -60;
        (interactionCharacter.viewBubble.isRight, interactionCharacter.viewBubble.rightPositionX, interactionCharacter.viewBubble.Y, interactionCharacter.viewBubble.MaxWidth) = (true, 120, 120, 300);
        var bottom = go_story.Add(new Sprite(Pictures.White) { Name = "bottom", Size = new(Stage.MaxWidth, 120), Y = -229, Gradient = new(Ramp.Navy.Ink.WithAlpha(0.55f), Ramp.Navy.Ink.WithAlpha(0.95f)) });
        bottom.Add(tf_narration);
        bottom.Add(new GameButton("gold", LocalizingManager.GetStr("dating_next"), new(150, 56), Back) { Name = "btnNext", X = 460 });
    }

    /// <summary>Celebrates a costume with its chips, or without any tells its story again.</summary>
    public void Init(string costume, long reward_Chip)
    {
        id_costume = costume;
        (go_result.Active, go_story.Active) = (true, false);
        // The first seven characters are cut off unchecked, so the name must have at least that
        // many: dating_park becomes dating/park. A costume without a row or a background leaves
        // the picture name empty.
        background.Picture = DatingManager.GetRowDataFrom(costume)?.DATING_BACKGROUND is { } name ? "dating/" + name["dating_".Length..] : "";
        // Zero chips hide the reward and the button together, since the story then follows by
        // itself.
        btn_GoStory.Active = objReward.Active = reward_Chip > 0;
        tf_reward.Text = "+" + StringUtil.ParseMoney(reward_Chip);
        SoundManager.GetInstance().PlaySFXAddressable("DATING_CLEAR");
        if (reward_Chip == 0)
        {
            // The heading stays for a second before the story replaces it, and the return skips
            // the chip flight.
            After(1, OnClickRewardNext);
            return;
        }
        WebServerData.GetInstance().playerData.ShowBeforeChipCoin();
        // The entry is type and amount joined by a colon. The flight sets out from the place of
        // the reward plate.
        RewardFlight.Start([$"{Consts.ASSET_TYPE_CHIP}:{reward_Chip}"], objReward.ToWorld(default));
    }

    /// <summary>
    /// Serves the page's own way back and the story's next button alike.
    /// </summary>
    protected override void Back() => GameSceneManager.GetInstance().Go("SceneDating");

    protected override void OnShow()
    {
        base.OnShow();
        // The character has no Place of its own, so a tap reads this value. Under Dating the lines
        // are also narrowed to the costume she wears.
        GirlTextManager.GetInstance().type_event = GirlTextManager.TypeEvent.Dating;
    }

    /// <summary>
    /// Covers the full stage, whatever width and height are passed in.
    /// </summary>
    protected override void Fit(float width, float height) => background.Size = new(Stage.MaxWidth, Stage.Height);

    private void OnClickRewardNext()
    {
        (go_result.Active, go_story.Active) = (false, true);
        string girl = DatingManager.GetInstance().select!.id_girl;
        interactionCharacter.Init(girl, id_costume);
        // Makes her speak without waiting for a tap. It has to follow Init, which sets the girl
        // and costume by which her lines are found.
        interactionCharacter.OnClickChar();
        // Picks one DatingBottom line of this costume at random; if there is none, the narration
        // stays empty.
        tf_narration.Text = GirlTextManager.GetInstance().GetRandomGirlTextData(girl, GirlTextManager.TypeEvent.DatingBottom, id_costume)?.TXT ?? "";
    }
}
