using Net;

/// <summary>The heading of a page: its title or the unit that it shows, the target of its back button, and its help.</summary>
public partial class SceneLabelContentsAsset
{
    /// <summary>The colours of a page's title. StageType uses the colour of the stage's kind.</summary>
    public enum LabelColor { White, Gold, Blue, Red, Violet, Yellow, Normal, StageType, White_RedFrame }

    private const float Left = -307, Usual = 427, High = 600;

    public bool isBackButton = true;
    /// <summary>If false, the heading of the previous page stays.</summary>
    public bool isChange = true;
    /// <summary>The key of the title. Empty if there is none.</summary>
    public string language;
    public string charaName = "", charaSubName;
    /// <summary>The unit's number in the album.</summary>
    public uint charaId;
    public uint rare, maxEvoRare;
    public LabelColor color = LabelColor.Normal;
    public Vector3 position = new(Left, Usual, 0);
    /// <summary>The target of the back button. Without a page, the player returns to the previous one.</summary>
    public TransitParam transitParam;
    public TransitParamHelp transitParamHelp = new();
    public int description_id;

    public SceneLabelContentsAsset(string language, TransitParam transitParam)
    {
        this.language = language;
        this.transitParam = transitParam;
    }

    public void StandHigh() => position = new Vector3(Left, High, 0);

    /// <summary>Whether there is nothing to show.</summary>
    public bool isEmpty => string.IsNullOrEmpty(language) && charaName == "" && !isBackButton;

    /// <summary>Shows the name of the unit that the page is about.</summary>
    public void SetCharacterLabelData(bool isBackButton, TransitParam transitParam)
    {
        SetUnit(ExternalData.instance.getDatailCharaData);
        (this.isBackButton, this.transitParam, description_id) = (isBackButton, transitParam, 0);
    }

    private void SetUnit(CharaData chara)
    {
        var ed = ExternalData.instance;
        var unit = ed.GetUnit(chara?.chara_id ?? 0, GameConfig.BattleMode.Normal);
        (charaName, charaSubName) = (ed.GetLanguageData(unit.langId), ed.GetLanguageData(unit.langId2));
        (charaId, rare, maxEvoRare) = ((uint)unit.albumId, (uint)unit.rare, (uint)ed.GetMaxEvoRareValue(unit.id));
    }
}
