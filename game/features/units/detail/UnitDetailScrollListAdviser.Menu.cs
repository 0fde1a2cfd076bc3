using static CharacterBase;

public partial class UnitDetailScrollListAdviser
{
    public void AddDetailMenuSkillItem(Unit unit, UseAttackType skillType, int awakenType) =>
        AddRow<UnitDetailMenuScrollListItem>().InitializeItem(unit, skillType, awakenType);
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
