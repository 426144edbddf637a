/*
 * Appends a note to the caller's list, then quieter copies on alternating sides if its tone has an
 * echo time.
 */
using static Engine.ToneSetting;

namespace Engine;

/// <summary>Echoes are the note again, softer and on the other side.</summary>
internal static class Echoes
{
    public static void Add(List<Note> notes, Note note)
    {
        notes.Add(note);
        if (note.Tone[Echo] == 0) return;
        float strength = note.Tone[ToneSetting.Echoes], side = 0.6f;
        // At 0.5 five copies follow, each 6 dB lower; the count stops echoes that do not fade.
        for (var n = 1; strength > 0.03f && n < 8; n++, strength *= note.Tone[ToneSetting.Echoes], side = -side)
            notes.Add(note with
            {
                At = note.At + n * note.Tone[Echo],
                Gain = note.Gain + 20 * MathF.Log10(strength),
                Pan = side,
                Velocity = note.Velocity * 0.85f,
            });
    }
}
