using Client.Ui;

namespace Client.Lobby;

/// <summary>A button of the lobby with a badge that tells when something waits behind it.</summary>
/// <remarks>A kind of badge says what it watches and how it decides; it never remembers.</remarks>
public class BtnLobbyAlertBase : Button
{
    private readonly Func<bool>? check;
    private readonly Signal[] stores;

    /// <param name="picture">The button's own picture, if it has one.</param>
    /// <param name="check">Whether something waits.</param>
    /// <param name="stores">The signals after which that may have changed.</param>
    public BtnLobbyAlertBase(string picture = "", Func<bool>? check = null, params Signal[] stores)
        : base(picture)
    {
        this.check = check;
        this.stores = stores;
        Add(objAlert);
        objAlert.Active = false;
    }

    public Badge objAlert { get; } = new();

    /// <summary>Decides anew whether the badge is seen.</summary>
    public virtual void Display() => objAlert.Active = check?.Invoke() ?? false;

    /// <summary>Listens to the stores that decide; runs each time the button is shown.</summary>
    protected virtual void InitEvent()
    {
        foreach (var store in stores) Listen(store, Display);
    }

    /// <summary>What the badge does with a tap, beside where the button leads.</summary>
    protected virtual void OnClickBtn() { }

    protected override void OnShow()
    {
        InitEvent();
        Run(DisplayLater());
    }

    protected override void OnClick()
    {
        OnClickBtn();
        base.OnClick();
    }

    private IEnumerator<Wait> DisplayLater()
    {
        yield return Wait.EndOfFrame;
        Display();
    }
}
