/*
 * Builds a popup from the blocks of a parsed page, all in the constructor. Each block becomes one
 * or more rows in a scroll area, stacked through Put, which moves the shared counter "top"
 * downward; only when the last row stands is the height known, so the frame is made after the rows
 * and they are then shifted into place. InAppBrowser adds the view unseen, waits for Ready, then
 * shows it and calls Focus. What the player typed goes back through the submit callback, from the
 * button or from FormKeys.
 */
using System.Numerics;

namespace Client.Ui;

/// <summary>A web page in the game's own look: a frame as high as the page needs, which scrolls when the screen is not enough.</summary>
public sealed class PageView : Node
{
    private const float Wide = 800, Narrow = 600, Padding = 30, Edge = 8, Gap = 12, CaptionWidth = 140;
    private const float RowHeight = 40, PictureRow = 58, FieldHeight = 46;

    // A few heights for all pages, so that their frames are drawn once.
    private const float Lowest = 272, Highest = 572, HeightStep = 60;

    private readonly ScrollArea area = new() { Name = "scrollView" };
    private readonly Action<WebPage.Form, Dictionary<string, string>> submit;
    private readonly float line;
    /// <summary>
    /// How far down the next row begins, counted as a positive number from the upper edge of the
    /// scrolled body. It starts at 16.
    /// </summary>
    private float top = Padding - Edge - 6;

    /// <param name="title">Stands on the frame; without one the page's own does.</param>
    /// <param name="submit">Gets a form with what stands in its fields.</param>
    public PageView(string title, WebPage page, Action close, Action<WebPage.Form, Dictionary<string, string>> submit)
        : base("page")
    {
        this.submit = submit;
        HasForm = page.Blocks.Any(block => block is WebPage.Form);
        var width = HasForm ? Narrow : Wide;
        // 540 with a form, 740 without. It must be set before the first row is added, because the
        // rows and Centred read it.
        line = width - 2 * Padding;
        // The page's own heading goes into the body only when the frame already bears a different
        // title, so the same words do not stand twice.
        if (title.Length == 0) title = page.Title;
        else if (page.Title.Length > 0 && page.Title != title) AddHeading(page.Title);
        foreach (var block in page.Blocks) AddBlock(block);

        // The last row has left a gap below it that nothing follows, so that is taken off and the
        // lower padding put on.
        float length = top - Gap + Padding - Edge, outside = PopupFrame.TitleHeight + 2 * Edge;
        // Rounds up to 272, 332 and so on to 572. With length + outside at 300, 28 are missing,
        // which makes one step and a height of 332. Beyond 572 the frame stops growing and the
        // area scrolls.
        var height = Math.Min(Highest, Lowest + MathF.Ceiling(Math.Max(0, length + outside - Lowest) / HeightStep) * HeightStep);
        if (title.Length == 0) title = LocalizingManager.GetStr("info");
        var frame = Add(new PopupFrame(new(width, height), Markup.Escape(title), close));
        area.Size = new(width - 2 * Edge, height - outside);
        area.Y = frame.MiddleY;
        area.Length = length;
        var free = Math.Max(0, area.Height - length);
        // Rows were placed around x = 0 and from the top down. This moves them to the middle of
        // the area, and a page shorter than the area down by half of the free space.
        foreach (var row in area.Body.Children) row.Position += new Vector2(area.Width / 2, -free / 2);
        frame.Insert(0, area);
        frame.Add(new ScrollThumb(area, 4));
    }

    public bool HasForm { get; }

    // The few words around a form stand over its middle.
    private bool Centred => line < Wide - 2 * Padding;

    /// <summary>All that it shows can be drawn; asking brings it.</summary>
    public bool Ready => All<Sprite>().Count(sprite => sprite.Active && !sprite.Ready) == 0;

    /// <summary>Gives the keyboard to the first field that is still empty.</summary>
    public void Focus()
    {
        // Fields that came with a value are passed over; when none is empty, the focus stays as it
        // is.
        if (All<TextInput>().FirstOrDefault(input => input.Text.Length == 0) is { } first) first.Focused = true;
    }

    protected override void OnFrame()
    {
        if (App.Keyboard.WentDown(Key.Down)) area.ScrollTo(area.Offset + 2 * RowHeight);
        if (App.Keyboard.WentDown(Key.Up)) area.ScrollTo(area.Offset - 2 * RowHeight);
    }

    private void AddBlock(WebPage.Block block)
    {
        switch (block)
        {
            case WebPage.Heading heading: AddHeading(heading.Text); break;
            case WebPage.Paragraph paragraph: AddParagraph(paragraph); break;
            case WebPage.Code code: AddCode(code.Text); break;
            case WebPage.Table table: AddTable(table); break;
            case WebPage.Form form: AddForm(form); break;
        }
    }

    private T Put<T>(T row, float height, float gap = Gap) where T : Node
    {
        // Y grows upward and marks the row's middle. A row 28 high with a gap of 6, placed at top
        // = 16, gets Y = -30 and leaves top at 50.
        row.Y = -top - height / 2;
        top += height + gap;
        return area.Body.Add(row);
    }

    private void AddHeading(string text)
    {
        if (area.Body.Children.Count > 0) top += 8;
        var row = Put(new Node("heading"), 28, 6);
        // The margin of 14 on both sides leaves room for the bar at the left and keeps a centred
        // heading in the middle.
        row.Add(Cell(text, 14 - line / 2, line - 28, Centred ? Align.Center : Align.Left, 19, Weight.ExtraBold));
        if (!Centred) row.Add(new Sprite("bar:sky") { Size = new(5, 18), X = 2.5f - line / 2 });
    }

    private void AddParagraph(WebPage.Paragraph paragraph)
    {
        var (size, color) = paragraph.Kind switch
        {
            "note" => (14, Ink.Hint),
            "error" => (16, Ramp.Ruby.Tint),
            _ => (17, Ink.Second),
        };
        // The text is not escaped here: WebPage has done that and added its own colour signs,
        // which the label must read.
        var label = new Label(paragraph.Text)
        {
            FontSize = size, Color = color, Weight = Weight.Medium, Width = line, Wrap = true, Align = Centred ? Align.Center : Align.Left,
        };
        // The height depends on how the text wraps, so the label has to exist with its width
        // before it can be placed.
        Put(label, label.PrintedSize.Y);
    }

    private void AddCode(string text)
    {
        const float height = 68, button = 96;
        var well = Put(new Sprite("row") { Size = new(line, height) }, height);
        // On a line of 740 the text runs from -352 to 248 and the button begins at 262, so the two
        // do not touch.
        var code = well.Add(Cell(text, 18 - line / 2, line - button - 44, Align.Center, 28, Weight.ExtraBold));
        code.Name = "tf_code";
        code.Color = Ramp.Sky.Tint;
        var copy = well.Add(new GameButton("navy", LocalizingManager.GetStr("webview_copy"), new(button, 44)) { Name = "btn_copy" });
        copy.X = (line - button) / 2 - 12;
        copy.Clicked = () =>
        {
            App.Platform.Clipboard = text;
            copy.Label.Text = LocalizingManager.GetStr("webview_copied");
        };
    }

    private void AddTable(WebPage.Table table)
    {
        const float inset = 18;
        foreach (var row in table.Rows)
        {
            var height = row.IsHead ? 26 : row.Cells.Any(cell => cell.Pictures.Count > 0) ? PictureRow : RowHeight;
            // The Max keeps a row without cells from dividing by zero.
            var width = (line - 2 * inset) / Math.Max(1, row.Cells.Count);
            var well = Put(row.IsHead ? new Node("head") : new Sprite("row") { Size = new(line, height) }, height, 4);
            foreach (var (place, (text, pictures)) in row.Cells.Index())
            {
                // Walks from the last picture to the first, so the last ends at the cell's right
                // edge and the others go leftward in the page's order. In a row 58 high each step
                // is about 44.
                foreach (var (back, picture) in pictures.Reverse().Index())
                    AddPicture(well, picture, inset - line / 2 + (place + 1) * width - back * 0.76f * height, height - 10);
                var align = place == 0 ? Align.Left : Align.Right;
                var cell = well.Add(Cell(text, inset - line / 2 + place * width, width, align, row.IsHead ? 14 : 16, Weight.SemiBold));
                cell.Color = row.IsHead ? Ink.Hint : place == 0 ? Color.White : Ramp.Sky.Tint;
            }
        }
        // Table rows are only 4 apart; this brings the distance to the next block up to the usual
        // gap.
        top += Gap - 4;
    }

    /// <param name="right">Where it ends.</param>
    private static void AddPicture(Node well, string address, float right, float height)
    {
        var picture = well.Add(new ImageLoader { Room = new(height, height), X = right - height * 0.36f });
        picture.Load(address);
    }

    private void AddForm(WebPage.Form form)
    {
        var inputs = new Dictionary<WebPage.Field, TextInput>();
        // Hidden fields get no row, but their values are still sent by Submit.
        foreach (var field in form.Fields.Where(field => field.Type != "hidden"))
        {
            var row = Put(new Node("row"), FieldHeight, 10);
            row.Add(Cell(field.Caption, -line / 2, CaptionWidth - 10, Align.Left, 17, Weight.Bold));
            // The input fills what the caption leaves: on a line of 540 it is 400 wide with its
            // middle at 70, from -130 to 270.
            inputs[field] = row.Add(new TextInput("input", new(line - CaptionWidth, FieldHeight), Markup.Escape(field.Hint))
            {
                Name = "input_" + field.Name,
                X = CaptionWidth / 2,
                Limit = field.Limit,
                Hidden = field.Type == "password",
                Plain = field.Type == "tel",
                Allowed = field.Type == "tel" ? char.IsAsciiDigit : null,
                Text = field.Value,
            });
        }
        // Reads the inputs at the moment of sending. Of fields with the same name the first
        // counts, as ToDictionary throws on a repeated key.
        void Submit() => submit(form, form.Fields.DistinctBy(field => field.Name)
            .ToDictionary(field => field.Name, field => inputs.TryGetValue(field, out var input) ? input.Text : field.Value));
        top += 6;
        Put(new GameButton("gold", Markup.Escape(form.Button), new(240, 54), Submit) { Name = "btn_submit" }, 54);
        Add(new FormKeys([.. inputs.Values], Submit));
    }

    /// <summary>
    /// Takes the left edge and turns it into the middle that the label is placed by. Markup is off,
    /// so signs in the page's text are shown as they are.
    /// </summary>
    private static Label Cell(string text, float left, float width, Align align, float size, Weight weight) =>
        new Label(text) { Markup = false, FontSize = size, Weight = weight, Align = align, Fit = true, Size = new(width, 1.5f * size) }
            .Middle(left + width / 2, 0);
}
