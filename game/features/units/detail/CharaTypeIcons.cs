/// <summary>The icons of a unit's companies. A tap shows their names, and the next touch anywhere hides them.</summary>
public class CharaTypeIcons : LanguageUtil
{
    public UIGrid icons;
    public UISprite iconTemplate;
    public CharaTypePopUp charaTypePopUp;

    private Unit unit;

    public void CreateCharaTypeIcon(Unit unit)
    {
        this.unit = unit;
        charaTypePopUp.sceneObject.SetActive(false);
        while (icons.transform.childCount > 0) DestroyImmediate(icons.transform.GetChild(0).sceneObject);
        foreach (uint type in unit.charaTypes)
            if (type != 0 && ed.GetUnitTypeDataList(type) is { } company) iconTemplate.Copy(icons.transform).spriteName = company.typeSpriteName;
        icons.Reposition();
    }

    public void OnClickCreateCharatypePopUp()
    {
        bool isOpen = charaTypePopUp.sceneObject.isActiveSelf;
        charaTypePopUp.sceneObject.SetActive(!isOpen && charaTypePopUp.UnitDataSet(unit));
    }
}

/// <summary>The names of a unit's companies.</summary>
public class CharaTypePopUp : LanguageUtil
{
    private const int Height = 73, LabelSpace = 44;

    public UISprite Bg;
    public CharaTypeRow CharaTypePopUp_Label;
    public UIGrid rows;

    /// <summary>Returns false if the unit belongs to no company.</summary>
    public bool UnitDataSet(Unit unit)
    {
        while (rows.transform.childCount > 0) DestroyImmediate(rows.transform.GetChild(0).sceneObject);
        foreach (uint type in unit.charaTypes)
        {
            if (type == 0 || ed.GetUnitTypeDataList(type) is not { } company) continue;
            var row = CharaTypePopUp_Label.Copy(rows.transform);
            (row.TypeIcon.spriteName, row.Label.text) = (company.typeSpriteName, ed.GetLanguageData(company.typeNameLangID));
        }
        int count = rows.transform.childCount;
        Bg.height = Height + LabelSpace * Math.Max(0, count - 1);
        rows.Reposition();
        return count > 0;
    }

    /// <summary>A touch on the icons is left to their button, which hides the names, too.</summary>
    protected override void OnFrame()
    {
        var icons = GetAbove<CharaTypeIcons>().sceneObject;
        if (Touches.all.Any(touch => touch.phase == TouchPhase.Began && touch.pressed != icons)) sceneObject.SetActive(false);
    }
}

public class CharaTypeRow : Component
{
    public UISprite TypeIcon;
    public UILabel Label;
}
