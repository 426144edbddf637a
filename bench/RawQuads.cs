using Engine;
using Raylib_cs;

namespace Bench;

/// <summary>Sends the quads of one frame by Raylib's own calls, as a program without an engine would.</summary>
internal sealed class RawQuads(Painter painter)
{
    private readonly Vertex[] vertices = painter.Vertices.ToArray();
    private readonly Batch[] batches = [.. painter.Batches];
    private readonly float unit = painter.PixelsPerUnit;

    public void Frame()
    {
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        Rlgl.DisableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        float width = Raylib.GetScreenWidth() / 2f, height = Raylib.GetScreenHeight() / 2f;
        foreach (var batch in batches)
        {
            Rlgl.SetTexture(batch.Page.Id);
            Rlgl.Begin(DrawMode.Quads);
            for (var i = batch.FirstQuad * 4; i < (batch.FirstQuad + batch.Quads) * 4; i++)
            {
                ref var vertex = ref vertices[i];
                Rlgl.Color4ub((byte)vertex.Color, (byte)(vertex.Color >> 8), (byte)(vertex.Color >> 16), (byte)(vertex.Color >> 24));
                Rlgl.TexCoord2f(vertex.U, vertex.V);
                Rlgl.Vertex2f(width + vertex.X * unit, height - vertex.Y * unit);
            }
            Rlgl.End();
        }
        Rlgl.SetTexture(0);
        Raylib.EndDrawing();
    }
}
