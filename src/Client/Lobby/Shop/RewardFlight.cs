using System.Numerics;
using Client.Net;

namespace Client.Lobby.Shop;

/// <summary>Rewards that fly to the player's money, piece by piece; the money is counted up when they arrive.</summary>
public sealed class RewardFlight : Node
{
    private const int Pieces = 9;
    private const double Length = 0.6, Step = 0.04, Burst = 0.22;

    private RewardFlight()
    {
        Name = "rewardFlight";
        Deaf = true;
    }

    /// <summary>Lets a reward fly once the request that was just made for it is answered.</summary>
    public static void OnReply<T>(RequestObject<T> request, string goods, Vector2 from) where T : WebReply =>
        request.OnComplete += _ => Start([goods], from);

    /// <summary>Lets what was given fly from a point of the plane: what is shown follows as it lands.</summary>
    public static void Start(List<string> goods, Vector2 from)
    {
        var flight = App.Current.Overlay.Add(new RewardFlight());
        var money = MoneyOnTheWay.GetInstance().Hold(flight, goods);
        var kinds = goods.SelectMany(Ware.Read).Select(ware => ware.Type).Distinct().ToList();
        double end = 0;
        foreach (var kind in kinds)
            if (WellOf(kind) is { } well) end = Math.Max(end, flight.Fly(Ware.IconOf(kind), from, well));
        flight.Animate(end, _ => { }).Then(() => flight.Arrive(money));
        if (end > 0) SoundManager.GetInstance().PlaySFX("Ui_Reward");
    }

    private static ViewMoney? WellOf(string kind) =>
        App.Current.Scenes.Active?.All<ViewMoney>().FirstOrDefault(well => well.OnStage && well.Takes(kind));

    private double Fly(string picture, Vector2 from, ViewMoney well)
    {
        var to = well.ToWorld(new(13 - well.Width / 2, 0));
        for (var i = 0; i < Pieces; i++)
        {
            var turn = MathF.Tau * i / Pieces + App.Random.NextSingle() * 0.5f;
            var spread = from + new Vector2(MathF.Cos(turn), MathF.Sin(turn)) * (40 + 45 * App.Random.NextSingle());
            var piece = Add(new Sprite(picture) { Size = new(38, 38), Position = from, Scale = new(0.3f) });
            piece.ScaleTo(1, Burst).With(Ease.OutBack);
            piece.MoveTo(spread, Burst).With(Ease.OutQuad).Then(() =>
                piece.MoveAlong(MotionPath.Bezier(spread, spread + new Vector2(0, -60), to + new Vector2(-120, -90), to), Length)
                    .Delay(i * Step).With(Ease.InOutQuad).Then(() =>
                {
                    piece.Destroy();
                    Bump(well);
                }));
        }
        return Burst + Length;
    }

    private static void Bump(ViewMoney well)
    {
        if (!well.OnStage) return;
        well.Scale = new(1.08f);
        well.ScaleTo(1, 0.12).With(Ease.OutQuad);
    }

    private void Arrive(Routine money)
    {
        money.Stop();
        // The last pieces are still on their way.
        Animate(Pieces * Step + 0.1, _ => { }).Then(Destroy);
    }
}
