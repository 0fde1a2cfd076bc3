using Net;
using static ResourceManager;
using static TransitModeParamData;

/// <summary>The help with its topics and articles, and the explanations that open automatically.</summary>
public partial class ExternalData
{
    private TransitParamHelp _transitParamHelp = new();

    public int selectHelpMainIndex = -1, selectHelpSubIndex = -1, selectDescriptionIndex = -1;
    [SurvivesReset] public List<DescriptionData> descriptionDataList = [];
    [SurvivesReset] public List<DescriptionOpenData> descriptionOpenDataList = [];
    /// <summary>Sorted in the order in which they open.</summary>
    [SurvivesReset] public List<DescriptionDisplayData> descriptionDisplayDataList = [];

    private bool hasHelpTarget => (HelpType)_transitParamHelp.helpButton_state is HelpType.Help or HelpType.Description;

    public void SetHelpData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadHelpData, rm.hhdWrapper.SetHelpData2, finished);

    public void SetDescriptionDisplayData(DataAsset asset, Action<bool> finished = null) => Load(asset, LoadDescriptionDisplayData, list =>
    {
        list.Sort(DescriptionDisplayData.Compare);
        descriptionDisplayDataList = list;
    }, finished);

    public void SetDescriptionDataList(OrderedDictionary<string, DescriptionData> descriptions) =>
        descriptionDataList = [.. descriptions.Values];

    public void SetDescriptionOpenDataList(OrderedDictionary<string, DescriptionOpenData> periods) =>
        descriptionOpenDataList = [.. periods.Values];

    public string GetDescriptionDataText(string id) => descriptionDataList.Find(description => description.id == id)?.ls ?? "";

    public bool IsDescriptionOpen(int id) => descriptionOpenDataList.Find(period => period.description_open_id == id) is { } period &&
        TimeUtility.IsOpenDateTime(period.op_date, period.ed_date);

    /// <summary>Sets the page on which the help opens next. A target without help leaves the player's own selection unchanged.</summary>
    public void SetSelectHelpPage(TransitParamHelp target) => _transitParamHelp = target;

    public List<HelpMainDirectory> GetHelpMainDataList() => rm.hhdWrapper.GetHelpData2?.m_wrapperData?.m_mainDirectory;

    /// <summary>Returns the selected topic, or null.</summary>
    public HelpMainDirectory GetHelpMainData()
    {
        if (hasHelpTarget) selectHelpMainIndex = _transitParamHelp.helpMaineId;
        return GetHelpMainDataList()?.ElementAtOrDefault(selectHelpMainIndex);
    }

    public List<HelpSubDirectory> GetHelpSubDataList() => GetHelpMainData()?.m_subDirectory;

    /// <summary>Returns the selected article, or null.</summary>
    public HelpSubDirectory GetHelpSubData()
    {
        if (hasHelpTarget) selectHelpSubIndex = _transitParamHelp.helpSubId;
        return GetHelpSubDataList()?.ElementAtOrDefault(selectHelpSubIndex);
    }
}
