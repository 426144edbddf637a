using System.Numerics;
using Client.Net;

namespace Client.Tables;

/// <summary>A large card to choose from. A chosen one rises and darkens under its mark.</summary>
public sealed class BigCard : Node
{
    /// <summary>How far a chosen card rises.</summary>
    public const float MOVE = 20;

    public static readonly Vector2 CardSize = new(132, 184.8f);

    private readonly Node go = new("go");
    private readonly Sprite spr = new() { Name = "spr", Size = CardSize };
    private readonly Node dark = new("dark") { Active = false };
    private CardType _type;
    private bool isSelect;

    /// <param name="mark">What is written on it while it is chosen.</param>
    public BigCard(string mark)
    {
        Size = CardSize;
        Add(go);
        go.Add(new Sprite("card/shadow") { Size = CardSize * new Vector2(1.2f, 1.143f) });
        go.Add(spr);
        go.Add(dark);
        dark.Add(new Sprite("card/blank") { Size = CardSize, Fill = Fill.Black, Alpha = 0.5f });
        dark.Add(new Sprite("bar:ruby") { Size = new(96, 34) });
        dark.Add(new Label(mark) { FontSize = 18, Weight = Weight.ExtraBold });
        Clicked = AIOnClick;
        TakesSecondPress = false;
        YieldsToPanels = true;
    }

    /// <summary>It was chosen or put back by a press.</summary>
    public Action<BigCard>? OnSelect { get; set; }

    public CardType type
    {
        get => _type;
        set
        {
            _type = value;
            spr.Picture = CardObject.Picture(value);
        }
    }

    public bool IsSelect
    {
        get => isSelect;
        set
        {
            if (isSelect == value) return;
            isSelect = value;
            dark.Active = value;
            go.MoveYTo(value ? MOVE : 0, 0.25).With(Ease.OutExpo);
        }
    }

    /// <summary>Does what a press does.</summary>
    public void AIOnClick()
    {
        IsSelect = !IsSelect;
        OnSelect?.Invoke(this);
        // Hold'em sounds when the server has taken the card.
        if (GameServerData.GetInstance().game_type == GameType.Holdem) return;
        SoundManager.GetInstance().PlaySFXAddressable("INGAME_BIGCARD_SELECT");
    }

    protected override void OnShow()
    {
        go.CancelTweens();
        isSelect = false;
        dark.Active = false;
        go.Y = 0;
    }
}
