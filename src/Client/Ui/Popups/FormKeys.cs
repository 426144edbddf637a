namespace Client.Ui;

/// <summary>The keys of a form: Tab and Shift+Tab go round its fields, Enter in any of them sends it.</summary>
public sealed class FormKeys : Node
{
    private readonly List<TextInput> inputs;
    private long shownIn;

    public FormKeys(List<TextInput> inputs, Action submit)
        : base("keys")
    {
        this.inputs = inputs;
        foreach (var input in inputs)
            input.Submitted = _ =>
            {
                if (OnStage && InFront && App.Keyboard.WentDown(Key.Enter, shownIn)) submit();
            };
    }

    // A field keeps the keyboard while the answer to its form lies over it.
    private bool InFront => Above<PopupBase>()?.InFront ?? true;

    protected override void OnShow() => shownIn = App.Clock.Frame;

    // After the fields, which must not take this frame's letters a second time.
    protected override void OnLateFrame()
    {
        if (App.Keyboard.Find(Key.Tab) is not { } tab || inputs.Count == 0 || !InFront) return;
        var place = inputs.FindIndex(static input => input.Focused);
        var next = tab.Shift ? Math.Max(place, 0) + inputs.Count - 1 : place + 1;
        inputs[next % inputs.Count].Focused = true;
    }
}
