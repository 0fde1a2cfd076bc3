/// <summary>The root of what stays for the whole run. It makes the services that lie over the scenes, and ends them when the boot begins anew.</summary>
public partial class ProjectManager : SingleObject<ProjectManager>
{
    private const string Templates = "Prefabs/Manager/";

    /// <summary>Which version of the game this is; null if the program doesn't say.</summary>
    [Offered]
    public VersionInfo versionInfo { get; private set; }

    /// <summary>Battles and draws switch it off for their time.</summary>
    public SceneObject frameCameraObject { get; private set; }

    public static ProjectManager Create() => instance;

    protected override void OnCreated()
    {
        Touches.allowsSeveral = false; // two buttons at once would lead two ways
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
    /// <summary>Only where the program was started for developers.</summary>
    public void CreateDebugButton()
    {
        if (!DebugAPIButton.isWanted) return;
        DebugLog.Init();
        Make<DebugAPIButton>(nameof(DebugAPIButton));
    }

    public void CreateWebviewManager() => Make<WebViewManager>(nameof(WebViewManager));

    /// <summary>What the game tells services around it, and has the device tell the player.</summary>
    public void CreateServices()
    {
        LocalNotificationManager.SetInstance();
        PushNotificationManager.SetInstance();
        CrashReportBehaviour.SetInstance();
    }

    /// <summary>The boot begins anew: what lay over the scenes goes, and what was known of the player with it.</summary>
    public void DestroyManagers()
    {
        End<CommonManager>();
        End<SystemTextManager>();
        End<TutorialManager>();
        End<PurchaseManager>();
        End<WebViewManager>();
        End<SystemOnDemand>();
        if (MultiplayManager.isInstance) MultiplayManager.instance.ConnectStop(); // others would wait for him
        if (SceneManager.isInstance) SceneManager.instance.ForgetRequests();
        if (NetworkManager.isInstance) NetworkManager.instance.ForgetCalls();
        End<NetworkManager>();
        if (ExternalData.isInstance) ExternalData.instance.DestroyExternalDataInfo();
    }

    /// <summary>A manager without a layout has nothing to show, but answers.</summary>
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
