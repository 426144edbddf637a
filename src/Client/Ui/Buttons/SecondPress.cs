namespace Client.Ui;

/// <summary>What comes where something was pressed just now must not take the second press of a double click.</summary>
public static class SecondPress
{
    private const double Span = 0.4;
    private const float GuardSize = 48;

    /// <summary>Takes no press for a moment.</summary>
    public static void IgnoreSecondPress(this Node node) => node.Run(Rest(node));

    /// <summary>Something was closed by a press: whatever lies below it there takes no press for a moment.</summary>
    /// <param name="above">Lies over all that could take it.</param>
    public static void GuardSecondPress(this Node above)
    {
        var guard = above.Add(new Node("guard")
        {
            Size = new(GuardSize), Position = above.ToLocal(above.App.Pointer.Position), Touchable = true,
        });
        guard.Run(Stay(guard));
    }

    private static IEnumerator<Wait> Stay(Node guard)
    {
        try
        {
            yield return Wait.Seconds(Span);
        }
        finally
        {
            guard.Destroy();
        }
    }

    private static IEnumerator<Wait> Rest(Node node)
    {
        try
        {
            node.Touchable = false;
            yield return Wait.Seconds(Span);
        }
        finally
        {
            node.Touchable = true;
        }
    }
}
