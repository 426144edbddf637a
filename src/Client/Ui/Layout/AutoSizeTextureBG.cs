namespace Client.Ui;

/// <summary>A picture scaled until it covers the whole plane.</summary>
public sealed class AutoSizeTextureBG : Sprite
{
    public AutoSizeTextureBG(string picture)
        : base(picture)
    {
        Listen(App.Stage.Resized, Cover);
        Cover();
    }

    protected override void OnShow() => Cover();

    private void Cover() => Scale = new(Math.Max(App.Stage.Width / NaturalSize.X, Stage.Height / NaturalSize.Y));
}
