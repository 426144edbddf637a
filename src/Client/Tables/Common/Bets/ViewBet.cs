using System.Numerics;

namespace Client.Tables;

/// <summary>The last bet of a seat, as a mark beside its cards: what it was and how much.</summary>
public sealed class ViewBet : Node
{
    private const float Gap = 8;
    private const double OpenTime = 0.25, CloseTime = 0.18;

    private static readonly Vector2 Halo = new(8);

    private readonly float height;
    private readonly Sprite bg, fx;
    private readonly Label tf = new() { Name = "tf", Weight = Weight.ExtraBold, Pivot = new(0, 0.5f) };
    private readonly Label tf_money = new() { Name = "tf_betting", FontSize = 14, Weight = Weight.Bold, Pivot = new(0, 0.5f) };

    /// <param name="height">Of the mark; its texts follow.</param>
    public ViewBet(float height = 30)
    {
        this.height = height;
        Name = "viewBet";
        Active = false;
        tf.FontSize = MathF.Round(0.63f * height);
        // Stretched to each amount, so that every mark is there before the first bet.
        var narrowest = new Vector2(2 * height, height);
        bg = new() { Name = "bg", Size = narrowest, Border = new(height / 2, height / 2, 0, 0) };
        fx = new("glow:gold") { Name = "fx", Size = narrowest + Halo, Border = new(height / 2, height / 2, 0, 0), Active = false };
        foreach (var look in BetLook.All.Values) App.Pictures.Find(Mark(look), narrowest).Prepare();
        Children.Add([fx, bg, tf, tf_money]);
    }

    /// <summary>What it shows, or showed last.</summary>
    public BettingType bettingType { get; private set; }

    public bool isOpen { get; private set; }

    /// <summary>What was put in; nothing for an empty text.</summary>
    public string Money
    {
        get => tf_money.Text;
        set
        {
            tf_money.Text = value;
            Lay();
        }
    }

    /// <summary>A bet is made.</summary>
    public void Set(BettingType type)
    {
        Write(type);
        Scale = new(0.5f);
        Alpha = 0;
        ScaleTo(1, OpenTime).With(Ease.OutBack);
        FadeTo(1, OpenTime / 2);
        fx.CancelTweens();
        fx.Active = BetLook.All.ContainsKey(type);
        fx.Alpha = BetLook.Of(type).Strong ? 1 : 0.45f;
        fx.FadeTo(0, BetLook.Of(type).Strong ? 1 : 0.5).With(Ease.InQuad).Then(() => fx.Active = false);
    }

    /// <summary>Shows a bet that was made before the player came.</summary>
    public void SetOff(BettingType type)
    {
        Write(type);
        Scale = Vector2.One;
        Alpha = 0.75f;
    }

    public void Close()
    {
        if (!isOpen) return;
        isOpen = false;
        CancelTweens();
        FadeTo(0, CloseTime).Then(Reset);
    }

    public void Reset()
    {
        isOpen = false;
        CancelTweens();
        Active = false;
        tf_money.Text = "";
    }

    private void Write(BettingType type)
    {
        bettingType = type;
        CancelTweens();
        var look = BetLook.Of(type);
        bg.Picture = Mark(look);
        tf.Text = type switch { BettingType.SmallBlind => "SB", BettingType.BigBlind => "BB", _ => BetLook.ToText(type) };
        tf.Gradient = look.Gradient;
        isOpen = Active = true;
        Lay();
    }

    private static string Mark(BetLook look) => KnownName.Of($"bet-mark:{look.Key}");

    private void Lay()
    {
        var printed = tf.PrintedSize.X + (Money.Length > 0 ? Gap + tf_money.PrintedSize.X : 0);
        Size = bg.Size = new(Math.Max(printed + 0.75f * height, height), height);
        fx.Size = Size + Halo;
        tf.X = -printed / 2;
        tf_money.X = printed / 2 - tf_money.PrintedSize.X;
    }
}
