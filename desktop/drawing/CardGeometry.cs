using System.Runtime.InteropServices;
using Rlgl = Raylib_cs.Rlgl;

namespace Desktop;

/// <summary>
/// A geometry on the graphics card, uploaded again only when it has changed. An index buffer can refer to 65,536 vertices, so more quads are drawn in several
/// blocks of that size.
/// </summary>
internal sealed unsafe class CardGeometry : CardObject
{
    private const int BlockVertices = 1 << 16, BlockIndices = BlockVertices / 4 * 6;
    private static uint quadIndices;
    private static int lossesBeforeQuads = -1;

    private readonly List<uint> blocks = [];
    private ushort[] ownIndices = [];
    private uint vertexBuffer, indexBuffer;
    private int vertexCapacity, version = -1;

    public static CardGeometry Of(Geometry geometry)
    {
        if (geometry.deviceData is not CardGeometry { isLost: false } known)
        {
            geometry.deviceData?.Dispose();
            geometry.deviceData = known = new CardGeometry();
        }
        if (known.version != geometry.version) known.Send(geometry);
        return known;
    }

    public void Draw(int first, int count)
    {
        while (count > 0)
        {
            int block = first / BlockIndices, start = first % BlockIndices, length = Math.Min(count, BlockIndices - start);
            Rlgl.EnableVertexArray(blocks[block]);
            Rlgl.DrawVertexArrayElements(start, length, null);
            first += length;
            count -= length;
        }
    }

    private void Send(Geometry geometry)
    {
        version = geometry.version;
        if (vertexCapacity < geometry.vertexCount || (indexBuffer != 0) != (geometry.indices != null)
            || ownIndices.Length < geometry.indexCount) Make(geometry);
        if (geometry.vertexCount == 0) return;
        fixed (Vertex* vertices = geometry.vertices) Rlgl.UpdateVertexBuffer(vertexBuffer, vertices, geometry.vertexCount * sizeof(Vertex), 0);
        if (geometry.indices != null) SendIndices(geometry.indices.AsSpan(0, geometry.indexCount));
    }

    private void SendIndices(ReadOnlySpan<int> indices)
    {
        for (int i = 0; i < indices.Length; i++) ownIndices[i] = (ushort)indices[i];
        Rlgl.EnableVertexArray(blocks[0]); // updating binds the index buffer, and the current vertex array stores that
        fixed (ushort* sent = ownIndices) Rlgl.UpdateVertexBufferElements(indexBuffer, sent, indices.Length * sizeof(ushort), 0);
    }

    private void Make(Geometry geometry)
    {
        Free();
        vertexCapacity = Math.Max(geometry.vertices.Length, 4);
        vertexBuffer = Rlgl.LoadVertexBuffer(null, vertexCapacity * sizeof(Vertex), true);
        ownIndices = geometry.indices == null ? [] : new ushort[Math.Max(geometry.indices.Length, 3)];
        if (ownIndices.Length > 0 && vertexCapacity > BlockVertices) throw new InvalidOperationException($"a mesh can't have {vertexCapacity} vertices");
        for (int first = 0; first < vertexCapacity; first += BlockVertices) blocks.Add(MakeBlock(first));
        Rlgl.DisableVertexArray();
    }

    private uint MakeBlock(int firstVertex)
    {
        uint block = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(block);
        Rlgl.EnableVertexBuffer(vertexBuffer);
        int start = firstVertex * sizeof(Vertex);
        SetAttribute(0, 3, start, nameof(Vertex.position));
        SetAttribute(1, 2, start, nameof(Vertex.uv));
        SetAttribute(2, 2, start, nameof(Vertex.uv2));
        SetAttribute(3, 4, start, nameof(Vertex.color));
        if (ownIndices.Length > 0) indexBuffer = Rlgl.LoadVertexBufferElement(null, ownIndices.Length * sizeof(ushort), true);
        else Rlgl.EnableVertexBufferElement(QuadIndices());
        return block;
    }

    private static void SetAttribute(uint index, int numbers, int start, string field)
    {
        Rlgl.SetVertexAttribute(index, numbers, Rlgl.FLOAT, false, sizeof(Vertex), start + (int)Marshal.OffsetOf<Vertex>(field));
        Rlgl.EnableVertexAttribute(index);
    }

    /// <summary>Returns the index buffer that all quads share.</summary>
    private static uint QuadIndices()
    {
        if (lossesBeforeQuads == losses) return quadIndices;
        lossesBeforeQuads = losses;
        var indices = new ushort[BlockIndices];
        for (int i = 0, vertex = 0; i < BlockIndices; i += 6, vertex += 4)
        {
            indices[i] = indices[i + 3] = (ushort)(vertex + 1);
            indices[i + 1] = (ushort)vertex;
            indices[i + 2] = indices[i + 4] = (ushort)(vertex + 3);
            indices[i + 5] = (ushort)(vertex + 2);
        }
        fixed (ushort* sent = indices) return quadIndices = Rlgl.LoadVertexBufferElement(sent, BlockIndices * sizeof(ushort), false);
    }

    protected override void Free()
    {
        foreach (uint block in blocks) Rlgl.UnloadVertexArray(block);
        blocks.Clear();
        if (vertexBuffer != 0) Rlgl.UnloadVertexBuffer(vertexBuffer);
        if (indexBuffer != 0) Rlgl.UnloadVertexBuffer(indexBuffer);
        vertexBuffer = indexBuffer = 0;
    }
}
