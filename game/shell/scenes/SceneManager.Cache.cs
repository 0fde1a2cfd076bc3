/// <summary>The loaded scenes. Only the current one is active.</summary>
public partial class SceneManager
{
    private readonly Dictionary<string, ManagerPageBase> scenes = [];

    public void SetSceneObject(ManagerPageBase _mpb)
    {
        if (GetSceneCache(_mpb.name) == null) scenes[_mpb.name] = _mpb;
        InputManager.Create();
        if (_mpb.mainCamera != null) InputManager.getInstance.SetVRIsNull(_mpb.mainCamera.Get<VirtualResolution>());
    }

    public bool IsSceneCacheExists(string _scene) => GetSceneCache(_scene) != null;

    public ManagerPageBase GetSceneCache(string _scene) => scenes.GetValueOrDefault(_scene);

    public ManagerPageBase GetSceneCache(SceneList _scene) => GetSceneCache(_scene.ToString());

    public ManagerPageBase GetNowSceneCache() => nowScene == null ? null : GetSceneCache(nowScene.scene);

    /// <summary>Returns the manager of the current scene, or null if it has another type.</summary>
    public T GetPageManager<T>() where T : ManagerPageBase => GetNowSceneCache() as T;

    public void DestroyScene(string _scene)
    {
        if (scenes.Remove(_scene)) Scenes.Unload(_scene);
    }

    public void ClearSceneObject()
    {
        foreach (var scene in scenes.Keys) Scenes.Unload(scene);
        scenes.Clear();
    }

    public static bool IsExsistNowScene(SceneList _scene) => isInstance && instance.nowScene?.scene == _scene.ToString();
}

[Offered]
public partial class SceneManager
{
    public ManagerPageBase GetManagerPageBase() => GetNowSceneCache() == null ? null : GetNowSceneCache();
    public bool IsFirstScene => scenes.Count == 0;
    public T GetSceneObject<T>() where T : ManagerPageBase => GetPageManager<T>();
}
