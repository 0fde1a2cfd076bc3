public static partial class GameUtility
{
    public static void SafeDestroy<T>(ref T obj) where T : LiveObject
    {
        LiveObject.Destroy(obj);
        obj = null;
    }

    /// <summary>Destroys the scene object of a component.</summary>
    public static void SafeDestroyGameObject<T>(ref T obj) where T : Component
    {
        if (obj != null) LiveObject.Destroy(obj.sceneObject);
        obj = null;
    }

    /// <summary>Frees a loaded asset at once, even if it is still used elsewhere.</summary>
    public static void SafeRelease<T>(ref T obj) where T : LiveObject
    {
        LiveObject.DestroyImmediate(obj);
        obj = null;
    }
}
