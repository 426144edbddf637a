namespace Client.DevScenes.Ui;

/// <summary>
/// The place of a web view that only desktops would have. <see cref="TestWebView"/> serves them too, so its buttons do nothing.
/// </summary>
public sealed class TestWebViewPC : DevScene
{
    protected override IEnumerable<DevRow> Rows() => [new("btn_test1", "Test 1", () => { }), new("btn_test2", "Test 2", () => { })];
}
