/*
 * Plays one randomly chosen house advertisement for a fixed time and reports once whether it ran
 * to its end. Create opens it, and the caller then sets OnSeen. OnShow picks the spot and starts
 * the time, OnFrame moves the bar and the countdown and ends it when the time is up. The close
 * button and a hide from outside report false. All these ways meet in Report, and the done flag
 * keeps a second one from counting.
 */
using System.Globalization;
using System.Numerics;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>A short advertisement of the house over the whole screen. It can be left at any time, but only its end is rewarded.</summary>
[Popup("pop_houseAd")]
public sealed class PopHouseAd : PopupBase
{
    /// <summary>
    /// Seconds from OnShow to the reward; the bar and the countdown are measured against it too.
    /// </summary>
    private const double Length = 8;

    /// <summary>One of the house's own advertisements; the texts are "ad_NAME_title" and "ad_NAME_text".</summary>
    private sealed record Spot(string Name, string Family, string Art);

    /// <summary>
    /// OnShow uses Family as a key of Family.All and builds two text keys from Name, so a new entry
    /// needs all three to exist.
    /// </summary>
    private static readonly Spot[] Spots =
    [
        new("slot", "red", "shop/slot-machine"),
        new("luckybox", "purple", "shop/item_machine_01"),
        new("jackpot", "blue", "shop/jackpot-pot"),
        new("membership", "holdem", "shop/plan-large"),
    ];

    private readonly Sprite background = new(Pictures.White);
    private readonly Sprite light = new("common/glow") { Size = new(1200, 1200), Additive = true, Alpha = 0.28f };
    private readonly Sprite rays = new("common/rays") { Size = new(1300, 1300), Additive = true, Alpha = 0.16f };
    private readonly Sprite art = new() { Position = new(-220, -10) };
    private readonly Label title = new Label { FontSize = 58, Width = 560 }.Golden();
    private readonly Label text = new() { FontSize = 25, Weight = Weight.Bold, Width = 520, Wrap = true };
    private readonly ProgressBar progress = new("pill", "bar:gold", new(420, 12)) { Y = -286 };
    private readonly Label left = new() { Name = "left", FontSize = 17, Weight = Weight.Bold, Y = -262 };
    private readonly Emitter petals = new("common/petal")
    {
        Rate = 9, Life = (4, 7), Speed = (30, 80), Direction = (250, 290), Area = new(Stage.MaxWidth, 20),
        Y = 330, StartScale = (0.5f, 1.1f), Spin = (-80, 80),
    };

    private double begun;
    /// <summary>
    /// No real count is negative, so the first frame writes the label.
    /// </summary>
    private int secondsShown = -1;
    private bool done;

    public PopHouseAd()
        : base(darkens: false)
    {
        Grows = false;
        background.Touchable = true;
        Node[] parts = [background, light, rays, petals, art, title, text, progress, left];
        foreach (var part in parts) Body.Add(part);
        Body.Add(new Anchor(1, 1)).Add(new SoundButton("close")
        {
            Name = "btn_close", Position = new(-40, -40), TouchMargin = 8, Clicked = () => End(false),
        });
    }

    /// <summary>Runs once it is closed, with whether it was seen to its end.</summary>
    public Action<bool>? OnSeen { get; set; }

    /// <param name="rewarded">It tells how long it is until the reward.</param>
    public static PopHouseAd Create(bool rewarded = true)
    {
        var popup = PopupManager.GetInstance().Open<PopHouseAd>();
        // Only the countdown label depends on this; OnSeen still gets true at the end when it is
        // hidden.
        popup.left.Active = rewarded;
        return popup;
    }

    /// <summary>The key must neither reach the scene below nor cost the reward.</summary>
    protected override void OnBack() { }

    protected override void OnShow()
    {
        base.OnShow();
        var spot = Spots[App.Random.Next(Spots.Length)];
        var family = Family.All[spot.Family];
        background.Size = new(Stage.MaxWidth, Stage.Height + 8);
        background.Gradient = new((0, family.Background), (0.5f, family.Light), (1, family.Background));
        light.Tint = rays.Tint = family.Glow;
        art.Picture = spot.Art;
        art.SetNaturalSize();
        // Fits the picture into 460 by 470 without distorting it. One of 920 by 470 gives min(1,
        // 0.5), so it becomes 460 by 235. The natural size has to be set first, or the factor
        // would be taken from the size of an earlier picture.
        art.Size *= Math.Min(470 / art.Size.Y, 460 / art.Size.X);
        title.Text = LocalizingManager.GetStr($"ad_{spot.Name}_title");
        text.Text = LocalizingManager.GetStr($"ad_{spot.Name}_text");
        begun = App.Clock.Time;
        done = false;
        Enter(art, new(-700, -10), new(-240, -10), 0);
        Enter(title, new(900, 64), new(230, 64), 0.25);
        Enter(text, new(900, -62), new(230, -62), 0.45);
        SoundManager.GetInstance().PlaySFX("Ui_Whoosh");
    }

    // The scene may end under it, and whoever waits for its end must hear of that too.
    protected override void OnHide()
    {
        base.OnHide();
        if (!done) Report(false);
    }

    protected override void OnFrame()
    {
        var time = App.Clock.Time - begun;
        rays.Rotation -= 10 * App.Clock.Delta;
        art.Scale = new(1 + 0.025f * MathF.Sin((float)time * 2.2f));
        progress.Value = (float)Math.Min(1, time / Length);
        // Rounded up, so it reads 8 at the start and 1 at 7.2 seconds, and reaches 0 only when the
        // time is over. The label is rewritten only when this number changes.
        var seconds = Math.Max(0, (int)Math.Ceiling(Length - time));
        if (seconds != secondsShown) left.Text = LocalizingManager.GetStr("ad_left", seconds.ToString(CultureInfo.InvariantCulture));
        secondsShown = seconds;
        if (time >= Length) End(true);
    }

    private static void Enter(Node node, Vector2 from, Vector2 to, double delay)
    {
        // A movement left from an earlier showing would otherwise pull the node away from its new
        // start.
        node.CancelTweens();
        node.Position = from;
        node.MoveTo(to, 0.6).Delay(delay).With(Ease.OutBack);
    }

    /// <summary>
    /// Reports before closing, because OnHide reports false while done is not set, and a full view
    /// would then lose its reward. OnSeen therefore runs while the popup is still open.
    /// </summary>
    private void End(bool rewarded)
    {
        if (done) return;
        Report(rewarded);
        Close();
    }

    private void Report(bool rewarded)
    {
        done = true;
        // Emptied before the call, so the handler runs once and may set a new OnSeen without
        // having it wiped afterwards.
        var seen = OnSeen;
        OnSeen = null;
        seen?.Invoke(rewarded);
    }
}
