using static GameConfig;
using static TransitMode;

/// <summary>The entrance of a boss, with its announcement, its music, its gauge and sometimes its story.</summary>
public partial class GameManager
{
    /// <summary>Whether a story waits until the boss has entered.</summary>
    private bool bossEvent;
    /// <summary>Whether a story is playing during the battle.</summary>
    private bool eventPause;

    public void MountBossSetting(CharacterUnit boss)
    {
        var (alive, count) = (mapManager.GetActiveBossCount(), mapManager.GetBossCount());
        process.FadeOutWhiteBoard();
        if (waveMng.waveSkip)
        {
            if (boss.isBossParts) screenMng.BossZoomSetting(boss.mapPosition.x);
            PlayBossBGM();
            ShowBossGauge(true);
            bossEvent = false;
        }
        else if (!mapManager.IsFirstBoss())
        {
            process.NextBossSetting(boss);
            ShowBossGauge(false);
            if (boss.isBossParts) screenMng.BossZoomSetting(boss.mapPosition.x);
            else screenMng.NormalZoomSetting();
        }
        else if (floorEffect == null && !boss.isMounted) Announce(boss, () => ShowBossGauge(false));
        container.vsLifeGauge.SetPvPMode(false);
        boss.simulate = EmSimulateHp;

        void ShowBossGauge(bool isSkip)
        {
            container.vsLifeGauge.sceneObject.SetActive(true);
            boss.SetBossHPGauge(container.vsLifeGauge, alive, count, isSkip);
        }
    }

    private void Announce(CharacterUnit boss, Action showGauge)
    {
        AudioManager.instance.BGMStop();
        if (boss.isBossParts) screenMng.BossZoomSetting(boss.mapPosition.x);
        bool isLast = battleMode != BattleMode.Multi && mapManager.IsLastBoss();
        bossEvent = isLast;
        bool isTowersLast = isLast && battleMode == BattleMode.Tower;
        if (isTowersLast) boostMng.SetActive(false);
        floorEffect = isTowersLast ? CreateLastBossEffect() : CreateBossEffect();
        if (floorEffect == null)
        {
            Fight();
            return;
        }
        floorEffect.SetPlayEndDestroy(true);
        floorEffect.SetDestroyEndCallback(Fight);
        floorEffect.PlayEffect();

        void Fight()
        {
            PlayBossBGM();
            showGauge();
            boostMng.SetActive(true);
        }
    }

    public void PlayBGM() => SceneManager.instance.PlayBattleSceneBGM(BattleScene);

    private void PlayBossBGM()
    {
        var ed = ExternalData.instance;
        string own = SceneManager.instance.IsChangeBGMTransit(BattleScene) ? ed.GetBGMOpen(BattleType.Boss) : null;
        PlayMusic(string.IsNullOrEmpty(own) ? process.BossBGM : own);
    }

    private static TransitParam BattleScene => new() { scene = nameof(SceneList.SceneBattle), to = (uint)Battle_Main };

    private static partial void TellStory(int story, Action ended);

    private void BossEventStart()
    {
        var ed = ExternalData.instance;
        ed.SetMissionStoryMode(ed.missionId, StoryMode.Talk, () =>
        {
            Hold(true);
            TellStory((int)ed.missionStoryData.story_id, () =>
            {
                Hold(false);
                PlayBossBGM();
            });
        }, null);

        void Hold(bool isHeld)
        {
            eventPause = isHeld;
            timeMng.SetTime(BattleTimeManager.TimeCase.Story, isHeld);
            SetUpdatePause(isHeld);
            if (container.AutoPlayPlate != null) container.AutoPlayPlate.Get<UIWidget>().alpha = isHeld ? 0 : 1; // it would be visible below the text
        }
    }
}
