namespace Client.Ui;

/// <summary>Restarts effects when a figure tells an event of its clips.</summary>
public sealed class SpineEventFx : Node
{
    public SpineEventFx(Figure figure, params (string eventName, Node fx)[] list)
    {
        foreach (var (_, fx) in list) fx.Active = false;
        Listen(figure.Happened, name =>
        {
            foreach (var (eventName, fx) in list)
            {
                if (eventName != name) continue;
                fx.Active = false;
                fx.Active = true;
            }
        });
    }
}
