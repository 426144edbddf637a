using Client.Tables;
using Client.Tables.Classic;

namespace Client.DevScenes;

/// <summary>Words and moods at each of the five seats, and the bar from which they are chosen.</summary>
public sealed class TestEmoti : BoardScene
{
    private const int Emoticons = 8;

    // The second and the third stand in the order of their emoticons' pictures.
    private static readonly string[] Girls = ["GCR00", "GCR02", "GCR01", "GCR03"];

    private string girlchar = Girls[App.Current.Random.Next(Girls.Length)];

    private static PlayerSettingData Settings => PlayerSettingData.GetInstance();

    private static string Kind => Settings.EmotiType == 0 ? "img" : "txt";

    protected override IEnumerable<DevRow> Rows() =>
    [
        .. Enumerable.Range(0, 2 * CardGame.MAX_USER).Select(number => Say(number, number % CardGame.MAX_USER, number < CardGame.MAX_USER)),
        .. Girls.Select((girl, number) => new DevRow($"TEST/btn_girl{number}", girl, () => girlchar = girl)),
        new("TEST/btn_toggle", Kind, Toggle),
        new("TEST/btn_on", "Open bar", PopEmotiBottom.PopOpen),
        new("TEST/btn_off", "Close bar", PopEmotiBottom.PopClose),
    ];

    protected override void OnStart() => FillSeats();

    private DevRow Say(int number, int seat, bool isText) => new($"TEST/btn_test{number}", $"{(isText ? "Words" : "Mood")} {seat}", () =>
        ViewEmoti.Init(seat, ViewEmoti.IndexToType(App.Random.Next(Emoticons), isText), girlchar));

    private void Toggle()
    {
        Settings.EmotiType = Settings.EmotiType == 0 ? 1 : 0;
        SetCaption("btn_toggle", Kind);
    }
}
