using System.Numerics;

/// <summary>Keeps the latest entries up to a maximum, and drops the oldest ones. Positions aren't checked, but wrap around.</summary>
public sealed class HistoryBuffer<T>
{
    private readonly T[] buffer;
    private readonly int size, mask;
    private int head, tail, count;

    public HistoryBuffer(int size)
    {
        this.size = size;
        buffer = new T[Pow2((uint)size)];
        mask = buffer.Length - 1;
    }

    public static int Pow2(uint n) => (int)BitOperations.RoundUpToPowerOf2(n);

    public T this[int i]
    {
        get => Head(i);
        set => Head(value, i);
    }

    public int Count() => count;
    public int Size() => size;

    public void Add(T elem)
    {
        buffer[tail] = elem;
        tail = tail + 1 & mask;
        if (++count > size) Remove();
    }

    /// <summary>Removes the oldest entry.</summary>
    public void Remove()
    {
        if (count < 1) return;
        count--;
        head = head + 1 & mask;
    }

    public void Clear() => head = tail = count = 0;

    /// <summary>Counts from the oldest entry.</summary>
    public T Head(int offset) => buffer[head + offset & mask];
    public void Head(T value, int offset) => buffer[head + offset & mask] = value;

    /// <summary>Counts from the newest entry: -1 is the one before.</summary>
    public T Tail(int offset) => buffer[tail - 1 + offset & mask];
    public void Tail(T value, int offset) => buffer[tail - 1 + offset & mask] = value;
}
