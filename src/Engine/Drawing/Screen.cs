/*
 * Uploads the painter's vertices in chunks and draws them as indexed triangles through raylib's
 * low-level layer. The constructor fills each vertex array with the same index list, since a
 * quad's corner pattern does not change; only vertices are sent later. Draw walks the batches in
 * order and calls Send on reaching a quad that is not uploaded yet. Send leaves its vertex array
 * bound, and the draw calls after it rely on that. An open graphics context must exist before
 * construction.
 */
using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>Sends collected quads to the graphics card: one buffer, one shader, one call for each run of a page.</summary>
internal sealed unsafe class Screen
{
    /// <summary>
    /// Four vertices a quad make 65536, so the highest index, 65535, just fits a ushort; a larger
    /// buffer needs wider indices.
    /// </summary>
    private const int QuadsInBuffer = 16384;

    // The card may still read the buffers of the last frames.
    private const int Buffers = 3;

    private const string VertexShader = """
        #version 330
        layout(location = 0) in vec2 place;
        layout(location = 1) in vec2 source;
        layout(location = 2) in vec4 color;
        uniform vec2 plane;
        noperspective out vec2 at;
        noperspective out vec4 tint;
        void main()
        {
            at = source;
            tint = color;
            gl_Position = vec4(place * plane, 0.0, 1.0);
        }
        """;

    /// <summary>
    /// Shader() puts the version line in front, as it must come before the definition. Under PLAIN
    /// an x from 1.5 up marks plain colour: 2.25 reads the page at 0.25 and keeps only its alpha,
    /// times the tint.
    /// </summary>
    private const string FragmentShader = """
        noperspective in vec2 at;
        noperspective in vec4 tint;
        uniform sampler2D page;
        out vec4 result;
        void main()
        {
        #ifdef PLAIN
            float plain = step(1.5, at.x);
            vec4 color = texture(page, vec2(at.x - 2.0 * plain, at.y));
            result = mix(color, color.aaaa, plain) * tint;
        #else
            result = texture(page, at) * tint;
        #endif
        }
        """;

    // Few frames have a shape in plain colour; the others need not look for it in every pixel.
    private readonly (uint Id, int Plane) usual = Shader(""), withPlain = Shader("#define PLAIN");
    private readonly (uint Array, uint Vertices)[] buffers = new (uint, uint)[Buffers];
    private int next;

    public Screen()
    {
        var corners = new ushort[QuadsInBuffer * 6];
        // Two triangles share the diagonal 0-2: quad 1 gets the indices 4, 5, 6, 4, 6, 7.
        for (var i = 0; i < QuadsInBuffer; i++)
            for (var j = 0; j < 6; j++) corners[i * 6 + j] = (ushort)(i * 4 + "012023"[j] - '0');
        for (var i = 0; i < Buffers; i++)
        {
            var array = Rlgl.LoadVertexArray();
            Rlgl.EnableVertexArray(array);
            var vertices = Rlgl.LoadVertexBuffer(null, QuadsInBuffer * 4 * sizeof(Vertex), true);
            Rlgl.SetVertexAttribute(0, 2, Rlgl.FLOAT, false, sizeof(Vertex), 0);
            Rlgl.SetVertexAttribute(1, 2, Rlgl.FLOAT, false, sizeof(Vertex), 8);
            Rlgl.SetVertexAttribute(2, 4, Rlgl.UNSIGNED_BYTE, true, sizeof(Vertex), 16);
            for (uint attribute = 0; attribute < 3; attribute++) Rlgl.EnableVertexAttribute(attribute);
            // The bound vertex array remembers its index buffer, so this must happen before it is
            // unbound; the buffer's id is not needed for drawing.
            fixed (ushort* data = corners) Rlgl.LoadVertexBufferElement(data, corners.Length * sizeof(ushort), false);
            Rlgl.DisableVertexArray();
            buffers[i] = (array, vertices);
        }
    }

    /// <summary>Draws into the rectangle of the window that shows the plane.</summary>
    public void Draw(Painter painter, Vector2 planeSize, int left, int low, int width, int height)
    {
        // What raylib has collected so far must go out before the state changes, or it would be
        // drawn later and with the wrong settings.
        Rlgl.DrawRenderBatchActive();
        Rlgl.Viewport(left, low, width, height);
        // A flipped sprite swaps the sides of its box, which turns its triangles round; culling
        // would drop them.
        Rlgl.DisableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        var (shader, plane) = painter.HasPlain ? withPlain : usual;
        Rlgl.EnableShader(shader);
        // Places are measured from the plane's middle: at a width of 1920, x = 960 becomes 1, the
        // right edge.
        var scale = new Vector2(2) / planeSize;
        Rlgl.SetUniform(plane, &scale, (int)ShaderUniformDataType.Vec2, 1);
        Rlgl.ActiveTextureSlot(0);
        var vertices = painter.Vertices;
        int first = 0, sent = 0;
        foreach (var batch in painter.BatchSpan)
        {
            int quad = batch.FirstQuad, rest = batch.Quads;
            Rlgl.EnableTexture(batch.Page.Id);
            while (rest > 0)
            {
                // Batches must follow one another from quad 0 without gaps, or this test misses
                // the moment to upload. A batch may cross a chunk: 1000 quads from 16000 on are
                // drawn as 384, then 616 after the next upload.
                if (quad == sent)
                {
                    first = sent;
                    sent = Math.Min(first + QuadsInBuffer, painter.Quads);
                    Send(vertices[(first * 4)..(sent * 4)]);
                }
                var count = Math.Min(rest, sent - quad);
                Rlgl.DrawVertexArrayElements((quad - first) * 6, count * 6, null);
                quad += count;
                rest -= count;
            }
        }
        Rlgl.DisableVertexArray();
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    private static (uint Id, int Plane) Shader(string definition)
    {
        using var vertexCode = new Utf8Buffer(VertexShader);
        using var fragmentCode = new Utf8Buffer($"#version 330\n{definition}\n{FragmentShader}");
        var shader = Rlgl.LoadShaderCode(vertexCode.AsPointer(), fragmentCode.AsPointer());
        using var name = new Utf8Buffer("plane");
        return (shader, Rlgl.GetLocationUniform(shader, name.AsPointer()));
    }

    private void Send(ReadOnlySpan<Vertex> vertices)
    {
        var (array, buffer) = buffers[next++ % Buffers];
        Rlgl.EnableVertexArray(array);
        fixed (Vertex* data = vertices) Rlgl.UpdateVertexBuffer(buffer, data, vertices.Length * sizeof(Vertex), 0);
    }
}
