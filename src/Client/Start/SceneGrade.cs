using Client.Net;
using Client.Ui;

namespace Client.Start;

/// <summary>The first thing that is seen: for whom the game is.</summary>
[Scene(Consts.SCENE_GRADE)]
public sealed class SceneGrade : Node
{
    private const double ShownTime = 1;

    private readonly Node notice = new("notice") { Alpha = 0 };

    public SceneGrade()
    {
        Add(new Night());
        Add(notice);
        notice.Add(new Label(LocalizingManager.GetStr("grade_title")) { FontSize = 25, Weight = Weight.ExtraBold, Y = 142 });
        notice.Add(new Sprite("title/rating") { Position = new(-80, 28) });
        notice.Add(new Sprite("title/rating-betting") { Position = new(80, 28) });
        notice.Add(new Label(LocalizingManager.GetStr("grade_notice")) { FontSize = 18, Y = -98 });
        notice.Add(new Label(LocalizingManager.GetStr("grade_notice_money"))
        {
            FontSize = 15, Weight = Weight.Medium, Color = Ink.Second, Y = -138,
        });
    }

    protected override void OnShow()
    {
        Run(Show());
        App.AtEndOfFrame(() => GameSceneManager.GetInstance().sceneName = Consts.SCENE_GRADE);
    }

    // At the very first start the marks have to be drawn; the words wait for them.
    private IEnumerator<Wait> Show()
    {
        yield return Wait.For(notice.Arrival());
        notice.Alpha = 1;
        Run(PrepareTitle());
        After(ShownTime, () => SceneLoadManager.GetInstance().LoadScene(Consts.SCENE_INTRO));
    }

    // What takes longest at a start happens while this is read: the title's picture and its tune, the first connection,
    // and the look at the content.
    private IEnumerator<Wait> PrepareTitle()
    {
        // The first of these frames brings the picture to the screen.
        yield return Wait.Frame;
        yield return Wait.Frame;
        SceneIntro.Prepare(App.Pictures);
        // At the very first start it has to be rendered.
        App.Audio.Create(SceneIntro.Music)?.Load();
        if (App.Platform.Online) _ = WebTransport.GetInstance().Get(App.Service<ClientOptions>().LobbyAddress);
        AddressableManager.GetInstance().GameCheckInstalled();
    }
}
