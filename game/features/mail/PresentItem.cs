using Net;

/// <summary>A gift in the list.</summary>
public class PresentItem : LanguageUtil
{
    public SceneObject unitIconAnchor, presentItemIconAnchor;
    public UnitIconBase unitIconBase;
    public PresentIconBase presentItemIconBase;
    public UILabel presentName, presentDateTimeValue;

    public void SetState(BoxData present)
    {
        presentName.text = present.message_title is { Length: > 0 } title ? title : ed.GetItemLanguage(present);
        string time = ed.GetLastTimeText(present.in_date);
        presentDateTimeValue.text = time.Contains('-') ? "" : time; // the server's clock is ahead
        bool isUnit = present.ItemType == GameConfig.PresentItemType.Charactor;
        unitIconAnchor.SetActive(isUnit);
        presentItemIconAnchor.SetActive(!isUnit);
        if (isUnit) unitIconBase.EditGift(present);
        else presentItemIconBase.EditItemData(present);
    }
}
