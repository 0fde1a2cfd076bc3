/// <summary>What lies on the field for those who get there.</summary>
public partial class GameManager
{
    private const int ItemCells = 20, ItemCell = 32;

    /// <summary>A saved battle has its own.</summary>
    public void SetMapItem()
    {
        if (waveMng.waveSkip) interruptedData.item.Reflect(itemMng);
        else foreach (var item in container.map.mapItemList) itemMng.AddPotion(BattleItemManager.ItemStatus.Of(item));
    }

    /// <summary>Lifts what lies under a point; null lowers everything.</summary>
    public void CheckItemPoint(Vector2? point)
    {
        foreach (var potion in itemMng) potion.SetRiseUp(point is { } place && potion.isUseItem() && potion.IsHit(place));
    }

    /// <summary>A unit begins an action that ends there. What works on the action itself works now.</summary>
    public void HideUseItem(Vector2 point)
    {
        foreach (var potion in ItemsAt(point)) potion.HideUseItem();
    }

    /// <summary>The unit has got there.</summary>
    public void ViewUseItem(Vector2 point)
    {
        foreach (var potion in ItemsAt(point)) potion.UseItem();
        itemMng.ItemRefresh();
    }

    /// <summary>A mystery is taken by an action of its own.</summary>
    private IEnumerable<BattleItemPotion> ItemsAt(Vector2 point) =>
        itemMng.Where(potion => potion.potionType != BattleItemManager.PotionType.ExRandom && potion.isUseItem() && potion.IsHit(point));

    /// <summary>The first potion that heals.</summary>
    public Vector2? GetFrontPotionPoint() =>
        itemMng.FirstOrDefault(potion => potion.potionType == BattleItemManager.PotionType.Heal && potion.isUseItem()
            && potion.IsHit(potion.mapPosition))?.mapPosition;

    public void ChangeItemRangeSimulate(BattleTouchManager.ItemRangeMode mode) => touchMng.ChangeItemRangeMode(mode);

    /// <summary>Where it lies, or one of the free cells.</summary>
    public Vector2 SetItemPoint(BattleItemManager.ItemStatus item)
    {
        var cell = new Vector2(item.x, item.y);
        if (item.randPos)
        {
            var free = FreeItemCells();
            if (free.Count > 0) cell = free[RandomRange(0, free.Count)] * ItemCell;
        }
        return MapToAreaCenter(new((cell.x - ItemCell) * GameUtility.cItemMapConvertX, cell.y * GameUtility.cItemMapConvertY));
    }

    private List<IVector2> FreeItemCells()
    {
        var taken = itemMng.Select(potion => AreaCenterToMapGrid(potion.mapPosition)).ToHashSet();
        return (from y in Enumerable.Range(1, ItemCells) from x in Enumerable.Range(1, ItemCells) select new IVector2(x, y))
            .Where(cell => !IsHitItemOnMap(cell.x, cell.y) && !taken.Contains(cell)).ToList();
    }

    public bool IsHitItemOnMap(int x, int y) => container.map.isHit(x / 2, y / 2);
}
