namespace Server;

/// <summary>The server cannot start, for a reason that whoever runs it can mend. The message says it in one line.</summary>
public sealed class StartException(string message, Exception? cause = null) : Exception(message, cause);
