/*
 * Collects the digits of a room number and raises OnEnter with them as one number. The keys on
 * screen and the keyboard both end in InputNum, Backspace or Enter, which share list_num. Each
 * change of that list is followed by Display, which redraws the five places and enables the button
 * only when all are filled. OnShow clears the list, so each showing starts empty.
 */
using System.Globalization;
using System.Numerics;
using Client.Ui;

namespace Client.Lobby.Social;

/// <summary>Takes the five digits of a friends' room, from its keys or the keyboard.</summary>
[Popup("pop_friend_enter")]
public sealed class PopFriendEnter : PopupBase
{
    public const int MAX_NUM = 5;

    private const float KeyX = 148, DigitX = -152;

    private static readonly Vector2 KeySize = new(82, 62), KeyStep = new(90, 70);

    private readonly List<Label> list_tf = [];
    /// <summary>
    /// The digits so far, in the order typed and never more than MAX_NUM, since InputNum ignores
    /// further ones.
    /// </summary>
    private readonly List<int> list_num = [];
    private readonly GameButton btn_enter;

    public PopFriendEnter()
    {
        var frame = Body.Add(new PopupFrame(new(624, 382), LocalizingManager.GetStr("pop_friend_enter_title"), Close));
        frame.Add(new Label(LocalizingManager.GetStr("pop_friend_enter_msg"))
        {
            Name = "tf_msg", FontSize = 16, Color = Ink.Second, Position = new(DigitX, 70),
        });
        for (var i = 0; i < MAX_NUM; i++)
        {
            // Subtracting 2 centres exactly five places on DigitX: they stand at -262, -207, -152,
            // -97 and -42. Another MAX_NUM needs another offset.
            var place = frame.Add(new Sprite("input") { Size = new(48, 62), Position = new(DigitX + (i - 2) * 55, 10) });
            list_tf.Add(place.Add(new Label { Name = "tf", FontSize = 32, Weight = Weight.ExtraBold }));
        }
        btn_enter = frame.Add(new GameButton("gold", LocalizingManager.GetStr("pop_friend_enter_btn"), new(268, 58), Enter)
        {
            Name = "btn_enter", Position = new(DigitX, -84),
        });
        for (var i = 0; i < 10; i++)
        {
            // Gives 1 to 9 and then 0. The first nine fill cells 0 to 8, and 0 goes to cell 10,
            // between reset in 9 and backspace in 11. Declared inside the loop, the variable is
            // separate for each key's handler.
            var digit = (i + 1) % 10;
            Key(frame, "navy", $"btn_{digit}", digit.ToString(CultureInfo.InvariantCulture), i < 9 ? i : 10, () => InputNum(digit))
                .Label.FontSize = 26;
        }
        Key(frame, "steel", "btn_reset", LocalizingManager.GetStr("pop_friend_enter_reset"), 9, Reset);
        Key(frame, "steel", "btn_backspace", "", 11, Backspace).Add(new Sprite("icon/back") { Size = new(34, 34), Y = 2 });
    }

    /// <summary>Raised with the number of the room that the player wants to enter.</summary>
    public static Signal<int> OnEnter => App.Current.SignalOf<PopFriendEnter, int>();

    public bool IsFullNum() => list_num.Count == MAX_NUM;

    public void InputNum(int digit)
    {
        if (IsFullNum()) return;
        list_num.Add(digit);
        Display();
    }

    public void Backspace()
    {
        if (list_num.Count == 0) return;
        list_num.RemoveAt(list_num.Count - 1);
        Display();
    }

    public void Reset()
    {
        list_num.Clear();
        Display();
    }

    public void Enter()
    {
        // Needed although the button is disabled until then, because OnAcknowledge also comes here
        // without a check.
        if (!IsFullNum()) return;
        // Each step shifts the sum by one decimal place: 0, 4, 0, 7, 2 becomes 4072. Leading zeros
        // are lost, so a listener that wants five digits must pad the number.
        var number = list_num.Aggregate(0, (sum, digit) => sum * 10 + digit);
        // Closes before raising, so the listeners run after this popup has been told to go.
        Close();
        OnEnter.Raise(number);
    }

    protected override void OnShow()
    {
        base.OnShow();
        Reset();
    }

    protected override void OnFrame()
    {
        // While the popup is not in front, typed keys leave the number alone.
        if (!InFront) return;
        // Handles all characters typed in the frame, in order; '7' minus '0' gives 7. The ASCII
        // test matters because digits of other scripts would give values outside 0 to 9.
        foreach (var typed in App.Keyboard.Typed)
            if (char.IsAsciiDigit(typed)) InputNum(typed - '0');
        if (App.Keyboard.WentDown(Engine.Key.Backspace)) Backspace();
    }

    protected override void OnAcknowledge() => Enter();

    private void Display()
    {
        // Rewrites all places, also those past the last digit, so that removed digits disappear.
        for (var i = 0; i < MAX_NUM; i++) list_tf[i].Text = i < list_num.Count ? list_num[i].ToString(CultureInfo.InvariantCulture) : "";
        btn_enter.Enabled = IsFullNum();
    }

    /// <summary>
    /// Cells count from 0, three to a row from the top left. Cell 10 is column 1 of row 3, at X 148
    /// and Y 78 - 3 * 70 = -132. The division by 3 must stay a whole-number one, or keys of one row
    /// would stand at different heights.
    /// </summary>
    private static GameButton Key(Node frame, string ramp, string name, string text, int place, Action clicked) =>
        frame.Add(new GameButton(ramp, text, KeySize, clicked)
        {
            Name = name, Position = new Vector2(KeyX + (place % 3 - 1) * KeyStep.X, 78 - place / 3 * KeyStep.Y),
        });
}
