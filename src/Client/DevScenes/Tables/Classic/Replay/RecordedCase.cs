namespace Client.DevScenes.Tables.Classic;

/// <summary>One message of a recording.</summary>
/// <param name="Id">The id under which it came.</param>
/// <param name="Base64">Its deciphered body, without the frame's header.</param>
public sealed record RecordedEntry(MessageId Id, string Base64);

/// <summary>A stretch of a table as one player heard it, for the replay scenes.</summary>
/// <param name="Name">The name of the case among those of its game.</param>
/// <param name="Game">Seven-card poker or Baduki.</param>
/// <param name="User">The id of the player who listens.</param>
/// <param name="Script">What happens, in the words of <see cref="TableStory"/>.</param>
public sealed record RecordedCase(string Name, GameType Game, string User, string Script)
{
    /// <summary>The messages in their order, as they come over the line; an empty entry is a pause.</summary>
    public List<RecordedEntry?> Entries() =>
    [
        .. TableStory.Tell(Game, User, Script).Select(message =>
            message == null ? null : new RecordedEntry(message.Id, Convert.ToBase64String(MessageCodec.Encode(message)))),
    ];
}
