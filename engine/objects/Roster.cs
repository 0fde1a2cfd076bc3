using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Objects in the order in which they were added. Removing one only leaves a gap, so it takes constant time; the next read closes the gaps. An object can be in
/// one roster at a time.
/// </summary>
internal sealed class Roster<T> where T : LiveObject
{
    private readonly List<T> list = [];
    private bool hasHoles;

    public ReadOnlySpan<T> all
    {
        get
        {
            if (hasHoles) Close();
            return CollectionsMarshal.AsSpan(list);
        }
    }

    public void Add(T item)
    {
        item.rosterPlace = list.Count;
        list.Add(item);
    }

    public void Remove(T item)
    {
        if (item.rosterPlace >= list.Count || !ReferenceEquals(list[item.rosterPlace], item)) return;
        list[item.rosterPlace] = null;
        hasHoles = true;
    }

    private void Close()
    {
        hasHoles = false;
        list.RemoveAll(static item => item is null);
        for (int i = 0; i < list.Count; i++) list[i].rosterPlace = i;
    }
}
