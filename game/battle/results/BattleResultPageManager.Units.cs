using static ExternalData;
using static TransitMode;

/// <summary>What the team has learnt.</summary>
public partial class BattleResultPageManager
{
    [Serializable]
    public class DataPageBattleResultGetCharaExp
    {
        public ResultTowerUnitIconItem unitItemPrefab;
        public Transform unitGrid;
        public UILabel expValueLabel, campaignLabel, teamName;
        public SceneObject nextButton;

        internal readonly List<ResultTowerUnitIconItem> unitItems = [];
    }

    public DataPageBattleResultGetCharaExp dataPageBattleResultGetCharaExp = new();

    /// <summary>A tap ends the show.</summary>
    public void OnSkipGetCharaExp() => dataPageBattleResultGetCharaExp.unitItems.ForEach(static item => item.SkipExpUpEffect());

    private sealed class PageBattleResultGetCharaExp(BattleResultPageManager manager, Transform root) : PageBase(manager, root)
    {
        private const int CellWidth = 140, CellHeight = 248;

        private readonly DataPageBattleResultGetCharaExp data = manager.dataPageBattleResultGetCharaExp;
        private bool isStarted;

        public override bool isOnTransitMode(TransitMode mode) => mode == BattleResult_GetCharaExp;

        public override void Start()
        {
            base.Start();
            if (data.unitItems.Count > 0) return; // shown once already
            var result = ed.missionResultData;
            data.expValueLabel.text = $"{manager.totalCharaExp}";
            data.teamName.text = $"{ed.GetLanguageData("comnon_name_477")} {ed.getCurrentMissionTeamNo}";
            data.campaignLabel.transform.parent.sceneObject.SetActive(result.charaExpBonusRatio > 1);
            data.campaignLabel.text = string.Format(ed.GetLanguageData("campaign_30"), result.charaExpBonusRatio);
            data.nextButton.SetActive(false);
            AddUnits(result);
        }

        /// <summary>Who fought stands above his partner, as in the team. Whoever has left the player meanwhile isn't shown.</summary>
        private void AddUnits(MissionResultData result)
        {
            for (int i = 0; i < result.beforeCharas?.Count; i++)
            {
                if (result.beforeCharas[i] is not { chara_no: not 0 } before || !ed.IsExsistCharaData(before.chara_no)) continue;
                var item = data.unitItemPrefab.Copy(data.unitGrid);
                item.transform.localPosition = new Vector3((i / 2 - 1) * CellWidth, -(i % 2) * CellHeight);
                item.SetItem(before, result.afterCharas.FindLast(after => after.chara_no == before.chara_no) ?? before);
                data.unitItems.Add(item);
            }
        }

        public override void Update()
        {
            base.Update();
            if (!isOn || !IsTweensOpen || data.nextButton.isActiveSelf) return;
            if (!isStarted) data.unitItems.ForEach(static item => item.StartExpUpEffect());
            isStarted = true;
            data.nextButton.SetActive(!data.unitItems.Exists(static item => item.isRunningEffect));
        }
    }
}
