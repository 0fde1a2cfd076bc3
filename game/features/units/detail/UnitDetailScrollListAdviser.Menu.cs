using static CharacterBase;

public partial class UnitDetailScrollListAdviser
{
    public void AddDetailMenuSkillItem(Unit unit, UseAttackType skillType, int awakenType) =>
        AddRow<UnitDetailMenuScrollListItem>().InitializeItem(unit, skillType, awakenType);
}

/// <summary>A skill on a unit's page. Skills of a later form are grey, with a note that names the form.</summary>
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
        Initialize(GetUnitSkillId(unit, skillType), skillType, unit.chakuraMax * (skillType == UseAttackType.Skill ? 1 : 2));
        bool isLater = awakenType != 0;
        skillNotesTexture.sceneObject.SetActive(isLater);
        if (!isLater) return;
        skillNotesTexture.SetTexture(GameConfig.AwakenTextureNameDictionary[awakenType]);
        (frameSprite.color, decorationSprite.color) = (frameGrayColor, headerGrayColor);
        skillNameLabel.color = useChakuraLabel.color = chakuraPtLabel.color = skillInfoLabel.color = skillInfoGrayColor;
    }

    private static uint GetUnitSkillId(Unit unit, UseAttackType skillType) => skillType switch
    {
        UseAttackType.Skill => unit.skillId,
        UseAttackType.Secret => unit.sSkillId,
        _ => unit.sSkillId_2,
    };

    /// <summary>Skills of a later form are shown by that form.</summary>
    public void OnClickSkillViewerButton()
    {
        if (skillType == UseAttackType.Secret) UIManager.instance.OnClickStartSSkillViewer(setUnit);
        else if (skillType == UseAttackType.Limited) UIManager.instance.OnClickStartLSkillViewer(setUnit);
        else UIManager.instance.OnClickStartSkillViewer();
    }
}
