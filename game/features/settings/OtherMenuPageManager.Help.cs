/// <summary>The help: its topics, their articles, and a single article over the list.</summary>
public partial class OtherMenuPageManager
{
    public InfiniteScrollOtherHelpList helpTopics, helpArticles;

    /// <summary>Loads the pictures of all articles, since players usually read several.</summary>
    private sealed class PageOtherMenuHelpMain(OtherMenuPageManager manager, Transform root) : PlainPage(manager, root, TransitMode.OtherMenu_HelpMain,
        static () => ABRManager.instance.StartRoutine(ABRManager.instance.LoadAllHelpTextures(null)));

    /// <summary>The articles of a topic. The list keeps its position when the player returns from an article.</summary>
    private sealed class PageOtherMenuHelpSub(OtherMenuPageManager manager, Transform root) : PageBase(manager, root)
    {
        private int nowSubIndex = -1;

        public override bool isOnTransitMode(TransitMode mode) => mode == TransitMode.OtherMenu_HelpSub;

        public override void Start()
        {
            base.Start();
            ed.selectHelpMainIndex = Math.Max(0, ed.selectHelpMainIndex); // a link may open the page without a topic
            manager.helpArticles.Initialize(ed.GetHelpSubDataList(), isPositionReset: nowSubIndex != ed.selectHelpMainIndex);
            nowSubIndex = ed.selectHelpMainIndex;
        }
    }
}
