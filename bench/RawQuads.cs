/*
 * Copies the vertices and batches of the window's painter when constructed, so the frame to be
 * compared must have been drawn before. Frame can then send that same picture again and again.
 */
using Engine;
using Raylib_cs;

namespace Bench;

/// <summary>Sends the quads of one frame by Raylib's own calls, as a program without an engine would.</summary>
internal sealed class RawQuads(Window window)
{
    private readonly Vertex[] vertices = window.Painter.Vertices.ToArray();
    private readonly Batch[] batches = [.. window.Painter.Batches];
    private readonly float unit = window.Painter.PixelsPerUnit;

    public void Frame()
    {
        Rlgl.ClearColor(0, 0, 0, 255);
        Rlgl.ClearScreenBuffers();
        Rlgl.MatrixMode(MatrixMode.Projection);
        Rlgl.LoadIdentity();
        Rlgl.Ortho(-Tour.Width / 2, Tour.Width / 2, -Tour.Height / 2, Tour.Height / 2, 0, 1);
        Rlgl.MatrixMode(MatrixMode.ModelView);
        Rlgl.DisableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        foreach (var batch in batches)
        {
            Rlgl.SetTexture(batch.Page.Id);
            Rlgl.Begin(DrawMode.Quads);
            // Four vertices make a quad: a batch of 2 quads that starts at quad 10 covers vertices
            // 40 to 47.
            for (var i = batch.FirstQuad * 4; i < (batch.FirstQuad + batch.Quads) * 4; i++)
            {
                ref var vertex = ref vertices[i];
                // The colour is packed with red in the lowest byte and alpha in the highest.
                Rlgl.Color4ub((byte)vertex.Color, (byte)(vertex.Color >> 8), (byte)(vertex.Color >> 16), (byte)(vertex.Color >> 24));
                Rlgl.TexCoord2f(vertex.U, vertex.V);
                Rlgl.Vertex2f(vertex.X * unit, vertex.Y * unit);
            }
            Rlgl.End();
        }
        Rlgl.SetTexture(0);
        // Rlgl gathers vertices until its batch is drawn; without this call, some could still be
        // waiting when the buffers are swapped.
        Rlgl.DrawRenderBatchActive();
        window.Swap();
    }
}
