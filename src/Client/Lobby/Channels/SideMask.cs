using System.Numerics;

namespace Client.Lobby;

/// <summary>A mist in the tab's colour, into which the row of cards runs at one of its ends.</summary>
public sealed class SideMask : Node
{
    public static readonly Vector2 Measure = new(30, 344);

    // By tab.
    private static readonly Color[] Tints = [Color.Hex("#0C0C34"), Color.Hex("#2A0B2B"), Color.Hex("#000000"), Color.Hex("#160630")];

    private readonly Sprite mist = new(Pictures.White)
    {
        Size = new(Measure.Y, Measure.X), Gradient = new(Color.White.WithAlpha(0.85f), Color.White.WithAlpha(0)),
    };

    public SideMask(bool atRight)
    {
        Name = "Fx_LobbySideMask";
        Size = Measure;
        Add(mist).Rotation = atRight ? -90 : 90;
    }

    /// <summary>Comes anew in a tab's colour.</summary>
    public void Show(UIChannel.ChannelTabType tab)
    {
        mist.CancelTweens();
        mist.Tint = Tints[(int)tab];
        mist.Alpha = 0;
        mist.FadeTo(1, 0.3);
    }
}
