/*
 * Counts down the betting time and announces its start and end. OnBaccaratGame turns the time left
 * into an end on the local clock, and OnFrame derives the bar, the number and the ticking from
 * that end through Left. The node go, which holds it all, is active only during betting and also
 * serves as the memory of the last phase.
 */
using System.Globalization;
using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>The time that is left to bet: a bar that runs out, ticks, and grows urgent. The dealer calls its start and its end.</summary>
public sealed class BCR_ViewTimer : BaccaratView
{
    private const double time_total = 15;
    private const float Urgent = 0.3f;

    private static readonly string[] Endings = ["BACCART_VOICE_BETTING_ENDING_A", "BACCART_VOICE_BETTING_ENDING_B"];

    private readonly Node go = new("go") { Active = false }, clock = new("clock") { X = -166 };
    private readonly Sprite spr_bar = new("bar:jade") { Name = "spr_bar", Size = new(306, 14), Border = new(7, 7, 0, 0), X = 14 };
    private readonly Sprite spr_urgent = new("bar:ruby") { Name = "spr_urgent", Size = new(306, 14), Border = new(7, 7, 0, 0), X = 14 };
    private readonly Sprite ring = new("ring") { Size = new(48, 48) };
    private readonly Label tf = new() { Name = "tf", FontSize = 23, Weight = Weight.Black };
    private readonly Label tf_call = new()
    {
        Name = "tf_call", FontSize = 34, Weight = Weight.Display, Outline = Ramp.Violet.Ink, Shadow = Ramp.Violet.Ink, Y = 2,
    };
    private double time_end, time_sound;
    private int seconds = -1;

    public BCR_ViewTimer()
    {
        Name = "viewTimer";
        Y = BaccaratLayout.StripY + 12;
        clock.Children.Add([new Sprite("plate-dark") { Size = new(42, 42) }, ring, tf]);
        Add(go).Children.Add([new Sprite("plate-dark") { Size = new(344, 24) }, spr_bar, spr_urgent, clock]);
        // The banner is a child of this timer, so subtracting Y cancels the timer's own offset and
        // puts it at HandY.
        go.Add(new Sprite("baccarat/banner") { Size = new(640, 68), Y = BaccaratLayout.HandY - Y }).Add(tf_call);
        Listen(Players.OnChange, _ => DisplayCall());
        Listen(Manager.OnBaccaratGame, OnBaccaratGame);
    }

    /// <summary>The share of the betting time that is left.</summary>
    public float Left => (float)Math.Clamp((time_end - App.Clock.RealTime) / time_total, 0, 1);

    protected override void OnFrame()
    {
        if (!go.Active) return;
        // Below 0.3 of 15 seconds, that is for the last 4.5, the red bar replaces the green one.
        var urgent = Left < Urgent;
        spr_bar.FillAmount = spr_urgent.FillAmount = Left;
        spr_bar.Active = !urgent;
        spr_urgent.Active = urgent;
        ring.Tint = urgent ? Ramp.Ruby.Mid : Ramp.Jade.Mid;
        // Rounded up, so 0.2 seconds still reads 1 and 0 appears only when the time is out. The
        // text is rewritten only when the number changes.
        var left = (int)Math.Ceiling(Left * time_total);
        if (left != seconds) tf.Text = (seconds = left).ToString(CultureInfo.InvariantCulture);

        var sinceTick = App.Clock.RealTime - time_sound;
        // In the urgent phase the clock jumps to 1.22 at each tick and settles back to 1 within a
        // third of a second, before the next tick half a second later.
        clock.Scale = new(urgent ? 1.22f - 0.22f * Ease.OutQuad((float)Math.Min(1, sinceTick * 3)) : 1);
        if (sinceTick <= (urgent ? 0.5 : 1)) return;
        time_sound = App.Clock.RealTime;
        Sound(urgent ? "BACCART_TIME_FLOW_B" : "BACCART_TIME_FLOW_A");
    }

    // Only who can bet is asked to.
    private void DisplayCall() => tf_call.Text = LocalizingManager.GetStr(
        !Data.IsSeat() ? "baccarat_timer_watching" : Data.isBetDone ? "baccarat_timer_done" : "baccarat_timer");

    private void OnBaccaratGame(BaccaratGame game)
    {
        var betting = game.Step == BaccaratGameStep.BETTING;
        // LeftStepTime is in milliseconds. The end is set before the early return below, so a
        // repeated betting message corrects the time without calling the start again.
        if (betting) time_end = App.Clock.RealTime + game.LeftStepTime / 1000.0;
        DisplayCall();
        if (betting == go.Active) return;
        go.Active = betting;
        Sound(betting ? "BACCART_TIME_TURN" : "BACCART_TIME_OVER");
        SoundManager.GetInstance().PlayVoiceAddressable(
            betting ? "BACCART_VOICE_ROUND_START" : Endings[App.Random.Next(Endings.Length)], inTurn: true);
    }
}
