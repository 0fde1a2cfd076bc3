using static BattleInfoConnecter;
using static BattleTutorialManager.CheckPoint;

/// <summary>The battle's update in each frame, after that of all other components, and the sending of moves.</summary>
[Steps(StepOrder.Last)]
public partial class GameManager
{
    private const int SecondWave = 2;

    /// <summary>Set by the connection to the other players, processed at the start of the next frame.</summary>
    private bool call_continue, call_gameover;

    /// <summary>Whether the opponent has given up.</summary>
    public bool call_giveup { get; private set; }

    /// <summary>Visible units that no longer fight, or don't fight yet.</summary>
    public readonly List<CharacterUnit> tempUnitUpdate = [];

    /// <summary>The parts of the battle that are updated in a frame: the units and field effects, the items on the field, and the fight itself.</summary>
    [Flags]
    private enum Pass { None = 0, Units = 1, Items = 2, Looks = Units | Items, Process = 4, All = Looks | Process }

    protected override void OnFrame()
    {
        if (isBegun) Step();
    }

    /// <summary>Updates the battle by one frame. Also called by tools that run a battle without a screen.</summary>
    public void Step()
    {
        if (isDialog) return;
        // The host's decision may arrive before this device has shown the defeat.
        if (GetPhase() is Phase.GiveUp or Phase.GameOver && Take(ref call_continue)) GameContinue();
        if (Take(ref call_gameover)) process.CallGameOver();
        UpdateReset();
        var pass = FindPass();
        if (process.DisconnectCheck()) return;

        bool advance = pass.HasFlag(Pass.Process);
        process.PrevFixedUpdate(advance);
        bool isDone = UpdateUnits(pass);
        if (pass.HasFlag(Pass.Items)) UpdateItems();
        if (!IsUpdatePause) UpdateGlobals();
        if (isDone) UpdateFollowers();
        connectMng.Update();
        itemMng.CheckDestroy();
        cards.RemoveAll(card => card.SafeDestroy());
        process.FixedUpdate(advance);
        UpdateTasks();
        SpriteController.LastUpdateController();
    }

    private static bool Take(ref bool call)
    {
        bool isCalled = call;
        call = false;
        return isCalled;
    }

    private void UpdateReset()
    {
        foreach (var unit in GetAliveAllUnits()) unit.UpdateReset();
        for (int i = gimmicks.Count - 1; i >= 0; i--) gimmicks[i].UpdateReset();
        for (int i = lostObjects.Count - 1; i >= 0; i--) lostObjects[i].UpdateReset();
        SetUpTasks();
        for (int i = taskList.Count - 1; i >= 0; i--) taskList[i].UpdateReset();
        boostMng.UpdateReset();
    }

    // ---- events that the fight waits for ------------------------------------------------------------------------

    private Pass FindPass()
    {
        if (IsUpdatePause) return Pass.None;
        if (BattleTutorialManager.instance.isTutorialUpdate)
        {
            if (GetPhase() == Phase.Touch) ViewTouch();
            return Pass.Looks;
        }
        if (process.isSyncWait) return Pass.Looks;
        if (unitAction.Count > 0)
        {
            if (healEffect == null) Advance(unitAction);
            touchMng.Disable();
            markerMng.Update(blind);
            return Pass.Looks;
        }
        if (loadQueue.Count > 0)
        {
            wipe.WipeIn(container.wipeInTime);
            touchMng.Disable();
            return Pass.Looks;
        }
        if (!wipe.isWipeOutEnd)
        {
            wipe.WipeOut(container.wipeOutTime);
            return Pass.Looks;
        }
        if (finishEffect != null)
        {
            finishEffect.Pause(actionMng.IsEffectUpdate());
            markerMng.Update(true);
            return Pass.None;
        }
        if (floorEffect != null)
        {
            floorEffect.Pause(false);
            if (!floorEffect.isActive)
            {
                floorEffect.SetActive(true);
                floorEffect.PlayEffect();
            }
            touchMng.Disable();
            return Pass.Looks;
        }
        if (moveUnits.Count > 0 && changeMng.isChange)
        {
            changeMng.Update();
            return Pass.Looks;
        }
        if (UpdateEntrances()) return Pass.Looks;
        if (syncActions.Count > 0) return Pass.Looks;
        if (changeMng.isChange)
        {
            changeMng.Update();
            ViewTouch();
            if (!changeMng.isChange) BattleTutorialManager.instance.CheckPointPass(BattleTutorialManager.CheckPoint.ChangeBuddy);
            return Pass.Looks;
        }
        if (timeStop > 0)
        {
            timeStop -= Time.delta;
            return Pass.Items;
        }
        return Pass.All;
    }

    private void ViewTouch()
    {
        touchMng.Update_View();
        markerMng.Update(blind);
    }

    private static void Advance(List<CharacterUnit.IUnitData> actions)
    {
        for (int i = actions.Count - 1; i >= 0; i--)
        {
            var action = actions[i];
            if (action.Update()) actions.Remove(action);
        }
    }

    /// <summary>Returns true while a unit is entering.</summary>
    private bool UpdateEntrances()
    {
        if (moveUnits.Count > 0)
        {
            UpdateMoves();
            markerMng.Update(blind);
            return true;
        }
        if (!waveMng.IsWave) return false;
        UpdateWave();
        return true;
    }

    private void UpdateWave()
    {
        waveMng.WaveUpdate();
        touchMng.Disable();
        if (waveMng.IsWave) return;
        if (waveMng.waveCount == SecondWave) PlayWaveStartEffect();
        if (bossEvent && ExternalData.instance.IsStoryPlay) BossEventStart();
        BattleTutorialManager.instance.CheckPointPass(bossEvent ? EnemyWaveBossEnd : EnemyWaveEnd);
        bossEvent = false;
    }

    // ---- units and their surroundings ---------------------------------------------------------------------------

    /// <summary>Returns true if the units were fully updated.</summary>
    private bool UpdateUnits(Pass pass)
    {
        bool isWhole = pass.HasFlag(Pass.Units);
        if (pass.HasFlag(Pass.Process))
        {
            isWhole = !actionMng.IsEffectUpdate();
            if (isWhole)
            {
                process.Update();
                markerMng.Update(blind);
            }
        }
        if (!isWhole)
        {
            FixedCharacterInvalidUpdate();
            return false;
        }
        FixedCharacterUpdate();
        PushCharacterUpdate();
        for (int i = gimmicks.Count - 1; i >= 0; i--) gimmicks[i].Update();
        return true;
    }

    public void FixedCharacterUpdate()
    {
        foreach (var unit in GetAllUnits()) UpdateUnit(unit);
        foreach (var unit in GetBackUnits())
        {
            if (unit.isAlive) unit.BackUpdate();
            else unit.BackDeadUpdate();
        }
        foreach (var unit in tempUnitUpdate) UpdateUnit(unit);
        UpdateCrowd();
    }

    private void UpdateUnit(CharacterUnit unit)
    {
        if (unit.isAlive)
        {
            unit.BattleUpdate();
            JoinCrowd(unit);
        }
        else unit.DeadUpdate();
    }

    private void FixedCharacterInvalidUpdate()
    {
        foreach (var unit in GetAliveAllUnits()) unit.InvalidUpdate();
    }

    private void UpdateItems()
    {
        itemMng.Update();
        for (int i = cards.Count - 1; i >= 0; i--) cards[i].Update();
    }

    private void UpdateGlobals()
    {
        BattleRangeBlock.GlobalUpdate();
        CharacterUnit.GlobalUpdate();
        BuddyUnit.GlobalUpdate();
        GameUtility.GlobalUpdate();
        Gimmick.StatusSupport.GlobalUpdate();
        if (!timeMng.IsTime(BattleTimeManager.TimeCase.Finish)) screenMng.Update();
        boostMng.Update();
        labelMng.Update();
    }

    private void UpdateFollowers()
    {
        for (int i = lostObjects.Count - 1; i >= 0; i--)
        {
            var lost = lostObjects[i];
            if (!lost.LostUpdate()) continue;
            lost.Trash();
            lostObjects.Remove(lost);
        }
        RunSyncActions();
        for (int i = process.deckList.Length - 1; i >= 0; i--) process.deckList[i].Update();
    }

    /// <summary>Runs all queued actions together once nothing blocks them.</summary>
    private void RunSyncActions()
    {
        syncStopper.RemoveAll(isHeld => !isHeld());
        if (syncStopper.Count > 0) return;
        for (int i = syncActions.Count - 1; i >= 0; i--) syncActions[i]();
        syncActions.Clear();
    }

    private void SetUpTasks()
    {
        for (int i = startTasks.Count - 1; i >= 0; i--) startTasks[i].Setup();
        startTasks.Clear();
    }

    private void UpdateTasks()
    {
        SetUpTasks();
        for (int i = taskList.Count - 1; i >= 0; i--)
        {
            var task = taskList[i];
            task.Update();
            if (!task.isEnd) continue;
            task.Final();
            taskList.Remove(task);
        }
    }

    // ---- continuing after a defeat ------------------------------------------------------------------------------

    private void GameContinue()
    {
        timeMng.SetTime(BattleTimeManager.TimeCase.Failed, false);
        Play("SE_94_continue");
        AddSubAchivement((int)GameConfig.SubMissionConditionType.Continue, 1);
        currentHP.value = currentMaxHP.value;
        foreach (var unit in GetAllMyUnitPlate()) unit.ContinueRefresh();
        actionMng.Reset();
        touchMng.Reset();
        foreach (var unit in GetMyUnits()) unit.MountController();
        process.phase = Phase.Recovery;
        failedMng.Continue();
    }

    // ---- moves --------------------------------------------------------------------------------------------------

    /// <summary>Sends a move of this player to all players. It comes back as if another player had made it.</summary>
    public void SendInfo(ConnectInfo info) => connecter.SendInfo(info);

    public void SendNext() => connecter.SendNext();

    public void AddUnitAction(CharacterUnit.IUnitData action) => unitAction.Add(action);
}
