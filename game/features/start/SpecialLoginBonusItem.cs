using Net;

/// <summary>A day of a special sheet. It may bring several things; those that are praised are larger and stand first.</summary>
public class SpecialLoginBonusItem : LoginBonusItem
{
    /// <summary>Few days are drawn larger.</summary>
    private const float ScaleBonusItem_1_3 = 1.32f;

    /// <summary>Where the icons go, and those of a day that is praised.</summary>
    public Transform bonusParent, bonusPickUpParent;
    public BonusItemChara BonusItemCharaPrefab;
    public BonusItemMaterial BonusItemMaterialPrefab;
    public BonusItemItem BonusItemItemPrefab;

    private const float Width = 140, Height = 126, ItemWidth = 70, ItemHeight = 88;

    /// <summary>A day that brings nothing stays as it was made.</summary>
    public void InitializeSpecialLoginBonus(bool isToday, bool isGet, string dayString, string itemPackage, SpecialLoginBonusManager.LoginBonusState state)
    {
        var presents = ItemPackageData.ReadAll(itemPackage).SelectMany(BoxData.GetConvertItemPackageDataToBoxData)
            .OrderByDescending(static present => present.pflag).ToList();
        if (presents.Count == 0) return;
        SetScale(state);
        ShowDay(isToday, isGet, dayString);
        var parent = presents[0].pflag != 0 ? bonusPickUpParent : bonusParent;
        int across = (int)Math.Ceiling(Math.Sqrt(presents.Count)), rows = (presents.Count + across - 1) / across;
        float scale = Math.Min(Width / across / ItemWidth, Height / rows / ItemHeight);
        foreach (var (place, present) in presents.Index())
        {
            var icon = Make(present, parent).transform;
            icon.localScale = Vector3.one * scale;
            icon.localPosition = new Vector3((place % across - (across - 1) / 2f) * ItemWidth * scale, ((rows - 1) / 2f - place / across) * ItemHeight * scale);
        }
    }

    private BonusItemBase Make(BoxData present, Transform parent)
    {
        if (present.pflag != 0)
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
