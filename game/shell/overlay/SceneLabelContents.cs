using static SceneLabelContentsAsset;

/// <summary>Shows a page's heading: its title, or the name and stars of a unit, with the back and help buttons.</summary>
public partial class SceneLabelContents : Component
{
    /// <summary>The position of the title with and without a back button.</summary>
    private const float TitleX = 217, LonelyTitleX = 127;

    /// <summary>The position of the stroke behind the title. Titles that are longer than <c>WholeStroke</c> move it along, up to <c>LongestTitle</c>.</summary>
    private const float StrokeX = -215, WholeStroke = 205, LongestTitle = 330;

    private static readonly Color Violet = new(0.4667f, 0.2667f, 0.6f);

    public Transform contents, BgParent;
    public UIWidget buttonBg;
    public BoxCollider buttonCollider;
    public UILabel label;
    public UISprite labelBg, subLabelBg;
    /// <summary>The parent of the title.</summary>
    public Transform line;
    public UILabel unitName, unitSubName, unitNo;
    public SceneObject unitBg, rareGrid;
    public List<UISprite> rareStar;
    public RareShinyUXManager shinyUXManager;
    public UIWidget helpButton;

    private string text = "";
    private bool isBackButton;
    private LabelColor colorType = LabelColor.Normal;

    private static ExternalData ed => ExternalData.instance;

    public void SetSceneLabel(TransitMode page)
    {
        if (SceneLabelContentsData.GetData(page) is not { } heading)
        {
            text = "";
            return;
        }
        if (!heading.isChange) return;
        (text, isBackButton) = ("", heading.isBackButton);
        buttonBg.alpha = isBackButton ? 1 : 0;
        buttonCollider.enabled = isBackButton;
        HelpButtonActive(heading);

        bool isUnit = heading.charaName != "";
        BgParent.sceneObject.SetActive(!isUnit);
        unitBg.SetActive(isUnit);
        if (isUnit) ShowUnit(heading);
        else
        {
            unitName.text = unitSubName.text = unitNo.text = "";
            rareGrid.SetActive(false);
            text = ed.GetLanguageData(heading.language);
        }
        SetLabelBgColor(heading.color);
        label.text = text;
        label.alpha = text == "" ? 0 : 1;
        float length = Math.Min(label.printedSize.x, LongestTitle);
        foreach (var stroke in (UISprite[])[labelBg, subLabelBg])
            stroke.transform.localPosition = stroke.transform.localPosition with { x = StrokeX + Math.Max(0, length - WholeStroke) };
        line.localPosition = line.localPosition with { x = isBackButton ? TitleX : LonelyTitleX };
        contents.localPosition = heading.position;
    }

    private void ShowUnit(SceneLabelContentsAsset heading)
    {
        unitName.text = heading.charaName;
        unitSubName.text = heading.charaSubName;
        unitNo.text = $"No.{heading.charaId:D}";
        rareGrid.SetActive(heading.rare < 90);
        if (heading.rare == GameConfig.PlayShinyUXRarity) shinyUXManager.PlayShiny(RareShinyUXManager.ShinyPattern.CharaDetail, 0, 1, null);
        else shinyUXManager.StopUX();
        if (heading.rare >= 90) return;
        var unit = ed.teamUnits.Values.FirstOrDefault(unit => unit.albumId == heading.charaId && unit.rare == heading.rare);
        string star = unit != null && unit.IsDegMixEnabled() ? GameConfig.RareIconNameGlimmax : GameConfig.RareIconNameEnable;
        if (heading.rare == GameConfig.PlayShinyUXRarity && unit != null) star = UIManager.GetRareStarSpriteName(unit.type2);
        for (int i = 0; i < rareStar.Count; i++)
        {
            rareStar[i].sceneObject.SetActive(i < heading.maxEvoRare);
            rareStar[i].spriteName = i < heading.rare ? star : GameConfig.RareIconNameDisable;
        }
    }

    /// <summary>Whether the page's heading looks different from the one that is shown.</summary>
    public bool IsChangeHeaderText(SceneLabelContentsAsset heading) =>
        !string.IsNullOrEmpty(heading.charaName) && !string.IsNullOrEmpty(heading.charaSubName) ||
        label.text != ed.GetLanguageData(heading.language) || heading.color != colorType || heading.isBackButton != isBackButton;

    [Offered]
    public bool IsDisableHeader(SceneLabelContentsAsset heading) => heading.isEmpty;

    public void ResetLabelText() => label.text = "";

    public void SetLabelBgColor(LabelColor color)
    {
        labelBg.sceneObject.SetActive(color != LabelColor.White_RedFrame);
        labelBg.color = color == LabelColor.Violet ? Violet : Color.white;
        subLabelBg.sceneObject.SetActive(color is LabelColor.White or LabelColor.White_RedFrame);
        colorType = color;
    }

    public void HelpButtonActive(SceneLabelContentsAsset heading)
    {
        int state = SystemTextManager.instance.stpm.HelpButtonState;
        if ((TransitModeParamData.HelpType)state == TransitModeParamData.HelpType.Description) ed.selectDescriptionIndex = heading.description_id;
        helpButton.sceneObject.SetActive(state != 0);
        bool isClosed = ed.IsLeagueMaintenanceOnlyUseTeam() && ed.IsOnLeagueMaintenancePage();
        if (isClosed) ed.MaintenanceFunc([helpButton.sceneObject]);
        else ed.NotMaintenanceFunc([helpButton.sceneObject]);
    }

    // ---- buttons ------------------------------------------------------------------------------------------------

    public void OnClickBackButton()
    {
        if (!ed.isNowTutorialPlay) SceneManager.instance.BackAction();
    }

    public void OnClickHelpButton()
    {
        switch ((TransitModeParamData.HelpType)SystemTextManager.instance.stpm.HelpButtonState)
        {
            case TransitModeParamData.HelpType.Description:
                if (TutorialManager.isInstance) TutorialManager.instance.OpenDescriptionDialog(ed.selectDescriptionIndex, null);
                break;
            case TransitModeParamData.HelpType.Help:
                if (CommonManager.isInstance) CommonManager.instance.OpenHelpPageDialog();
                break;
        }
    }
}
