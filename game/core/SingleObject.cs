/// <summary>
/// The base of services that exist once. The object of each type is found or created on first use. Use <see cref="isInstance"/> where none may be created any
/// more, as when the program ends.
/// </summary>
public abstract class SingleObject<T> : Component where T : SingleObject<T>, new()
{
    private static T _instance;

    public static T instance
    {
        get
        {
            if (_instance == null) _instance = World.Find<T>();
            if (_instance == null) _instance = new SceneObject(typeof(T).FullName).Add<T>();
            return _instance;
        }
    }

    public static bool isInstance => _instance != null;

    /// <summary>Finds the object, or creates it.</summary>
    public static void SetInstance() => _ = instance;

    /// <summary>Makes an object the instance, unless there is one already. Returns whether it has become the instance.</summary>
    public bool SetInstance(T base_instance)
    {
        if (_instance != null) return false;
        _instance = base_instance;
        return true;
    }

    public Transform GetTransform() => transform;
    public SceneObject GetGameObject() => sceneObject;

    /// <summary>When any object of the type is destroyed, the next access searches for one again.</summary>
    protected override void OnDestroyed() => _instance = null;
}
