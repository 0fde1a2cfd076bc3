/// <summary>What the help button of a page opens: help pages, a description window or nothing.</summary>
public class TransitParamHelp
{
    public TransitParam transitParam;
    public int helpMaineId = -1, helpSubId = -1;
    public int descriptionId;

    public TransitParamHelp() { }

    public TransitParamHelp(int descriptionId) => this.descriptionId = descriptionId;

    public TransitParamHelp(int helpMaineId, int helpSubId)
    {
        this.helpMaineId = helpMaineId;
        this.helpSubId = helpSubId;
    }

    public TransitParamHelp(SceneList scene, TransitMode page, int helpMaineId, int helpSubId, int descriptionId)
        : this(helpMaineId, helpSubId)
    {
        this.descriptionId = descriptionId;
        transitParam = new TransitParam(scene, page) { stepups = [] };
    }

    /// <summary>A <see cref="TransitModeParamData.HelpType"/>.</summary>
    public int helpButton_state => (int)(helpMaineId >= 0 && helpSubId >= 0 ? TransitModeParamData.HelpType.Help
        : descriptionId > 0 ? TransitModeParamData.HelpType.Description : TransitModeParamData.HelpType.Non);
}
