/// <summary>What covers a change of scenes: a short fade, or the curtain. Every end is told, also where there is nothing to move.</summary>
public partial class CommonManager
{
    /// <summary>The next change goes under the curtain.</summary>
    [NotKept] public bool IsWipeEnable;

    [Optional] public SystemFade systemFade;

    /// <summary>The curtain's canvas, and what it hangs on.</summary>
    [Optional] public SceneObject wipeLayer;
    [Optional] public Transform wipeLayerEvent;

    public BattleWipe TransitionWipe { get; private set; }

    private const int WipeQueue = 4000;
    private const float SceneWipe = 1;

    /// <summary>Covers the scene that is left.</summary>
    public void SceneFadeIn(Action enableCallBack)
    {
        if (IsWipeEnable) TransitionWipeIn(enableCallBack, SceneWipe);
        else if (systemFade != null) systemFade.In(ed.transitParam is { } way && PageBook.Of(way.scene).isNight, enableCallBack);
        else enableCallBack?.Invoke();
    }

    /// <summary>Uncovers the next one, whatever covers it.</summary>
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

    // ---- the curtain --------------------------------------------------------------------------------------------

    public void TransitionInit()
    {
        if (wipeLayer == null || TransitionWipe != null) return;
        var made = new SceneObject("wipe") { layer = wipeLayer.layer };
        made.transform.SetParent(wipeLayerEvent, false);
        TransitionWipe = made.Add<BattleWipe>();
        TransitionWipe.startRenderQueue = WipeQueue;
        TransitionWipe.vrRoot = wipeLayer.Get<VirtualResolution>();
    }

    /// <summary>Shuts the curtain; at once if there is no time. If it is just opening, it shuts after that.</summary>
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

    /// <summary>Opens it. If it is just shutting, it opens after that.</summary>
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

    /// <summary>Without time the curtain goes its way above the screen, and is only seen in its place when that has ended.</summary>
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

    /// <summary>Shows the bars, or nothing but what the scene has.</summary>
    public void CommonEnabled(bool enable)
    {
        if (!isReady) return;
        if (enable) pageManager.pageIn.Open();
        else pageManager.pageOut.Open();
    }
}
