/*
 * Plays the change of costume when the stores report it, not when the player taps.
 * DatingManager.Choose first raises SetReady, which arms the view whose girl is meant; the later
 * change of the girl or setting records then reaches OnChange. Init must have named the girl
 * before that, since a view without data is never armed.
 */
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Girls;

/// <summary>Lets a girl flash and whirl once the server has changed her costume.</summary>
public sealed class ViewCostumeChangeEffect : Node
{
    private readonly InteractionCharacter interactionCharacter;
    private readonly ClothEffect fx_Date_Change_Cloth = new("fx_Date_Change_Cloth");
    private GirlCharInfoData? data;
    private bool showChangeEffect;

    public ViewCostumeChangeEffect(InteractionCharacter girl)
    {
        interactionCharacter = girl;
        Add(fx_Date_Change_Cloth);
        var store = WebServerData.GetInstance();
        Listen(store.girlCharData.OnChange, OnChange);
        Listen(store.settingData.OnChange, OnChange);
        // The comparison also disarms a view that shows another girl, so one signal settles them
        // all.
        Listen(OnReady, id_girl => showChangeEffect = data?.id_girl == id_girl);
    }

    private static Signal<string> OnReady => App.Current.SignalOf<ViewCostumeChangeEffect, string>();

    /// <summary>Tells all views that this girl is about to change, and no other.</summary>
    public static void SetReady(string id_girl) => OnReady.Raise(id_girl);

    public void Init(GirlCharInfoData girl)
    {
        // Naming the same girl again keeps the view armed, so a redraw between request and reply
        // does not lose the effect.
        if (girl.id_girl != data?.id_girl) showChangeEffect = false;
        data = girl;
    }

    public void PlayChangeEffect()
    {
        if (!showChangeEffect) return;
        // The girl may have moved since the last time, so the effect is put at her place before it
        // starts.
        fx_Date_Change_Cloth.X = interactionCharacter.X;
        fx_Date_Change_Cloth.Restart();
        interactionCharacter.spine_char.WhiteOut();
        SoundManager.GetInstance().PlaySFXAddressable("ETC_CHANGE_CUSTUME");
    }

    protected override void OnShow() => fx_Date_Change_Cloth.Active = false;

    private void OnChange()
    {
        // A change in the records counts only while the girl shown is the player's partner.
        if (WebServerData.GetInstance().settingData.girlchar == data?.id_girl) PlayChangeEffect();
    }
}
