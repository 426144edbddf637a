namespace Client.Tables;

/// <summary>Brings the pictures that all card tables share.</summary>
public sealed class TablesFeature : IFeature
{
    public void Join(App app) => TableRecipes.AddTo(app.Pictures);
}
