using System.Numerics;
using Client.Ui;

namespace Client.Tables;

/// <summary>Pushes the pot over the table to those who won it.</summary>
[Popup("pop_resultChips")]
public sealed class PopResultChips : PopupBase
{
    private const double FlyTime = 1, FadeTime = 0.5;

    public PopResultChips()
        : base(darkens: false)
    {
        Grows = false;
        Deaf = true;
    }

    /// <summary>What goes to each seat: all to a single winner; several share as the server says, or evenly when it says nothing.</summary>
    public static Dictionary<int, long> Share(GS2C_NOTI_GAME_END resp)
    {
        var won = new Dictionary<int, long>();
        foreach (var player in resp.PlayerInfos.Where(player => resp.Winners.Contains(player.PlayerId) && player.TableIdx >= 0))
            if (PlayerInfoManager.GetInstance().GetIdToIndex(player.PlayerId) is >= 0 and var seat) won[seat] = player.ResultMoney;
        if (won.Count == 1 || won.Values.Sum() == 0)
            foreach (var seat in won.Keys) won[seat] = resp.PotMoney / won.Count;
        return won;
    }

    /// <param name="pot">Where the pot lies.</param>
    /// <param name="goal">Where chips go for a screen seat, on the plane.</param>
    public static void Create(GS2C_NOTI_GAME_END resp, ViewChips pot, Func<int, Vector2> goal) =>
        PopupManager.GetInstance().Open<PopResultChips>().Init(Share(resp), pot, goal);

    public static void Reset() => PopupManager.GetInstance().Close<PopResultChips>();

    protected override void OnHide()
    {
        base.OnHide();
        Body.Clear();
    }

    private void Init(Dictionary<int, long> dic_money, ViewChips pot, Func<int, Vector2> goal)
    {
        Body.Clear();
        foreach (var (seat, money) in dic_money)
        {
            var chips = Body.Add(new ViewChips { Position = Body.ToLocal(pot.WorldPosition), Scale = pot.Scale });
            var target = Body.ToLocal(goal(seat));
            chips.Init(money);
            chips.Scatter(target - chips.Position);
            chips.ScaleTo(0.7f * pot.Scale.X, FlyTime).With(Ease.InCubic);
            chips.MoveTo(target, FlyTime).With(Ease.InOutCubic).Then(() => chips.FadeTo(0, FadeTime).Then(Close));
        }
        SoundManager.GetInstance().PlaySFXAddressable("Chip_Move_Normal");
    }
}
