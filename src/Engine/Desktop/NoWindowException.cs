namespace Engine;

/// <summary>No window can be opened, for a reason that whoever runs the game can mend. The message says it in one line.</summary>
public sealed class NoWindowException(string message) : Exception(message);
