using Net;
using static GameConfig;

/// <summary>Shows icons of received items.</summary>
public sealed class PaymentItemDialog : LanguageUtil
{
    public const int DIALOG_ITEM_ICON_MAX = 5;

    private const int WideCell = 140, NarrowCell = 120;
    private static readonly Vector3 DIALOG_ITEM_ICON_MAX_SCALE = new(0.85f, 0.85f, 1);

    public UIGrid IconGridObject;
    public SceneObject unitIconPrefab, presentItemIconPrefab;

    /// <summary>Shows as many icons as there is room for. Returns a text with one line for each item.</summary>
    public string SetPaymentItemDialog(IEnumerable<BoxData> rewards)
    {
        var place = IconGridObject.transform;
        while (place.childCount > 0) DestroyImmediate(place.GetChild(0).sceneObject);
        var items = ExternalData.BatchingPresent(rewards);
        bool isFull = items.Count >= DIALOG_ITEM_ICON_MAX;
        var lines = items.Take(DIALOG_ITEM_ICON_MAX).Select(item =>
        {
            bool isUnit = item.ItemType == PresentItemType.Charactor;
            var icon = (isUnit ? unitIconPrefab : presentItemIconPrefab).Copy(place);
            icon.transform.localScale = isFull ? DIALOG_ITEM_ICON_MAX_SCALE : Vector3.one;
            if (isUnit) icon.Get<UnitIconBase>().EditUnitData(new CharaData(item));
            else icon.Get<PresentIconBase>().EditItemDataExceptNum(item);
            return item.ItemType == PresentItemType.None ? null : ed.GetNameAndNumber(item);
        }).Where(static line => line != null).ToList();
        IconGridObject.cellWidth = isFull ? NarrowCell : WideCell;
        IconGridObject.Reposition();
        return string.Join('\n', lines);
    }
}
