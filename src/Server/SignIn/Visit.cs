namespace Server;

/// <summary>What the server notes from the start of a session to its end. Remembered under the name "visit".</summary>
public sealed class Visit
{
    /// <summary>The lobby has shown its notices.</summary>
    public bool Noticed;
}
