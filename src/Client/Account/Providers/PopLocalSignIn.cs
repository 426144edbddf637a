using System.Numerics;
using Client.Ui;

namespace Client.Account;

/// <summary>Asks the player for his name, or lets him choose one that has played here before.</summary>
[Popup("pop_localSignIn")]
public sealed class PopLocalSignIn : PopupBase
{
    /// <summary>How many earlier names are offered.</summary>
    public const int MostNames = 3;

    private static readonly Vector2 Small = new(480, 248), Large = new(480, 344);

    private readonly PopupFrame frame;
    private readonly Node known = new("known");
    private readonly Grid grid = new() { Name = "grid", Gap = new(12, 0) };
    // The name becomes the nickname of a new player.
    private readonly TextInput tf_input = new("input", new(400, 44), LocalizingManager.GetStr("signin_hint"))
    {
        Name = "tf_input", Limit = NicknameRule.Longest, Allowed = static letter => StringUtil.EmojiFilter($"{letter}").Length > 0,
    };
    private readonly GameButton btn_submit;
    private Action<string>? answer;

    public PopLocalSignIn()
    {
        frame = Body.Add(new PopupFrame(Large, "", () => Answer("")));
        btn_submit = frame.Add(
            new GameButton("gold", LocalizingManager.GetStr("signin_start"), new(240, 54), Submit) { Name = "btn_submit" });
        frame.Add(tf_input);
        Add(new FormKeys([tf_input], Submit));
        frame.Add(known);
        known.Add(new Label(LocalizingManager.GetStr("signin_known")) { FontSize = 14, Color = Ink.Hint, Y = 38 });
        known.Add(grid);
    }

    /// <summary>Asks for the frame before it is shown.</summary>
    public static void Prepare(Pictures pictures)
    {
        pictures.Find("popup", Small).Prepare();
        pictures.Find("popup", Large).Prepare();
    }

    /// <param name="title">Names the provider, for who has pressed the wrong one.</param>
    /// <param name="typed">What stands in the field already.</param>
    public void Init(string title, IReadOnlyList<string> names, string typed, Action<string> onEnd)
    {
        answer = onEnd;
        frame.Caption = title;
        grid.Clear();
        foreach (var name in names) grid.Add(new GameButton("navy", name, new(126, 46), () => Answer(name))
        {
            Name = name, Label = { FontSize = 17, Markup = false },
        });
        known.Active = names.Count > 0;
        frame.Size = known.Active ? Large : Small;
        var foot = -frame.Size.Y / 2;
        btn_submit.Y = foot + 58;
        tf_input.Y = foot + 128;
        known.Y = foot + 208;
        tf_input.Text = typed;
        tf_input.Focused = true;
    }

    /// <summary>Tells why a name cannot be taken; then the keyboard writes into the field again.</summary>
    public void Refuse(string key) => PopCommon.Create("", LocalizingManager.GetStr(key), useClose: true)
        .OnPopupClose += () => tf_input.Focused = true;

    protected override void OnBack() => Answer("");

    private void Submit()
    {
        var name = tf_input.Text.Trim();
        if (NicknameRule.Fits(name)) Answer(name);
        else Refuse("error_nick_change");
    }

    private void Answer(string name)
    {
        var then = answer;
        answer = null;
        Close();
        then?.Invoke(name);
    }
}
