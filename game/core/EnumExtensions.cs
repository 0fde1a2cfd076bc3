/// <summary>Converts scenes to their names and back.</summary>
public static class EnumExtensions
{
    private static readonly Dictionary<string, SceneList> _table = Enum.GetValues<SceneList>().ToDictionary(scene => scene.ToString());

    public static string ToStringFromEnum(this SceneList value) =>
        Enum.GetName(value) ?? throw new InvalidOperationException($"there is no scene {value}");

    public static SceneList ToEnumFromString(this string value) =>
        _table.TryGetValue(value, out var scene) ? scene : throw new InvalidOperationException($"there is no scene {value}");
}
