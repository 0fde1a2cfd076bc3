using static GameConfig;

/// <summary>A rarity that a list may show.</summary>
public sealed class FilterRareButton : Component
{
    public UISprite starSprite;

    public void Initialize(int rareValue, RareType rareType)
    {
        Get<CommonButton>().setting.SetLabelText($"{rareValue}");
        starSprite.spriteName = rareType switch { RareType.Glimmax => RareIconNameGlimmax, RareType.Legend => RareIconNameLegend, _ => RareIconNameEnable };
    }
}
