using static GameConfig;
using static TransitMode;

/// <summary>Once the side stories are unlocked, the player can choose between them and the main story, each in a normal and a hard version.</summary>
public partial class HomeManager
{
    public Transform rootPageHomeMissionStoryCommonTop;
    public HomeStoryChoice storyChoice, sideStoryChoice;

    /// <summary>Whether the player can choose. The choice is skipped if there are no side stories, or if the player hasn't cleared a stage yet.</summary>
    public static bool isStoryChoiceThere =>
        (SystemConfig.isJapanRom ? ed.playerParamInfo.isJapanSideStory : ed.playerParamInfo.isOverseasSideStory) && ed.progressSideStoryStages.Count > 0 &&
        ed.progressStoryStages.Any(static stage => stage.Value && ed.IsOpenDateStage(StageCategory.Story, (uint)stage.Key)); // without the tutorial's

    public void OnClickMissionStoryCommonBackButton() => Go(SE_Type.SE_CANCEL_AUDIO, Home_Home);
    public void OnClickMissionStoryCommonStoryButton() => Go(SE_Type.SE_MODE_CHANGE_AUDIO, Mission_Story_Stage_Normal);
    public void OnClickMissionStoryCommonSideStoryButton() => Go(SE_Type.SE_MODE_CHANGE_AUDIO, Mission_Story_Stage_SideStoryNormal);

    public void OnClickMissionStoryCommonHardButton() => Go(SE_Type.SE_MODE_CHANGE_AUDIO, Mission_Story_Stage_Hard);
    public void OnClickMissionStoryCommonSideStoryHardButton() => Go(SE_Type.SE_MODE_CHANGE_AUDIO, Mission_Story_Stage_SideStoryHard);

    public void OnclickHardCautionIconButton() => TellWhatUnlocks(CommonManager.ConfirmDialogType.HomeMissionStoryCommonCaution);
    public void OnclickSideStoryHardCautionIconButton() => TellWhatUnlocks(CommonManager.ConfirmDialogType.HomeMissionSideStoryCommonCaution);

    private static void TellWhatUnlocks(CommonManager.ConfirmDialogType caution)
    {
        Play(SE_Type.SE_SELECT);
        cm.OpenConfirmDialog(caution, static close => close());
    }

    private sealed class PageHomeMissionStoryCommonTop(HomeManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == Home_MissionStoryCommonTop;

        public override void Start()
        {
            base.Start();
            manager.storyChoice.Show(StageCategory.Story, StageCategory.StoryHard, ed.progressHardStages.Count == 0);
            manager.sideStoryChoice.Show(StageCategory.SideStory, StageCategory.SideStoryHard, !ed.CheckClearSideStoryStage());
            CreateBeginnerSign();
        }

        /// <summary>The signs for this page are in the order of its four buttons.</summary>
        private void CreateBeginnerSign()
        {
            var signs = ed.beginnerSignDataList.FindAll(static sign => sign.categoryId == (int)BeginnerSignAsset.categoryType.storyMode);
            SceneObject[] ways = [manager.storyChoice.normal, manager.storyChoice.hard, manager.sideStoryChoice.normal, manager.sideStoryChoice.hard];
            foreach (var (way, sign) in ways.Zip(signs))
            {
                um.DestroyChildObject(way.transform, BeginnerSignAsset.GetBeginnerMarkPrefabName());
                if (sign.isEnabld) um.CreateBeginnerIcon(way.transform, sign.signPosX, sign.signPosY, manager.beginnerIconPrefab);
            }
        }
    }
}

/// <summary>One kind of story. Above its buttons, the stages that are announced are shown in turn.</summary>
public sealed class HomeStoryChoice : Component
{
    private const float Seconds = 5, FadeSeconds = 0.4f;

    public UILabel flavorText;
    public UIWidget picture;
    public StageBannerLoader stageBannerLoader;
    public SceneObject normal, hard, newIcon, hardNewIcon, normalLock, hardLock;
    /// <summary>Shown on the picture of an announced stage, until the stage is cleared.</summary>
    public SceneObject newChapter;

    private List<StageData> pickups = [];
    private StageCategory category;
    private int shown;
    private float time;

    private static ExternalData ed => ExternalData.instance;

    public void Show(StageCategory normal, StageCategory hard, bool isHardLocked)
    {
        category = normal;
        pickups = GetPickUpStageData(normal);
        normalLock.SetActive(ed.getCategoryProgressList(normal).Count == 0);
        hardLock.SetActive(isHardLocked);
        newIcon.SetActive(CheckNewICon(normal));
        hardNewIcon.SetActive(!isHardLocked && CheckNewICon(hard));
        ResetPickUpImageIndex();
    }

    /// <summary>Returns the stages that are announced, the latest first.</summary>
    private static List<StageData> GetPickUpStageData(StageCategory category) =>
        [.. ed.GetOpenDateStages(category).OrderByDescending(static open => open.sort_no)
            .Select(open => ed.GetStageData(category, (int)open.mission_stage_id)).Where(static stage => stage is { pickUp: true })];

    private void ResetPickUpImageIndex()
    {
        (shown, time) = (-1, 0);
        flavorText.text = "";
        newChapter.SetActive(false);
        stageBannerLoader.LoadIconTexture(category, 0);
    }

    private static bool CheckNewICon(StageCategory category) => ed.getCategoryProgressList(category).Keys.Any(id =>
        ed.IsOpenDateStage(category, (uint)id) && ed.IsOpenMission(category, (uint)id) && ed.IsNewStage(category, (uint)id));

    protected override void OnAfterFrame()
    {
        if (pickups.Count == 0) return;
        time += Time.unscaledDelta;
        int now = (int)(time / Seconds) % pickups.Count;
        if (now != shown)
        {
            shown = now;
            flavorText.text = ed.GetLanguageData(pickups[now].flavorTextLangId);
            newChapter.SetActive(pickups[now].preview && !ed.getCategoryProgressList(category).GetValueOrDefault(pickups[now].id));
            stageBannerLoader.LoadIconTexture(category, pickups[now].imageId);
        }
        float place = time % Seconds;
        flavorText.alpha = picture.alpha = pickups.Count == 1 ? 1 : Math.Clamp(Math.Min(place, Seconds - place) / FadeSeconds, 0, 1);
    }
}
