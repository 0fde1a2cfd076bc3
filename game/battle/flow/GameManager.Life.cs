using BattleCompute;
using Net;
using static GameConfig;

/// <summary>The start and end of a battle together with its scene.</summary>
public partial class GameManager
{
    private const int AbovePlates = 2000, BackQueue = 25, FrontQueue = 50;

    /// <summary>Returns a new seed for the battle's random numbers. To repeat a battle, set this before it loads.</summary>
    [NotKept] public Func<uint> seeds = () => (uint)Environment.TickCount;

    private bool isBegun;

    protected override void OnCreated()
    {
        GameUtility.mirrorWorld = false;
        instance = this;
        container = sceneObject.GetOrAdd<GameReferenceContainer>();
        bpMng = sceneObject.Get<BattlePageManager>();
        viewer = sceneObject.Get<BattleViewerSetting>();
    }

    protected override void OnStart()
    {
        if (bpMng == null || process != null) return; // units are used without a battle
        isBegun = true;
        var ed = ExternalData.instance;
        if (ed.isInterrupted) ed.ReflectTotalDamage();
        else ed.DamageReset();
        ProjectManager.ShowFrame(false);
        battleMode = ed.battleMode;
        process = CreateProcess();
        maxDamage = 0;
        MeasurePanels();
        Connect();
        Adopt(BattleTutorialManager.instance.transform);
        container.AutoPlayPlateObject.SetActive(updateAuto);
        container.vsLifeGauge.sceneObject.SetActive(false);
        if (ed.isInterrupted) process.InterruptedSetUp();
        SetGoals(ed);
        collaboPrefix = mapManager.GetPrefixCollaboLabel();
        InputManager.Create();
        InputManager.getInstance.SetVR(container.vrRoot);
        unitCurrentUniqueId = 0;
        HangCurtain();
        GameUtility.DefaultSetting();
        BuffStatus.DefaultSetting();
        HearMotions();
        StartRoutine(RoutineUpdate());
        SetProgress(ProgressStartLoad.Start);
        AddLoadRoutine(StartLoad());
    }

    private IBattleProcessAccessor CreateProcess() => battleMode switch
    {
        BattleMode.PvP => new BattleProcessPvE(),
        BattleMode.Tower => new BattleProcessTower(),
        BattleMode.League => new BattleProcessLeague(),
        BattleMode.Multi => new BattleProcessMulti(),
        _ => new BattleProcessSolo(),
    };

    private void MeasurePanels()
    {
        viewLayer = container.panel.sceneObject.layer;
        renderQueue_bgPanel = container.panelBg.startingRenderQueue + BackQueue;
        renderQueue_centerPanel = container.panelCenter.startingRenderQueue;
        renderQueue_topPanel = container.panel.startingRenderQueue + FrontQueue;
        renderQueue_hudUnderPanel = container.panelHudUnder.startingRenderQueue + FrontQueue;
        renderQueue_hudPanel = container.panelHud.startingRenderQueue + FrontQueue;
        renderQueue_unitPanel = container.unitPanel.startingRenderQueue + FrontQueue;
    }

    private void Connect()
    {
        connecter.SetReceiveCallBack(info => process.ReceiveInfo(info), () => process.Next(), () => call_continue = true, () => call_gameover = true,
            (index, point) => process.ReceiveMarker(index, point), (index, stampId) => process.ReceiveStamp(index, stampId));
        connecter.SetGiveUpReceiveCallBack(() => call_giveup = true, () => process.GiveUpBattleExit());
        connecter.ThinkCall(() => process.thinkTime, time => process.thinkTime = time);
        connecter.Setup();
        Adopt(connecter.transform);
    }

    /// <summary>Makes an object a part of the battle, so that it is destroyed together with it.</summary>
    private void Adopt(Transform other) => other.SetParent(transform);

    private void SetGoals(ExternalData ed)
    {
        // The game may have been closed before the first turn was saved.
        if (ed.isInterrupted && ed.GetMissionInfo(ed.missionId) is { } mission) ed.subMissionAchievementInfo = new(mission.subMission);
        for (int i = 0; i < interruptedData?.subMissions.Length; i++) SetSubAchivement(i, interruptedData.subMissions[i]);
    }

    private void HangCurtain()
    {
        wipe = new SceneObject("wipe").Add<BattleWipe>();
        wipe.transform.SetParent(transform);
        GameUtility.SetTransIdentity(wipe.transform, transform);
        wipe.sceneObject.layer = viewLayer;
        wipe.vrRoot = container.vrRoot;
        wipe.startRenderQueue = container.unitPanel.startingRenderQueue + AbovePlates;
        wipe.Shut();
    }

    protected override void OnDestroyed()
    {
        if (isBegun) TearDown();
        if (instance == this) instance = null;
    }

    private void TearDown()
    {
        // A notice that has opened while the player was leaving would stay open on the next page.
        if (isDialog && CommonManager.isInstance && CommonManager.instance.IsOpenNotificationConfirmDialog()) CommonManager.instance.CloseDialog();
        // Nothing may follow the end of a banner or a last attack any more.
        foreach (var effect in sceneObject.GetAllBelow<SpriteEffectController>(alsoInactive: true)) effect.SetDestroyEndCallback(null);
        GameUtility.mirrorWorld = AssetLoad.isUnseen = false;
        if (loadQueue.Count > 0 && CommonManager.isInstance) CommonManager.instance.ConnectClose(); // the routine that would close it has ended
        mapManager.DeleteMap();
        ABRManager.DeleteAllCaches(); // the bundles of maps and enemy sets
        Services.device.allowsSleep = true; // automatic play keeps the device awake
        for (int i = cards.Count - 1; i >= 0; i--) cards[i].Destroy();
        ProjectManager.ShowFrame(true);
        for (int i = taskList.Count - 1; i >= 0; i--) taskList[i].Final();
        for (int i = lostObjects.Count - 1; i >= 0; i--) lostObjects[i].Trash();
        foreach (var manager in managers.Reverse()) manager.Destroy();
        if (BattleTutorialManager.isInstance) BattleTutorialManager.instance.ViewClose();
        InputManager.Delete();
        BuffStatus.Free();
        BuddyUnit.Free();
        SumiLine.Free();
        PolyLine.Free();
        BattleParticle.Free();
        BattleRangeBlock.Free();
        SpriteUserSettingManager.Reset();
        foreach (var enemy in process.enemyList)
        {
            if (enemy != null) Destroy(enemy.sceneObject);
        }
        process.Destroy();
        process = null;
    }
}
