namespace Engine;

/// <summary>One note of a song: a tone struck at a time, its pitch possibly sliding.</summary>
internal readonly record struct Note(Tone Tone, float Pitch, float Slide, float At, float Held, float Velocity, float Gain, float Pan);

/// <summary>Everything the synthesiser needs for a sound, whether it came from a one-line recipe or a score.</summary>
internal sealed record Song(IReadOnlyList<Note> Notes, float Length, bool Loops, float Space, float Loudness, uint Seed)
{
    /// <summary>How often the same sound lies in it, a little different each time; they are equally long.</summary>
    public int Takes { get; init; } = 1;

    /// <summary>The end of the last note, with its reverberation.</summary>
    public static float End(IReadOnlyList<Note> notes, float space)
    {
        var end = 0.02f;
        foreach (var note in notes)
        {
            var tail = note.Tone[ToneSetting.Room] > 0.02f ? space * 0.8f : 0;
            end = MathF.Max(end, note.At + note.Tone.Duration(note.Held) + tail);
        }
        return end;
    }
}
