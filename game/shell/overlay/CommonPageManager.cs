using System.Collections;
using static SceneList;
using static TransitMode;

/// <summary>The pages above all scenes: the bars, and one window at a time.</summary>
public partial class CommonPageManager : ManagerPageBase
{
    public DataPageCommon dataPageCommon = new();
    public Transform rootPageIn, rootPageOut, rootPageLoading;

    public PageIn pageIn { get; private set; }
    public PageOut pageOut { get; private set; }
    public PageLoading pageLoading { get; private set; }

    /// <summary>Whether the current scene shows the bars when no window is open.</summary>
    public static bool isCommonEnable => !Array.Exists(Bare, SceneManager.IsExsistNowScene);

    public override bool keepsStampMenu => true;

    private static readonly SceneList[] Bare = [SceneBoot, SceneConnect, SceneDownLoader, SceneTitle, SceneBattle];

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParent();
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitialize) yield return null;
        dataPageCommon.SystemColliderEnable(false);
        dataPageCommon.transitMask.enabled = false;
        pages.AddPage(pageIn = new(this, rootPageIn));
        pages.AddPage(pageOut = new(this, rootPageOut));
        AddConnectingPages();
        pages.AddPage(pageLoading = new(this, rootPageLoading));
        AddDialogPages();
        AddAgreementPages();
        AddUnitQuestionPages();
        AddGrowthPages();
        AddFeaturePages();
        if (isCommonEnable) pageIn.Open();
        else pageOut.Open();
        isReady = sm.isCommonPage = true;
        UpdatePages(); // hides closed windows now, so that they aren't visible for a frame
    }

    /// <summary>Adds the windows of the features.</summary>
    private partial void AddFeaturePages();

    /// <summary>Changes the mode. If a callback is given, the page for lost connections calls it to retry.</summary>
    public void NextPage(TransitMode mode, Action retryCallback)
    {
        if (retryCallback != null) pageNetworkError.Open(retryCallback);
        TransitPage(mode);
    }
}
