/// <summary>Shows the abilities that a unit can learn, and its cost.</summary>
public partial class ExternalData
{
    public static readonly Color COLOR_ABILITY_LEARN = Color.white, COLOR_ABILITY_NOT_LEARN = Color.grey;

    public string GetAbilityIconName(int icon) => $"icon_ability_{icon:D4}";

    /// <summary>Shows the icons of a unit's abilities. Their descriptions also say by how much they reduce the unit's cost.</summary>
    public void SetAbilityIconEnables(uint learned, Unit master, List<AbilityIcon> icons)
    {
        for (int place = 0; place < icons.Count; place++)
        {
            if (place >= master.abilityCount)
            {
                icons[place].ResetAbility();
                continue;
            }
            icons[place].SetAbility(GetAbilitySkill(master.abilityID[place]), learned > place);
            int saved = master.GetCostWithAbility((uint)place) - master.GetCostWithAbility((uint)place + 1);
            if (saved > 0) icons[place].button.contentText += "\n" + GetLanguageData("unit_trait_cost", saved);
        }
    }

    /// <summary>The cost has another colour if abilities have reduced it.</summary>
    public void SetUnitCost(UILabel label, Unit master, uint abilityLevel)
    {
        int cost = master.GetCostWithAbility(abilityLevel);
        label.text = master.CanBattle ? $"{cost:#,0}" : "-";
        label.color = cost == master.GetCost() ? Color.white : GameConfig.DownColor;
    }

    public void SetUnitCost(UILabel label, Unit master, Net.CharaUnitData chara) => SetUnitCost(label, master, chara.ability_count);

    public string GetFavoriteIconName(bool isFavorite) => isFavorite ? GameConfig.UNIT_DETAIL_FAVORITE_ON : GameConfig.UNIT_DETAIL_FAVORITE_OFF;
}
