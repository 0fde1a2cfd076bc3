using Net;

/// <summary>A day of a special sheet. It may bring several things; those that are praised are larger and stand first.</summary>
public class SpecialLoginBonusItem : LoginBonusItem
{
    /// <summary>Few days are drawn larger.</summary>
    private const float ScaleBonusItem_1_3 = 1.32f;

    /// <summary>Where the icons go, and those of a day that is praised.</summary>
    public Transform bonusParent, bonusPickUpParent;
    public UnitIconBase unitIconPrefab;
    public PresentIconBase itemIconPrefab;

    private const float Width = 140, Height = 96, IconSize = 114;

    /// <summary>A day that brings nothing stays as it was made.</summary>
    public void InitializeSpecialLoginBonus(bool isToday, bool isGet, string dayString, string itemPackage, SpecialLoginBonusManager.LoginBonusState state)
    {
        var presents = ItemPackageData.ReadAll(itemPackage).SelectMany(BoxData.GetConvertItemPackageDataToBoxData).OrderByDescending(static present => present.pflag).ToList();
        if (presents.Count == 0) return;
        SetScale(state);
        ShowDay(isToday, isGet, dayString);
        numLabel.text = presents is [{ ItemType: not GameConfig.PresentItemType.Charactor } only] ? $"x{only.num}" : "";
        var parent = presents[0].pflag != 0 ? bonusPickUpParent : bonusParent;
        int across = (int)Math.Ceiling(Math.Sqrt(presents.Count)), rows = (presents.Count + across - 1) / across;
        float part = Math.Min(Width / across, Height / rows);
        foreach (var (place, present) in presents.Index())
        {
            var icon = MakeIcon(present, parent, presents.Count > 1);
            icon.localScale = Vector3.one * (part / IconSize);
            icon.localPosition = new Vector3((place % across - (across - 1) / 2f) * part, ((rows - 1) / 2f - place / across) * part);
        }
    }

    private Transform MakeIcon(BoxData present, Transform parent, bool hasNumber)
    {
        if (present.ItemType == GameConfig.PresentItemType.Charactor)
        {
            var unit = unitIconPrefab.Copy(parent);
            unit.EditUnitData(new CharaData(present));
            return unit.transform;
        }
        var item = itemIconPrefab.Copy(parent);
        if (hasNumber) item.EditItemData(present);
        else item.EditItemDataExceptNum(present);
        return item.transform;
    }

    public void SetScale(SpecialLoginBonusManager.LoginBonusState state) =>
        transform.localScale = Vector3.one * (state == SpecialLoginBonusManager.LoginBonusState.BonusItem_1_3 ? ScaleBonusItem_1_3 : 1);
}
