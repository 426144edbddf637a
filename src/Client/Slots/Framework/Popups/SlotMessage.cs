namespace Client.Slots;

/// <summary>A notice or question of the machine: one button, or two with <see cref="Cancel"/>.</summary>
public sealed record SlotMessage(string Title, string Text, SlotAnswer Ok)
{
    public SlotAnswer? Cancel { get; init; }

    /// <summary>What the closing button does; without it there is none.</summary>
    public Action? Close { get; init; }

    /// <summary>What the back key stands for: the closing button, else the answer that refuses and closes, else the other.</summary>
    internal SlotAnswer Back => Close != null ? new("", Close) : Cancel is { Stays: false } ? Cancel : Ok;
}

/// <summary>A button of a message.</summary>
/// <param name="Caption">What stands on it.</param>
/// <param name="Run">What it does, beside closing the message.</param>
/// <param name="Stays">The message stays open.</param>
public sealed record SlotAnswer(string Caption, Action? Run = null, bool Stays = false);
