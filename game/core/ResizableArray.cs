/// <summary>An array that grows by a fixed step and can append a copy of its own earlier elements.</summary>
public sealed class ResizableArray<T>(int size, int addSize)
{
    private T[] array = new T[size];
    private int useSize;

    public int Length => useSize;

    public T this[int index]
    {
        get => array[index];
        set => array[index] = value;
    }

    public void Add(T value)
    {
        if (useSize == array.Length) AddSize(addSize);
        array[useSize++] = value;
    }

    /// <summary>The run may reach into what is being appended: then it repeats itself.</summary>
    public void AddCopy(int index, int count)
    {
        int newSize = useSize + count;
        while (newSize >= array.Length) AddSize(addSize);
        while (useSize < newSize) array[useSize++] = array[index++];
    }

    public void AddSize(int size) => Array.Resize(ref array, array.Length + size);

    public void AdjustSize() => Array.Resize(ref array, useSize);

    /// <summary>The storage itself, cut to its used length.</summary>
    public T[] ToArray()
    {
        AdjustSize();
        return array;
    }
}
