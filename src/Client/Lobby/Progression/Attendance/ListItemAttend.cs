using System.Globalization;
using System.Numerics;
using Client.Lobby.Girls;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>One day of the attendance calendar: its number, its reward, and a stamp once the player was there.</summary>
public sealed class ListItemAttend : Node
{
    /// <summary>After more days in a row than these, the coming rewards burn.</summary>
    public const int FEVER_CONTINUE = 5;

    public static readonly Vector2 Cell = new(100, 104);

    private const double StampDelay = 0.3;
    private const float PictureHeight = 64;

    private readonly Sprite plate = new("row") { Size = Cell };
    private readonly Sprite glow = new("glow:gold") { Name = "on", Size = Cell, Active = false };
    private readonly Label lbDay = new() { Name = "idx", FontSize = 14, Weight = Weight.Bold, Color = Ink.Second, Position = new(-35, 38) };
    private readonly Sprite objFever = new("icon/lightning") { Name = "Fever", Size = new(24, 24), Position = new(34, 33) };
    private readonly Sprite icon = new() { Name = "icon", Y = 8 };
    private readonly Label lbRwdAmount = new()
    {
        Name = "val", FontSize = 15, Weight = Weight.Bold, Y = -35, Size = new(Cell.X - 12, 24), Fit = true,
    };
    private readonly Sprite objCover = new("row") { Name = "cover", Size = Cell, Alpha = 0.6f };
    private readonly Sprite spr_cover = new("row") { Name = "spr", Size = Cell };
    private readonly Sprite objStemp = new("popup/stamp-check") { Name = "Stamp", Size = new(64, 64), Y = 6 };
    private readonly Emitter fx = new("common/sparkle")
    {
        Name = "fx",
        Life = (0.4f, 0.8f),
        Speed = (60, 190),
        Drag = 0.9f,
        StartScale = (0.15f, 0.4f),
        Additive = true,
        ScaleOverLife = Curve.Lines((0, 1), (1, 0)),
        Colors = [Ramp.Gold.Mid, Ramp.Jade.Tint],
    };

    private (int Days, string Reward, int AttendDay, int Fever) values = (0, "", 0, 0);

    public ListItemAttend()
    {
        Size = Cell;
        Node[] parts = [glow, plate, lbDay, objFever, icon, lbRwdAmount, objCover, objStemp, fx];
        foreach (var part in parts) Add(part);
        objCover.Add(spr_cover);
    }

    /// <summary>Runs when today's stamp has come down, with the place of the reward.</summary>
    public Action<Vector2>? Stamped { get; init; }

    /// <summary>Today's look: the glow and a stamp that has just come down.</summary>
    public bool IsSelected
    {
        set
        {
            glow.Active = value;
            spr_cover.Active = !value;
            objStemp.CancelTweens();
            objStemp.Scale = Vector2.One;
            objStemp.Alpha = 1;
            if (!value) return;
            objStemp.Scale = new(2.4f);
            objStemp.Alpha = 0;
            objStemp.FadeTo(1, 0.12);
            objStemp.ScaleTo(1, 0.26).With(Ease.OutBack).Then(() =>
            {
                fx.Burst(18);
                Stamped?.Invoke(icon.WorldPosition);
            });
            SoundManager.GetInstance().PlaySFX("Ui_Attendance");
        }
    }

    /// <param name="reward">Rewards joined by ","; the first is shown.</param>
    /// <param name="attendDay">The day of today.</param>
    public void Init(int days, string reward, int attendDay, int fever)
    {
        values = (days, reward, attendDay, fever);
        if (OnStage) Display();
    }

    protected override void OnShow() => Display();

    private void Display()
    {
        var (days, reward, attendDay, fever) = values;
        if (reward.Length == 0) return;
        StopRoutines();
        lbDay.Text = days.ToString(CultureInfo.InvariantCulture);
        var burns = fever > FEVER_CONTINUE && days >= attendDay;
        objFever.Active = burns;
        plate.Picture = burns ? "plate:orange" : days == attendDay ? "panel" : "row";
        lbDay.Color = burns ? Color.White : Ink.Second;
        objStemp.Active = objCover.Active = days < attendDay;
        IsSelected = false;
        ShowReward(reward.Split(',')[0]);
        if (days == attendDay)
            After(StampDelay, () =>
            {
                objStemp.Active = objCover.Active = true;
                IsSelected = true;
            });
    }

    private void ShowReward(string first)
    {
        icon.Picture = "";
        if (first.Split(':') is not [var type, var value]) return;
        var (id, time) = value.Split('*') is [var item, var days] ? (item, days) : (value, "");
        var tables = TableManager.GetInstance();
        (icon.Picture, var name) = type switch
        {
            Consts.ASSET_TYPE_CHIP or Consts.ASSET_TYPE_COIN or Consts.ASSET_TYPE_RUBY =>
                ($"attend/img_icon_{type.ToLowerInvariant()}3",
                    StringUtil.ParseMoney(long.TryParse(value, CultureInfo.InvariantCulture, out var amount) ? amount : 0, type)),
            Consts.PRD_CATEGORY_AVATAR => ("avatar/" + id, AvatarData.GetTableRow(id)?.NAME ?? ""),
            Consts.PRD_CATEGORY_GIRLCHAR => (CostumeOf(id), tables.TABLE_GIRL.Find(girl => girl.ID == id)?.NAME ?? ""),
            "CARD" => ("card/back", id),
            _ => ("", ""),
        };
        lbRwdAmount.Text = time.Length > 0 ? $"{name} {LocalizingManager.GetStr("shop_days", time)}" : name;
        icon.SetNaturalSize();
        icon.Size *= icon.Picture.StartsWith("attend/", StringComparison.Ordinal) ? 0.7f : PictureHeight / Math.Max(icon.Size.Y, 1);
    }

    // A girl is shown in her first costume.
    private static string CostumeOf(string girl) =>
        TableManager.GetInstance().TABLE_COSTUME_ITEM.Find(row => row.GIRLCHAR == girl) is { } costume
            ? AddressableManager.ToPicture(SlotCostume.GetFile(costume.ID))
            : "";
}
