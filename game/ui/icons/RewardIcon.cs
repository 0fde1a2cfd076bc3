using Net;

/// <summary>The icon of a reward: a unit's portrait, or the picture of an item with its number.</summary>
public sealed class RewardIcon : Component
{
    public UnitIconBase unitIcon;
    public PresentIconBase itemIcon;

    /// <param name="reward">Null for none.</param>
    /// <param name="isCounted">Whether the number of an item is shown.</param>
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
