using System.Collections;
using static TransitMode;

/// <summary>The departure: the player chooses a team, puts everybody into the right place, and sets out.</summary>
public partial class LocationPageManager : ManagerPageBase
{
    public Transform rootPageTop, rootPageSubMission, rootPageBattleSkipTop, rootPageBattleSkipResult;
    public LocationRollListAdviser rollListAdviser;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneLocation);
        rollListAdviser.CreateRows(this);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageLocationTop(this, rootPageTop));
        AddRoomPages();
        pages.AddPage(new PageLocationSubMission(this, rootPageSubMission));
        pages.AddPage(new PageLocationBattleSkipTop(this, rootPageBattleSkipTop));
        pages.AddPage(skipResult = new PageLocationBattleSkipResult(this, rootPageBattleSkipResult));
        OpenScene(Location_Top);
    }

    private static void Play(AudioManager.SE_Type sound) => am.SE_UI_play(sound, ed.getSEVolume, false);

    // ---- all extra goals of the mission -------------------------------------------------------------------------

    [Serializable]
    public class DataPageLocationSubMission : CommonDialogSetting
    {
        public MissionGoals missionSpacialRewardItems;
    }

    public DataPageLocationSubMission dataPageSubMission = new();

    private sealed class PageLocationSubMission(LocationPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageLocationSubMission dialog = manager.dataPageSubMission;

        public override bool isOnTransitMode(TransitMode mode) => mode is Location_SubMission_BattleSkip or >= Location_SubMission_Mission_Solo and <= Location_SubMission_Mission_Guest_mode;

        public override void Start()
        {
            base.Start();
            if (dialog.window == null) dialog.CreateWindow(activateRoot.transform, manager.OnClickSubMissionOk, null);
            dialog.SetState(ed.GetLanguageData("common_name_57"), "", "", null, false);
            dialog.UpdateUI();
            if (ed.GetMissionInfo(ed.missionId) is { } mission) dialog.missionSpacialRewardItems.Initialize(ed.missionId, mission);
            Lock(true);
        }

        public override void End()
        {
            base.End();
            Lock(false);
        }

        private static void Lock(bool isLocked)
        {
            if (CommonManager.isInstance) cm.pageManager.dataPageCommon.FooterColliderEnableWithoutUICamera(isLocked);
        }
    }

    /// <summary>From a page of a room to its goals.</summary>
    private const int GoalsOfRoom = Location_SubMission_Mission_Host - Location_Top_mission_Host_standby;

    public void OnClickSubMissionButton()
    {
        Play(AudioManager.SE_Type.SE_SELECT);
        sm.TransitTo(SceneManager.IsMultPlayStandBy(page) ? page + GoalsOfRoom : Location_SubMission_Mission_Solo, null);
    }

    public void OnClickSubMissionOk()
    {
        Play(AudioManager.SE_Type.SE_SELECT);
        sm.TransitTo(page switch
        {
            Location_SubMission_BattleSkip => Location_BattleSkip_Top,
            Location_SubMission_Mission_Solo => Location_Top_mission_Solo_Setting,
            _ => page - GoalsOfRoom,
        }, null);
    }
}
