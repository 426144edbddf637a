/*
 * Presents the girl held in DatingManager.select, and does nothing while there is none. OnShow
 * fills in name, profile, time and figure; OnChange later renews the time and figure from the
 * server data and compares the new look with the remembered one to decide on a flash. When a
 * girl's time runs out, the page gives way to the list.
 */
namespace Client;

/// <summary>The girl on show with her name, her time and her profile. She answers taps and shines when she changes.</summary>
public sealed class UIDatingViewGirl : Node
{
    private readonly InteractionCharacter interactionCharacter = new() { Name = "interactionGirlChar", Size = new(400, 560) };
    private readonly GirlName title = new() { Y = -186 };
    private readonly ViewDatingLeftSec viewDatingLeftSec = new() { Y = -216 };
    private readonly Sprite obj_profile = new("panel") { Name = "profile", Size = new(360, 124), Y = -92, Active = false };
    private readonly Label tf_profile = new() { Name = "tf_profile", FontSize = 15, Weight = Weight.SemiBold, Wrap = true, Width = 316 };
    /// <summary>
    /// The costume drawn last, and whether she was then the girl chosen in the settings.
    /// </summary>
    private (string Costume, bool Partner) shown;
    private bool showProfile;

    public UIDatingViewGirl()
    {
        Name = "UIDatingViewGirl";
        Add(new Sprite("common/flower") { Size = new(420, 420), Alpha = 0.07f, Y = 40 });
        Add(new Sprite("common/ground") { Size = new(330, 50), Y = -262 });
        Add(interactionCharacter);
        interactionCharacter.spine_char.Scale = new(0.7f);
        interactionCharacter.spine_char.Y = -12;
        (interactionCharacter.viewBubble.isCenter, interactionCharacter.viewBubble.MaxWidth, interactionCharacter.viewBubble.Y) = (true, 260, 30);
        Add(new Sprite(Pictures.White) { Size = new(400, 150), Y = -214, Gradient = new(Ramp.Navy.Ink.WithAlpha(0), Ramp.Navy.Ink.WithAlpha(0.9f)) });
        Add(new Sprite("plate-dark") { Size = new(250, 68), Y = -201 });
        Add(title);
        Add(viewDatingLeftSec);
        Add(new GameButton("navy", LocalizingManager.GetStr("dating_profile"), new(120, 40), OnClickShowProfile) { Name = "btn_profile", Y = -256 });
        Add(obj_profile).Add(tf_profile);
        var store = WebServerData.GetInstance();
        Listen(store.girlCharData.OnChange, OnChange);
        Listen(store.settingData.OnChange, OnChange);
        Listen(GirlCharInfoData.OnTimeoutGlobal, OnTimeout);
    }

    private static DatingManager Dating => DatingManager.GetInstance();

    protected override void OnShow()
    {
        if (Dating.select is not { } girl) return;
        // Taps take their lines from this place, where the costume plays no part in the choice.
        GirlTextManager.GetInstance().type_event = GirlTextManager.TypeEvent.DatingCostume;
        title.Init(girl.config, Color.White);
        tf_profile.Text = LocalizingManager.GetStr(girl.config.PROFILE ?? "");
        viewDatingLeftSec.Init(girl);
        DisplayChar();
    }

    protected override void OnHide()
    {
        // The next visit begins with the profile closed, even if the page is left in the middle of
        // its animation.
        showProfile = obj_profile.Active = false;
        obj_profile.CancelTweens();
    }

    private void OnChange()
    {
        if (Dating.select is not { } before) return;
        // She may have come just now.
        var girl = Dating.select = new(before.id_girl, WebServerData.GetInstance().girlCharData.dic.GetValueOrDefault(before.id_girl));
        viewDatingLeftSec.Init(girl);
        // DisplayChar overwrites the field, so the old pair is copied first.
        var old = shown;
        DisplayChar();
        // Becoming the chosen girl, or changing costume while chosen, makes her flash. Ceasing to
        // be chosen does not, nor does a refresh that leaves both values as they were.
        if (!shown.Partner || shown == old) return;
        interactionCharacter.spine_char.WhiteOut();
        SoundManager.GetInstance().PlaySFXAddressable("ETC_CHANGE_CUSTUME");
    }

    private void DisplayChar()
    {
        // Both callers have made sure that a girl is selected.
        string girl = Dating.select!.id_girl, costume = GirlCharManager.GetInstance().GetCostume(girl);
        interactionCharacter.Init(girl, costume);
        shown = (costume, WebServerData.GetInstance().settingData.girlchar == girl);
    }

    /// <summary>
    /// Does not ask whose time ran out: the refresh and the change of page follow a second later in
    /// either case.
    /// </summary>
    private void OnTimeout() => After(1, () =>
    {
        GirlCharInfoData.SendRefresh();
        GameSceneManager.GetInstance().Go("SceneDatingList");
    });

    private void OnClickShowProfile()
    {
        showProfile = !showProfile;
        // Quick taps would otherwise leave opening and closing pulling at the same scale.
        obj_profile.CancelTweens();
        if (showProfile)
        {
            (obj_profile.Active, obj_profile.Scale) = (true, new(1, 0));
            obj_profile.Animate(0, 1, 0.2, height => obj_profile.Scale = new(1, height)).With(Ease.OutBack);
        }
        else
        {
            // Starts from the present height, so a panel caught at 0.4 shrinks from there without
            // a jump. It is switched off only at the end, to stay visible while closing.
            obj_profile.Animate(obj_profile.Scale.Y, 0, 0.1, height => obj_profile.Scale = new(1, height)).With(Ease.OutCubic).Then(() => obj_profile.Active = false);
        }
    }
}
