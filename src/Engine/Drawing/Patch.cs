namespace Engine;

/// <summary>Where a picture lies on a page.</summary>
/// <param name="Box">
/// What it covers in units, counted from the picture's lower left corner; shadows reach beyond the picture's size.
/// </param>
/// <param name="Source">Its place on the page, 0 to 1, y down.</param>
/// <param name="Density">Pixels for one unit.</param>
internal readonly record struct Patch(Page Page, Box Box, Box Source, float Density)
{
    /// <summary>Pixels around each picture on a page: one more of its own edge, one empty.</summary>
    public const int Ring = 2;
}
