using Net;

/// <summary>A page's heading: its title or the scout that it is about, where its back button leads, and what its help opens.</summary>
public partial class SceneLabelContentsAsset
{
    /// <summary>The colours of a page's title; the stage's kind chooses one of them where it says so.</summary>
    public enum LabelColor { White, Gold, Blue, Red, Violet, Yellow, Normal, StageType, White_RedFrame }

    private const float Left = -307, Usual = 427, High = 600;

    public bool isBackButton = true;
    /// <summary>If not, the heading of the page before stays.</summary>
    public bool isChange = true;
    /// <summary>The title's key; empty for none.</summary>
    public string language;
    public string charaName = "", charaSubName;
    /// <summary>The scout's number in the album.</summary>
    public uint charaId;
    public uint rare, maxEvoRare;
    public LabelColor color = LabelColor.Normal;
    public Vector3 position = new(Left, Usual, 0);
    /// <summary>The way back. No page means the last one that was left.</summary>
    public TransitParam transitParam;
    public TransitParamHelp transitParamHelp = new();
    public int description_id;

    public SceneLabelContentsAsset(string language, TransitParam transitParam)
    {
        this.language = language;
        this.transitParam = transitParam;
    }

    public void StandHigh() => position = new Vector3(Left, High, 0);

    /// <summary>There is nothing to show.</summary>
    public bool isEmpty => string.IsNullOrEmpty(language) && charaName == "" && !isBackButton;

    /// <summary>The heading names the scout whose page this is.</summary>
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
