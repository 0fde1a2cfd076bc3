using static CharacterBase;

/// <summary>A unit's skills, a page for each.</summary>
public class UnitDetailScrollListAdviser : RollListAdviser
{
    public UnitDetailScrollListItemBase rowTemplate;
    public PageDots pageSymbol;
    public SceneObject arrowParent;

    public void Clear()
    {
        while (contents.childCount > 0) DestroyImmediate(contents.GetChild(0).sceneObject);
    }

    public void AddDetailMenuSkillItem(Unit unit, UseAttackType skillType, int awakenType) =>
        AddRow<UnitDetailMenuScrollListItem>().InitializeItem(unit, skillType, awakenType);

    /// <param name="isTokkou">A campaign has put it in the place of a weaker one.</param>
    public void AddDetailBattleSkillItem(uint skillId, UseAttackType skillType, bool isTokkou, int cost) =>
        AddRow<UnitDetailBattleScrollListItem>().InitializeItem(skillId, skillType, isTokkou, cost);

    private T AddRow<T>() where T : UnitDetailScrollListItemBase
    {
        float x = itemSize * contents.childCount;
        var row = rowTemplate.Copy(contents);
        row.transform.localPosition = new Vector3(x, 0);
        return (T)row;
    }

    /// <summary>The row of such a skill, or null.</summary>
    [Offered]
    public T GetScrollListItem<T>(UseAttackType skillType) where T : UnitDetailScrollListItemBase =>
        contents.GetAllBelow<T>(alsoInactive: true).Find(row => row.skillType == skillType);

    /// <summary>Stays at the page that was shown, if there is still one.</summary>
    public void InitializeList()
    {
        max = contents.childCount;
        if (target >= max) target = 0;
        initFlag = max > 0;
        pageSymbol.SetCount(max);
        pageSymbol.Light(target);
        arrowParent.SetActive(max > 1);
        scrollViewScript.enabled = max > 1;
        scrollViewScript.Halt();
        scrollViewScript.InvalidateBounds();
        scrollViewScript.MoveBy(new Vector3(-itemSize * target - scrollView.localPosition.x, 0));
    }

    public void OnClickLeftArrowButton() => SetNextItem(-1);
    public void OnClickRightArrowButton() => SetNextItem(1);

    private void SetNextItem(int direction)
    {
        Play(SE_Type.SE_SELECT);
        ImageMove(direction);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        pageSymbol.Light(target);
    }
}

/// <summary>What a skill is called, costs and does.</summary>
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
        chakuraPtLabel.text = $"{cost}";
        decorationSprite.color = BattleCharaDetail.Colours[(int)skillType - 1];
    }
}

/// <summary>In a battle.</summary>
public class UnitDetailBattleScrollListItem : UnitDetailScrollListItemBase
{
    public UISprite tokkouHeader;

    public void InitializeItem(uint skillId, UseAttackType skillType, bool isTokkou, int cost)
    {
        Initialize(skillId, skillType, cost);
        BattleCharaDetail.SetStatusUp(tokkouHeader, skillNameLabel, isTokkou);
    }
}

/// <summary>On a unit's page. One of a later form is grey, and tells which.</summary>
public class UnitDetailMenuScrollListItem : UnitDetailScrollListItemBase
{
    private static readonly Color frameGrayColor = new(0.82f, 0.8f, 0.76f), headerGrayColor = new(0.68f, 0.66f, 0.62f),
        skillInfoGrayColor = new(0.35f, 0.33f, 0.3f);

    public UISprite frameSprite;
    public TextureString skillNotesTexture;

    private Unit setUnit;

    public void InitializeItem(Unit unit, UseAttackType skillType, int awakenType)
    {
        setUnit = unit;
        uint skill = skillType switch { UseAttackType.Skill => unit.skillId, UseAttackType.Secret => unit.sSkillId, _ => unit.sSkillId_2 };
        Initialize(skill, skillType, unit.chakuraMax * (skillType == UseAttackType.Skill ? 1 : 2));
        bool isLater = awakenType != 0;
        skillNotesTexture.sceneObject.SetActive(isLater);
        if (!isLater) return;
        skillNotesTexture.SetTexture(GameConfig.AwakenTextureNameDictionary[awakenType]);
        (frameSprite.color, decorationSprite.color) = (frameGrayColor, headerGrayColor);
        skillNameLabel.color = useChakuraLabel.color = chakuraPtLabel.color = skillInfoLabel.color = skillInfoGrayColor;
    }

    /// <summary>A later form shows what it will be able to do.</summary>
    public void OnClickSkillViewerButton()
    {
        if (skillType == UseAttackType.Secret) UIManager.instance.OnClickStartSSkillViewer(setUnit);
        else if (skillType == UseAttackType.Limited) UIManager.instance.OnClickStartLSkillViewer(setUnit);
        else UIManager.instance.OnClickStartSkillViewer();
    }
}
