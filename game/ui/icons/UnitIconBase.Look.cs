using static GameConfig;

/// <summary>The portrait, how rare the unit is, its attributes and its level.</summary>
public partial class UnitIconBase
{
    public UISprite iconBgSprite, iconFrameSprite, iconRareSprite, iconTypeSprite1, iconTypeSprite2;
    public UITexture iconTexture;
    public UILabel sortlabel;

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

    public Unit EditUnitData(Net.CharaData charaData)
    {
        var ed = ExternalData.instance;
        var unit = ed.GetUnit(charaData.chara_id, BattleMode.Normal);
        (id, charaNo, charaType) = (charaData.chara_id, charaData.chara_no, (uint)unit.type3);
        Show(iconBgSprite, mainRareBgNameList, unit.rare);
        Show(iconFrameSprite, mainRareFrameNameList, unit.rare);
        Show(iconRareSprite, unit.IsDegMixEnabled() ? rareGlimmaxFrameNameList : mainRareTextNameList, unit.rare);
        Show(iconTypeSprite1, mainAttrIconLargeNameList, unit.attr);
        Show(iconTypeSprite2, mainAttrIconLargeNameList, unit.attr2);
        sortlabel.text = $"{ed.GetLanguageData("common_name_84")} {charaData.chara_level}";
        iconLoader.LoadIconTexture(unit.GetIconImageId(charaData.grade));
        return unit;
    }

    private UIWidget[] parts => field ??= [iconBgSprite, iconFrameSprite, iconRareSprite, iconTypeSprite1, iconTypeSprite2, iconTexture, sortlabel];

    /// <summary>Grey, or in its colours.</summary>
    public void SetDisableColor(bool isDisabled)
    {
        foreach (var part in parts) part.color = isDisabled ? Color.grey : Color.white;
    }

    /// <summary>Whether it takes touches; else it is grey.</summary>
    public void SetActive(bool isActive)
    {
        SetDisableColor(!isActive);
        if (Get<BoxCollider>() is var collider && collider != null) collider.enabled = isActive;
    }

    private static void Show(UISprite sprite, Dictionary<int, string> names, int kind)
    {
        string name = names.GetValueOrDefault(kind, "");
        sprite.sceneObject.SetActive(name != "");
        sprite.spriteName = name;
    }
}
