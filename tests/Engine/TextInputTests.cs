/*
 * Drives a focused TextInput through keyboard, pointer and clipboard, and checks its text, its
 * selection and a syllable still being composed. Keys and letters are handed to app.Keyboard first
 * and take effect in the app.Step that follows, so the local helpers Press and Compose end with
 * one. What is selected is seen by copying it and reading app.Platform.Clipboard.
 */
using System.Numerics;

namespace Tests;

public class TextInputTests
{
    [Fact]
    public void EmojiAreWrittenAndTakenAwayWhole()
    {
        var app = new App();
        var input = app.Root.Add(new TextInput("", new(200, 40)) { Focused = true, Limit = 4 });
        void Press(params ReadOnlySpan<Key> keys)
        {
            foreach (var key in keys) app.Keyboard.Press(key);
            app.Step(0.01);
        }

        // Limit counts UTF-16 units: "가😀나" makes 1 + 2 + 1 = 4, so the second emoji finds no room
        // and is dropped whole, not cut in half.
        app.Keyboard.Type("가😀나😀");
        app.Step(0.01);
        Assert.Equal("가😀나", input.Text);
        Press(Key.Left, Key.Left, Key.Delete);
        Assert.Equal("가나", input.Text);
        // The caret stands between "가" and "나". The emoji and both keys are handled in one step in
        // the order given: the first Backspace takes the emoji, the second "가".
        app.Keyboard.Type("😀");
        Press(Key.Backspace, Key.Backspace);
        Assert.Equal("나", input.Text);
        // The caret is now before "나", so three letters go in front of it and "바" finds no room.
        app.Keyboard.Type("다라마바");
        Press();
        Assert.Equal("다라마나", input.Text);
    }

    [Fact]
    public void TheWholeTextIsMarkedCopiedCutAndReplaced()
    {
        var app = new App();
        var input = app.Root.Add(new TextInput("", new(200, 40)) { Focused = true, Limit = 3 });
        void Press(Key key)
        {
            app.Keyboard.Control = true;
            app.Keyboard.Press(key);
            app.Step(0.01);
        }

        input.Text = "달빛";
        // Nothing is selected yet, so there is nothing to copy.
        Press(Key.C);
        Assert.Equal("", app.Platform.Clipboard);
        Press(Key.A);
        Press(Key.X);
        Assert.Equal(("달빛", ""), (app.Platform.Clipboard, input.Text));
        Press(Key.V);
        Press(Key.A);
        app.Keyboard.Type("가나다라");
        app.Step(0.01);
        Assert.Equal("가나다", input.Text);
        // A hidden text does not reach the clipboard, which keeps "달빛" from the cut and does not
        // get "가나다".
        input.Hidden = true;
        Press(Key.A);
        Press(Key.C);
        Assert.Equal("달빛", app.Platform.Clipboard);
    }

    [Fact]
    public void PartsAreSelectedWithShiftAndWithTheMouse()
    {
        var app = new App();
        var input = app.Root.Add(new TextInput("", new(200, 40)) { Focused = true, Text = "달빛 라운지" });

        Press(Key.Left, shift: true);
        Press(Key.Left, shift: true);
        Assert.Equal("운지", Copied());
        // The arrow ends the selection at its edge.
        Press(Key.Left);
        Press(Key.Home, shift: true);
        Assert.Equal("달빛 라", Copied());
        Press(Key.Backspace);
        Assert.Equal("운지", input.Text);
        Press(Key.Home);
        Press(Key.End, shift: true);
        app.Keyboard.Type("카르멘");
        app.Step(0.01);
        Assert.Equal("카르멘", input.Text);

        var end = new Vector2(100, 0);
        app.Pointer.Swipe(-end, end);
        Assert.Equal("카르멘", Copied());
        // This drag ends below the field but at the same x, so it selects nothing and leaves the
        // caret at the end, where Backspace takes one letter.
        app.Pointer.Swipe(end, end - new Vector2(0, 30));
        Press(Key.Backspace);
        Assert.Equal("카르", input.Text);
        // Shift is released before the frame that acts on the press.
        app.Keyboard.Shift = true;
        app.Pointer.Feed(-end, true);
        app.Pointer.Feed(-end, false);
        app.Keyboard.Shift = false;
        app.Step(0.01);
        Assert.Equal("카르", Copied());
        // A double click takes the word under it.
        input.Text = "달빛 라운지 열쇠";
        // The wait keeps the earlier press from being counted into the double click.
        app.StepFor(1);
        var word = new Vector2(-20, 0);
        for (var i = 0; i < 2; i++) app.Pointer.Swipe(word, word, 1);
        Assert.Equal("라운지", Copied());

        void Press(Key key, bool shift = false, bool control = false)
        {
            (app.Keyboard.Shift, app.Keyboard.Control) = (shift, control);
            app.Keyboard.Press(key);
            // The state of the next key has no say in this one.
            (app.Keyboard.Shift, app.Keyboard.Control) = (false, false);
            app.Step(0.01);
        }

        string Copied()
        {
            // Copying leaves the selection as it is, which the arrow or Backspace after it relies
            // on.
            Press(Key.C, control: true);
            return app.Platform.Clipboard;
        }
    }

    [Fact]
    public void AnOpenSyllableIsSeenAndNeverLost()
    {
        var app = new App();
        string? sent = null;
        var input = app.Root.Add(new TextInput("", new(200, 40)) { Focused = true, Limit = 3, Submitted = text => sent = text });
        var other = app.Root.Add(new TextInput("", new(200, 40)) { Y = 100 });

        app.Keyboard.Type("카르");
        Compose("메");
        Assert.Equal(("카르", "카르메"), (input.Text, Shown(input)));
        // The input method takes the letter back itself, also where the key comes through.
        app.Keyboard.Press(Key.Backspace);
        Compose("ㅁ");
        Assert.Equal("카르ㅁ", Shown(input));
        Compose("멘");
        // Enter first closes the open "멘" into the text, then submits the whole, and leaves
        // Composing empty.
        app.Keyboard.Press(Key.Enter);
        app.Step(0.01);
        Assert.Equal(("카르멘", ""), (sent, app.Keyboard.Composing));
        // There is no room for a fourth.
        Compose("ㄷ");
        Assert.Equal("카르멘", Shown(input));
        // What is left open when the keyboard goes to another field does not go with it.
        other.Focused = true;
        app.Step(0.01);
        Assert.Equal((false, "카르멘", ""), (input.Focused, input.Text, Shown(other)));

        void Compose(string letters)
        {
            app.Keyboard.Composing = letters;
            app.Step(0.01);
        }

        // The first label under the field holds what is shown, the open syllable included, while
        // Text has only the closed ones.
        static string Shown(TextInput input) => input.All<Label>().First().Text;
    }
}
