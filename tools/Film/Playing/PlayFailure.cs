namespace Work.Playing;

/// <summary>A played game did not do what its test or film wanted.</summary>
public sealed class PlayFailure(string message, Exception? cause = null) : Exception(message, cause);
