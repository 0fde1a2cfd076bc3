using Topic = InfiniteScrollOtherHelpList.Menu;

/// <summary>The topics of the help, or the articles of a topic. Those for other countries or ranks are left out.</summary>
public sealed class InfiniteScrollOtherHelpList : InfiniteScrollCommonListBase<Topic, OtherHelpListItem>
{
    public enum HelpListType { Main, Sub }

    /// <param name="listNo">The index in the whole directory.</param>
    public sealed record Menu(int listNo, string listTitle, HelpListType helpListType);

    public void Initialize(List<HelpMainDirectory> topics) => SetRecords([.. (topics ?? []).Index()
        .Where(static topic => topic.Item.m_subDirectory.Exists(IsForCountry) && topic.Item.m_subDirectory.Exists(IsForRank))
        .Select(static topic => new Menu(topic.Index, ed.GetLanguageData(topic.Item.LangId), HelpListType.Main))], true);

    public void Initialize(List<HelpSubDirectory> articles, bool isPositionReset) => SetRecords([.. (articles ?? []).Index()
        .Where(static article => IsForCountry(article.Item) && IsForRank(article.Item))
        .Select(static article => new Menu(article.Index, ed.GetLanguageData(article.Item.TitleLangId), HelpListType.Sub))], isPositionReset);

    protected override void ShowRecord(OtherHelpListItem row, Topic topic) => row.SetData(topic);

    private static bool IsForCountry(HelpDirectoryBase entry) => (HelpDirectoryBase.CountryId)entry.CountryID switch
    {
        HelpDirectoryBase.CountryId.JP => ed.userInfo.country_code == "JP",
        HelpDirectoryBase.CountryId.Global => ed.userInfo.country_code != "JP",
        _ => true,
    };

    private static bool IsForRank(HelpDirectoryBase entry) => entry.LimitedPlayerRank == 0 || ed.getPlayerRank < entry.LimitedPlayerRank;
}

public sealed class OtherHelpListItem : InfiniteScrollItemBase
{
    public UILabel label;

    private Topic topic;

    public void SetData(Topic topic)
    {
        this.topic = topic;
        label.text = topic.listTitle;
    }

    public void OnClickSelectHelpMenu()
    {
        ed.SetSelectHelpPage(new TransitParamHelp()); // clears the article that another page's help button has selected
        bool isTopic = topic.helpListType == InfiniteScrollOtherHelpList.HelpListType.Main;
        if (isTopic) ed.selectHelpMainIndex = topic.listNo;
        else ed.selectHelpSubIndex = topic.listNo;
        UIManager.instance.OnClickSelectOtherMenu(isTopic ? UIManager.OtherMenuType.Help_Sub : UIManager.OtherMenuType.Help_Description);
    }
}
