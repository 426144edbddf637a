/*
 * Sets out labels that each try one feature of text: sizes, gradients, markup, wrapping, fitting,
 * a limit of lines, escaping and rotation. The constructor places them all once. Only the counting
 * label is kept in a field, because the rows animate its number and its font size afterwards.
 */
using Client.Ui;

namespace Client.DevScenes.Engine;

/// <summary>Text in all its forms.</summary>
public sealed class TestText : DevScene
{
    private readonly Label counting = new("0")
    {
        FontSize = 30, Weight = Weight.Black, Gradient = Ink.Money, Outline = Color.Hex("#4A1D00"), EvenDigits = true,
        Position = new(240, 180),
    };

    public TestText()
    {
        // Y grows upwards, so the column starts at 290 and steps down by each line's own height
        // and a gap: after size 11 the step is 11 * 1.45 + 4 = 19.95, which puts size 12 at
        // 270.05.
        float y = 290;
        foreach (var size in (float[])[11, 12, 14, 16, 18, 20, 22, 25])
        {
            View.Add(new Label($"{size}: 1억 2345만 칩을 받으셨습니다. The quick fox") { FontSize = size, Y = y, X = -190 });
            y -= size * 1.45f + 4;
        }
        View.Add(new Label("잭팟 대박!")
        {
            FontSize = 54, Weight = Weight.Display, Gradient = Ink.Money, Outline = Color.Hex("#4A1D00"), Shadow = Color.Hex("#4A1D00"),
            Position = new(240, 250),
        });
        View.Add(counting);
        // The doubled backslash puts a backslash and the letter n into the string, not a line
        // break, so this also tries how a label treats that pair.
        View.Add(new Label("[FFC93A]달빛에이스[-]님이 [u]초대[/u]하셨습니다.\\n두 번째 줄 [99ff99]초록[-]") { FontSize = 18, Position = new(240, 110) });
        View.Add(new Label("1,234<#A1A1A1><size=15>,567</size></color>  <color=#FF62CB>분홍</color>")
        {
            FontSize = 28, Position = new(240, 50),
        });
        // Each row sprite shares its position with the label added after it and is 24 wider than
        // the text (300 against 276), so 12 show on either side and an overflow is easy to see.
        View.Add(new Sprite("row") { Size = new(300, 130), Position = new(-300, -140) });
        View.Add(new Label("긴 안내문은 상자의 너비에서 줄을 바꿉니다. 한글은 낱말 가운데에서 끊기지 않고, 아주긴낱말은어쩔수없이나뉩니다.")
        {
            FontSize = 16, Wrap = true, Width = 276, Position = new(-300, -140),
        });
        View.Add(new Sprite("row") { Size = new(300, 34), Position = new(40, -90) });
        View.Add(new Label("9999조 9999억 9999만 9999칩이라도 들어갑니다") { FontSize = 18, Fit = true, Size = new(276, 30), Position = new(40, -90) });
        View.Add(new Sprite("row") { Size = new(300, 60), Position = new(40, -150) });
        View.Add(new Label("두 줄까지만 보이는 글입니다. 넘치는 말은 점 세 개로 끝나고 더는 보이지 않습니다. 이 문장처럼 길게 이어지는 말이 그렇습니다.")
        {
            FontSize = 15, Wrap = true, MaxLines = 2, Width = 276, Position = new(40, -150),
        });
        // Escape is there so that the brackets and the size tag are shown as typed and not obeyed
        // as markup.
        View.Add(new Label(Markup.Escape("[FF0000]꾸민 이름[-] <size=99>")) { FontSize = 16, Position = new(330, -110) });
        View.Add(new Label("없는 글자: 漢字") { FontSize = 16, Position = new(300, -150) });
        View.Add(new Label("turned") { FontSize = 24, Rotation = 20, Position = new(380, -20) });
    }

    /// <summary>
    /// The count is cut to a whole number before it is grouped by thousands. The size row compares
    /// with 35, which lies between its two goals of 30 and 44, so a click while the label grows
    /// past 35 sends it back to 30.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_count", "Count up", () =>
            counting.Animate(0, 987_654_321, 2, value => counting.Text = $"{(long)value:n0}").With(Ease.OutCubic)),
        new("btn_size", "Grow and shrink", () => counting.FontSizeTo(counting.FontSize > 35 ? 30 : 44, 0.4)),
    ];
}
