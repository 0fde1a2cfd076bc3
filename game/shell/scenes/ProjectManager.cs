/// <summary>
/// The root of everything that exists for the whole run. Creates the managers above the scenes, and destroys them when the boot starts again.
/// </summary>
public partial class ProjectManager : SingleObject<ProjectManager>
{
    private const string Templates = "Prefabs/Manager/";

    /// <summary>The version of the game. Null if it isn't known.</summary>
    [Offered]
    public VersionInfo versionInfo { get; private set; }

    /// <summary>Battles and draws turn it off while they run.</summary>
    public SceneObject frameCameraObject { get; private set; }

    public static ProjectManager Create() => instance;

    protected override void OnCreated()
    {
        Touches.allowsSeveral = false; // pressing two buttons at once would open two pages
        versionInfo = VersionInfo.Load();
        ScreenUtility.SaveScreenSize();
        var frame = Assets.LoadIfThere<SceneObject>(Templates + "FrameCamera");
        if (frame != null) frameCameraObject = frame.Copy(transform);
        if (!AudioManager.isInstance) AudioManager.Create();
        ExternalData.SetInstance();
        ResourceManager.Create();
        MultiplayManager.SetInstance();
    }

    public static void ShowFrame(bool isOn)
    {
        if (isInstance && instance.frameCameraObject != null) instance.frameCameraObject.SetActive(isOn);
    }

    public void CreatePreCommonManager() => Make<PreCommonManager>(nameof(PreCommonManager));

    public void DestroyPreCommonManager()
    {
        if (PreCommonManager.isInstance) Destroy(PreCommonManager.instance.sceneObject);
        if (SceneManager.isInstance) SceneManager.instance.isPreCommonPage = false;
    }

    public void CreateCommonManager()
    {
        Make<CommonManager>(nameof(CommonManager));
        Make<SystemOnDemand>(nameof(SystemOnDemand));
    }

    public void CreateSystemTextManager() => Make<SystemTextManager>(nameof(SystemTextManager));
    public void CreatePurchaseManager() => Make<PurchaseManager>(nameof(PurchaseManager));
    public void CreateTutorialManager() => Make<TutorialManager>(nameof(TutorialManager));
    /// <summary>Does nothing unless the program was started for developers.</summary>
    public void CreateDebugButton()
    {
        if (!DebugAPIButton.isWanted) return;
        DebugLog.Init();
        Make<DebugAPIButton>(nameof(DebugAPIButton));
    }

    public void CreateWebviewManager() => Make<WebViewManager>(nameof(WebViewManager));

    /// <summary>Creates the services for notifications and crash reports.</summary>
    public void CreateServices()
    {
        LocalNotificationManager.SetInstance();
        PushNotificationManager.SetInstance();
        CrashReportBehaviour.SetInstance();
    }

    /// <summary>Called when the boot starts again. Removes the managers above the scenes and everything that is known about the player.</summary>
    public void DestroyManagers()
    {
        End<CommonManager>();
        End<SystemTextManager>();
        End<TutorialManager>();
        End<PurchaseManager>();
        End<WebViewManager>();
        End<SystemOnDemand>();
        if (MultiplayManager.isInstance) MultiplayManager.instance.ConnectStop(); // otherwise, others would wait for this player
        if (SceneManager.isInstance) SceneManager.instance.ForgetRequests();
        if (NetworkManager.isInstance) NetworkManager.instance.ForgetCalls();
        End<NetworkManager>();
        if (ExternalData.isInstance) ExternalData.instance.DestroyExternalDataInfo();
    }

    /// <summary>Creates a manager. Without a layout, it shows nothing, but can still be called.</summary>
    private static void Make<T>(string name) where T : SingleObject<T>, new()
    {
        if (SingleObject<T>.isInstance) return;
        var template = Assets.LoadIfThere<SceneObject>(Templates + name);
        if (template != null) template.Copy().name = name;
        SingleObject<T>.SetInstance();
    }

    private static void End<T>() where T : SingleObject<T>, new()
    {
        if (SingleObject<T>.isInstance) Destroy(SingleObject<T>.instance.sceneObject);
    }
}
