public static partial class GameUtility
{
    public static void SafeDestroy<T>(ref T obj) where T : LiveObject
    {
        LiveObject.Destroy(obj);
        obj = null;
    }

    /// <summary>Destroys the scene object that carries a component.</summary>
    public static void SafeDestroyGameObject<T>(ref T obj) where T : Component
    {
        if (obj != null) LiveObject.Destroy(obj.sceneObject);
        obj = null;
    }

    /// <summary>Frees a loaded asset at once, whoever else still holds it.</summary>
    public static void SafeRelease<T>(ref T obj) where T : LiveObject
    {
        LiveObject.DestroyImmediate(obj);
        obj = null;
    }
}
