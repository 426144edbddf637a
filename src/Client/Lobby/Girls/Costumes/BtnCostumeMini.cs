/*
 * Toggles a costume list from a button and passes the chosen costume to DatingManager with the
 * girl's id. Init must come before the first press, since the handlers read data without a null
 * check. OnLateFrame watches the pointer and closes the open list when it is released.
 */
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Girls;

/// <summary>Unfolds the narrow list of a girl's costumes above itself; a tap anywhere folds it up again.</summary>
public sealed class BtnCostumeMini : Node
{
    // The tap that opens the list must not close it.
    private const double Grace = 0.1;

    private readonly SoundButton btn = new("icon/dress") { Name = "btn", Size = new(48, 48) };
    private readonly UICostumeMiniList uiList = new(rows: 4) { Position = new(-24, 216), Active = false, Order = 2 };
    private GirlCharInfoData? data;
    private double time_click;
    private bool wasDown;

    public BtnCostumeMini()
    {
        Name = "btn_costume";
        Children.Add([btn, uiList]);
        btn.Clicked = OnClickCostume;
        uiList.OnSelect = costume => DatingManager.Choose(data!.id_girl, costume);
        uiList.OnClose = () => uiList.Active = false;
    }

    public void Init(GirlCharInfoData girl)
    {
        data = girl;
        // A girl without received costumes leaves the button disabled.
        btn.Enabled = DatingManager.GetReceivedCostumes(girl.id_girl).Count > 0;
    }

    protected override void OnLateFrame()
    {
        // Compares with the previous frame, so wasDown may only be updated afterwards; otherwise
        // no release would ever be seen.
        var released = wasDown && !App.Pointer.Down;
        wasDown = App.Pointer.Down;
        if (released && uiList.isOpend && App.Clock.RealTime - time_click > Grace) uiList.Close();
    }

    private void OnClickCostume()
    {
        if (uiList.isOpend)
        {
            uiList.Close();
            return;
        }
        time_click = App.Clock.RealTime;
        uiList.Active = true;
        uiList.Open(data!.id_girl, "");
    }
}
