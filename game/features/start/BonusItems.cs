using Net;

/// <summary>A gift on the sheet of a special login bonus, with its number.</summary>
public abstract class BonusItemBase : LanguageUtil
{
    public UILabel numLabel;

    protected void SetNumData(BoxData line) => numLabel.text = $"x{line.num:#,0}";
}

/// <summary>A highlighted unit or item.</summary>
public sealed class BonusItemChara : BonusItemBase
{
    public UnitIconBase unitIcon;
    public PresentIconBase itemIcon;

    public void SetCharaData(BoxData line)
    {
        bool isUnit = line.ItemType == GameConfig.PresentItemType.Charactor;
        unitIcon.sceneObject.SetActive(isUnit);
        itemIcon.sceneObject.SetActive(!isUnit);
        if (isUnit) unitIcon.EditUnitData(new CharaData(line));
        else itemIcon.EditItemDataExceptNum(line);
        SetNumData(line);
    }
}

public sealed class BonusItemItem : BonusItemBase
{
    public UISprite icon;

    public void SetItemData(BoxData line)
    {
        icon.spriteName = "sb_" + GameConfig.GetPresentItemIconName(line.ItemType, line.SeqId);
        SetNumData(line);
    }
}

/// <summary>A unit that isn't highlighted, with only its icon and its rarity.</summary>
public sealed class BonusItemMaterial : BonusItemBase
{
    public UISprite icon, rareIcon;

    public void SetMaterialData(BoxData line, Unit unit)
    {
        (icon.spriteName, rareIcon.spriteName) = ($"sb_img_icon_{unit.iconImageId}", $"sb_r{unit.rare:D2}_txt");
        SetNumData(line);
    }
}
