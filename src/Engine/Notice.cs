namespace Engine;

/// <summary>What the desktop shows to a player while the game is not in front.</summary>
/// <param name="Sender">The game's name.</param>
/// <param name="Channel">Its kind, by which a desktop may sort it.</param>
/// <param name="Icon">The path of a picture, or nothing.</param>
public sealed record Notice(string Sender, string Title, string Text, string Channel, string Icon);
