public abstract partial class InfiniteScrollBase
{
    protected static SceneManager sm => SceneManager.instance;
}
