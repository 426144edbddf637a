using System.Numerics;

namespace Client;

/// <summary>The plain night sky behind screens that come and go, larger than any window.</summary>
public sealed class Night : Sprite
{
    public Night()
        : base(Pictures.White)
    {
        Name = "night";
        Size = new Vector2(Stage.MaxWidth, Stage.Height) + new Vector2(8);
        Gradient = new(Color.Hex("#1B2266"), Color.Hex("#0A0B33"));
    }
}
