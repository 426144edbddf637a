using Engine;

namespace Work.Playing;

/// <summary>The machine of a played game: it opens no browser, and has a network unless the line is cut.</summary>
internal sealed class PlayedPlatform(TestLine line) : Platform
{
    public override Network Network => line.Cut ? Network.None : Network.Local;

    public override bool Open(string address)
    {
        App.Current.Log.Warn($"The browser would open {address.Split('?')[0]}");
        return true;
    }
}
