using static SceneLabelContentsAsset;

/// <summary>Creates a page's heading from its row in the <see cref="PageBook"/>, and adds what depends on the player's selection.</summary>
public static partial class SceneLabelContentsData
{
    private static ExternalData ed => ExternalData.instance;

    /// <summary>Returns the heading of a page, or null if it has none.</summary>
    public static SceneLabelContentsAsset GetData(TransitMode page)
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
        if (!PageBook.Of(page).isAboutUnit) return heading;
        bool isDrawn = page == TransitMode.UnitDetail_Status_Gasha; // skips the other units of the draw
        heading.SetCharacterLabelData(heading.isBackButton, isDrawn ? new(SceneList.SceneGacha, TransitMode.Gasha_Top) : heading.transitParam);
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

    /// <summary>Returns the heading as defined in the page's row.</summary>
    public static SceneLabelContentsAsset getData(TransitMode page)
    {
        var kind = PageBook.Of(page);
        if (kind.title is null && !kind.isAboutUnit) return null;
        var heading = new SceneLabelContentsAsset(kind.title ?? "", new TransitParam(PageBook.Of(kind.back).scene.scene, kind.back))
        {
            color = kind.color, isBackButton = kind.hasBackButton && kind.title != "" && !ed.isNowTutorialPlay, isChange = !kind.keepsHeading,
        };
        if (kind.isHigh) heading.StandHigh();
        if (kind.leavesHelpTo is { } next) heading.transitParamHelp = new TransitParamHelp(PageBook.Of(next).scene.scene, next, -1, -1, 0);
        return heading;
    }
}
