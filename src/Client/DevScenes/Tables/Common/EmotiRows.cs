using Client.Net;
using Client.Tables;
using Client.Ui;

namespace Client.DevScenes.Tables;

/// <summary>The controls of a scene of emoticons, whatever its table.</summary>
public static class EmotiRows
{
    private const int Emoticons = 8, FirstGirls = 4;

    // The second and the third stand in the order of their emoticons' pictures.
    private static readonly string[] Girls = ["GCR00", "GCR02", "GCR01", "GCR03", "GCR04", "GCR05"];

    private static PlayerSettingData Settings => PlayerSettingData.GetInstance();

    private static SettingData Choices => WebServerData.GetInstance().settingData;

    private static string Kind => Settings.EmotiType == 0 ? "img" : "txt";

    /// <summary>Words at every seat, moods at every seat, the partners, the kind of emoticon and the bar.</summary>
    /// <param name="seats">The table's numbers of its seats.</param>
    /// <param name="girls">How many partners get a button.</param>
    /// <param name="setCaption">Writes on a control of the scene.</param>
    public static IEnumerable<DevRow> For(int[] seats, int girls, Action<string, string> setCaption) =>
    [
        .. seats.Select((seat, place) => new DevRow($"TEST/btn_test{place}", $"Words {seat}", () => ChangeTarget(seat, true))),
        .. seats.Select((seat, place) =>
            new DevRow($"TEST/btn_test{seats.Length + place}", $"Mood {seat}", () => ChangeTarget(seat, false))),
        .. Girls[..girls].Select((girl, number) => new DevRow($"TEST/btn_girl{number}", girl, () => Choose(girl))),
        new("TEST/btn_toggle", Kind, () =>
        {
            Settings.EmotiType = Settings.EmotiType == 0 ? 1 : 0;
            setCaption("btn_toggle", Kind);
        }),
        new("TEST/btn_on", "Open bar", PopEmotiBottom.PopOpen),
        new("TEST/btn_off", "Close bar", PopEmotiBottom.PopClose),
    ];

    public static void ChooseAnyGirl() => Choose($"GCR{App.Current.Random.Next(FirstGirls):D2}");

    private static void Choose(string girl)
    {
        if (TableManager.GetInstance().TABLE_GIRL.Exists(row => row.ID == girl)) Choices.Init(new() { ["GIRLCHAR"] = girl });
        else PopToast.Create($"The table of partners has no {girl}.");
    }

    private static void ChangeTarget(int tableIdx, bool isText) =>
        ViewEmoti.Init(tableIdx, ViewEmoti.IndexToType(App.Current.Random.Next(Emoticons), isText), Choices.girlchar);
}
