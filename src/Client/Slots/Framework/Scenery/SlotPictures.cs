namespace Client.Slots;

/// <summary>Lets pictures arrive before they are seen.</summary>
public static class SlotPictures
{
    private const double Patience = 0.4;

    /// <summary>Opens a show once it can be seen whole; longer than a moment it keeps nobody waiting.</summary>
    public static IEnumerator<Wait> OpenWhole(this Figure show)
    {
        show.Alpha = 0;
        yield return Wait.For(show.Arrival(Patience));
        show.Alpha = 1;
        show.Play("open").Then("hold");
    }

    /// <summary>Brings every picture of some figures before they are shown.</summary>
    public static void PrepareFigures(this Pictures pictures, params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
            foreach (var layer in pictures.Figure(name)?.Layers ?? [])
                if (layer.Picture.Length > 0) pictures.Prepare(layer.Picture);
    }
}
