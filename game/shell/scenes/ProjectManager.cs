/// <summary>The root of what stays for the whole run. It makes the services that lie over the scenes, and ends them when the boot begins anew.</summary>
public partial class ProjectManager : SingleObject<ProjectManager>
{
    /// <summary>Which version of the game this is; null if the program doesn't say.</summary>
    public VersionInfo versionInfo { get; private set; }

    public SceneObject preCommonManagerTemplate, commonManagerTemplate, systemTextManagerTemplate, tutorialManagerTemplate;
    public SceneObject purchaseManagerTemplate, webviewManagerTemplate, criAudioManagerTemplate;

    /// <summary>Battles and draws switch it off for their time.</summary>
    public SceneObject frameCameraObject;

    public static ProjectManager Create() => instance;

    public void CreatePreCommonManager() { }
    public void DestroyPreCommonManager() { }

    public void CreateCommonManager() { }
    public void CreateSystemTextManager() { }
    public void CreatePurchaseManager() { }
    public void CreateTutorialManager() { }
    public void CreateCriAudioManager() { }
    public void CreateWebviewManager() { }

    public void DestroyManagers() { }

    protected override void OnCreated() => versionInfo = VersionInfo.Load();
}
