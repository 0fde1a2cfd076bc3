using System.Text;

namespace QF;

public static partial class Utility
{
    private static readonly StringBuilder builder = new();

    /// <summary>The shared builder, emptied. Finish a text before the builder is used again.</summary>
    public static StringBuilder getBuilderInstance => builder.Clear();

    public static string StringConcat(params object[] parts) => getBuilderInstance.AppendJoin("", parts).ToString();
    public static string StringConcat(List<string> parts) => getBuilderInstance.AppendJoin("", parts).ToString();

    public static void SetParentIdentity(Component parent, Component child) => SetParentIdentity(parent.sceneObject, child.sceneObject);

    /// <summary>Moves an object below another one, to the same layer, and resets its transformation.</summary>
    public static void SetParentIdentity(SceneObject parent, SceneObject child)
    {
        child.transform.SetParent(parent.transform);
        child.layer = parent.layer;
        child.transform.localPosition = Vector3.zero;
        child.transform.localScale = Vector3.one;
        child.transform.localRotation = Quaternion.identity;
    }

    public static void AddPosX(Component moved, float x) => moved.transform.localPosition += new Vector3(x, 0);

    public static void SetPosZ(Component moved, float z) => moved.transform.localPosition = moved.transform.localPosition.SetZ(z);

    public static T Instantiate<T>(string name) where T : Component, new() => new SceneObject(name).Add<T>();

    /// <summary>Returns whether the object's own state has changed.</summary>
    public static bool SafeSetActive(SceneObject target, bool active)
    {
        if (target.isActiveSelf == active) return false;
        target.SetActive(active);
        return true;
    }

    public static void ClearDictionary<TKey, TInner>(IDictionary<TKey, TInner> dictionary) where TInner : System.Collections.IDictionary
    {
        foreach (var inner in dictionary.Values) inner.Clear();
        dictionary.Clear();
    }

    public static T GetRandom<T>(IReadOnlyList<T> list) => list[Dice.Range(0, list.Count)];
}
