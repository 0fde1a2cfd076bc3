using Net;

/// <summary>Something that is given: a unit's portrait, or the picture of a thing with its number.</summary>
public sealed class RewardIcon : Component
{
    public UnitIconBase unitIcon;
    public PresentIconBase itemIcon;

    /// <param name="reward">Null for nothing.</param>
    /// <param name="isCounted">A thing carries its number.</param>
    public void Show(BoxData reward, bool isCounted = true)
    {
        bool isUnit = reward?.ItemType == GameConfig.PresentItemType.Charactor;
        unitIcon.sceneObject.SetActive(isUnit);
        itemIcon.sceneObject.SetActive(reward != null && !isUnit);
        if (isUnit) unitIcon.EditGift(reward, isTouched: true);
        else if (reward != null && isCounted) itemIcon.EditItemData(reward);
        else if (reward != null) itemIcon.EditItemDataExceptNum(reward);
    }
}
