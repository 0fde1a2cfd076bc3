/// <summary>A map object with its place in the map's list.</summary>
public class SortMapObj(MapObj mapObj, int index)
{
    public MapObj mapObj = mapObj;
    public int index = index;

    /// <summary>The drawing order: by layer, then by base line, then by the order of the list.</summary>
    public class Comparer : IComparer<SortMapObj>
    {
        public int Compare(SortMapObj a, SortMapObj b) => Key(a).CompareTo(Key(b));

        private static (int, int, int) Key(SortMapObj entry) => (entry.mapObj.layer, entry.mapObj.baseLine + entry.mapObj.y, entry.index);
    }
}
