using static TransitMode;

/// <summary>The experience that the team has gained.</summary>
public partial class BattleResultPageManager
{
    [Serializable]
    public class DataPageBattleResultGetCharaExp
    {
        public TeamCharaExpUpEffectBase unitGrid;
        public UILabel expValueLabel, campaignLabel;
        public SceneObject nextButton;
    }

    public DataPageBattleResultGetCharaExp dataPageBattleResultGetCharaExp = new();

    /// <summary>A tap skips the animation.</summary>
    public void OnSkipGetCharaExp() => dataPageBattleResultGetCharaExp.unitGrid.SkipEffects();

    private sealed class PageBattleResultGetCharaExp(BattleResultPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageBattleResultGetCharaExp data = manager.dataPageBattleResultGetCharaExp;
        private bool isTeamItemInitialized, isStarted;

        public override bool isOnTransitMode(TransitMode mode) => mode == BattleResult_GetCharaExp;

        public override void Start()
        {
            base.Start();
            if (isTeamItemInitialized) return; // it has already been shown
            isTeamItemInitialized = true;
            var result = ed.missionResultData;
            data.expValueLabel.text = $"{manager.totalCharaExp:#,0}";
            data.campaignLabel.ShowBonus(result.charaExpBonusRatio);
            data.nextButton.SetActive(false);
            data.unitGrid.Initialize(result.beforeCharas ?? [], result.afterCharas);
            data.unitGrid.ShowName(ed.getCurrentMissionTeamNo);
        }

        public override void Update()
        {
            base.Update();
            if (!isOn || !IsTweensOpen || data.nextButton.isActiveSelf) return;
            if (!isStarted) data.unitGrid.StartEffects();
            isStarted = true;
            data.nextButton.SetActive(data.unitGrid.IsEffectEnd);
        }
    }
}
