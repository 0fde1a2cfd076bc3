using Net;
using static GameConfig;
using static TransitMode;

/// <summary>Skips battles that were won before. The player chooses their number, and the team that counts as having fought them.</summary>
public partial class LocationPageManager
{
    [Serializable]
    public class DataPageLocationBattleSkipTop
    {
        public MissionSubject missionSubject;
        public UILabel useTicketValueLabel, useStaminaValueLabel, okButtonStaminaValueLabel, dropRateLabel;
        public SceneObject unitIconPrefab, dropRateParent;
        public Transform unitIconParent;
        public UISprite dropRateBoxIcon;
        public MultiSelectCounter multiSelectCounter;
        public UIButton okButton;
    }

    public DataPageLocationBattleSkipTop dataPageLocationBattleSkipTop = new();

    /// <summary>Prevents a second request while the first one is running.</summary>
    private bool isSkipping;

    private sealed class PageLocationBattleSkipTop(LocationPageManager manager, Transform root) : PageBase(manager, root)
    {
        private const int UNIT_ICON_START_POS_X = -250, UNIT_ICON_SPACE = 125, UNIT_ICON_MAX_NUM = 5, MostSkips = 10;

        private readonly DataPageLocationBattleSkipTop data = manager.dataPageLocationBattleSkipTop;
        private readonly List<UnitIconBase> unitIcons = [];

        public override bool isOnTransitMode(TransitMode mode) => mode is Location_BattleSkip_Top or Location_SubMission_BattleSkip;

        public override void Start()
        {
            base.Start();
            manager.isSkipping = false;
            data.missionSubject.SetMissionData(ed.userInfo.selectMissionData, static () =>
            {
                Play(SE_Type.SE_SELECT);
                sm.Go(Location_SubMission_BattleSkip);
            });
            CreateTeamIcons();
            SetTeamIcons();
            manager.ShowDropRate(ed.GetMissionInfo(ed.missionId), data.dropRateParent, data.dropRateLabel, data.dropRateBoxIcon);
            int wanted = data.multiSelectCounter.currentCnt;
            data.multiSelectCounter.Initialize(GetMaxExchangeCount(), 1);
            data.multiSelectCounter.SetCurrentCnt(wanted);
            UpdateCommonExchange();
        }

        private void CreateTeamIcons()
        {
            while (unitIcons.Count < UNIT_ICON_MAX_NUM)
            {
                var icon = data.unitIconPrefab.Copy(data.unitIconParent).Get<UnitIconBase>();
                icon.transform.localPosition = new Vector3(UNIT_ICON_START_POS_X + UNIT_ICON_SPACE * unitIcons.Count, 0);
                icon.transform.localScale = new Vector3(0.8f, 0.8f, 1);
                unitIcons.Add(icon);
            }
        }

        private void SetTeamIcons()
        {
            var team = ed.getCurrentTeamCharaDatas;
            for (int i = 0; i < unitIcons.Count; i++)
            {
                if (team.ElementAtOrDefault(i) is not { chara_no: not 0 } chara)
                {
                    unitIcons[i].SetEject(false);
                    continue;
                }
                unitIcons[i].EditUnitData(chara, InfiniteScrollItemBase.SortType.None, isCollider: true, isLongPress: true);
            }
        }

        /// <summary>Returns how many battles can be skipped with the available tickets, stamina and attempts.</summary>
        private static int GetMaxExchangeCount()
        {
            uint cost = (uint)ed.getSelectMissionStamina, most = Math.Min(MostSkips, ed.getBattleSkipBill);
            if (cost > 0) most = Math.Min(most, ed.getStamina / cost);
            return ed.GetLimitedMission(ed.missionId) is { } limited ? Math.Min((int)most, limited.count) : (int)most;
        }

        private void UpdateCommonExchange()
        {
            long count = data.multiSelectCounter.currentCnt, cost = count * ed.getSelectMissionStamina;
            data.useTicketValueLabel.text = $"{ed.getBattleSkipBill:#,0} → {Math.Max(0, ed.getBattleSkipBill - count):#,0}";
            data.useStaminaValueLabel.text = $"{ed.getStamina:#,0} → {Math.Max(0, ed.getStamina - cost):#,0}";
            data.okButtonStaminaValueLabel.text = $"{cost:#,0}";
            data.okButton.isEnabled = data.multiSelectCounter.CanExecute() && !manager.isSkipping;
        }

        public override void Update()
        {
            base.Update();
            var counter = data.multiSelectCounter;
            if (!isOn || !counter.isUpdateOnSlider && !counter.isUpdateOnButton) return;
            if (counter.isUpdateOnSlider) counter.UpdateCountOnSlider();
            else counter.UpdateSliderOnButton();
            counter.isUpdateOnSlider = counter.isUpdateOnButton = false;
            UpdateCommonExchange();
        }
    }

    public void OnClickSelectBattleSkipTeam() => sm.Go(Location_BattleSkip_LocationTop);

    public void OnClickBattleSkip()
    {
        if (isSkipping) return;
        isSkipping = true;
        dataPageLocationBattleSkipTop.okButton.isEnabled = false;
        Play(SE_Type.SE_SELECT);
        SaveTeams(StartBattleSkip);
    }

    private void StartBattleSkip()
    {
        var mission = ed.userInfo.selectMissionData;
        nm.Skip((uint)mission.mission_id, (uint)dataPageLocationBattleSkipTop.multiSelectCounter.currentCnt, mission.getCoin, answer =>
        {
            if (NetworkManager.IsMissionResponseOk((StatusCode)answer.status_code, static () => BackSelectMissionPage(isStageList: true)))
                sm.Go(Location_BattleSkip_Result);
        });
    }

    /// <summary>Returns to the list where the mission was selected, or to the list of stages.</summary>
    internal static void BackSelectMissionPage(bool isStageList)
    {
        var kind = StageKind.Of(ed.userInfo.selectMissionData.category);
        if (kind.hasLists) sm.Go(isStageList ? kind.stages : kind.missions);
    }
}
