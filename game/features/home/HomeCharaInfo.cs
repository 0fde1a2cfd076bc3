/// <summary>The name and rarity of the unit whose card is in front.</summary>
public class HomeCharaInfo : Component
{
    public UILabel unitName;
    public SceneObject rareGrid;
    public List<UISprite> rareStar;
    public RareShinyUXManager rareShinyUXManager;

    public void SetData(Unit unit)
    {
        unitName.text = ExternalData.instance.GetLanguageData(unit.langId2);
        rareGrid.SetActive(unit.rare < 90);
        string star = unit.rare == GameConfig.PlayShinyUXRarity ? UIManager.GetRareStarSpriteName(unit.type2)
            : unit.IsDegMixEnabled() ? GameConfig.RareIconNameGlimmax : GameConfig.RareIconNameEnable;
        if (unit.rare == GameConfig.PlayShinyUXRarity) rareShinyUXManager.PlayShiny(RareShinyUXManager.ShinyPattern.HomeChara, 0, 0, null);
        else rareShinyUXManager.StopUX();
        int most = ExternalData.instance.GetMaxEvoRareValue(unit.id);
        for (int i = 0; i < rareStar.Count; i++)
        {
            rareStar[i].enabled = i < most;
            rareStar[i].spriteName = i < unit.rare ? star : GameConfig.RareIconNameDisable;
        }
    }
}
