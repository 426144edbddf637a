namespace Client.Ui;

/// <summary>A page whose title bar has room for a toast, so that it covers nothing that can be pressed or read.</summary>
public interface IToastRoom
{
    /// <summary>What must stay free at both ends of the bar.</summary>
    (float Left, float Right) Taken { get; }
}

/// <summary>A short notice that slides down from the top edge and leaves by itself. Several wait for each other.</summary>
[Popup("pop_toast")]
public sealed class PopToast : PopupBase
{
    private const float MOVE = 80, Padding = 56;

    /// <summary>To fit into a page's bar the letters may shrink to this share; a longer text takes two lines there.</summary>
    private const float LeastScale = 0.8f;

    private const double SlideTime = 0.5, ShownTime = 3;

    // There the server's popups wait for the end of the hand.
    private static readonly string[] Tables =
        [Consts.SCENE_INGAME_POKER, Consts.SCENE_INGAME_BADUKI, Consts.SCENE_INGAME_BACCARAT, Consts.SCENE_INGAME_HOLDEM];

    private readonly List<string> list = [];
    private readonly Node go = new("go");
    private readonly Sprite plate = new("toast:light") { Name = "spr_bg", Y = -36, Size = new(300, 46), Border = 23 };
    private readonly Label tf_oneline = new() { Name = "tf_oneline", FontSize = 18, Weight = Weight.Bold, Fit = true, Y = -36 };
    private Routine? hiding;
    private bool leaving;
    private float rest;

    public PopToast()
        : base(darkens: false)
    {
        useBackButton = false;
        Grows = false;
        Body.Add(new Anchor(0, 1) { Name = "TC" }).Add(go);
        go.Add(plate);
        go.Add(tf_oneline);
        Listen(GameSceneManager.GetInstance().OnSChangeceneName, Close);
        Listen(App.Stage.Resized, Lay);
    }

    /// <summary>How much lower it comes to rest in this scene, to leave free what stands at the top.</summary>
    public float Lower { get; set; }

    /// <summary>How much lower what slides in from the top comes to rest, to leave the player's money free.</summary>
    public static float BelowMoney => GameSceneManager.GetInstance().GameSceneControl == null ? 0 : 56;

    private static IToastRoom? Page =>
        GameSceneManager.GetInstance().GameSceneControl?.Children.FirstOrDefault(page => page.Active) as IToastRoom;

    /// <summary>Shows a message at once, in place of the one on show.</summary>
    public static PopToast? Create(string msg)
    {
        if (msg.Length == 0) return null;
        var toast = PopupManager.GetInstance().Open<PopToast>();
        toast.Init(msg);
        return toast;
    }

    /// <summary>Shows a message after those that wait.</summary>
    public static void AddList(string msg)
    {
        if (msg.Length == 0) return;
        var list = PopupManager.GetInstance().Get<PopToast>().list;
        list.Add(msg);
        if (list.Count == 1) Create(msg);
    }

    /// <summary>The messages on show and waiting.</summary>
    public static int PopCount() => PopupManager.GetInstance().Get<PopToast>().list.Count;

    public void Init(string msg)
    {
        tf_oneline.Text = "[000417]" + msg + "[-]";
        Lay();
        leaving = false;
        go.Y = MOVE;
        go.CancelTweens();
        go.MoveYTo(rest, SlideTime).With(Ease.InOutCubic);
        hiding?.Stop();
        hiding = After(ShownTime, Close);
        SoundManager.GetInstance().PlaySFX("Ui_Toast");
    }

    /// <summary>Slides away; then the next message comes, or what else the server wants to be seen.</summary>
    public override void Close()
    {
        if (leaving) return;
        leaving = true;
        hiding?.Stop();
        go.Y = rest;
        go.CancelTweens();
        go.MoveYTo(MOVE, SlideTime).With(Ease.InOutCubic).Then(() =>
        {
            base.Close();
            NextMessage();
            if (!Tables.Contains(GameSceneManager.GetInstance().sceneName)) ServerPopupManager.GetInstance().SystemPopNext();
        });
    }

    private void Lay()
    {
        tf_oneline.Wrap = false;
        tf_oneline.Size = default;
        float printed = tf_oneline.PrintedSize.X, width = App.Stage.View.X / App.Stage.UsualScale, room = width - 120;
        go.X = 0;
        rest = -Math.Max(Lower, BelowMoney);
        if (Page?.Taken is var (left, right))
        {
            go.X = (left - right) / 2;
            rest = 5;
            room = width - left - right - Padding;
            tf_oneline.Wrap = room < printed * LeastScale;
        }
        tf_oneline.Size = new(Math.Min(printed, room), tf_oneline.Wrap ? 42 : 30);
        plate.Size = new(tf_oneline.Width + Padding, 46);
    }

    private void NextMessage()
    {
        if (list.Count == 0) return;
        list.RemoveAt(0);
        if (list.Count > 0) Create(list[0]);
    }
}
