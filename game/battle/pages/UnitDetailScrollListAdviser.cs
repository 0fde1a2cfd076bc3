using static CharacterBase;

/// <summary>A unit's skills, one on each page.</summary>
public partial class UnitDetailScrollListAdviser : RollListAdviser
{
    public UnitDetailScrollListItemBase rowTemplate;
    public PageDots pageSymbol;
    public SceneObject arrowParent;

    public void Clear()
    {
        while (contents.childCount > 0) DestroyImmediate(contents.GetChild(0).sceneObject);
    }

    /// <param name="isTokkou">Whether a campaign has replaced a weaker skill with it.</param>
    public void AddDetailBattleSkillItem(uint skillId, UseAttackType skillType, bool isTokkou, int cost) =>
        AddRow<UnitDetailBattleScrollListItem>().InitializeItem(skillId, skillType, isTokkou, cost);

    private T AddRow<T>() where T : UnitDetailScrollListItemBase
    {
        var row = rowTemplate.Copy(contents);
        row.transform.localPosition = new Vector3(itemSize * (contents.childCount - 1), 0);
        return (T)row;
    }

    /// <summary>Returns the row of a skill, or null.</summary>
    [Offered]
    public T GetScrollListItem<T>(UseAttackType skillType) where T : UnitDetailScrollListItemBase =>
        contents.GetAllBelow<T>(alsoInactive: true).Find(row => row.skillType == skillType);

    /// <summary>Stays at the current page, if it still exists.</summary>
    public void InitializeList()
    {
        max = contents.childCount;
        if (target >= max) target = 0;
        initFlag = max > 0;
        pageSymbol.CreatePageSymbol(max);
        pageSymbol.SetIndexSymbolSprite(target);
        arrowParent.SetActive(max > 1);
        scrollViewScript.enabled = max > 1;
        scrollViewScript.Halt();
        scrollViewScript.InvalidateBounds();
        scrollViewScript.MoveBy(new Vector3(-itemSize * target - scrollView.localPosition.x, 0));
    }

    public void OnClickLeftArrowButton() => ImageMove(-1);
    public void OnClickRightArrowButton() => ImageMove(1);

    protected override void OnFrame()
    {
        base.OnFrame();
        pageSymbol.SetIndexSymbolSprite(target);
    }
}

/// <summary>The name, the cost and the description of a skill.</summary>
public class UnitDetailScrollListItemBase : LanguageUtil
{
    public UISprite decorationSprite;
    public UILabel skillNameLabel, useChakuraLabel, chakuraPtLabel, skillInfoLabel;
    public UnitDetailUIDragScroll labelBoxCollider;

    public UseAttackType skillType { get; private set; }

    protected void Initialize(uint skill, UseAttackType skillType, int cost)
    {
        this.skillType = skillType;
        skillNameLabel.text = ed.GetLanguageData(ed.GetSkill(skill)?.langNameID ?? "");
        skillInfoLabel.text = ed.GetSkillInfoText(skill);
        labelBoxCollider.Fit(skillInfoLabel);
        useChakuraLabel.text = ed.GetLanguageData("common_name_435");
        chakuraPtLabel.text = $"{cost:#,0}";
        decorationSprite.color = BattleCharaDetail.Colours[(int)skillType - 1];
    }
}

/// <summary>The row that is used in a battle.</summary>
public class UnitDetailBattleScrollListItem : UnitDetailScrollListItemBase
{
    public UISprite tokkouHeader;

    public void InitializeItem(uint skillId, UseAttackType skillType, bool isTokkou, int cost)
    {
        Initialize(skillId, skillType, cost);
        BattleCharaDetail.SetStatusUp(tokkouHeader, skillNameLabel, isTokkou);
    }
}
