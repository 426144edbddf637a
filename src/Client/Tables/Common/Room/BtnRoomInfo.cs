using Client.Ui;

namespace Client.Tables;

/// <summary>Opens the panel with the room's records and the settings. It rests until that has slid away.</summary>
public sealed class BtnRoomInfo : SoundButton
{
    private bool _isActive = true;

    public BtnRoomInfo()
        : base("icon/setting")
    {
        Name = "btn_roomInfo";
        Size = new(34, 34);
        TouchMargin = 4;
        TakesSecondPress = false;
        Listen(PopRoomInfo.OnClose, () => isActive = true);
    }

    public bool isActive
    {
        get => _isActive;
        set
        {
            _isActive = value;
            Alpha = value ? 1 : 0.5f;
        }
    }

    protected override void OnClick()
    {
        if (!isActive) return;
        isActive = false;
        base.OnClick();
        PopRoomInfo.Create();
    }
}
