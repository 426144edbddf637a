/*
 * Opens the table's menu from a press or the back key, dims itself meanwhile, and wakes at the
 * menu's OnClose signal. The back key is held only while the button is shown.
 */
using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>Opens the table's menu, as the back key does. It rests until the menu has gone.</summary>
public sealed class BCR_BtnMenu : SoundButton
{
    public BCR_BtnMenu()
        : base("plate-dark")
    {
        Name = "btn_menu";
        Size = new(52, 52);
        TakesSecondPress = false;
        Label.Add(new Sprite("icon/menu") { Name = "spr", Size = new(32, 32) });
        Listen(PopBaccaratMenu.OnClose, () => isActive = true);
    }

    /// <summary>
    /// Alpha itself stores the flag, 1 for ready and 0.5 for resting, so anything else that changed
    /// Alpha would also put the button to rest.
    /// </summary>
    public bool isActive
    {
        get => Alpha == 1;
        private set => Alpha = value ? 1 : 0.5f;
    }

    protected override void OnShow() => BackManager.GetInstance().AddPage(this, OnClick);

    protected override void OnHide()
    {
        base.OnHide();
        BackManager.GetInstance().RemoveEvent(this);
    }

    protected override void OnClick()
    {
        // The back key calls this method too, so the resting state has to be tested here.
        if (!isActive) return;
        base.OnClick();
        isActive = false;
        PopBaccaratMenu.Create();
    }
}
