public static partial class Library_Orvane
{
    /// <summary>A value for each frame, stored only where it changes.</summary>
    [Serializable]
    public sealed class CompressedArray<T>
    {
        /// <summary>The frame at which each value except the first one starts, followed by the number of frames.</summary>
        public int[] _indices = [];
        public T[] _values = [];

        public int Length => _indices is [.., var length] ? length : 0;

        /// <summary>Frames beyond the end have the last value.</summary>
        public T this[int frame]
        {
            get
            {
                int found = Array.BinarySearch(_indices, frame);
                return _values[Math.Min(found < 0 ? ~found : found + 1, _values.Length - 1)];
            }
        }

        /// <summary>Returns null if there are no frames.</summary>
        public static CompressedArray<T> Build(T[] source)
        {
            if (source is not { Length: > 0 }) return null;
            var (indices, values) = (new List<int>(), new List<T> { source[0] });
            for (int frame = 1; frame < source.Length; frame++)
            {
                if (EqualityComparer<T>.Default.Equals(source[frame], values[^1])) continue;
                indices.Add(frame);
                values.Add(source[frame]);
            }
            return new() { _indices = [.. indices, source.Length], _values = [.. values] };
        }

        public T[] ToArray() => [.. Enumerable.Range(0, Length).Select(frame => this[frame])];
    }
}
