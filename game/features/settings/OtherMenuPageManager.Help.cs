/// <summary>The help: its topics, their articles, and a single article over the list.</summary>
public partial class OtherMenuPageManager
{
    public InfiniteScrollOtherHelpList helpTopics, helpArticles;

    private int nowSubIndex = -1;

    /// <summary>The list keeps its position when the player returns from an article.</summary>
    private void ShowArticles()
    {
        ed.selectHelpMainIndex = Math.Max(0, ed.selectHelpMainIndex); // a link may open the page without a topic
        helpArticles.Initialize(ed.GetHelpSubDataList(), isPositionReset: nowSubIndex != ed.selectHelpMainIndex);
        nowSubIndex = ed.selectHelpMainIndex;
    }
}
