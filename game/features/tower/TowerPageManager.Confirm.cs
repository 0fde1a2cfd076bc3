using static TransitMode;

/// <summary>Before the climb: all three teams once more.</summary>
public partial class TowerPageManager
{
    [Serializable]
    public class DataPageTowerConfirmTeam
    {
        public List<ConfirmListItem> confirmItems = [];
        /// <summary>Nobody gets up again for a jewel.</summary>
        public SceneObject noContinue;
    }

    public DataPageTowerConfirmTeam dataPageTowerConfirmTeam = new();

    private sealed class PageTowerConfirmTeam(TowerPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageTowerConfirmTeam data = manager.dataPageTowerConfirmTeam;

        public override bool isOnTransitMode(TransitMode mode) => mode is Tower_ConfirmTeam or Tower_StaminaRecovery or Tower_StaminaRecoveryJewelError;

        public override void Start()
        {
            base.Start();
            ed.towerReturnTransitMode = ExternalData.TowerReturnTransitMode.Confirm;
            for (int team = 0; team < data.confirmItems.Count; team++) data.confirmItems[team].SetItem(team);
            data.noContinue.SetActive(ed.selectedTowerMissionInfo is { } mission && MissionEnum.CheckRule(mission, MissionEnum.Rule.NoContinue));
        }
    }

    public void OnClickTowerConfirmTeam_StartBattleButton()
    {
        if (TellIfClosed()) return;
        if (ed.ExistCharacterInOneOfTowerTeams()) um.StartTowerBattle();
        else sm.Go(Tower_EmptyBrigadeWarning);
    }
}
