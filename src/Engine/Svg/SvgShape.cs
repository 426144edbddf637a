using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>An element ready to be drawn: an outline, a photo or a group, with what cuts, blurs and fades it.</summary>
internal sealed class SvgShape
{
    public static readonly Box Nowhere = new(new(float.MaxValue), new(float.MinValue));

    public Matrix3x2 Transform { get; set; } = Matrix3x2.Identity;
    public List<SvgShape>? Children { get; set; }
    public SKPath? Outline { get; set; }
    public SKImage? Photo { get; set; }
    public SvgStyle Style { get; set; }
    public SKShader? FillShader { get; set; }
    public SKShader? StrokeShader { get; set; }
    public SKPath? Clip { get; set; }
    public SvgShape? Mask { get; set; }
    public float Opacity { get; set; } = 1;

    /// <summary>The blur's standard deviation in its own units.</summary>
    public Vector2 Blur { get; set; }

    /// <summary>The box of its outlines alone, in its own units.</summary>
    public Box Geometry { get; set; } = Nowhere;

    /// <summary>The box beyond which it leaves no mark, in its own units.</summary>
    public Box Reach { get; set; } = Nowhere;

    // Whatever is a single stroke of the brush can be faded without a layer.
    private bool IsOneStroke => Blur == default && Mask == null
        && (Children is [var only] ? only.IsOneStroke : Outline != null && (Style.Fill.IsNone || Style.Stroke.IsNone));

    public static SKRect Rect(Box box) => new(box.Low.X, box.Low.Y, box.High.X, box.High.Y);

    public static SKMatrix Matrix(Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);

    /// <param name="canvas">Takes it.</param>
    /// <param name="brush">Is set anew for each stroke.</param>
    /// <param name="alpha">What the groups around it have left to it of their fading.</param>
    public void Draw(SKCanvas canvas, SKPaint brush, float alpha = 1)
    {
        alpha *= Opacity;
        if (Transform.IsIdentity && Clip == null && Outline != null && IsOneStroke)
        {
            DrawContent(canvas, brush, alpha);
            return;
        }
        var saved = canvas.Save();
        if (!Transform.IsIdentity) canvas.Concat(Matrix(Transform));
        if (!canvas.QuickReject(Rect(Reach)))
        {
            if (Clip != null) canvas.ClipPath(Clip, antialias: true);
            if (Mask != null || Blur == default && alpha < 1 && !IsOneStroke)
            {
                using var fading = new SKPaint { ColorF = new(0, 0, 0, alpha) };
                canvas.SaveLayer(Rect(Reach), fading);
                alpha = 1;
            }
            if (Blur == default) DrawContent(canvas, brush, alpha);
            else DrawBlurred(canvas, brush, alpha);
            if (Mask != null) DrawMask(canvas, brush);
        }
        canvas.RestoreToCount(saved);
    }

    private void DrawBlurred(SKCanvas canvas, SKPaint brush, float alpha)
    {
        using var blur = SKImageFilter.CreateBlur(Blur.X, Blur.Y);
        using var layer = new SKPaint { ImageFilter = blur, ColorF = new(0, 0, 0, alpha) };
        canvas.ClipRect(Rect(Reach));
        var saved = canvas.SaveLayer(Rect(Reach), layer);
        DrawContent(canvas, brush, 1);
        canvas.RestoreToCount(saved);
    }

    private void DrawMask(SKCanvas canvas, SKPaint brush)
    {
        using var brightness = SKColorFilter.CreateLumaColor();
        using var cutting = new SKPaint { BlendMode = SKBlendMode.DstIn, ColorFilter = brightness };
        canvas.SaveLayer(cutting);
        Mask!.Draw(canvas, brush);
    }

    private void DrawContent(SKCanvas canvas, SKPaint brush, float alpha)
    {
        if (Children != null)
            foreach (var child in Children) child.Draw(canvas, brush, alpha);
        if (Photo != null) canvas.DrawImage(Photo, Rect(Geometry), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        if (Outline == null) return;
        var style = Style;
        if (!style.Fill.IsNone)
        {
            brush.Style = SKPaintStyle.Fill;
            brush.Color = style.Fill.Faded(style.FillOpacity * alpha);
            brush.Shader = FillShader;
            canvas.DrawPath(Outline, brush);
        }
        if (style.Stroke.IsNone || style.StrokeWidth <= 0) return;
        brush.Style = SKPaintStyle.Stroke;
        brush.Color = style.Stroke.Faded(style.StrokeOpacity * alpha);
        brush.Shader = StrokeShader;
        brush.StrokeWidth = style.StrokeWidth;
        brush.StrokeCap = style.Cap;
        brush.StrokeJoin = style.Join;
        using var dashes = style.Dashes is { } lengths ? SKPathEffect.CreateDash([.. lengths, .. lengths], style.DashOffset) : null;
        brush.PathEffect = dashes;
        canvas.DrawPath(Outline, brush);
        brush.PathEffect = null;
    }
}
