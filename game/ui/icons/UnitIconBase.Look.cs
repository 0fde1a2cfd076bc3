using static GameConfig;

/// <summary>The portrait with the unit's rarity, attributes and marks.</summary>
public partial class UnitIconBase
{
    private const int Glimmax = 1, Legend = 2, FlashingRank = 7, LowestSpecial = 90;

    public UISprite iconBgSprite, iconFrameSprite, iconRareSprite, DecorationLegend, iconTypeSprite1, iconTypeSprite2, statusBgSprite;
    public UITexture iconTexture;
    public UILabel sortlabel, usingLabel, costOverLabel, deleteLabel, notEvolveLabel, notExLimitLabel;
    public UISprite favoriteIcon, favoriteFriendIcon, questionIcon, unitVeryIcon, maxAbilityEffect, frameDecoration, blackBg, UnitAdressIcon;
    /// <summary>The number of a selected unit: for a team, or as a material.</summary>
    public UnitSelector unitSelector, materialSelector;
    public SceneObject nothingUnitObject, newIcon;

    /// <summary>The effects for frames of rank 7: the textures by the unit's kind, and the sequence of the flashes.</summary>
    public List<UnitIconThunderEffect.EffectTexture> effectTextures = [];
    public List<UnitIconThunderEffect.EffectKey> effectKeyList = [];
    /// <summary>The position of these effects, relative to the middle of the frame.</summary>
    public Vector2 effectAdjustPos;
    private UnitIconThunderEffect iconThunderEffect;

    public NoticeItemController noticeItemController;

    private UnitIconLoader iconLoader
    {
        get
        {
            if (field != null) return field;
            field = sceneObject.GetOrAdd<UnitIconLoader>();
            field.texture = iconTexture;
            return field;
        }
    }

    private UIWidget[] parts => field ??=
        [iconTexture, iconBgSprite, iconFrameSprite, iconTypeSprite1, iconTypeSprite2, iconRareSprite, DecorationLegend, statusBgSprite,
            sortlabel, favoriteIcon, unitVeryIcon,
        maxAbilityEffect, frameDecoration];

    /// <param name="hasGrowth">Whether the icon shows how far the unit has grown.</param>
    private void Draw(Unit unit, bool hasGrowth)
    {
        HidePlaces();
        Show(iconBgSprite, mainRareBgNameList, unit.rare);
        SetCharaFrame(unit);
        SetRareText(unit);
        Show(iconTypeSprite1, mainAttrIconLargeNameList, unit.attr);
        Show(iconTypeSprite2, mainAttrIconLargeNameList, unit.attr2);
        SetVeryIcon(unit, hasGrowth);
        SetAbilityMaxEffect(unit, hasGrowth && !unitVeryIcon.sceneObject.isActiveSelf);
        iconTexture.sceneObject.SetActive(true);
        iconLoader.LoadIconTexture(unit.GetIconImageId(charaData.grade));
    }

    private void SetVeryIcon(Unit unit, bool hasGrowth)
    {
        unitVeryIcon.sceneObject.SetActive(hasGrowth && unit.rare == ed.GetMaxEvoRareValue(unit.id) && unit.isAllMaxStatus(charaData));
        unitVeryIcon.spriteName = unit.isMaxSecondaryStatus(charaData) ? "unit_very2" : "unit_very";
    }

    private void SetAbilityMaxEffect(Unit unit, bool hasGrowth) => maxAbilityEffect.sceneObject.SetActive(
        hasGrowth && unit.isAbilityLevelMax(charaData.ability_count) && charaData.chara_level >= unit.GetMaxLevel());

    /// <summary>Frames of rank 7 have an ornament and lightning.</summary>
    private void SetCharaFrame(Unit unit)
    {
        Show(iconFrameSprite, mainRareFrameNameList, unit.rare);
        bool isRarest = unit.rare == FlashingRank && unit.type2 < effectTextures.Count;
        frameDecoration.sceneObject.SetActive(unit.rare == FlashingRank);
        if (isRarest && iconThunderEffect == null) iconThunderEffect = new SceneObject("ThunderEffect").Add<UnitIconThunderEffect>();
        if (isRarest) iconThunderEffect.InitializeEffect(iconFrameSprite.transform, effectAdjustPos, effectTextures[(int)unit.type2], effectKeyList);
        else StopThunder();
    }

    private void StopThunder()
    {
        if (iconThunderEffect != null) Destroy(iconThunderEffect.sceneObject);
        iconThunderEffect = null;
    }

    private void SetRareText(Unit unit)
    {
        bool isSpecial = unit.rare >= LowestSpecial;
        DecorationLegend.sceneObject.SetActive(isSpecial);
        Show(iconRareSprite, mainRareTextNameList, isSpecial ? 0 : unit.rare);
        if (unit.rare == 6 && unit.IsDegMixEnabled() || unit.rare == 7 && unit.type2 == Glimmax) iconRareSprite.spriteName += mainRareTextNameAddGlimmax;
        else if (unit.rare == 7 && unit.type2 == Legend) iconRareSprite.spriteName += mainRareTextNameAddLegend;
    }

    private void Mark(UnitLook look)
    {
        SetBoxCollider(look.isCollider);
        SetSelector(look.selector);
        SetUsing(look.isUsing, look.use);
        SetFavorite(look.isFavorite);
        SetCostOver(look.isCostOver);
        SetNew(CheckNewIcon());
        SetSortLabel(look.label);
        SetFavoriteFriend(look.isFavoriteFriend);
        noticeItemController.SetCSkillIcon(false);
        noticeItemController.SetLuckAblityIcon(look.isLuckUp, look.isAbilityUp);
        noticeItemController.SetGlimmaxIcon(look.isEvoGlimmax);
        noticeItemController.SetRevertIcon(look.isEvoRevert);
        UnitAdressIcon.sceneObject.SetActive(false);
        bool isLimitBreak = look.sortType == InfiniteScrollItemBase.SortType.NextStepDialog_ExLimit;
        Tell(notEvolveLabel, isLimitBreak ? null : look.missing);
        Tell(notExLimitLabel, look.isNotExLimit ? "unit_not_exlimit" : isLimitBreak ? look.missing : null);
        SetDisableColor(look.isGrey);
    }

    /// <param name="text">The key of the text across the portrait. Null for none.</param>
    private static void Tell(UILabel label, string text)
    {
        label.sceneObject.SetActive(text != null);
        if (text != null) label.text = ed.GetLanguageData(text);
    }

    /// <summary>Removes everything that belongs to a unit.</summary>
    private void EjectIcon(bool isTouched)
    {
        isDelete = false;
        foreach (var part in parts) part.sceneObject.SetActive(false);
        HidePlaces();
        StopThunder();
        Mark(new UnitLook(charaData, ExternalData.DummyUnit, static _ => "") { isCollider = isTouched });
        noticeItemController.Disable();
    }

    private void HidePlaces()
    {
        nothingUnitObject.SetActive(false);
        foreach (var part in (UIWidget[])[questionIcon, blackBg, deleteLabel]) part.sceneObject.SetActive(false);
    }

    private static void Show(UISprite sprite, Dictionary<int, string> names, int kind)
    {
        string name = names.GetValueOrDefault(kind, "");
        sprite.sceneObject.SetActive(name != "");
        sprite.spriteName = name;
    }

    // ---- single marks -------------------------------------------------------------------------------------------

    public void SetBoxCollider(bool isEnabled)
    {
        if (Get<BoxCollider>() is var collider && collider != null) collider.enabled = isEnabled;
    }

    /// <summary>Shows the number of a selected unit. Null for none.</summary>
    public void SetSelector(string text)
    {
        unitSelector.SetText(ed.isCharaButton ? text : null);
        materialSelector.SetText(ed.isCharaButton ? null : text);
    }

    public void SetSortLabel(string text)
    {
        sortlabel.text = text;
        sortlabel.sceneObject.SetActive(text != "");
        statusBgSprite.sceneObject.SetActive(text != "");
    }

    /// <param name="use">Null for the first of its uses.</param>
    private void SetUsing(bool isUsing, string use)
    {
        usingLabel.sceneObject.SetActive(isUsing);
        if (isUsing) usingLabel.text = use ?? ed.FindUse(charaNo);
    }

    public void SetCostOver(bool isCostOver) => costOverLabel.sceneObject.SetActive(isCostOver);
    public void SetFavorite(bool isFavorite) => favoriteIcon.sceneObject.SetActive(isFavorite);
    public void SetFavoriteFriend(bool isFavorite) => favoriteFriendIcon.sceneObject.SetActive(isFavorite);
    /// <summary>Shows that a tap leads to the places where this material can be found.</summary>
    public void SetUnitAdressIcon(bool isShown) => UnitAdressIcon.sceneObject.SetActive(isShown);
    public void SetNew(bool isNew) => newIcon.SetActive(isNew);
    public void SetCSkillIcon(bool isActive) => noticeItemController.SetCSkillIcon(isActive);
    public void SetTokkouIcon(bool isActive) => noticeItemController.SetTokkouIcon(isActive);
    public void StartSwitchAnimation() => noticeItemController.Init();

    /// <summary>Shows the icon in grey, or in its colours.</summary>
    public void SetDisableColor(bool isDisabled)
    {
        foreach (var part in parts) part.color = isDisabled ? Color.grey : Color.white;
        noticeItemController.isEnabled = !isDisabled;
        if (iconThunderEffect != null) iconThunderEffect.isEnabled = !isDisabled;
    }
}

[Offered]
public partial class UnitIconBase
{
    /// <summary>Whether the icon can be touched. Otherwise, it is grey.</summary>
    public void SetActive(bool isActive)
    {
        SetBoxCollider(isActive);
        SetDisableColor(!isActive);
    }

    public void ForceGrayout()
    {
        SetDisableColor(true);
        isSelectable = false;
    }
}
