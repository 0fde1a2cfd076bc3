namespace Engine;

/// <summary>A rectangle outside of which nothing is drawn, in the space of the panel that clips.</summary>
public sealed class ClipRegion
{
    public Matrix worldToPanel;
    public Vector2 center, size, softness;

    /// <summary>The region of a panel further up, which holds as well.</summary>
    public ClipRegion outer;
}

/// <summary>One call to the drawing device.</summary>
public struct Batch
{
    public Geometry geometry;

    /// <summary>The part of the geometry's triangles; six indices for each quad where the geometry is made of quads.</summary>
    public int firstIndex, indexCount;

    public Material material;

    /// <summary>Takes the place of the material's main texture if it is set.</summary>
    public Texture texture;

    public readonly Texture drawnTexture => texture != null ? texture : material.mainTexture;

    /// <summary>From the geometry's space to the world.</summary>
    public Matrix place;

    public ClipRegion clip;
    public int sortingOrder, queue;

    /// <summary>Smaller is nearer to the viewer.</summary>
    public float z;
}

/// <summary>What a camera sees, in the order in which it is drawn: by sorting order, then queue, then z from far to near.</summary>
public sealed class DrawList
{
    private Batch[] batches = new Batch[64];
    private (int order, int queue, float z, int index)[] keys = new (int, int, float, int)[64];

    public int count { get; private set; }

    /// <summary>The batches in their order.</summary>
    public ref readonly Batch this[int index] => ref batches[keys[index].index];

    public void Clear()
    {
        Array.Clear(batches, 0, count);
        count = 0;
    }

    public void Add(in Batch batch)
    {
        if (count == batches.Length)
        {
            Array.Resize(ref batches, count * 2);
            Array.Resize(ref keys, count * 2);
        }
        batches[count] = batch;
        keys[count] = (batch.sortingOrder, batch.queue, batch.z, count);
        count++;
    }

    public void Sort() => keys.AsSpan(0, count).Sort(static (a, b) =>
    {
        int difference = a.order.CompareTo(b.order);
        if (difference == 0) difference = a.queue.CompareTo(b.queue);
        if (difference == 0) difference = b.z.CompareTo(a.z);
        return difference == 0 ? a.index.CompareTo(b.index) : difference;
    });
}
