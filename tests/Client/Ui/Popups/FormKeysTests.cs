/*
 * Checks that Tab moves the focus round the inputs of a form in both directions.
 */
using Client.Ui;

namespace Tests;

public class FormKeysTests
{
    [Fact]
    public void TabGoesRoundAlsoBackwardsHoweverQuicklyShiftIsReleased()
    {
        var app = new App();
        var inputs = Enumerable.Range(0, 3).Select(_ => app.Root.Add(new TextInput("", new(200, 40)))).ToList();
        app.Root.Add(new FormKeys(inputs, () => { }));
        foreach (var (shift, place) in new[] { (false, 0), (false, 1), (true, 0), (true, 2), (false, 0) })
        {
            app.Keyboard.Shift = shift;
            app.Keyboard.Press(Key.Tab);
            // Shift is released before the step in which the key is handled, so the direction must
            // be the one held at the press. From 0, Shift+Tab wraps to 2.
            app.Keyboard.Shift = false;
            app.Step(0.01);
            Assert.Equal(place, inputs.FindIndex(input => input.Focused));
        }
    }
}
