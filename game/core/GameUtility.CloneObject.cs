public static partial class GameUtility
{
    /// <summary>A record that can copy itself. <see cref="DeepCopy"/> copies the members that a plain copy would share.</summary>
    public class CloneObject<T> where T : CloneObject<T>
    {
        public T Clone
        {
            get
            {
                var clone = (T)MemberwiseClone();
                DeepCopy(clone);
                return clone;
            }
        }

        protected virtual void DeepCopy(T clone) { }

        /// <summary>Copies a record of a derived type without losing that type.</summary>
        public static TSample ExpandClone<TSample>(TSample sample) where TSample : T => (TSample)sample?.Clone;

        protected static void CloneArrayStruct<TItem>(TItem[] source, out TItem[] dest) where TItem : struct =>
            CloneArrayT(source, out dest, item => item);
        protected static void CloneListStruct<TItem>(List<TItem> source, out List<TItem> dest) where TItem : struct =>
            CloneListT(source, out dest, item => item);

        protected static void CloneArrayString(string[] source, out string[] dest) =>
            CloneArrayT(source, out dest, item => item);
        protected static void CloneListString(List<string> source, out List<string> dest) =>
            CloneListT(source, out dest, item => item);

        protected static void CloneArray<TItem>(TItem[] source, out TItem[] dest) where TItem : CloneObject<TItem> =>
            CloneArrayT(source, out dest, item => item.Clone);
        protected static void CloneList<TItem>(List<TItem> source, out List<TItem> dest) where TItem : CloneObject<TItem> =>
            CloneListT(source, out dest, item => item.Clone);

        protected static void CloneArrayT<TItem>(TItem[] source, out TItem[] dest, Converter<TItem, TItem> parse) =>
            dest = Array.ConvertAll(source, parse);
        protected static void CloneListT<TItem>(List<TItem> source, out List<TItem> dest, Converter<TItem, TItem> parse) =>
            dest = source.ConvertAll(parse);
    }
}
