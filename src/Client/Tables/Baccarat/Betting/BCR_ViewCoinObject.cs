using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>An amount as one stack of coins, the largest on top.</summary>
public sealed class BCR_ViewCoinObject : BaccaratView
{
    /// <summary>From one coin to the next, and how small stacks are on the felt.</summary>
    public const float Step = 4, OnFelt = 0.5f;

    private const int Most = 10;
    private const string MaxChip = "baccarat/chip-max";

    private readonly Sprite shadow = new("baccarat/chip-shadow") { Name = "shadow", Active = false };
    private readonly Label tf = new() { Name = "tf", FontSize = 26, Weight = Weight.Black, Size = new(56, 34), Fit = true, Y = 5 };
    private readonly List<Sprite> list_go = [];
    private List<int> list_index = [];

    public BCR_ViewCoinObject()
    {
        Name = "stack";
        Scale = new(OnFelt);
        Add(shadow);
    }

    /// <summary>The coins that stacks of this channel can show.</summary>
    public static IEnumerable<string> PicturesOfChannel => Enumerable.Range(0, Data.list_bet.Count + 1).Select(PictureOf);

    /// <summary>The amount that it stands for.</summary>
    public long Amount { get; private set; }

    /// <summary>It lies on the felt.</summary>
    public bool useShadow { get; init; }

    public int GetLenght() => Math.Min(list_index.Count, Most);

    /// <summary>Takes an amount without drawing it yet.</summary>
    public void SetData(long amount)
    {
        Amount = amount;
        list_index = amount > 0 ? Data.GetCoinSplit(amount) : [];
    }

    /// <summary>Lets the coins of an amount drop in.</summary>
    public void Init(long amount)
    {
        SetData(amount);
        Display(true);
    }

    /// <param name="isTween">The coins drop in one after the other.</param>
    public void Display(bool isTween)
    {
        var count = GetLenght();
        while (list_go.Count < count) list_go.Add(Add(new Sprite { Name = "chip" }));
        shadow.Active = useShadow && count > 0;
        foreach (var (place, chip) in list_go.Index())
        {
            chip.CancelTweens();
            chip.Active = count > place;
            chip.Y = Step * place;
            chip.Alpha = 1;
            if (!chip.Active) continue;
            chip.Picture = PictureOf(list_index[count - 1 - place]);
            if (!isTween) continue;
            chip.Y += 50;
            chip.Alpha = 0;
            chip.MoveYTo(Step * place, 0.25).With(Ease.OutBounce).Delay(0.02 * place);
            chip.FadeTo(1, 0.1).Delay(0.02 * place);
        }
        if (count == 0) return;
        list_go[count - 1].Add(tf);
        var top = Data.list_bet.ElementAtOrDefault(list_index[0]);
        (tf.Text, tf.Color) = top.Value > 0 ? (top.Text, Ramp.All[CoinLook.Of(top.Value)].Ink) : ("MAX", Ramp.Gold.Tint);
    }

    private static string PictureOf(int index) =>
        index < Data.list_bet.Count ? "baccarat/chip-" + CoinLook.Of(Data.list_bet[index].Value) : MaxChip;
}
