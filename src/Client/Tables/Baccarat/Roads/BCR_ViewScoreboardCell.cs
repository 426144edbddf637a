/*
 * Draws one cell of any road. The constructor chooses the shape and the parts by the road, and
 * SetData fills them, as often as needed, since the boards and the preview reuse their cells. The
 * static colours and letters serve the preview's captions as well.
 */
using System.Globalization;
using Result = Client.Tables.Baccarat.BCR_ScoreboardCellData.TYPE;
using Road = Client.Tables.Baccarat.BCR_ScoreboardData.TYPE;

namespace Client.Tables.Baccarat;

/// <summary>One cell of a road: a bead with its letter, a ring with the point, or the mark of a derived road.</summary>
public sealed class BCR_ViewScoreboardCell : Node
{
    public static readonly Color COLOR_PLAYER = Color.Hex("#4699FF"), COLOR_TIE = Color.Hex("#00B711"), COLOR_BANKER = Color.Hex("#FF3232");

    private readonly Road road;
    private readonly Sprite spr_circle;
    /// <summary>
    /// Null in the derived roads, as are the two pair marks. All three are made together, so
    /// SetData tests only this one.
    /// </summary>
    private readonly Label? tf;
    private readonly Sprite? spr_pp, spr_bp;

    /// <param name="size">The step of the road's grid.</param>
    public BCR_ViewScoreboardCell(Road road, float size)
    {
        Name = "cell";
        this.road = road;
        var shape = road switch { Road.bigRoad or Road.bigEyeBoy => "ring", Road.cockroachPig => "slash", _ => "disc" };
        spr_circle = Add(new Sprite("baccarat/road-" + shape) { Name = "spr", Size = new(size) });
        // Relies on the order of the enum, in which beadPlate and bigRoad come before the three
        // derived roads.
        if (road > Road.bigRoad) return;
        tf = Add(new Label { Name = road == Road.beadPlate ? "tf_type" : "tf_number", FontSize = size * 0.62f, Weight = Weight.ExtraBold });
        spr_bp = Add(new Sprite("baccarat/road-pair") { Name = "spr_bp", Size = new(size * 0.42f), Tint = COLOR_BANKER });
        spr_pp = Add(new Sprite("baccarat/road-pair") { Name = "spr_pp", Size = spr_bp.Size, Tint = COLOR_PLAYER });
        // The marks sit at opposite corners: with a size of 16 the banker's is at (-4.8, 4.8),
        // upper left, and the player's at (4.8, -4.8).
        spr_bp.Position = new(-size * 0.3f, size * 0.3f);
        spr_pp.Position = -spr_bp.Position;
    }

    public static Color GetColor(Result type) =>
        type switch { Result.player => COLOR_PLAYER, Result.tie => COLOR_TIE, Result.banker => COLOR_BANKER, _ => Color.White };

    public static string TypeToString(Result type) =>
        type switch { Result.player => "P", Result.tie => "T", Result.banker => "B", _ => "" };

    public void SetData(BCR_ScoreboardCellData cell)
    {
        // Must come first, because the number in the big road takes its colour from this tint. The
        // bead plate's letter is white on the tinted disc instead.
        spr_circle.Tint = GetColor(cell.type);
        if (tf == null) return;
        (tf.Text, tf.Color) = road == Road.beadPlate
            ? (TypeToString(cell.type), Color.White)
            : (cell.number.ToString(CultureInfo.InvariantCulture), spr_circle.Tint);
        spr_pp!.Active = cell.ppair;
        spr_bp!.Active = cell.bpair;
    }

    // The marks of pairs must be there when a hand brings the first one.
    protected override void OnCreate() => this.Prepare();
}
