using AchievementsCategory = DadododAchievementsAsset.AchievementsCategory;

/// <summary>The categories of tasks. Panels have a separate page.</summary>
public sealed class InfiniteScrollAchievementsCategoryList
    : InfiniteScrollCommonListBase<AchievementsCategoryRankData, InfiniteScrollAchievementsCategoryListItem>
{
    public void Initialize(IEnumerable<AchievementsCategoryRankData> categories)
    {
        SetRecords([.. categories.Where(static row => row.category != (int)AchievementsCategory.Tutorial && !ExternalData.IsPanelMissionCategory(row.category))
            .OrderBy(static row => row.sortNo)], true);
        ed.achieveCategory = 0;
    }

    protected override void ShowRecord(InfiniteScrollAchievementsCategoryListItem row, AchievementsCategoryRankData category) => row.SetData(category);
}

public sealed class InfiniteScrollAchievementsCategoryListItem : InfiniteScrollItemBase
{
    public AchievementsCategoryListItem item;

    private AchievementsCategoryRankData category;

    public void SetData(AchievementsCategoryRankData category)
    {
        this.category = category;
        item.SetData(category);
        Get<BoxCollider>().enabled = !item.LockObject.isActiveSelf;
    }

    public void OnClickSelectCategoryItem()
    {
        ed.achieveCategory = category.category;
        SceneManager.instance.Go(TransitMode.Achievements_PageListNotAchieved);
    }
}

/// <summary>A category in the list, with its progress and its waiting rewards, or the rank that unlocks it.</summary>
public sealed class AchievementsCategoryListItem : LanguageUtil
{
    private static readonly Color Locked = new(0.3f, 0.3f, 0.3f);

    public TextureString iconTexture;
    public UISprite lineSprite, FrameSprite;
    public UILabel achievementsTitle, progressCountLabel, countLabel, LockLabel;
    public SceneObject newMark, badge, LockObject;
    public AchievementCharaIcon charaIcon;

    public void SetData(AchievementsCategoryRankData row)
    {
        achievementsTitle.text = ed.GetLanguageData(row.categoryLangID);
        progressCountLabel.text = ed.GetAchievementProgressText(row.category);
        iconTexture.SetTexture(row.categoryTextureString);
        lineSprite.color = new(row.colorR / 255f, row.colorG / 255f, row.colorB / 255f);
        charaIcon.transform.localPosition = new(row.posX, row.posY);
        charaIcon.Show(row.category);
        bool isOpen = row.rank < 0 || ed.getPlayerRank >= row.rank;
        int waiting = ed.GetUnreceivedAchievements(category => (int)category == row.category).Count;
        LockObject.SetActive(!isOpen);
        LockLabel.text = ed.GetLanguageData("system_783", row.rank);
        FrameSprite.color = isOpen ? Color.white : Locked;
        newMark.SetActive(isOpen && ed.ExistNewAchievementInCategory(row.category));
        badge.SetActive(isOpen && waiting > 0);
        countLabel.text = $"{waiting:#,0}";
    }
}
