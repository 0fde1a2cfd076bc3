using Net;

/// <summary>
/// A day of a special login bonus, which may have several gifts. Highlighted ones come first, and a highlighted unit is larger than the rest.
/// </summary>
public class SpecialLoginBonusItem : LoginBonusItem
{
    /// <summary>The scale of the days if there are only a few.</summary>
    private const float ScaleBonusItem_1_3 = 1.32f;

    /// <summary>The parents of the icons: on a plain day, next to a highlighted gift, and for a highlighted unit.</summary>
    public Transform bonusParent, bonusPickUpParent, bonusMainPickUpParent;
    public BonusItemChara BonusItemCharaPrefab;
    public BonusItemMaterial BonusItemMaterialPrefab;
    public BonusItemItem BonusItemItemPrefab;

    private const float Width = 140, Height = 126, ItemWidth = 70, ItemHeight = 88, UnitWidth = 84;

    /// <summary>A day without gifts keeps the look of the template.</summary>
    public void InitializeSpecialLoginBonus(bool isToday, bool isGet, string dayString, string itemPackage, SpecialLoginBonusManager.LoginBonusState state)
    {
        var presents = ItemPackageData.ReadAll(itemPackage).SelectMany(BoxData.GetConvertItemPackageDataToBoxData)
            .OrderByDescending(static present => present.pflag).ToList();
        if (presents.Count == 0) return;
        SetScale(state);
        ShowDay(isToday, isGet, dayString);
        var (units, others) = (presents.FindAll(IsPraisedUnit), presents.FindAll(static present => !IsPraisedUnit(present)));
        float middle = units.Count == 0 ? -Width / 2 : others.Count == 0 ? Width / 2 : UnitWidth - Width / 2;
        Lay(units, bonusMainPickUpParent, -Width / 2, middle);
        Lay(others, presents[0].pflag != 0 ? bonusPickUpParent : bonusParent, middle, Width / 2);
    }

    private static bool IsPraisedUnit(BoxData present) => present.pflag != 0 && present.ItemType == GameConfig.PresentItemType.Charactor;

    /// <summary>Arranges the icons in the number of rows that makes them largest.</summary>
    private void Lay(List<BoxData> presents, Transform parent, float left, float right)
    {
        if (presents.Count == 0) return;
        int across = Enumerable.Range(1, presents.Count).MaxBy(ScaleOf), rows = RowsOf(across);
        float scale = ScaleOf(across);
        foreach (var (place, present) in presents.Index())
        {
            var icon = Make(present, parent).transform;
            icon.localScale = Vector3.one * scale;
            icon.localPosition = new Vector3((left + right) / 2 + (place % across - (across - 1) / 2f) * ItemWidth * scale,
                ((rows - 1) / 2f - place / across) * ItemHeight * scale);
        }

        int RowsOf(int across) => (presents.Count + across - 1) / across;
        float ScaleOf(int across) => Math.Min((right - left) / across / ItemWidth, Height / RowsOf(across) / ItemHeight);
    }

    private BonusItemBase Make(BoxData present, Transform parent)
    {
        if (IsPraisedUnit(present))
        {
            var praised = BonusItemCharaPrefab.Copy(parent);
            praised.SetCharaData(present);
            return praised;
        }
        if (present.ItemType == GameConfig.PresentItemType.Charactor)
        {
            var material = BonusItemMaterialPrefab.Copy(parent);
            material.SetMaterialData(present, ed.GetUnit(present.chara_id, GameConfig.BattleMode.Normal));
            return material;
        }
        var item = BonusItemItemPrefab.Copy(parent);
        item.SetItemData(present);
        return item;
    }

    public void SetScale(SpecialLoginBonusManager.LoginBonusState state) =>
        transform.localScale = Vector3.one * (state == SpecialLoginBonusManager.LoginBonusState.BonusItem_1_3 ? ScaleBonusItem_1_3 : 1);
}
