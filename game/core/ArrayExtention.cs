/// <summary>Gives arrays the methods of lists.</summary>
public static class ArrayExtention
{
    public static List<T> ToList<T>(this T[] self) => [.. self];
    public static T Find<T>(this T[] self, Predicate<T> predicate) => Array.Find(self, predicate);
    public static T[] FindAll<T>(this T[] self, Predicate<T> predicate) => Array.FindAll(self, predicate);
    public static int IndexOf<T>(this T[] self, T value) => Array.IndexOf(self, value);
    public static bool Containts<T>(this T[] self, T value) => Array.IndexOf(self, value) >= 0;
    public static bool IsValidIndex<T>(this T[] self, int index) => index >= 0 && index < self.Length;
    public static bool TrueForAll<T>(this T[] self, Predicate<T> predicate) => Array.TrueForAll(self, predicate);
    public static void SwapIndex<T>(this T[] self, int index1, int index2) => (self[index1], self[index2]) = (self[index2], self[index1]);
}
