namespace Client;

/// <summary>How a feature makes itself known to the ground, which names none: it is found by its class and joins every game once.</summary>
public interface IFeature
{
    /// <summary>Adds its pictures of code, and listens to what concerns it.</summary>
    void Join(App app);
}
