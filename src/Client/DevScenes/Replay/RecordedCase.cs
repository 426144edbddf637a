namespace Client.DevScenes;

/// <summary>A stretch of a table as one player heard it, for the replay scenes.</summary>
/// <param name="Name">The name of the case among those of its game.</param>
/// <param name="Game">Seven-card poker or Baduki.</param>
/// <param name="User">The id of the player who listens.</param>
/// <param name="Script">What happens, in the words of <see cref="TableStory"/>.</param>
public sealed record RecordedCase(string Name, GameType Game, string User, string Script)
{
    /// <summary>The messages in their order; an empty entry is a pause.</summary>
    public List<SocketMessage?> Messages() => TableStory.Tell(Game, User, Script);
}
