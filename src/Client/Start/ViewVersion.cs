/*
 * Builds its text once, in the constructor, from the short version string.
 */
namespace Client.Start;

/// <summary>Shows the game's version.</summary>
public sealed class ViewVersion : Label
{
    public ViewVersion()
    {
        Text = $"Ver {StringUtil.GetShortVersion()} ";
        FontSize = 13;
        Color = Color.Hex("#93A0DC");
    }
}
