using System.Text.Json.Serialization;
using static MenuListItemData;

public partial class PlayerParamInfo
{
    public List<MenuListItemData> m_unitMenuList =
    [
        new(0, 1, RomType.All, "common_name_10", "list_icon_team"),
        new(1, 2, RomType.All, "common_name_11", "list_icon_strengthen"),
        new(2, 3, RomType.All, "common_name_13", "list_icon_awaken"),
        new(3, 4, RomType.All, "common_name_539", "list_icon_rebirth"),
        new(4, 5, RomType.All, "common_name_14", "list_icon_dismissal"),
        new(5, 6, RomType.All, "common_name_15", "list_icon_charalist"),
        new(6, 8, RomType.All, "common_name_16", "list_icon_picturebook"),
        new(7, 7, RomType.All, "system_771", "list_icon_material"),
    ];

    /// <summary>Part of the unit menu while there are bonus units.</summary>
    [JsonIgnore] public MenuListItemData tokkouCharaMenu = new(8, 0, RomType.All, "system_979", "list_icon_tokko");

    public List<MenuListItemData> m_shopMenuList =
    [
        new(0, 0, RomType.All, "common_name_40", "list_icon_purchase_stone"),
        new(8, 1, RomType.All, "common_name_624", "list_icon_tolvemar_coin_limited_001"),
        new(5, 2, RomType.All, "common_name_540", "list_icon_tolvemar_coin_01")
        {
            iconStateList = [new() { state = IconState.State.Menu_ShopTradeJewel, stateIconName = "list_icon_tolvemar_coin_jewel" }],
        },
        new(1, 3, RomType.All, "common_name_41", "list_icon_recovery_stamina"),
        new(2, 4, RomType.All, "common_name_272", "list_icon_recovery_pvp"),
        new(3, 5, RomType.All, "common_name_268", "list_icon_extension_charalist"),
        new(4, 6, RomType.All, "common_name_44", "list_icon_extension_friendlist"),
    ];

    public List<MenuListItemData> m_otherMenuList =
    [
        new(0, 0, RomType.All, "common_name_35", "list_icon_setting"),
        new(1, 1, RomType.All, "common_name_280", "list_icon_support"),
        new(2, 2, RomType.All, "common_name_281", "list_icon_help"),
        new(3, 3, RomType.JapanOnly, "common_name_282", "list_icon_possession"),
        new(4, 4, RomType.All, "common_name_288", "list_icon_dates"),
        new(5, 5, RomType.All, "common_name_283", "list_icon_rename"),
        new(6, 6, RomType.All, "common_name_284", "list_icon_backup"),
        new(7, 7, RomType.All, "common_name_286", "list_icon_terms"),
        new(8, 8, RomType.All, "system_570", "list_icon_privacy"),
        new(9, 9, RomType.All, "common_name_285", "list_icon_copyright"),
        new(10, 10, RomType.All, "system_571", "list_icon_license"),
        new(11, 12, RomType.All, "common_name_287", "list_icon_return_title"),
        new(18, 11, RomType.GlobalOnly, "system_951", "list_icon_privacy_options"),
    ];

    public List<MenuListItemData> m_friendMenuList =
    [
        new(0, 0, RomType.All, "common_name_444", "list_icon_friendlist"),
        new(1, 1, RomType.All, "system_866", "list_icon_helper"),
        new(2, 2, RomType.All, "common_name_277", "list_icon_search_friend"),
        new(3, 3, RomType.All, "common_name_146", "list_icon_mailbox"),
        new(4, 4, RomType.All, "common_name_149", "list_icon_approval_friend"),
        new(5, 5, RomType.All, "common_name_152", "list_icon_applying_friend"),
    ];
}
