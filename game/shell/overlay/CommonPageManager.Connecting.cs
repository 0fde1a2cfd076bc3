public partial class CommonPageManager
{
    /// <summary>Turns while a call is under way.</summary>
    public partial class CommonPageConnecting(ManagerPageBase mpb, Transform root) : PageBase(mpb, root)
    {
        public struct ProgressResult
        {
            public int current, max;
        }
    }
}
