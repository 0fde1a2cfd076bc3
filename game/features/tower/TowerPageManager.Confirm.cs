using static TransitMode;

/// <summary>Shows all three teams again before the battle.</summary>
public partial class TowerPageManager
{
    [Serializable]
    public class DataPageTowerConfirmTeam
    {
        public List<ConfirmListItem> confirmItems = [];
        /// <summary>Says that a defeated player can't continue for a jewel.</summary>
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
