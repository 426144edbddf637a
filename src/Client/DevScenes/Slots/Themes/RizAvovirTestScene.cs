/*
 * Places two multiplier figures, a total picture and a formatted amount once in the constructor,
 * as a still layout for checking by eye.
 */
using Client.Slots;

namespace Client.DevScenes.Slots;

/// <summary>An amount as RizAvovir writes it, among the pictures of a flight.</summary>
public sealed class RizAvovirTestScene : DevScene
{
    /// <summary>
    /// The pictures share one line at -90 with the amount above them; its value is negative, so the
    /// sign is seen formatted too.
    /// </summary>
    public RizAvovirTestScene() => View.Children.Add(
    [
        new Figure("slots/RizAvovir/multiplier-04_Green") { Name = "Image1", Position = new(-260, -90) },
        new Figure("slots/RizAvovir/multiplier-01_Red") { Name = "Image2", Position = new(-40, -90) },
        new Sprite("slots/RizAvovir/total") { Name = "testDestination", Position = new(240, -90) },
        new Label(SlotStringUtil.GetLastSizeColor(-81765800, 15, "#A1A1A1")) { Name = "test_text", FontSize = 30, Y = 120 },
    ]);

    protected override IEnumerable<DevRow> Rows() => [new("start", "start", static () => { })];
}
