/// <summary>A menu entry, and the builds that show it.</summary>
public partial class MenuListItemData
{
    public enum RomType { All, JapanOnly, GlobalOnly }

    public int menuId;
    public RomType romType;
    public string langId, iconName;
    public int sortNo;
    public List<IconState> iconStateList;

    public bool isInThisBuild => romType != (SystemConfig.isJapanRom ? RomType.GlobalOnly : RomType.JapanOnly);

    public MenuListItemData() => iconStateList = [];

    public MenuListItemData(int menuId, int sortNo, RomType romType, string langId, string iconName)
    {
        this.menuId = menuId;
        this.sortNo = sortNo;
        this.romType = romType;
        this.langId = langId;
        this.iconName = iconName;
    }

    /// <summary>Copies the entry, but shares its icon states.</summary>
    public MenuListItemData(MenuListItemData source) : this(source.menuId, source.sortNo, source.romType, source.langId, source.iconName) =>
        iconStateList = source.iconStateList;

    public MenuListItemData Clone() => new(this) { iconStateList = iconStateList?.Select(state => state.Clone()).ToList() ?? [] };

    /// <summary>Another icon, which is used under a certain condition.</summary>
    public class IconState
    {
        public enum State { None, Menu_ShopTradeJewel }

        public State state;
        public string stateIconName;

        public IconState Clone() => (IconState)MemberwiseClone();
    }

    public class Comparer : IComparer<MenuListItemData>
    {
        public int Compare(MenuListItemData a, MenuListItemData b) =>
            a.sortNo != b.sortNo ? a.sortNo.CompareTo(b.sortNo) : a.menuId.CompareTo(b.menuId);
    }
}
