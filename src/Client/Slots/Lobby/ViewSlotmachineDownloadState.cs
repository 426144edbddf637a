/*
 * Follows one machine's content through the signals of AddressableManager, picking out its own by
 * gameId. Content that is missing brings up the sign; progress below 1 greys it and moves the bar;
 * a share of 1 counts the bar up to its end and hides it. The message that the content is
 * installed then shrinks the sign away. Both closing motions run as tweens on spr, so cancelling
 * there concerns the bar too.
 */
using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Slots.Lobby;

/// <summary>Tells on a tile whether the machine's content is here: a sign while it is not, a bar while it comes.</summary>
public sealed class ViewSlotmachineDownloadState : Node
{
    private const double TW_DURATION = 0.5;

    private static readonly Vector2 Bar = new(168, 26);
    private static readonly Color Grey = Color.Hex("#7A80A8");

    private readonly S_SlotMachineGameData data;
    private readonly Sprite spr = new("slots/lobby/download") { Name = "spr", Active = false, Position = new(80, 86) };
    private readonly Node go_bar = new("bar") { Active = false, Y = -32 };
    private readonly Sprite progress = new("well") { Name = "progress", Size = Bar, Border = new(13), FillFrom = FillFrom.Right };
    /// <summary>
    /// Pinned at its right edge, so the digits grow to the left and the percent sign beside them
    /// stays put.
    /// </summary>
    private readonly Label tf = new()
    {
        Name = "tf", FontSize = 16, Weight = Weight.ExtraBold, EvenDigits = true, Shadow = Ramp.Sky.Ink, Align = Align.Right,
        Pivot = new(1, 0.5f), X = 7,
    };
    /// <summary>
    /// True from the moment the sign appears until it has shrunk away; content that was here from
    /// the start therefore sets off no motion.
    /// </summary>
    private bool isDisplay;
    /// <summary>
    /// The last share below 1, from which the closing count goes on.
    /// </summary>
    private float rate_prev;

    public ViewSlotmachineDownloadState(S_SlotMachineGameData data)
    {
        this.data = data;
        Name = "ViewSlotmachineDownloadState";
        Add(spr);
        go_bar.Add(new Sprite("bar:sky") { Size = Bar });
        go_bar.Add(progress);
        go_bar.Add(tf);
        go_bar.Add(new Label("%") { FontSize = 14, Weight = Weight.ExtraBold, Shadow = Ramp.Sky.Ink, X = 16 });
        Add(go_bar);
        // A web machine or one of type CMS gets no listeners, so sign and bar stay hidden.
        if (!data.HasContent) return;
        var content = AddressableManager.GetInstance();
        Listen(content.OnChangeInstalled, change =>
        {
            if (change.Key == data.gameId) OnChangeInstalled(change.Installed);
        });
        // Inside this handler progress is the message, not the sprite of the same name.
        Listen(content.OnProgress, progress =>
        {
            if (progress.Key == data.gameId) OnProgress(progress.Share);
        });
    }

    protected override void OnHide() => spr.CancelTweens(true);

    private void OnChangeInstalled(bool isInstalled)
    {
        if (!isInstalled)
        {
            // A shrinking still under way would otherwise hide the sign again at its end.
            spr.CancelTweens(true);
            spr.Active = isDisplay = true;
            // The bar is there when the player taps.
            go_bar.Prepare();
        }
        else if (isDisplay)
        {
            TweenButton();
        }
    }

    private void OnProgress(float value)
    {
        if (value < 1)
        {
            DisplayProgress(value);
            rate_prev = value;
        }
        else
        {
            TweenProgress();
        }
    }

    // What covers the full bar gets shorter.
    private void DisplayProgress(float rate)
    {
        DisplayDownloadProcessing(true);
        // At a rate of 0.25 the cover keeps the right three quarters.
        progress.FillAmount = 1 - rate;
        Write(rate);
    }

    private void TweenProgress() => spr.Animate(1, 0, TW_DURATION, value =>
    {
        // As value runs from 1 to 0 this goes from rate_prev to 1: with 0.8 before, the midpoint
        // 0.5 gives 0.9, written as 90.
        Write((rate_prev - 1) * value + 1);
        progress.Scale = new(1, value);
    }).With(Ease.OutCubic).Then(() =>
    {
        // The cover was squeezed flat and needs its height back for the next download.
        progress.Scale = Vector2.One;
        DisplayDownloadProcessing(false);
    });

    private void TweenButton() => spr.ScaleTo(0, TW_DURATION).With(Ease.InBack).Then(() =>
    {
        spr.Active = false;
        // Restored only once the sign is hidden, so it does not flash up at full size.
        spr.Scale = Vector2.One;
        isDisplay = false;
    });

    private void DisplayDownloadProcessing(bool isProcessing)
    {
        spr.Tint = isProcessing ? Grey : Color.White;
        go_bar.Active = isProcessing;
    }

    private void Write(float rate) => tf.Text = string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{rate * 100:0}");
}
