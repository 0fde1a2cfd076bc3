using System.Text.Json.Serialization;
using static MenuListItemData;

/// <summary>The menus, with the entries that this build and this player can see.</summary>
public partial class PlayerParamInfo
{
    private const int PrivacyOptions = 18;

    /// <summary>The tasks for beginners. They are loaded once.</summary>
    [JsonIgnore] public List<DadododAchievementsData> tutorialDatas;

    private static ExternalData ed => ExternalData.instance;

    /// <summary>Contains the page of bonus units only while there are any.</summary>
    public List<MenuListItemData> getUnitMenuDataList
    {
        get
        {
            var menu = m_unitMenuList.ConvertAll(static entry => new MenuListItemData(entry));
            if (!ed.isNowTutorialPlay && ed.IsExistTokkou()) menu.Add(tokkouCharaMenu);
            return Visible(menu);
        }
    }

    public List<MenuListItemData> getShopMenuDataList => Visible(m_shopMenuList);

    public List<MenuListItemData> getOtherMenuDataList =>
        Visible(m_otherMenuList).FindAll(static entry => entry is not { menuId: PrivacyOptions, romType: RomType.GlobalOnly } || ed.IsValidGDPRAgreement());

    public List<MenuListItemData> getFriendMenuDataList => Visible(m_friendMenuList);
    public List<MenuListItemData> getdebugSystemDataList => Visible(m_debugSystemList);
    public List<MenuListItemData> getdebugCharaDataList => Visible(m_debugCharaList);
    public List<MenuListItemData> getdebugAPITopDataList => Visible(m_debugAPITopList);

    private static List<MenuListItemData> Visible(List<MenuListItemData> menu) => menu.FindAll(static entry => entry.isInThisBuild);
}

[Offered]
public partial class PlayerParamInfo
{
    private static MenuListItemData Find(List<MenuListItemData> menu, int menuId) => menu.Find(entry => entry.menuId == menuId);

    public List<MenuListItemData> getBeginnerArchivementList => (tutorialDatas ??= ed.achievementsCategoryDataListOnlyTutorial)
        .Select(static (achievement, place) => new MenuListItemData(place, place, RomType.All, achievement.languageTitleId, "")).ToList();

    public List<MenuListItemData> getDebugDialogDataList => Visible(m_debugDialogList);
    public MenuListItemData GetUnitMenuData(int menuId) => Find(getUnitMenuDataList, menuId);
    public MenuListItemData GetShopMenuData(int menuId) => Find(getShopMenuDataList, menuId);
    public MenuListItemData GetOtherMenuData(int menuId) => Find(getOtherMenuDataList, menuId);
    public MenuListItemData GetFriendMenuData(int menuId) => Find(getFriendMenuDataList, menuId);
}
