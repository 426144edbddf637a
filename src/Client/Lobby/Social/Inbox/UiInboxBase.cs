using System.Numerics;

namespace Client.Lobby.Social;

/// <summary>What one tab of the inbox shows. A kind of tab fills itself in <see cref="GetDatas"/>.</summary>
public abstract class UiInboxBase(UiInboxBase.E_STATE eState) : Node
{
    public enum E_STATE { MAIL, AVATAR, NOTICE, MEMBERSHIP }

    /// <summary>The room of a tab below the row of tabs.</summary>
    public static readonly Vector2 Room = new(1104, 452);

    public E_STATE eState { get; } = eState;

    /// <summary>Shows what there is; runs at the end of the frame in which the tab is shown.</summary>
    protected abstract void GetDatas();

    protected override void OnShow() => Run(GetDatasLater());

    private IEnumerator<Wait> GetDatasLater()
    {
        yield return Wait.EndOfFrame;
        GetDatas();
    }
}
