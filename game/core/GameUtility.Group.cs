public static partial class GameUtility
{
    public class Group<T1>(T1 v1)
    {
        public T1 v1 = v1;
    }

    public class Group<T1, T2>(T1 v1, T2 v2) : Group<T1>(v1)
    {
        public T2 v2 = v2;
    }

    public class Group<T1, T2, T3>(T1 v1, T2 v2, T3 v3) : Group<T1, T2>(v1, v2)
    {
        public T3 v3 = v3;
    }

    public class Group<T1, T2, T3, T4>(T1 v1, T2 v2, T3 v3, T4 v4) : Group<T1, T2, T3>(v1, v2, v3)
    {
        public T4 v4 = v4;
    }
}
