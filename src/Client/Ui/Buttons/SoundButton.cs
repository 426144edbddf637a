namespace Client.Ui;

/// <summary>A button with the standard click.</summary>
public class SoundButton : Button
{
    public SoundButton(string picture, string text = "")
        : base(picture, text) { }

    /// <summary>Set to false for a silent button.</summary>
    public bool HasSound { get; set; } = true;

    public bool canPlay => HasSound && Enabled;

    protected override void OnClick()
    {
        if (canPlay) SoundManager.GetInstance().PlaySFX("Sys_Mouse_Click");
        base.OnClick();
    }
}
