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

    /// <summary>The copied range may reach into the elements that are being appended, which are then repeated.</summary>
    public void AddCopy(int index, int count)
    {
        int newSize = useSize + count;
        while (newSize >= array.Length) AddSize(addSize);
        while (useSize < newSize) array[useSize++] = array[index++];
    }

    public void AddSize(int size) => Array.Resize(ref array, array.Length + size);

    public void AdjustSize() => Array.Resize(ref array, useSize);

    /// <summary>Returns the internal array, cut to its used length.</summary>
    public T[] ToArray()
    {
        AdjustSize();
        return array;
    }
}
