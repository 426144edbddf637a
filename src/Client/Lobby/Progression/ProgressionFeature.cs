namespace Client.Lobby.Progression;

/// <summary>Brings the pictures of events, missions and the profile.</summary>
public sealed class ProgressionFeature : IFeature
{
    public void Join(App app) => ProgressionRecipes.AddTo(app.Pictures);
}
