using static GameUtility;

/// <summary>The items on the season's maps: each kind of potion in all its levels there. A second tab shows the field effects.</summary>
public sealed class InfiniteScrollLeagueItemList : LanguageUtil
{
    public UIGrid rows;
    public LeagueItemDescription rowTemplate;
    public SceneObject itemContents;
    public InfiniteScrollLeagueFieldItemList fieldItemList;
    /// <summary><c>hatena</c> opens the random items.</summary>
    public UIButton itemButton, fieldButton, hatena;

    public void Show(LeagueItemInfo season, uint missionId)
    {
        var fieldEffects = GimmickSymbolManager.FindKinds(missionId).ToList();
        fieldItemList.Initialize(fieldEffects);
        var known = new HashSet<(BattleItemManager.PotionType, ItemLevelType)>();
        foreach (var kind in season.itemDatas.GroupBy(static item => item.potionType))
            foreach (var item in kind.OrderBy(static item => item.rank))
                foreach (var level in LevelsOf(item))
                    if (ed.leagueParamData.itemData.GetItemDetail((int)item.potionType) is { } detail && detail.GetImageName(level) != ""
                        && known.Add((item.potionType, level)))
                        rowTemplate.Copy(rows.transform).SetData(detail, level);
        rows.Reposition();
        bool hasSurprises = season.GetExTypes().Length > 0, hasItems = hasSurprises || rows.transform.childCount > 0;
        hatena.sceneObject.SetActive(hasSurprises);
        itemButton.isEnabled = hasItems;
        fieldButton.SetOpen(!hasItems || fieldEffects.Count > 0, ed.GetLanguageData("league_no_fields"),
            () => CommonManager.instance.MapItemOpen(missionId));
        SetCategory(isItems: hasItems);
    }

    public void ChangeToItem() => Touch(isItems: true);
    public void ChangeToGimmick() => Touch(isItems: false);
    public void OnClickHatena() => CommonManager.instance.MapRandomItemOpen();

    private void Touch(bool isItems)
    {
        if (isItems == itemContents.isActiveSelf) return;
        Play(SE_Type.SE_SELECT);
        SetCategory(isItems);
    }

    private void SetCategory(bool isItems)
    {
        CommonManager.instance.pageManager.dataPageNested1Window.headerLabel.text = ed.GetLanguageData(isItems ? "system_983" : "common_name_565");
        itemContents.SetActive(isItems);
        fieldItemList.sceneObject.SetActive(!isItems);
        Light(itemButton, isItems);
        Light(fieldButton, !isItems);

        static void Light(UIButton tab, bool isOn) => tab.Get<UISprite>().spriteName = isOn ? "tarnwold_tab_on" : "tarnwold_tab_off";
    }

    /// <summary>Returns the levels that an item's rank covers. Items that grow also reach all higher levels.</summary>
    public static IEnumerable<ItemLevelType> LevelsOf(BattleItemLeagueData.Info item)
    {
        var (rank, grows) = (item.rank, item.isGrowth);
        if (rank is 0 or 3 or 5 or 6) yield return ItemLevelType.Normal;
        if (rank is 1 or 3 or 4 or 6 || grows && rank is 0 or 5) yield return ItemLevelType.Rare;
        if (rank is 2 or 4 or 5 or 6 || grows && rank is 0 or 1 or 3) yield return ItemLevelType.SRare;
    }
}
