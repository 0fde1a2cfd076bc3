using System.Collections;
using static TransitMode;

/// <summary>The winners in front of their mission's name, and the mission's own reward.</summary>
public partial class BattleResultPageManager
{
    [Serializable]
    public class DataPageBattleResultTitle
    {
        /// <summary>The word for a victory, for a return from the tower, or for a defeat on its first floor.</summary>
        public TextureString word;
        /// <summary>The name of the mission, which is on every sheet.</summary>
        public List<MissionSubject> missionSubjects;
        /// <summary>The leader is in front of the two others.</summary>
        public List<UITexture> winners;
        /// <summary>The paper that flies after a victory.</summary>
        public SceneObject paper;
    }

    [Serializable]
    public class DataPageBattleResultMainReward
    {
        public SceneObject okButton;
        public ResultHostDialog resultHostDialog;
    }

    public DataPageBattleResultTitle dataPageBattleResultTitle = new();
    public DataPageBattleResultMainReward dataPageBattleResultMainReward = new();

    private sealed class PageBattleResultTitle(BattleResultPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageBattleResultTitle data = manager.dataPageBattleResultTitle;

        public override bool isOnTransitMode(TransitMode mode) => mode is >= BattleResult_MainRewardPrepare and <= BattleResult_StaminaRecoveryJewelError;

        /// <summary>Called for each page.</summary>
        public override void Start()
        {
            base.Start();
            foreach (var subject in data.missionSubjects)
            {
                subject.SetMissionData(manager.playedSubject, null);
                if (isTower && ed.sroadResultData.clearMap > 0)
                    subject.stage.text = ed.GetLanguageData("system_738", ed.sroadResultData.clearMap);
            }
            bool hasWon = !isTower || ed.sroadResultData.clearMap > 0;
            data.word.SetTexture(!hasWon ? "pvp_result_defeat_txt"
                : isTower && ed.towerResultType == ExternalData.TowerResultType.Giveup ? "result_climbed_txt" : "pvp_result_victory_txt");
            data.paper.SetActive(hasWon);
            if (hasWon && data.winners[0].mainTexture == null) manager.StartRoutine(ShowWinners());
        }

        private static bool isTower => ed.battleMode == GameConfig.BattleMode.Tower;

        private static IEnumerable<Net.CharaData> LastTowerTeam =>
            ed.sroadResultData.beforeCharas?.Chunk(ExternalData.TeamPlaces)
            .ElementAtOrDefault((int)(ed.userInfo.towerSentTeams?.LastOrDefault() ?? 1) - 1);

        private IEnumerator ShowWinners()
        {
            IEnumerable<Net.CharaData> fighters = ed.battleMode switch
            {
                GameConfig.BattleMode.Tower => LastTowerTeam,
                GameConfig.BattleMode.Multi => ed.getMultiTeamCharaData.Where(static (_, place) => place % 2 == 0), // the others were partners behind them
                _ => ed.getCurrentTeamCharaDatas,
            };
            var team = (fighters ?? []).Where(static chara => chara is { chara_id: not 0 }).ToList();
            for (int i = 0; i < data.winners.Count; i++)
            {
                var place = data.winners[i];
                place.enabled = false;
                if (i >= team.Count) continue;
                yield return ABRManager.instance.LoadUnitVictoryTextureCoroutine(ed.GetUnit(team[i].chara_id, GameConfig.BattleMode.Normal).cardImageId, picture =>
                {
                    place.mainTexture = picture;
                    place.enabled = picture != Texture.white;
                });
            }
        }
    }

    private sealed class PageBattleResultMainReward(BattleResultPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageBattleResultMainReward data = manager.dataPageBattleResultMainReward;

        public override bool isOnTransitMode(TransitMode mode) => mode is BattleResult_MainRewardPrepare or BattleResult_MainReward;

        public override void Update()
        {
            base.Update();
            if (!isOnChanged || !isOn) return;
            data.okButton.SetActive(false);
            data.resultHostDialog.rankUp.word = manager.dataPageBattleResultTitle.word.sceneObject;
            data.resultHostDialog.Open(() => data.okButton.SetActive(true));
            sm.Go(BattleResult_MainReward);
        }
    }
}
