/// <summary>Covers the change of scenes with a short fade or with a wipe. Callbacks are always called, even if there is nothing to move.</summary>
public partial class CommonManager
{
    /// <summary>Whether the next change of scenes uses the wipe.</summary>
    [NotKept] public bool IsWipeEnable;

    [Optional] public SystemFade systemFade;

    /// <summary>The canvas of the wipe, and its parent.</summary>
    [Optional] public SceneObject wipeLayer;
    [Optional] public Transform wipeLayerEvent;

    public BattleWipe TransitionWipe { get; private set; }

    private const int WipeQueue = 4000;
    private const float SceneWipe = 1;

    /// <summary>Covers the current scene.</summary>
    public void SceneFadeIn(Action enableCallBack)
    {
        if (IsWipeEnable) TransitionWipeIn(enableCallBack, SceneWipe);
        else if (systemFade != null) systemFade.In(ed.transitParam is { } way && PageBook.Of(way.scene).isNight, enableCallBack);
        else enableCallBack?.Invoke();
    }

    /// <summary>Uncovers the next scene, regardless of what covers it.</summary>
    public void SceneFadeOut(Action disableCallBack)
    {
        isFadeEffect = true;
        if (IsWipeEnable)
        {
            IsWipeEnable = false;
            TransitionWipeOut(disableCallBack, SceneWipe);
            return;
        }
        if (TransitionWipe != null && TransitionWipe.isWipeInEnd) TransitionWipeOut(null, 0);
        if (systemFade != null) systemFade.Out(disableCallBack);
        else disableCallBack?.Invoke();
    }

    // ---- the wipe -----------------------------------------------------------------------------------------------

    public void TransitionInit()
    {
        if (wipeLayer == null || TransitionWipe != null) return;
        var made = new SceneObject("wipe") { layer = wipeLayer.layer };
        made.transform.SetParent(wipeLayerEvent, false);
        TransitionWipe = made.Add<BattleWipe>();
        TransitionWipe.startRenderQueue = WipeQueue;
        TransitionWipe.vrRoot = wipeLayer.Get<VirtualResolution>();
    }

    /// <summary>Covers the screen with the wipe, immediately if the time is 0. If the wipe is leaving, it returns afterwards.</summary>
    public void TransitionWipeIn(Action callBack, float time)
    {
        if (TransitionWipe == null || TransitionWipe.isWipeInEnd) callBack?.Invoke();
        else if (TransitionWipe.isWipeOut) TransitionWipe.wipeOutEndCallBack += () => TransitionWipeIn(callBack, time);
        else
        {
            TransitionWipe.sceneObject.SetActive(true);
            TransitionWipe.wipeInEndCallBack += callBack;
            if (TransitionWipe.WipeIn(time)) HideWay(time, ref TransitionWipe.wipeInEndCallBack);
        }
    }

    /// <summary>Uncovers the screen. If the wipe is still covering it, that is finished first.</summary>
    public void TransitionWipeOut(Action callBack, float time)
    {
        if (TransitionWipe == null || TransitionWipe.isWipeOutEnd) callBack?.Invoke();
        else if (TransitionWipe.isWipeIn) TransitionWipe.wipeInEndCallBack += () => TransitionWipeOut(callBack, time);
        else
        {
            TransitionWipe.wipeOutEndCallBack += callBack;
            if (TransitionWipe.WipeOut(time)) HideWay(time, ref TransitionWipe.wipeOutEndCallBack);
        }
    }

    /// <summary>If the time is 0, the wipe moves outside the screen, and only appears in its place at the end.</summary>
    private void HideWay(float time, ref Action end)
    {
        var curtain = TransitionWipe.transform;
        float x = curtain.localPosition.x, z = curtain.localPosition.z;
        curtain.localPosition = new Vector3(x, time == 0 ? 2 * SystemConfig.VERTICAL_SCREEN_HEIGHT : 0, z);
        if (time == 0) end += () => curtain.localPosition = new Vector3(x, 0, z);
    }

    public bool isTransitionMoving => TransitionWipe != null && (TransitionWipe.isWipeIn || TransitionWipe.isWipeOut);
}

[Offered]
public partial class CommonManager
{
    public void TransitionDisable()
    {
        if (TransitionWipe != null) TransitionWipe.sceneObject.SetActive(false);
    }

    /// <summary>Shows the bars, or only the scene.</summary>
    public void CommonEnabled(bool enable)
    {
        if (!isReady) return;
        if (enable) pageManager.pageIn.Open();
        else pageManager.pageOut.Open();
    }
}
