using static GameConfig;

/// <summary>A rarity in the filter.</summary>
public sealed class FilterRareButton : Component
{
    private static readonly Vector3 BesideStar = new(20, 2);

    public UISprite starSprite;

    public void Initialize(int rareValue, RareType rareType)
    {
        var button = Get<CommonButton>();
        button.setting.SetLabelText($"{rareValue}");
        button.label.transform.localPosition = BesideStar;
        starSprite.spriteName = rareType switch { RareType.Glimmax => RareIconNameGlimmax, RareType.Legend => RareIconNameLegend, _ => RareIconNameEnable };
    }
}
