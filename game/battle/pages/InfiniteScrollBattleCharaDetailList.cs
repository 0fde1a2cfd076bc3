/// <summary>The aura and the partner skill of a unit, or its bonds.</summary>
public sealed class InfiniteScrollBattleCharaDetailList : Component
{
    public BattleCharaDetailListItemBase rowTemplate;
    public UIGrid skillRows;

    public void SetListData(List<BattleCharaDetailListItemDataBase> skills)
    {
        while (skillRows.transform.childCount > 0) DestroyImmediate(skillRows.transform.GetChild(0).sceneObject);
        foreach (var skill in skills) rowTemplate.Copy(skillRows.transform).SetItem(skill);
        skillRows.Reposition();
        Get<UIScrollView>().ResetPosition();
    }
}

/// <summary>A skill in a unit's details: its name, its number or kind, and its description.</summary>
public sealed class BattleCharaDetailListItemBase : Component
{
    public UISprite tokkouIcon;
    public UILabel skillNameLabel, useChakuraLabel, chakuraPtLabel, skillInfoLabel;

    public void SetItem(BattleCharaDetailListItemDataBase skill)
    {
        BattleCharaDetail.SetStatusUp(tokkouIcon, skillNameLabel, skill.isTokkou);
        (skillNameLabel.text, skillInfoLabel.text) = (skill.title, skill.info);
        (useChakuraLabel.text, chakuraPtLabel.text) = (skill.kind, skill.number);
    }
}

/// <param name="isTokkou">Whether a campaign has replaced a weaker skill with it.</param>
public sealed record BattleCharaDetailListItemDataBase(string title, string info, string kind, string number, bool isTokkou);
