using System.Globalization;
using Client.Net;

namespace Client.DevScenes.Tables;

/// <summary>The overlay of a table that plays itself: how long the last heartbeat took, and the switch of automatic play.</summary>
public abstract class AIPlay : Node
{
    private readonly Label _lblPing = new() { Name = "lbPing", Text = "0", FontSize = 14, Y = 30 };
    private readonly Button btnAuto;
    private double? _pingTime;
    private float _delayTime;

    protected AIPlay()
    {
        Name = "AIPlay";
        Order = 20_000;
        Y = 172;
        btnAuto = new("button:navy", "") { Name = "btnAuto", Size = new(124, 36), Clicked = OnAuto, Label = { FontSize = 15 } };
        Children.Add([_lblPing, btnAuto]);
        ShowAuto();
        var line = GameServerIO.GetInstance();
        Listen(line.OnSendPIng, SendPing);
        Listen(line.OnReceivePIng, ResultPing);
    }

    /// <summary>Automatic play is on; that holds from table to table.</summary>
    public static bool auto { get => App.Current.Service<Switch>().On; private set => App.Current.Service<Switch>().On = value; }

    /// <summary>Seconds of play since the last press that counts.</summary>
    protected float clickTime { get; set; }

    protected bool MayPress => clickTime > 1;

    public void OnAuto()
    {
        auto = !auto;
        ShowAuto();
    }

    /// <summary>One look at the table, while automatic play is on.</summary>
    protected abstract void AutoPlay();

    /// <summary>Presses a control that is there to be pressed, and begins the pause anew.</summary>
    protected void PressOnce(Node control, bool offered)
    {
        if (!offered || !MayPress) return;
        control.PressAndRelease();
        clickTime = 0;
    }

    protected override void OnFrame()
    {
        PingUpdate();
        if (!auto) return;
        AutoPlay();
        clickTime += App.Clock.Delta;
    }

    private void ShowAuto() => btnAuto.Label.Text = $"AUTO {auto}";

    private void SendPing() => _pingTime = App.Clock.RealTime;

    private void ResultPing(string? id)
    {
        if (!string.IsNullOrEmpty(id) && id != WebServerData.GetInstance().authData.userId) return;
        // A server close by answers before the next frame has counted anything.
        PingUpdate();
        _pingTime = null;
    }

    // It counts up while a heartbeat is unanswered, and then keeps what it took.
    private void PingUpdate()
    {
        if (_pingTime is not { } sent) return;
        _delayTime = (float)(App.Clock.RealTime - sent);
        _lblPing.Text = _delayTime.ToString("G7", CultureInfo.InvariantCulture);
    }

    private sealed class Switch
    {
        public bool On { get; set; }
    }
}
