using static GameConfig;
using static SceneList;
using static TransitMode;

/// <summary>The actions of the footer and of the back button.</summary>
public partial class UIManager
{
    /// <summary>Highlights a button while it is pressed, unless it leads to the current scene.</summary>
    public void OnPressFooter(CommonFooterObject button) => Flash(button, true);

    public void OnReleaseFooter(CommonFooterObject button) => Flash(button, false);

    private static void Flash(CommonFooterObject button, bool isOn)
    {
        if (!button.isForceFlash && Array.Exists(button.scene, SceneManager.IsExsistNowScene)) return;
        if (isOn) button.SetFlashOn();
        else button.SetFlashOff();
    }

    public void OnClickFooter(CommonFooterObject button)
    {
        if (sm.isTransiting || ed.isMatched) return;
        bool isStandby = MultiplayManager.instance.isCurrentRoom;
        if (!isStandby) sm.DisconnectMultiPlay();
        if (WebviewPageManager.instance is var web && web != null) web.ResetWebviewType();
        Play(SE_Type.SE_SELECT);
        var place = (FooterType)(button.name[0] - '0');
        if (TutorialManager.isInstance && tm.isTutorialPlay)
        {
            if (sm.getNowPlayTutorialData is { category: not (ushort)TutorialDataAsset.Categorys.FocusEvent }) return; // the guide waits for something else
            if (place == FooterType.Home) tm.PlayNextEvent();
            if (place is FooterType.Unit or FooterType.Gacha) tm.PlayNextPage();
            if (place == FooterType.Home) return;
        }
        // Some units have advantages in the league, so their pages need its tables.
        if (place == FooterType.Unit && ed.getOpenLeagueCycleId != 0)
            ResourceManager.instance.StartRoutine(ResourceManager.instance.LoadLeagueResources(ed.getOpenLeagueCycleId, ed.getCurrentLeagueSeasonId, Enter,
                static () => cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.NetworkConflict, static close => close())));
        else Enter();

        void Enter()
        {
            // While the tables were loading, a match may have begun, or the host of the room may have started the mission.
            bool isSettingOut = ed.isMatched || isStandby && (sm.isConnectOpen || sm.isTransitMaskCollider);
            if (!isSettingOut) sm.Go(button.page, leavesRoom: isStandby);
        }
    }

    /// <summary>Goes back one step and plays the sound for it.</summary>
    public void OnClickBackButton()
    {
        Play(SE_Type.SE_CANCEL_AUDIO);
        sm.BackAction();
    }

    // ---- the reel on the home page ------------------------------------------------------------------------------

    /// <summary>The mode that the home page's reel shows first. A new season of the league comes first only once.</summary>
    public int getHomeReelButtonIndex
    {
        get
        {
            var table = ed.playerParamInfo;
            if (ed.isNowTutorialPlay) return 0;
            if (table.homeReelButtonType != HomeReelButtonTypes.None) return (int)table.homeReelButtonType;
            foreach (var mode in table.useHomeReelButtonTypeList)
            {
                switch (mode)
                {
                    case HomeReelButtonTypes.PvP when ed.isExsistOpenPvP: return (int)mode;
                    case HomeReelButtonTypes.SRoad when ed.isExistOpenTower: return (int)mode;
                    case HomeReelButtonTypes.League when ed.isChangeLeagueSeason:
                        ed.isChangeLeagueSeason = false;
                        return (int)mode;
                    case HomeReelButtonTypes.PvP or HomeReelButtonTypes.SRoad or HomeReelButtonTypes.League: continue;
                    default: return 0;
                }
            }
            return 0;
        }
    }

    // ---- units --------------------------------------------------------------------------------------------------

    /// <summary>Shows a skill in action. From the album on the title screen, it is shown without the rest of the game.</summary>
    public void OnClickStartSkillViewer(Unit unit = null) => StartSkillViewer(unit, SkillViewer_PageSkillView, Title_SkillViewer_PageSkillView);
    public void OnClickStartSSkillViewer(Unit unit) => StartSkillViewer(unit, SkillViewer_PageSSkillView, Title_SkillViewer_PageSSkillView);
    public void OnClickStartLSkillViewer(Unit unit) => StartSkillViewer(unit, SkillViewer_PageLSkillView, Title_SkillViewer_PageLSkillView);

    private static void StartSkillViewer(Unit unit, TransitMode page, TransitMode pageOfTitle)
    {
        (ed.skillViewerUnitData, ed.skillViewerMode) = (unit ?? ed.getDetailUnitData, page);
        sm.Go((TransitMode)ed.transitParamTo == Title_UnitAlbum_Detail_Status ? pageOfTitle : page);
    }
}
