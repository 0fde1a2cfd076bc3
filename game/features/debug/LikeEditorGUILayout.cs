using System.Globalization;

/// <summary>Rows for numbers and vectors. Input that isn't a number stays in the field, but changes nothing.</summary>
public static partial class LikeEditorGUILayout
{
    public static DebugField IntField(string text, Func<int> now, Action<int> change) =>
        InternalField(text, () => $"{now()}", typed => change(ParseUtil.Int.SafeParse(typed, now())));

    public static DebugField FloatField(string text, Func<float> now, Action<float> change) =>
        InternalField(text, () => now().ToString(CultureInfo.InvariantCulture), typed => change(ParseUtil.Float.SafeParse(typed, now())));

    /// <summary>Returns a row for each coordinate.</summary>
    public static DebugField[] Vector2(string text, Func<Vector2> now, Action<Vector2> change) =>
        [FloatField($"{text} X", () => now().x, x => change(now() with { x = x })), FloatField($"{text} Y", () => now().y, y => change(now() with { y = y }))];

    private static DebugField InternalField(string text, Func<string> now, Action<string> change)
    {
        string written = null, before = null;
        return new(text, () => written != null && now() == before ? written : now(), typed =>
        {
            change(typed);
            (written, before) = (typed, now());
        }, filter: InputFilter.None);
    }
}

[Offered]
public static partial class LikeEditorGUILayout
{
    public static DebugField[] Vector3(string text, Func<Vector3> now, Action<Vector3> change) =>
        [.. Vector2(text, () => now(), place => change(new(place.x, place.y, now().z))),
            FloatField($"{text} Z", () => now().z, z => change(now() with { z = z }))];

    public static DebugField[] Vector4(string text, Func<Vector4> now, Action<Vector4> change) =>
    [
        .. Vector3(text, () => new(now().x, now().y, now().z), place => change(new(place.x, place.y, place.z, now().w))),
        FloatField($"{text} W", () => now().w, w => change(now() with { w = w })),
    ];
}
