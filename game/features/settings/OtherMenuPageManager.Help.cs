/// <summary>The help: its topics, their articles, and one of them over the list.</summary>
public partial class OtherMenuPageManager
{
    public InfiniteScrollOtherHelpList helpTopics, helpArticles;

    private int nowSubIndex = -1;

    /// <summary>Whoever comes back from an article finds the list as he left it.</summary>
    private void ShowArticles()
    {
        ed.selectHelpMainIndex = Math.Max(0, ed.selectHelpMainIndex); // a link may lead here
        helpArticles.Initialize(ed.GetHelpSubDataList(), isPositionReset: nowSubIndex != ed.selectHelpMainIndex);
        nowSubIndex = ed.selectHelpMainIndex;
    }
}
