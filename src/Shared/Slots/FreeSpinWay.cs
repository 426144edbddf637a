using System.Text.Json.Serialization;

namespace Shared;

/// <summary>When the music of the base game comes back after free spins.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<BaseMusicBack>))]
public enum BaseMusicBack { PopupClosed, AfterCelebration, None }

/// <summary>A machine's way into, through and out of free spins. An empty name of a sound means none.</summary>
public sealed record FreeSpinWay
{
    // The popup that announces them.
    public string PopupSound { get; init; } = "EffectPopupFreespinsIntro";
    public bool PopupStopsMusic { get; init; } = true;
    /// <summary>The buy button goes as the popup comes; else with the transition.</summary>
    public bool PopupHidesBuy { get; init; } = true;
    /// <summary>Their music begins when the popup closes; off where the popup or the transition starts it.</summary>
    public bool MusicAfterPopup { get; init; } = true;
    /// <summary>The back key stands for the popup's button, on all its faces; else it does nothing.</summary>
    public bool PopupTakesBackKey { get; init; } = true;
    /// <summary>Seconds from the closed popup to the transition.</summary>
    public float AfterPopup { get; init; }

    // The transition. Its moments count from its start; T is the length of its clip "play".
    public string Transition { get; init; } = "transition";
    public string TransitionSound { get; init; } = "EffectIntroFreespins";
    /// <summary>Automatic spins are put aside, and the last round's wins are cleared away.</summary>
    public SlotMoment BeginAt { get; init; }
    /// <summary>Free spins run: bars, tuning and the reels in use are theirs.</summary>
    public SlotMoment FlagAt { get; init; } = new(Clips: 0.5f);
    /// <summary>Their reels and their world take the place of the base game's.</summary>
    public SlotMoment SwitchAt { get; init; } = new(Clips: 0.5f);
    /// <summary>When their music begins, where that is not with the closed popup.</summary>
    public SlotMoment? MusicAt { get; init; }
    public SlotMoment EndAt { get; init; } = new(Clips: 1);
    /// <summary>When the transition's figure goes; by default with the end of the step.</summary>
    public SlotMoment? HideAt { get; init; }

    // Their world: pictures of the machine.
    public string Background { get; init; } = "background-free";
    /// <summary>By default "reels-free" and "frame-free" where the machine has them, else those of the base game.</summary>
    public string? Ground { get; init; }
    public string? Frame { get; init; }

    // The panel of more free spins; T is the length of its clip "open".
    public float ExtraDelay { get; init; }
    public SlotMoment ExtraFor { get; init; } = new(1, Clips: 1);

    // The way back.
    /// <summary>The line below the total, where it isn't the usual one: {0} is the total in line bets, {1} the number of spins.</summary>
    public string? EndText { get; init; }
    /// <summary>The usual line with both numbers in colour.</summary>
    public bool ColorsEndText { get; init; }
    public BaseMusicBack BaseMusic { get; init; }
    /// <summary>How long the scatters celebrate a total below a big win; T is one pass of their clip.</summary>
    public SlotMoment SmallTotalFor { get; init; }
    public string ScatterClip { get; init; } = "win1";
    /// <summary>The scatters celebrate for as long as a big win is shown; else only once.</summary>
    public bool RepeatsScatterPass { get; init; } = true;
    /// <summary>After a big win has been counted into the credit, the scatters finish their pass.</summary>
    public bool FinishesScatterPass { get; init; } = true;
}
