using static SceneLabelContentsAsset;
using static SceneList;
using static TransitMode;

/// <summary>Finds a page's heading, and completes it with what the player has chosen.</summary>
public partial class SceneLabelContentsData
{
    private static ExternalData ed => ExternalData.instance;

    /// <summary>The heading of a page, or null.</summary>
    public SceneLabelContentsAsset GetData(TransitMode page)
    {
        if (getData(page) is not { } heading) return null;
        if (ed.GetTransitModeDataList(page) is { } settings) SetHelp(heading, settings);
        if (heading.color == LabelColor.StageType) heading.color = ed.stageTypeIndex switch
        {
            0 => LabelColor.Blue,
            1 or 4 => LabelColor.Yellow,
            2 => LabelColor.Red,
            _ => LabelColor.StageType,
        };
        switch (page)
        {
            case Title_UnitAlbum_Detail_Status or UnitDetail_Status or UnitDetail_StatusPageJump: heading.SetCharacterLabelData(true, new()); break;
            case UnitDetail_Status_GetFirst: heading.SetCharacterLabelData(false, new()); break;
            case UnitDetail_Status_Mix: heading.SetCharacterLabelData(false, new(SceneMix, Mix_Top)); break;
            case UnitDetail_Status_Evolve or UnitDetail_Status_GlimmaxEvolve or UnitDetail_Status_RevertEvolve:
                heading.SetCharacterLabelData(false, new(SceneUnit, Unit_EvolveSelect));
                break;
            case UnitDetail_Status_ExceedLimit: heading.SetCharacterLabelData(false, new(SceneUnit, Unit_ExceedLimitSelect)); break;
            case UnitDetail_Status_Gasha: heading.SetCharacterLabelData(false, new(SceneGacha, Gasha_Top)); break;
            case UnitDetail_Status_Gasha_Top: heading.SetCharacterLabelData(true, new(SceneGacha, Gasha_Top)); break;
        }
        return heading;
    }

    private static void SetHelp(SceneLabelContentsAsset heading, TransitModeParamData settings)
    {
        switch ((TransitModeParamData.HelpType)settings.pageHelpType)
        {
            case TransitModeParamData.HelpType.Description:
                heading.description_id = settings.description_id;
                heading.transitParamHelp = new TransitParamHelp(settings.description_id);
                break;
            case TransitModeParamData.HelpType.Help:
                heading.transitParamHelp = settings is { mainId: >= 0, subId: >= 0 } ? new TransitParamHelp(settings.mainId, settings.subId) : new();
                break;
        }
    }

    /// <summary>The heading as the table has it.</summary>
    public SceneLabelContentsAsset getData(TransitMode page)
    {
        if (!Headings.TryGetValue(page, out var row)) return null;
        var heading = new SceneLabelContentsAsset(row.language ?? "", new TransitParam(row.scene, row.to))
        {
            color = row.color, isBackButton = row.isBackButton, isChange = row.isChange,
        };
        if (row.isHeight) heading.StandHigh();
        if (row.help is var (main, sub)) heading.transitParamHelp = new TransitParamHelp(main, sub);
        SetChoice(heading, page);
        return heading;
    }
}
