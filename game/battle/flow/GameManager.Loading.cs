using System.Collections;
using static CommonPageManager.CommonPageConnecting;

/// <summary>Loading before and between fights, while the wipe is closed: one routine after another.</summary>
public partial class GameManager
{
    private readonly Queue<IEnumerator> loadQueue = [];
    /// <summary>Whether the battle hasn't begun yet.</summary>
    private bool ondemand = true;
    private ProgressResult progress;

    public enum ProgressStartLoad
    {
        Start, Sync, Setting, MarkerMng, ActionMng, TouchMng, LabelMng, WaveMng, ChangeMng, ClearMng, FailedMng, ScreenMng, TimeMng, BoostMng,
        ItemMng, ConnectMng, InterruptedData, MapManager, Unit, BackUnit, Max = BackUnit,
    }

    public enum ProgressNextLoadMap { Start, LoadMap, InterruptedData, MarkerMng, BGM, Unit, BackUnit, MapManager, LoadAll, Setting, Max = Setting }

    public bool isAlreadyOndemand => !ondemand;

    private void SetProgress(ProgressStartLoad step) => progress = new() { current = (int)step, max = (int)ProgressStartLoad.Max };

    private void SetProgress(ProgressNextLoadMap step) => progress = new() { current = (int)step, max = (int)ProgressNextLoadMap.Max };

    public void AddLoadRoutine(IEnumerator routine) => loadQueue.Enqueue(routine);

    /// <summary>Runs the waiting routines while the wipe is closed. An open dialog delays the next routine and the end of the last one.</summary>
    private IEnumerator RoutineUpdate()
    {
        while (true)
        {
            yield return null;
            if (loadQueue.Count == 0 || !wipe.isWipeInEnd || isDialog) continue;
            if (CommonManager.isInstance) CommonManager.instance.ConnectOpen(() => progress);
            AssetLoad.isUnseen = true;
            yield return loadQueue.Peek();
            while (isDialog) yield return null;
            AssetLoad.isUnseen = false;
            loadQueue.Dequeue();
            if (CommonManager.isInstance) CommonManager.instance.ConnectClose();
        }
    }

    /// <summary>Runs a routine while the field stays visible. An open dialog delays its start and its end.</summary>
    private IEnumerator LoadMeanwhile(IEnumerator routine)
    {
        while (isDialog) yield return null;
        if (CommonManager.isInstance) CommonManager.instance.ConnectOpen();
        yield return routine;
        while (isDialog) yield return null;
        if (CommonManager.isInstance) CommonManager.instance.ConnectClose();
    }

    // ---- the first map ------------------------------------------------------------------------------------------

    /// <summary>In the order in which they are initialized. They are destroyed in reverse order.</summary>
    private RoutineManagerBase[] managers => field ??=
    [
        markerMng, actionMng, touchMng, labelMng, waveMng, changeMng, clearMng, failedMng, screenMng, timeMng, boostMng, itemMng, connectMng,
    ];

    public IEnumerator StartLoad()
    {
        SetProgress(ProgressStartLoad.Sync);
        while (connecter.isShared && !connecter.isSync)
        {
            yield return null;
            connecter.isSync |= MultiplayManager.instance.IsBattleStartSyncReady;
        }
        SetSeed(connecter.isShared ? MultiplayManager.instance.randomSeed : seeds());
        if (connecter.isShared) seeds = rMT.GenrandInt32; // all players of a battle need the same random numbers, also on later maps
        SetProgress(ProgressStartLoad.Setting);
        var effects = StartRoutine(EffectSpriteCreate.instance.SystemLoad());
        if (turnRand == NoRoll) IsTurnRandCheck(0);
        (currentHP, currentMaxHP) = (new(), new());
        container.lifeGauge.SetLife(currentHP, currentMaxHP);
        container.lifeGauge.SetMinLife(BattleTutorialManager.instance.isTutorial ? 1 : 0); // the player can't be defeated in a lesson
        UpdateAuto();
        process.Initialize();
        PlayBGM();
        SpriteResourceManager.instance.ListClear();
        var map = StartRoutine(LoadMap());
        if (!effects.isDone) yield return effects;
        foreach (var manager in managers)
        {
            SetProgress(ProgressStartLoad.MarkerMng + Array.IndexOf(managers, manager));
            manager.Initialize();
        }
        clearMng.exitCall = ClearBattleExit;
        (failedMng.failedCall, failedMng.giveupCall) = (ContinueBattle, GiveUpBattleExit);
        boostMng.BoostCheck(friendBossBoost);
        waveMng.SetCount(interruptedData?.waveCount ?? 0);
        SetProgress(ProgressStartLoad.MapManager);
        if (!map.isDone) yield return map;
        if (mapManager.isKnown) yield return StartBattle();
        else bpMng.GiveUpBattleExit();
        ondemand = false;
        if (CommonManager.isInstance) CommonManager.instance.CloseLeagueMatching();
    }

    /// <summary>Loads the map while the battle is being set up. An unavailable mission has no map.</summary>
    private IEnumerator LoadMap()
    {
        bool isFailed = false;
        yield return mapManager.StartMap(ExternalData.instance.missionId, mapManager.StartLoadMap, _ => isFailed = true);
        while (!isFailed && !mapManager.isKnown) yield return null;
    }

    private IEnumerator StartBattle()
    {
        LoadAIUnitMotionList();
        UpdateMapFloorLabel();
        SetMapItem();
        SetProgress(ProgressStartLoad.Unit);
        yield return process.StartUp();
        yield return LoadLooks();
        yield return OnDemandManager.LoadCriMovie();
        process.LoadEnd();
        container.lifeGauge.Skip(); // the gauge doesn't show how the units' HP was added up
    }

    /// <summary>Loads everything that was requested, including the field effects.</summary>
    private IEnumerator LoadLooks()
    {
        SetGimmickLoadList();
        process.SetMapGimmick();
        yield return SpriteResourceManager.instance.LoadAll();
        while (!mapManager.isFinishedLoadMap) yield return null; // field effects may need objects of the map
        yield return LoadEndGimmick();
    }

    /// <summary>Loads the effects that a technique needs. The callback is always called.</summary>
    public void LoadRuntimeEffect(Action callback)
    {
        StartRoutine(Load());

        IEnumerator Load()
        {
            yield return SpriteResourceManager.instance.Load_Effect();
            callback?.Invoke();
        }
    }

    // ---- the next map -------------------------------------------------------------------------------------------

    public IEnumerator NextLoadMap()
    {
        SetProgress(ProgressNextLoadMap.LoadMap);
        SpriteResourceManager.instance.ListClear();
        mapManager.GoToNextMap();
        mapManager.StartLoadMap();
        process.NextLoadMap();
        connectMng.Reset();
        yield return null;

        SetProgress(ProgressNextLoadMap.MarkerMng);
        ClearField();
        SetProgress(ProgressNextLoadMap.BGM);
        PlayBGM();
        yield return null;

        SetProgress(ProgressNextLoadMap.Unit);
        foreach (var unit in GetAllMyUnits().Concat(GetBackUnits()))
        {
            unit.RemoveSpriteController();
            UnitSpriteCreate.instance.AddLoadList(unit.order);
        }
        UnitSpriteCreate.instance.Refresh();
        EffectSpriteCreate.instance.Refresh();
        yield return null;

        SetProgress(ProgressNextLoadMap.MapManager);
        while (!mapManager.isKnown) yield return null;
        LoadAIUnitMotionList();
        if (mapManager.IsBonusMap()) waveMng.ResetWaveCount();
        SetProgress(ProgressNextLoadMap.LoadAll);
        UpdateMapFloorLabel();
        SetMapItem();
        yield return LoadLooks();

        SetProgress(ProgressNextLoadMap.Setting);
        process.NextLoadEnd();
        mapManager.seed = (int)seeds();
        mapManager.CreateWaveList();
        DeployFloorUnits(process.deck, true);
        MountBackUnits();
    }

    /// <summary>Loads the figures again after other units have entered the same map.</summary>
    public IEnumerator ReloadMap()
    {
        SpriteResourceManager.instance.ListClear();
        LoadAIUnitMotionList();
        foreach (var unit in GetMyUnits().Concat(GetBackUnits())) UnitSpriteCreate.instance.AddLoadList(unit.order);
        SetGimmickLoadList();
        yield return SpriteResourceManager.instance.LoadAll();
    }

    /// <summary>Removes everything that belongs to the current map.</summary>
    private void ClearField()
    {
        markerMng.Clear();
        markerMng.ResetCommunication();
        markerMng.Update(blind);
        friendBossBoost.MaxTurnFormat();
        enemyBossBoost.MaxTurnFormat();
        itemMng.Reset();
        for (int i = cards.Count - 1; i >= 0; i--) cards[i].Destroy();
        cards.Clear();
        while (gimmicks.Count > 0) RemoveGimmick(gimmicks[^1]);
        UpdateGimmickMesh(true);
        for (int i = lostObjects.Count - 1; i >= 0; i--) lostObjects[i].Trash();
        lostObjects.Clear();
        labelMng.Destroy();
        screenMng.NormalZoomSetting();
        foreach (var enemy in process.enemyList)
        {
            enemy.RemoveSpriteController();
            Destroy(enemy.sceneObject);
        }
        process.enemyList.Clear();
    }

    /// <summary>Moves the front units to the map's start positions. If there are none, the wave is counted anyway.</summary>
    private void DeployFloorUnits(IEnumerable<BuddyUnit> buddies, bool isPlaced)
    {
        bool isAny = false;
        int place = 0;
        foreach (var buddy in buddies)
        {
            int floor = place++;
            if (!buddy.isFront) continue;
            isAny = true;
            if (isPlaced) buddy.front.mapPosition = Map.ToPosition(container.map.deployFloors[floor]);
            waveMng.MyDeckEmit(buddy.front);
        }
        if (!isAny) waveMng.WaveCountIncrement();
    }

    private void MountBackUnits()
    {
        foreach (var unit in GetBackUnits())
        {
            unit.mapPosition = GameUtility.BackPosition;
            MountMyUnit(unit);
        }
    }
}
