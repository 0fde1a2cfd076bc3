namespace Engine;

/// <summary>A rectangle that clips what is drawn, in the space of the panel that clips.</summary>
public sealed class ClipRegion
{
    public Matrix worldToPanel;
    public Vector2 center, size, softness;

    /// <summary>The clip region of an outer panel, which applies as well; null if there is none.</summary>
    public ClipRegion outer;
}

/// <summary>One draw call.</summary>
public struct Batch
{
    public Geometry geometry;

    /// <summary>The range within the geometry's indices. Geometry made of quads has six indices for each.</summary>
    public int firstIndex, indexCount;

    public Material material;

    /// <summary>Replaces the material's main texture if set.</summary>
    public Texture texture;

    public readonly Texture drawnTexture => texture != null ? texture : material.mainTexture;

    /// <summary>Converts from the geometry's space to the world.</summary>
    public Matrix place;

    public ClipRegion clip;
    public int sortingOrder, queue;

    /// <summary>Smaller values are nearer to the viewer.</summary>
    public float z;
}

/// <summary>The draw calls of a camera, sorted by sorting order, then queue, then z from far to near.</summary>
public sealed class DrawList
{
    private Batch[] batches = new Batch[64];
    private (int order, int queue, float z, int index)[] keys = new (int, int, float, int)[64];

    public int count { get; private set; }

    /// <summary>Returns a batch by its position in the drawing order.</summary>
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
