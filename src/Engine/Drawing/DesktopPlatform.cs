using Raylib_cs;

namespace Engine;

/// <summary>The machine behind a window: adds its clipboard and its notices.</summary>
public class DesktopPlatform : Platform
{
    private readonly DesktopNotices notices = new();

    public override void Notify(Notice notice) => notices.Show(notice, App.Current.Log);

    public override void WithdrawNotices() => notices.Withdraw(App.Current.Log);

    public override string Clipboard
    {
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }
}
