namespace Client.Ui;

/// <summary>What comes where something was pressed just now must not take the second press of a double click.</summary>
public static class SecondPress
{
    private const double Span = 0.4;

    /// <summary>Takes no press for a moment.</summary>
    public static void IgnoreSecondPress(this Node node) => node.Run(Rest(node));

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
