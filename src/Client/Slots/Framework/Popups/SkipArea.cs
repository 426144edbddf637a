namespace Client.Slots;

/// <summary>Takes the presses that end a show. As long as the top bar is seen it leaves that free: the way out always works.</summary>
public sealed class SkipArea : Node
{
    public SkipArea(string name, Action clicked)
    {
        Name = name;
        Clicked = clicked;
        Fit(WinState.NORMAL);
    }

    /// <summary>Fits it to the show of a tier; the largest cover the bar.</summary>
    public void Fit(WinState tier)
    {
        var bar = tier < WinState.MEGA_WIN ? SlotTopUI.BarHeight : 0;
        Size = new(Stage.MaxWidth, Stage.Height - bar);
        Y = -bar / 2;
    }
}
