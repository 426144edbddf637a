/*
 * Presents the girl selected in DatingManager, with a plate for her name, time and buttons and a
 * profile that folds out. OnShow sets what holds for the whole visit and then calls OnChange,
 * which also runs when the girl or setting data change and renews her time, costume and plate
 * position. Without a selected girl both do nothing. When her time runs out, the player is taken
 * back to the list.
 */
using Client.Lobby.Shop;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Girls;

/// <summary>The girl on show with her name, her time and her profile. She answers taps and shines when she changes.</summary>
public sealed class UIDatingViewGirl : Node
{
    // Where the name plate stands for each girl: a little away from the hand that holds her thing.
    private static readonly float[] lstOffset = [-6, 8, -6, 8];

    private readonly InteractionCharacter interactionCharacter = new() { Name = "interactionGirlChar", Size = new(400, 560) };
    private readonly GirlName title = new() { Y = -173 };
    private readonly ViewDatingLeftSec viewDatingLeftSec = new() { Y = -202 };
    private readonly Sprite obj_profile = new("panel") { Name = "profile", Size = new(360, 88), Y = -98, Active = false };
    private readonly Label tf_profile = new() { Name = "tf_profile", FontSize = 15, Weight = Weight.SemiBold, Wrap = true, Width = 316 };
    /// <summary>
    /// Holds the plate, the name, the time, the buttons and the profile, so SetAnchor can shift
    /// them together.
    /// </summary>
    private readonly Node uiPos = new("pos");
    private readonly ViewCostumeChangeEffect viewCostumeChangeEffect;
    private readonly GameButton btn_profile, btn_shop;
    /// <summary>
    /// Where the profile is heading, not what is seen: while it folds up this is already false, but
    /// the panel is still active.
    /// </summary>
    private bool showProfile;

    public UIDatingViewGirl()
    {
        Name = "UIDatingViewGirl";
        // The y part is 0, so dragging moves her only sideways.
        Add(new DragGirl { movement = new(0.2f, 0) }).Add(interactionCharacter);
        interactionCharacter.spine_char.Scale = new(0.7f);
        interactionCharacter.spine_char.Y = -16;
        var bubble = interactionCharacter.viewBubble;
        bubble.isCenter = true;
        bubble.MaxWidth = 260;
        bubble.Y = 30;
        viewCostumeChangeEffect = Add(new ViewCostumeChangeEffect(interactionCharacter));
        Add(uiPos);
        uiPos.Add(new Sprite("plate-dark") { Size = new(250, 76), Y = -187 });
        uiPos.Add(title);
        uiPos.Add(viewDatingLeftSec);
        btn_profile = Button("btn_profile", "dating_profile", OnClickShowProfile);
        btn_shop = Button("btn_goShop", "scene_tile_shop", GoShop);
        btn_shop.X = 65;
        uiPos.Add(obj_profile).Add(tf_profile);
        var store = WebServerData.GetInstance();
        Listen(store.girlCharData.OnChange, OnChange);
        Listen(store.settingData.OnChange, OnChange);
    }

    private static DatingManager Dating => DatingManager.GetInstance();

    protected override void OnShow()
    {
        if (Dating.select is not { } girl) return;
        GirlTextManager.GetInstance().type_event = GirlTextManager.TypeEvent.DatingCostume;
        title.Init(girl.config, Color.White);
        tf_profile.Text = LocalizingManager.GetStr(girl.config.PROFILE ?? "");
        viewCostumeChangeEffect.Init(girl);
        // Only a girl who comes for a time is found in the shop.
        btn_shop.Active = girl.id_girl != GirlCharInfoData.DEFAULT;
        // With both buttons they stand at -65 and 65; alone, the profile button moves to the
        // middle.
        btn_profile.X = btn_shop.Active ? -btn_shop.X : 0;
        // Listened to here and not in the constructor, because another girl may be selected at the
        // next visit.
        Listen(girl.OnTimeout, OnTimeout);
        OnChange();
    }

    protected override void OnHide()
    {
        // Closes without animation. The running one is cancelled as well, or it would go on
        // changing the hidden panel.
        showProfile = obj_profile.Active = false;
        obj_profile.CancelTweens();
    }

    private static void GoShop() => ProductPopupManager.GoShop(Consts.PRD_CATEGORY_GIRLCHAR);

    private GameButton Button(string name, string text, Action clicked) =>
        uiPos.Add(new GameButton("navy", LocalizingManager.GetStr(text), new(120, 40), clicked)
        {
            Name = name, Y = -253, TakesSecondPress = false,
        });

    private void OnChange()
    {
        if (Dating.select is not { } girl) return;
        viewDatingLeftSec.Init(girl);
        interactionCharacter.Init(girl.id_girl, GirlCharManager.GetInstance().GetCostume(girl.id_girl));
        SetAnchor(girl.id_girl);
    }

    private void SetAnchor(string id_girl)
    {
        // Reads the number after the first three characters: "abc01" gives 1 and an offset of 8. A
        // shorter id leaves an empty text that does not parse, and a negative number turns huge as
        // uint, so both fall back to entry 0, as does a number of 4 or more.
        var known = int.TryParse(id_girl.AsSpan(Math.Min(3, id_girl.Length)), out var number) && (uint)number < lstOffset.Length;
        uiPos.X = lstOffset[known ? number : 0];
    }

    /// <summary>
    /// Leaves for the list first and then asks the server for fresh data, after a short wait.
    /// </summary>
    private void OnTimeout() => After(1, () =>
    {
        GameSceneManager.GetInstance().Go(Consts.SCENE_DATINGLIST);
        GirlCharInfoData.SendRefresh();
    });

    private void OnClickShowProfile()
    {
        showProfile = !showProfile;
        // A quick second tap would otherwise leave two animations pulling at the same scale.
        obj_profile.CancelTweens();
        if (showProfile)
        {
            obj_profile.Active = true;
            // Flat before the first step, so it does not appear at full height for a moment.
            obj_profile.Scale = new(1, 0);
            obj_profile.Animate(0, 1, 0.2, height => obj_profile.Scale = new(1, height)).With(Ease.OutBack);
        }
        else
        {
            // Starts from the present height, so a half-open panel folds up without a jump. It is
            // switched off only at the end, or the folding would not be seen.
            obj_profile.Animate(obj_profile.Scale.Y, 0, 0.1, height => obj_profile.Scale = new(1, height))
                .With(Ease.OutCubic).Then(() => obj_profile.Active = false);
        }
    }
}
