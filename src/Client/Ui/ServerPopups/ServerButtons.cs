using System.Numerics;

namespace Client.Ui;

/// <summary>The two buttons that a record of the server names: "자세히보기=WEBVIEW&amp;확인=CLOSE".</summary>
/// <typeparam name="TAction">What the buttons of this popup can do; its value 0 is nothing.</typeparam>
public sealed class ServerButtons<TAction> : Grid
    where TAction : struct, Enum
{
    private readonly GameButton[] buttons;
    private readonly Func<TAction, bool> isMain;
    private List<(string Label, TAction Action)> shown = [];

    /// <param name="isMain">Whether the button of an action has the main colour.</param>
    /// <param name="names">The nodes' names, in the order in which they are filled.</param>
    public ServerButtons(Action<TAction> pressed, Func<TAction, bool> isMain, params string[] names)
    {
        this.isMain = isMain;
        Name = "grid";
        Gap = new(20, 0);
        buttons =
        [
            .. names.Select((name, place) =>
                Add(new GameButton("navy", "", new Vector2(190, 54), () => pressed(shown[place].Action)) { Name = name })),
        ];
    }

    /// <summary>What the buttons on show do.</summary>
    public IEnumerable<TAction> Actions => shown.Select(button => button.Action);

    /// <summary>Shows the first descriptions, as many as there are buttons.</summary>
    public void Show(IEnumerable<(string Label, TAction Action)> descriptions)
    {
        shown = [.. descriptions.Take(buttons.Length)];
        for (var place = 0; place < buttons.Length; place++)
        {
            var button = buttons[place];
            button.Active = place < shown.Count;
            if (!button.Active) continue;
            button.Label.Text = Markup.Escape(shown[place].Label);
            button.Paint(isMain(shown[place].Action) ? "gold" : "navy");
        }
        // The main button stands at the right, as in every popup.
        foreach (var (button, _) in buttons.Zip(shown).OrderBy(pair => isMain(pair.Second.Action))) Add(button);
        Arrange();
    }

    /// <summary>Reads descriptions; a button without a known action does nothing.</summary>
    public static IEnumerable<(string Label, TAction Action)> Read(string? text) =>
        from description in (text ?? "").Split('&', StringSplitOptions.RemoveEmptyEntries)
        let parts = description.Split('=')
        select (parts[0], parts.Length > 1 ? ReadAction(parts[1]) : default);

    /// <summary>Reads the name or number of an action.</summary>
    public static TAction ReadAction(string? name) =>
        Enum.TryParse<TAction>(name, out var action) && Enum.IsDefined(action) ? action : default;
}
