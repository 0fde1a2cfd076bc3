using Net;
using static ExternalData;

/// <summary>A place in a team, with its unit's values or the description of one of its skills.</summary>
public class LocationListItemUnit : LanguageUtil
{
    private const int Helper = 4;
    private const float Pale = 0.5f;

    private static readonly Color AdvanceLabelColor = new(186 / 255f, 90 / 255f, 67 / 255f), RearLabelColor = new(81 / 255f, 103 / 255f, 119 / 255f);

    public Transform unitIconAnchor;
    public UnitIconBase unitIcon;
    public UIWidget ParamterParent;
    public SceneObject OtherParent;
    /// <summary>Visible while a dragged unit would take this place.</summary>
    public SceneObject landing;
    public UILabel HpValue, AttackValue, LuckValue, CostValue, ReachValue, JobValue, detailLabel;

    /// <summary>The portrait's position and scale: next to the values, or small below a description.</summary>
    private (Vector3 at, Vector3 scale) besideValues, belowWords = (new(-76, -54), new(0.42f, 0.42f, 1));

    /// <summary>Null in an empty place.</summary>
    public Unit unit { get; private set; }

    public CharaData chara { get; private set; }

    public bool isHelper { get; private set; }

    protected override void OnCreated() => besideValues = (unitIconAnchor.localPosition, unitIconAnchor.localScale);

    /// <param name="place">From 0. Even places are in front.</param>
    /// <param name="hasHelper">Whether the fifth place belongs to a friend's unit.</param>
    public void SetState(int place, CharaData chara, bool hasHelper = true)
    {
        bool isFront = place % 2 == 0;
        isHelper = hasHelper && place == Helper;
        JobValue.text = ed.GetLanguageData(isFront ? "common_name_114" : "common_name_115");
        JobValue.color = isFront ? AdvanceLabelColor : RearLabelColor;
        SetUnitIconData(place + 1, chara, !isHelper);
    }

    /// <param name="location">From 1.</param>
    /// <param name="isOwn">Whether the player can put another unit into the place.</param>
    public void SetUnitIconData(int location, CharaData chara, bool isOwn)
    {
        this.chara = chara ?? new();
        unitIcon.name = $"{location}"; // identifies the place while the unit is dragged
        unit = chara is { chara_id: not 0 } ? ed.GetUnit(chara.chara_id, mode) : null;
        SetChangePositionState(isOwn || !UnitIconBase.IsChangingPlaces);
        if (unit == null)
        {
            unitIcon.SetEject(isOwn);
            unitIcon.isChangePosition &= isOwn;
            ResetState();
            return;
        }
        unitIcon.EditUnitData(chara, isCollider: true, isChangePosition: isOwn);
        ShowValues(chara, isHelper ? null : ed.GetComingTokkou(unit.id));
    }

    /// <summary>The kind of battle that the values are for.</summary>
    protected virtual GameConfig.BattleMode mode => GameConfig.BattleMode.Normal;

    /// <param name="gains">The unit's bonus in a campaign, or null.</param>
    protected virtual void ShowValues(CharaData chara, SpecialAttackInputParam gains)
    {
        HpValue.text = $"{unit.GetHpWithPlusAndAbility(chara.chara_level, chara, gains: gains):#,0}";
        AttackValue.text = $"{unit.GetAtkWithPlusAndAbility(chara.chara_level, chara, gains: gains):#,0}";
        ChangeStatusColor(gains);
        LuckValue.text = $"{chara.luck:#,0}";
        ReachValue.text = unit.GetRangeTypeName();
        ed.SetUnitCost(CostValue, unit, chara);
    }

    private void ChangeStatusColor(SpecialAttackInputParam gains)
    {
        ed.SetStatusUpLabel(HpValue, gains?.hpRate > tokkouValueRate);
        ed.SetStatusUpLabel(AttackValue, gains?.attackRate > tokkouValueRate);
    }

    // The whole place is a button, not only the portrait in it.
    private bool isTouched => unitIcon.Get<BoxCollider>().enabled;

    public void OnPress(bool isDown)
    {
        if (isTouched) unitIcon.OnPress(isDown);
    }

    public void OnDrag() => unitIcon.OnDrag();

    public void OnClick()
    {
        if (isTouched) unitIcon.OnClick();
    }

    protected override void OnFrame()
    {
        var carried = ed.GetSelectUnitIconBases();
        landing.SetActive(carried.Count > 1 && carried[1] == unitIcon && unitIcon.isChangePosition);
    }

    /// <summary>Places that can't be changed are pale while the team is rearranged.</summary>
    private void SetChangePositionState(bool isEnable) => ParamterParent.alpha = isEnable ? 1 : Pale;

    protected virtual void ResetState()
    {
        foreach (var value in (UILabel[])[HpValue, AttackValue, LuckValue, ReachValue, CostValue])
        {
            value.text = "-";
            ed.SetStatusUpLabel(value, false);
        }
    }

    public void SetTabItem(TabItemTypeLocation tab)
    {
        bool isValues = tab == TabItemTypeLocation.Parameter;
        var (at, scale) = isValues || unit == null ? besideValues : belowWords;
        (unitIconAnchor.localPosition, unitIconAnchor.localScale) = (isValues || unit != null ? at : at with { x = 0 }, scale);
        ParamterParent.sceneObject.SetActive(isValues);
        OtherParent.SetActive(!isValues);
        if (!isValues)
            detailLabel.text = unit == null ? ""
                : tab == TabItemTypeLocation.BadySkill ? ed.GetBuddySkillInfoText(unit.buddySkillId) : ed.GetFieldSkillInfoText(unit.fieldSkillId);
    }
}
