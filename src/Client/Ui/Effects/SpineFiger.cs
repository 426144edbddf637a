namespace Client.Ui;

/// <summary>A figure that enters with its clip "start" whenever it is shown, and then idles.</summary>
public sealed class SpineFiger : Node
{
    private readonly Figure figure;

    public SpineFiger(string name) => figure = Add(new Figure(name));

    /// <summary>Takes its leave.</summary>
    public void End() => figure.Play("end");

    protected override void OnShow() => figure.Play("start").Then("idle");
}
