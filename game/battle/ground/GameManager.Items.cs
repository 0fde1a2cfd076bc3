/// <summary>The items on the field.</summary>
public partial class GameManager
{
    private const int ItemCells = 20, ItemCell = 32;

    /// <summary>A saved battle has its own items.</summary>
    public void SetMapItem()
    {
        if (waveMng.waveSkip) interruptedData.item.Reflect(itemMng);
        else foreach (var item in container.map.mapItemList) itemMng.AddPotion(BattleItemManager.ItemStatus.Of(item));
    }

    /// <summary>Raises the items at a point and lowers all others; null lowers all.</summary>
    public void CheckItemPoint(Vector2? point)
    {
        foreach (var potion in itemMng) potion.SetRiseUp(point is { } place && potion.isUseItem() && potion.IsHit(place));
    }

    /// <summary>Called when a unit starts an action that ends at this point. Potions that change the action itself take effect now.</summary>
    public void HideUseItem(Vector2 point)
    {
        foreach (var potion in ItemsAt(point)) potion.HideUseItem();
    }

    /// <summary>Called when the unit has arrived.</summary>
    public void ViewUseItem(Vector2 point)
    {
        foreach (var potion in ItemsAt(point)) potion.UseItem();
        itemMng.ItemRefresh();
    }

    /// <summary>Mystery scrolls are taken by an action of their own.</summary>
    private IEnumerable<BattleItemPotion> ItemsAt(Vector2 point) =>
        itemMng.Where(potion => potion.potionType != BattleItemManager.PotionType.ExRandom && potion.isUseItem() && potion.IsHit(point));

    /// <summary>Returns the position of the first healing potion, or null.</summary>
    public Vector2? GetFrontPotionPoint() =>
        itemMng.FirstOrDefault(potion => potion.potionType == BattleItemManager.PotionType.Heal && potion.isUseItem()
            && potion.IsHit(potion.mapPosition))?.mapPosition;

    public void ChangeItemRangeSimulate(BattleTouchManager.ItemRangeMode mode) => touchMng.ChangeItemRangeMode(mode);

    /// <summary>Returns the item's own position or, if it is random, one of the free cells.</summary>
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
