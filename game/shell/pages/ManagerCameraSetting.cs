using static GameConfig;

/// <summary>The root of a scene or an overlay. Sets the order of its cameras, and registers it with the scene manager.</summary>
public partial class ManagerCameraSetting : Component
{
    public enum CameraType { BackCamera, MainCamera }

    /// <summary>With this scale, the canvas has a height of two world units.</summary>
    private const float CanvasScale = 0.00149925f;

    public UICamera mainCamera;
    /// <summary>The parent of objects that are created while the scene runs.</summary>
    [Optional] public Transform contents;
    public bool isCache;

    /// <summary>The cameras that ignore touches while something covers the scene.</summary>
    protected readonly List<UICamera> cameraList = [];

    protected override void OnCreated()
    {
        cameraList.Clear();
        foreach (var camera in GetAllBelow<UICamera>())
        {
            if ((ObjectLayer)camera.sceneObject.layer is not (ObjectLayer.AppOverLayer or ObjectLayer.UILayer)) cameraList.Add(camera);
        }
        SetCameraDepth();
    }

    public virtual void Initialize() { }

    /// <summary>Cameras are drawn in the order of their layers.</summary>
    public void SetCameraDepth()
    {
        foreach (var camera in GetAllBelow<Camera>())
        {
            if (DepthOf((ObjectLayer)camera.sceneObject.layer) is { } depth) camera.depth = depth;
        }
    }

    private static int? DepthOf(ObjectLayer layer) => layer switch
    {
        ObjectLayer.UILayer => LAYER_DEPTH_UILayer,
        ObjectLayer.LastLayer => LAYER_DEPTH_LastLayer,
        ObjectLayer.CommonLayer => LAYER_DEPTH_CommonLayer,
        ObjectLayer.SystemLayer => LAYER_DEPTH_SystemLayer,
        ObjectLayer.AppBackLayer => LAYER_DEPTH_AppBackLayer,
        ObjectLayer.AppMainLayer => LAYER_DEPTH_AppMainLayer,
        ObjectLayer.StoryLayer => LAYER_DEPTH_StoryLayer,
        ObjectLayer.AppTopLayer => LAYER_DEPTH_AppTopLayer,
        ObjectLayer.SystemTextLayer => LAYER_DEPTH_SystemTextLayer,
        ObjectLayer.MaskLayer => LAYER_DEPTH_MaskLayer,
        ObjectLayer.TutorialLayer => LAYER_DEPTH_TutorialLayer,
        ObjectLayer.BgObjectLayer => LAYER_DEPTH_BgObjectLayer,
        ObjectLayer.AppOverLayer => LAYER_DEPTH_AppOverLayer,
        ObjectLayer.PurchaseLayer => LAYER_DEPTH_PurchaseLayer,
        ObjectLayer.OverTopLayer => LAYER_DEPTH_OverTopLayer,
        ObjectLayer.AppNaviLayer => LAYER_DEPTH_AppNaviLayer,
        ObjectLayer.PurchaseTopLayer => LAYER_DEPTH_PurchaseTopLayer,
        ObjectLayer.SystemDialogLayer => LAYER_DEPTH_SystemDialogLayer,
        ObjectLayer.Bg => LAYER_DEPTH_Bg,
        ObjectLayer.AppOverObjectLayer => LAYER_DEPTH_AppOverObjectLayer,
        ObjectLayer.AppObjectTopLayer => LAYER_DEPTH_AppObjectTopLayer,
        ObjectLayer.WebviewLayer => LAYER_DEPTH_WebviewLayer,
        ObjectLayer.WipeLayer => LAYER_DEPTH_Wipe,
        _ => null,
    };

    /// <summary>Called by a scene's own manager when it is created. Makes this object the root of the scene.</summary>
    public void SetParam(SceneList scene)
    {
        name = scene.ToString();
        sm.SetSceneObject((ManagerPageBase)this);
        SetParent();
        sm.nowScene ??= new TransitParam(SceneList.SceneBoot, TransitMode.Boot_Top);
    }

    public void SetParent()
    {
        transform.localScale = Vector3.one * CanvasScale;
        transform.localPosition = new Vector3();
    }

    public void SetActive(bool isActive) => sceneObject.SetActive(isActive);

    /// <summary>Sets whether the scene reacts to touches.</summary>
    public void SetEnableMainUICamera(bool isEnabled)
    {
        if (mainCamera != null) mainCamera.enabled = isEnabled;
        foreach (var camera in cameraList)
        {
            if (camera != null) camera.enabled = isEnabled;
        }
    }
}

[Offered]
public partial class ManagerCameraSetting
{
    public void SceneStart(bool isFade, Action callback)
    {
        if (mainCamera == null) return;
        SetEnableMainUICamera(true);
        if (!isFade) return;
        if (CommonManager.isInstance) cm.SceneFadeOut(callback);
        else callback?.Invoke();
    }

    public void SetEnableLayerUICamera(int layer, bool isEnabled)
    {
        foreach (var camera in cameraList)
        {
            if (camera != null && camera.sceneObject.layer == layer) camera.enabled = isEnabled;
        }
    }

    public Transform GetTransform() => transform;
    public void DefaultCahce() => SetActive(false);
    public void SetStartScene() { }
}
