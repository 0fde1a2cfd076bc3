/// <summary>Shows the abilities that a unit can learn, and its cost.</summary>
public partial class ExternalData
{
    public static readonly Color COLOR_ABILITY_LEARN = Color.white, COLOR_ABILITY_NOT_LEARN = Color.grey;

    public string GetAbilityIconName(int icon) => $"icon_ability_{icon:D4}";

    /// <summary>Shows the icons of a unit's abilities, in grey if they aren't learned yet. A pressed icon shows its explanation.</summary>
    public void SetAbilityIconEnables(uint learned, Unit master, List<UISprite> icons, List<PopupMsgButton> buttons)
    {
        for (int place = 0; place < icons.Count; place++)
        {
            uint id = master.abilityID.ElementAtOrDefault(place);
            var (icon, button) = (icons[place], buttons[place]);
            icon.enabled = button.enabled = id != 0;
            ShowLearned(icon, learned > place || id == 0);
            if (id == 0) continue;
            var ability = GetAbilitySkill(id);
            if (icon.Get<TweenColor>() is var flash && flash != null) flash.enabled = false;
            icon.spriteName = GetAbilityIconName(ability.iconType);
            (button.titleText, button.contentText) = (GetLanguageData(ability.nameLangId), GetAbilitySkillInfoText(ability));
            int saved = master.GetCostWithAbility((uint)place) - master.GetCostWithAbility((uint)place + 1);
            if (saved > 0) button.contentText += "\n" + GetLanguageData("unit_trait_cost", saved);
        }
        if (buttons[0].GetAbove<HomeAbilityIconManager>() is var row && row != null) row.SetCollider();
    }

    /// <summary>Abilities that aren't learned yet are grey and covered with paper.</summary>
    public static void ShowLearned(UISprite icon, bool isLearned)
    {
        icon.color = isLearned ? COLOR_ABILITY_LEARN : COLOR_ABILITY_NOT_LEARN;
        if (icon.transform.Find("asleep") is var paper && paper != null) paper.sceneObject.SetActive(!isLearned);
    }

    /// <summary>Shows that the unit is about to learn an ability.</summary>
    public void FlashAbility(UISprite icon)
    {
        ShowLearned(icon, true);
        icon.color = COLOR_ABILITY_NOT_LEARN;
        TweenColor.Begin(icon.sceneObject, 0.8f, COLOR_ABILITY_LEARN);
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
